/*
 * Sends the player's pet requests and applies the answers to MyPlayer and its MyPet models.
 * Summoning, dismissing and toggling all meet in SpawnPet, whose reply goes through
 * SpawnPetByServer, the method that server notices use as well. Requests that change pets or
 * registrations keep the change of state in the apply step, apart from the messages and callbacks
 * in the reply step. Registration ends in Register, which fills or empties one slot per type.
 */
namespace Orvane;

/// <summary>Asks the server to summon, dismiss, register and draw pets, and applies its answers.</summary>
public sealed class PlayerPetManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <param name="callback">Is told the status, which has been shown unless it is a pet's that cannot be summoned now.</param>
    public void SpawnPet(long petID, Action<int>? callback, bool spawn)
    {
        // Applies to dismissal too. A shape with 5 seconds of use left passes, while one that is
        // only cooling down is turned away, as is a pet that is not owned.
        if (Owner.GetMyPet(petID) is not { IsSpawnable: true } pet)
        {
            callback?.Invoke(StatusCode.BAD_REQUEST);
            return;
        }
        // Expiry blocks summoning only, so an expired pet can still be put away.
        if (spawn && pet.IsExpired)
        {
            Shell.HandleCommonStatus(StatusCode.PASSED_ITEM_UNTIL_AT);
            callback?.Invoke(StatusCode.PASSED_ITEM_UNTIL_AT);
            return;
        }

        MyPlayerUnit.Get()?.CancelCasting();
        Ask(new SpawnPet { item_id = petID, spawn = spawn }, reply =>
        {
            // The message follows the state the server reports, not the one that was asked for.
            if (StatusCode.IsSuccess(reply.status))
                Announce(pet, reply.is_spawned);
            else
                Shell.HandleCommonStatus(reply.status);
            callback?.Invoke(reply.status);
        }, AskOptions.NoOverlay | AskOptions.AnyStatus, apply: reply => SpawnPetByServer(
            petID, reply.is_spawned, reply.summon_energy, reply.using_until_at, reply.cooling_until_at));
        // Follows the sending of a summon request and does not depend on its answer.
        if (spawn)
            PlatformManager.Get().ShowPlacement("Pet Equipment");
    }

    public void DespawnPet(long petID, Action<int>? callback) => SpawnPet(petID, callback, spawn: false);

    /// <summary>Does nothing, and does not call back, soon after the last summoning or where the pet is not allowed.</summary>
    public void ToggleSpawnPet(long petID, Action<int>? callback)
    {
        // This cooldown is started by Announce after a successful summoning or dismissal, so both
        // delay the next toggle.
        if (!Owner.GetItemCoolTime(ResourceItemType.PET).IsCooling
            && MyPlayerUnit.Get()?.CheckPetAvailable(petID, verbose: true) == true)
        {
            SpawnPet(petID, callback, spawn: !Owner.GetMyPet(petID)!.IsSpawned);
        }
    }

    /// <summary>
    /// With an empty slot nothing is sent and the callback is not called.
    /// </summary>
    public void DespawnCurrentPet2(Action<int>? callback = null)
    {
        if (Owner.gs_pet_2 is { } pet)
            DespawnPet(pet.PetID, callback);
    }

    /// <summary>
    /// The null energy time makes the current moment the base of the reported energy. An id without
    /// a model is ignored.
    /// </summary>
    public void SpawnPetByServer(long id, bool isSpawned, int summonEnergy, long usingUntilAt, long coolingUntilAt)
    {
        if (isSpawned)
            Owner.GetMyPet(id)?.Spawn(summonEnergy, null, usingUntilAt, coolingUntilAt);
        else
            Owner.GetMyPet(id)?.Despawn(summonEnergy, null, usingUntilAt, coolingUntilAt);
    }

    /// <summary>Toasts are held back until the animation has ended, or it is clear that there will be none.</summary>
    /// <returns>Whether the request was sent.</returns>
    public bool SendUseGachaPetItem(TItem? titem, ResourceItem? resItem, int count, Action? onResultEnd = null)
    {
        if (titem == null || titem.count < count)
            return Refuse(StatusCode.NOT_FOUND_ITEM);
        if (resItem?.type != ResourceItemType.GACHA_PET_ITEM)
            return Refuse(StatusCode.BAD_REQUEST);

        // Set before the request, so that toasts arriving ahead of the reply are held as well. The
        // refusals above return earlier and are not held back, and a failed request lifts the
        // delay.
        Shell.SetDelayMessage(true);
        Ask(new UseGachaPetItem { item_id = titem.id, count = count }, reply =>
        {
            // Drawn ids that are not pets in the game data are left out of the animation.
            var pets = reply.pet_data_ids.Where(id => ItemRule.IsPet(ResourceItem.Get(id))).Select(ToNetwork.GetFakeTPet);
            Result.Get_PetSummon()?.Play(
                new Result_PetSummon.Data { gachaID = resItem.id, tpets = [.. pets], onClick = onResultEnd, playShake = true });
            Shell.DispatchEvent(GameEventType.START_PET_SUMMON);
        }, onFailed: static () => Shell.SetDelayMessage(false));
        return true;

        static bool Refuse(int status)
        {
            Shell.HandleCommonStatus(status);
            return false;
        }
    }

    /// <summary>
    /// A null pet or an unknown type sends nothing and does not call onSuccess. The type is read
    /// now, so the answer fills the slot that was meant when the request was sent.
    /// </summary>
    public void SendRegisterPet(MyPet? pet, Action? onSuccess)
    {
        if (pet is { ResPet.petType: not ItemPetType.UNKNOWN and var type })
            Ask(new RegisterPet { pet_id = pet.PetID }, _ => onSuccess?.Invoke(), apply: _ => Register(type, pet));
    }

    public void SendCancelRegisterPet(ItemPetType petType, Action? onSuccess, AskOptions options = AskOptions.None)
    {
        if (petType != ItemPetType.UNKNOWN)
            Ask(
                new CancelRegisterPet { pet_type = (int)petType }, _ => onSuccess?.Invoke(), options,
                apply: _ => Register(petType, null));
    }

    /// <summary>
    /// Cancelling goes by type, as each type has a single slot. A null pet falls through to
    /// SendRegisterPet, which ignores it.
    /// </summary>
    public void ToggleRegisterPet(MyPet? pet, Action? onSuccess)
    {
        if (pet != null && Owner.IsRegisteredPet(pet.PetID))
            SendCancelRegisterPet(pet.ResPet.petType, onSuccess);
        else
            SendRegisterPet(pet, onSuccess);
    }

    void Announce(MyPet pet, bool isSpawned)
    {
        Shell.ShowCenterLabel((isSpawned ? "System_Spawned_Pet" : "System_Despawned_Pet").L(pet.ResPet.name));
        // Without pet settings in the game data the cooldown is 0.
        Owner.StartItemCooling(ResourceItemType.PET, GameData.PET?.SPAWN_COOL_TIME ?? 0);
        Panel_RegisteredPets.Get()?.PlayCoolWaiting();
    }

    /// <summary>
    /// A new pet replaces the former one of its type, and null empties the slot. Stats are
    /// recalculated before the panel and the listeners are told; the event carries true for a
    /// choice and false for a cancellation.
    /// </summary>
    void Register(ItemPetType slot, MyPet? pet)
    {
        Owner.gs_registeredPets[(int)slot] = pet;
        Owner.RefreshCachedCalcStat();
        Panel_RegisteredPets.Get()?.Refresh();
        Shell.DispatchEvent(GameEventType.SELECT_REGISTER_DEFAULT_PET, pet != null);
    }
}
