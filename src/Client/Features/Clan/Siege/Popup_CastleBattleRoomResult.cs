/*
 * Tells a player how the siege ended and sends them to their home castle on a click. Show passes
 * on the winner and the previous owner, from which Initialize works out whether the player won and
 * whether the castle was held. Those two answers choose the picture, the sound and the text.
 */
namespace Orvane;

/// <summary>Who has won the siege that the player took part in, and the way home.</summary>
public sealed class Popup_CastleBattleRoomResult : UIPopup
{
    const string Won = "siege_won", Lost = "siege_lost";

    readonly Template _castleBatlle_Win = null!, _castleBatlle_Held = null!, _castleBatlle_Lose = null!;
    readonly SceneObject picture = null!;
    readonly Label txtVerdict = null!, txt_Result = null!, txt_Move = null!;

    public override PopupKind Kind => PopupKind.ClosesElsewhere | PopupKind.Unsolicited;

    public static void Show(CastleBattleRoomResult result) =>
        Shell.ShowPopup<Popup_CastleBattleRoomResult>().Initialize(result.win_clan_id, result.owner_clan_id);

    /// <param name="ownerClanID">The clan that held the castle until now.</param>
    public void Initialize(long winClanID, long ownerClanID)
    {
        // Done before the check below, so the siege button goes even when the popup closes at once
        // for want of a map or a player.
        Panel_Menu_Buttons.Get()?.SetBtnCastleBattle(false);
        if (Room.Get()?.ResMap is not { } map || MyPlayer.Get() is not { } player)
        {
            Hide();
            return;
        }

        // A player without a clan compares null with the winner's id, which is false, so they see
        // a defeat.
        bool hasWon = player.gs_tClan?.id == winClanID;
        bool isCastleHeld = winClanID == ownerClanID;
        (!hasWon ? _castleBatlle_Lose : isCastleHeld ? _castleBatlle_Held : _castleBatlle_Win).Create(picture);
        txtVerdict.Text = (hasWon ? "Popup_CastleBattleResult_Title_Win" : "Popup_CastleBattleResult_Title_Lose").L();
        txtVerdict.Ink = hasWon ? "good" : "bad";
        Shell.PlaySE(hasWon ? Won : Lost);
        // The side is not given but follows from the two answers. If clan 7 held the castle and
        // won, a player of clan 9 gets (true, false): the castle was held and they lost, so they
        // were attacking. If clan 9 wins instead, the same player gets (false, true), a successful
        // attack.
        string result = (isCastleHeld, hasWon) switch
        {
            (true, true) => "CastleBattle_Defense_Win_F",
            (true, false) => "CastleBattle_Attack_Lose_F",
            (false, true) => "CastleBattle_Attack_Win_F",
            (false, false) => "CastleBattle_Defense_Lose_F",
        };
        txt_Result.Text = result.L(map.name);
        txt_Move.Text = "CastleBattle_Exit_F".L(
            GameData.CASTLEBATTLE.ROOM_EXIT_TIME, $"Hometown_{player.gs_tplayer?.@public?.hometownID}".L());
    }

    public void OnClick()
    {
        PlayClick();
        Shell.HideAllPopups(forced: true);
        // A player without a hometown is looked up with 0. Any result of 0 or less falls back to
        // MAP_BRACKMOORCASTLE, so the request has a map in either case.
        int home = Constants.MapIDs.GetCastleIDByHomeTown(MyPlayer.Get()?.gs_tplayer?.@public?.hometownID ?? 0);
        WorldClient.Get().SendPacket(new RequestJoinRoom
        {
            map_id = home > 0 ? home : Constants.MapIDs.MAP_BRACKMOORCASTLE, use_teleport_ticket = false,
        });
    }
}
