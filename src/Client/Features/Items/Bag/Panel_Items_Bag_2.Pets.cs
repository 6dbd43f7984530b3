namespace Orvane;

// The tab of pets. Each is shown as an item whose id is its kind's, and whose count is that of its spare copies.
public sealed partial class Panel_Items_Bag_2
{
    readonly SortButton petSort = null!;

    /// <summary>Null shows all.</summary>
    ItemPetType? petSortType;

    static List<ResourceItem> OwnedPets => ResourceManager.Get().GetAllPetItems(hasMyPetOnly: true);

    public void Sort_PetByAll() => ShowPets(null);

    public void Sort_PetByPet() => ShowPets(ItemPetType.PET);

    public void Sort_PetByRide() => ShowPets(ItemPetType.RIDE);

    public void Sort_PetbyTransform() => ShowPets(ItemPetType.TRANSFORM);

    public override void CellCallback(Panel_Items_Cell_2 cell, int index)
    {
        base.CellCallback(cell, index);
        if (IsPetTab && cell.titem is { } pet)
            cell.GetThumb().SetNew(MyPlayer.Get()!.GetNewPetDataIDs().Contains(pet.id))
                .SetItemCount(pet.count > 0 ? pet.count : -1);
    }

    void OfferPetKinds() => OfferChoices(petSort,
        ("UI_Whole", Sort_PetByAll), ("UI_Pet_Pet", Sort_PetByPet), ("UI_Pet_Riding", Sort_PetByRide),
        ("UI_Pet_Transform", Sort_PetbyTransform));

    List<TItem> ListPets() =>
    [
        .. OwnedPets.Where(pet => petSortType == null || pet.petType == petSortType)
            .Select(pet => ToNetwork.GetFakeTItem(pet.GetMyPet())),
    ];

    void ShowAllPets()
    {
        petSortType = null;
        petSort.SetSelected(0);
    }

    void ShowPets(ItemPetType? type)
    {
        petSortType = type;
        Refresh();
    }

    void ClickPet(MyPlayer player, TItem pet)
    {
        player.RemoveNewPetDataID(pet.id);
        SetSelection(pet.id);
        Describe(pet, ToolTipButton.TYPE.PET);
    }
}
