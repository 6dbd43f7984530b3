/*
 * Ties two characters together through their Bond states, each holding the other's ID, with
 * HasProposed set on one side. ExchangeRings puts the rings on, Engage links the bonds, Marry
 * dates them and Part clears both sides. Engage must come before Marry, because news goes out
 * through Tell, which finds the partner by PartnerID and sends nothing without one. Rings go on
 * and off through Wear, which also refreshes what depends on equipment.
 */
namespace Orvane.Practice;

/// <summary>Joining and parting two characters, their rings, and keeping each told of the other.</summary>
static class Couples
{
    /// <summary>
    /// The twin is normally being worn when it has to go, and must go whatever else protects it.
    /// </summary>
    const Protection AnyProtection = Protection.Worn | Protection.Locked | Protection.Sealed | Protection.Expired;

    extension(Character character)
    {
        /// <summary>Whom it is engaged or married to.</summary>
        public Character? Partner => character.Server.Characters.Find(character.State<Bond>().PartnerID);

        public bool IsMarried => character.State<Bond>().MarriedAt > 0;

        // Null when the slot is empty. The record must already have clothes and an equip slot.
        public TItem? CoupleRing => character.Record.clothes!.equip_slot!.couple_ring;
    }

    /// <summary>A couple ring that the player holds and could put on.</summary>
    public static TItem? SpareRing(Player player, long itemID) =>
        player.Character.ItemOf(itemID) is { } ring && ring.GetData() is { type: ResourceItemType.COUPLE_RING }
            && player.CheckProtection(ring, despite: Protection.Locked) == StatusCode.SUCCESS ? ring : null;

    /// <summary>The proposer puts the ring on, and the partner its twin, in place of any earlier one. Gives the status.</summary>
    public static int ExchangeRings(Player proposer, Player partner, TItem ring)
    {
        // Remembered before the slot is cleared below, since it is found through that slot.
        var earlier = partner.Character.CoupleRing;
        var gift = new Exchange(partner);
        if (earlier != null)
            gift.Take(earlier.id, 1, despite: AnyProtection);
        // Checked before either slot changes, so a refusal leaves both characters wearing what
        // they wore.
        if (gift.Give(ring.data_id).Check() != StatusCode.SUCCESS)
            return SocialStatus.PartnersBagIsFull;

        // The earlier ring comes off before the commit takes it, so that the slot does not point
        // to a ring that is gone.
        Wear(partner.Character, null);
        gift.Commit();
        // The twin is the one thing given, hence the first received. It is of the same kind as the
        // proposer's ring but has its own id.
        Wear(partner.Character, partner.Character.ItemOf(gift.Received[0].id));
        Wear(proposer.Character, ring);
        return StatusCode.SUCCESS;
    }

    public static void Engage(Player proposer, Player partner)
    {
        // Both bonds are filled in before TellBoth reads them. HasProposed stays on the proposer's
        // side alone, and later decides whose ring Part removes.
        proposer.State<Bond>().PartnerID = partner.Character.ID;
        proposer.State<Bond>().HasProposed = true;
        partner.State<Bond>().PartnerID = proposer.Character.ID;
        TellBoth(proposer.Character);
        proposer.Report(new Engaged(partner.Character));
        partner.Report(new Engaged(proposer.Character));
    }

    public static void Marry(Player one, Player other)
    {
        one.State<Bond>().MarriedAt = (long)one.Server.Now;
        other.State<Bond>().MarriedAt = (long)one.Server.Now;
        TellBoth(one.Character);
        one.Report(new Married(other.Character));
        other.Report(new Married(one.Character));
    }

    /// <summary>The proposer keeps the ring; its twin is gone.</summary>
    [OnCharacterDeleted]
    public static void Part(Character character)
    {
        // A single character has nothing to undo. The partner is held in a variable because the
        // loop clears the IDs that lead to it.
        if (character.Partner is not { } partner)
            return;
        foreach (var one in new[] { character, partner })
        {
            var bond = one.State<Bond>();
            // The side that did not propose loses its ring. It must be read before Wear empties
            // the slot.
            var twin = bond.HasProposed ? null : one.CoupleRing;
            Wear(one, null);
            // An Exchange needs a player, so for a character without one the twin is removed from
            // the bag directly. The proposer also lands in the else branch, where the missing
            // twin's null id matches no item.
            if (twin != null && one.Player is { } player)
                new Exchange(player).Take(twin.id, 1, despite: AnyProtection).Commit();
            else
                one.Bag(ItemIDs.GAME_BAG)!.items.RemoveAll(item => item.id == twin?.id);
            bond.PartnerID = 0;
            bond.HasProposed = false;
            bond.MarriedAt = 0;
            bond.Message = "";
            // Sent without a marriage inside, unlike the one from Tell, once the bond is cleared.
            one.Send(new UpdatedMarriage());
        }
    }

    public static void TellBoth(Character character)
    {
        Tell(character);
        Tell(character.Partner);
    }

    /// <summary>Each knows at all times where the other is.</summary>
    [OnProgress]
    static void Announce(Player player, Entered _) => TellBoth(player.Character);

    [OnLogout]
    static void AnnounceLeaving(Player player) => Tell(player.Character.Partner);

    /// <summary>
    /// Stops the one who was proposed to from buying a couple ring, engaged or married. Single
    /// characters and proposers may buy one.
    /// </summary>
    [OnPurchase]
    static void RefuseSecondRing(Purchase purchase)
    {
        if (purchase.Player.State<Bond>() is { PartnerID: not 0, HasProposed: false }
            && purchase.Product.addItems.Any(item => ResourceItem.Get(item.id)?.type == ResourceItemType.COUPLE_RING))
            purchase.Refuse(StatusCode.CANNOT_BUY_COUPLE_RING_BE_PROPOSED);
    }

    /// <summary>
    /// Sends one side its view of the couple. It does nothing if that character has no player or no
    /// partner, so callers need not check.
    /// </summary>
    static void Tell(Character? character)
    {
        if (character is not { Player: { } player, Partner: { } partner })
            return;
        var bond = character.State<Bond>();
        // Null if the partner has no player or is in no field; the place is then sent as -1 for
        // server and channel, and 0 for room and map.
        var field = partner.Player?.Field;
        player.Send(new UpdatedMarriage
        {
            marriage = new()
            {
                propose_type = bond.HasProposed ? ProposeType.PROPOSE : ProposeType.BE_PROPOSED,
                marital_state = character.IsMarried ? MaritalState.MARRIED : MaritalState.ENGAGEMENT,
                ring_tid = character.CoupleRing?.id ?? 0,
                ring_data_id = character.CoupleRing?.data_id ?? 0,
                married_at = bond.MarriedAt,
                message_player = bond.Message,
                message_partner = partner.State<Bond>().Message,
                partner = new()
                {
                    partner = partner.ToPublicRecord(),
                    server_id = field == null ? -1 : PracticeServer.GroupID,
                    channel_id = field?.Channel ?? -1,
                    room_id = field?.ID ?? 0,
                    map_id = field?.Land.ID ?? 0,
                },
            },
        });
    }

    /// <summary>
    /// Sets the slot, or empties it for null, and leaves the bags alone. Without a player there is
    /// no equipment to refresh through, so the character's stats are refreshed directly.
    /// </summary>
    static void Wear(Character character, TItem? ring)
    {
        character.Record.clothes!.equip_slot!.couple_ring = ring;
        if (character.Player is { } player)
            player.RefreshEquipment();
        else
            character.RefreshStats();
    }
}
