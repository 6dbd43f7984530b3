/*
 * Turns _allPets into the rows on show and keeps the selection in line with them. RefreshList
 * filters through IsListed into _sortedPets, and the indexes that FillCell and ClickCell receive
 * point into that list, so it is rebuilt before petItems is refreshed. In the compose tab a click
 * must first be accepted as a material before it changes the selection.
 */
namespace Orvane;

// The list of pets, and which of them is selected.
public sealed partial class Popup_Pet
{
    public readonly UIScrollList petItems = null!;

    readonly Label txtNoComposeNotify = null!;

    /// <summary>The candidates, and those of them that the tabs let through.</summary>
    List<ResourceItem> _allPets = [], _sortedPets = [];

    /// <summary>The opener has named a pet, to which the list is yet to scroll.</summary>
    bool revealsSelection;

    /// <summary>Kept through a change of tab, even if the new tab does not list it. Expired pets cannot be selected.</summary>
    public ResourceItem? SelectedPet
    {
        get;
        // An expired pet leaves the earlier selection in place, while null clears it.
        set => field = value?.GetMyPet()?.IsExpired == true ? field : value;
    }

    int SelectedIndex => SelectedPet == null ? -1 : _sortedPets.IndexOf(SelectedPet);

    PetListCell? SelectedCell => SelectedIndex >= 0 ? petItems.GetObject(SelectedIndex)?.Get<PetListCell>() : null;

    public void RefreshList()
    {
        _sortedPets = _allPets.FindAll(IsListed);
        // Only fills a missing selection, with the first listed pet that is owned and not expired;
        // there may be none.
        SelectedPet ??= _sortedPets.Find(static pet => pet.GetMyPet() is { IsExpired: false });
        petItems.Refresh(_sortedPets.Count, revealsSelection ? SelectedIndex : -1);
        petItems.Chosen = SelectedIndex;
        revealsSelection = false;
        txtNoComposeNotify.SetActive(CurrentTab == MainTab.COMPOSE && _sortedPets.Count == 0);
    }

    public void SelectedCellRefresh()
    {
        if (SelectedCell is { } cell)
            FillCell(SelectedIndex, cell.Object);
    }

    public void UnSelect()
    {
        if (CurrentTab == MainTab.NOMINEE)
            RefreshList();
    }

    bool IsListed(ResourceItem pet)
    {
        var owned = pet.GetMyPet();
        // A time-limited pet is listed only while it is owned. Tab 0 lets all types through and
        // tab 3 those with the value 2. Composing needs a second copy, so pets not owned drop out
        // there.
        return (owned != null || !pet.ContainsTag(ResourceTag.TIME_LIMITED))
            && (tabPetItems.CurrentIndex == 0 || (int)pet.petType == tabPetItems.CurrentIndex - 1)
            && (CurrentTab != MainTab.COMPOSE || owned?.TPet.count > 1);
    }

    /// <summary>
    /// A ComposeGrade of -1 means that nothing is chosen yet, so the grade is still free. Without
    /// GameData.PET the last comparison is false and no pet qualifies.
    /// </summary>
    bool CanBeMaterial(MyPet pet) => pet.GetComposeRemainCount() > 0
        && (petCompose.ComposeGrade < 0 || petCompose.ComposeGrade == pet.ResPet.minGrade)
        && petCompose.CheckMatchingPet(pet.ResPet.petType) && pet.ResPet.minGrade <= GameData.PET?.COMPOSE_GRADE_MAX_MATERIAL;

    void FillCell(int index, SceneObject obj)
    {
        var cell = obj.Get<PetListCell>()!;
        cell.Refresh(_sortedPets.GetSafe(index));
        cell.SetSelected(index == SelectedIndex);
        // Comes after Refresh, which sets the grey by ownership and expiry alone and would undo
        // this.
        if (CurrentTab == MainTab.COMPOSE && cell.Pet is { } pet && !CanBeMaterial(pet))
            cell.SetDeactive(true);
    }

    void ClickCell(int index, SceneObject obj)
    {
        if (_sortedPets.GetSafe(index) is not { } pet)
            return;
        if (SelectedPet != null)
            MyPlayer.Get()?.RemoveNewPetDataID(SelectedPet.id);
        var owned = pet.GetMyPet();
        if (owned != null)
            Shell.DispatchEvent(GameEventType.SELECT_PET);
        if (owned != null && CurrentTab == MainTab.FRIENDLY)
            Shell.DispatchEvent(GameEventType.TOUCH_PET_FRIENDLY_LIST);
        // A refused material ends the click here: the selection stays, but the events above have
        // gone out and the earlier selection has lost its new mark.
        if (CurrentTab == MainTab.COMPOSE && !petCompose.SelectComposePet(pet.id))
            return;

        SelectedPet = pet;
        if (CurrentTab != MainTab.COMPOSE && owned != null)
            MyPlayer.Get()?.CheckItemIsOutdated(ToNetwork.GetFakeTItem(owned), null);
        // Setting SelectedPet redraws nothing by itself, so the list and the page are both
        // refreshed here.
        RefreshList();
        RefreshPanel();
        petItems.Reveal(obj.Rect);
    }

    void OnListTabChanged()
    {
        RefreshList();
        RefreshPanel();
        petItems.ScrollsToTop();
    }
}
