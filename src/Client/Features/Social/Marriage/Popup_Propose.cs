/*
 * Serves both sides of a proposal in one popup, where mode decides the texts, the buttons and what
 * OK and Cancel do. The proposer starts in Send and moves to Wait once SendPropose succeeds; the
 * other side starts in Answer, and a refusal opens in Refused. Each Initialize method passes
 * through Enter, which ends the previous countdown, and only then may CountDown start a new one.
 * Accepting, declining and withdrawing meet in OnReplyPropose, which closes the popup and opens
 * Popup_Engagement if the proposal succeeded.
 */
namespace Orvane;

/// <summary>A proposal of marriage: making it, waiting for the answer, giving one, or hearing a refusal.</summary>
public sealed class Popup_Propose : UIPopup
{
    readonly Label txtHeader = null!, txtDesc = null!, txtTime = null!;
    readonly Button btOk = null!, btCancel = null!;
    readonly Gauge timeLeft = null!;
    readonly InputField inputName = null!;
    /// <summary>
    /// Set by Initialize_SendPropose alone. Without it OnPropose sends nothing.
    /// </summary>
    TItem? _selectedCoupling;
    Tween? tweenTimer;
    Mode mode;

    enum Mode { Send, Wait, Answer, Refused }

    public override PopupKind Kind => mode switch
    {
        Mode.Wait => PopupKind.Awaited,
        Mode.Answer => PopupKind.Question,
        Mode.Refused => PopupKind.Unsolicited,
        _ => PopupKind.Ordinary,
    };

    public static void ShowSendPropose(TItem ring) => Open().Initialize_SendPropose(ring);

    public static void ShowRequest(string proposer) => Open().Initialize_RequestPropose(proposer);

    public static void ShowRefusal() => Open().Initialize_RefusePropose();

    public void Initialize_SendPropose(TItem coupling)
    {
        _selectedCoupling = coupling;
        Enter(Mode.Send, "Popup_Propose_Reply_Header", "Popup_Propose_ProposalTargetName".L(), "Popup_Propose_Send", "Cancel");
        inputName.TakeFocus();
    }

    public void Initialize_WaitReplyPropose(string partnerName)
    {
        Enter(Mode.Wait, "Popup_Propose_Reply_Header", "Popup_Propose_Wait_Reply".L(partnerName), null, "Popup_Propose_Withdraw");
        // When the time is up only the timer disappears. The proposer's popup stays open and can
        // still be withdrawn.
        CountDown(() => ShowTimer(false));
    }

    public void Initialize_RequestPropose(string partnerName)
    {
        Enter(Mode.Answer, "Popup_Propose_Request_Header", "Popup_Propose_Request_Propose".L(partnerName),
            "Popup_Propose_Accept", "Popup_Propose_Decline");
        // Letting the time run out counts as declining, and the refusal is sent as if Cancel had
        // been pressed.
        CountDown(() => OnReplyPropose(isAgree: false, isSelf: false));
    }

    public void Initialize_RefusePropose() =>
        Enter(Mode.Refused, "Popup_Propose_Refuse_Header", "Popup_Propose_Refuse_Propose".L(), "OK", null);

    public override void OnOK()
    {
        PlayClick();
        if (mode == Mode.Send)
            OnPropose();
        else if (mode == Mode.Answer)
            OnReplyPropose(isAgree: true, isSelf: false);
        else if (mode == Mode.Refused)
            Hide();
    }

    /// <summary>Somebody waits at the other end, so backing out refuses or withdraws.</summary>
    public override void OnCancel()
    {
        PlayClick();
        // isSelf tells the two cases apart: true withdraws one's own proposal, false declines
        // somebody else's.
        if (mode is Mode.Wait or Mode.Answer)
            OnReplyPropose(isAgree: false, isSelf: mode == Mode.Wait);
        else
            Hide();
    }

    public void OnPropose()
    {
        string name = inputName.Text.Trim();
        // The place is checked before the name, so outside a safety area that refusal comes first.
        // A missing room or map counts as outside, because null is not true.
        if (Room.Get()?.ResMap?.ContainsTag(ResourceTag.SAFETY_AREA) != true)
            Shell.ShowRefusal(StatusCode.CANNOT_START_MUST_IN_PLAZA);
        else if (name == "")
            Shell.ShowCenterLabel("AlertNameEmpty".L());
        else if (name.Equals(MyPlayer.Get()?.gs_name, StringComparison.OrdinalIgnoreCase))
            Shell.ShowCenterLabel(StatusCode.CANNOT_PROPOSE_SELF);
        else if (_selectedCoupling is { } ring)
            Ask(new SendPropose { name = name, couple_ring_tid = ring.id }, _ => Initialize_WaitReplyPropose(name));
    }

    /// <summary>Only the first answer is sent.</summary>
    public void OnReplyPropose(bool isAgree, bool isSelf) => Ask(new ReplyPropose { isAgree = isAgree, isSelf = isSelf }, reply =>
    {
        // Hiding comes first because it also stops the countdown, which could otherwise still run
        // out and ask again. A failed request closes the popup too.
        Hide();
        if (reply.propose_result)
            Popup_Engagement.Show(reply.proposer_name, reply.target_name);
    }, AskOptions.NoOverlay | AskOptions.OneAtATime, onFailed: Hide);

    public override void Hide()
    {
        // A countdown left running would reach its end behind a closed popup and, in Answer mode,
        // send a refusal.
        tweenTimer?.Stop();
        base.Hide();
    }

    /// <summary>A proposal ends with the connection of either side.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void EndWithTheConnection()
    {
        // Send and Refused have no proposal pending, so a new login leaves them open.
        if (mode is Mode.Wait or Mode.Answer)
            Hide();
    }

    static Popup_Propose Open() => Shell.Reopen<Popup_Propose>();

    void OnSubmitted(string _) => OnOK();

    /// <summary>
    /// Puts the popup into a mode and resets what the previous one left. A null key hides its
    /// button: Wait has no OK, Refused has no Cancel.
    /// </summary>
    void Enter(Mode next, string headerKey, string text, string? okKey, string? cancelKey)
    {
        mode = next;
        // Kind is computed from mode, so this has to follow the assignment.
        FollowKind();
        // Callers start CountDown after Enter, since a countdown begun earlier would be stopped
        // and hidden here.
        tweenTimer?.Stop();
        ShowTimer(false);
        inputName.SetActive(next == Mode.Send);
        txtHeader.Text = headerKey.L();
        txtDesc.Text = text;
        Caption(btOk, okKey);
        Caption(btCancel, cancelKey);

        static void Caption(Button button, string? key)
        {
            button.SetActive(key != null);
            button.Text = key?.L() ?? "";
        }
    }

    void ShowTimer(bool isRunning)
    {
        timeLeft.SetActive(isRunning);
        txtTime.SetActive(isRunning);
    }

    void CountDown(Action onEnd)
    {
        const float Seconds = FriendRule.ProposalSeconds;
        // No remaining time gives -1, so the first call of Show is sure to write the label.
        int shown = -1;
        ShowTimer(true);
        Show(Seconds);
        tweenTimer = Tween.To(Seconds, 0, Seconds, Show).Eased(Ease.Linear).On(timeLeft).OnComplete(onEnd);

        void Show(float left)
        {
            timeLeft.Value = left / Seconds;
            // The gauge moves at each step, the text only when the whole second changes: 12.9 and
            // 12.1 both read 12. The fraction is cut off, so 0 stands during the last second.
            if (shown != (int)left)
                txtTime.Text = "UI_WaitTime_F".L((int)left);
            shown = (int)left;
        }
    }
}
