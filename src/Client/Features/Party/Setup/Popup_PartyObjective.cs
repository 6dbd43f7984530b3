/*
 * Lets the player pick a party's objective, either a range of levels on the hunting tab or a map
 * on the others. Each choice changes a field and redraws through Refresh, which shows the panel of
 * the current tab. Changing tab drops the chosen map, and drawing a map tab drops the chosen
 * range, so at most one of the two is set when OnOK reads them. Initialize has to come before
 * OnOK, as it sets where the result goes: straight to the callback, or first to the server when
 * there is a party.
 */
namespace Orvane;

/// <summary>Chooses what a party is after: a range of levels to hunt at, or one map.</summary>
public sealed class Popup_PartyObjective : UIPopup
{
    /// <summary>Arguments that were not chosen are -1.</summary>
    public delegate void CallbackSelectMap(long objectiveMapID, int objectiveMinLevel, int objectiveMaxLevel);

    /// <summary>
    /// The order is that of the tabs on screen, since the tab's index is cast to this type. MapRows
    /// also counts from STONEHOLD, so a new entry shifts the numbers after it.
    /// </summary>
    public enum Tab { HUNTING_LEVEL, STONEHOLD, BRACKMOOR, TEMPLE_ZODIAC, HIGHLANDS, ARCTIC, RAID }

    const int None = -1, IntervalStep = 5, HighestLevel = Constants.MAX_LEVEL;

    readonly UITabManager tab_objective = null!, tab_LevelInterval = null!;
    readonly SceneObject panel_HuntingLevel = null!, panel_Maps = null!, panel_DungeonInfo = null!, panel_Monsters = null!;
    readonly SceneObject noMap = null!;
    readonly UIScrollList trans_LevelList = null!;
    readonly UITableView vBoxMap = null!, hBoxMonster = null!, hBoxReward = null!;
    readonly Image imgBanner = null!;
    readonly Label txtMapName = null!, txtLevelInfo = null!;

    bool _searchInited;
    TParty? _tparty;
    CallbackSelectMap? _callback;
    /// <summary>
    /// Id of the group whose maps are unfolded, one at a time. It is kept when the tab changes.
    /// </summary>
    long _selectedGroup = None;
    ResourceMap? _selectedResMap;
    /// <summary>
    /// Lowest level of the chosen range. The upper end is worked out from LevelInterval on OK.
    /// </summary>
    int _selectedObjectiveMinLevel = None;

    Tab CurrentTab => (Tab)tab_objective.CurrentIndex;

    /// <summary>
    /// The first tab gives ranges of 5 levels, the second of 10, and so on.
    /// </summary>
    int LevelInterval => (tab_LevelInterval.CurrentIndex + 1) * IntervalStep;

    /// <param name="tParty">With a party, the choice is sent to the server before it is handed back.</param>
    public void Initialize(TParty? tParty, CallbackSelectMap? callback)
    {
        // Only the first call counts; later ones change neither the party nor the callback.
        if (_searchInited)
            return;
        _searchInited = true;
        _tparty = tParty;
        _callback = callback;
    }

    [OnEvent(GameEventType.MY_PLAYER_LEVEL_UP)]
    public override void Refresh()
    {
        bool isHunting = CurrentTab == Tab.HUNTING_LEVEL;
        panel_HuntingLevel.SetActive(isHunting);
        panel_Maps.SetActive(!isHunting);
        if (isHunting)
        {
            ShowLevelRanges();
            return;
        }
        // Forgets the range, so that OnOK does not send one together with a map.
        _selectedObjectiveMinLevel = None;
        vBoxMap.Show(MapRows(), ShowMapRow, Choose);
        ShowMapInfo();
    }

    public void OnChangeTabObjecitve()
    {
        // Cleared before Refresh, which would otherwise draw the info of a map from the tab just
        // left.
        _selectedResMap = null;
        Refresh();
        vBoxMap.ScrollsToTop();
    }

    public void OnChangeLevelInterval()
    {
        // A range of one width need not exist in another: 16 starts a row of 5 levels, but rows of
        // 10 start at 1, 11 and 21.
        _selectedObjectiveMinLevel = None;
        Refresh();
    }

    public override void OnOK()
    {
        int mapID = _selectedResMap?.id ?? None;
        int minLevel = _selectedObjectiveMinLevel;
        // The range includes both ends: 11 with a width of 10 gives 11 to 20. With no range chosen
        // both ends are -1.
        int maxLevel = minLevel < 1 ? None : minLevel + LevelInterval - 1;
        base.OnOK();
        if (_tparty == null)
        {
            // Without a party there is nothing to send. With one, the callback runs only once the
            // edit is accepted.
            _callback?.Invoke(mapID, minLevel, maxLevel);
            return;
        }

        // The party may have changed while the player was choosing.
        MyPlayer.Get()?.EditParty(
            party =>
            {
                party.objective_map_id = mapID;
                party.objective_min_level = minLevel;
                party.objective_max_level = maxLevel;
            },
            onAccepted: () => _callback?.Invoke(mapID, minLevel, maxLevel));
    }

    void ShowLevelRanges()
    {
        int width = LevelInterval;
        // Rows start one above a multiple of the width: for 10 they are 1, 11, 21 and so on.
        var lowestLevels = Enumerable.Range(0, HighestLevel / width + 1).Select(row => row * width + 1);
        trans_LevelList.Show(lowestLevels, (lowest, cell) =>
        {
            var button = cell.Get<Button>()!;
            button.Text = "Popup_PartyObjective_Level_F".L(lowest, lowest + width - 1);
            // Ranges that begin above the player's level cannot be pressed, nor can any while
            // there is no player.
            button.Interactable = lowest <= MyPlayer.Get()?.GetPlayerLevel();
        }, lowest =>
        {
            _selectedObjectiveMinLevel = lowest;
            ShowLevelRanges();
        });
        // Whole division turns the lowest level back into its row: 21 / 10 is row 2. This holds
        // because each row starts at row * width + 1.
        trans_LevelList.Chosen = _selectedObjectiveMinLevel < 1 ? None : _selectedObjectiveMinLevel / width;
    }

    /// <summary>The groups by their level, and under the one that is open its maps.</summary>
    List<MapRow> MapRows()
    {
        // Counts the map tabs from 0: STONEHOLD is 0, RAID is 5.
        var groups = PartyMaps.GroupsOf(CurrentTab - Tab.STONEHOLD);
        // A group's key is the id of the map that heads it. Groups whose key has no map are left
        // out.
        var heads = groups.Select(group => ResourceMap.Get(group.Key)).OfType<ResourceMap>();
        List<MapRow> rows = [];
        foreach (var head in heads.OrderBy(head => head.properLevel).ThenBy(head => head.id))
        {
            rows.Add(new MapRow(head, null));
            if (head.id == _selectedGroup)
                rows.AddRange(groups[head.id].OrderBy(map => map.id).Select(map => new MapRow(head, map)));
        }
        // When the chosen map's group is folded, FindIndex gives -1, which is also None, so no row
        // is marked. The map itself stays chosen.
        vBoxMap.Chosen = _selectedResMap == null ? None : rows.FindIndex(row => row.Map == _selectedResMap);
        return rows;
    }

    void ShowMapRow(MapRow row, SceneObject cell)
    {
        var (head, map) = row;
        cell.Find("Indent")!.SetActive(map != null);
        cell.Get<Image>("Icon")!.Sprite = map?.icon.Get() ?? head.icon.Get();
        // Raid heads lose the bracketed part of their name, and on the raid tab the maps beneath
        // are told apart by difficulty.
        cell.Get<Label>("Name")!.Text =
            map == null ? head.ContainsTag(ResourceTag.PARTY_RAID) ? head.name.RemoveBracket() : head.name
            : CurrentTab == Tab.RAID ? PartyTexts.Difficulty(map)
            : map.name;
        var level = cell.Get<Label>("Level")!;
        level.Text = "Popup_PartyObjective_ProperLevel_F".L(head.properLevel);
        // Only heads show a level, and only when it is above 0.
        level.SetActive(map == null && head.properLevel > 0);
        var arrow = cell.Find("Arrow")!;
        arrow.SetActive(map == null);
        arrow.LocalRotation = head.id == _selectedGroup ? 180 : 0;
    }

    void Choose(MapRow row)
    {
        // A map row chooses its map. A head row folds or unfolds its group and leaves the chosen
        // map as it is.
        if (row.Map != null)
            _selectedResMap = row.Map;
        else
            _selectedGroup = row.Head.id == _selectedGroup ? None : row.Head.id;
        Refresh();
    }

    void ShowMapInfo()
    {
        var map = _selectedResMap;
        // Towns and inns can be chosen but have no info panel. The noMap hint depends on the
        // choice alone, so for them neither is shown.
        bool isShown = map != null && !map.ContainsTag(ResourceTag.TOWN) && !map.ContainsTag(ResourceTag.INN);
        panel_DungeonInfo.SetActive(isShown);
        noMap.SetActive(map == null);
        if (!isShown)
            return;

        imgBanner.Sprite = map!.banner.Get();
        imgBanner.SetActive(imgBanner.Sprite != null);
        txtMapName.Text = map.name;
        txtLevelInfo.Text = map.properLevel > 0 ? "Popup_PartyObjective_ProperLevel_F".L(map.properLevel) : "";
        panel_Monsters.SetActive(CurrentTab != Tab.RAID);
        // Made into a list because it is used twice, for the drops and for the monsters.
        var resUnits = MapLoot.MonstersOf(map).ToList();
        // Raids show the contents of their first reward pack instead of drops; ids without an item
        // are skipped.
        var rewards = CurrentTab != Tab.RAID
            ? MapLoot.DropsOf(resUnits, ItemRule.IsGacha)
            : GameData.Get().GetPackItems(map.rewardPackIDs.FirstOrDefault())
                .Select(reward => ResourceItem.Get(reward.id)).OfType<ResourceItem>();
        MapLoot.ShowMonsters(hBoxMonster, resUnits);
        MapLoot.ShowItems(hBoxReward, rewards);
    }

    /// <param name="Map">Null in the row of the group itself.</param>
    sealed record MapRow(ResourceMap Head, ResourceMap? Map);
}
