using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The crafting window: recipes by tab, and the chosen one's details. A narrow screen shows them in turn.</summary>
public sealed partial class Popup_Craft : UIPopup
{
    public readonly Button bt_Table = null!, btShop = null!;
    public readonly SceneObject listPanel = null!, craftPanel = null!;

    readonly SceneObject bodyPanel = null!, tabStrip = null!, obj_HasCompleteRedDot = null!;
    readonly SceneObject? objLevelPanel = null;
    readonly Image btCrafting = null!;
    readonly Label txtCrafting = null!;

    bool showsDetails;

    public static bool OnCraftTable => MyPlayer.Get()?.gs_tplayer?.@private?.is_craft_table == true;

    /// <summary>The selected recipe; null while the list is empty.</summary>
    public ResourceCraft? ResCraft
    {
        get;
        private set
        {
            field = value;
            SelectedMaterials.Clear();
        }
    }

    static IReadOnlyList<TCraftSlot> Slots => MyPlayer.Get()?.gs_craftSlots ?? [];

    /// <summary>Opens it in place of any that is open. It closes again by itself while crafting is locked.</summary>
    public static Popup_Craft Show()
    {
        Shell.HideAllPopupByType<Popup_Craft>();
        return Shell.ShowPopup<Popup_Craft>(poolable: true);
    }

    /// <summary>Whether a finished craft waits to be taken.</summary>
    public static bool HasNew() => Slots.Any(static slot => slot.state == CraftSlotState.ENDED);

    public void RefreshAll(bool resetTab)
    {
        if (resetTab)
            RefreshSubTab();
        RefreshCraftList();
        RefreshInfo(refreshSelectedMaterial: true);
        RefreshReddots();
        Refresh();
    }

    public override void Refresh()
    {
        bool isWide = SuperLayoutElement.landscape;
        listPanel.SetActive(isWide || !showsDetails);
        tabStrip.SetActive(isWide || !showsDetails);
        craftPanel.SetActive(isWide || showsDetails);
        RefreshSlots();
        multiSectionTable.RefreshCells();
    }

    public void SetResCraft(ResourceCraft recipe)
    {
        ResCraft = recipe;
        showsDetails = true;
        InitializeCount();
        RefreshInfo(refreshSelectedMaterial: true);
        Refresh();
    }

    /// <summary>
    /// Fetches the slots. Without an answer the window closes, and the work table with it; a refusal leaves the recipes to read.
    /// </summary>
    public void RequestUpdate(Action? onSuccess = null) => Ask(new GetCrafts(), reply =>
    {
        bool isAccepted = Shell.HandleCommonStatus(reply.status);
        if (isAccepted)
            reply.slots.ForEach(static slot => MyPlayer.Get()?.UpdateCraftSlot(slot));
        bodyPanel.SetActive(true);
        RefreshAll(resetTab: true);
        if (isAccepted)
            onSuccess?.Invoke();
    }, AskOptions.AnyStatus | AskOptions.EveryReply, onFailed: Hide);

    public void OnTable()
    {
        PlayClick();
        Shell.HideAllPopupByType<Popup_CashShop>();
        Shell.Reopen<Popup_CraftTable>().Initialize(this);
    }

    public void OnMaterialShop()
    {
        PlayClick();
        Shell.HideAllPopupByType<Popup_CraftTable>();
        Popup_CashShop.ShowMaterial(0);
    }

    public void OnCancelLevelPanel() => objLevelPanel?.SetActive(false);

    /// <summary>From the details to the list where only one of them shows; otherwise out.</summary>
    public void OnBack()
    {
        if (listPanel.ActiveSelf)
        {
            OnCancel();
            return;
        }
        PlayClick();
        showsDetails = false;
        Refresh();
    }

    public override void Hide()
    {
        if (IsOpen)
            Shell.HideAllPopupByType<Popup_CraftTable>();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        InitializeCount();
        InitializeData();
        InitializeSort();
        InitializeTabs();
    }

    protected override void OnOpening()
    {
        showsDetails = false;
        ResCraft = null;
        bodyPanel.SetActive(false);
        showInfoTabs.SetCurrentIndex(MaterialsTab, callBack: false);
        InitializeCount();
        ResetTabs();
    }

    protected override void FillUnseen()
    {
        bodyPanel.SetActive(true);
        RefreshAll(resetTab: false);
    }

    protected override void OnFirstActivate()
    {
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Craft))
        {
            Hide();
            return;
        }
        base.OnFirstActivate();
        PlatformManager.Get().ShowPlacement("EnterCrafting", "_v1", "_v2");
        Shell.DispatchEvent(SHOW_POPUP_CRAFT);
        btShop.SetActive(!Shell.IsRestriction(RestrictionType.SHOP_PRODUCTION));
        RequestUpdate();
    }

    [OnEvent(MY_CRAFTS_UPDATED)]
    void RefreshSlots()
    {
        int busy = Slots.Count(static slot => slot.craft_id > 0);
        txtCrafting.Text = $"{"Popup_Craft_Doing".L()} ({busy})";
        btCrafting.Grey = busy == 0;
        obj_HasCompleteRedDot.SetActive(HasNew());
    }

    /// <summary>While a tutorial runs, only its own recipes are listed.</summary>
    [OnEvent(TUTORIAL_END)]
    void ListAllAgain() => this.WaitForFrame(RefreshCraftList);

    [OnEvent(MY_PLAYER_UPDATED)]
    void FollowHoldings()
    {
        RefreshInfo(refreshSelectedMaterial: false);
        RefreshReddots();
        Refresh();
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowBag(int bagID)
    {
        if (bagID == ItemIDs.GAME_BAG)
            FollowHoldings();
    }
}
