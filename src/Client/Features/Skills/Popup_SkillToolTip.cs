namespace Orvane;

/// <summary>Describes a skill for as long as its slot is held.</summary>
public sealed partial class Popup_SkillToolTip : UIPopup
{
    // Not built yet: the screen.
    public static void Show(PlayerSkillData skill) { }
}
