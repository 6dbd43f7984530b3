namespace Orvane;

// Making and editing a party, inviting into it, and waiting to be let into one.
public sealed partial class MyPlayer
{
    /// <summary>Stands for a party's id when the player has asked all that the finder lists.</summary>
    const long AnyParty = -1;

    const float PartyRequestSeconds = 10;

    /// <summary>The running timer of each request to join, by the party's id.</summary>
    readonly Dictionary<long, long> _partyRequestMap = [];

    /// <summary>The party as the last edit that was sent asks for it.</summary>
    TParty? _editedParty;

    /// <param name="callback">Gets a refusal too.</param>
    public void PartyCreate(bool edit, TParty party, Action<PartyCreate.Result>? callback)
    {
        if (PartyRule.CheckJob() && CheckPartyName(party.name))
            Ask(new PartyCreate { edit = edit, party = party }, callback, AskOptions.AnyStatus | AskOptions.OneAtATime);
    }

    /// <inheritdoc cref="PartyCreate"/>
    /// <returns>Whether it was sent.</returns>
    public bool PartyEdit(
        string name, int maxPlayer, int minLevel, int targetMapid, int targetMapMinLevel, int targetMapMaxLevel, string? secret,
        Action<PartyEdit.Result>? callback)
    {
        if (!HasParty() || !CheckPartyName(name))
            return false;
        var request = new PartyEdit
        {
            name = name,
            max_player_count = maxPlayer,
            min_level = minLevel,
            objective_map_id = targetMapid,
            objective_min_level = targetMapMinLevel,
            objective_max_level = targetMapMaxLevel,
            secret = secret ?? "",
        };
        Ask(request, callback, AskOptions.AnyStatus | AskOptions.NoOverlay);
        return true;
    }

    /// <summary>Sends the party's settings as they are, but for what <paramref name="change"/> does to a copy of them.</summary>
    public void EditParty(Action<TParty> change, Action? onAccepted = null)
    {
        if (gs_tparty == null)
            return;

        // An edit carries all the settings, so it builds on one that is still under way, or it would undo that.
        bool isUnderWay = this.IsAsking<PartyEdit>() && _editedParty?.id == gs_tparty.id;
        var party = WireCodec.Clone(isUnderWay ? _editedParty! : gs_tparty);
        change(party);
        bool isSent = PartyEdit(
            party.name, party.max_player_count, party.min_level, (int)party.objective_map_id, party.objective_min_level,
            party.objective_max_level, party.secret, reply =>
            {
                if (Shell.HandleCommonStatus(reply.status))
                    onAccepted?.Invoke();
            });
        if (isSent)
            _editedParty = party;
    }

    /// <summary>Without a party, one is made first.</summary>
    public void PartyInvite(string playerName) => SendInvitation(new InviteParty { playerName = playerName });

    /// <inheritdoc cref="PartyInvite(string)"/>
    /// <param name="job">The invitee's.</param>
    public void PartyInvite(long playerID, int job)
    {
        if (PartyRule.CheckJob(job))
            SendInvitation(new InviteParty { playerID = playerID });
    }

    /// <summary>Creates a party that is open to all, under a name that is drawn.</summary>
    /// <param name="clanID">For a party of one clan.</param>
    public void FoundParty(long clanID = 0, Action? onFounded = null)
    {
        var party = new TParty
        {
            name = ResourceManager.Get().GetRandomPartyName(),
            min_level = Constants.MIN_PARTY_LEVEL,
            max_player_count = Constants.MAX_PARTY_PLAYER_COUNT,
            clan_id = clanID,
        };
        PartyCreate(edit: false, party, reply =>
        {
            if (Shell.HandleCommonStatus(reply.status))
                onFounded?.Invoke();
        });
    }

    public void PartyInviteAll(IEnumerable<TPlayerStub> players)
    {
        var request = new InvitePartyAll();
        request.playerIDs.AddRange(players.Select(player => player.id));
        Ask(request, options: AskOptions.NoOverlay | AskOptions.Alert | AskOptions.ShowSuccess | AskOptions.Once);
    }

    /// <summary>A master who says no says nothing, so a request that has brought no party in time counts as refused.</summary>
    public void RequestParty(TParty party) => AwaitAdmission(party.id, "RejectParty_F".L(party.name));

    /// <inheritdoc cref="RequestParty"/>
    public void RequestAllParty() => AwaitAdmission(AnyParty, "RejectAllParty".L());

    public void ClearPartyRequests()
    {
        CoroutineManager.Stop([.. _partyRequestMap.Values]);
        _partyRequestMap.Clear();
    }

    static bool CheckPartyName(string name)
    {
        string trimmed = name.Trim();
        string? refusal =
            BadWordFilter.ContainsBadWord(BadWordFilter.Type.ALL, trimmed) || ProfanityFilter.GetOffending(trimmed).Count > 0
                ? "AlertContainsBadWord".L()
            : ValidNameFilter.ContainsInvalidWord(name, permitWhitespace: true)
                ? StatusCode.L(StatusCode.NAME_CONTAINS_WRONG_CHARACTER)
            : null;
        if (refusal != null)
            Shell.ShowAlert(Popup_Alert.Type.OK, refusal);
        return refusal == null;
    }

    [OnPacket]
    static void HandlePacket_InvitePartyResult(InviteParty.Result result)
    {
        bool isInviting = Shell.GetPopup<Popup_PartyInvite>() != null;
        if (Shell.GetPopup<Popup_PlayerInfo>() != null && StatusCode.L(result.status) != "")
            Shell.HandleCommonStatusAsPopup(result.status);
        else if (!isInviting)
            AcceptOrShowRefusal(result);
        else if (Shell.HandleCommonStatus(result.status))
            Shell.PlaySE(PartyInviteSound);
    }

    void SendInvitation(InviteParty invitation)
    {
        if (HasParty())
            Send(invitation);
        else
            FoundParty(onFounded: () => Send(invitation));
    }

    void AwaitAdmission(long partyID, string refusal)
    {
        if (!_partyRequestMap.ContainsKey(partyID))
            _partyRequestMap[partyID] = CoroutineManager.WaitForSeconds(GiveUp, PartyRequestSeconds);

        void GiveUp()
        {
            _partyRequestMap.Remove(partyID);
            Shell.GetPopup<Popup_JoinParty>()?.ResetButtonTextByPartyID(partyID);
            if (!HasParty())
                Shell.ShowRefusal(refusal);
        }
    }
}
