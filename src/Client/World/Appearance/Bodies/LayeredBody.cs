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

    (SkinSlot Slot, float OrderFromFront)[] layers = [];
    Animator animator = null!;
    Sprite? shown;

    /// <param name="byDirection">The frame for each value of <see cref="UnitKeys.Direction"/>.</param>
    public void Show(Sprite[] byDirection)
    {
        int direction = Math.Clamp(animator.GetInt(UnitKeys.Direction), 0, byDirection.Length - 1);
        if (shown == byDirection[direction])
            return;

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
        animator.Controller = controllers.GetValue(ResourceSprite.Load(poses), BodyMoves.For);
    }

    // No layer is ever seen without a frame, whenever in a frame of the game the body comes.
    protected override void OnActivate()
    {
        if (animator.State != null)
            return;
        animator.Set(UnitKeys.Direction, UnitKeys.FacingDown);
        animator.Play(BodyMoves.Stand);
    }
}
