namespace Orvane;

/// <summary>
/// Lays a dark copy of a sprite on the ground, half as long and leaning to the right. It has no step of its own: the skin or
/// the map object that it belongs to calls <see cref="DoUpdate"/>.
/// </summary>
public sealed class ShadowRenderer : Drawable
{
    const float Lean = -MathF.PI / 6, Length = 0.5f;
    const int BelowTheBody = -3;

    /// <summary>What casts it. Left empty, the nearest sprite above.</summary>
    public SpriteRenderer? spriteRenderer;

    /// <summary>The body that stands on the ground, where the source is something that it holds.</summary>
    public SpriteRenderer? baseSpriteRenderer;

    public SkinSlot? baseSkinSlot;
    public Animator? baseAnimator;
    public ShadowType shadowType;
    public float offsetX, offsetY;

    /// <summary>A weapon's offset while it strikes, if <see cref="useAttackOffset"/> is set.</summary>
    public float attackOffsetX, attackOffsetY;

    public bool useAttackOffset;

    /// <summary>The lower corners lean too, which shows on what floats.</summary>
    public bool rotateGround;

    /// <summary>Of the source's height, about its middle.</summary>
    public float shadowScale = 1;

    bool visible = true, isDrawn;
    UnitSkin? _parent;

    /// <summary>What the corners were worked out from: the source's sprite, and its box around its own object.</summary>
    (Sprite? Sprite, bool Flip, float Rotation, Rect Box) cast;

    /// <summary>In world units from the source's object, so that no scale or turn above this object bends the shadow.</summary>
    Quad corners;

    /// <summary>The same dusk blue, and as strong, as the shadows that are painted into the scenery.</summary>
    public ShadowRenderer()
    {
        Color = new Color(0.1f, 0.1f, 0.25f, 0.31f);
        SortingOrder = BelowTheBody;
    }

    public enum ShadowType { BASIC, EXTENDED, SPEAR, SPRITE_WEAPON, PREFAB_WEAPON }

    public override Rect Bounds => isDrawn && spriteRenderer.Exists() && Matrix3x2.Invert(Object.LocalToWorld, out var toLocal)
        ? Engine.Rect.FromCorners(corners.LowerLeft, corners.UpperRight)
            .Union(Engine.Rect.FromCorners(corners.LowerRight, corners.UpperLeft))
            .Move(spriteRenderer.Object.Position2D).Transform(toLocal)
        : default;

    public static Vector2 RotateAboutOrigin(Vector2 point, Vector2 origin, float rotation, float scale) =>
        origin + Vector2.Transform(point - origin, Matrix3x2.CreateRotation(rotation)) * scale;

    public bool IsWeaponType() => shadowType >= ShadowType.SPEAR;

    public int GetSortingOrder() => SortingOrder;

    public void SetSortingOrder(int n) => SortingOrder = n;

    public bool GetVisible() => visible;

    public void UpdateVisible(bool newVisible)
    {
        if (visible == newVisible)
            return;
        visible = newVisible;
        SetActive(newVisible);
        DoUpdate(forced: false);
    }

    /// <param name="forced">Work the corners out even if the source looks as it did.</param>
    public void DoUpdate(bool forced)
    {
        if (spriteRenderer.OrNull() is not { Sprite: { } sprite } source)
        {
            isDrawn = false;
            return;
        }

        isDrawn = visible && source.IsActive;
        if (!isDrawn)
            return;
        bool flip = source.FlipX != source.Object.LocalToWorld.GetDeterminant() < 0;
        UpdateSprite(sprite, flip, source.Object.LocalRotation, forced);
    }

    /// <summary>Works the corners out, unless the source looks as it did.</summary>
    public void UpdateSprite(Sprite sprite, bool flip, float rot, bool forced)
    {
        if (spriteRenderer.OrNull() is not { } source)
            return;
        var box = source.Bounds.Transform(source.Object.LocalToWorld with { Translation = default });
        var now = (sprite, flip, rot, box);
        if (!forced && cast == now)
            return;
        cast = now;
        Refresh(source);
    }

    public override void Paint(Painter painter)
    {
        painter.Transform = Matrix3x2.CreateTranslation(spriteRenderer!.Object.Position2D);
        painter.Draw(cast.Sprite!, corners, Color with { A = Color.A * spriteRenderer.Alpha });
    }

    protected override void OnFirstActivate()
    {
        spriteRenderer ??= Object.GetInParents<SpriteRenderer>();
        baseSkinSlot ??= Object.GetInParents<SkinSlot>();
        _parent = Object.GetInParents<UnitSkin>();
        if (_parent == null)
            return;

        baseSpriteRenderer ??= _parent.Get<SpriteRenderer>();
        baseAnimator ??= _parent.animator;
        if (!_parent.childShadows.Contains(this))
            _parent.childShadows.Add(this);
        DoUpdate(forced: true);
    }

    protected override void OnDestroyed() => _parent?.childShadows.Remove(this);

    static Quad Turned(Quad quad, int quarters) => quarters == 0
        ? quad
        : Turned(new Quad(quad.LowerRight, quad.UpperRight, quad.UpperLeft, quad.LowerLeft, quad.UV), quarters - 1);

    void Refresh(SpriteRenderer source)
    {
        var box = Engine.Rect.Around(cast.Box.Center, cast.Box.Size * new Vector2(1, shadowScale));
        var body =
            baseSpriteRenderer.OrNull() is { Sprite: not null } other ? other.WorldBounds.Move(-source.Object.Position2D) : box;
        float ground = Math.Min(body.Y, box.Y), bottomLean = rotateGround ? Lean : 0;
        var offset = IsStriking() ? new Vector2(attackOffsetX, attackOffsetY) : new Vector2(offsetX, offsetY);
        var quad = new Quad(
            Lay(box.X, box.Y, bottomLean), Lay(box.Right, box.Y, bottomLean),
            Lay(box.Right, box.Top, Lean), Lay(box.X, box.Top, Lean),
            UV: default);

        if (shadowType == ShadowType.SPEAR)
            quad = Turned(quad, IsTurnedBy(90) ? (cast.Flip ? 3 : 1) : IsTurnedBy(180) ? 2 : 0);
        corners = cast.Flip ? new Quad(quad.LowerRight, quad.LowerLeft, quad.UpperLeft, quad.UpperRight, UV: default) : quad;

        // A weapon that is drawn from another sheet of the same layout casts that sheet's form.
        if (shadowType == ShadowType.SPRITE_WEAPON && baseSkinSlot?.gs_SpriteRenderer?.Material?.Texture is { } sheet)
            (Material ??= new()).Texture = sheet;

        Vector2 Lay(float x, float y, float lean) =>
            offset + (shadowType == ShadowType.EXTENDED ? new(x, y) : RotateAboutOrigin(new(x, y), new(x, ground), lean, Length));
    }

    bool IsTurnedBy(float degrees) => Math.Abs(float.Ieee754Remainder(cast.Rotation - degrees, 360)) < 1;

    /// <summary>A spear reaches out in every blow but the upward one, the other weapons in that one alone.</summary>
    bool IsStriking() => useAttackOffset && IsWeaponType() && baseAnimator?.State?.Clip?.Name is { } clip
        && clip.Contains("attack", StringComparison.OrdinalIgnoreCase)
        && clip.Contains("up", StringComparison.OrdinalIgnoreCase) != (shadowType == ShadowType.SPEAR);
}
