namespace Orvane;

/// <summary>The condition on a map object. Its picture is a barrier or a sign, and shows until the player meets it.</summary>
public sealed class MapObjectHandler : Component
{
    public TMapObject? mo { get; private set; }

    public MapConditionType type { get; private set; }

    public SpriteRenderer? spriteRenderer { get; private set; }

    public void Initialize(TMapObject mapObject, SpriteRenderer? renderer)
    {
        mo = mapObject;
        spriteRenderer = renderer;
        if (Enum.TryParse(mapObject.check_condition_type, out MapConditionType named) && Enum.IsDefined(named))
            type = named;
        RefreshCondition();
    }

    public void RefreshCondition()
    {
        if (type != MapConditionType.NONE && spriteRenderer.Exists())
            spriteRenderer.Enabled = !MapRule.CheckMapObjectCondition(type, mo?.check_condition_value, showCenterLabel: false);
    }

    /// <summary>Whether the player may use the object. One who may not is told why.</summary>
    public bool CheckMapCondition() => MapRule.CheckMapObjectCondition(type, mo?.check_condition_value, showCenterLabel: true);
}
