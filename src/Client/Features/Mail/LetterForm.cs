namespace Orvane;

/// <summary>The mailbox's form for a letter to another player. What is typed stays until it has been sent.</summary>
public sealed class LetterForm : Widget
{
    public Action? sent;

    readonly InputField inputReceiver = null!, inputTitle = null!, inputText = null!;
    readonly Label txtInputLength = null!, txtSendFee = null!;
    readonly Image imgGold = null!;

    SendMail Letter => new() { name = inputReceiver.Text, title = inputTitle.Text, content = inputText.Text };

    public void TakeFocus() => inputReceiver.TakeFocus();

    public void OnSetReceiver() => Popup_Friends.Show().Initialize(
        showInvites: false, Popup_Friends.UI_TYPE.TYPE_SELECT_INVITE, friend =>
        {
            inputReceiver.Text = friend.@public?.name ?? "";
            this.WaitForFrame(inputTitle.TakeFocus);
        });

    public void OnInputChanged(string text) => txtInputLength.Text = $"{text.Length}/{MailRule.TextLimit}";

    public void OnSendMail()
    {
        if (inputReceiver.Text == "")
        {
            TakeFocus();
            return;
        }

        Shell.PlayClick();
        var letter = Letter;
        this.Ask(letter, reply => ExplainRefusal(reply.status), AskOptions.AnyStatus, apply: _ => HandleSent(letter));
    }

    public void OnResetSendMail()
    {
        Shell.PlayClick();
        Clear();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        inputReceiver.Limit = Constants.MAX_NAME_LENGTH;
        inputTitle.Limit = MailRule.TitleLimit;
        inputText.Limit = MailRule.TextLimit;
        imgGold.Sprite = GlobalData.Get().GetCurrencySprite(Currency.GOLD);
        txtSendFee.Text = MailRule.Postage.ToMoneyNum();
        if (MyPlayer.Get()?.UnsentLetter is { } unsent)
            (inputReceiver.Text, inputTitle.Text, inputText.Text) = (unsent.name, unsent.title, unsent.content);
        OnInputChanged(inputText.Text);
    }

    protected override void OnDeactivate()
    {
        MyPlayer.Get()?.UnsentLetter = Letter;
        base.OnDeactivate();
    }

    static bool IsSame(SendMail one, SendMail other) => (one.name, one.title, one.content) == (other.name, other.title, other.content);

    /// <summary>Some outcomes have texts of their own, since the general ones do not fit a letter.</summary>
    static void ExplainRefusal(int status)
    {
        if (StatusCode.IsSuccess(status))
            return;
        Shell.HandleCommonStatusAsPopup(status, status switch
        {
            StatusCode.NOT_FOUND_CHAT => "Popup_Mailbox_NoReceiver".L(),
            StatusCode.STORAGE_FULL => "Popup_Mailbox_ReceiverFull".L(),
            _ => StatusCode.L(status),
        });
    }

    /// <summary>Also if the server was late to say so, or the letter would be sent and paid for once more.</summary>
    static void HandleSent(SendMail letter)
    {
        // Whoever has written on meanwhile keeps the words, also if they have closed the mailbox since.
        if (MyPlayer.Get() is { UnsentLetter: { } kept } player && IsSame(kept, letter))
            player.UnsentLetter = null;

        // The form that asked may have closed, and another one have taken its words over.
        if (Shell.GetPopup<Popup_Mailbox>()?.Object.GetInChildren<LetterForm>() is not { } form)
            return;
        if (IsSame(form.Letter, letter))
        {
            form.Clear();
            if (form.IsActive)
                form.sent?.Invoke();
        }
        Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_Mailbox_Sent".L()).LeaveTyping();
    }

    void Clear()
    {
        Array.ForEach([inputReceiver, inputTitle, inputText], static input => input.Text = "");
        OnInputChanged("");
    }
}
