namespace Orvane.Practice;

/// <summary>
/// How a kind of monster strolls: how far from where it stands, how fast, and how many seconds it rests in between.
/// </summary>
/// <param name="Bends">Each stroll goes round a corner; otherwise it is straight.</param>
/// <param name="Pace">Times its usual speed.</param>
sealed record WanderStyle(int MinTiles, int MaxTiles, bool Bends, float Pace, double MinRest, double MaxRest)
{
    /// <exception cref="DataException">There is no gait of that name.</exception>
    public static WanderStyle Named(string name) => name switch
    {
        "Hop" => new(1, 1, Bends: false, Pace: 1.5f, 0.4, 1.6),
        "Flutter" => new(1, 2, Bends: true, Pace: 1, 0, 0.4),
        "Charge" => new(3, 5, Bends: false, Pace: 2.2f, 2.5, 5),
        "Slither" => new(1, 1, Bends: true, Pace: 1, 0, 1.5),
        "Stomp" => new(2, 3, Bends: false, Pace: 1, 2, 5),
        _ => throw new DataException($"A monster moves by \"{name}\", which is no gait."),
    };

    /// <summary>From where it stands to where it wants to be next.</summary>
    public Vector2 RandomOffset(Random random)
    {
        var ahead = Facing.All[random.Next(Facing.All.Length)];
        var aside = Bends ? new Vector2(ahead.Y, ahead.X) * (random.Next(2) * 2 - 1) : Vector2.Zero;
        return Land.Tile * (ahead * random.Next(MinTiles, MaxTiles + 1) + aside);
    }

    public double RandomRest(Random random) => double.Lerp(MinRest, MaxRest, random.NextDouble());
}
