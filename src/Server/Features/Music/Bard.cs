namespace Orvane.Practice;

/// <summary>
/// A person whose record has tunes plays them in turn, with a pause after each. The programme goes by the clock alone, so all
/// who are in the room hear the same bar, and an empty room costs nothing.
/// </summary>
static class Bard
{
    const double PauseSeconds = 15;

    /// <summary>A tune is announced this early, so that nobody misses its first notes.</summary>
    const double LeadSeconds = 1;

    [Every(0.2)]
    static void Perform(Player player)
    {
        var announced = player.Transient<Announced>().Until;
        // A client drops the performance of a unit that it has not placed yet.
        if (!player.HasLoaded)
        {
            announced.Clear();
            return;
        }

        double now = player.Server.Now;
        foreach (var person in player.Field.Residents)
        {
            if (now < announced.GetValueOrDefault(person.UnitID))
                continue;
            if (TuneAt(person.Kind, now + LeadSeconds) is not var (tune, start))
            {
                announced[person.UnitID] = double.PositiveInfinity;
                continue;
            }

            announced[person.UnitID] = start + SlotOf(tune) - LeadSeconds;
            if (now < start + tune.seconds)
                player.Send(new PlayInstrument { unitID = person.UnitID, mml = tune.text, time = (float)(now - start) });
        }
    }

    /// <summary>The tune that began last before a time; null for somebody who has none.</summary>
    static (ResourceUnit.Tune Tune, double Start)? TuneAt(ResourceUnit person, double time)
    {
        var tunes = person.tunes;
        double start = time - time % tunes.Sum(SlotOf);
        foreach (var tune in tunes)
        {
            if (time < start + SlotOf(tune) || tune == tunes[^1])
                return (tune, start);
            start += SlotOf(tune);
        }
        return null;
    }

    static double SlotOf(ResourceUnit.Tune tune) => tune.seconds + PauseSeconds;

    /// <summary>For each unit of the player's field, until when there is nothing new to tell.</summary>
    sealed class Announced
    {
        public Dictionary<long, double> Until { get; } = [];
    }
}
