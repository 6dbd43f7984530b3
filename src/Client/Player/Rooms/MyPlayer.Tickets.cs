using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// Journeys that take a ticket. The client only asks and counts; the server takes the tickets.
public sealed partial class MyPlayer
{
    /// <summary>Teleports to a person, for a ticket.</summary>
    /// <inheritdoc cref="NavigationManager.GetMapIDFromNPCID" path="/param"/>
    public void JoinRoomByNPCID(int npcID, Action? callback, long filterCastleID = -1, long filterMapID = -1) => JoinRoomByMapID(
        NavigationManager.GetMapIDFromNPCID(npcID, filterCastleID, filterMapID), callback, useTeleportTicket: true, npcID: npcID);

    /// <summary>Enters a raid, a dungeon or the like.</summary>
    /// <param name="callback">Gets success on entering, and a failure when tickets are missing. A refusal is only shown.</param>
    /// <param name="forced">Leaves a premium dungeon without asking.</param>
    /// <param name="entryWithoutTicket">The player may choose to enter without one.</param>
    public void JoinRoomByMapIDWithTicket(
        int mode, int mapID, long ticketID, long freeTicketID, int ticketCount, Action<int>? callback, bool forced = false,
        bool entryWithoutTicket = false, bool isRestart = false)
    {
        if (ResourceMap.Get(mapID) is not { } map)
            return;
        if (GetPlayerLevel() < map.minLevel)
            Shell.ShowAlert(Popup_Alert.Type.OK, StatusCode.L(StatusCode.LOW_LEVEL_TO_ENTER, map.minLevel));
        else if (forced || !AsksToLeavePremiumDungeonFor(mapID, CheckTickets))
            CheckTickets();

        void CheckTickets() => CheckTicketOr(ticketID, freeTicketID, ticketCount, entryWithoutTicket, status =>
        {
            if (StatusCode.IsSuccess(status))
                JoinRoomByMapID(mapID, ReportEntry, forced: true, mode: mode, isRestart: isRestart);
            else
                callback?.Invoke(status);
        });

        void ReportEntry() => callback?.Invoke(StatusCode.SUCCESS);
    }

    /// <summary>Counts the entry tickets. With too few, it offers to buy one or to go without.</summary>
    /// <param name="callback">Gets success when the entry may go ahead. An alert's Cancel button tells it nothing.</param>
    public void CheckTicketOr(long ticketID, long freeTicketID, int ticketCount, bool entryWithoutTicket, Action<int>? callback)
    {
        int held = CountOf(ticketID);
        if ((freeTicketID > 0 && CountOf(freeTicketID) >= ticketCount) || held >= ticketCount)
            Allow();
        else if (ResourceManager.Get().GetItemByID(ticketID) is not { } ticket)
            Refuse();
        else if (ResourceShopProduct.Get(ticket.buyShopItemID) is not { } product)
            SayNoEntry();
        else if (held == 0 && IsOnSale(product))
            Offer(BurnOut(), "UI_Buy", () => Buy(product), entryWithoutTicket ? OfferToGoWithout : Refuse);
        else if (entryWithoutTicket)
            Offer("Alert_EntryDungeon_WithoutTicket_Forced".L(), "UI_Entry", Allow, Refuse);
        else
            SayNoEntry();

        int CountOf(long itemID) => this.CountHeld(itemID, ItemIDs.CABINET_BAG);

        void Allow() => callback?.Invoke(StatusCode.SUCCESS);

        void Refuse() => callback?.Invoke(StatusCode.FAILED);

        void SayNoEntry() => Shell.ShowFailure("CanNotEntry".L(), Refuse);

        void OfferToGoWithout() => Offer("Alert_EntryDungeon_WithoutTicket".L(), "UI_Entry", Allow, Refuse);

        // A purchase does not lead on into the dungeon.
        void Buy(ResourceShopProduct product) => Popup_BuyTicket.Show(ticketID, product.id, product.payment.HasSteps, status =>
        {
            if (StatusCode.IsSuccess(status))
                Refuse();
        });

        // Cancel gives up, and only the cross leads on.
        string BurnOut() => "Alert_EntryDungeon_BurnOut_Ticket".L()
            + (entryWithoutTicket ? $"\n{"Alert_EntryDungeon_CloseToGoWithout".L()}" : "");

        static bool IsOnSale(ResourceShopProduct product) =>
            (ItemManager.Get().GetShopItemLimit(product.id, ignoreLimitedAt: false)?.buy_count ?? 0) < product.maxBuyCount;

        static void Offer(string question, string deed, Action onOK, Action onClose) =>
            Shell.ShowQuestionOnTop(question, onOK).SetDeed(deed).SetButtonCallback(BtClose, onClose);
    }

    /// <summary>Asks whether to spend a teleport ticket; without one, whether to go and buy some.</summary>
    public void CheckUseTeleportTicket(Action? onOK)
    {
        if (TeleportTicketCount > 0)
            Shell.ShowQuestionOnTop("Alert_Use_TeleportTicket".L(), onOK).SetDeed("Tooltip_Use");
        else
            Shell.ShowQuestionOnTop("Alert_NotEnough_TeleportTicket".L(), LeadToShop).SetDeed("Popup_Event_Package_GoShop");

        static void LeadToShop() => Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_TELEPORT_TICKET);
    }

    /// <summary>Has the player confirm a teleport, or one to the map's entrance, or says why there is none.</summary>
    void ConfirmTeleport(ResourceMap map, Action toMap, Action<long> toEntrance)
    {
        var here = MapTrips.Here;
        if (!map.ContainsTag(ResourceTag.CANT_AUTO_TELEPORT_HERE))
        {
            if (here?.ContainsTag(ResourceTag.NOT_USE_TELEPORT) == true)
                Shell.ShowCenterLabel("Alert_CannotMove_NotFindPath".L());
            else
                CheckUseTeleportTicket(toMap);
        }
        else if (here != null && (map.ingressMap <= 0 || map.ingressMap == here.ingressMap))
        {
            SayNoTeleport();
        }
        else if (here != null && ResourceMap.Get(map.ingressMap) is { } entrance)
        {
            string question = "Alert_StopNavigation_CanNotAutoTeleportHere".L(entrance.name);
            Shell.ShowQuestionOnTop(question, () => toEntrance(entrance.id)).SetDeed("UI_Teleport");
        }
    }

    static void SayNoTeleport() => Shell.ShowRefusal("StopNavigation_CanNotAutoTeleportHere".L());
}
