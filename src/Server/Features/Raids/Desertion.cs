namespace Orvane.Practice;

/// <summary>Who leaves companions in the lurch may not look for new ones for a while.</summary>
static class Desertion
{
    const double Penalty = 180;
    const int Mark = 904001;

    public static bool IsBarred(Player player) => SecondsLeft(player) > 0;

    public static void Punish(Player player)
    {
        player.State<RaidLog>().BarredUntil = player.Server.Now + Penalty;
        player.ShowToast("Raid_Barred");
        ShowMark(player);
    }

    [Handles]
    static GetRaidPenaltyTime.Result Report(Player player, GetRaidPenaltyTime _) => new() { left_time = SecondsLeft(player) };

    /// <summary>The dead bear no mark, and some skills wipe it off, which changes nothing.</summary>
    [OnProgress]
    static void Remind(Player player, Entered _) => ShowMark(player);

    /// <summary>One may not go without a price before the boss has come, or when everybody has just been found.</summary>
    [OnProgress]
    static void JudgeQuitter(Player player, QuitParty quit)
    {
        bool isInRaid = player.Field.Mode is Raid { IsUnderWay: true, IsBossOut: false } raid && raid.Party == quit.Party;
        if (quit.Party.Count > 1 && (isInRaid || PartyMatching.IsComplete(quit.Party)))
            Punish(player);
    }

    /// <summary>Whoever is out of the party is out of its raid.</summary>
    [OnPartyLeft]
    static void LeaveRaid(Party party, Character member)
    {
        if (member.Player is { Field.Mode: Raid raid } player && raid.Party == party)
            player.Server.World.SendBack(player);
    }

    static void ShowMark(Player player)
    {
        if (IsBarred(player) && !player.HasBuff(ResourceTag.RAID_DEBUFF))
            player.AddBuff(Mark, seconds: SecondsLeft(player));
    }

    static long SecondsLeft(Player player) =>
        (long)Math.Ceiling(Math.Max(0, player.State<RaidLog>().BarredUntil - player.Server.Now));
}
