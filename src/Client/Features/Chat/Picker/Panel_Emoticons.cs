/*
 * Offers three tabs of things to say: balloons, gestures and macros. The first activation builds
 * the gesture cells and macro rows, and RefreshMacro later rewrites those rows in place. Balloons
 * and gestures go to the chat through Panel_Chat, macros through ChatMacroSettings, and the picker
 * hides itself after sending. OnTabChanged compares the tab with currentTabSelected and turns back
 * a choice that the megaphone channel does not allow.
 */
namespace Orvane;

/// <summary>The picker of emoticons, gestures and macros, beside the chat strip.</summary>
public sealed class Panel_Emoticons : EventBehaviour
{
    /// <summary>The balloons, the gestures, which the data calls emojis, and the macros.</summary>
    public const int TAB_ACTION = 0, TAB_EMOTICON = 1, TAB_MACRO = 2;

    /// <summary>
    /// Counted in unscaled time from the last gesture sent: after one at 12.0, a click at 12.5 does
    /// nothing and one at 13.0 goes through.
    /// </summary>
    const double EmojiLockSeconds = 1;

    public readonly UITabManager tab = null!;

    readonly ScrollView scrollRect = null!;
    readonly SceneObject pageEmojis = null!, pageMacros = null!;
    readonly Template cellEmojis = null!, cellMacro = null!;
    /// <summary>
    /// The row at an index belongs to the macro slot of the same index; rows are added but not
    /// removed.
    /// </summary>
    readonly List<SceneObject> listCellMacro = [];

    double emojiLockTimer;
    /// <summary>
    /// The last tab that was accepted, which starts as TAB_ACTION.
    /// </summary>
    int currentTabSelected;

    static ChatMacroSettings Macros => ChatMacroSettings.Get();

    public static Panel_Emoticons? Get() => Scene_Game.FindPanel<Panel_Emoticons>();

    /// <summary>Opens it on that tab, or closes it if that is what it shows.</summary>
    public void Toggle(int selectedTab)
    {
        Shell.PlayClick();
        // A click on the other tab's opener while the picker is visible falls through and switches
        // tabs instead of closing.
        if (Object.ActiveSelf && selectedTab == tab.CurrentIndex)
        {
            Hide();
            return;
        }

        SetActive(true);
        scrollRect.ScrollToTop();
        tab.SetCurrentIndex(selectedTab);
    }

    public void Hide() => SetActive(false);

    public SceneObject? GetCellMacro(int index) => listCellMacro.GetSafe(index);

    public void RefreshMacro()
    {
        foreach (var (index, slot) in Macros.arrMacroSettings.Index())
        {
            // Indices rise from 0 and rows are only appended, so an index is at most the row
            // count. The first run creates a row per slot, and a repeated run over the same slots
            // creates none.
            if (index == listCellMacro.Count)
                listCellMacro.Add(cellMacro.Create(pageMacros));
            var row = listCellMacro[index];
            bool hasCondition = slot.type != ChatMacroSettings.TYPE.NONE;
            // The refresh also writes to the settings: the slot takes over whatever GetMessage
            // returns, but nothing is saved here.
            slot.strMsg = Macros.GetMessage(index);
            row.Get<Label>("Text")!.Text = slot.strMsg;
            row.Find("MacroDesc")!.SetActive(hasCondition);
            row.Get<Label>("MacroDescText")!.Text = Macros.GetStringByIndex(index);
            // Handlers are assigned rather than added, so repeated refreshes do not make one click
            // act twice. Each captures its own index.
            row.Get<Button>("MacroButton")!.Click = () => SayMacro(index);
            row.Get<Button>("EditButton")!.Click = () => EditText(index);
            row.Get<Button>("macroEditButton")!.Click = () => EditCondition(index);
        }
    }

    protected override void OnFirstActivate()
    {
        foreach (var (code, action) in GameData.PLAYER.GetEmojis())
        {
            var cell = cellEmojis.Create(pageEmojis);
            // An action without a picture leaves the cell with a null sprite; the button still
            // works.
            cell.Get<Image>("Picture")!.Sprite = GlobalData.Get().spriteEmojis.GetValueOrDefault(action ?? "");
            cell.Get<Label>("Command")!.Text = code.L();
            // The raw code is sent, while the label above shows its localized form.
            cell.Get<Button>()!.Click = () => SendEmoji(code);
        }

        RefreshMacro();
        // Sent after the cells and rows exist, and on the first activation only.
        Shell.DispatchEvent(GameEventType.SHOW_EMOTICONS_PANEL);
    }

    void OnTabChanged()
    {
        if (tab.CurrentIndex != currentTabSelected)
        {
            // Must come before the megaphone check, so that a running tutorial is put on the local
            // channel and its tab change is not refused.
            if (Panel_Tutorials.IsRunning)
                Panel_Chat.Get()?.chatMessageType = ChatMessageType.LOCAL;
            if (Panel_Chat.Get()?.chatMessageType == ChatMessageType.MEGAPHONE && tab.CurrentIndex != TAB_ACTION)
            {
                // Without the callback this does not re-enter the handler. Going from tab 0 to tab
                // 2 on the megaphone channel ends with 0 in both the tab and currentTabSelected,
                // so another try is refused again.
                tab.SetCurrentIndex(TAB_ACTION, callBack: false);
                Shell.ShowRefusal("Doing_Megaphone_Limit".L());
            }
            currentTabSelected = tab.CurrentIndex;
            scrollRect.ScrollToTop();
        }

        // Stands outside the comparison, so a tutorial is told even when the same tab was chosen
        // again.
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.EMOTICON_TAB_CHANGED);
    }

    void SayEmoticon(string code)
    {
        if (Panel_Chat.Get() is { } chat)
        {
            // An emoticon cannot go out as a whisper or a system line, so those two fall back to
            // the local channel; other channels are kept.
            int channel = chat.chatMessageType is ChatMessageType.WHISPER or ChatMessageType.SYSTEM
                ? ChatMessageType.LOCAL
                : chat.chatMessageType;
            chat.SubmitChat(channel, code, forceNormal: false, isFromPopupChat: false);
        }
        Hide();
    }

    /// <summary>
    /// Gestures go to the local channel whatever channel is selected. Being dead or riding is
    /// answered with a message, a click during the lock with nothing, and in these cases the picker
    /// stays open. Without a unit the first two checks pass.
    /// </summary>
    void SendEmoji(string code)
    {
        var me = MyPlayerUnit.Get();
        if (me?.gs_tunit?.dead == true)
        {
            Shell.ShowCenterLabel(StatusCode.L(StatusCode.UNIT_DEAD));
        }
        else if (me?.IsRiding == true)
        {
            Shell.ShowRefusal("System_CannotUse_Riding".L());
        }
        else if (emojiLockTimer <= Time.Unscaled)
        {
            emojiLockTimer = Time.Unscaled + EmojiLockSeconds;
            Panel_Chat.Get()?.SubmitChat(ChatMessageType.LOCAL, code, forceNormal: true, isFromPopupChat: false);
            Hide();
        }
    }

    void SayMacro(int index)
    {
        Macros.SubmitMacroChatMessage(index);
        Hide();
    }

    void EditText(int index) => Shell.ShowPopup<Popup_Input>()
        .Initialize("Popup_EditChatMacro".L(), (_, text) =>
        {
            // The order matters: RefreshMacro reads the new text through GetMessage and writes the
            // result back to the slot, and Save comes after that.
            Macros.arrMacroSettings[index].strMsg = text;
            RefreshMacro();
            Macros.Save();
            return true;
        })
        .SetLimit(ChatText.LineLimit)
        .SetDesc("Popup_EditChatMacro_Desc".L())
        .SetBadWordFilterType(BadWordFilter.Type.CHAT)
        .SetDefaultText(Macros.GetMessage(index));

    void EditCondition(int index)
    {
        // An editor that is already open keeps its slot, and the picker then stays visible.
        if (Shell.GetPopup<Popup_MacroSettings>() != null)
            return;
        Shell.ShowPopup<Popup_MacroSettings>().SetInfo(index);
        Hide();
    }
}
