namespace Orvane;

/// <summary>What follows a unit over its head: names, gauges, icons and marks.</summary>
public partial class UnitUI : Component
{
    /// <summary>Drawn after the night has darkened the world, so that names stay readable.</summary>
    public static readonly Layer OverheadLayer = Layer.Named("Overhead");

    /// <summary>World units to a point of the display, where that is large enough to read.</summary>
    const float NaturalScale = 0.7f;

    const float LeastPixelsPerPoint = 1.3f, PlainDpi = 96;

    /// <summary>Where the display of an invisible unit waits.</summary>
    static readonly Vector2 Nowhere = new(-100_000);

    readonly SceneObject trStats = null!, iconQuestTarget = null!, iconAutoMoving = null!, iconAutoAttacking = null!;
    readonly WorldCanvas canvas = null!;
    readonly Panel imgPickBg = null!;
    readonly Label txtPickNumber = null!;
    readonly SpriteRenderer rendererAura = null!;

    /// <summary>By the skill's id: whether its selector marks the unit.</summary>
    readonly Dictionary<int, bool> pickFlags = [];

    MovableUnit? unit;

    /// <summary>Units are reused, so the id is that of the time of binding.</summary>
    long unitID = -1;

    void KeepReadable()
    {
        float scale = ReadableScale;
        if (scale == trStats.LocalScale.X)
            return;
        trStats.LocalScale = new Vector2(scale);
        unit.OrNull()?.RelayoutHP();
    }

    void Follow()
    {
        var place = unit is { IsDestroyed: false, transparency: not 0 } ? unit.gs_position : Nowhere;
        Object.Position2D = place;

        // In a crowd the names overlap as their bearers do.
        canvas.SortingOrder = Terrain2D.SortingOrderAt(place.Y);
        rendererAura.SortingOrder = canvas.SortingOrder - 1;
    }

    void Release()
    {
        ClearSpeech();
        if (unit.Exists() && unit.gs_s.unitUI == this)
        {
            unit.checkedOutOfScreen = false;
            unit.gs_s.InitUnitUI(null);
        }

        unit = null;
        unitID = -1;
    }
}
