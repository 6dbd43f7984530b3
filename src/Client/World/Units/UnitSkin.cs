namespace Orvane;

/// <summary>The layers of a body or a pet.</summary>
// Not built yet: facing, sorting and shadows.
public sealed partial class UnitSkin : Component
{
    /// <summary>By <see cref="UnitSkinSlot"/>; any may be missing.</summary>
    public readonly SkinSlot?[] slots = new SkinSlot?[(int)UnitSkinSlot.Count];

    public readonly List<SkinSlot> childSlots = [];

    /// <summary>The unit that shows this skin; none in a preview.</summary>
    public MovableUnit? unit;
}
