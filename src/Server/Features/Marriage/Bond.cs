namespace Orvane.Practice;

/// <summary>A character's side of an engagement or a marriage.</summary>
sealed class Bond() : CharacterState("marriage")
{
    /// <summary>0 for a single character.</summary>
    public long PartnerID { get; set; }

    public bool HasProposed { get; set; }

    /// <summary>Unix seconds; 0 until the wedding.</summary>
    public long MarriedAt { get; set; }

    public string Message { get; set; } = "";
}

/// <summary>Reported to both.</summary>
sealed record Engaged(Character Partner) : ProgressEvent;

/// <inheritdoc cref="Engaged"/>
sealed record Married(Character Partner) : ProgressEvent;
