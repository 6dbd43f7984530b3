/*
 * Opens items that hold other items and shows what came out of them. OpenBox may first ask for
 * consent, AskHowMany settles the count, and SendOpen picks the request by tag and then by type.
 * Pet eggs share the question of the count, but go out through the player's pet object.
 */
namespace Orvane;

// Opening sets, random boxes and pet eggs, one or many at once.
public sealed partial class MyPlayerUnit
{
    const int MaxPetsAtOnce = 12;

    static void ShowContents(ResourceItem box, int count, List<TItem> contents) =>
        Shell.ShowPopup<Popup_UseBundleItemResult>().Initialize(
            "BundleItem_Use_Result".L(), "Check_Item_In_The_Bag".L(), box.id, box.name ?? "", count, contents,
            static () => Panel_ToolTip.Get()?.ShowLastTooltip());

    /// <summary>
    /// A single item, or one without the bundle tag, runs the callback at once with 1; otherwise it
    /// runs when the popup answers. With a limit of 12, a stack of 30 offers 1 to 12 and a stack of
    /// 5 offers 1 to 5.
    /// </summary>
    static void AskHowMany(TItem item, ResourceItem resItem, int most, UIPopup.Callback<int> use)
    {
        if (item.count < 2 || !resItem.ContainsTag(ResourceTag.USE_BUNDLE))
            use(1);
        else
            Popup_ItemCount2.Show(
                "Item_Use_Multiple_At_Once".L(), resItem, "How_Many_Use_Items".L(resItem.name),
                1, Math.Min(most, item.count), use);
    }

    static void UseGacahPetItemSend(TItem item, ResourceItem resItem) => AskHowMany(item, resItem, MaxPetsAtOnce, count =>
    {
        // The cool-down starts only if the send returns true, so an egg that was not sent stays
        // usable.
        if (MyPlayer.Get()?.pet.SendUseGachaPetItem(item, resItem, count) == true)
            StartCooling(item, resItem);
    });

    void OpenBox(TItem item, ResourceItem box)
    {
        if (box.ContainsTag(ResourceTag.USE_BAG_ITEM_NOTICE_TIME_LIMIT))
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_UseBagItem_HasTimeLimit".L(), Open).SetDeed("UI_Open");
        else
            Open();

        void Open() => AskHowMany(item, box, item.count, count => SendOpen(item, box, count));
    }

    void SendOpen(TItem item, ResourceItem box, int count)
    {
        const AskOptions options = InPlay | AskOptions.Awaited;
        // The tag is tested before the type, so a set bag with the tag goes out as a bundle.
        if (box.ContainsTag(ResourceTag.USE_BUNDLE))
            SendUse(item, box, new UseBundleItem { item_id = item.id, count = count },
                reply => ShowContents(box, reply.used_count, reply.items), options);
        else if (box.type == ResourceItemType.SET_BAG_ITEM)
            SendUse(item, box, new UseSetItem { item_id = item.id, use_count = count },
                reply => ShowContents(box, count, reply.result_items), options);
        else
            SendUse(item, box, new UseGachaItem { item_id = item.id, use_count = count },
                reply => ShowContents(box, count, reply.result_items), options);
    }
}
