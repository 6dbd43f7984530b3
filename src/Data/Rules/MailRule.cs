using static Orvane.MailType;

namespace Orvane;

/// <summary>The kinds of mail, and what a letter may be.</summary>
public static class MailRule
{
    public const int TitleLimit = 30, TextLimit = 200;

    /// <summary>Nobody can be sent more letters than that until some are deleted. Parcels always arrive.</summary>
    public const int MostLetters = 300;

    /// <summary>In gold.</summary>
    public static int Postage => GameData.Get().GetScalar("SendMail_Price", 0);

    public static bool IsPurchase(TMail mail) => (MailType)mail.mail_type is BUY_BM_SHOP_ITEM
        or BUY_BM_SHOP_ITEM_BY_FRIENDSHIP_POINT or BUY_BM_SHOP_ITEM_BY_STORE_RECEIPT or BUY_CLAN_SHOP_ITEM or BUY_TIME_SHOP_ITEM
        or SHOP_MAIL_FROM_OPERATOR;

    /// <summary>It was paid with real money, and taking it ends the right to a refund.</summary>
    public static bool IsRefundable(TMail mail) => mail.mail_type == (int)BUY_BM_SHOP_ITEM_BY_STORE_RECEIPT;

    public static bool IsInquiryReply(TMail mail) => mail.mail_type == (int)KIVO_REPLY_TO_INQUIRY;

    public static bool IsExpired(TMail mail, double now) => mail.untilAt > 0 && mail.untilAt <= now;
}
