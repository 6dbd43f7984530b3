/*
 * Answers what clients ask of the arena outside a match. The screen opens from a keeper's talk or
 * from the menu, and both build it with Screen, which works out the gold still to be won. A
 * request for a match is checked for known numbers and handed to ArenaQueue if ranked, otherwise
 * to ArenaChallenges. Nothing is stored here; standings, queue and challenges hold the state.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The keeper's screen, and the ways into and out of the arena.</summary>
static class ArenaHandlers
{
    /// <summary>
    /// The order counts: Open takes the second for hometown 2 and the first for any other.
    /// </summary>
    static readonly long[] Keepers = [Constants.ARDENVALE_ARENA_NPC_ID, Constants.BRACKMOOR_ARENA_NPC_ID];

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == "arena")
            talk.Offer(new(player.Translate("Talk_Arena"), () => talk.Open(Screen(player))));
    }

    /// <summary>From the menu. The screen itself comes as the keeper's command.</summary>
    [Handles]
    static RequestArenaFeature.Result Open(Player player, RequestArenaFeature _)
    {
        // The menu works in a safety area outside instances, and nowhere else.
        if (!player.Field.Land.Has(ResourceTag.SAFETY_AREA) || player.Field.IsInstance)
            return new() { status = CANNOT_START_MUST_IN_PLAZA };

        var screen = Screen(player);
        // A keeper who stands in this field is named. Without one the value is null, and the
        // hometown chooses.
        int? keeper = player.Field.Residents.FirstOrDefault(person => Keepers.Contains(person.Kind.id))?.Kind.id;
        screen.npcDataID = (int)(keeper ?? Keepers[player.Character.Public.hometownID == 2 ? 1 : 0]);
        player.SendAfterReply(new GotNPCCommand { commands = { screen } });
        return new();
    }

    [Handles]
    static RequestArena.Result Request(Player player, RequestArena request)
    {
        var type = (ArenaType)request.arena_type;
        var size = (ArenaSubType)request.arena_sub_type;
        // A cast from a number to an enum does not fail, so unknown numbers have to be stopped
        // here, before a mode is computed from them.
        if (!Enum.IsDefined(type) || !Enum.IsDefined(size))
            return new() { status = BAD_REQUEST };
        // The queue finds its own opponents, so target_player_id counts for the other types alone.
        return type == ArenaType.RANK
            ? new()
            {
                status = ArenaQueue.Join(player, size, request.is_retry),
                arena_type = request.arena_type,
                arena_sub_type = request.arena_sub_type,
            }
            : ArenaChallenges.Send(player, type, size, request.target_player_id);
    }

    [Handles]
    static RequestArenaRankCancel.Result Cancel(Player player, RequestArenaRankCancel _)
    {
        // Whether the player was waiting at all is ignored, and cancelling twice does no harm to
        // the reply.
        ArenaQueue.Leave(player);
        return new();
    }

    /// <summary>From the result. A match that still runs is left like a dungeon.</summary>
    [Handles]
    static RequestArenaLeft.Result Leave(Player player, RequestArenaLeft _)
    {
        if (player.Field.Mode is not ArenaMatch { IsOver: true })
            return new() { status = CANNOT_USE_HERE };
        player.Server.World.SendBack(player);
        return new();
    }

    /// <summary>It names the gold that can still be won today.</summary>
    static TNPCCommand Screen(Player player) => new()
    {
        type = NPCCommandType.OPEN_ARENA,
        arena = new()
        {
            maxGainGold1vs1 = GoldLeft(player, ArenaSubType.ONE_VS_ONE),
            maxGainGold3vs3 = GoldLeft(player, ArenaSubType.THREE_VS_THREE),
        },
    };

    static int GoldLeft(Player player, ArenaSubType size)
    {
        if (player.Server.Calendar.Season is not { } season)
            return 0;
        var row = player.State<ArenaStanding>().Find(season.Key, size);
        // Without a row the player counts as tier 0 with nothing won. A limit of 300 with 340
        // already won gives 0, not -40.
        return Math.Max(0, season.GetMaxGoldGain(size, row?.tier ?? 0) - (row?.daily_gold ?? 0));
    }
}
