/*
 * Constants of type long that run from 1 to 10 without a gap; 0 is left out, so an id still at its
 * default matches none.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="TClanFeature.id"/>.</summary>
public static class ClanFeature
{
    public const long ATTENDANCE = 1;
    public const long GIVE_EXP = 2;
    public const long ATTENDANCE_VIP = 3;
    public const long JOIN_BASE = 4;
    public const long DONATE_COIN = 5;
    public const long UNLOCK_CLAN_STORAGE = 6;
    public const long BUY_CLAN_BUFF = 7;
    public const long UPGRADE_CLAN_BUFF = 8;
    public const long BUY_CLAN_SHOP_ITEM = 9;
    public const long ACTIVATE_CLAN_SHOP_ITEM = 10;
}
