namespace Orvane;

// Which quests the player may start, and which of their people are to be seen.
public sealed partial class PlayerQuestManager
{
    /// <summary>A quest with a start point is offered only there.</summary>
    public bool CanQuestStart(long questID, GameEvent? e = null) =>
        ResourceManager.Get().GetQuestByID(questID) is { startPointObject: null } data && CheckQuestStartCondition(data, e);

    public bool CheckQuestStartCondition(ResourceQuest resQuest, GameEvent? e = null)
    {
        if (!QuestRule.IsOnOffer(Owner.GetTQuestByDataID(resQuest.id), resQuest)
            || (resQuest.IsTutorialQuest() && Room.Get()?.IsPVP == true))
            return false;

        var unit = MyPlayerUnitManager.GetTUnit();
        var now = new QuestCircumstances(
            Room.Get()?.ResMap, unit?.dead, unit?.clanID >= 1, Owner.HasParty(), part => Holds(part, e));
        return QuestRule.FindMetCondition(Owner, resQuest, now) != null;
    }

    /// <summary>The state of the player's record, or without one whether the quest can be started.</summary>
    public int GetState(ResourceQuest data) =>
        Owner.GetTQuestByDataID(data.id)?.state ?? (CanQuestStart(data.id) ? QuestState.NOT_STARTED : QuestState.NOT_AVAILABLE);

    /// <summary>Whether the book and the tracker list a record of the player's.</summary>
    public bool IsListed(TQuest held) => QuestRule.CanShowHiddenQuest(held)
        && held.state is not (QuestState.NOT_AVAILABLE or > QuestState.COMPLETED)
        && (held.state != QuestState.NOT_STARTED || CanQuestStart(held.data_id));

    /// <summary>It can be started, and is not one that the player has to come upon.</summary>
    public bool IsOpenlyOffered(ResourceQuest data) => !data.ContainsTag(ResourceTag.HIDDEN_QUEST) && CanQuestStart(data.id);

    public bool CheckVitalQuestCondition(long questID) =>
        QuestRule.FitsCharacter(Owner, ResourceManager.Get().GetQuestByID(questID));

    public bool IsVisibleQuestNPCByID(long id) => QuestRule.IsPersonShown(Owner, id, quest => CanQuestStart(quest.id));

    static bool Holds(QuestSubCondition part, GameEvent? e) => (part.type, part.strParam1) switch
    {
        (QuestConditionType.OPEN_POPUP, var name) =>
            Shell.GetOpenPopupByType(name) is { } screen && ShowsTab(screen, part.param1),
        (QuestConditionType.ACTIVE_PANEL, nameof(Panel_DeadSpawn)) => Panel_SideMenu.IsActive<Panel_DeadSpawn>(),
        (QuestConditionType.ACTIVE_PANEL, nameof(Panel_Emoticons)) => Scene_Game.FindPanel<Panel_Emoticons>()?.IsActive == true,
        (QuestConditionType.DISPATCH_EVENT, var name) => name.Equals(e?.type.ToString(), StringComparison.OrdinalIgnoreCase),
        _ => false,
    };

    /// <summary>Only these two screens are asked for their tab.</summary>
    static bool ShowsTab(UIPopup screen, long tab) => tab < 0 || screen switch
    {
        Popup_Pet pets => pets.tabMain.CurrentIndex == tab,
        Popup_Advance workshop => workshop.tab.CurrentIndex == tab,
        _ => true,
    };
}
