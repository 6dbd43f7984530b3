/*
 * Takes gold or seals from a member, pays out the rewards and keeps the day's counts. Donate picks
 * GiveGold or GiveSeal, which check the limits and then share Give to carry out the exchange; a
 * count rises only when that succeeds. One paid reset raises the gold limit for the day, and
 * StartOver clears all the counts when a new day begins.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What a character has given to its clan today. Changing clans gives no second turn.</summary>
sealed class Donations() : CharacterState("clanDonations")
{
    public const int Seal = 0, Gold = 1;

    const int ResetPrice = 5;

    public int GoldCount { get; set; }

    public int SealCount { get; set; }

    /// <summary>How often more gold was allowed for rubies.</summary>
    public int GoldResets { get; set; }

    static GameDataClan Settings => GameData.CLAN!;

    /// <summary>
    /// The extra allowance is added once, whatever the number of resets: with 3 free and 2
    /// additional donations, the limit goes from 3 to 5.
    /// </summary>
    int GoldAllowed => Settings.MAX_GOLD_FREE_DONATE_COUNT + (GoldResets > 0 ? Settings.MAX_GOLD_ADDITIONAL_DONATE_COUNT : 0);

    [Handles]
    static ClanDonate.Result Donate(Player player, ClanDonate request)
    {
        var own = player.State<Donations>();
        var reply = new ClanDonate.Result();
        reply.status = player.InClanAs(ClanRole.NORMAL, _ => request.type switch
        {
            Gold => own.GiveGold(player, request.count, reply),
            Seal => own.GiveSeal(player, request.count, reply),
            _ => BAD_REQUEST,
        });
        // Copied after the attempt and whatever its outcome, so a refused request also tells the
        // client the current counts.
        reply.donatedCoinCount = own.GoldCount;
        reply.donatedClanSealCount = own.SealCount;
        reply.coinResetCount = own.GoldResets;
        return reply;
    }

    [Handles]
    static ClanDonationReset.Result AllowMore(Player player, ClanDonationReset request)
    {
        var own = player.State<Donations>();
        // The payment stands last, so no rubies are taken unless the request is for gold, the free
        // donations are used up and no reset was bought today.
        int status = player.InClanAs(ClanRole.NORMAL, _ =>
            request.type != Gold || own.GoldCount < Settings.MAX_GOLD_FREE_DONATE_COUNT ? BAD_REQUEST
            : own.GoldResets > 0 ? ALREADY_DONE
            : new Exchange(player).Pay(ItemIDs.RUBY, ResetPrice).Commit());
        if (status == SUCCESS)
            own.GoldResets++;
        return new() { status = status, coinResetCount = own.GoldResets };
    }

    /// <summary>
    /// Adds the member's own counts to the private view of its clan, which is how StartOver gets
    /// the cleared counts to the client.
    /// </summary>
    [DescribesClan]
    static void Describe(Clan _, Character member, TClanPrivate seen)
    {
        var own = member.State<Donations>();
        seen.donatedCoinCount = own.GoldCount;
        seen.donatedClanSealCount = own.SealCount;
        seen.coinResetCount = own.GoldResets;
    }

    [OnNew(Period.Day)]
    static void StartOver(Player player)
    {
        var own = player.State<Donations>();
        own.GoldCount = 0;
        own.SealCount = 0;
        own.GoldResets = 0;
        // The counts are cleared for everyone, but only a player in a clan has a view of it to
        // refresh.
        if (player.Clan is { } clan)
            player.Send(new ClanUpdated { clan_id = clan.ID, clan = clan.Describe(player.Character) });
    }

    /// <summary>The highest grade earns the whole pack, a smaller one its share of it.</summary>
    static IEnumerable<PackItem> RewardsFor(long gold) => Settings.CLAN_GOLD_DOATE_REWARDS.Select(
        reward => new PackItem(reward.id, count: (int)(reward.count * gold / Settings.MAX_CLAN_DONATION_GOLD)));

    int GiveGold(Player player, int grade, ClanDonate.Result reply)
    {
        int gold = Settings.GetClanDonationGold(grade);
        // A grade without a positive amount is refused before it can become a payment of nothing.
        if (gold < 1)
            return BAD_REQUEST;
        if (GoldCount >= GoldAllowed)
            return ClanStatus.HasGivenEnough;
        // Rewards shrink with the gold and are rounded down: if the highest donation is 50,000 and
        // earns 100 of something, 10,000 gold earns 100 * 10,000 / 50,000 = 20.
        int status = Give(player, new Exchange(player).Pay(ItemIDs.GOLD, gold), RewardsFor(gold), reply);
        GoldCount += status == SUCCESS ? 1 : 0;
        return status;
    }

    int GiveSeal(Player player, int count, ClanDonate.Result reply)
    {
        // Seals are given singly, so SealCount counts both donations and seals.
        if (count != 1)
            return BAD_REQUEST;
        if (SealCount >= Settings.MAX_SEAL_DONATE_COUNT)
            return ClanStatus.HasGivenEnough;
        int status = Give(player, new Exchange(player).Pay(ItemIDs.CLAN_SEAL, 1), Settings.CLAN_SEAL_DOATE_REWARDS, reply);
        SealCount += status == SUCCESS ? 1 : 0;
        return status;
    }

    /// <summary>
    /// Payment and rewards are committed as one exchange, with MailOverflow set for the rewards. On
    /// failure the result fields of the reply stay unset and no progress is reported.
    /// </summary>
    static int Give(Player player, Exchange exchange, IEnumerable<PackItem> rewards, ClanDonate.Result reply)
    {
        int status = exchange.Give(rewards).MailOverflow(MailType.CLAN).Commit();
        if (status != SUCCESS)
            return status;

        // The sums come from what the exchange handed over, not from the settings. Three kinds
        // have fields of their own and are kept out of the list of other rewards, so that nothing
        // is reported twice.
        reply.resultClanCoin = Sum(ItemIDs.CLAN_COIN);
        reply.resultClanCapital = Sum(ItemIDs.CLAN_CAPITAL);
        reply.resultWeekScore = Sum(ItemIDs.CLAN_CONTRIBUTION);
        reply.resultOtherRewards.AddRange(exchange.Received.Where(item =>
            item.data_id is not (ItemIDs.CLAN_COIN or ItemIDs.CLAN_CAPITAL or ItemIDs.CLAN_CONTRIBUTION)));
        player.Report(new DonatedToClan());
        return SUCCESS;

        int Sum(int dataID) => exchange.Received.Where(item => item.data_id == dataID).Sum(item => item.count);
    }
}

/// <summary>
/// Reported once for each donation that succeeds, gold and seal alike, without saying which it was.
/// </summary>
sealed record DonatedToClan : ProgressEvent;
