namespace Orvane;

/// <summary>A guardian to choose: in the flesh once it is awake, and a figure of stars until then.</summary>
public sealed class GuardianCard : Button
{
    readonly Image imgGuardian = null!, imgBg = null!;
    readonly Label txtName = null!, txtLevel = null!;

    // What the template sets.
    public Zodiac.Type type;
    readonly Sprite activated = null!, deactivated = null!;
    readonly Ink color_activated = "light", color_deactivated = "quiet";

    public void Show(TZodiac? guardian, bool isSelected)
    {
        bool isAwake = guardian != null;
        imgGuardian.Sprite = isAwake ? activated : deactivated;
        imgBg.Ink = isAwake ? color_activated : color_deactivated;
        txtName.Text = Zodiac.ToString(type).L();
        txtLevel.Text = isAwake ? "PlayerLevel_F".L(guardian!.level) : "Popup_UpgradeZodiac_Asleep".L();
        Chosen = isSelected;
    }
}
