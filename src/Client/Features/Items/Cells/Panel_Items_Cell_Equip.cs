/*
 * Adds a check box to the item cell. ItemGrid calls RefreshCheck after the normal refresh of the
 * cell, with the answers of its two check callbacks.
 */
namespace Orvane;

/// <summary>A cell with a check box, for grids in which several items are ticked.</summary>
public sealed class Panel_Items_Cell_Equip : Panel_Items_Cell_2
{
    static readonly Skin Ticked = Skin.Parse("mark-accent"), Unticked = Skin.Parse("check-box-empty");

    readonly Image checkBox = null!;

    public bool isCheckable { get; private set; }

    public bool isChecked { get; private set; }

    public void RefreshCheck(bool isCheckable, bool isChecked)
    {
        this.isCheckable = isCheckable;
        // An item that cannot be checked never counts as checked: (false, true) stores false.
        this.isChecked = isCheckable && isChecked;
        checkBox.SetActive(isCheckable);
        checkBox.Icon = isChecked ? Symbol.Parse("check-bold") : null;
        checkBox.Get<Panel>()!.Skin = isChecked ? Ticked : Unticked;
    }

    public override void InitClear()
    {
        base.InitClear();
        // Unticks and hides the box, so that a reused cell does not carry over the last item's
        // tick.
        RefreshCheck(isCheckable: false, isChecked: false);
    }
}
