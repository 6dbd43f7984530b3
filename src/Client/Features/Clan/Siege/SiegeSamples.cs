/*
 * Fills the siege's notices, dialogs, results and button panel with made-up data, so that each can
 * be looked at by itself. Samples that need a siege under way call SampleSiege.LogIn from Prepare,
 * and Fill then goes through the screen's ordinary initializer. The notices share one abstract
 * base and the room results another, whose sealed classes only pass on the case to draw.
 */
using static Orvane.Popup_CastleBattle_Notice;

namespace Orvane;

/// <summary>The sample player's clan fights for a castle.</summary>
static class SampleSiege
{
    public static void LogIn()
    {
        SampleCastles.LogIn(CastleBattleState.BATTLE);
        // The answer has to be in place before the castle is asked for below, and the pump comes
        // last to take in the reply.
        FakeServer.Get().Answer((RequestCastleOfClan _) =>
            new RequestCastleOfClan.Result { castle = SampleCastles.Held(CastleBattleState.BATTLE) });
        MyPlayer.Get()!.castleBattle.RequestCastleOfClan(isForced: true);
        WorldClient.Get().Pump();
    }
}

abstract class SiegeNoticeSample(NoticeType type) : Sample<Popup_CastleBattle_Notice>
{
    /// <summary>
    /// A beginning lies 290 seconds ahead, and 290 / 60 rounded up reads as 5 minutes. The others
    /// started 12.4 seconds ago, so the countdown opens with that much already gone.
    /// </summary>
    protected override void Fill(Popup_CastleBattle_Notice screen) =>
        screen.Initialize(type, 10, GameTime.Get().NowSeconds + (type == NoticeType.BEGIN ? 290 : -12.4));
}

sealed class Popup_CastleBattle_NoticeBeginSample() : SiegeNoticeSample(NoticeType.BEGIN);

sealed class Popup_CastleBattle_NoticeBattleSample() : SiegeNoticeSample(NoticeType.BATTLE);

sealed class Popup_CastleBattle_NoticeDestructionSample() : SiegeNoticeSample(NoticeType.DESTRUCTION);

sealed class Popup_CastleBattle_NoticeCountdownSample() : SiegeNoticeSample(NoticeType.COUNTDOWN);

sealed class Popup_CastleBattle_MoveSample : Sample<Popup_CastleBattle_Move>
{
    public override void Prepare() => SampleSiege.LogIn();

    protected override void Fill(Popup_CastleBattle_Move screen) => screen.Init(Popup_CastleBattle_Move.MoveType.ENTRANCE);
}

sealed class Popup_CastleBattle_MovePortalSample : Sample<Popup_CastleBattle_Move>
{
    public override void Prepare() => SampleSiege.LogIn();

    protected override void Fill(Popup_CastleBattle_Move screen)
    {
        screen.Init(Popup_CastleBattle_Move.MoveType.PORTAL);
        // Chosen after Init, so that the second tab is the one left showing.
        screen.Object.GetInChildren<UITabManager>()!.SetCurrentIndex(1);
    }
}

sealed class Popup_CastleBattleSkillSample : Sample<Popup_CastleBattleSkill>
{
    public override void Prepare() => SampleSiege.LogIn();

    protected override void Fill(Popup_CastleBattleSkill screen) => screen.Initialized();
}

abstract class SiegeRoomResultSample(long winner, long owner) : SceneSample<Popup_CastleBattleRoomResult>
{
    protected override void Fill(Popup_CastleBattleRoomResult screen)
    {
        // The clan must be on the player's model before the screen is initialized.
        MyPlayer.Get()!.gs_tClan = SampleClans.Own();
        screen.Initialize(winner, owner);
    }
}

/// <summary>
/// Winner and owner are different clans here, while the sample below gives the same clan as both.
/// </summary>
sealed class Popup_CastleBattleRoomResultSample() : SiegeRoomResultSample(winner: 7, owner: 3);

sealed class Popup_CastleBattleRoomResultLostSample() : SiegeRoomResultSample(winner: 3, owner: 3);

sealed class Popup_CastleBattleResultSample : Sample<Popup_CastleBattleResult>
{
    public override void Prepare() => SampleSiege.LogIn();

    /// <summary>
    /// The initializer takes a whole room, of which only the battle's result is filled in.
    /// </summary>
    protected override void Fill(Popup_CastleBattleResult screen) => screen.Initialize(new TRoom
    {
        castleBattleResult = new()
        {
            castleID = 2101, nextOwnerClanID = 7, nextOwnerClanName = "Lamplit", mvpUnitDataID = 102, mvpName = "Isolde",
            mvpRewardID = ItemIDs.RUBY, mvpRewardCount = 50,
        },
    });
}

sealed class Panel_CastleBattleButtonsSample : Sample<Panel_CastleBattleButtons>
{
    public override void Prepare() => SampleSiege.LogIn();

    protected override void Fill(Panel_CastleBattleButtons panel) => panel.Show();
}
