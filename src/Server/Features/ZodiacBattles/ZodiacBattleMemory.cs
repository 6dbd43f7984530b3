namespace Orvane.Practice;

/// <summary>How a battlefield stands. It is saved, so that nobody wins the same battle twice by restarting the server.</summary>
sealed class ZodiacBattleMemory
{
    /// <summary>Null until the battle is over.</summary>
    public int? Winner { get; set; }

    /// <summary>The team that the guardian is awake for, or 0.</summary>
    public int LedBy { get; set; }

    /// <summary>X and y; null where nobody has fought yet.</summary>
    public float[]? GuardianAt { get; set; }
}
