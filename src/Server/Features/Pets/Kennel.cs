/*
 * Holds a character's registered pet IDs and feeds them, together with the pets that are out, into
 * its stats. Registering and cancelling both go through Empty, which clears the slot of one pet
 * type. Each handler that changes the list or deletes a pet refreshes the stats afterwards, since
 * they are built from it.
 */
namespace Orvane.Practice;

/// <summary>The pets that a character has registered, one of each kind. The pets themselves are in its record.</summary>
sealed class Kennel() : CharacterState("kennel")
{
    public List<long> Registered { get; } = [];

    [AddsStats]
    static void AddStats(Character character, StatSources sources)
    {
        sources.SummonedPets = character.Pets.Where(pet => pet.is_spawned);
        // IDs that no longer lead to an item are dropped here and add nothing.
        sources.RegisteredPets = character.State<Kennel>().Registered.Select(id => ResourceItem.Get(id)).OfType<ResourceItem>();
    }

    [Handles]
    static GetRegisteredPets.Result List(Player player, GetRegisteredPets _)
    {
        var reply = new GetRegisteredPets.Result();
        reply.pet_ids.AddRange(player.State<Kennel>().Registered);
        return reply;
    }

    [Handles]
    static RegisterPet.Result Register(Player player, RegisterPet request)
    {
        int status = player.CheckPet(request.pet_id, out var pet);
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        // Emptying the slot first means that registering the same pet twice still leaves one
        // entry.
        player.State<Kennel>().Empty(pet.Kind.petType).Add(pet.pet_data_id);
        player.RefreshStats();
        return new();
    }

    [Handles]
    static CancelRegisterPet.Result Cancel(Player player, CancelRegisterPet request)
    {
        if (request.pet_type is < 0 or >= PetRule.Kinds)
            return new() { status = StatusCode.BAD_REQUEST };

        player.State<Kennel>().Empty((ItemPetType)request.pet_type);
        player.RefreshStats();
        return new();
    }

    [Handles]
    static DeleteOutdatedPetItem.Result Delete(Player player, DeleteOutdatedPetItem request)
    {
        if (player.Character.PetOf(request.pet_id) is not { } pet)
            return new() { status = StatusCode.NOT_FOUND_ITEM };
        if (!PetRule.IsExpired(pet, player.Server.Now))
            return new() { status = StatusCode.BAD_REQUEST };

        // The pet goes home while it is still owned, which clears its slot and its blessings. One
        // that is not out passes through unchanged.
        Outing.SendHome(player, pet);
        player.Character.Pets.Remove(pet);
        player.State<Kennel>().Registered.Remove(pet.pet_data_id);
        player.RefreshStats();
        return new();
    }

    List<long> Empty(ItemPetType slot)
    {
        // An ID without an item yields null, which equals no slot, so it stays in the list.
        Registered.RemoveAll(id => ResourceItem.Get(id)?.petType == slot);
        return Registered;
    }
}
