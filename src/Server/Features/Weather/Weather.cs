/*
 * Keeps one sky per region, keyed by the castleID of a player's land, which goes back and forth
 * between clear and falling weather. Advance moves a sky on when its time has come, and Set does
 * so on command; both go through Change, which tells the players outdoors under it. A sky is made
 * when it is first asked for. Sky holds the weather of the region, while FallOn and Send work out
 * from the land what one player gets.
 */
namespace Orvane.Practice;

/// <summary>Each region has its own sky: clear for some minutes, then rain or snow for a few. Nothing falls indoors, and no rain on snow.</summary>
static class Weather
{
    const int ShortestClearSeconds = 240, LongestClearSeconds = 480, ShortestFallSeconds = 90, LongestFallSeconds = 180;
    const double ShareOfSnow = 0.3;

    public enum Kind { Clear = 0, Rain = WeatherEvent.RAIN, Snow = WeatherEvent.SNOW }

    [OnProgress]
    static void Describe(Player player, Entered _) => Send(player);

    [Every(1)]
    static void Advance(Player player)
    {
        var sky = SkyOver(player);
        // Players of a region share one sky, so the first call past ChangesAt changes it for all;
        // Begin sets a later time, and the other calls then do nothing.
        if (player.Server.Now >= sky.ChangesAt)
            Change(player.Server, sky, sky.ChooseNext());
    }

    [TesterCommand("sky", "Changes the weather of your region: clear, rain or snow.")]
    static string Set(Player player, Kind kind)
    {
        Change(player.Server, SkyOver(player), kind);
        return "";
    }

    static Sky SkyOver(Player player)
    {
        var skies = player.Server.Transient<Skies>().ByRegion;
        long region = player.Field.Land.Record.castleID;
        if (!skies.TryGetValue(region, out var sky))
        {
            skies[region] = sky = new Sky(new Random(player.Server.Options.Seed + (int)region));
            sky.Begin(Kind.Clear, player.Server.Now);
        }
        return sky;
    }

    static void Change(PracticeServer server, Sky sky, Kind kind)
    {
        // Must come before the loop, since Send and FallOn read the kind from the sky.
        sky.Begin(kind, server.Now);
        foreach (var player in server.World.Players.Where(player => IsOutdoors(player) && SkyOver(player) == sky))
        {
            Send(player);
            player.Send(new SendPlayerBattleInfo { text = player.Translate($"Weather_{FallOn(player)}") });
        }
    }

    static void Send(Player player)
    {
        int fall = IsOutdoors(player) ? (int)FallOn(player) : 0;
        int fog = player.Field.Land.Has(ResourceTag.EFFECT_FOG) ? WeatherEvent.FOG : 0;
        // Fall and fog are joined as flags, so a foggy interior still gets its fog, with a fall of
        // 0.
        player.Send(new WeatherUpdated { weather = new TWeather { events = fall | fog } });
    }

    static Kind FallOn(Player player)
    {
        var kind = SkyOver(player).Kind;
        return kind == Kind.Rain && player.Field.Land.ObjectNames.Contains(PlaceNames.Snow) ? Kind.Snow : kind;
    }

    static bool IsOutdoors(Player player) => !player.Field.Land.Has(ResourceTag.INTERIOR);

    sealed class Skies
    {
        public Dictionary<long, Sky> ByRegion { get; } = [];
    }

    /// <param name="random">Of its own, so that the weather changes nothing else that is left to chance.</param>
    sealed class Sky(Random random)
    {
        public Kind Kind { get; private set; }

        public double ChangesAt { get; private set; }

        /// <summary>
        /// A draw of 0.25 gives snow, one of 0.3 rain.
        /// </summary>
        public Kind ChooseNext() => Kind != Kind.Clear ? Kind.Clear : random.NextDouble() < ShareOfSnow ? Kind.Snow : Kind.Rain;

        public void Begin(Kind kind, double now)
        {
            Kind = kind;
            // Next leaves out its upper bound, so clear lasts 240 to 479 seconds and a fall 90 to
            // 179.
            ChangesAt = now + (kind == Kind.Clear
                ? random.Next(ShortestClearSeconds, LongestClearSeconds)
                : random.Next(ShortestFallSeconds, LongestFallSeconds));
        }
    }
}
