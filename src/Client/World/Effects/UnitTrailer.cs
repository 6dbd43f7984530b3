/*
 * Records points as the unit moves and draws a fading picture at each. InitTrail supplies the
 * settings, without which OnLateFrame does nothing. In each late frame a point may be added, spent
 * ones are dropped from the front of the list, and Draw poses the rest. With resSprite set, a
 * point owns an animated picture from Record until DropOldest; otherwise Draw lends it a still
 * from _trailSprites. Both kinds come from the shared template pool and must go back there, which
 * ClearTrail does when the component is switched off.
 */
namespace Orvane;

/// <summary>Leaves after-images of a unit, or small animations, at the points that it has passed.</summary>
public sealed class UnitTrailer : Component
{
    /// <summary>While it is off, the trail shrinks by a point in each frame.</summary>
    public bool trailEnabled = true;

    /// <summary>Oldest first.</summary>
    readonly List<TrailRecord> _trails = [];

    /// <summary>The still pictures on show. They are moved from frame to frame instead of going back to the pool.</summary>
    readonly List<SpriteRenderer> _trailSprites = [];

    ItemTrail? settings;
    AnimatedSprite ownerSpriteAnimator = null!;
    /// <summary>
    /// Goes before the unit's own picture when set.
    /// </summary>
    Sprite? overrideSprite;
    /// <summary>
    /// When set, each point gets an animated picture of its own.
    /// </summary>
    ResourceSprite? resSprite;
    /// <summary>
    /// The place of the newest record, from which the next one must be far enough away.
    /// </summary>
    Vector2 _lastPt;

    static Template PrefabSprite => Template.Of("<SpriteRenderer with='AnimatedSprite' />");

    /// <param name="owner">Shows the picture that is copied.</param>
    public void InitTrail(ResourceItem data, AnimatedSprite owner)
    {
        if (data.trail is not { } trail)
            return;
        settings = trail;
        ownerSpriteAnimator = owner;
        overrideSprite = trail.sprite.Get();
        resSprite = trail.resSprite.Get();
    }

    public void ClearTrail()
    {
        while (_trails.Count > 0)
            DropOldest();
        KeepPictures(0);
    }

    protected override void OnDeactivate() => ClearTrail();

    protected override void OnLateFrame()
    {
        if (settings == null)
            return;

        if (trailEnabled)
        {
            Record(settings);
            while (_trails.Count > 0 && IsOldestSpent(settings))
                DropOldest();
        }
        else if (_trails.Count > 0)
        {
            DropOldest();
        }

        Draw(settings);
    }

    static SpriteRenderer TakePicture() => TemplatePool.Shared.Take(PrefabSprite).Get<SpriteRenderer>()!;

    static void ReturnPicture(SpriteRenderer? picture)
    {
        if (!picture.Exists())
            return;
        // Stopped before it goes back, since stills and animated pictures are taken from the same
        // template and the next user may want a still.
        picture.Get<AnimatedSprite>()!.Stop();
        TemplatePool.Shared.Return(picture.Object);
    }

    void Record(ItemTrail trail)
    {
        var position = Object.Position2D;
        // A hidden unit has no picture to copy, so only the override or the animation's sprite can
        // then make a point.
        var body = ownerSpriteAnimator.renderer is { IsActive: true } shown ? shown.Sprite : null;
        if ((overrideSprite ?? body ?? resSprite?.sprite) is not { } sprite
            || Vector2.DistanceSquared(position, _lastPt) <= trail.recordMinDist)
        {
            return;
        }

        var record = new TrailRecord(position, sprite, Time.Now, resSprite == null ? null : TakePicture());
        _trails.Add(record);
        _lastPt = position;
        if (record.Animated?.Get<AnimatedSprite>() is not { } animation)
            return;

        string ownAction = ownerSpriteAnimator.Object.Name;
        animation.resSprite = resSprite;
        // Stays clear until Draw reaches this point and gives it its alpha.
        animation.color = Color.Clear;
        // The name of the owner's object serves as the action to play, if the sheet has it.
        animation.Play(resSprite!.HasAction(ownAction) ? ownAction : "Action", 1);
        animation.Reset();
        Place(record.Animated, record, trail);
    }

    /// <summary>
    /// Needs at least one record. Without a recordMax, points expire by age; with a recordMax of 8,
    /// the ninth point pushes out the first.
    /// </summary>
    bool IsOldestSpent(ItemTrail trail) =>
        trail.recordMax < 1 ? Time.Now > _trails[0].Time + trail.recordDt : _trails.Count > trail.recordMax;

    void DropOldest()
    {
        ReturnPicture(_trails[0].Animated);
        _trails.RemoveAt(0);
    }

    void Draw(ItemTrail trail)
    {
        int drawn = 0, stills = 0;
        Vector2? last = null;
        foreach (var record in _trails)
        {
            // The gap is measured from the last point drawn, not the last one recorded, and
            // trailGap is a squared distance too.
            if (last is { } before && Vector2.DistanceSquared(before, record.Position) <= trail.trailGap)
                continue;

            var picture = record.Animated.OrNull();
            if (picture == null)
            {
                if (stills == _trailSprites.Count)
                    _trailSprites.Add(TakePicture());
                // Stills are dealt out afresh in each frame, so one may serve another point than
                // before and has to be given its sprite and place again.
                picture = _trailSprites[stills++];
                picture.Sprite = record.Sprite;
                Place(picture, record, trail);
            }

            // The alpha changes by alphaDiff a second: from 0.8 with -0.5, it is 0.3 after one
            // second.
            float alpha = trail.initAlpha + (float)(Time.Now - record.Time) * trail.alphaDiff;
            picture.Color = Color.White with { A = Math.Clamp(alpha, 0, 1) };
            last = record.Position;
            // The list runs from the oldest, so the limit leaves out the newest points. The count
            // is at least 1 here, so a maxTrails of 0 sets no limit.
            if (++drawn == trail.maxTrails)
                break;
        }

        // Hands back the stills that this frame had no use for.
        KeepPictures(stills);
    }

    void Place(SpriteRenderer picture, TrailRecord record, ItemTrail trail)
    {
        var random = Object.Stage.Random;
        var spread = new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1)
            * Vector2.Max(Vector2.Zero, new(trail.randomX, trail.randomY));
        // Spread and offset are shares of the sprite's size: an offsetY of 0.5 lifts a picture 40
        // units high by 20.
        picture.Object.Position2D = record.Position + record.Sprite.Bounds.Size * (spread + new Vector2(0, trail.offsetY));
        picture.Object.LocalScale = new Vector2(trail.scaleX, trail.scaleY);
        picture.SortingOrder = (int)MathF.Round(record.Position.Y) / -Terrain2D.UnitsPerOrder;
    }

    /// <summary>
    /// Keeps the first pictures and returns the rest to the pool; the count must not exceed the
    /// length of the list.
    /// </summary>
    void KeepPictures(int count)
    {
        for (int i = count; i < _trailSprites.Count; i++)
            ReturnPicture(_trailSprites[i]);
        _trailSprites.RemoveRange(count, _trailSprites.Count - count);
    }

    /// <param name="Animated">The picture of its own that a point of an animated trail has.</param>
    readonly record struct TrailRecord(Vector2 Position, Sprite Sprite, double Time, SpriteRenderer? Animated);
}
