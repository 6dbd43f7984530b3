/*
 * Sets up example states of the clan battle screens. The waiting samples share a base whose
 * Prepare joins a sample party, gives it the clan battle mode and makes its first player ready;
 * their Fill then hands over that party or one of its players. The result samples differ in the
 * winning team and in the bonus that comes with it.
 */
namespace Orvane;

abstract class ClanBattleSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    /// <summary>
    /// Has a value once Prepare has joined the party, so read it from Fill and not earlier.
    /// </summary>
    protected static TParty Party => MyPlayer.Get()!.gs_tparty!;

    public override void Prepare()
    {
        var party = SampleParties.Join();
        party.party_mode = Room.Mode.CLAN_BATTLE;
        party.players[0].party!.ready = true;
    }
}

sealed class Popup_ClanBattle_WaitingSample : ClanBattleSample<Popup_ClanBattle_Waiting>
{
    protected override void Fill(Popup_ClanBattle_Waiting screen) => screen.Initialize(Party);
}

sealed class Popup_ClanBattle_WaitingKickSample : ClanBattleSample<Popup_ClanBattle_Waiting>
{
    protected override void Fill(Popup_ClanBattle_Waiting screen)
    {
        // The order counts: Initialize closes the inner menu, OnShowKick opens it, and a press on
        // a cell marks a member for kicking only while it is open.
        screen.Initialize(Party);
        screen.OnShowKick();
        screen.Object.GetAllInChildren<ClanBattleMemberCell>()[1].Press();
    }
}

sealed class ClanBattleMemberCellSample : ClanBattleSample<ClanBattleMemberCell>
{
    protected override void Fill(ClanBattleMemberCell cell) => cell.Show(Party.players[0], isLeader: true);
}

abstract class ClanBattleResultSample(int winner) : SceneSample<Popup_ClanBattleResult>
{
    protected override void Fill(Popup_ClanBattleResult screen)
    {
        // Puts the player in the red team, which the screen compares with winTeam: RED makes a win
        // with a bonus of 20, BLUE a loss whose bonus of 0 drops out of the rewards.
        MyPlayerUnit.Get()!.gs_tunit!.teamTag = TeamCode.RED;
        screen.Initialize(new()
        {
            winTeam = winner,
            clanBattleResult = new()
            {
                itemDataID = 400601, itemCount = 2, clanContribution = 30, clanGoldenMedal = 3,
                bonusContribution = winner == TeamCode.RED ? 20 : 0,
            },
        });
    }
}

sealed class Popup_ClanBattleResultSample() : ClanBattleResultSample(TeamCode.RED);

sealed class Popup_ClanBattleResultLostSample() : ClanBattleResultSample(TeamCode.BLUE);
