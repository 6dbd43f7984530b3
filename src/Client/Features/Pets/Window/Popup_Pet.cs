using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The pet book: the list of all pets, the selection, and five tabs that work on them.</summary>
public sealed partial class Popup_Pet : UIPopup
{
    public enum MainTab { INFO, FRIENDLY, SUMMON, COMPOSE, NOMINEE }

    public readonly UITabManager tabMain = null!, tabPetItems = null!;
    public readonly Popup_Pet_Info petInfo = null!;
    public readonly Popup_Pet_Friendly petFriendly = null!;
    public readonly Popup_Pet_Summon petSummon = null!;
    public readonly Popup_Pet_Compose petCompose = null!;
    public readonly Popup_Pet_Nominee petNominee = null!;

    readonly SceneObject panelList = null!, foot = null!;
    readonly Label txtTabNominee = null!, txtNoNomineeNotify = null!;

    public override PopupKind Kind => PopupKind.KeptByTutorial;

    public MainTab CurrentTab => (MainTab)tabMain.CurrentIndex;

    /// <summary>The tab that the opener asked for.</summary>
    public int InitialTabIndex { get; private set; }

    PetPage[] Pages => [petInfo, petFriendly, petSummon, petCompose, petNominee];

    /// <summary>Opens the window in place of any that is open.</summary>
    /// <returns>Null while pets are not open to the player, who is told why.</returns>
    public static Popup_Pet? Show()
    {
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Pet))
            return null;
        Shell.HideAllPopupByType<Popup_Pet>();
        return Shell.ShowPopup<Popup_Pet>();
    }

    public static bool HasNewPets() => MyPlayer.Get()?.GetNewPetDataIDs().Count > 0;

    public static bool HasNewNominees() => MyPlayer.Get()?.GetNewPetNomineeeIDs().Count > 0;

    /// <summary>Whether there are enough spare copies of one grade, among the shapes or among the others.</summary>
    public static bool HasNewCompose()
    {
        // By grade: the copies of companions and mounts, then those of shapes.
        Span<int> spares = stackalloc int[(ItemGrade.LAST + 1) * 2];
        foreach (var pet in MyPlayer.Get()?.MyPets ?? [])
        {
            if (pet.ResPet is { minGrade: >= 0 and <= ItemGrade.LAST and var grade } && !pet.ResPet.ContainsTag(ResourceTag.HIDE_PET))
                spares[pet.IsTransform ? grade + ItemGrade.LAST + 1 : grade] += pet.GetComposeRemainCount();
        }
        return spares.ContainsAnyInRange(GameData.PET?.COMPOSE_CONSUME_COUNT_MIN ?? int.MaxValue, int.MaxValue);
    }

    public void ShowPetInfo(long petID) => ShowPet(petID, MainTab.INFO);

    public void ShowPetFriendly(long petID) => ShowPet(petID, MainTab.FRIENDLY);

    public void ShowPetCompose(long petID) => ShowPet(petID, MainTab.COMPOSE);

    /// <param name="itemID">A material: the kind of summoning that takes it is shown.</param>
    public void ShowPetSummon(long itemID)
    {
        petSummon.InitialSummonItemID = itemID;
        SetInitialTab((int)MainTab.SUMMON);
    }

    public void SetInitialTab(int tabIndex)
    {
        InitialTabIndex = Math.Clamp(tabIndex, 0, (int)MainTab.NOMINEE);
        tabMain.SetCurrentIndex(InitialTabIndex, callBack: false);
    }

    public override void Refresh() => Refresh(true);

    /// <param name="doRefreshDataWithCaching">The compose tab counts its materials again.</param>
    public void Refresh(bool doRefreshDataWithCaching)
    {
        if (!IsOpened)
            return;
        RefreshData(doRefreshDataWithCaching);
        RefreshList();
        RefreshPanel();
    }

    public void RefreshData(bool doCacheData)
    {
        int nominees = MyPlayer.Get()?.GetTPetNomineesCount() ?? 0;
        txtNoNomineeNotify.SetActive(nominees == 0 && CurrentTab == MainTab.NOMINEE);
        txtTabNominee.Text = $"{"Popup_Pet_Tab_Nominee".L()}({nominees})";
        tabMain.BadgeActive((int)MainTab.COMPOSE, HasNewCompose());
        tabMain.BadgeActive((int)MainTab.NOMINEE, HasNewNominees());

        _allPets = ResourceManager.Get().GetAllPetItems(hasMyPetOnly: false);
        if (CurrentTab != MainTab.COMPOSE)
            return;

        // By the copies that are owned, not by those still free: no row moves from under the pointer as they are chosen.
        _allPets =
        [
            .. _allPets.Where(static pet => !pet.ContainsTag(ResourceTag.HIDE_PET))
                .OrderByDescending(static pet => pet.GetMyPet()?.TPet.count > 1),
        ];
        if (doCacheData)
            petCompose.CacheData(_allPets);
    }

    public void RefreshPanel()
    {
        panelList.SetActive(SuperLayoutElement.landscape || CurrentTab is not (MainTab.SUMMON or MainTab.NOMINEE));
        Pages[(int)CurrentTab].Refresh();
        foot.SetActive(!Pages[(int)CurrentTab].HasFoot);
    }

    public override void Hide()
    {
        if (!IsOpen)
            return;
        petCompose.UnselectComposePetAll();
        MyPlayer.Get()?.ClearNewPetDataIDs();
        MyPlayer.Get()?.ClearNewPetNomineeeIDs();
        Panel_MainMenu.Get()?.UpdateNewPet();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        ResourceManager.Get().CachePetItemsAll();
        Array.ForEach(Pages, page => page.Init(this));
        petItems.SetCallback(FillCell, ClickCell);
        Shell.DispatchEvent(SHOW_PET_POPUP);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacement("EnterPet", "_v1", "_v2");
    }

    void ShowPet(long petID, MainTab tab)
    {
        SelectedPet = ResourceItem.Get(petID) is { type: ResourceItemType.PET } pet ? pet : null;
        SetInitialTab((int)tab);
        revealsSelection = true;
    }

    [OnEvent(MY_PET_UPDATED, MY_REGISTERED_PETS_UPDATED, MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowPets() => Refresh(false);

    void OnTabChanged()
    {
        petCompose.UnselectComposePetAll();
        if (CurrentTab == MainTab.COMPOSE)
            petCompose.Reset();
        Refresh();
        Shell.DispatchEvent(SELECT_PET_POPUP_TAB, tabMain.CurrentIndex);
    }

    void OnCollection()
    {
        PlayClick();
        Shell.ShowPopup<Popup_Collection>().Initialize(Popup_Collection.Tab.PET);
    }
}
