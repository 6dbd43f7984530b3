using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Moves a skin whose layers are sheets of one layout: all show the same frame, and change their order as the figure turns.
/// </summary>
public sealed class LayeredBody : Component
{
    /// <summary>Behind every layer, but before the shadow.</summary>
    const int WeaponBehind = -2, ShieldBehind = -1;

    static readonly ConditionalWeakTable<ResourceSprite, AnimatorController> controllers = [];

    /// <summary>The descriptor that says where the frames lie, with actions such as "walk_left".</summary>
    public string poses = "";

    /// <summary>The same for its gestures, with actions such as "action_5"; empty for a body that makes none.</summary>
    public string gestures = "";

    (SkinSlot Slot, float OrderFromFront)[] layers = [];
    Animator animator = null!;
    SpriteRenderer? marks;
    Sprite? shown;

    /// <param name="byDirection">The frame for each value of <see cref="UnitKeys.Direction"/>.</param>
    public void Show(Sprite[] byDirection)
    {
        if (gestures != "" && BodyGestures.Play(gestures, animator) is var (figure, mark))
        {
            Show(figure, mark);
            return;
        }

        int direction = Math.Clamp(animator.GetInt(UnitKeys.Direction), 0, byDirection.Length - 1);
        if (shown == byDirection[direction])
            return;

        if (marks is { Enabled: true })
            TurnToViewer(false);
        shown = byDirection[direction];
        foreach (var (slot, orderFromFront) in layers)
        {
            slot.SortingOrder = (slot.type, direction) switch
            {
                (UnitSkinSlot.Weapon, UnitKeys.FacingUp) => WeaponBehind,
                (UnitSkinSlot.Shield, not UnitKeys.FacingDown) => ShieldBehind,
                _ => orderFromFront,
            };
            slot.ShowFrame(shown);
            slot.DoUpdate();
        }
    }

    protected override void OnCreated()
    {
        layers = [.. Object.GetAllInChildren<SkinSlot>().Select(slot => (slot, slot.SortingOrder))];
        // A layer that no item goes into wears its own sheet for good.
        foreach (var (slot, _) in layers.Where(layer => layer.Slot.type == null))
            slot.Wear(null, Color.White);
        animator = Object.GetOrAdd<Animator>();
        animator.Controller = controllers.GetValue(ResourceSprite.Load(poses), sheet => BodyMoves.For(sheet, gestures != ""));
        marks = Object.Get<SpriteRenderer>("Marks");
    }

    // No layer is ever seen without a frame, whenever in a frame of the game the body comes.
    protected override void OnActivate()
    {
        if (animator.State != null)
            return;
        animator.Set(UnitKeys.Direction, UnitKeys.FacingDown);
        animator.Play(BodyMoves.Stand);
    }

    void Show(Sprite figure, Sprite mark)
    {
        if (shown == figure)
            return;
        shown = figure;
        marks?.Sprite = mark;
        TurnToViewer(true);
        Parallel.ForEach(layers, static layer => layer.Slot.LoadGestures());
        foreach (var (slot, _) in layers)
            slot.ShowFrame(figure, ofGesture: true);
    }

    void TurnToViewer(bool isTurned)
    {
        marks?.Enabled = isTurned;
        if (Object.Get<UnitSkin>() is not { } skin)
            return;
        skin.fixForwardDirection = isTurned;
        // Nobody who makes a gesture is idle.
        if (isTurned)
            skin.unit?.SetIdleStateBreak();
    }
}
