/*
 * Moves characters into and out of clans. One gets in by founding, by joining an open clan, by an
 * officer's invitation, or by an application that Admit or Refuse settles through Decide.
 * CheckRoom guards the ways into an existing clan. Leave and Expel both end in Part, which notes
 * on the character how long it must wait, and Join and Invite read that note. Handlers make their
 * checks first and change the clan only when these have passed.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Founding, joining, applying, inviting, leaving and expelling.</summary>
static class ClanMembershipHandlers
{
    /// <summary>
    /// Part adds one of these to the server's clock, in seconds. Leaving by choice costs twice the
    /// wait of an expulsion.
    /// </summary>
    static readonly TimeSpan WaitAfterLeaving = TimeSpan.FromMinutes(10), WaitAfterExpulsion = TimeSpan.FromMinutes(5);
    static readonly TimeSpan WaitAfterRefusal = TimeSpan.FromHours(1);

    [Handles]
    static CreateClanResult Create(Player player, CreateClan request)
    {
        string name = request.name.Trim(), introduction = request.introduction.Trim();
        var mark = ClanMark.Of(request);
        // All checks run, and the order here decides which failure the player hears of. The mark
        // is checked for level 1, where the new clan starts.
        int[] checks =
        [
            player.Clan == null ? SUCCESS : ALREADY_JOIN_CLAN,
            ClanChecks.IsJoinType(request.joinType) ? SUCCESS : BAD_REQUEST,
            ClanChecks.CheckName(player.Server, name, Constants.MAX_CLAN_NAME_LENGTH),
            ClanChecks.CheckText(introduction, Constants.MAX_CLAN_DESC_LENGTH),
            mark.Check(clanLevel: 1),
        ];
        // FirstOrDefault gives 0 when no check has failed, so the test below counts on SUCCESS
        // being 0.
        int status = checks.FirstOrDefault(check => check != SUCCESS);
        // Gold is taken only once all checks have passed, and a payment that fails leaves no clan
        // behind.
        if (status == SUCCESS)
            status = new Exchange(player).Pay(ItemIDs.GOLD, GameData.CLAN!.CREATE_CLAN_EXPENSE).Commit();
        if (status != SUCCESS)
            return new() { status = status };

        // Called before the membership changes, here and in Join and Leave, so that the reply goes
        // ahead of what the change sends.
        player.ReplyFirst();
        var record = mark.PutOn(new() { name = name, desc = introduction, join_type = request.joinType });
        var clan = player.Server.Clans.Found(player.Character, record);
        return new() { clan = clan.Describe(player.Character), createdTime = player.Server.NowMilliseconds };
    }

    [Handles]
    static JoinClan.Result Join(Player player, JoinClan request)
    {
        var character = player.Character;
        var parting = player.State<Parting>();
        if (player.Clan != null)
            return new() { status = ALREADY_JOIN_CLAN };
        if (player.Server.Clans.Find(request.id) is not { } clan)
            return new() { status = ClanStatus.NoSuchClan };
        if (parting.WaitsUntil > player.Server.Now)
        {
            // The server's clock counts seconds, but the client gets milliseconds.
            long until = Calendar.ToMilliseconds(parting.WaitsUntil);
            return new() { status = ClanStatus.MustWait, until_at = until, leave_forced = parting.WasExpelled };
        }
        // Checked before the invitation is touched, so a full clan or a siege doesn't use it up.
        // Applications need a free place too.
        if (CheckRoom(clan, 1) is var status and not SUCCESS)
            return new() { status = status };

        // Remove both tests for the invitation and spends it. With one, the join type doesn't
        // matter, so even a closed clan lets the guest in. Without one, only immediate clans do,
        // and for the others Apply decides.
        bool isInvited = character.Transient<Invitations>().ClanIDs.Remove(clan.ID);
        if (!isInvited && clan.Record.join_type != ClanJoinType.IMMEDIATE)
            return new() { status = Apply(character, clan) };
        player.ReplyFirst();
        clan.Add(character);
        return new() { clan = clan.Describe(character) };
    }

    [Handles]
    static CancelJoinClan.Result Withdraw(Player player, CancelJoinClan request)
    {
        // Only an open application can be withdrawn. A refused one stays, so that withdrawing
        // doesn't end the refusal early.
        if (player.Server.Clans.Find(request.id) is not { } clan
            || clan.ApplicationOf(player.Character) is not { IsOpen: true } own)
            return new() { status = ClanStatus.NoApplication };
        clan.Applications.Remove(own);
        return new();
    }

    [Handles]
    static AllowJoinClan.Result Admit(Player player, AllowJoinClan request) => new()
    {
        status = Decide(player, request.playerID, (clan, applicants) =>
        {
            // There must be room for all of them together: with three places free and four named,
            // nobody is admitted.
            int status = CheckRoom(clan, applicants.Count);
            if (status == SUCCESS)
                applicants.ForEach(clan.Add);
            return status;
        }),
    };

    [Handles]
    static DisallowJoinClan.Result Refuse(Player player, DisallowJoinClan request) => new()
    {
        status = Decide(player, request.playerID, (clan, applicants) =>
        {
            // The application is kept and given a time, not removed, so that Apply can find it and
            // answer that it was refused. Decide passes only characters from the clan's
            // applicants.
            foreach (var applicant in applicants)
                clan.ApplicationOf(applicant)!.RefusedUntil = player.Server.Now + WaitAfterRefusal.TotalSeconds;
            return SUCCESS;
        }),
    };

    /// <summary>Any member may invite, but only master and sub-master spare the guest an application.</summary>
    [Handles]
    static InviteClanResult Invite(Player player, InviteClan request) => new()
    {
        status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            bool isOfficer = player.Character.ClanRank >= ClanRole.SUB_MASTER;
            // Ordinary members can't invite into a closed clan, since their guests would be turned
            // away by Join.
            if (!isOfficer && clan.Record.join_type == ClanJoinType.IMPOSSIBLE)
                return ClanStatus.OnlyOfficers;
            if (player.Server.Characters.Find(request.name.Trim()) is not { } invited)
                return SocialStatus.NoSuchPlayer;
            if (invited.Clan != null)
                return ALREADY_JOIN_CLAN;
            if (invited.State<Parting>().WaitsUntil > player.Server.Now)
                return ClanStatus.GuestMustWait;
            if (invited.Player is not { } guest)
                return SocialStatus.IsOffline;
            if (CheckRoom(clan, 1) is var status and not SUCCESS)
                return status;
            // The inviter gets the same answer as for an invitation that was sent, and so doesn't
            // learn of the block. The guest gets neither the invitation nor the alert.
            if (invited.HasBlocked(player.Character))
                return SUCCESS;

            // This entry is what Join spends to skip the join type. Guests of ordinary members get
            // only the alert below, and join or apply as the clan's type has it.
            if (isOfficer)
                invited.Transient<Invitations>().ClanIDs.Add(clan.ID);
            // Translated through the guest, who will read it, and not through the inviter.
            string text = guest.Translate("Clan_Invitation_F", player.Character.Name, clan.Name);
            guest.Send(new Alert { type = AlertType.INVITE_CLAN, text = text, args = { ValueGrammar.Print(clan.ID) } });
            return SUCCESS;
        }),
    };

    [Handles]
    static LeaveClanResult Leave(Player player, LeaveClan _)
    {
        player.ReplyFirst();
        int status = player.InClanAs(ClanRole.NORMAL, clan =>
            player.Character == clan.Master ? ClanStatus.MasterCannotLeave
            : clan.IsInSiege ? CANNOT_CLAN_ACTIVITY_CASTLE_BATTLE
            : Part(clan, player.Character, wasExpelled: false));
        return new() { status = status };
    }

    [Handles]
    static BanClanMember.Result Expel(Player player, BanClanMember request)
    {
        // The ID may name any character on the server, so membership in this very clan is checked
        // first. Only a siege gives the status that is tested below, and only that refusal carries
        // a text.
        int status = player.InClanAs(ClanRole.MASTER, clan =>
            player.Server.Characters.Find(request.playerID) is not { } member || member.Clan != clan ? ClanStatus.NotAMember
            : member == player.Character ? ClanStatus.MasterCannotLeave
            : clan.IsInSiege ? FAILED_KICK_CLAN_MEMBER
            : Part(clan, member, wasExpelled: true));
        string reason = status == FAILED_KICK_CLAN_MEMBER ? player.Translate("Clan_Kick_InSiege") : "";
        return new() { status = status, message = reason };
    }

    /// <summary>
    /// Looks neither at room, at a present membership nor at the wait after parting; Join checks
    /// these before it calls this.
    /// </summary>
    public static int Apply(Character character, Clan clan)
    {
        if (clan.Record.join_type != ClanJoinType.REQUEST)
            return ClanStatus.IsClosed;
        if (clan.ApplicationOf(character) is { } earlier)
            return earlier.IsOpen ? ClanStatus.AlreadyApplied : ClanStatus.WasRefused;

        // No application in force was found above, so entries still under this ID have lapsed.
        // Removing them keeps one entry per character.
        clan.Applications.RemoveAll(lapsed => lapsed.CharacterID == character.ID);
        clan.Applications.Add(new() { CharacterID = character.ID });
        foreach (var officer in clan.Members.Where(member => member.ClanRank >= ClanRole.SUB_MASTER))
            officer.Send(new GotRequestJoinClan());
        return SUCCESS;
    }

    /// <summary>
    /// A siege shuts the clan whatever room it has. Newcomers who fill the last place exactly still
    /// fit.
    /// </summary>
    static int CheckRoom(Clan clan, int newcomers) =>
        clan.IsInSiege ? CANNOT_CLAN_ACTIVITY_CASTLE_BATTLE : newcomers > clan.FreePlaces ? ClanStatus.IsFull : SUCCESS;

    /// <summary>All of those named must have an open application.</summary>
    static int Decide(Player player, List<long> ids, Func<Clan, List<Character>, int> decide) =>
        player.InClanAs(ClanRole.SUB_MASTER, clan =>
        {
            // The set drops duplicates, so an ID named twice counts once in the comparison below.
            // If three are named and only two have applied, none is decided, and an empty list is
            // refused as well.
            var named = ids.ToHashSet();
            // A list of its own, so that the decision can go through it while the clan's members
            // and applications change.
            var applicants = clan.Applicants.Where(applicant => named.Contains(applicant.ID)).ToList();
            return named.Count == 0 || applicants.Count < named.Count ? ClanStatus.NoApplication : decide(clan, applicants);
        });

    static int Part(Clan clan, Character member, bool wasExpelled)
    {
        var parting = member.State<Parting>();
        // Written before the removal, so that whatever runs on leaving already finds it. It
        // belongs to the character, not the player, so members who are offline can be expelled and
        // still have to wait.
        parting.WasExpelled = wasExpelled;
        parting.WaitsUntil = member.Server.Now + (wasExpelled ? WaitAfterExpulsion : WaitAfterLeaving).TotalSeconds;
        clan.Remove(member);
        if (wasExpelled && member.Player is { } player)
            player.ShowToast("Clan_Expelled_F", clan.Name);
        return SUCCESS;
    }

    /// <summary>How a character left its last clan.</summary>
    sealed class Parting() : CharacterState("clanParting")
    {
        /// <summary>
        /// In seconds of the server's clock. It starts at 0, which means no wait for those who
        /// never left a clan.
        /// </summary>
        public double WaitsUntil { get; set; }

        public bool WasExpelled { get; set; }
    }

    sealed class Invitations
    {
        /// <summary>
        /// Clans whose officers have invited this character. As a set it holds a clan once however
        /// often it invites, and Join takes the ID out again.
        /// </summary>
        public HashSet<long> ClanIDs { get; } = [];
    }
}
