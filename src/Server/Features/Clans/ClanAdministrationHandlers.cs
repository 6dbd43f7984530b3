/*
 * Answers the requests by which a clan's master, and for its texts also the sub-master, changes
 * the clan. Each handler passes its work as a lambda to InClanAs, which returns a refusal unless
 * the sender is a member of sufficient role. Change serves edits of a single record field and Buy
 * serves purchases the player pays for; the other handlers run their own checks. Refusals come
 * first and the record is touched only after the last of them, so a refused request leaves the
 * clan as it was.
 */
using static Orvane.ClanRole;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What master and sub-master decide: roles, texts, the mark, the name, who may join, and the clan's end.</summary>
static class ClanAdministrationHandlers
{
    const int LongestBoughtName = 10;

    static readonly TimeSpan EndsAfter = TimeSpan.FromDays(3);

    [Handles]
    static SetClanRoleResult Appoint(Player player, SetClanRole request)
    {
        var reply = new SetClanRoleResult();
        reply.status = player.InClanAs(MASTER, clan =>
        {
            if (player.Server.Characters.Find(request.playerID) is not { } member || member.Clan != clan)
                return ClanStatus.NotAMember;
            // The sender is excluded because a master who took a lower role would leave the clan
            // without one. Handing on the office means naming somebody else MASTER.
            if (member == player.Character || !All.Contains(request.role))
                return BAD_REQUEST;
            if (clan.IsInSiege)
                return CANNOT_CLAN_ACTIVITY_CASTLE_BATTLE;

            // Giving a member the role they already hold succeeds with an empty list and skips
            // Appoint, which would write history and publish. Naming another member MASTER returns
            // two entries: the new master, and the sender, now NORMAL.
            var changed = member.ClanRank == request.role ? [] : clan.Appoint(member, request.role);
            reply.infos.AddRange(changed.Select(one => new TClanRoleInfo { player_id = one.ID, role = one.ClanRank }));
            return SUCCESS;
        });
        return reply;
    }

    /// <summary>
    /// The length is checked before trimming, so spaces at the ends count toward the limit although
    /// they are not stored.
    /// </summary>
    [Handles]
    static ChangeClanDescResult Introduce(Player player, ChangeClanDesc request) => new()
    {
        status = Change(player, SUB_MASTER, ClanChecks.CheckText(request.text, Constants.MAX_CLAN_DESC_LENGTH),
            clan => clan.desc = request.text.Trim()),
    };

    [Handles]
    static ChangeClanNoticeResult PostNotice(Player player, ChangeClanNotice request) => new()
    {
        status = Change(player, SUB_MASTER, ClanChecks.CheckText(request.text, Constants.MAX_CLAN_NOTICE_LENGTH),
            clan => clan.notice = request.text.Trim()),
    };

    [Handles]
    static ChangeClanJoinType.Result SetJoinType(Player player, ChangeClanJoinType request) => new()
    {
        status = Change(player, MASTER, ClanChecks.IsJoinType(request.joinType) ? SUCCESS : BAD_REQUEST,
            clan => clan.join_type = request.joinType),
    };

    [Handles]
    static ChangeClanEmblem.Result ChangeMark(Player player, ChangeClanEmblem request) => new()
    {
        status = player.InClanAs(MASTER, clan =>
        {
            var mark = ClanMark.ByIDs(request.emblem_id, request.emblem_color_id, request.flag_id, request.flag_color_id);
            int price = GameData.CLAN!.CHANGE_LOGO_PRICE;
            if (mark.Check(clan.Level) is var status and not SUCCESS)
                return status;
            if (clan.Record.game_money < price)
                return NOT_ENOUGH_CLAN_CAPITAL;
            mark.PutOn(clan.Record);
            // The mark is put on first because AddCapital publishes the record; one update then
            // carries both the new mark and the lower capital.
            clan.AddCapital(-price);
            return SUCCESS;
        }),
    };

    [Handles]
    static BuyCashItem.Result Rename(Player player, BuyChangeClanName request) => Buy(player, request.itemID,
        item => !item.ContainsTag(ResourceTag.CHANGE_CLAN_NAME) ? NOT_BUYABLE
            : ClanChecks.CheckName(player.Server, request.name.Trim(), LongestBoughtName),
        clan => clan.Rename(request.name.Trim(), clan.Record.name_color));

    /// <summary>An alpha just below the full one stands for a rainbow, which only the dearer dye gives.</summary>
    [Handles]
    static BuyCashItem.Result Dye(Player player, BuyChangeClanNameColor request) => Buy(player, request.itemID,
        item => (request.color >> 24) switch
        {
            0xFF when item.ContainsTag(ResourceTag.CHANGE_RANDOM_CLAN_NAME_COLOR) => SUCCESS,
            0xFE when item.ContainsTag(ResourceTag.CHANGE_RAINBOW_CLAN_NAME_COLOR) => SUCCESS,
            _ => NOT_BUYABLE,
        },
        clan => clan.Rename(clan.Name, request.color));

    /// <summary>A clan ends at once only when its end was scheduled first.</summary>
    [Handles]
    static DestroyClan.Result End(Player player, DestroyClan request) => new()
    {
        status = player.InClanAs(MASTER, clan =>
        {
            double now = player.Server.Now;
            // A request equal to the present state is refused: scheduling twice, and also ending
            // or cancelling while nothing is scheduled. Once an end is scheduled, reserve must be
            // false, and cancel decides between calling it off and ending now.
            if ((request.reserve && request.cancel) || request.reserve == clan.Record.destroy_reserved)
                return BAD_REQUEST;
            if (clan.IsInSiege && !request.cancel)
                return CANNOT_CLAN_ACTIVITY_CASTLE_BATTLE;
            if (request.reserve && now < clan.MayEndAt)
                return ClanStatus.EndWasJustCancelled;

            // Publish and Destroy below both send the master messages of their own, so the reply
            // is asked to go ahead of them.
            player.ReplyFirst();
            clan.Record.destroy_reserved = request.reserve;
            // Three days are 259,200 seconds. The directory's EndThoseDue compares this time with
            // the clock; a cancelled end clears both the flag and the time.
            clan.Record.disable_at = request.reserve ? (long)(now + EndsAfter.TotalSeconds) : 0;
            if (request.cancel)
                clan.MayEndAt = now + GameDataClan.DESTROY_AGAIN_MINUTES * TimeSpan.SecondsPerMinute;
            if (request.reserve || request.cancel)
                clan.Publish();
            else
                player.Server.Clans.Destroy(clan);
            return SUCCESS;
        }),
    };

    /// <summary>
    /// Callers work out the verdict before the role is known, but it is read only inside the
    /// lambda, so a refusal by InClanAs wins: a sender without a clan gets NOT_JOINED_CLAN even for
    /// a bad text.
    /// </summary>
    static int Change(Player player, int role, int verdict, Action<TClan> change) => player.InClanAs(role, clan =>
    {
        if (verdict != SUCCESS)
            return verdict;
        change(clan.Record);
        clan.Publish();
        return SUCCESS;
    });

    /// <summary>
    /// An item without a price is refused before check is asked. Payment comes from the player, not
    /// from the clan's capital, and its status becomes the verdict, so apply runs only once the
    /// price has been taken.
    /// </summary>
    static BuyCashItem.Result Buy(Player player, long itemID, Func<ResourceItem, int> check, Action<Clan> apply)
    {
        int status = player.InClanAs(MASTER, clan =>
        {
            if (ResourceItem.Get(itemID) is not { } item)
                return NOT_FOUND_GAME_DATA;
            var (currency, price) = item.GetPriceType();
            int verdict = price > 0 ? check(item) : NOT_BUYABLE;
            if (verdict == SUCCESS)
                verdict = new Exchange(player).Pay(currency == Currency.RUBY ? ItemIDs.RUBY : ItemIDs.GOLD, price).Commit();
            if (verdict == SUCCESS)
                apply(clan);
            return verdict;
        });
        // A clan's name and colour are copied into each member's Public part, so the reply carries
        // that part along with the new balance.
        var record = status == SUCCESS ? (RecordParts.Currency | RecordParts.Public).Of(player.Record) : null;
        return new() { status = status, itemID = itemID, player = record };
    }
}
