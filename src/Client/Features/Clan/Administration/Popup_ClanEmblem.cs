/*
 * Lets the player pick flag, emblem and a colour for each, and passes the ids on through a
 * callback. One of the two Initialize methods must run first: it records the starting state and
 * calls Begin, which finds the matching table entries and draws the window. A click on a part
 * stores it and calls Refresh, which rebuilds the lists of the current tab, the preview and the OK
 * button. OnOK checks the locks and reports the choice. Whether _tclan is set decides which parts
 * are offered and whether a price is shown.
 */
namespace Orvane;

/// <summary>Composes a clan's mark of flag, emblem and their colours. Its opener is told the four ids.</summary>
public sealed class Popup_ClanEmblem : UIPopup
{
    /// <summary>
    /// All four are ints, so the compiler does not notice a swapped pair. The colours are passed as
    /// ids of table entries and not as ARGB values.
    /// </summary>
    public new delegate void Callback(int emblemID, int emblemColorID, int flagID, int flagColorID);

    readonly UIHeaderComponent header = null!;
    readonly UITabManager tabOption = null!;
    readonly UIScrollList previewTable = null!, colorTable = null!;
    readonly CostButton btOK = null!;
    readonly ClanFlag preview = null!;
    /// <summary>
    /// Stays null for a clan that is yet to be founded.
    /// </summary>
    TClan? _tclan;
    Callback? _callback;
    ResourceClanEmblem? _selectedEmblem;
    ResourceClanFlag? _selectedFlag;
    ResourceClanColor? _selectedEmblemColor, _selectedFlagColor;

    /// <summary>A clan that is yet to be founded has no ids here, so that any choice counts as a change.</summary>
    (int EmblemID, uint EmblemColor, int FlagID, uint FlagColor) start;

    static ResourceManager Tables => ResourceManager.Get();

    /// <summary>
    /// A clan yet to be founded counts as level 1.
    /// </summary>
    int ClanLevel => _tclan?.level ?? 1;

    /// <summary>
    /// Without a chosen entry the starting colour is still painted, for instance when no offered
    /// colour has its value.
    /// </summary>
    uint EmblemColor => _selectedEmblemColor?.Argb ?? start.EmblemColor;

    uint FlagColor => _selectedFlagColor?.Argb ?? start.FlagColor;

    (int, uint, int, uint) Choice => ((int)(_selectedEmblem?.id ?? 0), EmblemColor, (int)(_selectedFlag?.id ?? 0), FlagColor);

    /// <summary>
    /// Holds null for whatever is not chosen yet, which keeps the OK button off.
    /// </summary>
    ResourceClanHeraldry?[] Parts => [_selectedEmblem, _selectedEmblemColor, _selectedFlag, _selectedFlagColor];

    /// <summary>For a clan that exists: everything is offered, some of it locked, and a change has its price.</summary>
    public Popup_ClanEmblem Initialize(TClan tclan)
    {
        _tclan = tclan;
        header.SetCurrency(Currency.CLANCAPITAL);
        // Like _tclan, this must be set before Begin, which looks the colours up by these values
        // and filters the tables by the clan's level.
        start = (tclan.emblem_id, tclan.emblem_color, tclan.flag_id, tclan.flag_color);
        return Begin(Tables.GetClanEmblemByID(tclan.emblem_id), Tables.GetClanFlagByID(tclan.flag_id));
    }

    /// <summary>For a clan that is about to be founded. The colours are 0xAARRGGBB.</summary>
    public Popup_ClanEmblem Initialize(ResourceClanEmblem? data, uint emblemColor, ResourceClanFlag? flag, uint flagColor)
    {
        start = (0, emblemColor, 0, flagColor);
        return Begin(data, flag);
    }

    public void SetCallback(Callback callback) => _callback = callback;

    public override void Refresh()
    {
        if (tabOption.CurrentIndex == 0)
            RefreshFlag();
        else
            RefreshEmblem();
        var (emblemID, emblemColor, flagID, flagColor) = Choice;
        preview.SetFlag(emblemID, emblemColor, flagID, flagColor);
        // Tuples compare by value, so undoing a change turns the button off again: with flag 7 at
        // the start, choosing 8 enables it and going back to 7 disables it.
        btOK.Interactable = !Parts.Contains(null) && Choice != start;
        if (_tclan != null)
            btOK.SetPrice(Currency.CLANCAPITAL, GameData.CLAN!.CHANGE_LOGO_PRICE);
        else
            btOK.SetShowCost(false);
    }

    public override void OnOK()
    {
        // Besides stopping an incomplete choice, the pattern gives the four parts as non-null
        // variables for the callback.
        if (Parts is not [{ } emblem, { } emblemColor, { } flag, { } flagColor])
            return;
        // A click in the lists selects locked parts too, so they can be seen in the preview; here
        // is where they are refused.
        if (Parts.Any(part => IsLocked(part!)))
            Shell.ShowRefusal("Popup_ClanEmblem_Not_Enough_ClanLevel_to_change".L());
        else
            CloseAfter(PlayClick, () => _callback?.Invoke((int)emblem.id, (int)emblemColor.id, (int)flag.id, (int)flagColor.id));
    }

    Popup_ClanEmblem Begin(ResourceClanEmblem? emblem, ResourceClanFlag? flag)
    {
        _selectedEmblem = emblem;
        _selectedFlag = flag;
        // Looked up by value, since the start holds colours and not their ids. If no offered entry
        // matches, the result is null and a colour has to be picked before OK is possible.
        _selectedEmblemColor = Offered(Tables.GetClanEmblemColors()).Find(color => color.Argb == start.EmblemColor);
        _selectedFlagColor = Offered(Tables.GetClanFlagColors()).Find(color => color.Argb == start.FlagColor);
        Refresh();
        return this;
    }

    void OnTabChanged() => Refresh();

    void RefreshFlag()
    {
        // The cells are painted in the colours chosen at the moment, which is why picking a colour
        // has to rebuild this list too.
        List(previewTable, Tables.GetClanFlags(), _selectedFlag, flag => _selectedFlag = flag, (flag, cell) =>
        {
            Paint(cell, "Preview", flag.sprite, FlagColor);
            Paint(cell, "Frame", flag.sprite_Frame, EmblemColor);
            Paint(cell, "Emblem", null, EmblemColor);
        });
        List(colorTable, Tables.GetClanFlagColors(), _selectedFlagColor, color => _selectedFlagColor = color, FillColor);
    }

    void RefreshEmblem()
    {
        List(previewTable, Tables.GetClanEmblems(), _selectedEmblem, emblem => _selectedEmblem = emblem, (emblem, cell) =>
        {
            // On the cloth that it will be seen on: a dark emblem would be lost on a dark cell, a pale one on a pale cell.
            Paint(cell, "Preview", _selectedFlag?.sprite, FlagColor);
            // Both tabs fill the same table, so the layer that the flags use is switched off
            // explicitly.
            Paint(cell, "Frame", null, EmblemColor);
            Paint(cell, "Emblem", emblem.sprite, EmblemColor);
        });
        List(colorTable, Tables.GetClanEmblemColors(), _selectedEmblemColor, color => _selectedEmblemColor = color, FillColor);
    }

    /// <summary>
    /// The chosen part is handed in as it is at the time of the call. The check mark therefore
    /// moves only because a click ends in Refresh, which builds the lists again with the new
    /// choice.
    /// </summary>
    void List<T>(UIScrollList list, List<T> parts, ResourceClanHeraldry? chosen, Action<T> choose, Action<T, SceneObject> fill)
        where T : ResourceClanHeraldry => list.Show(Offered(parts), (part, cell) =>
    {
        fill(part, cell);
        cell.Find("Lock")!.SetActive(IsLocked(part));
        cell.Get<Label>("LockLv")!.Text = "PlayerLevel_F".L(part.minClanLevel);
        cell.Find("Check")!.SetActive(part == chosen);
    }, part =>
    {
        choose(part);
        Refresh();
    });

    /// <summary>
    /// An existing clan sees all parts, with a lock on those above its level; for a new one they
    /// are left out.
    /// </summary>
    List<T> Offered<T>(List<T> parts) where T : ResourceClanHeraldry => parts.FindAll(part => _tclan != null || !IsLocked(part));

    /// <summary>
    /// The minimum itself is enough: a part that needs level 3 is locked at 2 and open at 3.
    /// </summary>
    bool IsLocked(ResourceClanHeraldry part) => ClanLevel < part.minClanLevel;

    static void FillColor(ResourceClanColor color, SceneObject cell) => cell.Get<Image>("Cell")!.Color = color.Argb.ToColor();

    static void Paint(SceneObject cell, string layer, Sprite? sprite, uint color)
    {
        var image = cell.Get<Image>(layer)!;
        // Without a sprite the layer is switched off, so that no plain coloured area is drawn in
        // its place.
        image.Enabled = sprite != null;
        image.Sprite = sprite;
        image.Color = color.ToColor();
    }
}
