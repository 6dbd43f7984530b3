namespace Orvane;

// The tab of pets, which are rows instead of cells. Each stands for an item whose id is its kind's.
public sealed partial class Panel_Items_Bag_2
{
    readonly UIScrollList petItems = null!;
    readonly SortButton petSort = null!;

    /// <summary>Null shows all.</summary>
    ItemPetType? petSortType;

    static List<ResourceItem> OwnedPets => ResourceManager.Get().GetAllPetItems(hasMyPetOnly: true);

    public void Sort_PetByAll() => ShowPets(null);

    public void Sort_PetByPet() => ShowPets(ItemPetType.PET);

    public void Sort_PetByRide() => ShowPets(ItemPetType.RIDE);

    public void Sort_PetbyTransform() => ShowPets(ItemPetType.TRANSFORM);

    void SetUpPets()
    {
        petItems.SetCallback((index, row) => row.Get<PetListCell>()!.Refresh(GetItemBySlot(index).GetData()), ClickPet);
        OfferChoices(petSort,
            ("UI_Whole", Sort_PetByAll), ("UI_Pet_Pet", Sort_PetByPet), ("UI_Pet_Riding", Sort_PetByRide),
            ("UI_Pet_Transform", Sort_PetbyTransform));
    }

    List<TItem> ListPets() =>
    [
        .. OwnedPets.Where(pet => petSortType == null || pet.petType == petSortType)
            .Select(pet => ToNetwork.GetFakeTItem(pet.GetMyPet())),
    ];

    void RefreshPets()
    {
        petItems.RefreshByDataCount(IsPetTab ? Shown.Count : 0);
        petItems.Chosen = GetIndexByItemID(SelectedID);
    }

    void ShowAllPets()
    {
        SelectedID = NoSelection;
        petSortType = null;
        petSort.SetSelected(0);
    }

    void ShowPets(ItemPetType? type)
    {
        petSortType = type;
        Refresh();
    }

    // It stays chosen when its description closes: the button that combines pets starts from it.
    void ClickPet(int index, SceneObject row)
    {
        if (GetItemBySlot(index) is not { } pet)
            return;
        row.Get<PetListCell>()!.RemoveNew();
        SelectedID = pet.id;
        petItems.Chosen = index;
        Describe(pet, ToolTipButton.TYPE.PET, onClose: null);
    }
}
