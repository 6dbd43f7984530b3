namespace Orvane;

// What a player can be, alone and among friends, party and clan.
public static partial class Constants
{
    /// <summary>A gender travels as a flag.</summary>
    public static class Gender
    {
        public const bool MALE = true;
        public const bool FEMALE = false;

        public static bool? FromString(string? text) => text?.ToUpperInvariant() switch
        {
            nameof(MALE) => MALE,
            nameof(FEMALE) => FEMALE,
            _ => null,
        };

        public static string ToString(bool gender) => gender ? nameof(MALE) : nameof(FEMALE);
    }

    /// <summary>The two home towns, as numbers and as bits.</summary>
    public static class Nation
    {
        public const int ARDENVALE = 1;
        public const int BRACKMOOR = 2;
        public const int ARDENVALE_MASK = 1;
        public const int BRACKMOOR_MASK = 2;

        public static int FromString(string? text) => text.TextEquals(nameof(BRACKMOOR)) ? BRACKMOOR : ARDENVALE;

        public static string ToString(int nation) => nation == BRACKMOOR ? nameof(BRACKMOOR) : nameof(ARDENVALE);

        public static int ToMask(int nation) => nation switch
        {
            ARDENVALE => ARDENVALE_MASK,
            BRACKMOOR => BRACKMOOR_MASK,
            _ => 0,
        };

        public static long ToCastleMap(int nation) => MapIDs.GetCastleIDByHomeTown(nation);
    }

    /// <summary>The tiers, counted from zero.</summary>
    public static class Tier
    {
        public const int TIER_COUNT = 8;
        public const int TIER_8 = 7;
        public const int TIER_7 = 6;
        public const int TIER_6 = 5;
        public const int TIER_5 = 4;
        public const int TIER_4 = 3;
        public const int TIER_3 = 2;
        public const int TIER_2 = 1;
        public const int TIER_1 = 0;
    }

    /// <summary>The permission bits of a game master.</summary>
    public static class GMSetting
    {
        public const int BASIC_MASK = 1;
        public const int COMMUNITY_MASK = 2;
        public const int PVP_PVE_MASK = 4;
    }

    /// <summary>The keys of the bit sets in a player's record.</summary>
    public static class PlayerByteKeys
    {
        public const int COLLECTED_MAPS = 1;
        public const int CLEARED_RAIDS = 2;
    }

    /// <summary>How close a friend is.</summary>
    public static class FriendType
    {
        public const int NORMAL_FRIEND = 0;
        public const int BEST_FRIEND = 1;
    }

    /// <summary>What a party votes on.</summary>
    public static class PartyVoteType
    {
        public const int NORMAL = 0;
        public const int KICK_PLAYER = 1;
        public const int RETRY_GAME = 2;
        public const int ENTER_RAID = 3;
    }

    /// <summary>How a party shares what it finds.</summary>
    public static class DistributionType
    {
        public const int FREEDOM = 0;
        public const int ORDERED = 1;
        public const int RANDOM = 2;
        public const int RACE = 3;
    }

    /// <summary>What an entry of a clan's history tells.</summary>
    public static class ClanHistoryType
    {
        public const int CLAN_CREATED = 1;
        public const int CLAN_ARCHIEVE_LEVEL = 2;
        public const int CLAN_WIN_CASTLE_BATTLE = 3;
        public const int MEMBER_JOINED = 4;
        public const int MEMBER_LEAVED = 5;
        public const int MEMBER_ROLE_CHANGED = 6;
        public const int MEMBER_CHECK_ATTENDANCE = 7;
    }
}
