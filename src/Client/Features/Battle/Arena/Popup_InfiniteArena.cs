using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>
/// The talk with the arena's keeper. Through its choices one challenges a player, queues for a ranked match, and gets to the tiers
/// and the seasons.
/// </summary>
public sealed partial class Popup_InfiniteArena : UIPopup, IPointerClickHandler
{
    const float SecondsPerLetter = 0.02f;

    readonly UIHeaderComponent header = null!;
    readonly Label txtName = null!;
    readonly Typewriter txtChatText = null!;
    readonly Image imgNPCIcon = null!;
    readonly SceneObject imgTouchIcon = null!, panelInput = null!;
    readonly CanvasGroup panelSelections = null!;
    readonly ObjectPoolManager groupSelections = null!;
    readonly InputField input = null!;

    readonly List<Button> _selectionButtons = [];
    int _npcDataID, _maxGainGold1vs1, _maxGainGold3vs3;
    bool _inputType;
    string _dialogSound = Speaker.DefaultSound;
    Selection[] _selectionsInfo = [];
    Action? _callback;

    static MyPlayer Me => MyPlayer.Get()!;

    public static void Show(TNPCCommand command) => Shell.ShowPopup<Popup_InfiniteArena>().Initialize(
        command.npcDataID, command.arena?.maxGainGold1vs1 ?? 0, command.arena?.maxGainGold3vs3 ?? 0);

    /// <summary>The gold that ranked matches can still bring is shown beside them.</summary>
    public void Initialize(int npcDataID, int maxGainGold1vs1, int maxGainGold3vs3)
    {
        _npcDataID = npcDataID;
        _maxGainGold1vs1 = maxGainGold1vs1;
        _maxGainGold3vs3 = maxGainGold3vs3;
        ShowKeeper();
        Shell.DispatchEvent(GameEventType.SHOW_NPC_SAY_POPUP, ResourceUnit.Get(npcDataID));
        Me.RequestTPlayerArenaInfoTotal(() => IfOpen(Reset), withLoading: false, () => IfOpen(() =>
        {
            Shell.ShowRefusal("Popup_InfiniteArena_NoAnswer".L());
            Hide();
        }));
    }

    /// <summary>Types a line, and then offers its choices, the input, or to go on.</summary>
    /// <param name="callback">What a touch does after a line without choices, or the input's OK.</param>
    public void Say(string text, Selection[]? selections = null, bool inputType = false, Action? callback = null)
    {
        _inputType = inputType;
        _selectionsInfo = selections ?? [];
        _callback = callback;
        input.Text = "";
        imgTouchIcon.SetActive(false);
        panelInput.SetActive(false);
        PrepareChoices();
        Shell.StopSE(_dialogSound);
        Shell.PlaySE(_dialogSound);
        Speaker.Show(imgNPCIcon, ResourceUnit.Get(_npcDataID), line: text);
        txtChatText.Type(text, SecondsPerLetter, AwaitAnswer);
    }

    public void OnTouch()
    {
        PlayClick();
        if (txtChatText.IsTyping)
            txtChatText.Finish();
        else if (!_inputType && _selectionsInfo.Length == 0)
            _callback?.Invoke();
    }

    public void OnPointerClick(PointerEvent pointer) => OnTouch();

    public void OnInputOK()
    {
        PlayClick();
        _callback?.Invoke();
    }

    public void OnInputCancel() => OnPrev();

    public void OnPrev()
    {
        PlayClick();
        Reset();
    }

    /// <summary>The choices that can be made now, in order. Tutorials point at them.</summary>
    public IReadOnlyList<Button> GetButtons() => txtChatText.IsTyping ? [] : _selectionButtons;

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        header.btPrev.SetActive(false);
    }

    protected override void OnFrame() => TalkKeys.Run(this, GetButtons(), OnTouch);

    protected override void OnDestroyed()
    {
        Shell.StopSE(_dialogSound);
        base.OnDestroyed();
    }

    void OnSubmitInput(string _) => OnInputOK();

    void IfOpen(Action action)
    {
        if (IsOpen)
            action();
    }

    void ShowKeeper()
    {
        var keeper = ResourceUnit.Get(_npcDataID);
        txtName.Text = keeper?.name ?? "";
        _dialogSound = keeper?.dialogSound is { Length: > 0 } sound ? sound : Speaker.DefaultSound;
        Speaker.Show(imgNPCIcon, keeper);
    }

    void AwaitAnswer()
    {
        Shell.StopSE(_dialogSound);
        bool hasChoices = _selectionsInfo.Length > 0;
        imgTouchIcon.SetActive(!hasChoices && !_inputType);
        panelSelections.Opacity = 1;
        panelSelections.Interactable = true;
        panelSelections.BlocksPointer = true;
        if (panelInput.SetActiveReturn(_inputType && !hasChoices))
            input.TakeFocus();
    }

    /// <summary>The choices are laid out invisibly, so that the window does not jump when the line is complete.</summary>
    void PrepareChoices()
    {
        RemoveChoices();
        foreach (var choice in _selectionsInfo)
        {
            var cell = groupSelections.CloneCell().Get<MultiPurposeCell>()!;
            var button = cell.Get<Button>()!;
            _selectionButtons.Add(button);
            TalkKeys.Mark(cell.Get<Label>("Key")!, _selectionButtons.Count);
            cell.Get<Label>("Text")!.Text = choice.text;
            cell.Get<Label>("ToolTip")!.ShowUnlessEmpty(choice.tooltip);
            cell.Get<Label>("New")!.SetActive(choice.isNew);
            button.Click = () =>
            {
                PlayClick();
                RemoveChoices();
                choice.callback();
            };
        }
        panelSelections.SetActive(_selectionsInfo.Length > 0);
        panelSelections.Opacity = 0;
        panelSelections.Interactable = false;
        panelSelections.BlocksPointer = false;
    }

    void RemoveChoices()
    {
        if (Focus.Current.Holder is Button holder && _selectionButtons.Contains(holder))
            Focus.Current.Give(null);
        groupSelections.Clear();
        _selectionButtons.Clear();
    }

    // The window would lie between the player and the ways to rise again.
    [OnEvent(GameEventType.MY_UNIT_DEAD)]
    void CloseOnDeath() => Hide();

    /// <summary>One thing that can be chosen.</summary>
    public sealed record Selection(string text, Action callback, string? tooltip = null, bool isNew = false);
}
