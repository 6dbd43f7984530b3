/*
 * Fills the player popups with sample people so that they can be shown without a server. Prepare
 * logs a sample player in or registers answers to requests, and Fill then initialises the popup.
 * That order matters, as the menu and the cell read MyPlayer while they are being filled.
 */
namespace Orvane;

sealed class Popup_PlayerMenuSample : Sample<Popup_PlayerMenu>
{
    public override void Prepare() => SamplePlayer.LogIn();

    /// <summary>
    /// There is no pointer position here, so the canvas point places the menu.
    /// </summary>
    protected override void Fill(Popup_PlayerMenu menu) =>
        menu.Initialize(SamplePeople.One(0), null, new(-110, 200), showRequestPVP: true, showFollow: true);
}

sealed class Popup_SelectPlayerSample : Sample<Popup_SelectPlayer>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Answer((GetFriends _) => SamplePeople.Friends(9));
    }

    protected override void Fill(Popup_SelectPlayer picker) => picker.Initialize(static _ => { });
}

sealed class Popup_SearchPlayersSample : Sample<Popup_SearchPlayers>
{
    public override void Prepare() => Answer((SearchPlayers _) =>
    {
        var found = new SearchPlayers.Result();
        // A search replies with stubs, so the few fields they carry are copied from the full
        // sample players.
        found.players.AddRange(SamplePeople.Some(7).Select(static player => player.@public!).Select(static known =>
            new TPlayerStub { name = known.name, level = known.level, job = known.job, attackPower = known.totalAttackPower }));
        return found;
    });

    protected override void Fill(Popup_SearchPlayers chooser) =>
        chooser.Initialize("PlayerMenu_Invite".L(), "Popup_Friends_Invite".L(), static (_, _) => { });
}

sealed class Popup_NearPlayersSample : SceneSample<Popup_NearPlayers>
{
    public override void Prepare()
    {
        base.Prepare();
        var present = Room.Get()!.troom.players;
        // Leaves oneself as the only person present. The popup lists oneself unless told
        // otherwise, at 0 / 32 + 1 = 1 metre.
        present.Clear();
        present.Add(MyPlayer.Get()!.gs_tplayer!);
    }
}

sealed class Popup_NearPlayers_CellSample : Sample<Popup_NearPlayers_Cell>
{
    public override void Prepare() => SamplePlayer.LogIn();

    /// <summary>
    /// Without a parent, closing and refreshing the list do nothing. The 4 metres show only if the
    /// scene has a unit for this player; otherwise the cell reads 0 m.
    /// </summary>
    protected override void Fill(Popup_NearPlayers_Cell cell) => cell.Initialize(null, (4, SamplePeople.One(1)));
}
