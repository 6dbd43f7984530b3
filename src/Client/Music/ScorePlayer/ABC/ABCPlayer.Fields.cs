/*
 * Turns header fields, inline fields and dynamics marks into the state by which tokens become
 * notes: accidentals, default length, seconds per whole note and volume. SetDefaultValues has to
 * run before SetHeaderValues, since it wipes the length, meter and tempo that a header sets.
 * InlineInfo and GetDynamics then change single values. A length or tempo without a number leaves
 * the earlier value.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace ScorePlayer.ABC;

// What fields and dynamics set: key, meter, default length, tempo and volume.
public abstract partial class ABCPlayer
{
    const double FullVolume = 127, DefaultVolume = 90 / FullVolume;
    const double Quarter = 0.25, DefaultTempo = 120;

    /// <summary>Longer runs of digits are read as this, so that no arithmetic on them ends in infinity.</summary>
    const double LargestNumber = 1e15;

    IReadOnlyDictionary<char, int> defaultAccidentals = Keys.Accidentals["C"];

    /// <summary>In whole notes.</summary>
    double noteLength, meter;

    /// <summary>Seconds per whole note.</summary>
    double spm;

    [GeneratedRegex("([0-9]+)/([0-9]+)")]
    private static partial Regex Fraction { get; }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    [GeneratedRegex("\"[^\"]*\"")]
    private static partial Regex Quoted { get; }

    static double ReadNumber(ReadOnlySpan<char> digits) =>
        Math.Min(double.Parse(digits, CultureInfo.InvariantCulture), LargestNumber);

    static double? FirstNumber(string text) => Digits.Match(text) is { Success: true } run ? ReadNumber(run.ValueSpan) : null;

    void SetDefaultValues()
    {
        tokenIndex = 0;
        Volume = DefaultVolume;
        // Zero means "not set yet", which SetHeaderValues looks for before it infers a length.
        noteLength = 0;
        meter = 1;
        // 120 quarters a minute are 30 whole notes, so one lasts 60 / 30 = 2 seconds.
        spm = 60 / (DefaultTempo * Quarter);
        tiedNotes.Clear();
    }

    void SetHeaderValues(int index, bool inferNoteLength)
    {
        var header = tunes[index].Header;
        if (header.Last('K') is { } key)
            GetKey(key);
        // A meter that is no fraction, such as "C", counts as a short one.
        if (header.Last('M') is { } time)
            meter = GetNoteLength(time) ?? 0;
        if (header.Last('L') is { } length)
            SetNoteLength(length);
        // The meter must have been read by now: 3/4 is 0.75 and gives eighths, 2/4 is 0.5 and
        // gives sixteenths. A length from an L field wins.
        if (inferNoteLength && noteLength == 0)
            noteLength = meter >= 0.75 ? 1.0 / 8 : 1.0 / 16;
        if (header.Last('Q') is { } tempo)
            SetTempo(tempo);
    }

    void InlineInfo(string s)
    {
        // Cuts off the brackets, so "[Q:1/4=90]" sets the tempo from "1/4=90". Other fields, and
        // text that is no field, do nothing.
        switch (ABCInfo.Parse(s[1..^1].Trim()))
        {
            case ('Q', var tempo): SetTempo(tempo); break;
            case ('L', var length): SetNoteLength(length); break;
            case ('K', var key): GetKey(key); break;
        }
    }

    void GetKey(string s) => defaultAccidentals = Keys.GetAccidentals(s);

    void SetNoteLength(string s) => noteLength = GetNoteLength(s) ?? noteLength;

    /// <summary>The first fraction in the text, within the limits; null when there is none.</summary>
    double? GetNoteLength(string s)
    {
        if (Fraction.Match(s) is not { Success: true, Groups: var parts })
            return null;
        double length = ReadNumber(parts[1].ValueSpan) / ReadNumber(parts[2].ValueSpan);
        // 1/0 is infinity and becomes the longest note; 0/0 is not a number and counts as no
        // fraction.
        return double.IsNaN(length) ? null : Math.Clamp(length, Settings.ShortestNote, Settings.LongestNote);
    }

    /// <summary>Reads "1/4=120", "120=1/4" or "1/8 3/8=40"; unless strict, also "120" and "C=120".</summary>
    void SetTempo(string s)
    {
        s = s.Trim();
        if (!s.Contains('=') || s.StartsWith('C'))
            FailIfStrict("Error setting tempo, must be in the form of 'x/x = nnn' when using strict mode.");

        double beat = Quarter;
        if (s.Contains('=') && !s.StartsWith('C'))
        {
            s = Quoted.Replace(s, "");
            // "1/8 3/8=40" gives a beat of 0.5, so 20 whole notes a minute at 3 seconds each, if
            // the limits allow it.
            beat = Fraction.Matches(s).Sum(fraction => GetNoteLength(fraction.Value) ?? 0);
        }
        // The count stands on the side without the fraction: "120=1/4" takes 120 from the left.
        if (s.Split('=', 2) is [var before, var after])
            s = !s.StartsWith('C') && Fraction.IsMatch(after) ? before : after;
        // The limits are in quarters a minute, hence the factor. Without digits the tempo stays.
        if (FirstNumber(s) is { } count)
            spm = 60 / Math.Clamp(beat * count, Settings.MinTempo * Quarter, Settings.MaxTempo * Quarter);
    }

    /// <summary>
    /// The mark's first and last characters are cut off as delimiters; an unknown mark keeps the
    /// volume.
    /// </summary>
    void GetDynamics(string token) => Volume = (token.Length < 2 ? "" : token[1..^1]) switch
    {
        "pppp" or "ppp" => 30 / FullVolume,
        "pp" => 45 / FullVolume,
        "p" => 60 / FullVolume,
        "mp" => 75 / FullVolume,
        "mf" => 90 / FullVolume,
        "f" => 105 / FullVolume,
        "ff" => 120 / FullVolume,
        "fff" or "ffff" => 1,
        _ => Volume,
    };
}
