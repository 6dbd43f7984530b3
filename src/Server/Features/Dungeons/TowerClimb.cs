namespace Orvane.Practice;

/// <summary>How far up the abyss tower a character has come.</summary>
sealed class TowerClimb() : CharacterState("abyss-tower")
{
    /// <summary>In milliseconds, by floor.</summary>
    public Dictionary<int, double> BestTimes { get; } = [];

    internal int HighestCleared => BestTimes.Keys.DefaultIfEmpty().Max();
}
