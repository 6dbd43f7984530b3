namespace Orvane;

/// <summary>Draws a unit's shadow.</summary>
// Not built yet: shadows.
public sealed partial class ShadowRenderer : Component
{
    public SkinSlot? baseSkinSlot;

    public bool GetVisible() => false;

    public void UpdateVisible(bool newVisible) { }

    public void DoUpdate(bool forced) { }
}
