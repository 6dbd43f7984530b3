namespace Orvane;

/// <summary>The HUD's buttons for menus and running battles.</summary>
public sealed partial class Panel_Menu_Buttons : EventBehaviour
{
    // Not built yet: the panel.
    public static Panel_Menu_Buttons? Get() => null;

    public void SetBtnZodiacBattleInfo(bool isOn) { }

    public void SetBtnCastleBattle(bool isOn) { }
}
