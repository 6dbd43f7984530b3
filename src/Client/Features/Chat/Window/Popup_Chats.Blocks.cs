/*
 * Lists the blocked players and changes that list through ChatBlocking. Blocking starts from a
 * typed name that is looked up; unblocking, for one player or for all, waits for the answer to a
 * question.
 */
namespace Orvane;

// The tab of the blocked players.
public sealed partial class Popup_Chats
{
    readonly SceneObject panelChatRoomBlockList = null!, panel_blockTarget = null!;
    readonly UITableView tableChatBlockList = null!;

    public void LoadBlockList()
    {
        ShowView(panelChatRoomBlockList, panel_blockTarget);
        // The table gets a copy, so later changes to the blocked players do not reach it by
        // themselves.
        tableChatBlockList.Show([.. Shell.blocked_players], FillBlocked);
    }

    public void OnClickBtnAddBlock() =>
        Shell.ShowPopup<Popup_Input>().Initialize("ChatRoom_Popup_AddBlockUserDesc".L(), BlockByName, allowEmpty: true);

    public void OnClickBtnDeleteBlock() => Shell.ShowQuestionOnTop(
        "ChatRoom_AllDeleteBlockUserAsk".L(),
        () => ChatBlocking.Unblock(this, Shell.blocked_players.Select(static player => player.id)))
        .SetDeed("Chat_BlockList_Lift");

    /// <summary>
    /// Returns true only for an empty name. Otherwise the dialog is hidden by a failed look-up or
    /// through the callback given to Block; an unknown or already blocked player leaves it open for
    /// another name.
    /// </summary>
    bool BlockByName(Popup_Input dialog, string name)
    {
        if (name == "")
            ChatRoomForm.Refuse("ChatRoom_EditNameError");
        else
            PlayerLookup.Find(dialog, name, Block, onFailed: dialog.Hide, AskOptions.AnyStatus);
        return name == "";

        void Block(TPlayerNameID? found)
        {
            if (found == null)
                ChatRoomForm.Refuse("ChatRoom_AddBlockUserError_NotFoundUser");
            else if (ChatBlocking.IsBlocked(found.player_id))
                ChatRoomForm.Refuse("ChatRoom_AddBlockUserError_SameUser");
            else
                ChatBlocking.Block(this, found.player_id, dialog.Hide);
        }
    }

    void FillBlocked(TPlayer player, SceneObject cell)
    {
        var known = player.@public ?? new TPlayerPublic();
        cell.Get<Label>("Name")!.Text = known.name ?? "";
        cell.Get<Label>("Level")!.Text = "PlayerLevel_F".L(known.level);
        cell.Get<Image>("Job")!.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        cell.Get<Button>("btDelete")!.Click = () => Shell.ShowQuestionOnTop(
            "ChatRoom_DeleteBlockUserAsk".L(RichText.Escape(known.name ?? "")),
            () => ChatBlocking.Unblock(this, [player.id])).SetDeed("Chat_BlockList_Lift");
    }
}
