/*
 * Builds the answers under a talk line and carries out the chosen one. PrepareChoices lays out
 * quests, server choices and sale buttons while the line is being typed, RevealChoices makes them
 * visible and usable, and Choose clears them and runs the answer. The buttons in _selections stand
 * in the order in which they were added, which the key marks and the lookups by index rely on.
 */
using static Orvane.GlobalData;

namespace Orvane;

// What can be answered: the person's quests, the server's choices, and the bargain sale.
public sealed partial class Popup_NPCSay
{
    const char WarningMark = '*';

    readonly CanvasGroup panelSelections = null!;
    readonly ObjectPoolManager groupSelections = null!;
    readonly List<Button> _selections = [];
    bool hasServerChoices;

    /// <summary>
    /// True as soon as cells are laid out, even while they are invisible, so a touch cannot pass
    /// over them.
    /// </summary>
    bool AwaitsChoice => panelSelections.Object.ActiveSelf;

    bool RunsBargainSale =>
        _resUnit?.ContainsTag(ResourceTag.BARGAIN_SALE_NPC) == true && !Shell.IsRestriction(RestrictionType.EXCHANGE);

    /// <summary>
    /// Reports none during typing, when the buttons exist but cannot be used yet.
    /// </summary>
    public int GetSelectionCount() => txtChatText.IsTyping ? 0 : _selections.Count;

    public UIRect? GetSelectionRectTransform(int index) => index < GetSelectionCount() ? _selections.GetSafe(index)?.Rect : null;

    protected override void OnFrame() => TalkKeys.Run(this, txtChatText.IsTyping ? [] : _selections, OnTouch);

    /// <summary>The choices are laid out invisibly, so that the window does not jump when the line is complete.</summary>
    void PrepareChoices(List<TQuest> quests, TNPCCommandSelection[] selections, SelectionCallback? callback)
    {
        RemoveCells();
        hasServerChoices = selections.Length > 0;
        if (!IsTalkLine)
            return;

        foreach (var quest in quests.Select(QuestRule.GetData).OfType<ResourceQuest>())
            AddQuestCell(quest);
        // The callback gets the server's index, not the button's place. After two quest cells the
        // first choice is the third button, yet it answers 0.
        foreach (var (index, choice) in selections.Index())
        {
            var (text, style) = choice.isPremium ? (choice.textSelection, ButtonType.LIGHTGOLD) : Styled(choice.textSelection);
            AddCell(text, style, () => callback?.Invoke(index), tooltip: choice.textTooltip);
        }
        // The sale only joins other answers. A line without any keeps an empty list and still goes
        // on by a touch.
        if (_selections.Count > 0 && RunsBargainSale)
        {
            AddCell("BargainSale".L(), ButtonType.GOLD, () => AnswerAboutBargains(OpenBargainSale));
            AddCell("BargainSale_Desc".L(), ButtonType.GRAY, () => AnswerAboutBargains(() => SayLine("Say_BargainSale_Desc")));
        }
        panelSelections.SetActive(_selections.Count > 0);
        panelSelections.Get<ScrollView>()!.ScrollToTop();
        panelSelections.Opacity = 0;
        panelSelections.Interactable = false;
        panelSelections.BlocksPointer = false;
    }

    void RevealChoices()
    {
        panelSelections.Opacity = 1;
        panelSelections.Interactable = true;
        panelSelections.BlocksPointer = true;
        if (_type == NPCCommandType.CHAT && hasServerChoices)
            Shell.DispatchEvent(GameEventType.SHOW_NPC_SAY_POPUP_SELECTION);
    }

    /// <summary>
    /// "*Leave" becomes a red button reading "Leave"; "Leave" without the mark stays grey.
    /// </summary>
    static (string Text, int Style) Styled(string text) =>
        text.StartsWith(WarningMark) ? (text[1..], ButtonType.RED) : (text, ButtonType.GRAY);

    void AddCell(string text, int style, Action choose, Sprite? icon = null, string tooltip = "")
    {
        var cell = groupSelections.CloneCell().Get<MultiPurposeCell>()!;
        var button = cell.Get<Button>()!;
        _selections.Add(button);
        button.SetButtonSprite(GlobalData.Get().GetButton(style));
        button.Default = false;
        button.Deliberate = true;
        button.Click = () => Choose(choose);
        TalkKeys.Mark(cell.Get<Label>("Key")!, _selections.Count);
        cell.Get<Label>("Text")!.Text = text;
        cell.Get<Image>("Icon")!.Sprite = icon;
        cell.Get<Image>("Icon")!.SetActive(icon != null);
        cell.Get<Label>("Tooltip")!.ShowUnlessEmpty(tooltip);
    }

    void RemoveCells()
    {
        // The focus is taken away before the cells go, or it would stay with a button that is no
        // longer in the list.
        if (Focus.Current.Holder is Button holder && _selections.Contains(holder))
            Focus.Current.Give(null);
        groupSelections.Clear();
        _selections.Clear();
        panelSelections.SetActive(false);
    }

    void Choose(Action answer)
    {
        RemoveCells();
        if (_loading)
            return;
        // Set before the answer runs: an answer may call Say, which clears the flag for its new
        // line. Set afterwards, it would block that line.
        _loading = true;
        StopCountdown();
        answer();
        Shell.DispatchEvent(GameEventType.NPC_SAY_POPUP_SELECTED);
    }

    void AnswerAboutBargains(Action answer)
    {
        // Checked again on the click, as the restriction may have come since the button was made.
        // The command is ended either way.
        if (RunsBargainSale)
            answer();
        Scene_Game.Get()?.EndNPCCommand();
    }

    void OpenBargainSale()
    {
        int now = GameTime.Get().NowGZT.ToHms();
        if (GameData.EXCHANGE?.IsBargainSaleOptionTime(now) == true)
        {
            Popup_ItemExchange_BargainSale.Show();
            Hide();
            return;
        }
        SayLine("Say_NotBargainSaleTime");
        // Times are numbers of the form hhmmss: 193000 gives 193000 / 10000 = 19 and 3000 / 100 =
        // 30. A negative or missing start shows no toast.
        if (GameData.EXCHANGE?.GetNextBargainSaleOptionStartTime(now) is >= 0 and var start)
            Shell.ShowToast("Toast_NextBargainSaleTime".L(start / 10000, start % 10000 / 100));
    }

    void SayLine(string key) => Say(_resUnit, speakerName, key.L(), NPCCommandType.CHAT);
}
