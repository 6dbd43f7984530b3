/*
 * Keeps the overhead displays of units and decides which one a unit gets. Ordinary displays go
 * round between a dictionary of those in use, keyed by unit id, and a stack of free ones; those of
 * zodiac leaders and clan masters are made when needed and destroyed on return. SetUnitUI chooses
 * a display through GetUnitUIObject and then fills it, and ReturnUnitUI is the way back for both
 * sorts. A display must be returned while it still knows its unit, because its id is the key by
 * which it is found.
 */
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Hands out the overhead displays of the units in view, and takes them back.</summary>
public sealed class Panel_UnitUI : Component
{
    /// <summary>
    /// Holds pooled displays only, by the unit's gs_id; a display is in here or on the stack, not
    /// in both.
    /// </summary>
    readonly Dictionary<long, UnitUI> activeUnitUIDict = [];
    /// <summary>
    /// The capacity is room set aside at the start, not a limit.
    /// </summary>
    readonly Stack<UnitUI> deactiveUnitUIList = new(capacity: 256);

    /// <summary>The displays of clan masters and leaders, which are made for one use.</summary>
    readonly List<UnitUI> activeUnusedPoolsList = [];
    /// <summary>
    /// By nation. An entry can outlive its display, so it counts only while activeUnusedPoolsList
    /// still contains that display.
    /// </summary>
    readonly Dictionary<int, UnitUI> leaders = [];

    /// <summary>The displays stand in the world, wherever the panel does; they are shown and hidden with it.</summary>
    readonly SceneObject displays = new("Overhead");

    public static Panel_UnitUI? Get() => Stage.Local<StrongBox<Panel_UnitUI>>().Value.OrNull();

    public UnitUI SetUnitUI(MovableUnit movableUnit)
    {
        var display = GetUnitUIObject(movableUnit);
        display.SetInfo(movableUnit);
        return display;
    }

    public UnitUI GetUnitUIObject(MovableUnit movableUnit)
    {
        int? nation = NationLedBy(movableUnit);
        // A unit that already has a pooled display keeps it, unless it now leads a nation and
        // needs the special one.
        if (activeUnitUIDict.TryGetValue(movableUnit.gs_id, out var display) && nation == null)
            return display;

        // Display is null when the lookup failed, which ReturnUnitUI accepts.
        ReturnUnitUI(display);
        if (nation is { } led && leaders.GetValueOrDefault(led).OrNull() is { } leader && activeUnusedPoolsList.Contains(leader))
            return leader;

        // Gives up what the unit wore before, such as a special display it no longer has a right
        // to.
        ReturnUnitUI(movableUnit.gs_s.unitUI);
        if (nation != null)
            return leaders[nation.Value] = MakeSpecial<UnitUILeader>();
        if (Room.Get()?.mode == Room.Mode.CASTLE_BATTLE && movableUnit.gs_tunit is { isClanMaster: true })
            return MakeSpecial<UnitUIClanMaster>();
        return activeUnitUIDict[movableUnit.gs_id] = deactiveUnitUIList.TryPop(out var free) ? free : Make<UnitUI>();
    }

    public void ReturnUnitUI(UnitUI? unitui)
    {
        if (!unitui.Exists())
            return;

        if (unitui.IsAblePools())
        {
            // The lookup replaces unitui with the registered display. If the id is no longer
            // registered nothing happens, so a second return cannot push the same display twice.
            if (!activeUnitUIDict.Remove(unitui.GetUnitID(), out unitui))
                return;
            deactiveUnitUIList.Push(unitui);
        }
        else
        {
            activeUnusedPoolsList.Remove(unitui);
            unitui.Object.Destroy();
        }

        unitui.SetActive(false);
        // Clearing comes last, since the id was needed above.
        unitui.Clear();
    }

    public void AllReturnUnitUI()
    {
        // The copy is needed because ReturnUnitUI removes from both collections while the loop
        // runs.
        foreach (var display in activeUnitUIDict.Values.Concat(activeUnusedPoolsList).ToList())
            ReturnUnitUI(display);
    }

    protected override void OnCreated() => Stage.Local<StrongBox<Panel_UnitUI>>().Value = this;

    protected override void OnActivate() => displays.SetActive(true);

    protected override void OnDeactivate() => displays.OrNull()?.SetActive(false);

    protected override void OnDestroyed() => displays.OrNull()?.Destroy();

    /// <summary>
    /// Gives null outside a zodiac battle, for units without a known player or home town, and for
    /// those who are not their nation's leader.
    /// </summary>
    static int? NationLedBy(MovableUnit unit) =>
        Room.Get() is { mode: Room.Mode.ZODIAC_BATTLE } room
        && room.GetTPlayerByID(unit.gs_tunit?.playerID ?? 0)?.@public?.hometownID is { } nation
        && MyPlayer.Get()?.zodiacBattle.CheckLeader(nation, unit.gs_id) == true ? nation : null;

    /// <summary>
    /// The class name becomes the template's tag, so renaming a display class changes which element
    /// is built.
    /// </summary>
    T Make<T>() where T : UnitUI => Template.Of($"<{typeof(T).Name} />").Create<T>(displays);

    UnitUI MakeSpecial<T>() where T : UnitUI
    {
        activeUnusedPoolsList.Add(Make<T>());
        return activeUnusedPoolsList[^1];
    }
}
