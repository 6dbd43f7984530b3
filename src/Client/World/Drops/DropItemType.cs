namespace Orvane;

/// <summary>The kinds of things on the ground.</summary>
public enum DropItemType
{
    NONE = DropType.NONE,
    BAG = DropType.BAG,
    ITEM = DropType.ITEM,
    FIELD_ITEM = DropType.FIELD_ITEM,
    HOUSING = DropType.HOUSING,
    FAKE = DropType.FAKE,
    FAKE_MAIL = DropType.FAKE_MAIL,
}

public static class DropItemTypeExtension
{
    /// <summary>The kind that a record's number stands for; none for an unknown one.</summary>
    public static DropItemType Of(int type) => Enum.IsDefined((DropItemType)type) ? (DropItemType)type : DropItemType.NONE;
}
