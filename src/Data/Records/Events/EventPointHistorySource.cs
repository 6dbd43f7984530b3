/*
 * Names the numeric sources of event point gains and uses, and turns a source with its parameter
 * into display text. The two nested classes number independently, so a source means something only
 * together with its direction: 5 is CRAFT among the gains but USE among the uses. Pick the class
 * by the row's type, as EventPointHistoryType tells it, before calling its GetString.
 */
namespace Orvane;

/// <summary>Where event points came from and what they went into, as the server numbers it, and the words for it.</summary>
public static class EventPointHistorySource
{
    /// <summary>
    /// Sources of rows that add points. The values must stay as they are, since they are matched
    /// against numbers that come from outside.
    /// </summary>
    public static class Get
    {
        public const int KILL_MONSTER = 0;
        public const int ACQUIRE_FROM_DROP_ITEM = 1;
        public const int TRADE = 2;
        public const int RESET = 3;
        public const int COUPON = 4;
        public const int CRAFT = 5;
        public const int ATTENDANCE_REWARD = 6;
        public const int PRODUCTION = 7;
        public const int PET_FRIENDLY_REWARD = 8;
        public const int DECOMPOSE_ITEM = 9;
        public const int GAME_REWARD = 10;
        public const int SPAWN_PET = 11;
        public const int COMPOSE_AVATAR_ITEM = 12;
        public const int FROM_BAG_ITEM_GATCHA = 13;
        public const int FROM_BAG_ITEM_SET = 14;
        public const int FROM_QUEST = 15;
        public const int FROM_MAILBOX = 16;
        public const int FROM_ACHIEVEMENT = 17;
        public const int FROM_EXCHANGE = 18;
        public const int FROM_COMPOSE_PET = 19;
        public const int BUY_LOST_ITEM = 20;
        public const int BUY_REFUND_ITEM = 21;
        public const int BUY_FROM_NPC = 22;
        public const int BUY_FROM_SHOP = 23;
        public const int BUY_FROM_CLAN_SHOP = 24;
        public const int BUY_FROM_MATERIAL_SHOP = 25;
        public const int CLAN_DONATE = 26;
        public const int STORAGE = 27;
        public const int UNIT_TEST = 28;
        public const int FROM_DECODE_UNKNOWN_ENCHANT_MATERIAL = 29;
        public const int FROM_EVENT = 30;

        /// <summary>
        /// The source decides which table param is an ID of: 15 looks up a quest, 17 an
        /// achievement, 30 an event, while 16 ignores it. An ID that is not found still yields the
        /// sentence, with an empty name; a source without a case yields an empty text.
        /// </summary>
        public static string GetString(int source, int param) => source switch
        {
            FROM_QUEST => "EventPointHistory_Quest_F".L(ResourceManager.Get().GetQuestByID(param)?.name ?? ""),
            FROM_MAILBOX => "EventPointHistory_Mail".L(),
            FROM_ACHIEVEMENT => "EventPointHistory_Achievement_F".L(ResourceManager.Get().GetAchievementByID(param)?.name ?? ""),
            FROM_EVENT => "EventPointHistory_Event_F".L(ResourceManager.Get().GetEventByID(param)?.name ?? ""),
            _ => "",
        };
    }

    /// <summary>
    /// Sources of rows that spend or remove points, counted from 0 again.
    /// </summary>
    public static class Use
    {
        public const int EAT = 0;
        public const int SELL = 1;
        public const int TRADE = 2;
        public const int MATERIAL = 3;
        public const int PUT_IN_EXCHANGE = 4;
        public const int USE = 5;
        public const int USE_WHEN_BUY = 6;
        public const int USE_WHEN_QUEST = 7;
        public const int USE_WHEN_CRAFT = 8;
        public const int USE_WHEN_UPGRADE = 9;
        public const int USE_WHEN_ENCHANT = 10;
        public const int USE_WHEN_PROMOTE = 11;
        public const int USE_WHEN_PET_ENERGY = 12;
        public const int USE_WHEN_PET_FRIENDLY = 13;
        public const int DESTROY = 14;
        public const int USE_WHEN_REPAIR = 15;
        public const int OPERATOR_TAKE = 16;
        public const int USE_WHEN_PET_COMPOSE = 17;
        public const int USE_WHEN_AVATA_COMPOSE = 18;
        public const int USE_WHEN_STORAGE = 19;
        public const int REMOVE_BY_CHEAT = 20;
        public const int REMOVE_BY_DECOMPOSE = 21;
        public const int REMOVE_BY_OUTDATED = 22;
        public const int USE_WHEN_PET_CHANGE_OPTION = 23;

        /// <summary>
        /// Here param is a shop item's ID, and only source 6 has a text; an unknown item leaves its
        /// name empty.
        /// </summary>
        public static string GetString(int source, int param) =>
            source == USE_WHEN_BUY ? "EventPointHistory_Buy_F".L(ResourceManager.Get().GetShopItemByID(param)?.name ?? "") : "";
    }
}
