/*
 * Closes the week in a fixed order: clan ranking, medal ranking, then role rewards and the reset.
 * The rankings are read from the live scores, so these may be cleared only after the winners have
 * been paid. Mails go through Send, which leaves out bots and empty packs.
 */
namespace Orvane.Practice;

/// <summary>The end of a week: roles and rankings are rewarded by mail, and the week's scores start again.</summary>
static class ClanWeek
{
    [OnNew(Period.Week)]
    static void Settle(PracticeServer server)
    {
        var settings = GameData.CLAN!;
        // Zip pairs the best clan with the first pack and stops at the shorter list: with three
        // packs and ten clans that scored, the first three are paid.
        foreach (var (clan, pack) in server.Clans.ByWeek.Where(clan => clan.Record.week_exp > 0).Zip(settings.RANKING_REWARDS))
        {
            // Capital goes straight into the clan's purse, and only the rest of the pack is
            // mailed, in full to each member. The clan is published later, in PayRolesAndReset.
            clan.Record.game_money += pack.Where(IsCapital).Sum(reward => reward.count);
            foreach (var member in clan.Members)
                Send(member, MailType.CLAN_RANKING_REWARD, "Mail_Clan_Ranking", [.. pack.Where(reward => !IsCapital(reward))]);
        }

        foreach (var (winner, pack) in GoldenMedals.Ranking(server).Zip(settings.GOLDEN_MEDAL_REWARDS))
            Send(winner, MailType.CLAN_RANKING_REWARD_GOLDEN_MEDAL, "Mail_Clan_Medals", pack);
        foreach (var character in server.Characters.All)
            character.State<GoldenMedals>().Count = 0;
        // Comes last, because it clears the weekly experience by which clans were picked above.
        server.Clans.All.ForEach(PayRolesAndReset);
    }

    static void PayRolesAndReset(Clan clan)
    {
        foreach (var member in clan.Members)
        {
            // Depends on the role alone, so clans without any score are paid too. A role worth 0
            // coins gets no mail.
            int coins = GameData.CLAN!.GetWeeklyRoleReward(member.ClanRank);
            if (coins > 0)
                Send(member, MailType.CLAN_ROLE_REWARD, "Mail_Clan_Role", [new PackItem(ItemIDs.CLAN_COIN, count: coins)]);
            member.Record.clan!.week_score = 0;
            member.Player?.SendRecord(RecordParts.Clan);
        }
        clan.Record.week_exp = 0;
        clan.Record.week_score = 0;
        clan.Publish();
    }

    static bool IsCapital(PackItem reward) => reward.id == ItemIDs.CLAN_CAPITAL;

    static void Send(Character receiver, MailType type, string text, IReadOnlyList<PackItem> rewards)
    {
        // A pack of nothing but capital is empty by the time it gets here, and no mail is sent.
        if (rewards.Count > 0 && !receiver.IsBot)
            Mailbox.Send(receiver, type, text, rewards);
    }
}
