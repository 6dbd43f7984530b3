/*
 * Chooses the quest marker over a person and the icon on the minimap from the unit's type, its
 * quest and whether it can be seen. RefreshNPCUnitIcon hands the quest it found to RefreshMiniMap,
 * which spares a second look-up. Without a minimap item the minimap part does nothing.
 */
namespace Orvane;

// The quest marker over a person, and the unit's marker on the minimap.
public partial class MovableUnit
{
    MiniMapItem? _miniMapItem;

    TQuest? FirstQuest => gs_resUnit is { } body ? MyPlayer.Get()?.GetUnitQuestFirst(body.id) : null;

    public void RefreshUnitUI()
    {
        RefreshMiniMap(null);
        RefreshHP();
        RefreshAllNames();
    }

    public void RefreshNPCUnitIcon()
    {
        // A quest person who is not visible shows no quest marker.
        var quest = _tunit?.type == UnitType.QUEST_NPC && !gs_visible ? null : FirstQuest;
        ShowIconQuestTarget(quest == null ? null : GlobalData.Get().GetQuestStatePrefab(quest.state, IsMain(quest)));
        RefreshAllNames();
        RefreshMiniMap(quest);
    }

    /// <param name="tQuest">The quest that a person's marker shows; with none it is looked up.</param>
    public void RefreshMiniMap(TQuest? tQuest)
    {
        if (_miniMapItem == null)
            return;
        _miniMapItem.SetIcon(MiniMapIcon(tQuest));
        if (_tunit?.type is UnitType.ENEMY or UnitType.OBJECT && gs_resUnit?.minimapIcon is { } own)
            _miniMapItem.SetScale(own.size);
    }

    static bool IsMain(TQuest quest) => ResourceManager.Get().GetQuestByID(quest.data_id)?.type == QuestType.MAIN;

    /// <summary>
    /// None means that the unit has no icon on the minimap.
    /// </summary>
    Sprite? MiniMapIcon(TQuest? quest)
    {
        if (_tunit is not { } record || gs_resUnit is not { } body || body.ContainsTag(ResourceTag.HIDDEN_IN_MINIMAP))
            return null;

        var icons = GlobalData.Get();
        long? myParty = MyPlayerUnitManager.GetTUnit()?.partyID;
        // An enemy or object tied to a quest stays off the map until it is visible.
        if (record.type is UnitType.ENEMY or UnitType.OBJECT)
            return record.questID > 0 && !gs_visible ? null : body.minimapIcon?.icon.Get() ?? icons.spriteEnemy;
        // A party ID of 0 is ruled out, or two players without a party would match.
        if (record.type == UnitType.PLAYER)
            return record.partyID != 0 && record.partyID == myParty ? icons.spriteMiniMapParty : null;
        if (!IsPersonInSight || string.IsNullOrEmpty(body.startScript))
            return null;
        quest ??= FirstQuest;
        return (quest == null ? null : icons.GetQuestStatePanelSprite(quest.state, IsMain(quest))) ?? icons.spriteNPC;
    }

    void DestroyMiniMapItem()
    {
        // Clear and OnDestroyed both come here, so the field is emptied to make the second call
        // harmless.
        _miniMapItem?.Destroy();
        _miniMapItem = null;
    }
}
