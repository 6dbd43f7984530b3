/*
 * Answers the client's requests to list, wake and raise guardians, opens their window from a talk,
 * and gives testers a short way there. The handlers check the request and take the payment;
 * Guardians.Wake and Guardians.Raise then change the player's Guardians state without checking or
 * charging. A guardian must be awake before it can be raised, and its place in the order of waking
 * sets its price in tokens.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Waking guardians and feeding them experience tokens.</summary>
static class GuardianHandlers
{
    /// <summary>The fifth sign has no guardian that could be woken.</summary>
    const Zodiac.Type First = Zodiac.Type.RED_BIRD, Last = Zodiac.Type.BLACK_TURTLE;

    [Handles]
    static GetPlayerZodiac.Result List(Player player, GetPlayerZodiac _)
    {
        var own = player.State<Guardians>();
        // The sums are worked out from the upgrade counts and the job on each call, not stored.
        var (hp, mp) = own.SumOfGifts(player.Character.Public.job);
        var reply = new GetPlayerZodiac.Result { pure_hp = hp, pure_mp = mp };
        reply.zodiacs.AddRange(own.Awake);
        return reply;
    }

    [Handles]
    static UnlockZodiac.Result Unlock(Player player, UnlockZodiac request)
    {
        var own = player.State<Guardians>();
        var type = Zodiac.FromInteger(request.zodiacID);
        if (type is < First or > Last)
            return new() { status = BAD_REQUEST };
        // Wake adds a guardian without looking for an earlier one, so this check keeps it to one
        // for each sign.
        if (own.Find(type) != null)
            return new() { status = ALREADY_DONE };
        if (player.Level < Player.HighestLevel || player.Character.Public.job == Job.NOVICE)
            return new() { status = GuardianStatus.TooYoung };
        // The limit is picked by how many are awake: with one awake, entry 1 must be reached by
        // the sum of all guardians' levels.
        if (player.Character.Public.total_zodiac_level < GameData.ZODIAC!.ZODIAC_LIMIT_LEVEL.GetSafe(own.Awake.Count, 0))
            return new() { status = GuardianStatus.RaiseOthersFirst };

        Guardians.Wake(player, type);
        var reply = new UnlockZodiac.Result();
        reply.zodiacs.AddRange(own.Awake);
        return reply;
    }

    [Handles]
    static UpgradeZodiacStat.Result Upgrade(Player player, UpgradeZodiacStat request)
    {
        var own = player.State<Guardians>();
        var stat = (Stat)request.statType;
        // Raise books anything other than ADD_HP as MP, so other stats have to be stopped here.
        if (stat is not (Stat.ADD_HP or Stat.ADD_MP))
            return new() { status = BAD_REQUEST };
        if (own.Find(Zodiac.FromInteger(request.zodiacID)) is not { } guardian)
            return new() { status = GuardianStatus.Asleep };

        // The price of a single upgrade. Raise adds the same number to the guardian's used tokens
        // but takes none from the bag.
        int price = GameData.ZODIAC!.GetZodiacTokenMultiples(guardian.opened_index);
        if (new Exchange(player).Pay(ItemIDs.EXP_TOKEN, price).Commit() is var unpaid and not SUCCESS)
            return new() { status = unpaid };

        Guardians.Raise(player, guardian, stat);
        // Read after Raise, so that the reply includes the new upgrade.
        var (hp, mp) = own.SumOfGifts(player.Character.Public.job);
        var reply = new UpgradeZodiacStat.Result { pure_hp = hp, pure_mp = mp };
        reply.zodiacs.AddRange(own.Awake);
        return reply;
    }

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == "guardians")
            talk.Offer(new(
                player.Translate("Talk_Guardians"), () => talk.Open(new() { type = NPCCommandType.OPEN_UPGRADE_ZODIAC })));
    }

    [TesterCommand("guardian", "Makes you level 99 and brings 50 tokens. With bird, tiger, dragon or turtle, and a level, it "
        + "raises that guardian.")]
    static string Bring(Player player, Sign sign = Sign.None, int level = 1)
    {
        if (player.Level < Player.HighestLevel)
            player.SetLevel(Player.HighestLevel);
        // A novice could not wake a guardian through Unlock, so the tester gets a job first.
        if (player.Character.Public.job == Job.NOVICE)
            player.SetJob(Job.WARRIOR);
        new Exchange(player).Give(ItemIDs.EXP_TOKEN, 50).Commit();
        if (sign == Sign.None)
            return "The guardians are waiting. Vesper shows them, in the Temple of the Moon (//go 1203).";

        var type = (Zodiac.Type)sign;
        var guardian = player.State<Guardians>().Find(type) ?? Guardians.Wake(player, type);
        // Upgrades in both stats count towards the level: if it needs 10 and the guardian has 3 in
        // HP and 2 in MP, 5 more go into HP. A guardian that is already that far is left as it is.
        int missing = GameData.ZODIAC!.GetNeededUpgradeCount(level) - guardian.hp_upgraded_count - guardian.mp_upgraded_count;
        if (missing > 0)
            Guardians.Raise(player, guardian, Stat.ADD_HP, missing);
        return $"The {sign.ToString().ToLowerInvariant()} is at level {guardian.level}.";
    }

    /// <summary>
    /// Bring casts these straight to Zodiac.Type, so each named sign must keep the value of its
    /// type. None stands for no sign given.
    /// </summary>
    enum Sign
    {
        None,
        Bird = Zodiac.Type.RED_BIRD,
        Tiger = Zodiac.Type.WHITE_TIGER,
        Dragon = Zodiac.Type.BLUE_DRAGON,
        Turtle = Zodiac.Type.BLACK_TURTLE,
    }
}
