namespace Orvane;

/// <summary>
/// The strip on top of a screen: picture, title, the player's purse, and back, help and close above the hem. A template says
/// <c>&lt;UIHeaderComponent title="@Key" currencies="ruby, gold" help="OnHelp" /&gt;</c>.
/// Close cancels the screen unless told otherwise.
/// </summary>
public sealed class UIHeaderComponent : UIPanel
{
    public enum TargetButton { BtPrev, BtHelp, BtClose, BtCurrencies }

    const int MaxCurrencies = 4, NameSize = 20, DescSize = 16;

    public readonly Button btPrev = null!;
    public readonly Button btClose = null!;

    // What a template sets.
    readonly string title = "";

    /// <summary>The key of a web address for the help button, which stays hidden while that text is empty.</summary>
    readonly string helpAddress = "";

    readonly Sprite? picture = null;
    readonly Action? back = null, help = null, close = null;
    readonly List<Currency> currencies = [];

    readonly Label txtHeader = null!;
    readonly Image imgPicture = null!;
    readonly Button btHelp = null!;
    readonly Panel imgHeader = null!;
    readonly ObjectPoolManager cells = null!;
    readonly SceneObject titleRow = null!;
    Action? _callBackCurrency;

    public bool ShowsPurse => currencies.Count > 0;

    string HelpPage => (helpAddress == "" ? null : helpAddress.LRaw()) ?? "";

    /// <summary>Starts over with a title alone: no buttons and no purse.</summary>
    public UIHeaderComponent InitHeader(string textHeader, bool left = true)
    {
        Array.ForEach([btPrev, btHelp, btClose], static button => button.SetActive(false));
        titleRow.Box.Align = left ? Align.Start : Align.Center;
        return SetHeaderText(textHeader).ClearCurrency();
    }

    public UIHeaderComponent SetHeaderText(string textHeader)
    {
        txtHeader.Text = textHeader;
        return this;
    }

    /// <summary>The premium shop's dialogs have a hem of their own.</summary>
    public void SetPremium(bool isPremium) => imgHeader.Skin = GlobalData.Get().GetPopupHeader(isBM: isPremium);

    public UIHeaderComponent SetLeftPadding(float padding)
    {
        txtHeader.Object.Box.Margin = new Edges(0, 0, 0, padding);
        return this;
    }

    public UIHeaderComponent InitCurrency() => ClearCurrency();

    public UIHeaderComponent ClearCurrency()
    {
        currencies.Clear();
        Refresh();
        return this;
    }

    public UIHeaderComponent SetCurrency(Currency currency)
    {
        if (!currencies.Contains(currency))
            currencies.Add(currency);
        Refresh();
        return this;
    }

    /// <summary>Shows the button with that action. For the currencies it takes the place of their tips.</summary>
    public UIHeaderComponent SetButtonCallback(TargetButton target, Action? action)
    {
        if (target == TargetButton.BtCurrencies)
        {
            _callBackCurrency = action;
            return this;
        }
        var button = target == TargetButton.BtPrev ? btPrev : target == TargetButton.BtHelp ? btHelp : btClose;
        button.SetActive(true);
        button.Click = action;
        return this;
    }

    /// <summary>Without an action the help button hides.</summary>
    public void SetHelp(Action? action)
    {
        btHelp.SetActive(action != null);
        btHelp.Click = action;
    }

    /// <summary>The back key: back if there is such a button, else close.</summary>
    public void PressBackOrClose() => (btPrev.Object.ActiveSelf ? btPrev : btClose).Click?.Invoke();

    public string GetValue(Currency currency) => MyPlayer.Get()?.GetCurrency(currency).ToMoneyNum() ?? "";

    /// <summary>Where the currency's coin is, for what flies into the purse.</summary>
    public UIRect? GetRectTransform(Currency currency) => cells.GetUsedCell(currencies.IndexOf(currency))?.Find("Icon")?.Rect;

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED, GameEventType.MY_CLAN_UPDATED)]
    public override void Refresh() => RefreshCurrency();

    public void RefreshCurrency()
    {
        cells.SetActive(ShowsPurse);
        // In portrait, three amounts one below the other would make the header higher.
        cells.Object.Box.Flow = SuperLayoutElement.landscape ? Flow.Row : currencies.Count > 2 ? Flow.Wrap : Flow.Column;
        cells.Show(currencies.Take(MaxCurrencies), (currency, cell) =>
        {
            cell.Get<Image>("Icon")!.Sprite = GlobalData.Get().GetCurrencySprite(currency);
            cell.Get<Label>("Value")!.Text = GetValue(currency);
            cell.Get<Button>()!.Click = () => OnCurrency(currency, cell.Rect);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        txtHeader.Text = title;
        imgPicture.Sprite = picture;
        imgPicture.SetActive(picture != null);
        btPrev.Click = back;
        btHelp.Click = help ?? (HelpPage != "" ? OpenHelpPage : null);
        btClose.Click = close ?? CancelScreen;
        btPrev.SetActive(back != null);
        btHelp.SetActive(btHelp.Click != null);
    }

    void OpenHelpPage() => PlatformManager.Get().ShowWeb("", HelpPage);

    void CancelScreen() => Object.GetInParents<UIPopup>()?.OnCancel();

    void OnCurrency(Currency currency, UIRect cell)
    {
        if (_callBackCurrency != null)
            _callBackCurrency();
        else if (ResourceManager.Get().GetItemByID(MyPlayer.GetDataID(currency)) is { } item)
            Popup_TextToolTip.Show()
                .SetLine(item.name, NameSize, ThemeInks.Yellow, bold: true)
                .SetLine(item.desc, DescSize)
                .SetPos(Focus.Current.IsVisible ? cell.World.Center : Input.Current.MousePosition);
    }
}
