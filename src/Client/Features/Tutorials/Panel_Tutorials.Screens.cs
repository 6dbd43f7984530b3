/*
 * Carries out script steps that act on other screens: ActOnScreen picks the action by the step's
 * type, and small helpers find the screen, tab, item or scroll view by the names in the step.
 * Lookups give null for what is not there, and the actions then fall through. Two things outlast
 * their step: scroll locks, kept in lockedViews until they are undone, and the bag's scrolling, a
 * tween on this panel that calls DoPattern at its end to take the script further.
 */
using static Orvane.GameEventType;
using static Orvane.QuestPatternType;

namespace Orvane;

// The steps that open, close and set up other screens. One whose screen is not open does nothing.
public sealed partial class Panel_Tutorials
{
    /// <summary>
    /// The tab group meant when a step names none in param2.
    /// </summary>
    const string MainTabs = "MAIN";

    /// <summary>The views that steps keep from scrolling, and how they scrolled before.</summary>
    readonly Dictionary<ScrollView, (bool Horizontal, bool Vertical)> lockedViews = [];

    public static UIRect? Transform_ItemPanel => Bag?.Rect;

    public static UIRect? Transform_MainMenu => Scene_Game.Get()?.panelMainMenu.Rect;

    public static UIRect? Transform_Map => Panel_MiniMap.Get()?.Rect;

    public static UIRect? Transform_Canvas => Scene_Game.Get()?.rtCanvas;

    static Panel_SideSummaryInfo? Summary => Panel_SideSummaryInfo.Get();

    /// <summary>
    /// The panel can exist without being shown, so the cases that need it in view also test
    /// IsActive.
    /// </summary>
    static Panel_Items_Bag_2? Bag => Panel_Items_Bag_2.Get();

    /// <summary>
    /// Closing a screen here can reach OnScreenClosed and run DoPattern again before this returns,
    /// so currentPattern may by then be another step.
    /// </summary>
    void ActOnScreen(QuestPattern step)
    {
        switch (step.type)
        {
            case ACTIVE_SCROLL:
                // The flag says whether the view may scroll, so false locks it and true gives it
                // back.
                LockScrolling(ViewOf(step.param1, step.param2), isLocked: !step.booleanParam);
                break;
            case SET_ITEM:
                ChooseItem(step);
                break;
            case SET_TAB:
                ChooseTab(step.param1, step.param2 ?? MainTabs, step.level);
                break;
            // Toggle only flips the panel, so the guard lets it through just when the state
            // differs from the wanted one. Without it, an open step would fold a panel that is
            // already open.
            case OPEN_PANEL_QUESTS or CLOSE_PANEL_QUESTS
                when Summary is { } summary && summary.IsOpened != (step.type == OPEN_PANEL_QUESTS):
                summary.Toggle();
                break;
            case OPEN_PANEL_ITEMS or CLOSE_PANEL_ITEMS:
                Bag?.Show(step.type == OPEN_PANEL_ITEMS);
                break;
            case CHANGE_ITEM_PANEL_TAB when Bag is { IsActive: true, tabCategory: { } tabs }:
                tabs.SetCurrentIndex(Math.Min(tabs.ButtonCount, step.tabIndex));
                break;
            case CLOSE_MAIN_MENU:
                Scene_Game.Get()?.panelMainMenu.Hide();
                break;
            // While _directSkip is set, this step matches no case and the windows stay open.
            case HIDE_ALL_POPUPS when !_directSkip:
                Shell.HideAllPopups();
                break;
            // Written with its type because GameEventType, also imported statically, has a
            // HIDE_POPUP too.
            case QuestPatternType.HIDE_POPUP when !string.IsNullOrEmpty(step.param1):
                Shell.HideAllPopupByType(step.param1);
                break;
            case HIDE_PANEL when step.param1 == nameof(Panel_Emoticons):
                Scene_Game.FindPanel<Panel_Emoticons>()?.Hide();
                break;
            case CLOSE_CLAN_SEARCH_SORT_PANEL:
                ElementOf<Popup_Clan_NotJoined>("sort")?.Get<SortButton>()?.CloseSort();
                break;
            case CRAFT_SCROLL_BOTTOM:
                ScrollTo(ElementOf<Popup_Craft>("tabStrip"), Vector2.Zero);
                break;
            case COLLECTION_SUBTAB_SCROLL_LEFT:
                ScrollTo(ElementOf<Popup_Collection>("scrollSubTabs"), Vector2.UnitX);
                break;
            case CLOSE_POPUP_PARTY_JOIN:
                Shell.GetPopup<Popup_JoinParty>()?.Hide();
                break;
            case CLOSE_CRAFT_PARTS:
                Shell.HideAllPopupByType<Popup_CraftResult>();
                Shell.HideAllPopupByType<Popup_CraftTable>();
                break;
            case CLOSE_CLAN_DONATION:
                Shell.HideAllPopupByType<Popup_ClanDonate>();
                break;
            case NPC_SAY_BACK:
                Shell.GetPopup<Popup_NPCSay>()?.OnPrev();
                break;
            case SHOW_DUMMY_PARTY_INFO_IF_EMPTY:
                Shell.GetPopup<Popup_JoinParty>()?.ShowTutorialPartyInfo_IfEmpty();
                break;
            case DISABLE_DUMMY_PARTY_INFO:
                ElementOf<Popup_JoinParty>("obj_ForTutorialPartyInfo")?.SetActive(false);
                break;
        }
    }

    /// <summary>An element of an open screen, by its name in the template.</summary>
    static SceneObject? ElementOf<T>(string name) where T : UIPopup => Shell.GetPopup<T>()?.Object.Find(name);

    static void ScrollTo(SceneObject? view, Vector2 end)
    {
        if (view?.Get<ScrollView>() is { } scrollView)
            scrollView.NormalizedPosition = end;
    }

    /// <summary>
    /// Gives null for an unknown name or a screen that is not open, which LockScrolling ignores.
    /// The chats also need the key "Tabs".
    /// </summary>
    static ScrollView? ViewOf(string? target, string? key) => target switch
    {
        nameof(Panel_Emoticons) when Scene_Game.FindPanel<Panel_Emoticons>() is { IsActive: true } panel =>
            panel.Object.Find("scrollRect")?.Get<ScrollView>(),
        nameof(Popup_Chats) when key == "Tabs" => ElementOf<Popup_Chats>("tabScroll")?.Get<ScrollView>(),
        "Panel_Items_Bag" when Bag is { IsActive: true } bag => bag.recyclingList,
        nameof(Popup_Skills) => ElementOf<Popup_Skills>("scrollTableSkills")?.Get<ScrollView>(),
        _ => null,
    };

    /// <summary>
    /// Tells the open screens by event which item to take, as if the player had picked it. For
    /// Popup_Advance, level 1 or more means the bag item with that level, while level 0 means a
    /// worn item of the type named in param2. The two repair targets look only in the bag.
    /// </summary>
    static void ChooseItem(QuestPattern step)
    {
        if (Player is not { } player)
            return;
        var held = player.GetBagItemByDataID(ItemIDs.GAME_BAG, step.level, withSealed: true);
        var (change, item) = step.param1 switch
        {
            nameof(Popup_Advance) => (BAG_ITEM_TOOLTIP_APPLY_ITEM, step.level >= 1 ? held : WornItem(player, step.param2)),
            "Popup_Advance_Repair" => (BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_ITEM, held),
            "Popup_Advance_Repair_Material" => (BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_MATERIAL, held),
            _ => default,
        };
        // An unknown target leaves the default pair, whose item is null, so its meaningless event
        // is not sent.
        if (item != null)
            Shell.DispatchEvent(change, item.id);
    }

    /// <summary>
    /// A missing or unknown type name fails to parse and gives null, so nothing is chosen.
    /// </summary>
    static TItem? WornItem(MyPlayer player, string? typeName) =>
        Enum.TryParse(typeName, ignoreCase: true, out ResourceItemType type) ? player.GetEquippedItemLowest(type) : null;

    /// <summary>
    /// The main group is matched in any case, but "SUB" and "BAG" only as written. "MainBag"
    /// ignores the group.
    /// </summary>
    static void ChooseTab(string? target, string group, int index)
    {
        bool isMain = group.Equals(MainTabs, StringComparison.OrdinalIgnoreCase);
        switch (target)
        {
            case "MainBag":
                Bag?.tabCategory?.SetCurrentIndex(index);
                break;
            case nameof(Popup_Craft) when Shell.GetPopup<Popup_Craft>() is { } craft:
                if (isMain)
                    craft.tabs.SetCurrentIndex(index);
                else if (group == "SUB")
                    craft.subtabs.SetCurrentIndex(index, callBack: false);
                // Comes after the index is set, as the subtabs were changed without their
                // callback. It runs even if the group matched neither strip.
                craft.RefreshAll(resetTab: true);
                break;
            case nameof(Popup_Advance) when Shell.GetPopup<Popup_Advance>() is { } workshop:
                if (isMain)
                    workshop.tab.SetCurrentIndex(index);
                else if (group == "BAG")
                    workshop.tabItems.SetCurrentIndex(index);
                // Also runs when the group matched neither strip.
                workshop.Refresh();
                break;
            case nameof(Panel_Emoticons) when isMain:
                Scene_Game.FindPanel<Panel_Emoticons>()?.tab.SetCurrentIndex(index);
                break;
            case "Panel_SideSummary" when isMain:
                Summary?.tabs.SetCurrentIndex(index);
                break;
            case nameof(Popup_ItemExchange) when isMain:
                Shell.GetPopup<Popup_ItemExchange>()?.tab.SetCurrentIndex(index);
                break;
        }
    }

    /// <summary>Opens or folds the panel under the minimap, on its first tab.</summary>
    /// <returns>Whether that was a change.</returns>
    static bool FoldSummary(bool isOpen)
    {
        if (Summary is not { } summary || summary.IsOpened == isOpen)
            return false;
        // The tab is set before the panel opens or folds, so it is already on the quests when it
        // next shows.
        summary.tabs.SetCurrentIndex((int)Panel_SideSummaryInfo.TabIndex.QUEST);
        summary.ForceActive(isOpen);
        return true;
    }

    /// <summary>Brings an item of the bag into view, under an overlay that keeps the player from scrolling on.</summary>
    /// <param name="speed">In points a second; without one the bag jumps there.</param>
    /// <returns>Whether the script has to wait for it.</returns>
    bool ScrollBagTo(int itemID, float speed)
    {
        // Turns down a missing bag, an ID below 1 and an item that is not in the list, whose index
        // is negative. The script then goes on at once.
        if (Bag is not { recyclingList: var list } bag || itemID < 1 || bag.GetIndexByItemID(itemID) is not (>= 0 and var index))
            return false;

        var from = list.Position;
        // Jumps to the item first to learn where the list comes to rest. The layout has to be
        // forced before Position is read, or it could still be the old one.
        list.RefreshByStartIndex(index);
        list.Object.LayOutNow();
        var to = list.Position;
        // The jump has already been made, so without a speed or a distance nothing is left to wait
        // for.
        if (speed <= 0 || from == to)
            return false;

        Shell.ShowLoading(MyGameManager.BlackLoading);
        // A distance of 600 at speed 300 takes 2 seconds. The tween belongs to this panel so that
        // StopScrolling can find it.
        Tween.To(from, to, Vector2.Distance(from, to) / speed, at => list.Position = at).On(this).OnComplete(() =>
        {
            // The overlay goes before the script does, because the next step may scroll again and
            // show its own.
            Shell.HideLoading();
            DoPattern();
        });
        // The caller must hold the script now, since DoPattern is called when the tween ends;
        // going on as well would run steps early.
        return true;
    }

    void StopScrolling()
    {
        // Without a running tween the loading overlay is not this scroll's to hide. Any other
        // tween put on this panel would be taken for the scroll.
        if (!Tween.IsRunning(this))
            return;
        Tween.StopAll(this);
        Shell.HideLoading();
    }

    void LockScrolling(ScrollView? view, bool isLocked)
    {
        if (view == null)
            return;
        if (isLocked)
        {
            // TryAdd keeps the first entry, so locking twice does not save the locked state. A
            // view with (false, true) that is locked two times still gets (false, true) back.
            lockedViews.TryAdd(view, (view.Horizontal, view.Vertical));
            view.Horizontal = view.Vertical = false;
        }
        else if (lockedViews.Remove(view, out var free))
        {
            // Only a view with an entry comes here, so freeing one that was never locked changes
            // nothing.
            view.Horizontal = free.Horizontal;
            view.Vertical = free.Vertical;
        }
    }

    void UnlockScrolling()
    {
        // Walks a copy of the keys, as each call removes its entry from the dictionary.
        foreach (var view in lockedViews.Keys.ToList())
            LockScrolling(view, isLocked: false);
    }
}
