namespace Orvane;

/// <summary>An alert about one item, skill or unit, with its icon.</summary>
public sealed partial class Popup_Alert_Thumb : UIPopup
{
    // Not built yet: the screen and its template.
    public void InitItem(TItem item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse) { }

    public void InitItem(ResourceItem item, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse) { }

    public void InitSkill(
        ResourceSkill skill, Zodiac.Type sign, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse)
    {
    }

    public void InitUnit(ResourceUnit unit, Popup_Alert.Type type, string text, Callback<int>? callback, bool showTermsOfUse) { }
}
