namespace Orvane;

/// <summary>Asks how many of a stack to buy, sell or move.</summary>
public sealed partial class Popup_ItemCount : UIPopup
{
    public enum Type { BUY_ITEM, SELL_ITEM, DROP_ITEM, PUT_ITEM, TAKE_ITEM, STORAGE_ITEM, PUT_GIVE_QUEST_ITEM, DECOMPOSE_ITEM }

    // Not built yet: the screen.
    public static void Show(Type type, TItem titem, Callback<TItem, int> callback) => NotYet.Say(NotYet.Feature.Other);
}
