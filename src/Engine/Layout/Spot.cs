namespace Orvane.Engine;

/// <summary>A place of the parent that a box is pinned to, outside the flow.</summary>
public enum Spot
{
    /// <summary>Not pinned.</summary>
    Flow,
    TopLeft, Top, TopRight,
    Left, Center, Right,
    BottomLeft, Bottom, BottomRight,

    /// <summary>All of the parent.</summary>
    Fill,
}

public static class Spots
{
    extension(Spot spot)
    {
        /// <summary>The spot as fractions of a rectangle, from its lower left.</summary>
        public Vector2 Point => spot is Spot.Flow or Spot.Fill
            ? new Vector2(0.5f)
            : new Vector2((spot - Spot.TopLeft) % 3 / 2f, 1 - (spot - Spot.TopLeft) / 3 / 2f);

        /// <summary>The same place for a text in its box; the middle where the spot is none of the nine.</summary>
        public TextAnchor Anchor => (TextAnchor)((spot is Spot.Flow or Spot.Fill ? Spot.Center : spot) - Spot.TopLeft);
    }

    extension(TextAnchor anchor)
    {
        public Spot Spot => Spot.TopLeft + (int)anchor;
    }
}
