/*
 * Turns a click into the player unit's own attack, and takes its icon from the weapon in the
 * transformed unit's clothes.
 */
namespace Orvane;

/// <summary>Attacks in the shape that the player has taken.</summary>
public sealed class DpadButtonTransformListener() : DpadButtonPetListener(ItemPetType.TRANSFORM)
{
    public static DpadButtonTransformListener Get(MyPet? pet) => Shared<DpadButtonTransformListener>(pet);

    public override Sprite? GetIcon() =>
        IsValid() ? MyPlayerUnitManager.GetTUnit()?.clothes?.equip_slot?.weapon.GetData()?.sprite.Get() : null;

    protected override void Act(MyPlayerUnit unit)
    {
        unit.Attack();
        // Redraws the buttons once the attack has been asked for.
        Panel_Dpad_Buttons.Get()?.Refresh();
    }
}
