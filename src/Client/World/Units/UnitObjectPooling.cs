namespace Orvane;

/// <summary>Keeps the objects and the bodies of units that have left, for those that come.</summary>
public sealed class UnitObjectPooling : Component
{
    public const int PRELOAD_UNITCOUNT = 30;

    const int MaxIdleUnits = 200;

    /// <summary>The bodies that are wanted on every map.</summary>
    static readonly int[] CommonBodies = [100, 101];

    readonly List<MovableUnit> m_ListUnitObjectPool = new(300);

    /// <summary>Those that were handed out, also the dead who have left and still fade.</summary>
    readonly List<MovableUnit> unitsInUse = new(300);

    readonly Dictionary<int, Queue<SceneObject>> m_ListUnitSkinObjectPool = [];
    Template prefab_Unit = Template.Of<UnitStarter>();

    public void Init(Template obj_unitstart)
    {
        prefab_Unit = obj_unitstart;
        while (m_ListUnitObjectPool.Count < PRELOAD_UNITCOUNT)
            m_ListUnitObjectPool.Add(CreateNewUnit());
    }

    /// <summary>A unit that is still hidden.</summary>
    public MovableUnit CreateNewUnit()
    {
        var unit = prefab_Unit.Create(active: false).Add(new MovableUnit { Pool = this });
        unit.Init();
        return unit;
    }

    /// <summary>A unit that is shown and waits for its first record.</summary>
    public MovableUnit GetUnitObject()
    {
        m_ListUnitObjectPool.RemoveAll(static idle => idle.IsDestroyed);
        if (m_ListUnitObjectPool is [var unit, ..])
        {
            m_ListUnitObjectPool.RemoveAt(0);
            unit.Init();
        }
        else
        {
            unit = CreateNewUnit();
        }

        unitsInUse.Add(unit);
        unit.SetActive(true);
        return unit;
    }

    public void ReturnMovableUnitObject(MovableUnit? unit)
    {
        if (!unit.Exists() || m_ListUnitObjectPool.Contains(unit))
            return;
        unit.Clear();
        unit.SetActive(false);
        unitsInUse.Remove(unit);
        m_ListUnitObjectPool.Add(unit);
    }

    public void ReturnAllUnits()
    {
        foreach (var unit in unitsInUse.ToArray())
            ReturnMovableUnitObject(unit);
        unitsInUse.Clear();
    }

    /// <summary>A body of that kind that was used before, shown; none when there is none.</summary>
    public SceneObject? GetUnitSkinObject(ResourceUnit resUnit)
    {
        var idle = IdleSkins(resUnit);
        while (idle.TryDequeue(out var skin))
        {
            if (!skin.Exists())
                continue;
            skin.SetActive(true);
            return skin;
        }

        return null;
    }

    public void ReturnUnitSkinObject(ResourceUnit? resUnit, SceneObject? unitskin)
    {
        if (resUnit == null || !unitskin.Exists())
            return;
        unitskin.SetActive(false);
        unitskin.SetParent(null);
        IdleSkins(resUnit).Enqueue(unitskin);
    }

    /// <summary>Lets go of what a crowded map has left behind.</summary>
    public void ClearMonsterObject()
    {
        for (int last = m_ListUnitObjectPool.Count - 1; last >= MaxIdleUnits; last--)
        {
            m_ListUnitObjectPool[last].Object.OrNull()?.Destroy();
            m_ListUnitObjectPool.RemoveAt(last);
        }

        foreach (var (body, idle) in m_ListUnitSkinObjectPool)
        {
            while (!CommonBodies.Contains(body) && idle.TryDequeue(out var skin))
                skin.OrNull()?.Destroy();
        }
    }

    Queue<SceneObject> IdleSkins(ResourceUnit body) => m_ListUnitSkinObjectPool.ComputeIfAbsent(body.id, static _ => new());
}
