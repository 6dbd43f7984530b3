/*
 * Packet handlers here replace or patch the stored party, then bring the follow mode, the unit's
 * group target, the chat and the listeners into line with it. Whole parties go in through
 * TakeParty, which hands back the former one so that a handler can compare or publish both. The
 * store changes at once, but steps on the unit or the follow mode may wait for the scene, and
 * further messages can arrive before they run.
 */
namespace Orvane;

// The party as the server last told it, and what its changes mean for following, targets and chat.
public sealed partial class MyPlayer
{
    public const string PartyJoinSound = "sfx_ui_party_join", PartyInviteSound = "sfx_ui_party_invite";

    /// <summary>A party message may come while a scene is loading; what needs the scene waits, and looks this often.</summary>
    const float PartyStepSeconds = 1;

    /// <summary>Null without a party. Each party message replaces it whole.</summary>
    public TParty? gs_tparty { get; set; }

    public bool HasParty() => gs_tparty != null;

    /// <summary>
    /// False without a party, since a missing id equals no player's id.
    /// </summary>
    public bool IsPartyMaster() => gs_tparty?.master_player_id == gs_id;

    public TPlayer? GetPartyMaster() => GetPartyPlayer(gs_tparty?.master_player_id ?? 0);

    public TPlayer? GetPartyPlayer(long playerID) => gs_tparty?.players.FindBy(playerID, static member => member.id);

    [OnPacket]
    void HandlePacket_PartyCreated(PartyCreated created)
    {
        if (created.party == null)
            return;
        var before = TakeParty(created.party);
        // Must follow TakeParty, because IsPartyMaster reads the stored party.
        ChangeFollowLater(IsPartyMaster() ? FollowMode.BUTTON_OFF : FollowMode.DISABLED);
        MyPlayerUnitManager.SendGroupTarget();
        Publish(GameEventType.MY_PARTY_UPDATED, before, gs_tparty);
        ChatClient.Get().ReloadData();
    }

    [OnPacket]
    void HandlePacket_PartyJoined(PartyJoined joined)
    {
        if (joined.party == null)
            return;
        var before = TakeParty(joined.party);
        WithUnit(TakePartyTarget);
        ChangeFollowLater(FollowMode.DISABLED);
        Shell.PlaySE(PartyJoinSound);
        Publish(GameEventType.MY_PARTY_UPDATED, before, gs_tparty);
        // Only somebody who had no party is moved to the party channel; a repeated join leaves the
        // chosen channel alone.
        if (before == null)
            Panel_Chat.Get()?.SetChatMessageType(ChatMessageType.PARTY, null);
        ChatClient.Get().ReloadData();
        friend.AddRecentPlayer(joined.party);
    }

    [OnPacket]
    void HandlePacket_PartyUpdated(PartyUpdated update)
    {
        // A null party is not skipped here: it clears the stored one, and the check below then
        // answers BUTTON_OFF.
        var before = TakeParty(update.party);
        if (CheckNeedToUpdateFollowModde(before, update.party, out int nextMode))
            SetFollowLater(nextMode);
        Publish(GameEventType.MY_PARTY_UPDATED, before, gs_tparty);
        if (update.party != null)
            friend.AddRecentPlayer(update.party);
    }

    [OnPacket]
    void HandlePacket_PartyLeaved(PartyLeaved left)
    {
        if (!StatusCode.IsSuccess(left.status))
            return;
        // The name is read while the party is still stored, as ForgetParty drops it. Leaving an
        // arena party shows no message.
        if (gs_tparty is { } before && !Room.Mode.IsArena(before.party_mode))
            Shell.HandleCommonStatus(left.status, StatusCode.L(left.status, before.name));
        ForgetParty();
    }

    void ForgetParty()
    {
        var before = TakeParty(null);
        ChangeFollowLater(FollowMode.BUTTON_OFF);
        WithUnitLater(static unit => unit.ClearGroupTarget());
        Publish(GameEventType.MY_PARTY_UPDATED, before);
        // From any other channel the next line would reach people for whom it is not meant.
        if (Panel_Chat.Get() is { chatMessageFilter: ChatMessageType.PARTY } chat)
            chat.SetChatMessageType(ChatMessageType.LOCAL, null);
        ChatClient.Get().ClearChatMessage(ChatMessageType.PARTY);
        ChatClient.Get().ReloadData();
    }

    [OnPacket]
    void HandlePacket_PartyEdited(PartyEdited edited)
    {
        if (!AcceptOrShowRefusal(edited))
            return;
        TakeParty(edited.party);
        Publish(GameEventType.MY_PARTY_UPDATED);
    }

    /// <summary>
    /// A change for somebody who is not in the stored party, or without a party, is dropped.
    /// </summary>
    [OnPacket]
    void HandlePacket_PartyMemberTargetChange(PartyMemberTargetChange change) =>
        GetPartyPlayer(change.player_id)?.party?.target_unit_id = change.target_unit_id;

    [OnPacket]
    void HandlePacket_SetGroupLeaderTarget(SetGroupLeaderTarget target)
    {
        if (gs_tparty == null)
            return;
        // Stored before the step is handed over, since TakePartyTarget reads it from the party
        // whenever it runs.
        gs_tparty.attack_unit_id = target.attackUnitID;
        WithUnit(unit =>
        {
            TakePartyTarget(unit);
            if (Scene_Game.GetFollow() == FollowMode.ENABLED)
                unit.StopMoveTo();
        });
    }

    /// <returns>The party before.</returns>
    TParty? TakeParty(TParty? party)
    {
        var before = gs_tparty;
        gs_tparty = party;
        // Id 0 marks a unit without a party.
        MyPlayerUnitManager.GetTUnit()?.partyID = party?.id ?? 0;
        return before;
    }

    void TakePartyTarget(MyPlayerUnit unit) => unit.SetGroupTarget(gs_tparty?.attack_unit_id ?? 0);

    /// <summary>The scene has the last word: a master gets no button, and nobody follows one who is offline.</summary>
    bool CheckNeedToUpdateFollowModde(TParty? before, TParty? after, out int nextMode)
    {
        nextMode = after == null ? FollowMode.BUTTON_OFF : FollowMode.DISABLED;
        if (after == null || before == null || Scene_Game.GetFollow() == FollowMode.BUTTON_OFF)
            return true;
        // Growth, say from 2 members to 3, ends following: the mode stays at the DISABLED set
        // above, and a change of master is not looked at.
        if (before.players.Count < after.players.Count)
        {
            Shell.PlaySE(PartyJoinSound);
            return true;
        }

        long masterID = after.master_player_id;
        // Only a role that passes to or from this player counts; a change between two others goes
        // on to the comparison of places.
        if (before.master_player_id != masterID && (before.master_player_id == gs_id || masterID == gs_id))
        {
            WithUnitLater(static unit =>
            {
                unit.ClearGroupTarget();
                unit.SendGroupTarget();
            });
            nextMode = masterID == gs_id ? FollowMode.BUTTON_OFF : FollowMode.DISABLED;
            return true;
        }

        // Looks for the present master among the former members, so that both places belong to one
        // person. A master who was not there before gives null, and the button goes.
        var was = before.players.Find(member => member.id == masterID)?.party;
        if (GetPartyMaster()?.party is not { isOnline: true } now || was == null)
        {
            nextMode = FollowMode.BUTTON_OFF;
            return true;
        }
        nextMode = Scene_Game.GetFollow();
        // The mode stays, but is set again if the master has moved: channel 1 to 2 in the same
        // room gives true, an unchanged place false.
        return (was.map_id, was.room_id, was.room_channel_id) != (now.map_id, now.room_id, now.room_channel_id);
    }

    void ChangeFollowLater(int mode)
    {
        if (Scene_Game.GetFollow() != mode)
            SetFollowLater(mode);
    }

    /// <summary>Whoever has pressed the follow button in the meantime keeps that choice, unless the button is to go.</summary>
    void SetFollowLater(int mode)
    {
        // Taken now and compared again when the step runs. If the player was not following,
        // DISABLED is waiting and the button is pressed meanwhile, false meets true and the step
        // does nothing.
        bool wasFollowing = Scene_Game.GetFollow() == FollowMode.ENABLED;
        WithUnitLater(_ =>
        {
            if (mode == FollowMode.BUTTON_OFF || wasFollowing == (Scene_Game.GetFollow() == FollowMode.ENABLED))
                Scene_Game.SetFollow(mode, verbose: false, forced: true);
        });
    }

    /// <summary>
    /// Runs the step before returning if there is a unit, so callers must have stored what it
    /// reads.
    /// </summary>
    void WithUnit(Action<MyPlayerUnit> step)
    {
        if (MyPlayerUnit.Get() is { } unit)
            step(unit);
        else
            WithUnitLater(step);
    }

    /// <summary>
    /// The unit is fetched again for the step, so it acts on the one present then, not on one from
    /// the time of the call.
    /// </summary>
    void WithUnitLater(Action<MyPlayerUnit> step) => DoIf(
        static () => Scene_Game.Get() != null && MyPlayerUnit.Get() != null, () => step(MyPlayerUnit.Get()!), PartyStepSeconds,
        PartyStepSeconds);
}
