/*
 * Sets up the clan screens with made-up data so that each can be shown without a server. Prepare
 * logs a sample player in and registers an answer for each request type that the screens send;
 * Fill then calls the screen's own methods to bring it to the wanted state. Samples of members
 * derive from ClanSample, those of a player without a clan from Popup_Clan_NotJoinedSample. A
 * subclass that overrides Prepare must call the base first, or it has neither login nor answers.
 */
namespace Orvane;

/// <summary>A screen that the master of the sample clan sees.</summary>
abstract class ClanSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    public override void Prepare()
    {
        SampleClans.LogIn();
        // The answers are lambdas, so the sample data is asked for at each request and not once at
        // login.
        Answer((GetClanTotalMembers _) => SampleClans.Members());
        Answer((GetClanInfo _) => new GetClanInfo.Result { clan = SampleClans.Own() });
        Answer((SearchClans _) => SampleClans.Found());
        Answer((GetGoldenMedalRank _) => SampleClans.Medals());
    }
}

sealed class Popup_ClanSample : ClanSample<Popup_Clan>;

sealed class Popup_Clan_MembersSample : ClanSample<Popup_Clan>
{
    protected override void Fill(Popup_Clan screen) => screen.tabManager.SetCurrentIndex(1);
}

sealed class Scene_Clan_Tab_MainSample : ClanSample<Scene_Clan_Tab_Main>;

sealed class Scene_Clan_Tab_MembersSample : ClanSample<Scene_Clan_Tab_Members>
{
    protected override void Fill(Scene_Clan_Tab_Members tab) => tab.Initialize();
}

sealed class Popup_Clan_NotifySample : ClanSample<Popup_Clan_Notify>
{
    protected override void Fill(Popup_Clan_Notify screen) => screen.AttendanceComplete(12);
}

sealed class Popup_ClanAppointmentSample : ClanSample<Popup_ClanAppointment>
{
    protected override void Fill(Popup_ClanAppointment screen) => screen.Initialize(null, SamplePeople.One(1).id);
}

sealed class Popup_Clan_Member_InfoSample : ClanSample<Popup_Clan_Member_Info>
{
    protected override void Fill(Popup_Clan_Member_Info screen) => screen.Initialize(SamplePeople.One(1), isMaster: true, null);
}

sealed class Popup_Clan_AdminSample : ClanSample<Popup_Clan_Admin>
{
    protected override void Fill(Popup_Clan_Admin screen) => screen.Initialize(SampleClans.Own(), null);
}

sealed class Popup_Clan_JoinRequestsSample : ClanSample<Popup_Clan_JoinRequests>
{
    protected override void Fill(Popup_Clan_JoinRequests screen) => screen.Initialize();
}

sealed class Popup_ClanEmblemSample : ClanSample<Popup_ClanEmblem>
{
    protected override void Fill(Popup_ClanEmblem screen) => screen.Initialize(SampleClans.Own());
}

/// <summary>
/// Derives from Sample and not ClanSample, since that one would log in the master of a clan. It is
/// left unsealed because the create and search samples share its answers.
/// </summary>
class Popup_Clan_NotJoinedSample : Sample<Popup_Clan_NotJoined>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        // The status tells the screen that the player is in no clan; the reply carries no clan.
        Answer((GetClan _) => new GetClanResult { status = StatusCode.NOT_JOINED_CLAN });
        Answer((GetMyClanShopInfo _) => new GetMyClanShopInfo.Result());
        Answer((SearchClans _) => SampleClans.Found());
    }
}

sealed class Popup_Clan_NotJoined_CreateSample : Popup_Clan_NotJoinedSample
{
    protected override void Fill(Popup_Clan_NotJoined screen) => screen.OnOpenCreateClan();
}

sealed class Popup_Clan_NotJoined_SearchSample : Popup_Clan_NotJoinedSample
{
    protected override void Fill(Popup_Clan_NotJoined screen) => screen.OnOpenSearchClan();
}

sealed class ClanRowSample : Sample<ClanRow>
{
    protected override void Fill(ClanRow row)
    {
        // The row stands alone here, with no list around it to give it a width.
        row.Object.Box.Width = 320;
        row.Show(SampleClans.Stub(0));
    }
}

sealed class Popup_Clan_RankingsSample : ClanSample<Popup_Clan>
{
    protected override void Fill(Popup_Clan screen) => screen.tabManager.SetCurrentIndex(2);
}

sealed class Popup_Clan_MedalsSample : ClanSample<Popup_Clan>
{
    protected override void Fill(Popup_Clan screen)
    {
        // The outer tab is chosen first, then the medal tab inside the rankings page.
        screen.tabManager.SetCurrentIndex(2);
        screen.pageRank.tab.SetCurrentIndex(Scene_Clan_Tab_Rankings.TAB_GOLDEN_MEDAL);
    }
}

sealed class Popup_Clan_MissionsSample : ClanSample<Popup_Clan>
{
    protected override void Fill(Popup_Clan screen)
    {
        // The missions are put into the player before the tab opens, so that it finds them there.
        // MyPlayer.Get() is not null because Prepare has logged in.
        MyPlayer.Get()!.SetAchievements(SampleClans.Missions());
        screen.tabManager.SetCurrentIndex(4);
    }
}

sealed class Scene_Clan_Tab_RankingsSample : ClanSample<Scene_Clan_Tab_Rankings>;

sealed class Scene_Clan_Tab_Rankings_Cell_MedalSample : Sample<Scene_Clan_Tab_Rankings_Cell_Medal>
{
    protected override void Fill(Scene_Clan_Tab_Rankings_Cell_Medal row)
    {
        row.Object.Box.Width = 320;
        // A rank of -1 is below 1, the lowest that ClanTexts.Rank writes as a number.
        row.RefreshCell(SampleClans.Medals().players[0], rank: -1);
    }
}

sealed class Scene_Clan_Tab_AchievementsSample : ClanSample<Scene_Clan_Tab_Achievements>;

sealed class Scene_Clan_Tab_Achievements_CellSample : ClanSample<Scene_Clan_Tab_Achievements_Cell>
{
    protected override void Fill(Scene_Clan_Tab_Achievements_Cell row)
    {
        row.Object.Box.Width = SuperLayoutElement.landscape ? 640 : 320;
        row.RefreshCell(SampleClans.Missions()[0]);
    }
}

sealed class Popup_ClanRankRewardSample : Sample<Popup_ClanRankReward>;

sealed class Popup_ClanInfoSample : ClanSample<Popup_ClanInfo>
{
    public override float Seconds => 1;

    protected override void Fill(Popup_ClanInfo screen) => screen.Initialize(SampleClans.Own().id);
}

sealed class Popup_ClanHistorySample : ClanSample<Popup_ClanHistory>
{
    public override void Prepare()
    {
        base.Prepare();
        // One history entry is made for each kind, in this order; 7 and 4 come twice with
        // different players and times.
        int[] kinds = [7, 6, 4, 2, 7, 5, 4, 1];
        var page = new GetClanHistories.Result();
        // Entries run from newest to oldest, 20 hours apart: index 0 is now, index 7 is 140 hours
        // ago. A role change needs a role in param1, the other kinds get a plain 2.
        page.histories.AddRange(kinds.Select((kind, index) => new TClanHistory
        {
            type = kind,
            playerName = SamplePeople.One(index).@public!.name,
            param1 = kind == Constants.ClanHistoryType.MEMBER_ROLE_CHANGED ? ClanRole.FIRST_GRADE : 2,
            createdAt = (long)GameTime.Get().NowSeconds - index * 20 * TimeSpan.SecondsPerHour,
        }));
        // The page is built once, so repeated requests get the same object.
        Answer((GetClanHistories _) => page);
    }
}
