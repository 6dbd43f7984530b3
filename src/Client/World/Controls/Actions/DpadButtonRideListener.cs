/*
 * Passes a click on to the pet last given, as a request to start the dash.
 */
namespace Orvane;

/// <summary>Makes the mount dash.</summary>
public sealed class DpadButtonRideListener() : DpadButtonPetListener(ItemPetType.RIDE)
{
    public static DpadButtonRideListener Get(MyPet? pet) => Shared<DpadButtonRideListener>(pet);

    public override Sprite? GetIcon() => IsValid() ? GlobalData.Get().spriteDashIcon : GlobalData.Get().spriteUnknown;

    /// <summary>
    /// Pet cannot be null here, since OnClick calls this only after IsValid has passed.
    /// </summary>
    protected override void Act(MyPlayerUnit unit) => Pet!.SendStartRideDash();
}
