using static Orvane.Constants;

namespace Orvane;

/// <summary>The main bag in four tabs and the costumes in a fifth, to choose what to part with.</summary>
public class Panel_Items_Exchange : Panel_Items_Bag_Simple
{
    public enum Tab { WEAPON, ARMOR_ACCESSORY, CONSUMABLE, BAG_OTHER, AVATAR }

    public static List<TItem> FilterCategory(List<TItem> titems, int category) => (Tab)category switch
    {
        Tab.AVATAR => ItemRule.FilterCategory(titems, FilterCategoryType.EXTERIOR),
        >= Tab.WEAPON and <= Tab.BAG_OTHER => ItemRule.FilterCategory(titems, category),
        _ => [],
    };

    protected override List<TItem> ListItems(MyPlayer player)
    {
        _bagItemID = (Tab)CurrentTab == Tab.AVATAR ? ItemIDs.AVATAR_BAG : ItemIDs.GAME_BAG;
        return base.ListItems(player);
    }

    protected override void OnCreated()
    {
        SetFilter(FilterCategory);
        base.OnCreated();
    }
}
