/*
 * Shows three kinds of item cell filled with the weapon of a sample player. The shared base logs
 * that player in during Prepare, which has to happen before Fill reads Weapon.
 */
namespace Orvane;

abstract class CellSample<TCell> : Sample<TCell> where TCell : Component
{
    /// <summary>
    /// Relies on the logged-in player wearing a weapon.
    /// </summary>
    protected static TItem Weapon => MyPlayer.Get()!.GetEquippedItemLowest(ResourceItemType.WEAPON)!;

    public override void Prepare() => SamplePlayer.LogIn();
}

sealed class Panel_Items_CellSample : CellSample<Panel_Items_Cell>
{
    protected override void Fill(Panel_Items_Cell screen) => screen.Refresh(Weapon);
}

sealed class Panel_Items_Cell_2Sample : CellSample<Panel_Items_Cell_2>
{
    protected override void Fill(Panel_Items_Cell_2 screen) => screen.Refresh(Weapon, new() { Selected = true });
}

sealed class Panel_Items_Cell_EquipSample : CellSample<Panel_Items_Cell_Equip>
{
    protected override void Fill(Panel_Items_Cell_Equip screen)
    {
        // Takes only the weapon's data id and builds a new item from it, rather than showing the
        // worn one.
        screen.Refresh(SamplePlayer.NewItem(Weapon.data_id));
        screen.RefreshCheck(isCheckable: true, isChecked: true);
    }
}
