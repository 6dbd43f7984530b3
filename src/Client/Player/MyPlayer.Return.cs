namespace Orvane;

// The same character logs in once more: after a lost connection, or on another server.
public sealed partial class MyPlayer
{
    /// <summary>
    /// The one place for what a return ends and what the server has to be told again. The login replaces what it brings, and all
    /// else is kept, so that whoever holds the model or a part of it need not know.
    /// </summary>
    public void TakeUpAgain(LoginResult login)
    {
        // These ended on the server with the old connection. A party that goes on is told of right after the login.
        ClearPartyRequests();
        gs_tparty = null;
        _unitDead = null;

        // A login is complete: what it leaves out is gone.
        gs_tplayer = null;
        _tempTPlayerClan = null;
        _tpetNominees.Clear();
        SetLoginResult(login);
        if (gs_tClan != null && gs_tClan.id != gs_tplayer?.@public?.clanID)
            gs_tClan = null;

        castleBattle.RequestCastleBattleSchedule();
        castleBattle.RequestCastleOfClan(false);
        Shell.ReserveUpdateCastleAgain();
        if (Panel_Tutorials.Instance is { currentTutorial: { } guide } && Panel_Tutorials.IsRunning)
            quest.SendSetQuestStart(guide.id);
    }
}
