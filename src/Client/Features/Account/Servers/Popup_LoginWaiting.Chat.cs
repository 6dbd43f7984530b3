/*
 * Sends typed lines to the world server and serves as the table's delegate, reporting zero rows so
 * that there is no cell to fill. OnFirstActivate connects the table and the input field.
 */
namespace Orvane;

// The waiting room's chat. No server offers to join it, so its panel stays hidden and its list empty.
public sealed partial class Popup_LoginWaiting : UIAdvancedTableViewDelegate
{
    readonly SceneObject panelChat = null!;
    readonly UIAdvancedTableView table = null!;
    readonly InputField inputChat = null!;

    public void OnJoinChat() => PlayClick();

    public void OnLeaveChat()
    {
        PlayClick();
        contents!.SetActive(true);
        panelChat.SetActive(false);
    }

    public void OnSubmitChat()
    {
        string text = inputChat.Text.Trim();
        // Emptied before the connection is tested, so a line typed while disconnected is dropped
        // and not kept for later.
        inputChat.Text = "";
        if (text != "" && WorldClient.Get().Connected)
            WorldClient.Get().SendPacket(new SayLoginWaitingChat { text = text });
    }

    public int NumberOfRowsInSection(int section) => 0;

    public void RefreshCellForRow(int section, int row, SceneObject obj) { }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        table.Initialize(this);
        inputChat.Submitted = _ => OnSubmitChat();
    }
}
