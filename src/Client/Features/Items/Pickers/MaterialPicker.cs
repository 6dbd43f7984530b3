namespace Orvane;

/// <summary>A dialog that lists the materials of which a recipe takes any one. The first is chosen to begin with.</summary>
public abstract class MaterialPicker : UIPopup
{
    protected readonly UITableView materials = null!;

    List<PackItem> _packs = [];

    protected PackItem? SelectedPack { get; private set; }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh() => materials.Show(
        _packs, (pack, cell) => cell.Get<MaterialCell>()!.Show(pack).Offer(pack.id == SelectedPack?.id, () => Select(pack)));

    /// <param name="packs">Without a list the dialog closes.</param>
    protected void List(IEnumerable<PackItem>? packs)
    {
        _packs = [.. packs ?? []];
        if (packs == null)
            Hide();
        else
            Select(_packs.FirstOrDefault());
    }

    protected virtual void OnSelected() { }

    void Select(PackItem? pack)
    {
        SelectedPack = pack;
        OnSelected();
        Refresh();
    }
}
