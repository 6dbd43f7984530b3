/*
 * Holds the owned pets as MyPet models, together with the nominees, the registered pet of each
 * type and the two summoned slots. Records enter through UpdateMyPet, which refreshes an existing
 * model in place, so the slots and other holders of that model see the new data. GetMyPet also
 * builds a missing model from the raw list in gs_tplayer. The packet handlers change this state
 * and then publish events for the screens.
 */
namespace Orvane;

// The pets that the player owns, by their data id.
public sealed partial class MyPlayer
{
    readonly Dictionary<long, MyPet> _pets = [];
    readonly Dictionary<long, TPetNominee> _tpetNominees = [];
    readonly List<long> _newPetDataIDs = [], _newPetNomineeIDs = [];

    /// <summary>The chosen pet of each <see cref="ItemPetType"/>.</summary>
    public MyPet?[] gs_registeredPets { get; } = new MyPet?[PetRule.Kinds];

    /// <summary>The companion that is summoned.</summary>
    public MyPet? gs_pet_1
    {
        get;
        set
        {
            // The record follows the slot, with 0 for empty, because IsPetSummoned and
            // SpawnPetOnLogin read the ids from the record.
            field = value;
            gs_tplayer?.@private?.pet1_id = value?.TPet.pet_data_id ?? 0;
        }
    }

    /// <summary>The mount or shape that is summoned.</summary>
    public MyPet? gs_pet_2
    {
        get;
        set
        {
            field = value;
            gs_tplayer?.@private?.pet2_id = value?.TPet.pet_data_id ?? 0;
        }
    }

    /// <summary>
    /// A new list on each call, so a caller can loop over it while pets are added or removed.
    /// </summary>
    public List<MyPet> MyPets => [.. _pets.Values];

    /// <summary>
    /// Null while a shape is out, since shapes use the same slot.
    /// </summary>
    public MyPet? gs_mount => gs_pet_2 is { ResPet.petType: ItemPetType.RIDE } mount ? mount : null;

    /// <summary>
    /// The first lookup of a pet known only from the raw list creates its model and publishes
    /// MY_PET_UPDATED, so this read can have side effects. An id that is in neither place gives
    /// null.
    /// </summary>
    public MyPet? GetMyPet(long petID) =>
        _pets.GetValueOrDefault(petID) ?? UpdateMyPet(gs_tplayer?.pets?.pets.FindBy(petID, static owned => owned.pet_data_id));

    /// <summary>The spare copies, or -1 for a pet that is not owned.</summary>
    public int GetMyPetCount(long petID) => GetMyPet(petID) is { } owned ? Math.Max(0, owned.TPet.count - 1) : -1;

    public bool IsRegisteredPet(long petID) => Array.Exists(gs_registeredPets, chosen => chosen?.PetID == petID);

    public List<ResourceItem> GetRegisteredPets() =>
        [.. gs_registeredPets.OfType<MyPet>().Select(static chosen => chosen.ResPet)];

    /// <summary>
    /// The type is compared as well because pet2_id serves two types: with a shape out, asking for
    /// RIDE gives false.
    /// </summary>
    public bool IsPetSummoned(ItemPetType petType) => petType != ItemPetType.UNKNOWN && gs_tplayer?.@private is { } own
        && GetMyPet(petType == ItemPetType.PET ? own.pet1_id : own.pet2_id)?.ResPet.petType == petType;

    /// <returns>Null for a record that is no pet of the game data.</returns>
    public MyPet? UpdateMyPet(TPet? record)
    {
        if (record == null || record.GetData() is not { type: ResourceItemType.PET } data)
            return null;
        // Updating in place keeps references alive; a new model would leave the slots and
        // gs_registeredPets pointing at the old one.
        if (_pets.TryGetValue(data.id, out var model))
        {
            model.UpdateTPet(record);
        }
        else
        {
            _pets[data.id] = model = MyPet.GetInstance(record);
            ResourceManager.Get().AddCachePetItem(record);
        }
        Publish(GameEventType.MY_PET_UPDATED, model.PetID);
        return model;
    }

    public void UpdateTPetNominee(TPetNominee? nominee)
    {
        if (nominee != null)
            _tpetNominees[nominee.id] = nominee;
    }

    /// <summary>
    /// The new mark goes with the nominee, so no mark is left for an id that can no longer be
    /// looked up.
    /// </summary>
    public void RemoveTPetNominee(long nomineeID)
    {
        _tpetNominees.Remove(nomineeID);
        RemoveNewPetNomineeeID(nomineeID);
    }

    public List<TPetNominee> GetAllTPetNominees() => [.. _tpetNominees.Values];

    public int GetTPetNomineesCount() => _tpetNominees.Count;

    /// <summary>
    /// Returns false, and publishes nothing, for a pet without a model. The raw record has to go
    /// too, or the next GetMyPet would build the pet again from it.
    /// </summary>
    public bool RemoveMyPet(long pet_data_id)
    {
        if (!_pets.Remove(pet_data_id, out var model))
            return false;
        if (Array.IndexOf(gs_registeredPets, model) is >= 0 and var slot)
            gs_registeredPets[slot] = null;
        gs_tplayer?.pets?.pets.RemoveAll(owned => owned.pet_data_id == pet_data_id);
        ResourceManager.Get().RemoveCachePetItem(model.TPet);
        Publish(GameEventType.MY_PET_UPDATED, pet_data_id);
        return true;
    }

    /// <summary>The pets that have come and have not been looked at.</summary>
    public IReadOnlyList<long> GetNewPetDataIDs() => _newPetDataIDs;

    public void RemoveNewPetDataID(long id) => _newPetDataIDs.Remove(id);

    public void ClearNewPetDataIDs() => _newPetDataIDs.Clear();

    public IReadOnlyList<long> GetNewPetNomineeeIDs() => _newPetNomineeIDs;

    public void RemoveNewPetNomineeeID(long id) => _newPetNomineeIDs.Remove(id);

    public void ClearNewPetNomineeeIDs() => _newPetNomineeIDs.Clear();

    /// <summary>Lets a unit that has joined a map take up the pets that are out.</summary>
    public void SpawnPetOnLogin()
    {
        // Both ids are copied first, since LeaveSlot writes 0 to the record. With pet 5 in the
        // slot and 8 in the record, 5 leaves and zeroes pet1_id, then 8 is still spawned from the
        // copy.
        if (gs_tplayer?.@private is not { pet1_id: var first, pet2_id: var second })
            return;

        // After a return the record may name other pets than those that were out.
        if (gs_pet_1?.PetID != first)
            gs_pet_1?.LeaveSlot(this);
        if (gs_pet_2?.PetID != second)
            gs_pet_2?.LeaveSlot(this);
        GetMyPet(first)?.SpawnAtLogin();
        GetMyPet(second)?.SpawnAtLogin();
    }

    /// <summary>
    /// Keeps each id once, so that a single Remove is enough to clear its mark.
    /// </summary>
    static void MarkNew(List<long> marks, long id)
    {
        if (!marks.Contains(id))
            marks.Add(id);
    }

    /// <summary>
    /// Takes the same path as the reply to the player's own request, so both change the pet alike.
    /// </summary>
    [OnPacket]
    void HandlePacket_SpawnPetByServer(SpawnPetByServer notice) => pet.SpawnPetByServer(
        notice.item_id, notice.is_spawned, notice.summon_energy, notice.using_until_at, notice.cooling_until_at);

    [OnPacket]
    void HandlePacket_EndRideDash(EndRideDash notice) => GetMyPet(notice.pet_id)?.EndDash(notice.coolingUntilAt);

    [OnPacket]
    void HandlePacket_PetEnergyUpdated(PetEnergyUpdated notice)
    {
        if (GetMyPet(notice.pet_id) is not { } model)
            return;
        // The server's value is stamped with the current time and becomes the new base for
        // GetSummonEnergy.
        model.SetSummonEnergy(notice.summon_energy);
        Publish(GameEventType.MY_PET_UPDATED, model.PetID);
    }

    // The marks come first, so that whoever redraws on the update shows them.
    [OnPacket]
    void HandlePacket_GotPetItem(GotPetItem notice)
    {
        if (!AcceptOrShowRefusal(notice))
            return;
        foreach (var nominee in notice.nominees)
        {
            UpdateTPetNominee(nominee);
            MarkNew(_newPetNomineeIDs, nominee.id);
        }
        // A notice may bring only nominees. The check guards the use of the pet's id, and
        // UpdateMyPet ignores a null record.
        if (ItemRule.IsPet(notice.pet.GetData()))
            MarkNew(_newPetDataIDs, notice.pet!.pet_data_id);
        UpdateMyPet(notice.pet);
        Panel_MainMenu.Get()?.UpdateNewPet();
    }

    void SetPets(TPlayerPets owned)
    {
        // Drops the models that the new list no longer names; the others are kept and updated
        // below. ToList finishes the query before the removals change the dictionary it reads.
        foreach (long id in _pets.Keys.Except(owned.pets.Select(record => (long)record.pet_data_id)).ToList())
            _pets.Remove(id);
        owned.pets.ForEach(record => UpdateMyPet(record));
        owned.nominees.ForEach(UpdateTPetNominee);
    }

    void TakeRegisteredPets(GetRegisteredPets.Result reply)
    {
        // A refusal is shown and counts as an empty list, which clears every registered slot.
        var ids = AcceptOrShowRefusal(reply) ? reply.pet_ids : [];
        var chosen = ids.ConvertAll(GetMyPet);
        // Each type takes the first match in the server's order, and a type without one becomes
        // null. Ids that give no model are skipped.
        for (int type = 0; type < PetRule.Kinds; type++)
            gs_registeredPets[type] = chosen.Find(model => model?.ResPet.petType == (ItemPetType)type);
        // Stats are recalculated before the event, so listeners read values that fit the new
        // choice.
        RefreshCachedCalcStat();
        Publish(GameEventType.MY_REGISTERED_PETS_UPDATED);
    }
}
