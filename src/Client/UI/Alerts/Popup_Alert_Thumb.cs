/*
 * Asks about one thing shown as a picture and hands the answer to a single callback as a number.
 * Each typed initialiser first runs Init, which stores the callback, chooses the buttons and
 * empties the thumb, and then draws its own subject. A press on yes or no ends in Answer, which
 * clicks, runs the callback and closes.
 */
namespace Orvane;

/// <summary>A question about one item, skill or unit, with its icon. The back key closes it without any answer.</summary>
public sealed class Popup_Alert_Thumb : UIPopup
{
    public const int No = 0, Yes = 1;

    readonly UIHeaderComponent header = null!;
    readonly Thumb thumb = null!;
    readonly Label txtDesc = null!;
    readonly Button btYes = null!;
    readonly Button btNo = null!;
    readonly Button btTermsOfUse = null!;
    Callback<int>? _callback;
    Routine? counter;

    public void Init(Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false)
    {
        txtDesc.Text = text;
        _callback = callback;
        btNo.SetActive(type == Popup_Alert.Type.OK_CANCEL);
        btTermsOfUse.SetActive(showTermsOfUse);
        // Clears what the thumb showed before, so the typed initialisers must draw after Init, or
        // their picture would be wiped.
        thumb.SetFlag(Thumb.FlagType.REWARD).InitClear();
    }

    public void InitItem(TItem? item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false)
    {
        Init(type, text, callback, showTermsOfUse);
        thumb.RefreshItem(item);
        // A null item still reaches RefreshItem, but it has no level to read.
        if (item != null)
            thumb.SetItemLevel(item.level, item.up_durability > 0);
    }

    public void InitItem(
        ResourceItem? item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false)
    {
        Init(type, text, callback, showTermsOfUse);
        thumb.RefreshItem(item);
    }

    public void InitSkill(
        ResourceSkill? skill, Zodiac.Type sign, Popup_Alert.Type type, string text, Callback<int>? callback,
        bool showTermsOfUse = false)
    {
        Init(type, text, callback, showTermsOfUse);
        thumb.RefreshSkill(skill, sign, priority: 0);
    }

    public void InitUnit(
        ResourceUnit? unit, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse = false)
    {
        Init(type, text, callback, showTermsOfUse);
        thumb.RefreshUnit(unit);
    }

    public Popup_Alert_Thumb SetTitle(string title)
    {
        header.SetHeaderText(title);
        return this;
    }

    /// <summary>Answers yes after so many seconds, in place of any earlier countdown.</summary>
    public void SetOKCounter(int seconds)
    {
        // Otherwise two countdowns would run on the same button.
        counter?.Stop();
        counter = StartRoutine(btYes.CountDown("OK".L(), seconds));
    }

    public override void OnOK() => Answer(Yes);

    public void OnNo() => Answer(No);

    /// <summary>
    /// Does not go through Answer, so the question stays open and the callback still waits.
    /// </summary>
    public void OnTermsOfUse() => Popup_Alert.ShowTermsOfUse();

    /// <summary>
    /// The callback runs before the popup hides. With a null callback, an answer only closes it.
    /// </summary>
    void Answer(int answer) => CloseAfter(PlayClick, () => _callback?.Invoke(answer));
}
