/*
 * Decides by the kind of room whether the party windows may open and invitations be sent. Each
 * check maps the mode to the key of a refusal, or to null where nothing forbids it, and Allows
 * turns that into the answer.
 */
using static Orvane.Room.Mode;

namespace Orvane;

// Where parties may be formed. Each rule that refuses also tells the player why.
public sealed partial class Room
{
    public static bool CanOpenPartyUI(int roomMode) => Allows(roomMode switch
    {
        QUEST_FIELD => "Center_CanNot_Open_Party_QuestField",
        _ when IsArena(roomMode) => "Center_CanNot_Open_Party_Arena",
        _ => null,
    });

    public static bool CanOpenPartyJoin(int roomMode) => Allows(roomMode switch
    {
        CASTLE_BATTLE or CLAN_BATTLE or CLAN_BATTLE_TOURNAMENT => "Center_CanNot_Open_JoinParty",
        PARTY_RAID or CLAN_RAID => "Center_CanNot_Open_JoinParty_Raid",
        DAILY_DUNGEON => "Center_CanNot_Open_JoinParty_DailyDungeon",
        ABYSS_TOWER => "Center_CanNot_Open_JoinParty_AbyssTower",
        _ => null,
    });

    /// <summary>
    /// Reads this room's own mode, where the two checks above take one from the caller.
    /// ZODIAC_BATTLE matches no arm, so it yields null and is allowed.
    /// </summary>
    public bool CanInvitePartyRoomMode() => Allows(mode switch
    {
        CASTLE_BATTLE or CLAN_BATTLE or CLAN_BATTLE_TOURNAMENT => "Center_CanNot_Invite_Party",
        PARTY_RAID or CLAN_RAID => "Center_CanNot_Invite_Party_DoingRaid",
        DAILY_DUNGEON => "Center_CanNot_Invite_Party_DoingDailyDungeon",
        ABYSS_TOWER => "Center_CanNot_Invite_Party_DoingAbyssTower",
        QUEST_FIELD => "Center_CanNot_Invite_Party_DoingQuestField",
        _ when IsArenaMode => "Center_CanNot_Invite_Party_DoingArena",
        _ => null,
    });

    /// <summary>
    /// A refusal puts a label on the screen at once, so ask only when the player acts, not in every
    /// frame.
    /// </summary>
    static bool Allows(string? refusal)
    {
        if (refusal != null)
            Shell.ShowCenterLabel(refusal.L());
        return refusal == null;
    }
}
