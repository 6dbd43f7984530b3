namespace Orvane;

/// <summary>One animation of a sprite sheet: its frames, the seconds that each is shown, and a tint.</summary>
public sealed record SpriteAction(Sprite[] shots, float delay, Color color);
