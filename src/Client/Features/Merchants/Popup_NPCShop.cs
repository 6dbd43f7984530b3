/*
 * Runs the shop window as a set of tabs over one shared table, with the player's bag beside it.
 * The merchant's command decides which tabs appear, in what order and with which spoken line.
 * Switching tabs asks the server for the repair or buy-back list where needed and draws at once,
 * and the reply draws again. The window is pooled, so opening it must wipe what the previous
 * merchant left before a new command is taken.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>A merchant's shop beside the player's bag: buying, selling, repairing and buying back, all in gold.</summary>
public sealed partial class Popup_NPCShop : Popup_NPCBase
{
    public const int TAB_BUY = 0, TAB_SELL = 1, TAB_REPAIR = 2, TAB_REBUY = 3;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;
    readonly Image imgNPC = null!;
    readonly Label txtName = null!, txtNPCText = null!, txtEmpty = null!;
    readonly Panel_Items_Bag_Simple panelBag = null!;
    readonly SceneObject pageList = null!, pageSell = null!, repairButtons = null!, bagSide = null!;

    /// <summary>
    /// Spoken lines by tab index; a tab without one falls back to the text of the command.
    /// </summary>
    readonly Dictionary<int, string> mapNPCTexts = [];
    TNPCCommand _command = new();
    ResourceUnit? resUnit;

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    public static void Show(TNPCCommand command) => Shell.ShowPopup<Popup_NPCShop>(poolable: true).Initialize(command);

    public void Initialize(TNPCCommand c)
    {
        _command = c;
        resUnit = ResourceUnit.Get(c.npcDataID);
        txtName.Text = c.name;
        imgNPC.Sprite = resUnit?.sprite.Get();
        imgNPC.SetActive(imgNPC.Sprite != null);
        // Holds as it stands when the command names no categories; otherwise the loop below
        // decides for each tab.
        tab.SetButtonActive(TAB_SELL, c.shopSellable);
        if (c.openCategory is [])
            return;

        // Names that are not known map to -1 and are dropped, as they have no button.
        var named = c.openCategory.Select(NPCShopCategory.ToTabIndex).Where(static index => index >= 0).ToList();
        for (int index = 0; index < tab.ButtonCount; index++)
            tab.SetButtonActive(index, named.Contains(index));
        // The order of the names becomes the order of the buttons. For SELL, BUY the list is 1, 0,
        // so tab 1 moves to place 0 and takes the first line, and tab 0 follows.
        foreach (var (place, index) in named.Index())
        {
            tab.buttons[index].Object.SiblingIndex = place;
            if (c.npcSelections.GetSafe(place) is { } line)
                mapNPCTexts[index] = line.textSelection;
        }
        // Selects the merchant's first category, or index 0, the buying tab, if no name was
        // recognised.
        tab.SetCurrentIndex(named.FirstOrDefault());
    }

    /// <summary>
    /// Draws from the lists already at hand and asks the server for nothing, so it can run after
    /// any change.
    /// </summary>
    public override void Refresh()
    {
        int current = tab.CurrentIndex;
        txtNPCText.Text = mapNPCTexts.GetValueOrDefault(current, _command.text);
        pageSell.SetActive(current == TAB_SELL);
        pageList.SetActive(current != TAB_SELL);
        repairButtons.SetActive(current == TAB_REPAIR);

        // A narrow screen has room for the bag only where things are picked from it.
        bagSide.SetActive(SuperLayoutElement.landscape || current == TAB_SELL);
        panelBag.Refresh();
        if (current == TAB_SELL)
            RefreshSale();
        else if (current == TAB_REPAIR)
            RefreshRepairs();
        else if (current == TAB_REBUY)
            ShowRows(_refundItems, "Empty_NPC_Shop_Rebuy_List", (row, sold) => row.ShowRefund(sold, () => ShowRefundItem(sold)));
        else
            ShowRows(_command.items, "Empty_NPC_Shop_Buy_List", (cell, ware) => cell.ShowWare(ware, () => ShowBuyItem(ware, -1)));
    }

    /// <summary>Back to the beginning of the talk, if a talk has led here.</summary>
    public void OnPrev()
    {
        OnCancel();
        // An id of 0 or less means that there is no unit to go back to, and nothing is sent.
        if (MyPlayerUnitManager.GetLastTouchedUnitID() is > 0 and var unitID)
            WorldClient.Get().SendPacket(new UnitTouched { targetID = unitID, click = true });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        panelBag.SetBagItemID(ItemIDs.GAME_BAG);
        panelBag.onClick = OnClickBagItem;
        // In the selling tab the bag marks what lies in the basket; elsewhere it has nothing to
        // mark.
        panelBag.itemSelected = () => tab.CurrentIndex == TAB_SELL ? panelSellBag.items : [];
        // An item that is no longer in the bag is not greyed out.
        panelBag.onShowingDisable = id => tab.CurrentIndex == TAB_SELL && BagItem(id) is { } item && !IsWanted(item);
    }

    protected override void OnOpening()
    {
        // Lines left over from another merchant would otherwise show for tabs that the new one
        // gives no line.
        mapNPCTexts.Clear();
        _repairItems = [];
        _refundItems = [];
        panelSellBag.StartOver();
        panelBag.StartOver();
        panelBag.noSelectedIdx = false;
        table.ScrollsToTop();
        foreach (var (index, button) in tab.buttons.Index())
        {
            // Undoes the hiding and reordering that Initialize did for the last merchant.
            button.SetActive(true);
            button.Object.SiblingIndex = index;
        }
        // The callback is held back because the tab is only being reset here; Initialize makes the
        // real choice.
        tab.SetCurrentIndex(TAB_BUY, callBack: false);
    }

    static TItem? BagItem(long id) => MyPlayer.Get()?.GetBagItem(ItemIDs.GAME_BAG, id);

    /// <summary>
    /// Shared by the three tabs that show a list; the fill callback decides what a row offers.
    /// </summary>
    void ShowRows<T>(List<T> rows, string emptyKey, Action<Popup_NPCShop_Cell, T> fill)
    {
        txtEmpty.Text = emptyKey.L();
        txtEmpty.SetActive(rows is []);
        table.Show(rows, (row, cell) => fill(cell.Get<Popup_NPCShop_Cell>()!, row));
    }

    void OnTabChanged()
    {
        // The Refresh below still draws the old list. The reply replaces it and refreshes again.
        if (tab.CurrentIndex == TAB_REPAIR)
            RequestRepairItems();
        else if (tab.CurrentIndex == TAB_REBUY)
            RequestRefundItems();
        panelBag.UnSelect();
        panelBag.noSelectedIdx = tab.CurrentIndex == TAB_SELL;
        Refresh();
        table.ScrollsToTop();
    }

    void OnClickBagItem(int idx, bool isEnable)
    {
        if (panelBag.GetItemBySlot(idx) is not { } item)
            return;
        // Outside the selling tab a tap just describes the item, and closing the tooltip removes
        // the mark.
        if (tab.CurrentIndex == TAB_SELL)
            PickForSale(item);
        else
            Panel_ToolTip.Get()?.Show(item, mine: true, toolTipType: ToolTipButton.TYPE.ITEM, onClose: panelBag.UnSelect,
                showCompare: false, tooltipRectTransform: panelBag.Rect);
    }

    /// <summary>Prices that the player can no longer pay turn red.</summary>
    [OnEvent(MY_PLAYER_UPDATED)]
    void RefreshPrices() => table.RefreshCells();

    /// <summary>The server's names for the tabs.</summary>
    public static class NPCShopCategory
    {
        public const string BUY = "BUY", SELL = "SELL", REPAIR = "REPAIR", REBUY = "REBUY";

        /// <summary>
        /// Must stay in the order of the TAB constants, since the position is the tab index: REPAIR
        /// gives 2, which is TAB_REPAIR.
        /// </summary>
        static readonly string[] ByTab = [BUY, SELL, REPAIR, REBUY];

        /// <summary>-1 for any other text.</summary>
        public static int ToTabIndex(string category) => Array.IndexOf(ByTab, category);

        /// <summary>
        /// An index out of range gives an empty text.
        /// </summary>
        public static string ToTabString(int index) => ByTab.GetSafe(index) ?? "";
    }
}
