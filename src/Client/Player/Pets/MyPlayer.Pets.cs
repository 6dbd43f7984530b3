namespace Orvane;

// The pets that the player owns, by their data id.
public sealed partial class MyPlayer
{
    const int PetTypes = 3;

    readonly Dictionary<long, MyPet> _pets = [];
    readonly Dictionary<long, TPetNominee> _tpetNominees = [];
    readonly List<long> _newPetDataIDs = [];

    /// <summary>The chosen pet of each <see cref="ItemPetType"/>.</summary>
    public MyPet?[] gs_registeredPets { get; } = new MyPet?[PetTypes];

    /// <summary>The mount or shape that is summoned.</summary>
    public MyPet? gs_pet_2 => gs_tplayer?.@private is { pet2_id: > 0 and var id } ? GetMyPet(id) : null;

    public MyPet? gs_mount => gs_pet_2 is { ResPet.petType: ItemPetType.RIDE } mount ? mount : null;

    public MyPet? GetMyPet(long petID) =>
        _pets.GetValueOrDefault(petID) ?? UpdateMyPet(gs_tplayer?.pets?.pets.FindBy(petID, static owned => owned.pet_data_id));

    public bool IsPetSummoned(ItemPetType petType) => petType != ItemPetType.UNKNOWN && gs_tplayer?.@private is { } own
        && GetMyPet(petType == ItemPetType.PET ? own.pet1_id : own.pet2_id)?.ResPet.petType == petType;

    /// <returns>Null for a record that is no pet of the game data.</returns>
    public MyPet? UpdateMyPet(TPet? record)
    {
        if (record == null || record.GetData() is not { type: ResourceItemType.PET } data)
            return null;
        if (_pets.TryGetValue(data.id, out var model))
        {
            model.UpdateTPet(record);
        }
        else
        {
            _pets[data.id] = model = new(record, data);
            ResourceManager.Get().AddCachePetItem(record);
        }
        Publish(GameEventType.MY_PET_UPDATED, record.pet_data_id);
        return model;
    }

    public void UpdateTPetNominee(TPetNominee nominee) => _tpetNominees[nominee.id] = nominee;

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
    // Not built yet: GotPetItem, which adds to them.
    public IReadOnlyList<long> GetNewPetDataIDs() => _newPetDataIDs;

    public void RemoveNewPetDataID(long id) => _newPetDataIDs.Remove(id);

    public void ClearNewPetDataIDs() => _newPetDataIDs.Clear();

    // Not built yet: summoning.
    public void SpawnPetOnLogin() { }

    void SetPets(TPlayerPets owned)
    {
        foreach (var id in _pets.Keys.Except(owned.pets.Select(record => (long)record.pet_data_id)).ToList())
            _pets.Remove(id);
        owned.pets.ForEach(record => UpdateMyPet(record));
        owned.nominees.ForEach(UpdateTPetNominee);
    }

    void TakeRegisteredPets(GetRegisteredPets.Result reply)
    {
        var ids = Accepted(reply) ? reply.pet_ids : [];
        var chosen = ids.ConvertAll(GetMyPet);
        for (var type = 0; type < PetTypes; type++)
            gs_registeredPets[type] = chosen.Find(model => model?.ResPet.petType == (ItemPetType)type);
        Publish(GameEventType.MY_REGISTERED_PETS_UPDATED);
    }
}
