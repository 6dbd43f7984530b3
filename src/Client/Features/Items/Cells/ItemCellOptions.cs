namespace Orvane;

/// <summary>How a <see cref="Panel_Items_Cell_2"/> draws its item. Without any change it is a cell of the bag.</summary>
public readonly record struct ItemCellOptions()
{
    public bool Selected { get; init; }

    public bool Disable { get; init; }

    public bool Clickable { get; init; } = true;

    public Thumb.FlagType Flag { get; init; } = Thumb.FlagType.ALL;

    /// <summary><c>NONE</c> takes the ground that the item's kind has.</summary>
    public Thumb.BackType Back { get; init; } = Thumb.BackType.NONE;

    /// <summary>Leaves out the mark of what is on a quick slot or a potion button.</summary>
    public bool NotEquip { get; init; }

    /// <summary>While it is empty it looks like a costume's slot.</summary>
    public bool IsAvatar { get; init; }

    /// <summary>An arrow says whether wearing the item would raise or lower the combat power.</summary>
    public bool ShowPowerChange { get; init; } = true;
}
