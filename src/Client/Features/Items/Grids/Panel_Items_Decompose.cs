namespace Orvane;

/// <summary>The same five tabs as for trading, with a check box on each item that can be taken apart.</summary>
public sealed class Panel_Items_Decompose : Panel_Items_Exchange
{
    public CheckableItem? onShowCheckbox, onShowChecked;

    public delegate bool CheckableItem(TItem titem);

    public void RefreshItemCell() => RefreshItems();

    public override void CellCallback(Panel_Items_Cell_2 cell, int index)
    {
        base.CellCallback(cell, index);
        (cell as Panel_Items_Cell_Equip)?.RefreshCheck(Holds(onShowCheckbox), Holds(onShowChecked));

        bool Holds(CheckableItem? test) => cell.titem is { } item && test?.Invoke(item) == true;
    }
}
