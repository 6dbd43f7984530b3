/*
 * Lists the wedding rooms the server reports and takes the player into one. Show opens the popup
 * and Initialize asks for the list, which Refresh draws through RefreshCell. A row's button leads
 * to Visit, which asks for a password if the room is secret, and then to OnEnterTargetWeddingRoom.
 * There the server checks the entry before the popup closes and the player changes server and
 * joins.
 */
namespace Orvane;

/// <summary>The weddings that can be visited.</summary>
public sealed class Popup_WeddingRooms : UIPopup
{
    readonly UITableView loopScroll = null!;
    readonly SceneObject txtEmpty = null!;
    /// <summary>
    /// Null until the reply arrives. Refresh then shows no rows and no empty note, because null
    /// does not match the pattern [].
    /// </summary>
    List<TWeddingRoomInfo>? _weddingList;

    public static void Show() => Shell.Reopen<Popup_WeddingRooms>().Initialize();

    public void Initialize() => Ask(new GetWeddingRoomList(), reply =>
    {
        _weddingList = reply.wedding_room_infos;
        Refresh();
    });

    public override void Refresh()
    {
        txtEmpty.SetActive(_weddingList is []);
        loopScroll.Show(_weddingList ?? [], RefreshCell);
    }

    /// <summary>
    /// The same secret goes out twice, with the check and with the joining. If the check fails, the
    /// popup stays open for another choice.
    /// </summary>
    public void OnEnterTargetWeddingRoom(TWeddingRoomInfo info, string strPass) => Ask(
        new CheckEnterWeddingRoom { server_id = info.server_id, room_id = info.room_id, map_id = info.map_id, secret = strPass },
        _ =>
        {
            Hide();
            MyPlayer.Get()?.GoToServer(
                info.server_id, me => me.JoinRoomByRoomID(info.room_id, info.map_id, null, secret: strPass));
        },
        AskOptions.NoOverlay);

    void RefreshCell(TWeddingRoomInfo info, SceneObject cell)
    {
        int grade = GameData.MARRIAGE.GetMarriageGradeByMap(info.map_id);
        cell.Get<Label>("txtGroomName")!.Text = info.groom_name ?? "";
        cell.Get<Label>("txtBrideName")!.Text = info.bride_name ?? "";
        // Only hour and minute appear, such as 18:05, without the day.
        cell.Get<Label>("txtCreated")!.Text = $"{GameTimeUtility.FromSeconds(info.created_at):HH:mm}";
        cell.Get<Image>("imgDeco")!.Sprite = WeddingGrade.ArchOf(grade);
        cell.Get<Image>("imgBg")!.Ink = WeddingGrade.GroundOf(grade);
        // Assigned anew at each filling, so a cell that is filled again leads to its latest room.
        cell.Get<Button>("btEnter")!.Click = () => Visit(info);
        var privacy = cell.Get<Label>("txtPrivate")!;
        privacy.Text = (info.is_secret ? "Popup_WeddingRoom_Private" : "Popup_WeddingRoom_Public").L();
        privacy.Ink = info.is_secret ? "quiet" : "good";
    }

    void Visit(TWeddingRoomInfo info)
    {
        PlayClick();
        if (!info.is_secret)
        {
            OnEnterTargetWeddingRoom(info, "");
            return;
        }
        Shell.ShowPopup<Popup_Input>()
            .Initialize("Popup_Input_WeddingRoom_PassWord".L(), (_, password) =>
            {
                OnEnterTargetWeddingRoom(info, password);
                return true;
            })
            .SetContentType(InputContent.Password)
            .SetOKText("UI_Ok".L());
    }
}
