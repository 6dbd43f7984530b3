/*
 * Keeps the friends in order, fills their rows and removes them singly or all at once. The sort
 * buttons meet in SortBy, which changes the shared key and direction before a redraw; RefreshList
 * sorts by RankOf and FillFriend shows the buttons that suit _type. Removal waits for a
 * confirmation. A single one fetches the list afterwards, while CoDeleteAll spaces its requests
 * out and fetches once at the end.
 */
using System.Collections;

namespace Orvane;

// The list of friends: its order, its rows, and removing from it.
public sealed partial class Popup_Friends
{
    const float SecondsBetweenRemovals = 0.2f, SortMenuSeconds = 0.1f;

    readonly UITableView tableFriends = null!;
    readonly SortButton sort = null!;
    readonly Button btDelete = null!, btDeleteAll = null!;
    readonly Label txtFriendCount = null!;
    SortType sortType = SortType.Online;
    bool orderByDesc, showInvites = true;

    /// <summary>
    /// SetUpSort picks the menu entry by the number of the key, so this order has to match the
    /// entries there: Online is 2, the third entry.
    /// </summary>
    enum SortType { Name, Job, Online, Level, Power }

    public void Sort_Name() => SortBy(SortType.Name);

    public void Sort_Class() => SortBy(SortType.Job);

    public void Sort_Online() => SortBy(SortType.Online);

    public void Sort_Level() => SortBy(SortType.Level);

    public void Sort_Power() => SortBy(SortType.Power);

    public void SendRemoveFriend(long playerID) => Friends.SendRemoveFriend(playerID, () => SendGetFriends());

    public void OnDeleteFriend(TPlayer tplayer)
    {
        PlayClick();
        // The name is written by a player and goes into rich text, so it is escaped; otherwise
        // markup in it would be read as formatting.
        Shell.ShowQuestionOnTop(
            "Alert_DeleteFriend".L(RichText.Escape(tplayer.@public?.name ?? "")), () => SendRemoveFriend(tplayer.id))
            .SetDeed("UI_Remove");
    }

    public void OnDeleteMode()
    {
        PlayClick();
        // From any other type, the invite choice included, this goes to delete mode; leaving
        // delete mode ends in the normal type.
        _type = _type == UI_TYPE.TYPE_SELECT_DELETE ? UI_TYPE.TYPE_NORMAL : UI_TYPE.TYPE_SELECT_DELETE;
        Refresh();
    }

    public void OnDeleteAll()
    {
        PlayClick();
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_DeleteFriend_All".L(), () => CoroutineManager.Start(CoDeleteAll()))
            .SetDeed("Popup_Friends_DeleteAll", isFinal: true);
    }

    public void OnInviteToParty(TPlayer tplayer)
    {
        PlayClick();
        // Outside a room nothing is sent. A player without public data is invited as a novice.
        if (Room.Get()?.CanInvitePartyRoomMode() == true)
            MyPlayer.Get()!.PartyInvite(tplayer.id, tplayer.@public?.job ?? Job.NOVICE);
    }

    public void OnSendMessage(TPlayer tplayer)
    {
        PlayClick();
        Hide();
        PlayerActions.Whisper(tplayer);
    }

    /// <summary>It goes on when the window closes, and ends with the login.</summary>
    IEnumerator CoDeleteAll()
    {
        var friends = Friends;
        // Both lists are turned into an array before the first request, so removals that change
        // them can't disturb the loop. Friends go first, then the requests sent by this player. 30
        // friends and 5 requests make 35 steps, about 7 seconds of waiting.
        Action[] steps =
        [
            .. friends.GetFriends().Select(friend => (Action)(() => friends.SendRemoveFriend(friend.id, null))),
            .. friends.GetRequestsFromMe().Select(asked => (Action)(() => friends.SendCancelRequestFriend(asked, null))),
        ];
        // TakeWhile is lazy, so the login is checked before each step, after the previous wait.
        // Once the player has another friend object or none, the remaining steps are dropped.
        foreach (var step in steps.TakeWhile(_ => MyPlayer.Get()?.friend == friends))
        {
            ShowLoading();
            step();
            yield return Wait.Seconds(SecondsBetweenRemovals);
        }

        // The last request has an overlay of its own, which a time-out takes down too.
        HideLoading();
        // The login may also have changed during the last wait, which the loop no longer checks.
        if (MyPlayer.Get()?.friend == friends)
            friends.SendGetFriends(Finish);

        void Finish()
        {
            Reveal(null);
            // The success message depends on the fetched list: if a friend is still in it, the
            // window is only redrawn.
            if (friends.GetFriends() is [])
                Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_DeleteFriend_All_Done".L());
        }
    }

    void SetUpSort()
    {
        sort.Initialize(
            [
                new("UI_Sort_Name".L(), Sort_Name), new("UI_Sort_Job".L(), Sort_Class), new("UI_Sort_Online".L(), Sort_Online),
                new("UI_Sort_Level".L(), Sort_Level), new("UI_Sort_Power".L(), Sort_Power),
            ],
            Ease.OutSine, SortButton.SortDirection.DOWN, SortMenuSeconds, initFirst: false);
        sort.SetSelected((int)sortType);
    }

    void SortBy(SortType key)
    {
        // The same key again turns the order round, and another key starts ascending. Level
        // pressed three times after Name gives false, true, false.
        orderByDesc = key == sortType && !orderByDesc;
        sortType = key;
        Refresh();
        tableFriends.ScrollsToTop();
    }

    /// <summary>
    /// Small ranks come first while ascending. Level and power are negated to put high ones on top:
    /// level 50 ranks -50, before level 20 with -20. Novices go behind the other jobs, and friends
    /// without public data go last. Names rank by their first character only, so Anna and Alex tie
    /// and the id decides. Descending turns all of this round.
    /// </summary>
    long RankOf(TPlayer friend) => friend.@public is not { } known ? long.MaxValue : sortType switch
    {
        SortType.Name => known.name?.FirstOrDefault() ?? 0,
        SortType.Job => known.job == Job.NOVICE ? int.MaxValue : known.job,
        SortType.Online => friend.friend?.last_connected_at ?? long.MaxValue,
        SortType.Level => -known.level,
        _ => -known.totalAttackPower,
    };

    void RefreshList()
    {
        // The id settles ties, so that rows keep their places from one redraw to the next.
        var friends = Friends.GetFriends();
        friends.Sort((a, b) => (RankOf(a), a.id).CompareTo((RankOf(b), b.id)) * (orderByDesc ? -1 : 1));
        txtFriendCount.Text = "Popup_Friends_Count".L(friends.Count);
        tableFriends.Show(friends, FillFriend, keyOf: static friend => friend.id);

        bool isDeleting = _type == UI_TYPE.TYPE_SELECT_DELETE;
        btDelete.Text = (isDeleting ? "UI_Cancel" : "UI_Remove").L();
        btDeleteAll.SetActive(isDeleting);
    }

    void FillFriend(TPlayer friend, SceneObject cell)
    {
        Fill(friend, cell);
        // These are set both on and off, so a cell filled earlier under another type keeps none of
        // its buttons. Each of the three belongs to one type, so no two show together.
        cell.Find("BtsTabFriends")!.SetActive(_type == UI_TYPE.TYPE_NORMAL);
        cell.Find("Delete")!.SetActive(_type == UI_TYPE.TYPE_SELECT_DELETE);
        cell.Find("Select")!.SetActive(_type == UI_TYPE.TYPE_SELECT_INVITE);
        cell.Find("AddToParty")!.SetActive(showInvites);
        Bind(cell, "Delete", () => OnDeleteFriend(friend));
        Bind(cell, "Select", () => CloseAfter(PlayClick, () => _callback?.Invoke(friend)));
        Bind(cell, "AddToParty", () => OnInviteToParty(friend));
        Bind(cell, "Message", () => OnSendMessage(friend));
        FillSendButton(friend, cell.Get<Button>("SendFriendship")!);
    }
}
