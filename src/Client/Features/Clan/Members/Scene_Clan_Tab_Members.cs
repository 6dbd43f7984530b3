/*
 * Lists the clan's members in a chosen order, with buttons to whisper, befriend, appoint and
 * expel. RequestUpdate loads them into _clanMembers, and Refresh draws that list sorted by
 * `order`, which the sort buttons change. Appointments come back through RefreshMemberRole, which
 * edits the held records in place, while a successful expulsion makes the parent window reload the
 * clan. Clan updates fetch the list anew.
 */
namespace Orvane;

/// <summary>The clan window's list of members. The master appoints and expels from here.</summary>
public sealed class Scene_Clan_Tab_Members : EventBehaviour
{
    readonly UITableView table = null!;

    /// <summary>In the order of <see cref="MemberOrder.Key"/>.</summary>
    readonly List<Button> sortButtons = [];

    readonly MemberOrder order = new();
    /// <summary>
    /// Null means not loaded yet, which is not the same as an empty list: Initialize requests only
    /// on null.
    /// </summary>
    List<TPlayer>? _clanMembers;

    Popup_Clan? parent => Object.GetInParents<Popup_Clan>();

    public void Initialize()
    {
        if (_clanMembers == null)
            RequestUpdate();
        else
            Refresh();
    }

    public void RequestUpdate(AskOptions options = AskOptions.None)
    {
        if (MyPlayer.Get()?.gs_tClan is not { } clan)
            return;
        Ask(new GetClanTotalMembers { clan_id = clan.id }, reply =>
        {
            _clanMembers = reply.members;
            // The list is stored at once, but redrawn only after release, so a row doesn't change
            // under the pointer.
            this.WaitForRelease(Refresh);
        }, options | AskOptions.EveryReply);
    }

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        if (!IsActive)
            return;
        foreach (var (index, button) in sortButtons.Index())
        {
            // The button's position is cast to the key, so button 0 sorts by Level and button 3 by
            // Connection.
            var key = (MemberOrder.Key)index;
            button.Chosen = key == order.Leading;
            button.Object.Find("up")!.SetActive(order.IsAscending(key));
            button.Object.Find("down")!.SetActive(!order.IsAscending(key));
        }
        // Order yields a new sequence and leaves _clanMembers as the reply gave it.
        if (_clanMembers != null && MyPlayer.Get()?.gs_tClan != null)
            table.Show([.. _clanMembers.Order(order)], Fill, ShowProfile, keyOf: static member => member.id);
    }

    public void ResetTableRowPosition() => table.ScrollsToTop();

    /// <summary>Applies what an appointment changed, without waiting for the clan's record.</summary>
    public void RefreshMemberRole(List<TClanRoleInfo> infos)
    {
        if (_clanMembers == null || MyPlayer.Get()?.gs_tClan is not { } clan)
            return;
        // Matches by player ID: an entry for a player not in the list is dropped, and members
        // without an entry keep their role.
        var changes = _clanMembers.Join(infos, one => one.id, info => info.player_id, (one, info) => (one, info.role));
        foreach (var (member, role) in changes)
        {
            // Skipped for a member without a clan record, yet the clan's own fields below are
            // still updated.
            member.clan?.role = role;
            if (role == ClanRole.SUB_MASTER)
                clan.sub_master_id = member.id;
            if (role != ClanRole.MASTER)
                continue;
            clan.master_id = member.id;
            // An absent or empty name leaves the master's known name in place.
            if (member.@public?.name is { Length: > 0 } name)
                clan.master_name = name;
        }

        // The window's other panels are redrawn only for SUB_MASTER and above, the roles that
        // changed the clan's record here. The test relies on higher roles having higher numbers.
        if (infos.Exists(info => info.role >= ClanRole.SUB_MASTER))
        {
            parent?.RefreshPanelMyClan();
            parent?.pageLobby.Refresh();
        }
        Refresh();
    }

    public void OnKick(TPlayer member) => Shell.ShowQuestionOnTop(
        "Alert_BanMember".L(RichText.Escape(member.@public?.name ?? "")),
        () => Ask(new BanClanMember { playerID = member.id }, ShowKickResult, AskOptions.AnyStatus))
        .SetDeed("Clan_Member_Expel");

    public void OnAppointment(long playerID) => Shell.ShowPopup<Popup_ClanAppointment>().Initialize(parent, playerID);

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (index, button) in sortButtons.Index())
            button.Click = () => SortBy((MemberOrder.Key)index);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        ResetTableRowPosition();
    }

    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    void FollowClan()
    {
        // The reply with the first list may have been lost with the connection.
        if (_clanMembers != null || IsActive)
            RequestUpdate(AskOptions.NoOverlay);
    }

    void OnGradeInfo() => Popup_Clan.OnGradeInfo();

    void SortBy(MemberOrder.Key key)
    {
        Shell.PlayClick();
        // Choosing a key also turns its direction. No key starts as ascending, so the first tap on
        // Level puts the lowest level on top and the second the highest.
        order.Choose(key);
        Refresh();
        ResetTableRowPosition();
    }

    void Fill(TPlayer member, SceneObject cell)
    {
        var me = MyPlayer.Get()!;
        var standing = member.clan ?? new();
        bool isOther = member.id != me.gs_id;
        // A last_connected_at of -1 marks a member who is online; other values are times in
        // milliseconds. MemberOrder ranks -1 as the latest time, which puts online members first
        // in the starting order.
        bool isOnline = standing.last_connected_at == -1;
        cell.Get<Thumb>("Thumb")!.ShowJobAndLevel(member);
        cell.Get<Label>("txtName")!.Text = member.@public?.name ?? "";
        cell.Get<Label>("txtDesc")!.Text = ClanTexts.RoleOf(member);
        cell.Get<Label>("txtWeekScore")!.Text = standing.week_score.ToMoneyNum();
        cell.Get<Label>("txtScore")!.Text = standing.score.ToMoneyNum();
        var login = cell.Get<Label>("txtLogin")!;
        login.Text = isOnline ? "UI_Online".L()
            : GameTimeUtility.SpanToNowMilliseconds(standing.last_connected_at, noNegative: true).ToString8().TrimEnd();
        login.Ink = isOnline ? "good" : "quiet";

        Bind("btWhisper", isOther, () => PlayerActions.Whisper(member));
        // RefreshIfAlive redraws the row after the request, so that Interactable follows the new
        // answer of CanRequestFriend.
        Bind("btAddFriend", isOther, () => me.friend.SendRequestFriend(member, RefreshIfAlive))
            .Interactable = me.friend.CanRequestFriend(member.id);
        // Appointing and expelling show only to the master, and not on the master's own row.
        Bind("btAppointment", isOther && me.gs_clanRole == ClanRole.MASTER, () => OnAppointment(member.id));
        Bind("btKick", isOther && me.gs_clanRole == ClanRole.MASTER, () => OnKick(member));

        // The action captures the cell's member, so it has to be set again on each fill, or a cell
        // given to another member would act on the former one.
        Button Bind(string name, bool isShown, Action action)
        {
            var button = cell.Get<Button>(name)!;
            button.SetActive(isShown);
            button.Click = () => Shell.Click(action);
            return button;
        }
    }

    /// <summary>There too the member can be asked for friendship.</summary>
    void ShowProfile(TPlayer member) => Popup_PlayerInfo.Show(member.id).SetOnClose(RefreshIfAlive);

    /// <summary>
    /// The callbacks can arrive after the tab has been destroyed, for instance when a profile
    /// closes later than the clan window.
    /// </summary>
    void RefreshIfAlive()
    {
        if (this.Exists())
            Refresh();
    }

    void ShowKickResult(BanClanMember.Result reply)
    {
        if (StatusCode.IsSuccess(reply.status))
            parent?.RequestUpdate();
        // This refusal has an alert of its own with the server's message, escaped for rich text.
        // Other statuses, success included, go to the common handler.
        if (reply.status == StatusCode.FAILED_KICK_CLAN_MEMBER)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_Title_Failed_Kick_ClanMember".L(),
                $"{"Alert_Desc_Failed_Kick_ClanMember".L()}\n{RichText.Escape(reply.message)}");
        }
        else
        {
            Shell.HandleCommonStatus(reply.status);
        }
    }
}
