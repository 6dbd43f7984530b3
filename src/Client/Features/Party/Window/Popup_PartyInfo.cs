/*
 * Shows the player's party and sends the master's changes to the server. Each MY_PARTY_UPDATED
 * event passes the latest record to Initialize, which redraws through RefreshInfo or closes the
 * window when the party is gone. Edits do not change _tparty here: they go through EditParty, and
 * widgets that the player changed in place are first set back to the record. Most of them are
 * refused while the party is being matched.
 */
namespace Orvane;

/// <summary>The player's party: its members, and its settings, which its master edits here.</summary>
public sealed partial class Popup_PartyInfo : UIPopup
{
    readonly PartySettingsForm form = null!;
    readonly Label txtExpBonus = null!;
    readonly SceneObject[] masterOnly = [];
    TParty? _tparty;

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    static MyPlayer Me => MyPlayer.Get()!;

    static string LeavingQuestion
    {
        get
        {
            // Being in a raid comes before being master. The penalty text is used while the room
            // is in its NORMAL state.
            if (Room.Get() is { troom: { } room } && Room.Mode.IsRaid(room.mode))
                return room.subState == Room.SubState.NORMAL ? "Alert_LeaveRaid_Penalty" : "Alert_LeaveRaid";
            return Me.IsPartyMaster() ? "Alert_LeaveParty_PartyMaster" : "Alert_LeaveParty";
        }
    }

    public void Initialize(TParty? tparty)
    {
        _tparty = tparty;
        if (tparty == null)
            Hide();
        else
            RefreshInfo();
    }

    /// <summary>Shows the party's latest record, but does not overwrite a level that is being typed.</summary>
    public void RefreshInfo()
    {
        // Other popups' callbacks and events can call this after the window has closed or before
        // it has a party.
        if (_tparty is not { } party || !IsOpen)
            return;
        Array.ForEach(masterOnly, part => part.SetActive(Me.IsPartyMaster()));
        txtExpBonus.Text = "Popup_PartyInfo_Exp_Bonus_F".L(PartyTexts.ExpBonus(party.players.Count));
        RefreshMembers(party);
        form.SetEditable(Me.IsPartyMaster());
        form.ShowName(party.name);
        form.ShowObjective(party.objective_map_id, party.objective_min_level, party.objective_max_level);
        form.ShowSecret(party.secret);
        // The field is skipped while it has the focus, as an update from another member would wipe
        // out the typing.
        if (!form.inputMinLevel.HasFocus)
            form.ShowLevel(party.min_level);
    }

    public void OnEditPartyName()
    {
        if (!PartyRule.CheckNotMatching())
            return;
        form.AskName(name =>
        {
            // The edit is a function on the party, not a finished copy, so only the name is
            // touched.
            if (PartySettingsForm.CheckName(name))
                Me.EditParty(party => party.name = name);
        });
    }

    public void OnEditPartyLevel()
    {
        if (!PartyRule.CheckNotMatching())
            return;
        form.AskLevel(text =>
        {
            // Text that is no number is dropped without an alert; a level out of range gets one
            // from CheckLevel.
            if (PartySettingsForm.ParseLevel(text) is { } level && PartySettingsForm.CheckLevel(level))
                Me.EditParty(party => party.min_level = level);
        });
    }

    /// <summary>A level typed in place is lowered to that of the lowest member.</summary>
    public void OnEndEdit()
    {
        if (_tparty is not { } shown || !IsOpen)
            return;
        // Read before ShowLevel, which overwrites the field with the recorded level.
        int? typed = form.TypedLevel;
        form.ShowLevel(shown.min_level);
        // An unchanged level stops here, before any check can raise a message. Members without
        // public data are ignored in the minimum: typing 30 with members of 25 and 40 sends 25,
        // and if no level is known the typed one is sent.
        if (typed is { } level && level != shown.min_level && PartyRule.CheckNotMatching() && PartySettingsForm.CheckLevel(level))
            Me.EditParty(party => party.min_level = Math.Min(level, party.players.Min(one => one.@public?.level) ?? level));
    }

    public void OnChangedIsPublic()
    {
        // RefreshInfo sets the tab back to the record, so the pressed value is kept first.
        // Afterwards form.IsPrivate is the recorded value, and the two differ only if the player
        // really asked for a change.
        bool isPrivate = form.IsPrivate;
        RefreshInfo();
        if (isPrivate != form.IsPrivate && PartyRule.CheckNotMatching())
            Me.EditParty(party => party.secret = isPrivate ? PartySettingsForm.DrawSecret() : "");
    }

    public void OnShowObjective()
    {
        if (Me.IsWaitMatching())
            Shell.ShowCenterLabel("Party_Matching_Do_Not_Change".L());
        else
            PartyScreens.ToggleObjective(_tparty, (_, _, _) => RefreshInfo());
    }

    public void OnAdvertiseParty()
    {
        if (PartyRule.CheckNotMatching())
            PartyScreens.ShowAdvertisement();
    }

    public void OnShowMemberBenefit() => Shell.ShowPopup<Popup_PartyBonus>().Initialize(_tparty?.players.Count ?? 0);

    public void OnShowPartyInvite()
    {
        PlayClick();
        // The second check is false without a room, so no invitation opens there.
        if (PartyRule.CheckNotMatching("Center_DoingMatching_CanNotInvitePlayer") && Room.Get()?.CanInvitePartyRoomMode() == true)
            Shell.ShowPopup<Popup_PartyInvite>().Initialize();
    }

    public void OnLeaveParty()
    {
        PlayClick();
        // Nothing is sent until the player confirms.
        Shell.ShowAlert(
            Popup_Alert.Type.OK_CANCEL, LeavingQuestion.L(), () => Ask(new PartyLeave(), _ => Hide(), AskOptions.NoOverlay))
            .SetDeed("UI_Leave");
    }

    /// <summary>Saves the master's settings, unless an edit still waits for its reply: that would be undone.</summary>
    public override void OnOK()
    {
        if (_tparty is not { } shown || !Me.IsPartyMaster() || Me.IsWaitMatching() || Me.IsAsking<PartyEdit>())
        {
            base.OnOK();
            return;
        }
        PlayClick();
        var settings = new TParty
        {
            name = shown.name,
            min_level = shown.min_level,
            max_player_count = Constants.MAX_PARTY_PLAYER_COUNT,
            secret = shown.secret,
        };
        Me.PartyCreate(edit: true, settings, reply =>
        {
            // A refused save leaves the window open.
            if (Shell.HandleCommonStatus(reply.status))
                Hide();
        });
    }

    public override void Hide()
    {
        // These two popups work on this party, so they close with it.
        Shell.HideAllPopupByType<Popup_PartyInvite>();
        Shell.HideAllPopupByType<Popup_PartyObjective>();
        base.Hide();
    }

    /// <summary>
    /// A null record, after leaving or being removed, closes the window through Initialize.
    /// </summary>
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void FollowParty() => Initialize(Me.gs_tparty);
}
