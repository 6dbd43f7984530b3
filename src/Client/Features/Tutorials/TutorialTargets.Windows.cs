/*
 * Maps the keys that tutorial steps use for windows and some side panels to elements inside them.
 * Most entries only name an element, which is searched for in the open window; the others compute
 * it from a tab number, an item id or the window's own state. The helpers below serve those
 * computed entries: CellOf picks a child of a row, ChoiceOf falls back to the whole window, Reveal
 * scrolls a card into view and FirstCompletion looks for a claim button that is showing. A finder
 * that comes up empty yields null, which the lookup passes on as a place that is not there.
 */
namespace Orvane;

// Places of the windows.
static partial class TutorialTargets
{
    /// <summary>
    /// Keys here are case-sensitive, as no comparison is passed. Exact names win over rows:
    /// "Panel_Emoticons_Tab_All" gives the whole tab bar, while "Panel_Emoticons_Tab_2" falls
    /// through to the row "_Tab_" and gives index 1. Rows match by containing their word, so a new
    /// word must not occur in keys meant for a later row of the group. The arena's "_Menu_0" to
    /// "_Menu_4" are exact names because rows count from 1 and would reject 0. Two groups share
    /// "Popup_Clan"; whichever window is open answers. A name added twice to one group throws when
    /// the list is built.
    /// </summary>
    static TutorialPlaces[] OfWindows =>
    [
        new TutorialPlaces<Panel_SideSummaryInfo>("Panel_SideSummaryInfo")
        {
            { "_Contents", "contents" },
            { "_Tab_", (summary, index) => TabOf(summary, "tabs", index) },
        },
        new TutorialPlaces<Panel_Emoticons>("Panel_Emoticons")
        {
            { "_Tab_All", "tab" },
            { "_MacroFirstCell_Option", "macroEditButton" },
            { "_Tab_", (panel, index) => TabOf(panel, "tab", index) },
        },
        new TutorialPlaces<Popup_Travel>("Popup_Travel") { { "DungeonList_", (hub, index) => Reveal(hub.btnHor.GetSafe(index)) } },
        new TutorialPlaces<Popup_Travel>("Popup_Dungeon") { { "_PartyRaid", "PartyRaid" } },
        new TutorialPlaces<Popup_QuickSlot>("Popup_QuickSlot")
        {
            { "_Save", "btnSave" },
            { "_All", editor => editor.rtQuickslot.Object },
            // The scripts' third slot is none: they name it to point nowhere.
            { "_Slot", (editor, index) => index == 2 ? null : CellOf(editor.rtQuickslot.Object, "grid", index) },
        },
        new TutorialPlaces<Popup_Pet>("Popup_Pet")
        {
            { "_SummonButton", "btnSummon" },
            { "_InfoGuageEnergy", "objEnergyGauge" },
            { "_InfoMaterial", "objRecoveryEnergyItems" },
            { "_InfoStat", "objStats" },
            { "_ResisterButton", "btnResister" },
            { "_SpawnButton", "btnSpawn" },
            { "_PetList", "petItems" },
            { "_Friendly_Gauge", "objFriendlyGauge" },
            { "_Friendly_Feeds", "objFriendlyFeeds" },
            { "_Friendly_Form_Panel", "objFriendlyFormPanel" },
            { "_ComposeMaterialList", "objComposeMats" },
            { "_Friendly_Feed_Button_", (book, index) => CellOf(book.Object, "objFriendlyFeeds", index) },
            { "SummonType_", (book, index) => TabOf(book, "tabSummon", index) },
            { "Tab_", (book, index) => TabOf(book, "tabMain", index) },
        },
        new TutorialPlaces<Popup_Advance>("Popup_Advance")
        {
            { "_ShowInfo", "rtShowInfo" },
            { "_UpgradeStatInfo", "panelUpgradeStats" },
            { "_UpgradeMaterial_1", "stabilizer" },
            { "_UpgradeMaterial_2", "accelerator" },
            { "_UpgradeBoost", "addScroll" },
            { "_UpgradeFailLimit", "rt_FailLimit" },
            { "_UpgradeNoLiskLimit", "rt_NoLiskLimit" },
            { "_UpgradePercent", "rt_Percent" },
            { "_UpgradeButton", "btnUpgrade" },
            { "_EnchantOption", "rt_Options" },
            { "_EnchantButton", "btnEnchant" },
            { "_EnchantScroll", "enchantScroll" },
            { "_PromoteGradeInfo", "rt_GradeInfo" },
            { "_PromotePercentInfo", "rt_PercentInfo" },
            { "_PromoteButton", "btn_promote" },
            { "_PromoteTarget", "targetPromote" },
            { "_Repair_Tab", workshop => TabOf(workshop, "subTabUpgrade", Popup_Advance.SUB_TAB_REPAIR) },
            { "_Repair_SelectItem", "targetRepair" },
            { "_Repair_MaterialItems", "rtSelectedRepairMats" },
            { "_Repair_Ratio", "rtRepairRatio" },
            { "_SelectCell", (workshop, aim) => workshop.equipItems.GetCellByDataID(aim.ID)?.Object },
            { "Tab_", (workshop, index) => TabOf(workshop, "tab", index) },
        },
        new TutorialPlaces<Popup_Alert>("Popup_Alert") { { "_OK", "btOK" } },
        new TutorialPlaces<Popup_WorldMap>("Popup_WorldMap")
        {
            { "_MonsterInfo", "detailMonsterTable" },
            { "_WorldMapButton", "btTitle_World" },
            { "_NowPosition", "box_Title" },
            { "_ChannelChange", "txtCH" },
            { "_MapInfo", "box_Main" },
            { "_Map", "scrollMap" },
            { "Tab_", (map, index) => TabOf(map, "detailTabs", index) },
        },
        new TutorialPlaces<Popup_DailyDungeon>("Popup_DailyDungeon")
        {
            { "_Ticket", "consumeTicket" },
            { "_Difficulty", "tabDifficulty" },
            { "_Rewards", "tableRewards" },
            { "_TodayRewards", "tableTodayRewards" },
            { "_Bonus", "objAchievement" },
            { "_BonusButton", "btShowAchievement" },
            { "_List", "scrollDailyList" },
            { "_JoinButton", "btJoin" },
        },
        new TutorialPlaces<Popup_AbyssTower>("Popup_AbyssTower")
        {
            { "_Ticket", "consumeTicket" },
            { "_Towers", "tableFloors" },
            { "_FirstRewards", "tableFirstRewards" },
            { "_Rewards", "tableRewards" },
            { "_EntryButton", "btEntry" },
        },
        new TutorialPlaces<Popup_PartyDungeon>("Popup_PartyDungeon")
        {
            { "_BtDetails", (list, aim) => ChildOf(list.FindPartyDungeonListCellByID(aim.ID), "Details") },
            { "_BtQuickJoin", (list, aim) => ChildOf(list.FindPartyDungeonListCellByID(aim.ID), "QuickJoin") },
            { "_BtWalk", (list, aim) => ChildOf(list.FindPartyDungeonListCellByID(aim.ID), "Walk") },
            { "Tab_", (list, index) => list.table_PartyDungeons.GetCellByIndex(index) },
        },
        new TutorialPlaces<Popup_Raid>("Popup_Raid")
        {
            { "_Entry", "Button_Entry" },
            { "_Ticket", "rtTicket" },
            { "_Difficulty", "difficulty" },
            { "_Rewards", "cells" },
            { "_PartyView", "rtPartyView" },
            { "_PartyCells", "rtPartyCells" },
            { "_PartyMatchButton", "btMatch" },
            { "_EntryButton", "btEntry" },
            { "_Difficulty_Tab_", (raids, index) => TabOf(raids, "difficulty", index) },
        },
        new TutorialPlaces<Popup_InfiniteArenaTierInfo>("Popup_InfiniteArenaTierInfo")
        {
            { "_Tiers", "panel_Tiers" },
            { "_Info", "panel_Info" },
            { "_Reward", "panel_DailyMaxRewards" },
        },
        new TutorialPlaces<Popup_InfiniteArena>("Popup_InfiniteArena")
        {
            { "_Menu_0", keeper => ChoiceOf(keeper, 0) },
            { "_Menu_1", keeper => ChoiceOf(keeper, 1) },
            { "_Menu_2", keeper => ChoiceOf(keeper, 2) },
            { "_Menu_3", keeper => ChoiceOf(keeper, 3) },
            { "_Menu_4", keeper => ChoiceOf(keeper, 4) },
        },
        new TutorialPlaces<Popup_UpgradeZodiac>("Popup_UpgradeZodiac")
        {
            { "_Tabs", "panel_Tabs" },
            { "_Info", "panel_Info" },
            { "_Upgrade", "panel_Upgrade" },
            { "_Button_BlueDragon", "btBlueDragon" },
            { "_Button_BlackTurtle", "btBlackTurtle" },
            { "_Button_RedBird", "btRedBird" },
            { "_Button_WhiteTiger", "btWhiteTiger" },
        },
        new TutorialPlaces<Popup_ClanDonate>("Popup_ClanDonate")
        {
            { "_Gold_Gauge", window => window.Object.Find("goldSlider")?.Parent },
        },
        new TutorialPlaces<Popup_Clan_NotJoined>("Popup_Clan")
        {
            { "_Search_BtJoin", finder => finder.Apply_Button },
            { "_Main_BtCreate", "btMainCreate" },
            { "_Main_BtJoin", "btMainJoin" },
            { "_Create_btChangeEmblem", "btChangeLogo" },
            { "_Create_Name", "rtBoxClanName_Create" },
            { "_Create_JoinType", "tGroupJoinType" },
            { "_Create_Intro", "rtBoxClanIntro_Create" },
            { "_Create_BtOK", "btCreateClan" },
            { "_Search_BtSort", "sort" },
            { "_Search_List", "tableClanList" },
            { "_Header_Money", finder => finder.headerIcons },
        },
        new TutorialPlaces<Popup_Clan>("Popup_Clan")
        {
            { "_Header_Money", window => window.headerIcons },
            { "_Button_Attendence", "btClanAttendance" },
            { "_Stat", "InfoPanel" },
            { "_Button_Donation", "btDonate" },
            { "_Contents_Menu", "contentsMenu" },
        },
        new TutorialPlaces<Popup_Craft_Catalyst>("Popup_Craft_Catalyst")
        {
            { "_Reduce_Time", picker => TabOf(picker, "tabs", 1) },
            { "_OK", "btnOk" },
        },
        new TutorialPlaces<Popup_CraftTable>("Popup_CraftTable")
        {
            { "_CraftTablePanel", "craftList" },
            { "_CraftTableComplete", table => ChildOf(table.GetFirstCell()?.Object, "Button_Doing") },
        },
        new TutorialPlaces<Popup_CraftResult>("Popup_CraftResult") { { "_Items", "objItems" } },
        new TutorialPlaces<Popup_Craft>("Popup_Craft")
        {
            { "_Main_Tab", "tabs" },
            { "_Button_Craft_Table", "bt_Table" },
            { "_Craft_Panel", "craftPanel" },
            { "_Result_Item", "iconSelectItem" },
            { "_Item_Info", "craftStats" },
            { "_Panel_Catalyst", "catalysts" },
            { "_Button_Catalyst", "catalysts" },
            { "_Button_Shop", "btShop" },
            { "_Button_Craft", "btCraft" },
            { "_List_Panel", "listPanel" },
            { "_List_Tab", "subtabs" },
            { "_List_Contents", "multiSectionTable" },
            { "_Tab_Material", craft => craft.MaterialTab?.obj },
            { "_First_Cell", craft => ChildOf(craft.SelectedCell, "Active") },
            { "_Multiple_Craft", "countPlus" },
        },
        new TutorialPlaces<Popup_Collection>("Popup_Collection")
        {
            { "_Tab_Equipment", book => TabOf(book, "tab", (int)Popup_Collection.Tab.EQUIPMENT) },
            { "_Tab_Main", book => TabOf(book, "tab", (int)Popup_Collection.Tab.MAIN) },
            { "_SubTab_Acc", book => TabOf(book, "subTabs", 7) },
            { "_First_Cell_Button", FirstCompletion },
            { "_List_Equip_Panel", "listPanels" },
            { "_Stat_Equip_Panel", "statPanels" },
            { "_Reward_Equip_Panel", "rewardPanels" },
            { "_Stat_Main_Panel", "objMainPanel" },
        },
        new TutorialPlaces<Popup_Chats>("Popup_Chats")
        {
            { "_Tab_All", "tabTargets" },
            { "_Tab_", (window, index) => TabOf(window, "tabTargets", index) },
        },
        new TutorialPlaces<Popup_BuyItem>("Popup_BuyItem") { { "_Buy", "btOK" } },
        new TutorialPlaces<Popup_ItemCount2>("Popup_ItemCount2") { { "_OK", "btYes" } },
        new TutorialPlaces<Popup_JoinParty>("Popup_JoinParty")
        {
            { "_Filter", "obj_ToggleBox" },
            { "_Main", "obj_MainPanel" },
            { "_MainTab", "tabManager_Main" },
            { "_BtCurrentMap", "bt_CurrentMap" },
            { "_BtCreate", "bt_Create" },
            { "_PanelExceptSameJob", "toggleExceptSameJob" },
            { "_BtJoinAll", "bt_JoinAll" },
            { "_BtRefresh", "bt_Refresh" },
        },
        new TutorialPlaces<Popup_CreateParty>("Popup_CreateParty")
        {
            { "_Info", "obj_InfoPanel" },
            { "_Button", "bt_Create" },
        },
        new TutorialPlaces<Panel_DeadSpawn>("Panel_DeadSpawn")
        {
            { "_LeftButton", panel => panel.GetLeftCell().Object },
            { "_RightButton", panel => panel.GetRightCell().Object },
        },
        new TutorialPlaces<Panel_Party>("Panel_Party")
        {
            { "_QuickJoin_OpenToggle", "toggle_quickJoin" },
            { "_QuickJoin_Contents", "contents_quickJoin" },
            { "_QuickJoin_OpenUI", "bt_quickOpenUI" },
        },
        new TutorialPlaces<Panel_Chat>("Panel_Chats") { { "_Open_Popup", "btOpenPopup" } },
        new TutorialPlaces<Popup_ItemExchange>("Popup_ItemExchange")
        {
            { "_Buy_Categories", "tabCategory" },
            { "_Buy_Search", "inputKeyword" },
            { "_Buy_List", "rtBuyList" },
            { "_Buy_Button_Condition", "btEquipCondition" },
            { "_Buy_Button_Favorate", "btFavorate" },
            { "_MyBag", "panelItems" },
            { "_Sell_List", "rtSellList" },
            { "_Settlement_List", "rtSettleList" },
            { "_Settlement_Button_Recall", "btRecallAll" },
            { "_Settlement_Button_SettlementAll", "btSettleAll" },
            { "Tab_", (market, index) => TabOf(market, "tab", index) },
        },
    ];

    /// <summary>
    /// Picks a child by position within the element called row. The result is null if there is no
    /// such element or it has too few children, so a step can name a cell that does not exist yet.
    /// Row entries pass the key's number less one, which is never negative:
    /// "Popup_Pet_Friendly_Feed_Button_3" gives index 2 and needs at least three children in
    /// "objFriendlyFeeds". There is no check for a negative index here, so a new caller has to keep
    /// to that range.
    /// </summary>
    static SceneObject? CellOf(SceneObject owner, string row, int index) =>
        owner.Find(row) is { } parent && index < parent.Children.Length ? parent.Children[index] : null;

    /// <summary>The answer of that number, or else all of the keeper's words.</summary>
    static SceneObject ChoiceOf(Popup_InfiniteArena keeper, int index) =>
        keeper.GetButtons().ElementAtOrDefault(index)?.Object ?? keeper.Object;

    /// <summary>
    /// Returns the element of a travel card and scrolls to it on the way, because a card outside
    /// the visible part of the list would give the guide nothing to point at. Looking up such a key
    /// therefore moves the list, and does so again at each lookup. The card is null when the list
    /// has no button at that index: "Popup_Travel_DungeonList_4" asks for index 3, which takes four
    /// buttons.
    /// </summary>
    static SceneObject? Reveal(Button? card)
    {
        // The pattern fails both for a missing card and for one that has no scroll view above it,
        // so inside the branch the card is known to exist. A card outside a scroll view is left
        // where it is.
        if (card?.Object.GetInParents<ScrollView>() is { } view)
            view.Reveal(card.Rect);
        // Reached with or without scrolling, so a card that needs none is still found, and a
        // missing one becomes null, which the lookup treats as no place.
        return card?.Object;
    }

    /// <summary>Claims the collection that is chosen in the grid, or the first complete one of the list.</summary>
    static SceneObject? FirstCompletion(Popup_Collection book) => book.Object.GetAllInChildren<ClaimButton>()
        .Select(static claim => claim.Object.Find("btClaim")).FirstOrDefault(static button => button?.ActiveInTree == true);
}
