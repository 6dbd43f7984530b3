/*
 * Int constants that run without a gap from NONE, with one test that groups the commands
 * concerning a partner.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TNPCCommand.type"/>.</summary>
public abstract class NPCCommandType
{
    public const int NONE = 0;
    public const int CHAT = 1;
    public const int SHOP = 2;
    public const int LOST_ITEMS = 3;
    public const int REPAIR_SHOP = 4;
    public const int SELL_SHOP = 5;
    public const int INPUT = 6;
    public const int OPEN_CRAFT = 7;
    public const int STORAGE = 8;
    public const int ENTER_PREMIUM_DUNGEON = 9;
    public const int OPEN_CASH_SHOP = 10;
    public const int OPEN_UPGRADE_ZODIAC = 11;
    public const int OPEN_ARENA = 12;
    public const int SELECT_WAIT_PARTNER = 13;
    public const int SELECT_WAIT_PARTNER_WITH_SAY = 14;
    public const int OPEN_EVENT_TOKEN_EXCHANGE = 15;
    public const int WAIT_PARTNER_REPLY = 16;
    /// <summary>
    /// One past the highest command, so valid numbers lie below it; a further command takes 17 and
    /// moves this to 18.
    /// </summary>
    public const int COUNT = 17;

    /// <summary>
    /// Names 13, 14 and 16 one by one, since a range would take in 15, OPEN_EVENT_TOKEN_EXCHANGE.
    /// </summary>
    public static bool isWaitPartnerType(int type) =>
        type is SELECT_WAIT_PARTNER or SELECT_WAIT_PARTNER_WITH_SAY or WAIT_PARTNER_REPLY;
}
