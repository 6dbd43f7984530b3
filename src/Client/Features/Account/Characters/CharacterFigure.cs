namespace Orvane;

/// <summary>A character or a pet on a small stage, alive and as large as the stage allows. Dragging turns it round.</summary>
public sealed class CharacterFigure : Component, IDragHandler
{
    /// <summary>The pixels of the art that the stage's height shows at least: a figure with a tall hat, and some air.</summary>
    const float Headroom = 62;

    /// <summary>Window pixels of dragging to a quarter turn.</summary>
    const float DragPerTurn = 48;

    const float GestureSeconds = 1.3f;

    static readonly Direction[] Round = [Direction.DOWN, Direction.RIGHT, Direction.UP, Direction.LEFT];

    /// <summary>The shades of the hair sprite, as shares towards black (negative) or white.</summary>
    static readonly float[] HairShades = [-0.55f, -0.3f, 0, 0.3f];

    public readonly Image imgStage = null!;

    readonly SceneObject stand = null!;
    readonly AnimatedSprite goPreview = null!;
    TPlayer? shown;
    long shownPetID;
    bool isMoving, isStale, isInCostume, isFallen;
    int turns, actionID;
    float dragged;

    /// <summary>The animators of the figure as it was last built.</summary>
    public IReadOnlyList<CachedAnimator> Parts { get; private set; } = [];

    /// <summary>Any colour for the hair, in place of a dye; it holds from the next <see cref="Show"/>.</summary>
    public Color? HairColor { get; set; }

    /// <summary>The figure is built once, at the end of the frame, however often this is called.</summary>
    public void Show(TPlayer character, bool moving = true, bool showsCostumes = true, bool isDead = false)
    {
        isFallen = isDead;
        shown = character;
        shownPetID = 0;
        isMoving = moving;
        isInCostume = showsCostumes;
        isStale = true;
    }

    /// <summary>Another pet starts out facing the front; 0 leaves the stage empty.</summary>
    public void ShowPet(long petDataID)
    {
        if (petDataID == shownPetID)
            return;
        shown = null;
        shownPetID = petDataID;
        turns = 0;
        isStale = true;
    }

    /// <summary>Plays a gesture once. A figure that walks stands still for it.</summary>
    public void Act(int gesture)
    {
        actionID = gesture;
        isStale = true;
        After(GestureSeconds, () => isStale = true);
    }

    public void FaceFront() => Turn(-turns);

    public void TurnLeft() => Turn(-1);

    public void TurnRight() => Turn(1);

    public void OnDrag(PointerEvent pointer)
    {
        dragged += pointer.Delta.X;
        int steps = (int)(dragged / DragPerTurn);
        dragged -= steps * DragPerTurn;
        if (steps != 0)
            Turn(steps);
    }

    protected override void OnSizeChanged() => FitFigure();

    protected override void OnLateFrame()
    {
        // A stage of a fixed size is notified neither of its first layout nor of a larger window.
        FitFigure();
        if (!isStale)
            return;
        isStale = false;
        if (shown?.@public is not { } looks)
        {
            GameUtility.FillPet(shownPetID, goPreview, moving: true, dir: Round[turns]);
            return;
        }

        var facing = GameUtility.DirData[Round[turns]];
        Parts = GameUtility.FillUnit(
            looks.avatarUnitID, goPreview, shown.clothes, moving: isMoving && actionID == 0, hideHat: shown.@private?.hide_hat ?? false,
            actionID: actionID, showAvatar: isInCostume, direction: facing.dirValue, reversal: facing.reversal,
            instantiateForce: true, isDead: isFallen);
        actionID = 0;
        if (HairColor is { } color && shown.clothes?.hair.GetData() is { } hair)
            ColorHair(hair, color);
    }

    void ColorHair(ResourceItem hair, Color color)
    {
        Color[] shades =
            [.. HairShades.Select(shade => Color.Lerp(color, shade < 0 ? Color.Black : Color.White, Math.Abs(shade)))];
        var skin = goPreview.Object.GetInChildren<UnitSkin>();
        foreach (var slot in (ReadOnlySpan<UnitSkinSlot>)[UnitSkinSlot.Hair, UnitSkinSlot.HairBack])
            skin?.slots[(int)slot]?.gs_SpriteRenderer?.Material?.SwapPalette([.. hair.SkinColors], shades);
    }

    // Whole window pixels to a pixel of the art, or the figure would shimmer as it moves.
    void FitFigure()
    {
        float pixelsPerPoint = Object.GetInParents<Canvas>()?.PixelsPerPoint ?? 1;
        float room = Math.Min(Rect.Size.Y, Rect.Size.X * 1.25f) * pixelsPerPoint;
        stand?.LocalScale = new Vector2(Math.Max(1, MathF.Floor(room / Headroom)) / pixelsPerPoint);
    }

    void Turn(int steps)
    {
        turns = ((turns + steps) % Round.Length + Round.Length) % Round.Length;
        isStale = true;
    }
}
