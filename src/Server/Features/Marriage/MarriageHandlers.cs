/*
 * Answers what engaged and married couples ask for. The handlers test the state of the bond first,
 * then let Couples, Wedding or Visits do the work, and Couples.TellBoth follows a change of ring
 * and each message request. Engrave and CallOn hand their own step to Use, which checks item,
 * partner and cooldown before running it and starts the cooldown afterwards.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What a couple can do: part before the wedding, change and engrave rings, write and go to each other.</summary>
static class MarriageHandlers
{
    [Handles]
    static CancelEngagement.Result Cancel(Player player, CancelEngagement _)
    {
        if (player.Character.Partner is not { } partner)
            return new() { status = CANNOT_USE_WITHOUT_PARTNER };
        if (player.Character.IsMarried)
            return new() { status = EXISTS_MARRIAGE_PARTNER };

        // The room is looked up by the character's id as groom or bride, so it does not matter
        // which of the two opened it. With no open room this does nothing.
        Wedding.Of(player.Character)?.Field.Dismiss();
        Couples.Part(player.Character);
        Mailbox.Send(partner, MailType.NORMAL, "Mail_EngagementEnded", items: []);
        return new();
    }

    /// <summary>Nobody waits for a reply, so a refused message is answered with the one that stays.</summary>
    [Handles]
    static void SetMessage(Player player, ChangeMessage request)
    {
        // Null counts as empty, and line breaks become spaces before the length is measured, so
        // the limit applies to the very text that is stored.
        string text = (request.msg ?? "").ReplaceLineEndings(" ").Trim();
        if (player.Character.IsMarried && text.Length <= Constants.MAX_LENGTH_MARRIAGE_MESSAGE
            && !BadWordFilter.ContainsBadWordInChat(text))
            player.State<Bond>().Message = text;
        Couples.TellBoth(player.Character);
    }

    [Handles]
    static ChangeCoupleRing.Result ChangeRing(Player player, ChangeCoupleRing request)
    {
        // The first failing test gives the status, and rings change hands only in the last arm,
        // once partner, ring and online are all known. Someone who was proposed to gets
        // ONLY_USE_PROPOSE_USER even while holding a spare ring.
        int status = player.Character.Partner is not { } partner ? CANNOT_USE_WITHOUT_PARTNER
            : !player.State<Bond>().HasProposed ? ONLY_USE_PROPOSE_USER
            : Couples.SpareRing(player, request.item_id) is not { } ring ? NOT_FOUND_ITEM
            : partner.Player is not { } online ? SocialStatus.IsOffline
            : Couples.ExchangeRings(player, online, ring);
        if (status == SUCCESS)
            Couples.TellBoth(player.Character);
        return new() { status = status };
    }

    /// <summary>A charge of the quill gives the engaged couple its buff.</summary>
    [Handles]
    static UseMarriageCarvingMaterial.Result Engrave(Player player, UseMarriageCarvingMaterial request) => new()
    {
        status = Use(player, request.item_id, ResourceItemType.MARRIAGE_CARVING_MATERIAL, (quill, kind, partner) =>
        {
            // Use has already made sure of a partner, so whoever is not married here is engaged.
            if (player.Character.IsMarried)
                return EXISTS_MARRIAGE_PARTNER;
            if (quill.charging < 1)
                return SocialStatus.QuillIsDry;
            // With one charge left this use brings the quill to 0, and the next one ends in
            // QuillIsDry. The item is sent again so that the client sees the new count.
            quill.charging--;
            player.SendItem(quill);
            player.AddBuff(kind.coolingBuffID);
            partner.Player?.AddBuff(kind.coolingBuffID);
            return SUCCESS;
        }),
    };

    /// <summary>The client makes the trip; this only opens the way.</summary>
    [Handles]
    static UseMarriageBeeper.Result CallOn(Player player, UseMarriageBeeper request) => new()
    {
        status = Use(player, request.item_id, ResourceItemType.MARRIAGE_BEEPER, (_, _, partner) =>
        {
            // A partner on the same field needs no Visits.Check, but a pass is still given below.
            // SUCCESS is reached only past the offline arm, so partner.Player is not null there.
            int status = !player.Character.IsMarried ? CANNOT_USE_WITHOUT_PARTNER
                : partner.Player is not { } host ? SocialStatus.IsOffline
                : host.Field == player.Field ? SUCCESS
                : Visits.Check(player, host);
            if (status == SUCCESS)
                Visits.GivePass(player, partner.Player!, isOnFoot: true);
            return status;
        }),
    };

    /// <summary>These items are not used up, but cool down after a use that succeeded.</summary>
    static int Use(Player player, long itemID, ResourceItemType type, Func<TItem, ResourceItem, Character, int> use)
    {
        if (player.Character.ItemOf(itemID) is not { } item || item.GetData() is not { } kind || kind.type != type)
            return NOT_FOUND_ITEM;
        if (player.Character.Partner is not { } partner)
            return CANNOT_USE_WITHOUT_PARTNER;
        var cooling = player.State<ItemCooling>();
        // The step runs only when the item is not cooling, and only its SUCCESS starts the
        // cooldown. A refused trip or a dry quill can therefore be tried again at once.
        int status = cooling.IsCooling(kind, player.Server.Now) ? SKILL_IS_COOLING : use(item, kind, partner);
        if (status == SUCCESS)
            cooling.Start(kind, item.level, player.Server.Now);
        return status;
    }
}
