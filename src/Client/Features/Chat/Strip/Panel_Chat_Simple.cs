namespace Orvane;

/// <summary>The frame of the chat on the HUD: its height, its buttons, and the band of news above it.</summary>
public sealed class Panel_Chat_Simple : EventBehaviour
{
    public const int NothingUnread = 0, UnreadRoom = 1, UnreadWhisper = 2;

    const int MaxWaitingNews = 20;

    /// <summary>The room that the lines take at most, for each size step. Portrait has room for one line only.</summary>
    static readonly int[] Heights = [46, 84, 130, 206, 276];

    const int HeightInPortrait = 20;

    public readonly Button btOpenPopup = null!;

    readonly SceneObject body = null!, obj_ItemNew = null!, imgKeyboardAni = null!, imgKeyboardRedDot = null!;
    readonly Label targetFilterText = null!, itemNewText = null!;
    readonly Image imgKeyboard = null!;

    /// <summary>In the order of their arrival, with the time from which each may run.</summary>
    readonly Queue<(string Text, double DueAt)> newChatQueue = [];

    int chatType = ChatMessageType.ALL;

    ChatTableListener Said => field ??= Object.GetInChildren<ChatTableListener>()!;

    double newsStartedAt;

    /// <summary>The height of all lines, when the strip last took its size from it.</summary>
    float shownLines = -1;

    public void SetFilterText(string text, int type)
    {
        targetFilterText.Text = text;
        chatType = type;
    }

    /// <summary>It is as high as what has been said, up to the size that the player has chosen.</summary>
    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public void SetReSize()
    {
        shownLines = -1;
        this.WaitForFrame(InvokeRefreshChat);
    }

    /// <summary>The strip's lines would show through those of the full window.</summary>
    public void SetCovered(bool isCovered)
    {
        var group = body.GetOrAdd<CanvasGroup>();
        group.Opacity = isCovered ? 0 : 1;
        group.BlocksPointer = !isCovered;
    }

    public void InvokeRefreshChat() => Panel_Chat.Get()?.fullChatListener.InvokeReloadData();

    public void OnToggleEmoticons(int selectedTab)
    {
        if (!ChatClient.RequireLogin())
            Shell.PlayClick();
        else if (selectedTab != Panel_Emoticons.TAB_ACTION && chatType == ChatMessageType.MEGAPHONE)
            Shell.ShowRefusal("Doing_Megaphone_Limit".L());
        else
            Panel_Emoticons.Get()?.Toggle(selectedTab);
    }

    public void OnMegaphone() => Panel_Chat.Get()?.OnMegaphone();

    public void OnSettings() => Panel_Chat.Get()?.OnSettings();

    public void OnClickBtnPhoto()
    {
        if (Shell.GetPopup<Popup_PhotoOption>() is { } open)
            open.Hide();
        else if (GameData.CONTENTS.IsUsable("PhotoOption"))
            Popup_PhotoOption.Open();
        else
            Shell.ShowRefusal("Lock_Contents".L());
    }

    /// <summary>Shows on the window's button whether something is unread: by the game data's picture, or a symbol.</summary>
    public void SetKeyBoardImage(int state)
    {
        if (GlobalData.Get().GetChatSimpleKeyboardIcon(state == UnreadRoom ? 1 : 0) is { } picture)
        {
            imgKeyboard.Icon = null;
            imgKeyboard.Sprite = picture;
        }
        imgKeyboard.Ink = state == UnreadRoom ? "text" : "quiet";
        imgKeyboardAni.SetActive(state == UnreadWhisper);
        imgKeyboardRedDot.SetActive(state != NothingUnread);
    }

    /// <summary>Has a line of rich text cross the band, after a delay and after those that came before it.</summary>
    public void SetChatItemNews(string str)
    {
        if (IsActive && newChatQueue.Count < MaxWaitingNews)
            newChatQueue.Enqueue((str, Time.Unscaled + GameData.PLAYER.CHAT_ITEM_NEWS_DELAY_TIME));
    }

    protected override void OnFirstActivate() => SetReSize();

    protected override void OnDeactivate()
    {
        newChatQueue.Clear();
        newsStartedAt = double.NegativeInfinity;
    }

    protected override void OnLateFrame()
    {
        float lines = Said.filteredMessages.Count > 0 ? Said.tableChat.Content!.Height : 0;
        if (lines == shownLines)
            return;
        shownLines = lines;
        float height = Math.Min(lines, SuperLayoutElement.landscape ? Heights[ChatPreferences.StripSize] : HeightInPortrait);
        if (Said.Object.Box.Height == height)
            return;
        Said.Object.Box.Height = height;
        Said.ScrollsToBottom(isForce: true);
    }

    protected override void OnFrame()
    {
        double seconds = GameData.PLAYER.CHAT_ALARM_MOVESPEED;
        if (!obj_ItemNew.ActiveSelf || Time.Unscaled >= newsStartedAt + seconds)
            StartNextNews();
        if (!obj_ItemNew.ActiveSelf)
            return;

        float reach = (itemNewText.Rect.Size.X + obj_ItemNew.Rect.Size.X) / 2;
        float share = (float)((Time.Unscaled - newsStartedAt) / seconds);
        itemNewText.Rect.AnchoredPosition = new Vector2(float.Lerp(reach, -reach, share), 0);
    }

    void StartNextNews()
    {
        bool isDue = newChatQueue.TryPeek(out var news) && news.DueAt <= Time.Unscaled;
        obj_ItemNew.SetActive(isDue);
        if (!isDue)
            return;
        itemNewText.Text = newChatQueue.Dequeue().Text;
        itemNewText.Object.Box.Width = MathF.Ceiling(itemNewText.PreferredSize.X);
        newsStartedAt = Time.Unscaled;
        Object.LayOutNow();
    }

    void OnActions() => OnToggleEmoticons(Panel_Emoticons.TAB_ACTION);

    void OnEmoticons() => OnToggleEmoticons(Panel_Emoticons.TAB_EMOTICON);

    void OnMacros() => OnToggleEmoticons(Panel_Emoticons.TAB_MACRO);
}
