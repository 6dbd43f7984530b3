using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Summons and dismisses pets: one companion, and one mount or shape. What is out stays out over a logout.</summary>
static class Outing
{
    /// <summary>A pet's blessings last while it is out. They are given again on every map, long before this has passed.</summary>
    const double BlessingSeconds = TimeSpan.SecondsPerDay;

    extension(Player player)
    {
        public TPet? Companion => player.Character.PetOf(player.Record.@private!.pet1_id);

        public TPet? MountOrShape => player.Character.PetOf(player.Record.@private!.pet2_id);
    }

    /// <summary>Adds the pets to a player's unit. One that the map forbids is left out before it is sent home.</summary>
    public static void Describe(Player player, TUnit unit)
    {
        unit.pet1 = Shown(player.Companion);
        unit.pet2 = Shown(player.MountOrShape);
        if (unit.pet2?.Kind is { petType: ItemPetType.RIDE } mount)
        {
            unit.clothes = WireCodec.Clone(unit.clothes!);
            unit.clothes.pet = new TItem { data_id = mount.id };
        }
        else if (unit.pet2 is { } shape && !unit.hide_transform_pet && ResourceUnit.Get(shape.pet_data_id) is { } body)
        {
            unit.skin_id = body.id;
        }

        TPet? Shown(TPet? pet) =>
            pet != null && IsAllowed(player, pet) ? new() { pet_data_id = pet.pet_data_id, is_spawned = true } : null;
    }

    public static int Summon(Player player, long petID)
    {
        int status = player.CheckPet(petID, out var pet);
        if (status != SUCCESS || pet.is_spawned)
            return status;
        status = CheckSummons(player, pet);
        if (status != SUCCESS)
            return status;

        var kind = pet.Kind;
        bool isCompanion = kind.petType == ItemPetType.PET;
        if ((isCompanion ? player.Companion : player.MountOrShape) is { } replaced)
            SendHome(player, replaced);

        // The client takes the pet into its slot on the reply, and should not find it there already.
        player.ReplyFirst();
        int fee = kind.petConsumeType == ResourceItem.PetConsumeType.SUMMON ? kind.petConsumeValue : 0;
        player.SetEnergy(pet, player.EnergyOf(pet) - fee);
        pet.is_spawned = true;
        pet.using_until_at = kind.petType == ItemPetType.TRANSFORM
            ? Calendar.ToMilliseconds(player.Server.Now + kind.transform_Time)
            : 0;
        SetSlot(player, kind, pet.pet_data_id);
        TakeEffect(player);
        player.Field.Play(UnitEffect.SpawnPet, player);
        player.RefreshStats();
        player.Report(new PetCalled(kind.id));
        return SUCCESS;
    }

    /// <summary>Dismisses a pet that is out without being asked to, and tells the client.</summary>
    public static void SendHome(Player player, TPet pet)
    {
        if (!pet.is_spawned)
            return;
        Rest(player, pet);
        player.Send(new SpawnPetByServer
        {
            item_id = pet.pet_data_id, summon_energy = pet.summon_energy, cooling_until_at = pet.cooling_until_at,
        });
        ShowLeaving(player, pet);
    }

    /// <summary>Ends a dash or a shape's time, and starts the rest that follows it.</summary>
    public static void StopUsing(Player player, TPet pet)
    {
        if (pet.using_until_at == 0)
            return;
        var kind = pet.Kind;
        long endedAt = Math.Min(pet.using_until_at, player.Server.NowMilliseconds);
        int rest = kind.petType == ItemPetType.RIDE ? kind.rideDashCoolTime : kind.transform_CoolTime;
        pet.cooling_until_at = endedAt + rest * TimeSpan.MillisecondsPerSecond;
        pet.using_until_at = 0;
    }

    public static void SetPace(Player player)
    {
        var mount = player.MountOrShape;
        bool isDashing = mount?.using_until_at > 0;
        player.RideSpeed = (isDashing ? mount?.option_ride?.dash_speed : mount?.option_ride?.speed) ?? 0;
    }

    [Handles]
    static SpawnPet.Result Spawn(Player player, SpawnPet request)
    {
        int status = request.spawn ? Summon(player, request.item_id) : Dismiss(player, request.item_id);
        return status != SUCCESS || player.Character.PetOf(request.item_id) is not { } pet ? new() { status = status } : new()
        {
            is_spawned = pet.is_spawned,
            summon_energy = player.EnergyOf(pet),
            using_until_at = pet.using_until_at,
            cooling_until_at = pet.cooling_until_at,
        };
    }

    [Handles]
    static StartRideDash.Result Dash(Player player, StartRideDash request)
    {
        if (player.MountOrShape is not { option_ride: { } gait } mount || mount.pet_data_id != request.pet_id)
            return new() { status = ALREADY_PET_DESPAWNED };
        if (mount.using_until_at > 0 || player.Server.NowMilliseconds < mount.cooling_until_at)
            return new() { status = ALREADY_DONE };

        mount.using_until_at = Calendar.ToMilliseconds(player.Server.Now + gait.dash_time);
        SetPace(player);
        return new() { usingUntilAt = mount.using_until_at };
    }

    [OnProgress]
    static void Arrive(Player player, Entered _)
    {
        foreach (var pet in (TPet?[])[player.Companion, player.MountOrShape])
        {
            if (pet != null && !IsAllowed(player, pet))
                SendHome(player, pet);
        }
        TakeEffect(player);
    }

    [OnProgress]
    static void Fall(Player player, Died _)
    {
        if (player.MountOrShape is { } pet)
            SendHome(player, pet);
    }

    static bool IsAllowed(Player player, TPet pet) => PetRule.IsAllowedOn(player.Field.Land.Record, pet.Kind.petType);

    static int CheckSummons(Player player, TPet pet) =>
        player.IsDead ? UNIT_DEAD
        : !IsAllowed(player, pet) ? CANNOT_USE_HERE
        : player.EnergyOf(pet) < pet.Kind.petConsumeValue ? NOT_ENOUGH_ENERGY
        : pet.Kind.petType == ItemPetType.TRANSFORM && player.Server.NowMilliseconds < pet.cooling_until_at ? SKILL_IS_COOLING
        : SUCCESS;

    // A client that is attacked asks again and again until it hears the answer, so a pet that rests already is no fault.
    static int Dismiss(Player player, long petID)
    {
        if (player.Character.PetOf(petID) is not { } pet)
            return NOT_FOUND_ITEM;
        if (!pet.is_spawned)
            return SUCCESS;

        player.ReplyFirst();
        Rest(player, pet);
        ShowLeaving(player, pet);
        return SUCCESS;
    }

    static void Rest(Player player, TPet pet)
    {
        player.SetEnergy(pet, pet.summon_energy);
        pet.is_spawned = false;
        StopUsing(player, pet);
        SetSlot(player, pet.Kind, 0);
    }

    static void ShowLeaving(Player player, TPet pet)
    {
        player.RemoveBuffs(buff => pet.Kind.GetAddBuffs().Any(blessing => blessing.id == buff.Kind.id));
        TakeEffect(player);
        player.Field.Play(UnitEffect.DespawnPet, player);
        player.RefreshStats();
    }

    static void SetSlot(Player player, ResourceItem kind, int petID)
    {
        if (kind.petType == ItemPetType.PET)
            player.Record.@private!.pet1_id = petID;
        else
            player.Record.@private!.pet2_id = petID;
    }

    /// <summary>Brings pace, plain attack, blessings and the companion's unit in line with the pets that are out.</summary>
    static void TakeEffect(Player player)
    {
        SetPace(player);
        player.Spells.Borrowed = player.MountOrShape?.Kind is { petType: ItemPetType.TRANSFORM, skillID: > 0 and var skillID }
            ? new TSkill { data_id = skillID, level = 1 }
            : null;
        foreach (var pet in (TPet?[])[player.Companion, player.MountOrShape])
        {
            foreach (var blessing in pet?.Kind.GetAddBuffs() ?? [])
                player.AddBuff(blessing.id, seconds: BlessingSeconds);
        }
        Follower.Attend(player);
    }
}
