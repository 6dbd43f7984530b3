/*
 * Decides which parties the finder lists and in what order. A change of tab, an option of the two
 * sort buttons and the search for the current map each end in Filter, which stores the choice,
 * rebuilds the map options and redraws. The options themselves call Filter again when picked,
 * while the switches only redraw. RefreshContents then gets its rows from FilteredAndSorted, which
 * reads the tab, the switches and the stored choice.
 */
using System.Text.RegularExpressions;

namespace Orvane;

// Narrowing the list: by tab, by group and map, by the two switches, or to the map that the player is on.
public sealed partial class Popup_JoinParty
{
    /// <summary>
    /// The order matters twice: CurrentTab casts the tab's index to it, and Region subtracts
    /// STONEHOLDCASTLE to get an index into PartyMaps.Regions. ALL gives -2, HUNTING_LEVEL -1 and
    /// BRACKMOORCASTLE 1.
    /// </summary>
    public enum MainTab { ALL, HUNTING_LEVEL, STONEHOLDCASTLE, BRACKMOORCASTLE, TEMPLE_ZODIAC, HIGHLANDS, ARCTIC, RAID, MAX }

    const long Any = -1;

    public readonly UITabManager tabManager_Main = null!;
    public readonly Toggle toggleExceptSameJob = null!;

    readonly Toggle toggleOnlyAvailable = null!;
    readonly SceneObject panelFilter = null!;
    readonly SortButton filter_MapGroupID = null!, filter_MapID = null!;
    long _filterMapGroupID = Any, _filterMapID = Any;

    /// <summary>Null unless the list is narrowed to the map that the player is on.</summary>
    ResourceMap? _currentMap;

    MainTab CurrentTab => (MainTab)tabManager_Main.CurrentIndex;

    /// <summary>As <see cref="PartyMaps"/> counts them; negative on the tabs that have no maps.</summary>
    int Region => CurrentTab - MainTab.STONEHOLDCASTLE;

    public void OnChangedMainTab()
    {
        // Cleared before Filter, whose redraw reads it to choose the empty text and to show the
        // filter panel again.
        _currentMap = null;
        RefreshFilter_Main();
        Filter(Any, Any);
    }

    public void OnFindCurrentMap()
    {
        var map = Room.Get()?.ResMap;
        // Stays at -1 outside fields, and IndexOf gives -1 too for a castle that is not among the
        // regions.
        int region = map?.ContainsTag(ResourceTag.FIELD) == true ? Array.IndexOf(PartyMaps.Regions, map.castleID) : -1;
        if (region < 0)
        {
            Shell.ShowRefusal("Popup_JoinParty_Alert_NotFound_NowLocation".L());
            return;
        }
        _currentMap = map;
        // Without the callback, since OnChangedMainTab would clear the map just stored and widen
        // the filter again.
        tabManager_Main.SetCurrentIndex((int)MainTab.STONEHOLDCASTLE + region, callBack: false);
        Filter(map!.groupID, map.id);
    }

    public void RefreshFilter_Main()
    {
        if (Region < 0)
            return;
        var groups = PartyMaps.GroupsOf(Region).OrderBy(group => group.Key);
        filter_MapGroupID.Initialize(
            [GetNewGroupOption("UI_Whole".L(), Any, Any), .. groups.Select(group => OptionFor(group.Key, group.First()))]);

        SortOption OptionFor(long groupID, ResourceMap first)
        {
            string name = (CurrentTab == MainTab.RAID ? DifficultyMark() : FloorNumber()).Replace(first.name, " ").Trim();
            return GetNewGroupOption($"{name} {"UI_Whole".L()}", groupID, Any);
        }
    }

    public void RefreshFilter_Sub()
    {
        long groupID = _filterMapGroupID;
        // Any is below zero, so without a chosen group no lookup is made and the button offers the
        // whole only.
        var maps = groupID > 0 ? PartyMaps.GroupsOf(Region)[groupID] : [];
        filter_MapID.Interactable = groupID > 0;
        filter_MapID.Initialize(
        [
            GetNewGroupOption("UI_Whole".L(), groupID, Any),
            .. maps.Select(map => GetNewGroupOption(NameOf(map), groupID, map.id)),
        ]);

        string NameOf(ResourceMap map) => CurrentTab == MainTab.RAID ? PartyTexts.Difficulty(map) : map.name;
    }

    [GeneratedRegex(@"[\d+$]")]
    private static partial Regex FloorNumber();

    [GeneratedRegex(@"\[[^\)]+\]")]
    private static partial Regex DifficultyMark();

    SortOption GetNewGroupOption(string name, long groupID, long mapID) => new(name, () => Filter(groupID, mapID));

    /// <summary>
    /// The fields are set first because both refreshes read them.
    /// </summary>
    void Filter(long groupID, long mapID)
    {
        _filterMapGroupID = groupID;
        _filterMapID = mapID;
        RefreshFilter_Sub();
        RefreshContents();
        table.ScrollsToTop();
    }

    void OnSwitched(bool _) => RefreshContents();

    List<TParty> FilteredAndSorted(List<TParty> parties)
    {
        // Built for each call, so it follows the player's present level and map.
        var order = new PartyOrder(Me.GetPlayerLevel(), Room.Get()?.ResMap);
        Comparison<TParty> compare = CurrentTab switch
        {
            MainTab.ALL => order.SortPartyList_All,
            MainTab.HUNTING_LEVEL => order.SortPartyList_HuntingLevel,
            _ => order.SortPartyList_ByMap,
        };
        // Order is stable: parties that compare as equal keep the order in which they came.
        return [.. parties.Where(party => PassesSwitches(party) && IsOnTab(party)).Order(Comparer<TParty>.Create(compare))];
    }

    bool PassesSwitches(TParty party) =>
        !(toggleExceptSameJob.On && party.players.Exists(member => member.@public?.job == Me.GetJob()))
        && !(toggleOnlyAvailable.On
            && (party.players.Count >= Constants.MAX_PARTY_PLAYER_COUNT || party.min_level > Me.GetPlayerLevel()));

    /// <summary>
    /// A party whose map is not found is on no region's tab. Group and map narrow only when above
    /// zero, so Any lets each map of the region pass.
    /// </summary>
    bool IsOnTab(TParty party) => CurrentTab switch
    {
        MainTab.ALL => true,
        MainTab.HUNTING_LEVEL => party is { objective_min_level: >= 1, objective_max_level: >= 1 },
        _ => ResourceMap.Get(party.objective_map_id) is { } map && PartyMaps.IsIn(Region, map)
            && (_filterMapGroupID <= 0 || PartyMaps.GroupOf(Region, map) == _filterMapGroupID)
            && (_filterMapID <= 0 || map.id == _filterMapID),
    };
}
