namespace Orvane;

/// <summary>Draws a unit's shadow.</summary>
// Not built yet: shadows.
public sealed partial class ShadowRenderer : Component;
