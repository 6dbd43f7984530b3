/*
 * Gives report dialogs their target, a comment field with a counter, and the sending. Initialize
 * must come before OnOK, since subclasses put _playerID into their request and pass it to Send.
 */
namespace Orvane;

/// <summary>Reports another player to the operator, with a comment.</summary>
public abstract class ReportDialog : UIPopup
{
    const int CommentLimit = 90;

    protected readonly InputField input = null!;
    protected long _playerID;

    readonly Label txtTarget = null!, txtCommentLength = null!;

    public void Initialize(long playerID, string playerName)
    {
        _playerID = playerID;
        txtTarget.Text = playerName;
    }

    /// <summary>
    /// Twelve characters typed read 12/90.
    /// </summary>
    public void OnValueChanged(string text) => txtCommentLength.Text = $"{text.Length}/{CommentLimit}";

    protected override void OnCreated()
    {
        base.OnCreated();
        input.Limit = CommentLimit;
        // Shows 0/90 before anything is typed.
        OnValueChanged("");
    }

    /// <summary>Any answer closes the dialog; without one it stays, with what was typed.</summary>
    protected void Send<TReply>(IRequest<TReply> report, string thanksKey) where TReply : class, ProtoBuf.IExtensible, IHasStatus
    {
        PlayClick();
        Ask(report, reply =>
        {
            Hide();
            // AnyStatus brings refusals here as well, so the message is either the thanks or the
            // text of the status.
            bool isAccepted = StatusCode.IsSuccess(reply.status);
            Shell.HandleCommonStatus(reply.status, isAccepted ? thanksKey.L() : StatusCode.L(reply.status));
        }, AskOptions.AnyStatus);
    }
}
