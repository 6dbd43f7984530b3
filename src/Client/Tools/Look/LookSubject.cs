namespace Orvane;

/// <summary>Something that <c>look</c> can draw.</summary>
/// <param name="File">Where it is written, for faults that belong to no line.</param>
/// <param name="Show">Puts it on the current stage, which is empty.</param>
public sealed record LookSubject(string Name, string File, Action Show)
{
    /// <summary>From 1, for one of several that share a name because they need more room than a picture has.</summary>
    public int Page { get; init; }

    /// <summary>Whether it is drawn in portrait too.</summary>
    public bool HasTwoForms { get; init; } = true;

    /// <summary>How long the stage plays before the picture is taken, so that things have arrived.</summary>
    public float Seconds { get; init; } = 0.5f;

    /// <summary>A subject for each group of things, all under one name.</summary>
    public static IEnumerable<LookSubject> OnPages<T>(IEnumerable<T[]> groups, string name, string file, Action<T[]> show) =>
        groups.Select((group, i) => new LookSubject(name, file, () => show(group)) { HasTwoForms = false, Page = i + 1 });
}
