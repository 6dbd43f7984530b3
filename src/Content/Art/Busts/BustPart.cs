namespace Orvane.Content.Art;

/// <summary>One part of a bust: a soft shape of one material.</summary>
/// <param name="Step">The ramp's step for what is neither lit nor shaded.</param>
/// <param name="Lit">How much of the light's way through the shape is lit; it comes from the upper left.</param>
/// <param name="Shaded">From where on it lies in shade.</param>
/// <param name="Line">The ramp's step of the line that parts it from what lies below; -1 for none.</param>
readonly record struct BustPart(Shape Shape, Ramp Ramp, int Step = 3, float Lit = 0.27f, float Shaded = 0.68f, int Line = 1);
