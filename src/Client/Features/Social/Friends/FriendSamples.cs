/*
 * Sets up samples of the friends window and its rows with made-up players. FriendsSample logs in,
 * adds recent players and prepares the answers to the two requests for friends and friendship
 * requests. Its Fill opens the tab given to the constructor, while the delete and select samples
 * replace Fill to put the window into another mode.
 */
using static Orvane.Popup_Friends;

namespace Orvane;

abstract class FriendsSample(TAB_TYPE tab) : Sample<Popup_Friends>
{
    public override void Prepare()
    {
        var friends = SamplePlayer.LogIn().friend;
        friends.GetRecentPlayers().AddRange([SamplePeople.One(1), .. SamplePeople.Some(3, first: 103)]);
        var requests = new GetRequestFriends.Result();
        requests.sentRequestToMe.AddRange(SamplePeople.Some(2, first: 100));
        // The friends are built anew for each request, while the other answer returns the one
        // result filled above.
        Answer((GetFriends _) => SamplePeople.Friends(100));
        Answer((GetRequestFriends _) => requests);
    }

    protected override void Fill(Popup_Friends window) => window.Object.Get<UITabManager>("tab")!.SetCurrentIndex((int)tab);
}

sealed class Popup_FriendsSample() : FriendsSample(TAB_TYPE.TAB_FRIENDS);

sealed class Popup_Friends_RequestsSample() : FriendsSample(TAB_TYPE.TAB_FOLLOWERS);

sealed class Popup_Friends_AddSample() : FriendsSample(TAB_TYPE.TAB_ADD);

sealed class Popup_Friends_DeleteSample() : FriendsSample(TAB_TYPE.TAB_FRIENDS)
{
    /// <summary>
    /// OnDeleteMode is a toggle: one call from the normal type enters delete mode, and a second
    /// would leave it.
    /// </summary>
    protected override void Fill(Popup_Friends window) => window.OnDeleteMode();
}

sealed class Popup_Friends_SelectSample() : FriendsSample(TAB_TYPE.TAB_FRIENDS)
{
    protected override void Fill(Popup_Friends window) => window.Initialize(showInvites: false, UI_TYPE.TYPE_SELECT_INVITE, null);
}

sealed class Popup_Friends_RowSample : Sample<Popup_Friends_Row>
{
    protected override void Fill(Popup_Friends_Row row)
    {
        // The width is set before Initialize, so the row is filled at its final 320.
        row.Object.Box.Width = 320;
        row.Initialize(SamplePeople.AsFriend(SamplePeople.One(0), 0));
    }
}

sealed class Popup_Friends_FriendshipShop_RowSample : Sample<Popup_Friends_FriendshipShop_Row>
{
    const int Apple = 31002;

    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Friends_FriendshipShop_Row row)
    {
        row.Object.Box.Width = 320;
        row.Initialize(ResourceItem.Get(Apple)!);
    }
}
