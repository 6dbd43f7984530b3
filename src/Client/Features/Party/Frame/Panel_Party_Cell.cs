namespace Orvane;

/// <summary>A member in a list of the party, which opens the menu for them. Whoever lists it fills it.</summary>
[Unused]
public sealed class Panel_Party_Cell : Widget
{
    public readonly SceneObject contents = null!, empty = null!, imgLeader = null!;
    public readonly Label txtName = null!;
    public readonly Gauge imgHP = null!, imgMP = null!;
    public readonly Panel_Buffs panelBuffs = null!;
    public TPlayer? tmember;

    public void OnClick() => Popup_PartyMenu.Show(tmember);
}
