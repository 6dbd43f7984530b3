/*
 * Answers clients' requests to enter, queue for and leave the battlefields of ZodiacWar. Peek
 * checks entry and keeps a place, which Join then uses up through Enter; where the room is full,
 * Queue gives a number and AskQueue tells when the character has been called. GiveUp clears a
 * character from the queues of all rooms, so that Peek and Queue leave it with a claim on one room
 * only.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The ways into a zodiac battle and out of it. Battlefields might be on other servers, so clients log in again for each.</summary>
static class ZodiacHandlers
{
    /// <summary>Seconds after which somebody who has given up a battle, and does not go, is sent home.</summary>
    const double LongestFarewell = 5;

    /// <summary>
    /// Seconds after logout at which a character who is not back loses its claims.
    /// </summary>
    const double LongestAbsence = 30;

    [Handles]
    static PeekJoinableZodaicBattleRoom.Result Peek(Player player, PeekJoinableZodaicBattleRoom request)
    {
        var room = Find(player, request.room_id);
        int status = room?.CheckEntry(player) ?? NOT_EXIST_ROOM;
        if (status == SUCCESS)
        {
            // The order matters: CheckEntry may rest on the place that GiveUp drops, and Expect
            // must follow GiveUp or its new place would be dropped too.
            GiveUp(player.Character);
            room!.Queue.Expect(player.Character, player.Server.Now);
        }
        return new()
        {
            status = status,
            host = status == SUCCESS ? player.Server.WorldAddress : "",
            room_id = request.room_id,
            map_id = request.map_id,
            server_id = request.server_id,
        };
    }

    [Handles]
    static RequestJoinZodiacBattleRoom.Result Join(Player player, RequestJoinZodiacBattleRoom request) =>
        new() { status = Find(player, request.room_id)?.Enter(player) ?? NOT_EXIST_ROOM };

    [Handles]
    static LeaveZodiacBattle.Result Leave(Player player, LeaveZodiacBattle _)
    {
        // The answer moves nobody by itself; the timer acts only on a player whose field is still
        // a zodiac battle.
        player.After(LongestFarewell, () =>
        {
            if (player.Field.Mode is ZodiacBattle)
                player.Server.World.SendBack(player);
        });
        return new() { host = player.Server.WorldAddress };
    }

    [Handles]
    static IssuanceZodiacBattleRoomWaitNumber.Result Queue(Player player, IssuanceZodiacBattleRoomWaitNumber request)
    {
        if (Find(player, request.room_id) is not { } room)
            return new() { status = NOT_EXIST_ROOM };
        // A full room is what the queue is for, so ROOM_FULL passes as well; other refusals go
        // back to the client.
        if (room.CheckEntry(player) is not (SUCCESS or ROOM_FULL) and var refusal)
            return new() { status = refusal };

        // Whoever asks again, even for the same room, goes to the back of the queue.
        GiveUp(player.Character);
        room.Queue.Add(player.Character);
        return new() { wait_number = room.Queue.NumberOf(player.Character) };
    }

    [Handles]
    static GetZodiacBattleRoomWaitNumber.Result AskQueue(Player player, GetZodiacBattleRoomWaitNumber request)
    {
        var queue = Find(player, request.room_id) is { IsOver: false } room ? room.Queue : null;
        // Asked before the number, because a called character has left the waiting list and its
        // number would be 0, which is answered with NOT_EXIST_ROOM.
        if (queue?.IsCalled(player.Character) == true)
            return new() { status = SUCCESS_ZODIAC_BATTLE_ROOM_WAIT_END };
        int number = queue?.NumberOf(player.Character) ?? 0;
        return new() { status = number == 0 ? NOT_EXIST_ROOM : SUCCESS, wait_number = number };
    }

    [Handles]
    static CancelZodiacBattleRoomWait.Result LeaveQueue(Player player, CancelZodiacBattleRoomWait _)
    {
        GiveUp(player.Character);
        return new();
    }

    /// <summary>Whoever changes to another server, for the battle or for a house, is soon back.</summary>
    [OnLogout]
    static void Miss(Player player)
    {
        var character = player.Character;
        player.Server.Timers.After(LongestAbsence, () =>
        {
            // A character that has a player again by then keeps its place.
            if (character.Player == null)
                GiveUp(character);
        });
    }

    static void GiveUp(Character character)
    {
        foreach (var room in ZodiacWar.Of(character.Server).Rooms)
            room.Queue.Remove(character);
    }

    static ZodiacBattle? Find(Player player, long roomID) =>
        ZodiacWar.Of(player.Server).Rooms.FirstOrDefault(room => room.Field.ID == roomID);
}
