namespace Orvane;

// The pets that go with the unit.
public sealed partial class MyPlayerUnit
{
    /// <summary>Whether the player has the pet, and the map allows its kind.</summary>
    /// <param name="verbose">Tell the player why not.</param>
    public bool CheckPetAvailable(long petID, bool verbose)
    {
        if (MyPlayer.Get()?.GetMyPet(petID) is not { } pet)
        {
            if (verbose)
                Shell.HandleCommonStatus(StatusCode.NOT_FOUND_ITEM);
            return false;
        }

        bool isForbidden = !PetRule.IsAllowedOn(_scene?.terrain.resMap, pet.ResPet.petType);
        if (isForbidden && verbose)
            Shell.ShowRefusal("System_CannotUsedHere".L());
        return !isForbidden;
    }

    /// <summary>It acts for the mount or the shape, or else talks to the person whom the unit stands beside.</summary>
    public void BindActionButton() => Panel_Dpad_Buttons.Get()?.OverrideDpadR = MyPlayer.Get()?.gs_pet_2 switch
    {
        { ResPet.petType: ItemPetType.RIDE } mount => DpadButtonRideListener.Get(mount),
        { ResPet.petType: ItemPetType.TRANSFORM } shape => DpadButtonTransformListener.Get(shape),
        _ when GetTouchedUnit() is { gs_tunit: { type: UnitType.NPC or UnitType.QUEST_NPC } record } person =>
            new DpadButtonUnitListener(person, record),
        _ => null,
    };
}
