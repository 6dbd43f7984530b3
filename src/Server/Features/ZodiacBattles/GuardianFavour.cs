namespace Orvane.Practice;

/// <summary>What all of the nation that has won a zodiac battle are given for a while, wherever they are.</summary>
sealed class GuardianFavour() : WorldState("guardian-favour")
{
    /// <summary>The buff of each sign has this id and the sign's added.</summary>
    const int FirstBuff = 100700;

    const double Duration = 2 * TimeSpan.SecondsPerHour;

    public int Nation { get; set; }

    public long BuffID { get; set; }

    public double EndsAt { get; set; }

    /// <returns>The id of the buff.</returns>
    public static long Grant(PracticeServer server, int nation, int zodiac)
    {
        var favour = server.State<GuardianFavour>();
        favour.Nation = nation;
        favour.BuffID = FirstBuff + zodiac;
        favour.EndsAt = server.Now + Duration;
        foreach (var player in server.World.Players.ToList())
            Share(player);
        return favour.BuffID;
    }

    /// <summary>Those who were away get the rest of it.</summary>
    [OnLogin]
    static void Share(Player player)
    {
        var favour = player.Server.State<GuardianFavour>();
        double left = favour.EndsAt - player.Server.Now;
        if (left > 0 && player.Character.Public.hometownID == favour.Nation && !player.Buffs.Any(buff => buff.Kind.id == favour.BuffID))
            player.AddBuff(favour.BuffID, seconds: left);
    }
}
