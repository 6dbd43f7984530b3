/*
 * Drives the item tooltip from opening to closing. Initialize stores the item with its flags and
 * calls RefreshBase, which fills the header, one of three middle sections, the tools and the
 * buttons. These steps share _titem and _resItem, so an item must have been accepted before they
 * run. Close asks the parent Panel_ToolTip to hide, whereas Hide only reports to the opener's
 * callback.
 */
namespace Orvane;

/// <summary>Describes one item: a header, a section for its kind, and what can be done with it where it was tapped.</summary>
public sealed partial class Panel_BagItemToolTip : Component
{
    /// <summary>
    /// _titem and _resItem are set together and stay null until Initialize accepts an item.
    /// </summary>
    TItem _titem = null!;
    ResourceItem _resItem = null!;
    bool _mine, _exchange, _isCompare, _showWiki, _showAcquisition, _isEquiped;
    ToolTipButton.TYPE toolTipType;
    Action? _onClose;
    CheckItem? _checkItem;

    public delegate bool CheckItem(long itemID);

    /// <summary>The item's name as rich text.</summary>
    public string Title => _titem.GetTitle("night");

    static MyPlayer Player => MyPlayer.Get()!;

    /// <summary>It exists on the server, unlike one that only stands for its kind.</summary>
    bool _isRealTitem => _titem.id > 0;

    /// <summary>
    /// Both are needed: an item passed as mine but with id 0 is a preview and gets no lock or seal
    /// button.
    /// </summary>
    bool IsOwned => _mine && _isRealTitem;

    /// <summary>Some stats have a name of their own for each job.</summary>
    int NamingJob => _resItem.job >= 1 ? _resItem.job : Player.GetJob();

    public void Initialize(
        TItem? titem, bool mine, bool exchange, bool isCompare, bool showWiki, bool showAcquisition,
        ToolTipButton.TYPE toolTipType, Action? onClose, CheckItem? checkItem)
    {
        // An item without data is turned away before anything is stored, so the fields keep the
        // previous item.
        if (titem?.GetData() is not { } data)
        {
            Close();
            return;
        }
        _titem = titem;
        _resItem = data;
        _mine = mine;
        _exchange = exchange;
        _isCompare = isCompare;
        _showWiki = showWiki;
        _showAcquisition = showAcquisition;
        this.toolTipType = toolTipType;
        _onClose = onClose;
        _checkItem = checkItem;
        // Looked up only here. RefreshBase on its own draws with the stored value.
        _isEquiped = Player.IsWorn(titem.id);
        RefreshBase();
    }

    public void RefreshBase()
    {
        // Callers may refresh before any item was accepted; nothing happens then.
        if (_resItem == null)
            return;
        RefreshTop();
        if (ItemRule.IsEquipment(_resItem))
            RefreshMidPanelEquip();
        else if (ItemRule.IsPet(_resItem))
            RefreshMidPanelSummon();
        else
            RefreshMidPanelConsumable();
        // Must follow RefreshTop, which sets the lock and seal buttons that RefreshWiki counts.
        RefreshWiki();
        RefreshButtons();
    }

    public void Hide()
    {
        // Cleared before it is invoked, so a callback that leads back to Hide finds null and does
        // not run twice.
        var closed = _onClose;
        _onClose = null;
        closed?.Invoke();
    }

    /// <summary>
    /// Opens a tag that the caller has to end with EndColor; ColorTag does both.
    /// </summary>
    public static string BeginColor(Color color) => $"<color=#{color.ToHex(withAlpha: true)}>";

    public static string BeginColor(byte r, byte g, byte b, byte a) => BeginColor(Color.FromBytes(r, g, b, a));

    public static string EndColor() => "</color>";

    public static string ColorTag(object text, byte r, byte g, byte b, byte a) => $"{BeginColor(r, g, b, a)}{text}{EndColor()}";

    /// <summary>Emphasises by colour instead of weight.</summary>
    public static string Bold(object x) => $"<color=#FBDC81>{x}{EndColor()}";

    protected override void OnCreated()
    {
        // The coin is the same for all items, so it is set once here and not on each refresh.
        var coin = GlobalData.Get().GetCurrencySprite(Currency.GOLD);
        foreach (var icon in new[] { iconGoldEquipPrice, iconGoldConsumablePrice, iconGoldDecode })
            icon.Sprite = coin;
        foreach (var list in FoldingLists)
            list.SetTurnOnOffCallBack(OnListToggled);
    }

    /// <summary>A small tip over this one, at the pointer.</summary>
    internal static void Explain(string name, string description)
    {
        const int NameSize = 16, DescriptionSize = 15;
        Shell.PlayClick();
        Popup_TextToolTip.Show(UIPopup.ORDER.UI_OVER_EFFECT)
            .SetAlign(TextAnchor.MiddleLeft)
            .SetLine(name, NameSize, ThemeInks.Yellow, bold: true)
            .SetLine(description, DescriptionSize)
            .SetPos(Input.Current.MousePosition);
    }

    void ShowSection(Component section)
    {
        // Compares references, so passing one of the three sections shows it and hides the other
        // two.
        panelMiddleEquip.SetActive(section == panelMiddleEquip);
        panelMiddleConsumable.SetActive(section == panelMiddleConsumable);
        panelMiddleSummom.SetActive(section == panelMiddleSummom);
    }

    void ShowPrice(Image coin, Label price)
    {
        // A sellPrice of 0 means the item cannot be sold: the coin goes and the label says so in
        // the "bad" ink.
        bool isSold = _resItem.sellPrice > 0;
        coin.SetActive(isSold);
        price.Text = isSold ? NotationRule.ItemCountNotation(ItemIDs.GOLD, _resItem.sellPrice) : "Item_Cannot_Sell".L();
        price.Ink = isSold ? "text" : "bad";
    }

    void OnClose()
    {
        Shell.PlayClick();
        Close();
    }

    /// <summary>Both tooltips.</summary>
    void Close() => Object.GetInParents<Panel_ToolTip>()?.HideAll();
}
