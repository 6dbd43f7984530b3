using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Whether a player, alone or with a party, may enter the arena.</summary>
static class ArenaTeam
{
    /// <summary>Only this server gives it. A client needs no more than its text.</summary>
    public const int MemberHasLeft = -90801;

    const int TeamSize = 3;

    public static int SizeOf(ArenaSubType size) => size == ArenaSubType.THREE_VS_THREE ? TeamSize : 1;

    /// <summary>Those who would fight: the player and, in the large arena, their party.</summary>
    public static List<Player> Of(Player leader, ArenaSubType size) =>
        size == ArenaSubType.THREE_VS_THREE && leader.Party is { } party ? [.. party.Players] : [leader];

    /// <summary>The status. With some the request stands all the same: see <see cref="CanWait"/>.</summary>
    /// <param name="lastArena">From there they would be led back first.</param>
    public static int Check(Player leader, ArenaSubType size, string content, Field? lastArena = null)
    {
        int level = ContentRule.UnlockLevelOf(content) ?? int.MaxValue;
        int status = CheckAlone(leader, level, lastArena);
        if (status != SUCCESS || leader.Party is not { } party)
            return status;
        if (size == ArenaSubType.ONE_VS_ONE)
            return CANNOT_START_MATCHING_BY_ALREADY_IN_PARTY;

        return !party.IsLedBy(leader) ? CANNOT_START_BY_NOT_PARTY_MASTER
            : party.Count < TeamSize ? CANNOT_START_BY_NOT_ENOUGH_PARTY_MEMBER_COUNT
            : party.Count > TeamSize ? INVALID_PARTY_COUNT
            : party.Players.Count() < TeamSize ? CANNOT_START_MATCHING_BY_NOT_ONLINE
            : lastArena != null && party.Players.Any(member => member.Field != lastArena) ? MemberHasLeft
            : party.Players.Any(member => member.Level < level) ? CANNOT_START_PARTY_LEVEL
            : party.IsMatching ? CANNOT_START_MATCHING_BY_OTHER_MATCHING_IN_PARTY
            : CheckReady(leader, size, lastArena);
    }

    public static int CheckReady(Player leader, ArenaSubType size, Field? lastArena = null) =>
        Of(leader, size).Select(member => CheckPlace(member, lastArena) switch
        {
            CANNOT_START_DEAD when member != leader => CANNOT_START_PARTY_DEAD,
            CANNOT_START_MUST_IN_PLAZA when member != leader => CANNOT_START_PARTY_MUST_IN_PLAZA,
            var status => status,
        }).FirstOrDefault(status => status != SUCCESS);

    /// <summary>Whether a request with that status stands: a member of the party who is not ready may yet be.</summary>
    public static bool CanWait(int status) => status is SUCCESS or CANNOT_START_PARTY_DEAD or CANNOT_START_PARTY_MUST_IN_PLAZA;

    /// <summary>What the opponent is told: each status about the own side is followed by the one about the other.</summary>
    public static int ForTheOther(int status) =>
        status is CANNOT_START_LEVEL or CANNOT_START_PARTY_LEVEL
            or (<= CANNOT_START_MATCHING_BY_NOT_ONLINE and >= CANCEL_ARENA_MATCHING_BY_PARTY_OUT_OF_PLAZA)
            ? status - 1
            : status == CANNOT_ARENA_MATCHING_PLAYER_DEAD ? CANNOT_START_DEAD_TARGET
            : status;

    static int CheckAlone(Player player, int level, Field? lastArena) =>
        player.Level < level ? CANNOT_START_LEVEL
        : player.Record.@private!.wait_matching ? CANNOT_START_MATCHING_BY_OTHER_MATCHING
        : CheckPlace(player, lastArena);

    static int CheckPlace(Player player, Field? lastArena) =>
        player.IsDead ? CANNOT_START_DEAD
        : player.Field == lastArena ? SUCCESS
        : !player.Field.Land.Has(ResourceTag.SAFETY_AREA) || player.Field.IsInstance ? CANNOT_START_MUST_IN_PLAZA
        : SUCCESS;
}
