namespace Orvane;

/// <summary>Something that <c>look</c> can draw.</summary>
/// <param name="File">Where it is written, for faults that belong to no line.</param>
/// <param name="Show">Puts it on the current stage, which is empty.</param>
public sealed record LookSubject(string Name, string File, Action Show)
{
    /// <summary>Whether it is drawn in portrait too.</summary>
    public bool HasTwoForms { get; init; } = true;

    /// <summary>How long the stage plays before the picture is taken, so that things have arrived.</summary>
    public float Seconds { get; init; } = 0.5f;
}
