namespace Orvane;

/// <summary>One mail: its attachment or its sender, a line of its text that unfolds, and the button that settles it.</summary>
public sealed class Popup_MailBox_Cell : Component
{
    readonly Thumb thumb = null!;
    readonly Image icMailUser = null!, icMailMaster = null!, imgExpandArrow = null!;
    readonly Label txtSender = null!, txtDescReduce = null!, txtDescExpand = null!, txtUntilAt = null!, txtCreateAt = null!;
    readonly SceneObject imgExpand = null!;
    readonly Button btnGet = null!;
    Action? toggle;

    /// <summary>Folded up, it shows only the beginning of the text.</summary>
    public bool IsCut => txtDescReduce.IsCut;

    public static bool IsLetter(TMail mail) => mail is { mail_type: (int)MailType.NORMAL, sender: not null };

    /// <param name="callback">Takes the attachment, or deletes a mail that has none.</param>
    public void Init(TMail data, MailBoxType mailBoxType, Action callback, bool isExpanded, Action onToggle)
    {
        toggle = onToggle;
        ShowAttachment(data, callback);
        txtSender.Text = HeadingOf(data);
        txtUntilAt.Text = TimeLeftOf(data);
        txtUntilAt.SetActive(data.untilAt != 0);
        if (txtCreateAt.SetActiveReturn(mailBoxType == MailBoxType.STORE))
            txtCreateAt.Text = NotationRule.FullDateTimeNotation(GameTime.FromSeconds(data.createdAt));
        RefreshDesc(BodyOf(data), isExpanded);
    }

    public void OnToggle() => toggle?.Invoke();

    /// <summary>The game's own mails may hold keys. What a player wrote must not pose as one of the game's texts.</summary>
    static string Words(TMail mail, string text) => mail.sender == null ? text.LRaw(text) : text;

    static string HeadingOf(TMail mail)
    {
        if (!IsLetter(mail))
            return mail.title == "" ? MailTypeExtended.GetName(mail.mail_type) : Words(mail, mail.title);
        var writer = mail.sender!.@public ?? new();
        return writer.level < 1 ? writer.name : $"Lv.{writer.level} {writer.name}";
    }

    /// <summary>A letter is headed by its writer, so its title opens the text.</summary>
    static string BodyOf(TMail mail) => IsLetter(mail) ? $"{mail.title}\n{mail.text}".Trim() : Words(mail, mail.text);

    static string TimeLeftOf(TMail mail)
    {
        double now = GameTime.Get().NowSeconds;
        var left = TimeSpan.FromSeconds(Math.Clamp(mail.untilAt - now, 0, int.MaxValue));
        return MailRule.IsExpired(mail, now) ? "UI_Limit_TimeOver".L() : "Popup_Mailbox_Remain_Time_F".L(left.ToString2());
    }

    void ShowAttachment(TMail mail, Action callback)
    {
        var item = mail.items is [{ count: > 0 } first, ..] ? first : null;
        thumb.SetActive(item != null);
        if (item != null)
            thumb.ShowReward(item);
        icMailUser.SetActive(item == null && mail.sender != null);
        icMailMaster.SetActive(item == null && mail.sender == null);

        bool isInquiry = item == null && MailRule.IsInquiryReply(mail);
        btnGet.Text = (item != null ? "Popup_Mailbox_Get" : isInquiry ? "Popup_Mailbox_Confirm" : "Popup_Mailbox_Delete").L();
        btnGet.Click = isInquiry ? PlatformManager.Get().ShowHelpCenter : callback;
    }

    void RefreshDesc(string desc, bool isExpanded)
    {
        bool hasText = desc != "";
        txtDescReduce.SetActive(hasText && !isExpanded);
        txtDescReduce.Text = desc.ReplaceLineEndings(" · ");
        imgExpand.SetActive(hasText && isExpanded);
        txtDescExpand.Text = desc;
        imgExpandArrow.SetActive(hasText);
        imgExpandArrow.Object.LocalScale = new Vector2(1, isExpanded ? -1 : 1);
    }
}
