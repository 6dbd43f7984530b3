/*
 * Lists the pieces in the main bag that match the selected pack and returns the one the player
 * applies, together with that pack. Selecting a pack runs OnSelected, which rebuilds the list;
 * Refresh draws it; a click goes through Choose, which refuses or keeps the piece; OnApply
 * answers. The selected piece lives in _selectItem, which also decides whether the apply button
 * can be pressed.
 */
namespace Orvane;

/// <summary>Asks which of the player's pieces of equipment a recipe shall use up. The least valuable comes first.</summary>
public sealed class Popup_SelectEquipItem : MaterialPicker
{
    readonly UITableView pieces = null!;
    readonly Button btApply = null!;
    List<TItem> _titems = [];
    TItem? _selectItem;
    Action<PackItem, TItem>? _onSelect;
    Func<TItem, bool>? _onAvailable;

    /// <param name="onAvailable">Which pieces the recipe can take; without it, all.</param>
    public void Initialize(IEnumerable<PackItem>? packitems, Action<PackItem, TItem>? onSelect, Func<TItem, bool>? onAvailable)
    {
        _onSelect = onSelect;
        _onAvailable = onAvailable;
        List(packitems);
    }

    public void RefreshItems()
    {
        // A piece chosen for the previous pack must not be applied to the new one, so the choice
        // is dropped with the old list.
        _selectItem = null;
        // False sorts before true, so an unworn level 5 piece comes before a worn level 0 one;
        // level counts only among pieces equal in worn, sealed and locked.
        _titems =
        [
            .. (MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG) ?? []).Where(item => item.data_id == SelectedPack?.id)
                .OrderBy(static item => (IsWorn(item), item.@sealed, item.locked, item.level, CountOptions(item)))
                .ThenBy(static item => item.special_option != null),
        ];
    }

    public override void Refresh()
    {
        base.Refresh();
        btApply.Interactable = _selectItem != null;
        pieces.Show(_titems, (item, cell) =>
        {
            // A piece the recipe cannot take stays in the list, but its cell gets no click action.
            bool isUsable = _onAvailable?.Invoke(item) ?? true;
            cell.Get<MaterialCell>()!.Show(item, isUsable)
                .Offer(item.id == _selectItem?.id, isUsable ? () => Choose(item) : null);
        });
    }

    public void OnApply()
    {
        if (SelectedPack is { } pack && _selectItem is { } item)
            CloseAfter(PlayClick, () => _onSelect?.Invoke(pack, item));
    }

    protected override void OnSelected() => RefreshItems();

    static bool IsWorn(TItem item) => MyPlayer.Get()?.IsEquipped(item.id) == true;

    static int CountOptions(TItem item) =>
        new[] { item.option1, item.option2, item.option3, item.option4 }.Count(static option => option != null);

    void Choose(TItem item)
    {
        // The first objection wins: a piece both worn and locked is refused as worn. A refusal
        // keeps the earlier choice.
        string? objection = IsWorn(item) ? "Popup_SelectEquipItem_Equip_Error"
            : item.@sealed ? "Popup_SelectEquipItem_Seal_Error"
            : item.locked ? "Popup_SelectEquipItem_Locked_Error"
            : null;
        if (objection != null)
        {
            Shell.ShowRefusal(objection.L());
            return;
        }

        _selectItem = item;
        Refresh();
    }
}
