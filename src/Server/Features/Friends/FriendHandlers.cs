/*
 * Answers the requests that ask for, accept, refuse, withdraw and end friendships, list them, and
 * send friendship points. A handler first turns the ids it was sent into characters and checks
 * them against the caller's FriendList, and changes state only once the checks have passed.
 * Friendships and requests are stored on both sides, so they are changed through FriendList's
 * static methods and not by touching one list alone. Request and Answer meet in Accept, and
 * SendPoints hands each receiver to Deliver. Progress is reported after the change, and bots react
 * to those reports and to NotifyAddedFriend.
 */
using static Orvane.Practice.SocialStatus;

namespace Orvane.Practice;

/// <summary>Making and ending friendships, and the points that friends send each other.</summary>
static class FriendHandlers
{
    [Handles]
    static GetFriendsResult List(Player player, GetFriends request)
    {
        // The sends left are worked out from the times in SentAt, not from a counter, so they come
        // back by themselves when the calendar's day starts.
        var reply = new GetFriendsResult
        {
            remainingCount = FriendList.SendsLeft(player.Character),
            totalCount = GameData.PLAYER.MAX_FRIENDSHIP_POINT_SENDING_COUNT,
            request_tab_red_dot = player.State<FriendList>().AskedBy.Count > 0,
        };
        reply.friends.AddRange(FriendList.FriendsOf(player.Character)
            .Where(friend => !(request.excludePartyMember && player.IsInPartyWith(friend)))
            .Select(friend => FriendList.Describe(friend, player)));
        return reply;
    }

    [Handles]
    static GetRequestFriends.Result ListRequests(Player player, GetRequestFriends _)
    {
        var reply = new GetRequestFriends.Result();
        // The two lists cross over by name: AskedBy holds those who asked this player, Asked those
        // whom this player asked. Ids that no longer find a character are dropped.
        reply.sentRequestToMe.AddRange(RecordsOf(player.State<FriendList>().AskedBy));
        reply.gotRequestFromMe.AddRange(RecordsOf(player.State<FriendList>().Asked));
        return reply;

        IEnumerable<TPlayer> RecordsOf(List<long> ids) =>
            ids.Select(player.Server.Characters.Find).OfType<Character>().Select(other => other.ToListRecord());
    }

    /// <summary>To ask somebody who has asked already is to accept.</summary>
    [Handles]
    static RequestFriend.Result Request(Player player, RequestFriend request)
    {
        var characters = player.Server.Characters;
        // A playerID of 0 means that the name decides.
        if ((request.playerID != 0 ? characters.Find(request.playerID) : characters.Find(request.name)) is not { } other)
            return new() { status = NoSuchPlayer };
        var list = player.State<FriendList>();
        // This comes before the checks below, so an answer to an open request is not refused for
        // the other's invite option; only the limit in Accept applies.
        if (list.AskedBy.Contains(other.ID))
            return new() { status = Accept(player, other) };

        // The first match wins. The asker's open requests count towards the limit together with
        // friends, so 60 friends and 40 requests make 100 and the list is full. On the other side
        // only the requests received are counted here; Accept looks at the friends.
        int status = other == player.Character ? StatusCode.BAD_REQUEST
            : list.Friends.Contains(other.ID) ? AlreadyFriends
            : list.Asked.Contains(other.ID) ? AlreadyAsked
            : !other.Account.Options.friend_invite || other.HasBlocked(player.Character) ? TakesNoRequests
            : list.Friends.Count + list.Asked.Count >= FriendList.Longest ? ListIsFull
            : other.State<FriendList>().AskedBy.Count >= FriendList.Longest ? ListIsFull
            : StatusCode.SUCCESS;
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        FriendList.Request(player.Character, other);
        // Sent after the request is stored, because a bot answers this notice by reading its
        // AskedBy. The option below silences only the toast.
        other.Send(new NotifyAddedFriend());
        if (other.Account.Options.noti_invite_friend)
            other.Player?.ShowToast("Friends_Asked_F", player.Character.Name);
        return new();
    }

    [Handles]
    static ReplyRequestFriend.Result Answer(Player player, ReplyRequestFriend request)
    {
        // The player's own AskedBy must hold the asker, or a client could make a friendship that
        // nobody requested.
        if (player.Server.Characters.Find(request.playerID) is not { } asker
            || !player.State<FriendList>().AskedBy.Contains(asker.ID))
            return new() { status = NoLongerAsked };
        if (request.allow)
            return new() { status = Accept(player, asker) };
        // The asker goes first: here that is the other character, in Withdraw it is the player.
        FriendList.DropRequest(asker, player.Character);
        return new();
    }

    [Handles]
    static CancelRequestFriend.Result Withdraw(Player player, CancelRequestFriend request)
    {
        // DropRequest is check and removal in one: it returns false if the player had not asked.
        if (player.Server.Characters.Find(request.playerID) is not { } asked || !FriendList.DropRequest(player.Character, asked))
            return new() { status = NoLongerAsked };
        asked.Send(new NotifyAddedFriend());
        return new();
    }

    [Handles]
    static RemoveFriendResult Remove(Player player, RemoveFriend request)
    {
        if (player.Server.Characters.Find(request.playerID) is not { } friend || !FriendList.AreFriends(player.Character, friend))
            return new() { status = NotFriends };
        // Part leaves SentAt alone, so friends who part and join again on the same day still count
        // as having been sent to.
        FriendList.Part(player.Character, friend);
        return new();
    }

    /// <summary>To all who are named, or to none.</summary>
    [Handles]
    static SendFriendship.Result SendPoints(Player player, SendFriendship request)
    {
        var sender = player.Character;
        var list = player.State<FriendList>();
        var ids = request.targetIDs;
        // All checks run before anything is sent: with 3 sends left, a list of 4 is refused whole.
        // Duplicates need their own check, since for ids 5 and 5 neither has been sent to yet and
        // both would pass the last one.
        int status = ids.Count > FriendList.SendsLeft(sender) ? NoSendsLeft
            : ids.Count == 0 || ids.Distinct().Count() < ids.Count ? StatusCode.BAD_REQUEST
            : !ids.TrueForAll(list.Friends.Contains) ? NotFriends
            : ids.Exists(id => FriendList.HasSentToday(sender, id)) ? StatusCode.ALREADY_DONE
            : StatusCode.SUCCESS;
        var reply = new SendFriendship.Result { status = status };
        if (status != StatusCode.SUCCESS)
            return reply;

        // Entries from before today no longer count in HasSentToday or SendsLeft, so dropping them
        // only keeps the dictionary short. ToList ends the enumeration before the removals begin.
        foreach (long stale in list.SentAt.Keys.Where(id => !FriendList.HasSentToday(sender, id)).ToList())
            list.SentAt.Remove(stale);
        foreach (var friend in ids.Select(player.Server.Characters.Find).OfType<Character>())
        {
            // Noted before Deliver, so the send already counts when it is reported. A friend whose
            // character is not found uses up no send and is missing from the names.
            list.SentAt[friend.ID] = player.Server.Now;
            reply.names.Add(friend.Name);
            Deliver(player, friend);
        }
        return reply;
    }

    /// <summary>Straight into the purse of whoever is there to take it; by mail for the others.</summary>
    static void Deliver(Player sender, Character friend)
    {
        PackItem[] point = [new(ItemIDs.FRIENDSHIP_POINT, count: 1)];
        // A failed Commit falls back to mail just as an absent player does, so the point is not
        // lost. The toast is only for a point that went straight in.
        if (friend.Player is not { } receiver || new Exchange(receiver).Give(point).Commit() != StatusCode.SUCCESS)
            Mailbox.Send(friend, MailType.FRIENDSHIP_POINT, "Mail_FriendshipPoint", point);
        else if (friend.Account.Options.noti_friendship_point)
            friend.Player?.ShowToast("Friends_GotPoint_F", sender.Character.Name);
        sender.Report(new SentFriendship(friend));
    }

    static int Accept(Player player, Character asker)
    {
        // The longer of the two lists decides: with 20 and 100 friends the answer is ListIsFull,
        // and the request stays open. Otherwise Join also clears the requests between the two.
        if (Math.Max(player.State<FriendList>().Friends.Count, asker.State<FriendList>().Friends.Count) >= FriendList.Longest)
            return ListIsFull;
        FriendList.Join(player.Character, asker);
        asker.Send(new NotifyAddedFriend());
        asker.Player?.ShowToast("Friends_Accepted_F", player.Character.Name);
        player.Report(new Befriended(asker));
        asker.Player?.Report(new Befriended(player.Character));
        return StatusCode.SUCCESS;
    }
}
