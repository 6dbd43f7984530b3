namespace Orvane;

// The effect objects that a cast lays out, and keeps for the next one.
public abstract partial class SkillBase
{
    readonly List<Piece> createObjects = [], activeObjects = [];
    readonly List<Vector2> cells = [];

    /// <summary>Of the longest effect that is laid out.</summary>
    protected float AnimationLength
    {
        get
        {
            float longest = 0;
            foreach (var piece in activeObjects)
                longest = Math.Max(longest, piece.Seconds);
            return longest;
        }
    }

    /// <summary>Destroys all effect objects, the parked ones too.</summary>
    public void ClearChildObject()
    {
        ParkObjects();
        createObjects.ForEach(static piece => piece.Object.Destroy());
        createObjects.Clear();
    }

    /// <param name="template">None makes an empty object, which can still hit.</param>
    /// <param name="place">From the point of the cast.</param>
    protected void CreateObject(Template? template, Vector2 place, Pose pose = default, bool isCollider = false)
    {
        var piece = GetCreateObject(template, isCollider) ?? new Piece(this, template, isCollider);
        piece.Object.LocalPosition = place.WithZ();
        piece.Object.LocalScale = piece.Scale * new Vector2(pose.IsMirrored ? -1 : 1, 1);
        piece.Object.LocalRotation =
            pose.LooksAhead ? float.RadiansToDegrees(MathF.Atan2(-_direction.X, _direction.Y)) : piece.Rotation;
        piece.EnableNodes(false);
        piece.Object.SetActive(true);
        activeObjects.Add(piece);
    }

    /// <summary>Lays out one object for the whole area.</summary>
    /// <param name="offset">Does not turn with the cast.</param>
    protected void CreateLargeObject(Template? template, Vector2 offset, Pose pose) =>
        CreateObject(template, offset + SkillTiles.Place(resSkill, Vector2.Zero, _direction), pose);

    /// <summary>Lays out an object on each tile of the skill's pattern.</summary>
    protected void CreateSkillObject(Template? template, bool createCollider, Pose pose = default)
    {
        cells.Clear();
        SkillTiles.GetCells(resSkill, _randomTiles, cells);
        foreach (var cell in cells)
        {
            // A line hits on its caster's tile too, but is drawn from the next one on.
            bool isBare = resSkill.tileType == ResourceSkill.TileType.LONG && cell == Vector2.Zero;
            CreateObject(isBare ? null : template, SkillTiles.Place(resSkill, cell, _direction), pose, createCollider);
        }
    }

    protected void EnableNodes(bool enabled)
    {
        foreach (var piece in activeObjects)
            piece.EnableNodes(enabled);
    }

    protected void ParkObjects()
    {
        foreach (var piece in activeObjects)
        {
            if (!piece.Object.Exists())
                continue;
            piece.Object.SetActive(false);
            createObjects.Add(piece);
        }

        activeObjects.Clear();
    }

    /// <summary>A cast to the left or downwards is mirrored instead of turned, where the skill asks for that.</summary>
    protected Pose PoseBy(ResourceTag lookAt, ResourceTag mirror) =>
        resSkill.ContainsTag(mirror) && (_direction.X < 0 || _direction.Y < 0)
            ? new Pose(LooksAhead: false, IsMirrored: true)
            : new Pose(resSkill.ContainsTag(lookAt), IsMirrored: false);

    /// <summary>The oldest parked object of that make.</summary>
    Piece? GetCreateObject(Template? template, bool isCollider)
    {
        for (int i = 0; i < createObjects.Count; i++)
        {
            var piece = createObjects[i];
            if (piece.Template != template || piece.IsCollider != isCollider || !piece.Object.Exists())
                continue;
            createObjects.RemoveAt(i);
            return piece;
        }

        return null;
    }

    /// <param name="LooksAhead">The top of the effect is turned into the direction of the cast.</param>
    protected readonly record struct Pose(bool LooksAhead, bool IsMirrored);

    /// <summary>An effect object, with what it was made from and how its template placed it.</summary>
    sealed class Piece
    {
        readonly List<SkillNode> nodes;

        public Piece(SkillBase skill, Template? template, bool isCollider)
        {
            Template = template;
            IsCollider = isCollider;
            Object = template?.Create(skill.Object, active: false) ?? new SceneObject("Tile", skill.Object, active: false);
            Scale = Object.LocalScale;
            Rotation = Object.LocalRotation;
            Seconds = EffectLength.OfAnimation(Object);
            if (isCollider)
                Object.Add<SkillNode>();
            nodes = Object.GetAllInChildren<SkillNode>();
            nodes.ForEach(node => node.SetParent(skill));
        }

        public SceneObject Object { get; }

        public Template? Template { get; }

        public bool IsCollider { get; }

        public Vector2 Scale { get; }

        public float Rotation { get; }

        public float Seconds { get; }

        public void EnableNodes(bool enabled)
        {
            foreach (var node in nodes)
                node.OrNull()?.Enabled = enabled;
        }
    }
}
