/*
 * Lets the player pick somebody from a table or type a name, and hands the choice to
 * Panel_Chat.StartWhisperChat, which checks the player and opens the conversation. A typed name
 * goes through a look-up first, while a button in the table already has its player's ID.
 */
namespace Orvane;

/// <summary>Picks somebody to whisper to: on this map, among those met lately, or by name.</summary>
public sealed class Popup_ChatRoom_FindWhisperUser : UIPopup
{
    const int NearbyTab = 0;

    readonly InputField inputField_NickName = null!;
    readonly UITabManager uITabManager = null!;
    readonly UITableView table = null!;

    public void OnClickBtnTab()
    {
        // Without a room or a player of one's own the source is null, and the table is shown
        // empty.
        IEnumerable<TPlayer>? players =
            uITabManager.CurrentIndex == NearbyTab ? Room.Get()?.troom.players : MyPlayer.Get()?.friend.GetRecentPlayers();
        table.Show([.. players?.Where(static player => player.id != ChatRoom.MyID) ?? []], Fill);
    }

    public void OnSubmitEnd(string typed)
    {
        string name = GameUtility.GetStringRemoveDeviceEmoji(typed).Trim();
        inputField_NickName.Text = name;
        if (name == "")
            ChatRoomForm.Refuse("ChatRoom_EditNameError");
        else if (name == MyPlayer.Get()?.gs_name)
            ChatRoomForm.Refuse("No_Whisper_Chat");
        else
            PlayerLookup.Find(this, name, Found);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        inputField_NickName.TakeFocus();
    }

    void OnFind() => OnSubmitEnd(inputField_NickName.Text);

    void Found(TPlayerNameID? player)
    {
        Hide();
        if (player == null)
        {
            ChatRoomForm.Refuse("ChatRoom_StartWhisper_Error_NotFound");
        }
        else if (player.player_id == ChatRoom.MyID)
        {
            // Reached when the ID is the player's own although the typed name did not equal
            // gs_name.
            ChatRoomForm.Refuse("No_Whisper_Chat");
        }
        else
        {
            // Opens the window before the player is checked, so it stays on the whisper tab even
            // if no conversation begins. From the table, the window opens only after that check.
            Popup_Chats.Open().SelectTabTarget(Popup_Chats.TAB_STATE.WHISPER);
            WhisperTo(player.player_name, player.player_id);
        }
    }

    void WhisperTo(string name, long playerID)
    {
        Hide();
        Panel_Chat.Get()?.StartWhisperChat(name, playerID, isToPopupChat: true);
    }

    void Fill(TPlayer player, SceneObject cell)
    {
        // Without public data the row gets an empty name and the default level and job.
        var known = player.@public ?? new TPlayerPublic();
        bool isOffline = player.friend?.status_text == FriendRule.Offline;
        var job = cell.Get<Image>("job")!;
        job.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        job.Grey = isOffline;
        cell.Get<Label>("name")!.Text = known.name ?? "";
        cell.Get<Label>("level")!.Text = "PlayerLevel_F".L(known.level);
        cell.Find("offline")!.SetActive(isOffline);
        // Assigned rather than added, so a cell that is filled again calls only its latest player.
        cell.Get<Button>("btn_invite")!.Click = () => WhisperTo(known.name ?? "", player.id);
    }
}
