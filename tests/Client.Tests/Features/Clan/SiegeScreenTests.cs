/*
 * Covers the screens of a castle siege: timed notices, the result, the master's command panel and
 * the choice of a portal. Notices are shown with a duration in seconds and a server time, and the
 * tests let time pass to see them go. The other tests set the player's clan or the siege sample
 * first, because the screens take from it what they offer.
 */
using static Orvane.Popup_CastleBattle_Notice;

namespace Orvane.Tests;

public sealed class SiegeScreenTests : ScreenTest
{
    /// <summary>
    /// Own has to match the id of the clan that SampleClans.Own gives the player.
    /// </summary>
    const int Own = 7, Stranger = 3;

    /// <summary>
    /// BEGIN rounds minutes up, so 61 seconds read as 2 min and 60 as 1. COUNTDOWN runs for 60
    /// seconds from the given time and rounds down: 10.4 seconds in, 49.6 are left and 00:49 is
    /// shown. After 90 it stays at 00:00.
    /// </summary>
    [Theory]
    [InlineData(NoticeType.BEGIN, 61, "The siege begins in 2 min")]
    [InlineData(NoticeType.BEGIN, 60, "The siege begins in 1 min")]
    [InlineData(NoticeType.COUNTDOWN, -10.4, "00:49")]
    [InlineData(NoticeType.COUNTDOWN, -90, "00:00")]
    public void ANoticeTellsTheTimeAndGoes(NoticeType type, double secondsFromNow, string text)
    {
        Show(type, 2, GameTime.Get().NowSeconds + secondsFromNow);
        WaitFor(text);
        Pass(2);
        Assert.False(Sees(text));
    }

    [Fact]
    public void ANoticeWithoutATimeGoesAtOnceAndANewerOneTakesThePlaceOfItsKind()
    {
        Show(NoticeType.BATTLE, 0, 0);
        Frames(2);
        Assert.Null(Shell.GetPopup<Popup_CastleBattle_Notice>());

        double now = GameTime.Get().NowSeconds;
        Show(NoticeType.COUNTDOWN, 60, now - 30);
        Show(NoticeType.COUNTDOWN, 60, now);
        Show(NoticeType.DESTRUCTION, 60, 0);
        Frames(3);
        // The earlier countdown would stand near 00:30, so a single text of this form shows that
        // the newer replaced it, while the notice of another kind stays beside it.
        Assert.Single(Texts, text => text.StartsWith("00:"));
        Assert.True(Sees("The crownstone is being taken!"));
    }

    /// <summary>
    /// The owner is the clan that held the castle before the battle. A player without a clan, given
    /// as 0, reads the same as any outsider.
    /// </summary>
    [Theory]
    [InlineData(Own, Own, Own, "Your clan has kept")]
    [InlineData(Own, Stranger, Own, "belongs to your clan!")]
    [InlineData(Stranger, Stranger, Own, "has withstood the attack.")]
    [InlineData(Stranger, Own, Own, "has fallen to another clan.")]
    [InlineData(Stranger, Own, 0, "has fallen to another clan.")]
    public void TheOutcomeIsToldToEachSide(long winner, long owner, long ownClan, string text)
    {
        SampleScene.Enter();
        MyPlayer.Get()!.gs_tClan = ownClan > 0 ? SampleClans.Own() : null;
        Popup_CastleBattleRoomResult.Show(new() { win_clan_id = winner, owner_clan_id = owner });
        WaitFor(text);
    }

    [Fact]
    public void OnlyTheMasterCommandsAndOneWhoNoLongerIsFindsOut()
    {
        SampleSiege.LogIn();
        var clan = MyPlayer.Get()!.gs_tClan!;
        var panel = Build<Panel_CastleBattleButtons>("<Panel_CastleBattleButtons width='320' at='center' />");
        panel.Show();
        WaitFor("Command");
        // The master changes while the button is still on screen, so the click itself has to check
        // again and take the button away.
        clan.master_id++;
        Click("Command");
        Assert.False(Sees("Command"));
        clan.master_id--;
        panel.Show();
        Click("Command");
        WaitFor("Trebuchet");
    }

    [Fact]
    public void AnOfferIsChosenBeforeAPortalAndAskedForOnce()
    {
        SampleScene.Enter();
        SampleSiege.LogIn();
        Popup_CastleBattle_Move.Show(Popup_CastleBattle_Move.MoveType.PORTAL);
        Click("North gate");
        // No offer has been chosen yet, so a click on a gate sends nothing.
        Assert.Empty(FakeServer.Received<CastleBattlePortal>());
        Click("200");
        Click("North gate");
        // The first request is still unanswered, so this second gate must not cause another.
        Click("South gate");
        var sent = Assert.Single(FakeServer.Received<CastleBattlePortal>());
        Assert.Equal((2101, 0, 0), (sent.castle_id, sent.use_index, sent.direction));
        Reply(new CastleBattlePortal.Result());
        Assert.Null(Shell.GetPopup<Popup_CastleBattle_Move>());
    }
}
