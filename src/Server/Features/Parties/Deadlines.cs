namespace Orvane.Practice;

/// <summary>The characters who were asked something and may still answer, once.</summary>
sealed class Deadlines(PracticeServer server)
{
    /// <summary>A prompt counts ten seconds down; the rest is for the way there and back.</summary>
    public const double SecondsToAnswer = 10 + Slack;

    const double Slack = 3;

    readonly Dictionary<long, double> ends = [];

    public void Add(long characterID) => ends[characterID] = server.Now + SecondsToAnswer;

    public bool Has(long characterID) => server.Now < ends.GetValueOrDefault(characterID);

    /// <summary>Whether the prompt is still counting down, so that asking again would double it.</summary>
    public bool IsFresh(long characterID) => server.Now + Slack < ends.GetValueOrDefault(characterID);

    /// <returns>Whether it was still open.</returns>
    public bool Take(long characterID) => ends.Remove(characterID, out double end) && server.Now < end;

    public void Clear() => ends.Clear();
}
