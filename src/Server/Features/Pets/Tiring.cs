/*
 * Charges the pets that are out for time, movement or gained experience, and ends uses and outings
 * that are over. On each tick the static Watch finds out whether the player has moved and passes
 * both pets to the instance's Watch; experience comes in through Learn. Both ways lead to Charge,
 * which lowers the energy and sends an exhausted pet home. The last position and the unpaid
 * remainders are kept per player in a transient Tiring.
 */
using static Orvane.ResourceItem.PetConsumeType;

namespace Orvane.Practice;

/// <summary>Uses up the energy of the pets that are out, and ends what has run out: a dash, a shape, a loan.</summary>
sealed class Tiring
{
    /// <summary>
    /// Both the interval of Watch and the seconds charged per run, so the two cannot drift apart.
    /// </summary>
    const double Tick = 0.25;

    /// <summary>By pet: the seconds or the experience that have not yet cost any energy.</summary>
    readonly Dictionary<int, double> owed = [];

    Vector2 lastPosition;

    [Every(Tick)]
    static void Watch(Player player)
    {
        if (!player.HasLoaded || player.Record.@private is { pet1_id: 0, pet2_id: 0 })
            return;
        var tiring = player.Transient<Tiring>();
        bool hasMoved = player.Position != tiring.lastPosition;
        tiring.lastPosition = player.Position;
        tiring.Watch(player, player.Companion, hasMoved);
        tiring.Watch(player, player.MountOrShape, hasMoved);
    }

    [OnProgress]
    static void Learn(Player player, Gained gained)
    {
        if (gained.ItemID != ItemIDs.EXP)
            return;
        foreach (var pet in (TPet?[])[player.Companion, player.MountOrShape])
        {
            // An empty slot gives null here, which does not equal EXP, so it is passed over.
            if (pet?.Kind.petConsumeType == EXP)
                player.Transient<Tiring>().Charge(player, pet, gained.Count);
        }
    }

    void Watch(Player player, TPet? pet, bool hasMoved)
    {
        if (pet == null)
            return;
        // In milliseconds; 0 means that no use is running.
        bool isOver = pet.using_until_at > 0 && pet.using_until_at <= player.Server.NowMilliseconds;
        if (PetRule.IsExpired(pet, player.Server.Now) || (isOver && pet.Kind.petType == ItemPetType.TRANSFORM))
        {
            Outing.SendHome(player, pet);
            return;
        }

        // Other kinds stay out when their use ends, and may still be charged for this tick below.
        if (isOver)
        {
            Outing.StopUsing(player, pet);
            Outing.SetPace(player);
            player.Send(new EndRideDash { pet_id = pet.pet_data_id, coolingUntilAt = pet.cooling_until_at });
        }
        if (pet.Kind.petConsumeType == TIME || (pet.Kind.petConsumeType == MOVE && hasMoved))
            Charge(player, pet, Tick);
    }

    void Charge(Player player, TPet pet, double amount)
    {
        var kind = pet.Kind;
        // Such a kind costs nothing, and the divisions below need an interval above 0.
        if (kind.petConsumeInterval <= 0)
            return;
        double total = owed.GetValueOrDefault(pet.pet_data_id) + amount;
        // The remainder is stored before the early return, or small amounts would never add up.
        // With an interval of 10 and a value of 2, a total of 25 costs 4 energy and leaves 5 owed.
        owed[pet.pet_data_id] = total % kind.petConsumeInterval;
        double cost = Math.Floor(total / kind.petConsumeInterval) * kind.petConsumeValue;
        if (cost <= 0)
            return;

        player.SetEnergy(pet, (int)Math.Max(0, pet.summon_energy - cost));
        player.Send(new PetEnergyUpdated { pet_id = pet.pet_data_id, summon_energy = pet.summon_energy });
        if (pet.summon_energy > 0)
            return;
        Outing.SendHome(player, pet);
        player.ShowToast("Pet_Tired_F", kind.NameIn(player.Language));
    }
}
