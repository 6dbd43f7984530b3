/*
 * Turns a gained pet item into an entry of the player's pet list, where each kind has one entry
 * with a count. An exchange runs it among its consequences, after the point where it could still
 * fail, so it returns no status.
 */
namespace Orvane.Practice;

/// <summary>A gained pet joins the player's pets, or is one more copy of a pet that is there.</summary>
static class PetGrant
{
    /// <summary>The <c>until_at</c> of a pet that lasts.</summary>
    public const long Forever = -1;

    [Grants(ResourceItemType.PET)]
    static void Grant(Player player, TItem item)
    {
        var pets = player.Character.Record.pets!.pets;
        long until = item.until_at > 0 ? item.until_at : Forever;
        // Make leaves the count at 0, and the shared lines below add the gained copies for new and
        // known pets alike.
        if (pets.Find(owned => owned.pet_data_id == item.data_id) is not { } pet)
        {
            pet = Make(player, ResourceItem.Get(item.data_id)!);
            pets.Add(pet);
        }
        pet.count += item.count;
        // A lasting copy wins over any time limit; otherwise the later end counts, so 500 and 800
        // give 800.
        pet.until_at = until == Forever || pet.until_at == Forever ? Forever : Math.Max(until, pet.until_at);
        player.Send(new GotPetItem { pet = pet });
        player.SendRecord(RecordParts.Pets);
    }

    static TPet Make(Player owner, ResourceItem kind)
    {
        var pet = new TPet
        {
            pet_data_id = kind.id,
            player_id = owner.Character.Record.id,
            summon_energy = kind.petSummonEnergy,
            summon_energy_updated_at = (long)owner.Server.Now,
            option_ride = kind.petType != ItemPetType.RIDE ? null : new TPetOptionRide
            {
                speed = kind.rideSpeed,
                dash_speed = kind.rideDashSpeed,
                dash_time = kind.rideDashTime,
                dash_cooltime = kind.rideDashCoolTime,
            },
            option_transform = kind.petType != ItemPetType.TRANSFORM
                ? null
                : new TPetOptionTransform { time = kind.transform_Time, cooltime = kind.transform_CoolTime },
        };
        // At least one option is rolled, even where the tables ask for 0.
        pet.options.AddRange(ItemMaker.RollOptions(kind, Math.Max(1, kind.addOptionCount), owner.Server.Luck));
        return pet;
    }
}
