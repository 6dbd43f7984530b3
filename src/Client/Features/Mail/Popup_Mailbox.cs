/*
 * Shows the player's mail by tabs and settles it: reading a mail takes what is attached and
 * removes it. The mails are kept by MyPlayer; MailUpdate has them fetched, then redraws tabs and
 * rows. Single and joint reading both pass through Read, which asks first if there is a warning,
 * and SendReadMail, which fetches the mail again after the reply. While a letter is written, its
 * form takes the place of the list.
 */
namespace Orvane;

/// <summary>The mail in its three tabs: takes what is attached, deletes letters, and leads to writing one.</summary>
public sealed class Popup_Mailbox : UIPopup
{
    /// <summary>
    /// The order matters: the tab's index points into this array, and OnSent selects tab 1, the
    /// MASTER box, by number.
    /// </summary>
    static readonly (MailBoxType Box, string Title, string Empty)[] Tabs =
    [
        (MailBoxType.PLAYER, "Popup_MailBox_Tab_ReceiveMail", "Popup_Mailbox_Empty_Receive"),
        (MailBoxType.MASTER, "Popup_MailBox_Tab_AccountMail", "Popup_Mailbox_Empty_Account"),
        (MailBoxType.STORE, "Popup_MailBox_Tab_StoreMail", "Popup_Mailbox_Empty_Store"),
    ];

    readonly UIHeaderComponent header = null!;
    readonly UITabManager tab = null!;
    readonly UITableView rows = null!;
    readonly SceneObject panelMain = null!;
    readonly LetterForm panelSend = null!;
    readonly Label txtMailCount = null!, emptyText = null!;
    readonly Button btReceiveAll = null!;

    /// <summary>By id, because a row shows other mails as the list scrolls.</summary>
    readonly HashSet<(MailBoxType Side, long ID)> expanded = [];

    /// <summary>
    /// False until the first fetch has been answered. RefreshContents draws nothing before that, or
    /// the empty text would show while the mails are still on their way.
    /// </summary>
    bool isMailUpdated;

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    MailBoxType Box => Tabs[tab.CurrentIndex].Box;

    /// <summary>Also when the connection has come back, for letters may have come meanwhile.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    public void MailUpdate() => MailUpdate(AskOptions.None);

    public void RefreshAll()
    {
        RefreshTabs();
        RefreshContents();
    }

    public void RefreshTabs()
    {
        foreach (var (index, (box, title, _)) in Tabs.Index())
        {
            // Counts the whole box, unlike txtMailCount, which counts only mails with something
            // attached.
            int count = MailsIn(box).Count;
            tab.SetButtonText(index, count > 0 ? $"{title.L()} {"Popup_MailBox_Tab_Count_F".L(count)}" : title.L());
            tab.BadgeActive(index, count > 0);
        }
    }

    public void RefreshContents()
    {
        if (!isMailUpdated)
            return;
        var box = Box;
        var mails = MailsIn(box);
        int parcels = mails.Count(static mail => mail.items.Count > 0);
        btReceiveAll.Interactable = parcels > 0;
        txtMailCount.SetActive(parcels > 0);
        txtMailCount.Text = parcels.ToMoneyNum();
        emptyText.SetActive(mails.Count == 0);
        emptyText.Text = Tabs[tab.CurrentIndex].Empty.L();
        // Newest first; mails of the same second go by the higher id, so their order does not
        // change from one refresh to the next.
        rows.Show(mails.OrderByDescending(static mail => (mail.createdAt, mail.id)), Fill, keyOf: mail => KeyOf(mail));

        void Fill(TMail mail, SceneObject cell)
        {
            var row = cell.Get<Popup_MailBox_Cell>()!;
            // IsCut is read at the click and not here, since it depends on the text that Init is
            // only now setting.
            row.Init(mail, box, () => OnRead(mail, row.IsCut), expanded.Contains(KeyOf(mail)), () => Toggle(mail));
        }
    }

    /// <summary>Reading removes a mail, so letters that hold nothing are left to be read.</summary>
    public void SendReadMailAll()
    {
        PlayClick();
        List<TMail> mails = [.. MailsIn(Box).Where(static mail => mail.items.Count > 0)];
        // One such mail among them is enough to ask, and the one question covers them all.
        bool isWarned = mails.Exists(static mail => MailRule.IsRefundable(mail) || mail.seconds > 0);
        Read(mails, isWarned ? "Popup_MailBox_ReceiveAll_Warnning_Alert" : null);
    }

    /// <summary>
    /// The popup that asked may have closed before the reply, so the update goes to whichever
    /// mailbox is open by then, if any.
    /// </summary>
    public void SendReadMail(ReadMail sendPacket) => Ask(
        sendPacket, static reply => Announce(reply.received_items),
        apply: static _ => Shell.GetPopup<Popup_Mailbox>()?.MailUpdate());

    protected override void OnCreated()
    {
        base.OnCreated();
        MyPlayer.Get()?.ClearMailData();
        MyPlayer.Get()?.SetBadge(false);
    }

    protected override void OnFirstActivate()
    {
        ShowForm(false);
        base.OnFirstActivate();
        MailUpdate();
        PlatformManager.Get().ShowPlacement("entermail");
    }

    static IReadOnlyList<TMail> MailsIn(MailBoxType box) => MyPlayer.Get()?.GetMailsWithBoxType(box) ?? [];

    static void Announce(List<TItem> received)
    {
        // A single item of a known kind is named in a toast, and several open the result popup. A
        // single unknown one brings only the sound, and an empty list nothing.
        if (received is [var item] && item.GetData() is { } kind)
            Shell.ShowToast("Center_GotItem".L(NotationRule.ItemNotation(kind.id, item.count)), kind.sprite.Get());
        else if (received.Count > 1)
            Shell.ShowPopup<Popup_UseBundleItemResult>().Initialize(
                "MailItem_Read_Result".L(), "Check_Item_In_The_Bag".L(), Popup_UseBundleItemResult.NoItem,
                "MailItem_Read_Info".L(), received.Count, received);
        if (received.Count > 0)
            Shell.PlaySE("sfx_ui_get_letter");
    }

    [OnPacket(Packet.Type.GotMail)]
    void ShowArrival() => MailUpdate(AskOptions.Background);

    void MailUpdate(AskOptions options) => MyPlayer.Get()?.RequestMailBoxUpdate(() =>
    {
        isMailUpdated = true;
        // The answer may come after the popup has closed; then the badge and the rows are left
        // alone.
        if (!IsOpen)
            return;
        MyPlayer.Get()?.SetBadge(false);

        // Letters come by themselves, and a click destroys one.
        this.WaitForRelease(RefreshAll);
    }, options);

    void OnTabChanged()
    {
        RefreshAll();
        rows.ScrollsToTop();
    }

    void Toggle(TMail mail)
    {
        // Remove tells whether the mail was unfolded, so each click reverses the last. OpenedMails
        // keeps the key even after folding up, so a letter once unfolded is deleted without the
        // question about unread ones.
        if (!expanded.Remove(KeyOf(mail)))
            expanded.Add(KeyOf(mail));
        MyPlayer.Get()?.OpenedMails.Add(KeyOf(mail));
        RefreshContents();
    }

    /// <param name="isCut">Its row shows only the beginning of the text.</param>
    void OnRead(TMail mail, bool isCut)
    {
        PlayClick();

        // Each mail that goes brings the next one under the pointer.
        bool isUnreadLetter = isCut && Popup_MailBox_Cell.IsLetter(mail) && mail.items.Count == 0
            && MyPlayer.Get()?.OpenedMails.Contains(KeyOf(mail)) == false;
        // The first case that applies wins: a refundable mail whose seconds are above zero asks
        // only about the refund.
        Read([mail], MailRule.IsRefundable(mail) ? "Popup_MailBox_DoNot_Payback_Alert"
            : mail.seconds > 0 ? "Popup_MailBox_TimeLimit_Alert"
            : isUnreadLetter ? "Popup_Mailbox_Delete_Unread"
            : null);
    }

    /// <param name="warning">The key of a question that has to be answered first.</param>
    void Read(List<TMail> mails, string? warning)
    {
        // The request is complete before any question is shown, so switching tabs meanwhile cannot
        // change which mails it names. Mails whose side is NONE are left out, and if none remain
        // nothing is asked or sent.
        var request = new ReadMail();
        request.read_mail.AddRange(mails
            .Select(mail => new TReadMail { id = mail.id, type = (int)SideOf(mail) })
            .Where(static entry => entry.type != (int)MailBoxType.NONE));
        if (request.read_mail.Count == 0)
            return;
        // One attachment is enough to word the answer as taking; only if there is none does it
        // speak of deleting and count as final.
        bool isGift = mails.Exists(static mail => mail.items.Count > 0);
        if (warning == null)
            SendReadMail(request);
        else
            Shell.ShowQuestionOnTop(warning.L(), () => SendReadMail(request))
                .SetDeed(isGift ? "Popup_Mailbox_Get" : "Popup_Mailbox_Delete", isFinal: !isGift);
    }

    /// <summary>Ids may repeat between the boxes.</summary>
    (MailBoxType Side, long ID) KeyOf(TMail mail) => (SideOf(mail), mail.id);

    /// <summary>
    /// Goes by the tab selected at the time of the call, so it is right only for mails of that tab.
    /// The store tab does not tell the side by itself, so there the player's data is asked.
    /// </summary>
    MailBoxType SideOf(TMail mail) => Box != MailBoxType.STORE ? Box : MyPlayer.Get()?.GetStoreBoxType(mail) ?? MailBoxType.NONE;

    void OnWrite()
    {
        PlayClick();
        ShowForm(true);
        panelSend.TakeFocus();
    }

    void OnBack()
    {
        PlayClick();
        ShowForm(false);
    }

    void OnSent()
    {
        ShowForm(false);
        MailUpdate();
        tab.SetCurrentIndex(1);
    }

    void ShowForm(bool isWriting)
    {
        // List and form take turns, and the back button belongs to the form. Hiding the form makes
        // LetterForm store its words in MyPlayer.UnsentLetter, so going back does not lose them.
        panelMain.SetActive(!isWriting);
        panelSend.SetActive(isWriting);
        header.btPrev.SetActive(isWriting);
    }
}
