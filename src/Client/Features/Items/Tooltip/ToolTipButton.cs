namespace Orvane;

/// <summary>What an item's tip offers to do with it.</summary>
public static class ToolTipButton
{
    public enum TYPE
    {
        NONE, ITEM, PET, APPLY, APPLY_REPAIR_BASE, APPLY_REPAIR_MATERIAL, STORAGE_PUT, STORAGE_TAKE, CLAN_DISTRIBUTE,
        GIVE_QUEST_ITEM_PUT_IN, GIVE_QUEST_ITEM_TAKE_OUT,
    }
}
