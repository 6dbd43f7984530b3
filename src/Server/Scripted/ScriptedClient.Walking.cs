namespace Orvane.Practice;

// Where the client walks.
public sealed partial class ScriptedClient
{
    const int WanderTiles = 8;

    readonly Walker walker;
    Random? wanderRandom;

    public Vector2 Position => walker.Position;

    public bool IsWalking => walker.IsWalking;

    /// <summary>The share of the allowed speed at which it walks. Above 1 it cheats.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>Sets out, around the walls, for the middle of the tile there. It arrives as the clock runs.</summary>
    public void WalkTo(Vector2 goal)
    {
        if (Land == null || !walker.TryWalkTo(Land, goal, server.Now))
            throw new InvalidOperationException($"No way leads from {Position} to {goal}.");
    }

    public void WalkTo(string objectName) =>
        WalkTo(Land?.SpotAt(objectName) ?? throw new InvalidOperationException($"There is no {objectName} to walk to."));

    /// <summary>Walks to one nearby place after another, for ever.</summary>
    public void Wander(int seed) => wanderRandom = new Random(seed);

    void AdoptUnit(TUnit own)
    {
        Me = own;
        walker.Adopt(own);
    }

    void WalkOn(double now)
    {
        if (Me == null)
            return;

        if (!IsWalking && wanderRandom is { } random && now > walker.UpdatedAt)
            walker.TryWalkTo(Land!, Position + Land.Tile * new Vector2(AnyStep(random), AnyStep(random)), walker.UpdatedAt);
        walker.Speed = Me.moveSpeed * Pace;
        walker.Update(now);
    }

    static int AnyStep(Random random) => random.Next(-WanderTiles, WanderTiles + 1);
}
