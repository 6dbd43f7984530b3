namespace ScorePlayer.ABC;

/// <summary>Knows the lines by which some tools sign their texts, which are meant to sound an octave lower.</summary>
[Unused]
public static class DialectAutoDetect
{
    static List<string> normalizedMarkers = [];
    static string? quillonFuture_normalized;

    static DialectAutoDetect() => UpdateMarkers();

    /// <summary>Whole lines. Call <see cref="UpdateMarkers"/> after a change.</summary>
    public static List<string>? DialectMarkers { get; set; } =
    [
        "%%octave-down",
        "% using Wrenlow's ABC converter",
        "Z: Transcribed by Wrenlow's ABC sequencer",
        "%%abc-creator Quillon v2.3.0",
        "%%abc-creator Quillon v2.2.1",
        "%%abc-creator Quillon v2.2.0",
        "%%abc-creator Quillon v2.1.1",
        "%%abc-creator Quillon v2.1.0",
        "%%abc-creator Quillon v2.0.0",
        "%%abc-creator Quillon v1.4.1",
        "%%abc-creator Quillon v1.4.0",
        "%%abc-creator Quillon v1.0.0",
        "% Produced with Tamsk's Transcoding Environment",
        "Z: Transcribed by Orrin MIDI Player",
    ];

    /// <summary>The start of a line, whatever version follows. Call <see cref="UpdateMarkers"/> after a change.</summary>
    public static string? QuillonFutureMarker { get; set; } = "%%abc-creator Quillon";

    /// <param name="line">With its comment.</param>
    public static bool IsDialectMarker(string line)
    {
        line = NormalizeMarker(line);
        return normalizedMarkers.Contains(line)
            || (quillonFuture_normalized != null && line.StartsWith(quillonFuture_normalized, StringComparison.Ordinal));
    }

    public static void UpdateMarkers()
    {
        normalizedMarkers = DialectMarkers?.ConvertAll(NormalizeMarker) ?? [];
        quillonFuture_normalized = QuillonFutureMarker == null ? null : NormalizeMarker(QuillonFutureMarker);
    }

    internal static string NormalizeMarker(string text) => text.Trim().Replace(" ", "").ToLowerInvariant();
}
