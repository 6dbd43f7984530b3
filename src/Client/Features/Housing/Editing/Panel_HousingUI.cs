/*
 * Runs the furnishing panel from Begin to End. Begin binds the terrain and the player's draft,
 * asks for the tile bag and puts back a layout that was kept. The bag's reply fills _tileMap,
 * which decides whether a chosen cell hands its tile to the cursor or opens the purchase. When the
 * panel is switched off, OnDeactivate keeps or forgets the draft by terrain.HasEdits, so that flag
 * must be right by then.
 */
namespace Orvane;

/// <summary>Takes the HUD's place while the own house is furnished: the tiles to choose from, and saving and loading.</summary>
public sealed partial class Panel_HousingUI : EventBehaviour
{
    readonly UITabManager tab = null!;
    readonly UITableView scrollContent = null!;
    readonly Terrain2DCursor cursor = null!;
    readonly Button btEnlarge = null!;
    readonly Panel_Price rubies = null!, gold = null!;
    /// <summary>
    /// Ids of the tiles in the player's bag; Fill hides the price for them and Choose selects them
    /// without a purchase.
    /// </summary>
    readonly HashSet<int> _tileMap = [];
    /// <summary>
    /// The tiles in the order the table was given them; OnLateFrame finds the selected tile's row
    /// by its index here.
    /// </summary>
    List<ResourceTile> listed = [];
    Terrain2D terrain = null!;
    HousingDraft? draft;

    static PlayerHousingManager Housing => PlayerHousingManager.Get();

    public static Panel_HousingUI? Get() => Scene_Game.FindPanel<Panel_HousingUI>();

    /// <summary>Runs what would cost unsaved changes; if there are any, only after a question.</summary>
    public static void ConfirmDiscard(Action discard)
    {
        if (Scene_Game.Get() is { gs_isEditing: true, terrain.HasEdits: true })
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Housing_DiscardEdits".L(), discard)
                .SetDeed("Housing_Discard", isFinal: true);
        else
            discard();
    }

    public static void LeaveWithoutSaving()
    {
        // The reset comes before the furnishing ends, since edits still flagged when the panel is
        // switched off are kept as a draft.
        Housing.ResetEdit();
        Scene_Game.Get()?.gs_isEditing = false;
    }

    public void Begin(Terrain2D furnished)
    {
        terrain = furnished;
        draft = new(MyPlayer.Get()!.gs_id);
        this.SetActive(true);
        RequestBag();
        // A draft is resumed only when the saved field is there too, because Resume takes the
        // locks from it.
        if (draft.Find() is { } layout && Housing.gs_field?.housing_data is { } saved)
            Resume(layout, saved);
    }

    public void End()
    {
        cursor.gs_selectedTile = null;
        cursor.Hide();
        Shell.HideAllPopupByType<HousingSlotsPopup>();
        this.SetActive(false);
    }

    public void RequestBag() => Housing.GetTileBag(RefreshBag);

    public void RefreshBag(List<TTile> tiles)
    {
        ShowMoney();
        _tileMap.Clear();
        _tileMap.UnionWith(tiles.Select(static tile => tile.data_id));
        RefreshTileTable(TileTypeExtended.FromInt(tab.CurrentIndex));
    }

    public void RefreshTileTable(TileType category)
    {
        listed = ResourceManager.Get().GetTilesByTile(category).FindAll(static tile => tile.visible);
        scrollContent.Show(listed, Fill, Choose);
    }

    public void OnTabChanged()
    {
        RefreshTileTable(TileTypeExtended.FromInt(tab.CurrentIndex));
        scrollContent.ScrollsToTop();
    }

    /// <summary>A cursor that is out stays where it is, so that one cell can be given a floor and then a chair.</summary>
    public void OnSelectTile(ResourceTile? tile)
    {
        if (tile == null)
            return;
        if (cursor.IsShown)
            cursor.Initialize(cursor.TilePos, tile);
        else
            cursor.PlaceAtPlayer(tile);
        // OnFrame reads no keys while a visible focus has a holder, so the focus is given up here
        // to let arrows and Enter reach the cursor.
        Focus.Current.Give(null);
    }

    public void OnReset()
    {
        Shell.PlayClick();
        ConfirmDiscard(Housing.ResetEdit);
    }

    public void OnEnlarge() => Popup_Upgrade_HousingField.Show();

    public void OnShowSaveField()
    {
        Shell.PlayClick();
        Housing.GetSaveSlots(static slots => Shell.ShowPopup<Popup_HousingSave>().Initialize(slots), onFailed: static () =>
        {
            if (Scene_Game.Get()?.gs_isEditing == true)
                Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Housing_CannotSave".L(), LeaveWithoutSaving)
                    .SetDeed("Housing_ExitUnsaved", isFinal: true);
        });
    }

    public void OnShowLoadField()
    {
        Shell.PlayClick();
        Housing.GetSaveSlots(static slots => Shell.ShowPopup<Popup_HousingLoad>().Initialize(slots));
    }

    /// <summary>Also when the connection, the scene or the program ends in the middle of it.</summary>
    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        if (terrain is { HasEdits: true })
            draft?.Keep(terrain.ParseTFieldData());
        else
            draft?.Forget();
    }

    protected override void OnLateFrame()
    {
        // A selected tile of another category is not in listed and gives -1, the same as no tile,
        // so no row is marked. The comparison keeps Chosen from being assigned in frames where
        // nothing changed.
        int chosen = cursor.gs_selectedTile is { } tile ? listed.IndexOf(tile) : -1;
        if (chosen != (scrollContent.Chosen ?? -1))
            scrollContent.Chosen = chosen < 0 ? null : chosen;
        // Looks up the price of the next level: at level 2 it asks for level 3, and null disables
        // the button.
        btEnlarge.Interactable = GameData.HOUSING?.GetFieldUpgradePrice((MyPlayer.Get()?.housing.gs_fieldLevel ?? 0) + 1) != null;
    }

    void Resume(TFieldData layout, TFieldData saved)
    {
        terrain.InitTFieldData(layout);
        terrain.TakeLocks(saved);
        // The restored layout is still unsaved: the flag makes ConfirmDiscard ask and OnDeactivate
        // keep it again.
        terrain.HasEdits = true;
        Shell.ShowCenterLabel("Housing_EditsAreBack".L());
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void ShowMoney()
    {
        rubies.Initialize(Currency.RUBY, MyPlayer.Get()?.GetCurrency(Currency.RUBY) ?? 0);
        gold.Initialize(Currency.GOLD, MyPlayer.Get()?.GetCurrency(Currency.GOLD) ?? 0);
    }

    void Fill(ResourceTile tile, SceneObject cell)
    {
        cell.Get<Image>("imgTile")!.Sprite = tile.sprite.Get();
        cell.Get<Label>("txtName")!.Text = tile.name;
        cell.Find("priceBG")!.SetActive(!_tileMap.Contains(tile.id));
        ShowPrice(cell.Get<Label>("txtGold")!, tile.buyPrice.gold);
        ShowPrice(cell.Get<Label>("txtRuby")!, tile.buyPrice.ruby);

        static void ShowPrice(Label label, int amount)
        {
            label.Text = amount.ToMoneyNum();
            // An amount of 0 hides the label's parent, so a tile for 500 gold and 0 rubies shows
            // only the gold.
            label.Object.Parent!.SetActive(amount > 0);
        }
    }

    void Choose(ResourceTile tile)
    {
        if (_tileMap.Contains(tile.id))
            OnSelectTile(tile);
        else
            Shell.ShowPopup<Popup_BuyHousingTile>().Initialize(tile);
    }
}
