/*
 * Maps the keys that tutorial steps use for the HUD, the bag, talking, skills and quests to
 * elements on the screen. Each group pairs a screen type and a key prefix with finders for the
 * rest of the key. A lookup takes the open screen, cuts off the prefix, tries the exact entries
 * and then the row entries, and runs the finder it gets. Finders run at lookup time, so they see
 * the screen as it is then, and those of the quest tracker also change it through OpenQuests.
 */
using static System.StringComparison;

namespace Orvane;

// Places of the HUD, and of the screens that belong to walking, talking and fighting. These keys may be written in any case.
static partial class TutorialTargets
{
    /// <summary>
    /// An entry with the name "" stands for the bare prefix. Entries whose finder reads aim.ID need
    /// the step's id to choose a cell; those that take an index are rows, counted from 1 in the
    /// key: "Popup_SkillsTab2" leaves "Tab2", which contains "Tab", and asks for index 1. A row key
    /// without a number, or with 0, finds nothing. OrdinalIgnoreCase loosens only the part after
    /// the prefix, since Covers compares the prefix in exact case. "Dpad_Buttons_HP" also begins
    /// with "Dpad", but that group matches only an empty rest, so the two do not clash.
    /// </summary>
    static TutorialPlaces[] OfPlay =>
    [
        new TutorialPlaces<Panel_Items_Bag_2>("ItemCell", OrdinalIgnoreCase)
        {
            { "", (bag, aim) => bag.GetCellByDataID(aim.ID)?.Object },
        },
        new TutorialPlaces<Panel_ToolTip>("BagItemToolTip", OrdinalIgnoreCase)
        {
            { "_QuickSlot", tips => ChildOf(tips.tooltip.Object, "btSetQuickSlot") },
            { "_Manage", tips => ChildOf(tips.tooltip.Object, "listBtManageEquip") },
            { "_Apply", tips => ChildOf(tips.tooltip.Object, "btApply") },
            { "_Use", tips => ChildOf(tips.tooltip.Object, "btUse") },
            { "_Equip", tips => ChildOf(tips.tooltip.Object, "btEquip") },
        },
        new TutorialPlaces<Popup_NPCSay>("Popup_NpcSay", OrdinalIgnoreCase)
        {
            { "", talk => talk.Object },
            { "_Prev", talk => ChildOf(talk.Object.Find("header"), "btPrev") },
            { "_Select", (talk, index) => talk.GetSelectionRectTransform(index)?.Object },
        },
        new TutorialPlaces<Popup_Skills>("Popup_Skills", OrdinalIgnoreCase)
        {
            { "_SetSlot", "btSetSlot" },
            { "_Select_FirstSkill", book => book.dicSkillRects.Values.FirstOrDefault()?.Object },
            { "_LevelUp", "btLevelUp" },
            { "_Slots", book => book.rtSlots.Object },
            { "Tab", (book, index) => TabOf(book, "tab", index) },
        },
        new TutorialPlaces<Panel_Dpad_Buttons>("Dpad_Buttons", OrdinalIgnoreCase)
        {
            { "_HP", pad => pad.potionHP.btnPotion.Object },
            { "_MP", pad => pad.potionMP.btnPotion.Object },
            { "_OpenHP", pad => pad.potionHP.btnOpenPotion.Object },
            { "_OpenMP", pad => pad.potionMP.btnOpenPotion.Object },
            { "_HPPage", pad => pad.potionHP.objList },
            { "_MPPage", pad => pad.potionMP.objList },
            { "_HPPageCell", (pad, aim) => pad.GetHPPageCellByItemID(aim.ID) },
            { "_MPPageCell", (pad, aim) => pad.GetMPPageCellByItemID(aim.ID) },
            { "_HPPageCell_Setting", (pad, aim) => ChildOf(pad.GetHPPageCellByItemID(aim.ID), "btnSet") },
            { "_MPPageCell_Setting", (pad, aim) => ChildOf(pad.GetMPPageCellByItemID(aim.ID), "btnSet") },
            { "_Mover", _ => Scene_Game.Get()?.dpadController.Object },
        },
        new TutorialPlaces<Panel_Dpad_Buttons>("Dpad", OrdinalIgnoreCase) { { "", pad => pad.Object } },
        new TutorialPlaces<Panel_Dpad_Buttons>("AttackPad", OrdinalIgnoreCase) { { "", pad => pad.rtDpadR.Object } },
        new TutorialPlaces<Panel_Dpad_Buttons>("Attack", OrdinalIgnoreCase) { { "", pad => pad.rtDpadR.Object } },
        new TutorialPlaces<Panel_Dpad_Buttons>("GetDropItem", OrdinalIgnoreCase) { { "", "btnGetDropItem" } },
        new TutorialPlaces<Panel_Dpad_Buttons>("NextTarget", OrdinalIgnoreCase) { { "", "btnNextTarget" } },
        new TutorialPlaces<Panel_Dpad_Buttons>("Auto", OrdinalIgnoreCase) { { "", "btnAuto" } },
        new TutorialPlaces<Panel_Menu_Buttons>("Panel_Menu", OrdinalIgnoreCase)
        {
            { "_Bag", "btnBag" },
            { "_Menu", "btnMenu" },
            { "_Map", "btnChannel" },
        },
        new TutorialPlaces<Panel_SideSummaryInfo>("Tab_Quests", OrdinalIgnoreCase)
        {
            { "_DoingSlot_1", summary => OpenQuests(summary).CellFirst.Object },
            { "_Open", summary => (summary.btnBrief.IsActive ? summary.btnBrief : summary.btnToggle).Object },
            { "_OpenPopup", "btnOpenPopup" },
            { "", summary => OpenQuests(summary).Object },
        },
        new TutorialPlaces<Popup_Quests>("Popup_Quests", OrdinalIgnoreCase)
        {
            { "_List_1", book => book.GetCellByIndex(0)?.Object },
            { "_Walk_1", book => ChildOf(book.GetCellByIndex(0)?.Object, "btWalk") },
            { "_Warp_1", book => ChildOf(book.GetCellByIndex(0)?.Object, "btTeleport") },
            { "_Hide_1", book => ChildOf(book.GetCellByIndex(0)?.Object, "btHide") },
            { "_Tab_", (book, index) => book.Object.GetInChildren<UITabManager>()?.buttons.GetSafe(index)?.Object },
        },
        new TutorialPlaces<Panel_MainMenu>("MainMenu", OrdinalIgnoreCase)
        {
            { "_Skill", "Skill" },
            { "_Pet", "Pets" },
            { "_Advance", "Advance" },
            { "_Clan", "Clan" },
            { "_Dungeon", "Dungeon" },
            { "_Craft", "Craft" },
            { "_Party", "Party" },
            { "_Collection", "Collection" },
            { "_PVP", "PVP" },
            { "_Quest", "Quest" },
            { "_Exchange", "Exchange" },
        },
        new TutorialPlaces<Popup_UpgradeSkill>("Popup_UpgradeSkill", OrdinalIgnoreCase) { { "_OK", "btOK" } },
        new TutorialPlaces<Panel_MiniMap>("Panel_MapChannel", OrdinalIgnoreCase) { { "", map => map.Object } },
    ];

    /// <summary>The tracker, which is unfolded and brought to the front for it.</summary>
    static Panel_Quests OpenQuests(Panel_SideSummaryInfo summary)
    {
        // A lookup may be repeated while a step is pending, so the summary is unfolded only if it
        // is folded. This has to happen during the lookup: TutorialPlaces.Find rejects a place
        // that is not active in the tree, and it checks that after the finder has run.
        if (!summary.IsOpened)
            summary.ForceActive(true);
        // The tab is switched only when another one is in front, so repeated lookups do not select
        // it again. A player who changes the tab is brought back to the quests by the next lookup
        // of "Tab_Quests" or "Tab_Quests_DoingSlot_1".
        if (summary.tabs.CurrentIndex != (int)Panel_SideSummaryInfo.TabIndex.QUEST)
            summary.tabs.SetCurrentIndex((int)Panel_SideSummaryInfo.TabIndex.QUEST);
        // Callers take the panel itself or its first cell from this, and rely on the two steps
        // above having been done.
        return summary.panelQuest;
    }
}
