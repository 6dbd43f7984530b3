/*
 * Lets the player choose items from the bag for a quest's open hand-in objectives and sends the
 * choice to the server. Initialize finds those objectives, and CheckSelectable measures the bag's
 * items against them. A choice goes through SelectItem and a count popup into _selectItems, which
 * feeds the second bag, the totals and the request. Every change to that list must be followed by
 * RefreshBags, which redraws both bags, the button and the wanted counts.
 */
namespace Orvane;

/// <summary>Hands a person the items that a quest asks for. Nothing leaves the bag until the server has taken it.</summary>
public sealed class Popup_NPC_GiveQuestBagItem : Popup_NPCBase
{
    readonly Panel_Items_Bag_Simple panelMyBag = null!, panelSelectBag = null!;
    readonly Label txtQuestName = null!, txtWanted = null!;
    readonly Button btSelectComplete = null!;

    /// <summary>Copies of the bag's stacks, with their ids and the chosen counts.</summary>
    readonly List<TItem> _selectItems = [];

    ResourceQuest _resQuest = null!;
    TQuest? _tQuest;
    /// <summary>
    /// Only unfinished hand-in objectives, picked once in Initialize.
    /// </summary>
    List<QuestObjective> _currentObjective = [];

    public static void Show(ResourceQuest quest)
    {
        if (Shell.GetPopup<Popup_NPC_GiveQuestBagItem>() == null)
            Shell.ShowPopup<Popup_NPC_GiveQuestBagItem>().Initialize(quest);
    }

    public void Initialize(ResourceQuest resQuest)
    {
        _resQuest = resQuest;
        _tQuest = MyPlayer.Get()?.GetTQuestByDataID(resQuest.id);
        // Without a record there is no progress to count against, so the window closes at once.
        if (_tQuest == null)
        {
            Hide();
            return;
        }

        _currentObjective = QuestRule.ObjectivesOf(resQuest)
            .FindAll(goal => goal.type == QuestObjectiveType.GIVE_ITEM_TO_NPC && !QuestRule.IsCompleted(_tQuest, goal));
        txtQuestName.Text = QuestRule.GetQuestTitle(resQuest);
        // Needs the objectives from above, because it asks CheckSelectable which items are wanted.
        TurnToWantedItems();
        RefreshBags();
    }

    /// <summary>
    /// The item must be in the game bag, neither locked, sealed, worn nor limited in time, and one
    /// objective must match both its kind and its exact grade, held in param3.
    /// </summary>
    public bool CheckSelectable(long titemID) =>
        MyPlayer.Get() is { } player && player.GetBagItem(ItemIDs.GAME_BAG, titemID) is { locked: false, @sealed: false } item
        && !player.IsEquipped(titemID) && item.GetData() is { } data && !data.ContainsTag(ResourceTag.TIME_LIMITED)
        && _currentObjective.Exists(goal => goal.param3 == ItemRule.GetGrade(item) && Names(goal, data));

    /// <summary>Asks how many of the stack to add to the choice.</summary>
    public void SelectItem(TItem titem)
    {
        // Counts what is still lacking: of 10 wanted, with 4 handed in and 3 chosen, 3 remain.
        // Once nothing is lacking, a message appears and no count is asked.
        if (titem.GetData() is not { } data || _currentObjective.Find(goal => Names(goal, data)) is not { } wanted
            || wanted.param2 - CountFor(wanted) is not (>= 1 and var lacking))
        {
            Shell.ShowCenterLabel("Center_Cannot_GiveQuestBagItemToNPC".L());
            return;
        }

        // Neither more than the stack holds nor more than is lacking: a stack of 5 with 3 lacking
        // gives 3.
        int most = (int)Math.Min(titem.count, lacking);
        Shell.ShowPopup<Popup_ItemCount>()
            .Initialize(Popup_ItemCount.Type.PUT_GIVE_QUEST_ITEM, data, 0, Add, most)
            .SetCount(most);

        void Add(int count)
        {
            // The count arrives later, when the window may have closed or the stack may already be
            // chosen.
            if (count < 1 || !IsOpen || IsChosen(titem))
                return;
            // The chosen count is set on a copy, so the bag's stack keeps its own. The id is set
            // because IsChosen and UnSelectItem find stacks by it.
            var chosen = ToNetwork.Clone(titem);
            chosen.id = titem.id;
            chosen.count = count;
            _selectItems.Add(chosen);
            RefreshBags();
        }
    }

    public void UnSelectItem(long titemID)
    {
        if (_selectItems.RemoveAll(item => item.id == titemID) > 0)
            RefreshBags();
    }

    public void OnSelectComplete()
    {
        var request = new GiveQuestBagItemToNPC { quest_id = _resQuest.id };
        request.items.AddRange(_selectItems);
        // The reply is not awaited: OnOK runs at once, and the static callback touches nothing of
        // this window.
        Shell.Ask(request, static reply => Shell.ShowCenterLabel("Center_GiveQuestBagItemToNPC_Result".L(reply.result_count)),
            AskOptions.NoOverlay);
        OnOK();
    }

    public void OnMyItemClick(int idx, bool isEnable)
    {
        // A stack that is already chosen is ignored here and can be taken out through the other
        // bag.
        if (panelMyBag.GetItemBySlot(idx) is not { } item || IsChosen(item))
            return;
        // The refusal for a time limit has its own text; the other reasons share one.
        if (CheckSelectable(item.id))
            ShowToolTip(item, ToolTipButton.TYPE.GIVE_QUEST_ITEM_PUT_IN);
        else if (item.GetData()?.ContainsTag(ResourceTag.TIME_LIMITED) == true)
            Shell.ShowRefusal("CenterLabel_CanNot_Apply_Item_HasUntilAt".L());
        else
            Shell.ShowRefusal("Center_CanGiveQuestBagItem".L());
    }

    public void OnSelectItemClick(int idx, bool isEnable)
    {
        if (panelSelectBag.GetItemBySlot(idx) is { } item)
            ShowToolTip(item, ToolTipButton.TYPE.GIVE_QUEST_ITEM_TAKE_OUT);
    }

    public int GetSelectItemsCountByDataID(long dataID) => _selectItems.Sum(item => item.data_id == dataID ? item.count : 0);

    public int GetSelectItemsCountByTag(ResourceTag tag) =>
        _selectItems.Sum(item => item.GetData()?.ContainsTag(tag) == true ? item.count : 0);

    public void RefreshBags()
    {
        panelMyBag.Refresh();
        panelSelectBag.Refresh();
        btSelectComplete.Interactable = _selectItems.Count > 0;
        txtWanted.Text = string.Join('\n', _currentObjective.Select(goal =>
            $"{QuestRule.GetObjectiveText(goal, _resQuest.mapID)}  {MaterialCell.HaveAndNeed(CountFor(goal), goal.param2)}"));
    }

    public override void Hide()
    {
        base.Hide();
        Panel_ToolTip.Get()?.HideAll();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        panelMyBag.SetBagItemID(ItemIDs.GAME_BAG);
        // The first bag lists the real stacks and only learns which are chosen; the second takes
        // the choice itself as its content.
        panelMyBag.itemSelected = () => _selectItems;
        panelMyBag.onClick = OnMyItemClick;
        panelMyBag.onShowingDisable = id => !CheckSelectable(id);
        panelSelectBag.itemDataSource = () => _selectItems;
        panelSelectBag.onClick = OnSelectItemClick;
        NavigationManager.Get().StopAll(verbose: true);
    }

    /// <summary>
    /// An id of 1 or more names one item exactly. Otherwise the tag decides, and UNKNOWN matches
    /// nothing.
    /// </summary>
    static bool Names(QuestObjective goal, ResourceItem data) =>
        goal.id >= 1 ? goal.id == data.id : goal.tag != ResourceTag.UNKNOWN && data.ContainsTag(goal.tag);

    static void ShowToolTip(TItem item, ToolTipButton.TYPE button) =>
        Panel_ToolTip.Get()?.Show(item, mine: true, toolTipType: button, showCompare: false);

    bool IsChosen(TItem item) => _selectItems.Exists(chosen => chosen.id == item.id);

    /// <summary>What was handed in before, and what is chosen now.</summary>
    long CountFor(QuestObjective goal) => QuestRule.GetParam(_tQuest, goal.index)
        + (goal.id >= 1 ? GetSelectItemsCountByDataID(goal.id) : GetSelectItemsCountByTag(goal.tag));

    void TurnToWantedItems()
    {
        // The player exists here, since Initialize has already found a quest record through it.
        List<TItem> wanted = [.. MyPlayer.Get()!.GetBagItems(ItemIDs.GAME_BAG).Where(item => CheckSelectable(item.id))];
        var tabs = panelMyBag.tabCategory!;
        // Opens the first tab that holds a wanted item; if none does, FirstOrDefault gives 0, the
        // first tab.
        tabs.SetCurrentIndex(
            Enumerable.Range(0, tabs.ButtonCount).FirstOrDefault(tab => ItemRule.FilterCategory(wanted, tab).Count > 0));
    }
}
