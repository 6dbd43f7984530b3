/*
 * Checks teleports paid with tickets, and how they fit in with a walk already under way. A walk is
 * started, its distance is calculated so that the goal panel appears, and the panel's button then
 * opens the question about the ticket. Other tests ask for a room directly through Me. What counts
 * is the map the server has Ann on, the tickets left, and whether the walk goes on.
 */
using static Orvane.NavigationManager;

namespace Orvane.Tests;

public sealed class TeleportJourneys : WalkJourney
{
    const int Shop = 1205, Shopkeeper = 203, Elder = 152;

    /// <summary>The part of the HUD that tells where a walk goes.</summary>
    static Panel_AutoMovingQuest Goal => Scene_Game.FindPanel<Panel_AutoMovingQuest>()!;

    [Fact]
    public void TheButtonOfAWalkSpendsATicketAndTheWalkGoesOnFromThere()
    {
        EnterWorld();
        Command($"//item {ItemIDs.TELEPORT_TICKET} 7");
        // Read after the command, so that tickets she already had do not matter; only the
        // difference of one is checked.
        int tickets = Me.TeleportTicketCount;
        NavigationManager.Get().StartNavigationToNPC(Elder);
        NavigationManager.Get().CalculateAutoMovingDistance(Village, Elder);
        WaitUntil(() => Sees("Brackmoor") && Goal.IsActive);

        Click(Scene.Object.Find("objTeleport")!.Get<Button>()!.Rect.World.Center);
        WaitFor("Use a Wayfarer's Ticket");
        Click("Use");
        WaitForField();

        Assert.Equal(Village, Server.MapOf("Ann"));
        Assert.Equal(tickets - 1, Me.TeleportTicketCount);
        // The talk shows that the route outlived the teleport: after landing, Ann still walks up
        // to the elder and speaks to her goal.
        WaitUntil(() => Received.OfType<UnitTouched>().Any(touch => touch.click), 10, "The elder was not spoken to");
        Assert.False(Goal.IsActive);
    }

    [Fact]
    public void WhoArrivesBeforeAnsweringIsNotAskedForATicketAnyMore()
    {
        EnterWorld();
        Command($"//item {ItemIDs.TELEPORT_TICKET}");
        NavigationManager.Get().StartNavigationToMap(Meadow, StartType.MAP, null, null, false);
        NavigationManager.Get().CalculateAutoMovingDistance(Meadow, -1);
        WaitUntil(() => Sees("Greenreach") && Goal.IsActive);

        Click(Scene.Object.Find("objTeleport")!.Rect.World.Center);
        WaitFor("Use a Wayfarer's Ticket");
        // The question is left open on purpose. The walk goes on behind it and reaches the next
        // map by itself.
        WaitForField();

        Pass(1);
        Assert.False(Sees("Use a Wayfarer's Ticket"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWalkGoesOnWhenTheTeleportFails(bool isSilent)
    {
        EnterWorld();
        Command($"//item {ItemIDs.TELEPORT_TICKET}");
        NavigationManager.Get().StartNavigationToNPC(Elder);
        NavigationManager.Get().CalculateAutoMovingDistance(Village, Elder);
        // A silent server leaves the client to its own time limit, hence the wait of up to 20
        // seconds below; a refusal is answered.
        if (isSilent)
            Server.Switches.Ignore<RequestJoinRoom>();
        else
            Server.Switches.Refuse<RequestJoinRoom>();
        WaitUntil(() => Sees("Brackmoor") && Goal.IsActive);

        Click(Scene.Object.Find("objTeleport")!.Get<Button>()!.Rect.World.Center);
        Click("Use");
        WaitUntil(() => !Shell.isLoading, 20);

        var place = Ann.gs_position;
        Pass(2);
        // Movement during these two seconds shows that the walk really resumed, not just that its
        // panel is still shown.
        Assert.NotEqual(place, Ann.gs_position);
        Assert.True(Goal.IsActive);
    }

    [Fact]
    public void ATeleportToAPersonEndsBesideThem()
    {
        EnterWorld();
        Command($"//item {ItemIDs.TELEPORT_TICKET}");

        Me.JoinRoomByNPCID(Shopkeeper, null);
        Click("Use");
        WaitForField();

        Assert.Equal(Shop, Server.MapOf("Ann"));
        Assert.True(IsWithinApproach(OnServer, Scene.GetNPCByDataID(Shopkeeper)!.gs_position));
    }

    /// <summary>
    /// The cases are: no ticket, a ticket whose use was not agreed to, a map that does not exist,
    /// and a mode that does not exist.
    /// </summary>
    [Theory]
    [InlineData(0, Village, true, 0, StatusCode.NOT_ENOUGH_TELEPORT_TICKET)]
    [InlineData(1, Village, false, 0, StatusCode.NOT_ENOUGH_TELEPORT_TICKET)]
    [InlineData(1, 4242, true, 0, StatusCode.NOT_EXIST_ROOM)]
    [InlineData(1, Village, true, 99, StatusCode.NOT_EXIST_ROOM)]
    public void ARefusedTeleportCostsNothing(int tickets, int mapID, bool usesTicket, int mode, int status)
    {
        EnterWorld();
        if (tickets > 0)
            Command($"//item {ItemIDs.TELEPORT_TICKET} {tickets}");

        Me.JoinRoom(0, null, mapID, mode, useTeleportTicket: usesTicket);

        WaitFor(StatusCode.L(status));
        // The map and the ticket count are compared together, so a ticket spent on a failed
        // request would show.
        Assert.Equal((Town, tickets), (Server.MapOf("Ann"), Me.TeleportTicketCount));
    }

    [Fact]
    public void LeavingAPremiumDungeonAndAQueueAreEachAskedOnce()
    {
        EnterWorld();
        // Both conditions are set straight on the client's records. The first request meets the
        // premium question and is cancelled; the second, forced, meets the one about the search.
        Room.troom.isPremium = true;
        Room.troom.untilAt = long.MaxValue;
        Me.gs_tplayer!.@private!.wait_matching = true;
        Me.gs_tplayer.@private.matching_mode = Room.Mode.PARTY_RAID;

        Me.JoinRoomByTag(Formats.ResourceTag.INN_MAIN, null);
        WaitFor("Leave the premium area?");
        Click("Cancel");
        WaitUntilGone("Leave the premium area?");
        Me.JoinRoomByMapID(Meadow, forced: true);
        WaitFor("ends your search");
        // Neither the cancelled request nor the unanswered one may have reached the server yet.
        Assert.Empty(Received.OfType<RequestJoinRoom>());
        Click("Go on");

        // SingleOrDefault throws on a second request, so asking the server twice fails at once.
        WaitUntil(() => Received.OfType<RequestJoinRoom>().SingleOrDefault()?.map_id == Meadow);
    }

    [Theory]
    [InlineData(2, 0, StatusCode.SUCCESS)]
    [InlineData(0, 2, StatusCode.SUCCESS)]
    [InlineData(1, 1, StatusCode.FAILED)]
    public void FreeAndPaidEntryTicketsDoNotAddUp(int free, int paid, int expected)
    {
        const int Free = 800002, Paid = ItemIDs.TELEPORT_TICKET;
        EnterWorld();
        Me.GetBagItems(ItemIDs.CABINET_BAG).AddRange(
            [new TItem { id = 901, data_id = Free, count = free }, new TItem { id = 902, data_id = Paid, count = paid }]);
        List<int> told = [];

        Me.CheckTicketOr(Paid, Free, ticketCount: 2, entryWithoutTicket: false, told.Add);
        if (expected != StatusCode.SUCCESS)
            Click("OK");

        // The whole list is compared, so the callback must have been told the expected status and
        // nothing else.
        WaitUntil(() => told.SequenceEqual([expected]));
    }
}
