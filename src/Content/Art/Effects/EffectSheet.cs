namespace Orvane.Content.Art;

/// <summary>How one effect is painted.</summary>
/// <param name="Delay">Milliseconds a frame.</param>
public sealed record EffectSheet(int Frames, int Delay, Action<Effect> Paint);
