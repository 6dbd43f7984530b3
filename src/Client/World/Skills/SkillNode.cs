namespace Orvane;

/// <summary>A box on an effect object that looks for units to hit, in each frame while it is enabled.</summary>
/// <remarks>It is no collider: on a skill that rides on the player, one would walk into portals and drops.</remarks>
public sealed class SkillNode : Component
{
    const int MaxFound = 128;

    [ThreadStatic] static Collider[]? found;

    readonly List<MovableUnit> _units = [];
    SkillBase? _parent;

    public Vector2 Size { get; set; } = new(MapFile.TileSize);

    public Rect Bounds => Engine.Rect.Around(Vector2.Zero, Size).Transform(Object.LocalToWorld);

    public SkillBase? GetParent() => _parent;

    public void SetParent(SkillBase parent) => _parent = parent;

    public void CheckCollision()
    {
        if (!_parent.Exists())
            return;

        var box = Bounds;
        var colliders = (found ??= new Collider[MaxFound]).AsSpan();
        colliders = colliders[..Physics.OverlapBox(box.Center, box.Size, 0, Scene_Game.layerUnit, colliders)];
        var chosen = _parent.GetSender().isLocalPlayer ? MyPlayerUnitManager.GetAttackTarget() : null;
        foreach (var collider in colliders)
        {
            if (SkillBaseManager.Get().GetMovableUnitByGameobject(collider.Object) is { } unit && IsFairGame(_parent, unit))
                _units.Insert(unit == chosen ? 0 : _units.Count, unit);
        }

        colliders.Clear();
        foreach (var unit in _units)
            HandleTouched(unit);
        _units.Clear();
    }

    /// <summary>A node is spent by its first hit, unless the skill covers a place.</summary>
    public void HandleTouched(MovableUnit unit)
    {
        if (!_parent.Exists() || !_parent.HandleTouched(unit) || _parent.GetResSkill().aimType == ResourceSkill.AimType.POSITION)
            return;
        Enabled = false;
        Get<Projectile>()?.Burst();
    }

    /// <summary>Ends the whole cast; for an effect's animation to call.</summary>
    public void EndSkill() => _parent.OrNull()?.EndSkillObject();

    protected override void OnFrame() => CheckCollision();

    static bool IsFairGame(SkillBase skill, MovableUnit unit)
    {
        var record = skill.GetResSkill();
        return unit.gs_tunit is { dead: false }
            && (record.IsTargetable(ResourceTargetType.FRIENDLY) || !unit.IsFriendlyWith(skill.GetSender(), includeNPC: true))
            && (record.IsTargetable(ResourceTargetType.SELF) || unit != skill.GetSender());
    }
}
