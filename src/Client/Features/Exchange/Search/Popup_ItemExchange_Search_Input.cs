/*
 * Takes the lowest and highest level as text and hands the pair to the filter popup on OK. When an
 * edit ends, a typed number is held within the limits and on its own side of the other bound, and
 * ShowLevels writes the accepted values back over what was typed.
 */
using System.Globalization;

namespace Orvane;

/// <summary>Where the filter's range of upgrade levels is typed.</summary>
public sealed class Popup_ItemExchange_Search_Input : UIPopup
{
    public const int MIN_UPGRADE_LEVEL = 0, MAX_UPGRADE_LEVEL = Constants.MAX_ITEM_UPGRADE_LEVEL;

    readonly InputField inputMin = null!, inputMax = null!;
    Popup_ItemExchange_Search_Setting? _parent;
    int _levelMin, _levelMax;

    public void Initialize(Popup_ItemExchange_Search_Setting? parent, int levelmin, int levelMax)
    {
        _parent = parent;
        _levelMin = levelmin;
        _levelMax = levelMax;
        ShowLevels();
        inputMin.TakeFocus();
    }

    public override void OnOK()
    {
        // Ends both edits first, so that text still being typed reaches the handlers before the
        // levels are handed over.
        inputMin.EndEditing();
        inputMax.EndEditing();
        _parent.OrNull()?.OnSetLevelInput(_levelMin, _levelMax);
        base.OnOK();
    }

    void OnMinInputValueEndEdit(string text)
    {
        // With 3 to 12 in force, a minimum of 15 becomes 12; the maximum does not move. Text that
        // is no number gives the lowest level, and blank text keeps the old one.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int level))
            _levelMin = Math.Min(Math.Clamp(level, MIN_UPGRADE_LEVEL, MAX_UPGRADE_LEVEL), _levelMax);
        else if (!string.IsNullOrWhiteSpace(text))
            _levelMin = MIN_UPGRADE_LEVEL;
        ShowLevels();
    }

    void OnMaxInputValueEndEdit(string text)
    {
        if (int.TryParse(text, CultureInfo.InvariantCulture, out int level))
        {
            // Only tells the player; the clamp below brings the number down.
            if (level > MAX_UPGRADE_LEVEL)
                Shell.ShowRefusal("CenterLabel_ItemExchange_Maxinput".L(MAX_UPGRADE_LEVEL));
            // With a minimum of 3, typing 1 gives 3.
            _levelMax = Math.Max(Math.Clamp(level, MIN_UPGRADE_LEVEL, MAX_UPGRADE_LEVEL), _levelMin);
        }
        else if (!string.IsNullOrWhiteSpace(text))
        {
            _levelMax = MIN_UPGRADE_LEVEL;
        }
        ShowLevels();
    }

    void ShowLevels()
    {
        // Set silently, since this only shows values that are already stored.
        inputMin.SetSilently(ValueGrammar.Print(_levelMin));
        inputMax.SetSilently(ValueGrammar.Print(_levelMax));
    }
}
