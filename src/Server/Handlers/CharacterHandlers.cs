/*
 * Serves the character screen and a few requests of players in the world. Handlers that take a
 * WorldSession run without a Player: they turn the client's snsID into an account with Claim and
 * answer BAD_REQUEST when that yields nothing. Deletion here is only a time stamp: Delete and
 * Withdraw set a character's DeleteAt, Recover sets it back to 0, and login accepts a character
 * only while it is 0. Names pass through CharacterMaker.CheckName wherever they are asked about,
 * given or changed.
 */
namespace Orvane.Practice;

/// <summary>An account's characters: the list, names, creation, deletion and recovery.</summary>
static class CharacterHandlers
{
    public const int LowestDeletableLevel = 40;

    public static readonly TimeSpan DeletionDelay = TimeSpan.FromDays(3);
    static readonly TimeSpan WithdrawalDelay = TimeSpan.FromDays(7);

    /// <summary>
    /// The login reply carries this record too, so a change here reaches both the character list
    /// and LoginHandlers.LogIn.
    /// </summary>
    public static TServer Describe(PracticeServer server)
    {
        // A limit of 0 means none, so a closed world counts as having at least one character.
        int created = Math.Max(server.Characters.All.Count, server.Switches.IsCreationClosed ? 1 : 0);
        // In a closed world the count and the limit are equal, so no place is left: 25 characters
        // give 25 of 25, and an empty world gives 1 of 1.
        return new TServer
        {
            id = PracticeServer.GroupID,
            channelID = PracticeServer.GroupID,
            name = PracticeServer.GroupName,
            groupName = PracticeServer.GroupName,
            host = server.WorldAddress,
            visible = true,
            created_players = created,
            limit_creation_players = server.Switches.IsCreationClosed ? created : 0,
        };
    }

    [Handles]
    static GetAccounts.Result List(WorldSession session, GetAccounts request)
    {
        if (session.Server.Switches.BanNotice is { } notice)
            return new() { status = StatusCode.LOGIN_BANNED, alert_type = AlertType.BANNED, alert_text = notice };
        if (session.Claim(request.snsID) is not { } account)
            return new() { status = StatusCode.BAD_REQUEST };

        var list = new GetAccounts.Result { server = Describe(session.Server) };
        // No Player exists yet to take a language from, so the request has to bring its own.
        if (session.Server.State<DamageNotice>().Take(account, session.Server.Now) is { } warning)
            list.alert_text = session.Server.Data.Translate(warning, request.language);
        // The reply has one entry for each slot, empty or not, in slot order. An empty slot gets a
        // blank record that still names its number, and those from OpenSlots on are marked as
        // locked.
        for (int slot = 0; slot < Account.OpenSlots + Account.LockedSlots; slot++)
        {
            var entry = account.At(slot)?.ToPublicRecord() ?? new TPlayer();
            entry.account = account.At(slot)?.Record.account ?? new() { slot = slot, locked = slot >= Account.OpenSlots };
            list.players.Add(entry);
        }
        return list;
    }

    /// <summary>
    /// The answer holds only for the moment. Nothing is reserved, which is why Create and Rename
    /// run the same check again.
    /// </summary>
    [Handles]
    static CheckNameDuplicate.Result CheckName(WorldSession session, CheckNameDuplicate request) =>
        new() { status = CharacterMaker.CheckName(session.Server, request.name) };

    [Handles]
    static SignupResult Create(WorldSession session, Signup signup)
    {
        var server = session.Server;
        if (server.Switches.BanNotice != null)
            return new() { status = StatusCode.LOGIN_BANNED };
        // The range is tested before At is asked for the slot, and only an empty open slot passes.
        // The looks and choices in the request must be among those on offer as well.
        if (session.Claim(signup.snsID) is not { } account || signup.slot is < 0 or >= Account.OpenSlots
            || account.At(signup.slot) != null || !CharacterMaker.IsOffered(server.Data, signup))
            return new() { status = StatusCode.BAD_REQUEST };
        if (server.Switches.IsCreationClosed)
            return new() { status = StatusCode.OVER_SIGN_UP_LIMIT_COUNT };
        // The pattern keeps whatever code the check gave, so the client learns the exact reason
        // for which a name was refused.
        if (CharacterMaker.CheckName(server, signup.name) is var status and not StatusCode.SUCCESS)
            return new() { status = status };

        var character = server.Characters.Create(account, signup);
        return new() { slot = signup.slot, player = character.ToPublicRecord() };
    }

    /// <summary>It costs one of the items that allow it.</summary>
    [Handles]
    static ChangeName.Result Rename(Player player, ChangeName request)
    {
        // An item without data compares null with true and is passed over. The first match in the
        // bag is the one that pays.
        var deed = player.Character.Record.gameBag!.items
            .Find(item => item.GetData()?.ContainsTag(ResourceTag.CHANGE_NAME) == true);
        if (deed == null)
            return new() { status = StatusCode.BAD_REQUEST };
        if (CharacterMaker.CheckName(player.Server, request.name) is var status and not StatusCode.SUCCESS)
            return new() { status = status };
        // Payment comes after the name has been checked, so a refused name costs nothing, and
        // before the name is written, so a failed payment changes nothing.
        if (new Exchange(player).Take(deed.id, 1, despite: Protection.Locked).Commit() is var unpaid and not StatusCode.SUCCESS)
            return new() { status = unpaid };

        player.Character.Public.name = request.name;
        player.SendRecord(RecordParts.Public);
        player.Announce();
        return new() { name = request.name };
    }

    [Handles]
    static DeleteAccount.Result Delete(WorldSession session, DeleteAccount request)
    {
        // An empty slot and a character already marked for deletion both fail this pattern, so
        // asking twice cannot move the date.
        if (session.Claim(request.snsID)?.At(request.slot) is not { DeleteAt: 0 } character)
            return new() { status = StatusCode.BAD_REQUEST };
        // The limit itself is allowed: level 40 passes, level 39 does not.
        if (character.Public.level < LowestDeletableLevel)
            return new() { status = StatusCode.LOW_LEVEL };
        if (character.Player != null)
            return new() { status = StatusCode.ALREADY_USING };
        // Partner, clan and friends must be given up first, and each has its own code so that the
        // client can say which one stands in the way.
        if (character.Partner != null)
            return new() { status = StatusCode.EXISTS_MARRIAGE_PARTNER };
        if (character.Clan != null)
            return new() { status = StatusCode.EXISTS_CLAN };
        if (FriendList.FriendsOf(character).Any())
            return new() { status = StatusCode.EXISTS_FRIEND };

        // DeleteAt counts whole seconds on the server's clock. At a Now of 1,000,000.7 a delay of
        // three days, 259,200 seconds, gives 1,259,200.
        character.DeleteAt = (long)(session.Server.Now + DeletionDelay.TotalSeconds);
        return new();
    }

    [Handles]
    static CancelDeleteAccount.Result Recover(WorldSession session, CancelDeleteAccount request)
    {
        // Only a character with a date set can be recovered. For one without, the client gets
        // BAD_REQUEST rather than a success that did nothing.
        if (session.Claim(request.snsID)?.At(request.slot) is not { DeleteAt: > 0 } character)
            return new() { status = StatusCode.BAD_REQUEST };

        character.DeleteAt = 0;
        return new();
    }

    /// <summary>Until the platform lets the account go, its characters can be recovered one by one.</summary>
    [Handles]
    static LeaveGame.Result Withdraw(Player player, LeaveGame _)
    {
        var characters = player.Character.Account.Characters.ToList();
        // The player's own character is online by necessity and is left out of the test. Any other
        // one in play stops the withdrawal before a single date is set.
        if (characters.Exists(character => character != player.Character && character.Player != null))
            return new() { status = StatusCode.ALREADY_USING };

        // A character already marked keeps its earlier date; the others get seven days from now.
        // From then on LogIn refuses them until Recover clears the date.
        foreach (var character in characters.Where(character => character.DeleteAt == 0))
            character.DeleteAt = (long)(player.Server.Now + WithdrawalDelay.TotalSeconds);
        player.Session.LogOut();
        return new();
    }
}
