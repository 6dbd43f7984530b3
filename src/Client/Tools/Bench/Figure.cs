namespace Orvane;

/// <summary>A measured value beside the limit that it has to keep.</summary>
public sealed record Figure(string What, double Value, string Unit, double Limit, bool HigherIsBetter = false)
{
    public bool Holds => HigherIsBetter ? Value >= Limit : Value <= Limit;

    string Verdict => Holds ? "ok    " : "MISSED";

    string Bound => HigherIsBetter ? "at least" : "at most";

    public override string ToString() => FormattableString.Invariant(
        $"{Verdict} {What,-72} {Value,12:#,0.###} {Unit,-8} ({Bound} {Limit:#,0.###})");
}
