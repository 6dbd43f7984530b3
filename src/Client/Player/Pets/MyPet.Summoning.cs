/*
 * Applies a pet's summoning and dash states to its record and timers, then to the player's slots,
 * the unit and the action pad. Spawn and Despawn share one order: Note writes the record and
 * timers, the slot changes, and Announce tells the rest of the client. A companion sits in
 * gs_pet_1, while a mount and a shape share gs_pet_2, so either one displaces the other. StartDash
 * and EndDash leave the slots alone and pass through Ride, which acts only for the pet in
 * gs_pet_2.
 */
using static Orvane.Panel_Dpad_Buttons;

namespace Orvane;

// What the unit and the action pad do when the pet comes, goes or dashes.
public sealed partial class MyPet
{
    static Panel_Dpad_Buttons? Pad => Panel_Dpad_Buttons.Get();

    /// <param name="summonEnergyUpdatedAt">Null is now.</param>
    public void Spawn(int summonEnergy, long? summonEnergyUpdatedAt, long usingUntilAt, long coolingUntilAt)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        Note(isSpawned: true, summonEnergy, summonEnergyUpdatedAt, usingUntilAt, coolingUntilAt);
        var previous = IsPet ? player.gs_pet_1 : player.gs_pet_2;
        if (previous != null && previous != this)
        {
            // Stores the energy worked out for this moment before is_spawned changes, because the
            // calculation is given the whole record.
            previous.SetSummonEnergy(previous.GetSummonEnergy());
            previous.TPet.is_spawned = false;
            previous.LeaveSlot(player);
        }

        TakeSlot(player);
        // A repeated spawn of the pet already in its slot refreshes everything but plays no sound.
        Announce(previous != this ? ResPet.petSpawnSound : null);
    }

    /// <inheritdoc cref="Spawn"/>
    public void Despawn(int summonEnergy, long? summonEnergyUpdatedAt, long usingUntilAt, long coolingUntilAt)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        Note(isSpawned: false, summonEnergy, summonEnergyUpdatedAt, usingUntilAt, coolingUntilAt);
        LeaveSlot(player);
        Announce(ResPet.petDespawnSound);
    }

    /// <summary>
    /// Replays the stored record with its own energy time. Passing null would stamp the old energy
    /// as if it were measured now.
    /// </summary>
    public void SpawnAtLogin() =>
        Spawn(TPet.summon_energy, TPet.summon_energy_updated_at, TPet.using_until_at, TPet.cooling_until_at);

    public void SendStartRideDash()
    {
        if (UsingTime.CurrentSec > 0 || CoolTime.CurrentSec > 0)
            return;
        Shell.Ask(new StartRideDash { pet_id = PetID }, reply =>
        {
            if (!StatusCode.IsSuccess(reply.status) && reply.status != StatusCode.ALREADY_DONE)
                Shell.HandleCommonStatus(reply.status);
        }, AskOptions.Background | AskOptions.AnyStatus | AskOptions.OneAtATime, apply: reply => StartDash(reply.usingUntilAt));
    }

    /// <summary>
    /// Writes the end time to the record as well as the timer, since UpdateTPet and SpawnAtLogin
    /// set the timers from the record.
    /// </summary>
    public void StartDash(long usingUntilAt)
    {
        TPet.using_until_at = usingUntilAt;
        UsingTime.Reset(usingUntilAt);
        CoolTime.Clear();
        Shell.PlaySE(ResPet.petRushSound);
        Ride(DashState.BOOST, DpadRState.DISABLED);
    }

    /// <summary>
    /// A zero in using_until_at keeps a later spawn from the record from resuming the dash. The
    /// timers are set before Ride, which reads the seconds left for the countdown.
    /// </summary>
    public void EndDash(long coolingUntilAt)
    {
        TPet.using_until_at = 0;
        TPet.cooling_until_at = coolingUntilAt;
        UsingTime.Clear();
        CoolTime.Reset(coolingUntilAt);
        Ride(DashState.COOL, DpadRState.DISABLED_GRAY);
    }

    void Note(bool isSpawned, int energy, long? energyUpdatedAt, long usingUntilAt, long coolingUntilAt)
    {
        SetSummonEnergy(energy);
        // SetSummonEnergy has just stamped the current time, so null keeps that and a given time
        // replaces it. The order of these two lines matters.
        TPet.summon_energy_updated_at = energyUpdatedAt ?? TPet.summon_energy_updated_at;
        TPet.using_until_at = usingUntilAt;
        TPet.cooling_until_at = coolingUntilAt;
        TPet.is_spawned = isSpawned;
        UsingTime.Reset(usingUntilAt);
        CoolTime.Reset(coolingUntilAt);
    }

    void TakeSlot(MyPlayer player)
    {
        if (IsPet)
        {
            player.gs_pet_1 = this;
        }
        else if (IsRide)
        {
            player.gs_pet_2 = this;
            // A running dash wins over a cooldown: 3 seconds of use and 10 of cooling give BOOST.
            // The slot is already filled, or Ride would return at once.
            var state = UsingTime.CurrentSec > 0 ? DashState.BOOST : CoolTime.CurrentSec > 0 ? DashState.COOL : DashState.READY;
            Ride(state, state == DashState.COOL ? DpadRState.DISABLED_GRAY : DpadRState.ENABLED);
            Pad?.OverrideDpadR = DpadButtonRideListener.Get(this);
        }
        else if (IsTransform)
        {
            player.gs_pet_2 = this;
            Pad?.PlayCountDown(UsingTime.CurrentSec, DpadRState.ENABLED);
            Pad?.OverrideDpadR = DpadButtonTransformListener.Get(this);
            MyPlayerUnit.Get()?.SetDefaultSkillID(ResPet.skillID > 0 ? ResPet.skillID : MovableUnit.BasicAttack);
        }
    }

    /// <summary>
    /// Word of a pet's going may come after another has taken its place, which then stays; or before the unit is there to take it up.
    /// </summary>
    public void LeaveSlot(MyPlayer player)
    {
        var record = player.gs_tplayer?.@private;
        // An empty slot falls back to the id in the record. With no model set and pet1_id 7, pet 7
        // still clears the record through the setter.
        if ((player.gs_pet_1?.PetID ?? record?.pet1_id) == PetID)
            player.gs_pet_1 = null;
        if ((player.gs_pet_2?.PetID ?? record?.pet2_id) != PetID)
            return;

        // Must run while gs_pet_2 still holds this pet; afterwards Ride would do nothing and the
        // riding speed and trail would stay.
        if (IsRide)
            Ride(DashState.NONE, DpadRState.ENABLED);
        player.gs_pet_2 = null;
        Pad?.StopCountDown();
        MyPlayerUnit.Get()?.BindActionButton();
        MyPlayerUnit.Get()?.SetDefaultSkillID(MovableUnit.BasicAttack);
    }

    /// <summary>Sets pace, trail and action button for a state of the dash, if this is the pet that is ridden.</summary>
    void Ride(DashState state, DpadRState button)
    {
        if (MyPlayer.Get()?.gs_pet_2 != this)
            return;
        bool isDashing = state == DashState.BOOST;
        var unit = MyPlayerUnit.Get();
        var gait = state == DashState.NONE ? null : TPet.option_ride;
        // NONE has no gait, so the speed becomes 0. Missing ride options give 0 too.
        unit?.gs_rideMoveSpeed = (isDashing ? gait?.dash_speed : gait?.speed) ?? 0;
        unit?.PlayTrail(isDashing ? Math.Max(0, ResPet.trailID) : 0);
        if (isDashing || state == DashState.COOL)
            Pad?.PlayCountDown((isDashing ? UsingTime : CoolTime).CurrentSec, button);
        else
            Pad?.StopCountDown();
        Pad?.UpdateDashState(state);
    }

    void Announce(string? sound)
    {
        MyPlayerUnitManager.UpdatePetSpawnState();
        MyPlayerUnitManager.RefreshAddSkillStatCastTime();
        if (sound != null)
            Shell.PlaySE(sound);
        Shell.DispatchEvent(GameEventType.MY_PET_UPDATED, PetID);
    }
}
