namespace Orvane.Practice;

/// <summary>Those who wait for a battlefield, and those who have been called and not come yet.</summary>
sealed class ZodiacQueue
{
    /// <summary>For the answer's way back, after the client's countdown.</summary>
    const double Slack = 10;

    readonly List<Character> waiting = [];

    /// <summary>When the place that is kept for somebody is given away.</summary>
    readonly Dictionary<Character, double> called = [];

    public int Waiting => waiting.Count;

    public int Called => called.Count;

    public bool IsCalled(Character character) => called.ContainsKey(character);

    /// <returns>The place in the queue, from 1; 0 for whoever is not in it.</returns>
    public int NumberOf(Character character) => waiting.IndexOf(character) + 1;

    public void Add(Character character)
    {
        if (!waiting.Contains(character))
            waiting.Add(character);
    }

    /// <summary>Keeps a place for somebody who is on the way.</summary>
    public void Expect(Character character, double now) => called[character] = now + SecondsToCome;

    public bool Remove(Character character) => waiting.Remove(character) | called.Remove(character);

    /// <summary>Calls as many as there are free places.</summary>
    public void CallNext(double now, int free)
    {
        foreach (var late in called.Where(entry => entry.Value < now).ToList())
            called.Remove(late.Key);
        for (; waiting.Count > 0 && called.Count < free; waiting.RemoveAt(0))
            Expect(waiting[0], now);
    }

    /// <summary>A client asks only now and then whether its turn has come, and then counts down.</summary>
    static double SecondsToCome =>
        GameData.ZODIACBATTLE!.ZODIAC_BATTLE_ROOM_WAIT_NUMBER_TIME + GameData.ZODIACBATTLE.ZODIAC_BATTLE_ROOM_WAIT_CANCEL_TIME + Slack;
}
