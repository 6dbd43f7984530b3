namespace Orvane;

// The same character logs in once more: after a lost connection, or on another server.
public sealed partial class MyPlayer
{
    /// <summary>What was under way before the return; null once the field stands.</summary>
    Interruption? interruption;

    /// <summary>The login of a moment ago was no new one for the player.</summary>
    public bool IsReturning => interruption != null;

    /// <summary>
    /// The one place for what a return ends and what the server has to be told again. The login replaces what it brings, and all
    /// else is kept, so that whoever holds the model or a part of it need not know.
    /// </summary>
    /// <param name="wasCutOff">The connection was lost, and the player has not asked for another server.</param>
    public void TakeUpAgain(LoginResult login, bool wasCutOff)
    {
        interruption = new(this, wasCutOff);
        var (slots, potions) = (QuickSlots, (potion_1, potion_2));

        // A login is complete: what it leaves out is gone. Only of the party the server tells later.
        gs_tplayer = null;
        _tempTPlayerClan = null;
        _tpetNominees.Clear();
        _unitDead = null;
        SetLoginResult(login);
        if (gs_tClan != null && gs_tClan.id != gs_tplayer?.@public?.clanID)
        {
            gs_tClan = null;
            Publish(GameEventType.BAN_CLAN_CHAT_MEMBER);
        }

        // Changes of these have no reply, and the last ones may have been lost.
        RestoreQuickSlots(slots);
        if (potions != (potion_1, potion_2))
            SetPotionSlot(potions.potion_1, potions.potion_2);

        // The server has forgotten what it knew of the connection only.
        ClearPartyRequests();
        Shell.GetPopup<Popup_JoinParty>()?.ResetButtonTextByPartyID(0);
        if (IsWaitZodiacBattle())
            zodiacBattle.CancelRoomWait();
        castleBattle.RequestCastleBattleSchedule();
        castleBattle.RequestCastleOfClan(false);
        Shell.ReserveUpdateCastleAgain();
        Scene_Game.Get()?.ReserveOfflineBattle();
        Panel_Tutorials.Instance?.StartAgain();
    }

    [OnEvent(GameEventType.FIELD_JOINED)]
    void EndInterruption()
    {
        if (interruption is not { } before)
            return;
        interruption = null;
        var ended = before.ListEnded();
        if (Requests.ResumeAfterReturn())
            ended.Add("Return_Unsure".L());
        if (before.IsPartyOver)
            ForgetParty();
        // An answer would only be refused.
        if (gs_tparty?.is_voting != true)
            Shell.HideAllPopupByType<RaidVotePopup>();
        Panel_Tutorials.Instance?.AskForReward();
        ended.ForEach(static sentence => Shell.ShowToast(sentence));
    }
}
