namespace Orvane;

/// <summary>Takes the HUD's place while the own house is furnished: the tiles to choose from, and saving and loading.</summary>
public sealed partial class Panel_HousingUI : EventBehaviour
{
    readonly UITabManager tab = null!;
    readonly UITableView scrollContent = null!;
    readonly Terrain2DCursor cursor = null!;
    readonly Button btEnlarge = null!;
    readonly Panel_Price rubies = null!, gold = null!;
    readonly HashSet<int> _tileMap = [];
    List<ResourceTile> listed = [];

    /// <summary>What was not saved when the server or the connection ended the editing.</summary>
    (long PlayerID, TFieldData Layout)? draft;

    static MyGameManager Shell => MyGameManager.Get();

    static PlayerHousingManager Housing => PlayerHousingManager.Get();

    static Terrain2D Terrain => Scene_Game.Get()!.terrain;

    public static Panel_HousingUI? Get() => Scene_Game.FindPanel<Panel_HousingUI>();

    /// <summary>Runs what would cost unsaved changes; if there are any, only after a question.</summary>
    public static void ConfirmDiscard(Action discard)
    {
        if (Scene_Game.Get() is { gs_isEditing: true, terrain.HasEdits: true })
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Housing_DiscardEdits".L(), discard)
                .SetButtonText(Popup_Alert.TargetButton.BtOK, "Housing_Discard".L());
        else
            discard();
    }

    public static void LeaveWithoutSaving()
    {
        Housing.ResetEdit();
        Scene_Game.Get()?.gs_isEditing = false;
    }

    public void Begin()
    {
        this.SetActive(true);
        RequestBag();
        if (draft is var (playerID, layout) && playerID == MyPlayer.Get()?.gs_id)
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Housing_ResumeDraft".L(), () => Resume(layout));
        draft = null;
    }

    public void End()
    {
        if (Terrain.HasEdits && MyPlayer.Get() is { } player)
            draft = (player.gs_id, Terrain.ParseTFieldData());
        cursor.gs_selectedTile = null;
        cursor.Hide();
        this.SetActive(false);
    }

    public void RequestBag() => Housing.GetTileBag(RefreshBag);

    public void RefreshBag(List<TTile> tiles)
    {
        ShowPurse();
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
                Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Housing_CannotSave".L(), LeaveWithoutSaving);
        });
    }

    public void OnShowLoadField()
    {
        Shell.PlayClick();
        Housing.GetSaveSlots(static slots => Shell.ShowPopup<Popup_HousingLoad>().Initialize(slots));
    }

    protected override void OnLateFrame()
    {
        int chosen = cursor.gs_selectedTile is { } tile ? listed.IndexOf(tile) : -1;
        if (chosen != (scrollContent.Chosen ?? -1))
            scrollContent.Chosen = chosen < 0 ? null : chosen;
        btEnlarge.Interactable = GameData.HOUSING?.GetFieldUpgradePrice((MyPlayer.Get()?.housing.gs_fieldLevel ?? 0) + 1) != null;
    }

    static void Resume(TFieldData layout)
    {
        if (Scene_Game.Get()?.gs_isEditing != true || Housing.gs_field?.housing_data is not { } saved)
            return;
        Terrain.InitTFieldData(layout);
        Terrain.TakeLocks(saved);
        Terrain.HasEdits = true;
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void ShowPurse()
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
