namespace Orvane;

/// <summary>Offers the item that a place of a quest asks for: to use it, or to see where it can be had.</summary>
public sealed partial class Panel_BagItemToolTipUse : Component
{
    readonly Thumb itemThumb = null!;
    readonly Label txtItemName = null!;
    readonly Button useButton = null!, panel_Button_How_To_Get = null!;
    ResourceItem? _resItem;
    TItem? _titem;

    public void Initialize(long itemDataID)
    {
        _resItem = ResourceItem.Get(itemDataID);
        RefreshBase();
    }

    public void RefreshBase()
    {
        if (_resItem == null || MyPlayer.Get() is not { } player)
        {
            Close();
            return;
        }
        var held = player.GetBagItemByDataID(ItemRule.GetBagID(_resItem), _resItem.id, withSealed: true);
        _titem = held ?? ToNetwork.GetFakeTItem(_resItem, 0, 0);
        itemThumb.SetFlag(Thumb.FlagType.DISABLE_TOOL_TIP)
            .ShowOwned(_titem, isWorn: player.IsWorn(_titem.id))
            .SetDisable(held == null);
        txtItemName.Text = _titem.GetTitle("night");

        // A missing item tagged USE_ONLY_QUEST keeps its use button, greyed out; other missing
        // items show the way to get them instead.
        bool offersUse = held != null || _resItem.ContainsTag(ResourceTag.USE_ONLY_QUEST);
        useButton.Interactable = held != null;
        useButton.SetActive(offersUse);
        panel_Button_How_To_Get.SetActive(!offersUse);
    }

    public void OnUseItem()
    {
        MyPlayerUnit.Get()?.UseItem(_titem!, showAlert: false, forced: false, isWithCenterMessage: true);
        OnClose();
    }

    public void OnHelpHowToGet()
    {
        Popup_ItemAcquisition.Show(_resItem!.id);
        OnClose();
    }

    void OnClose()
    {
        Shell.PlayClick();
        Close();
    }

    void Close() => Object.GetInParents<Panel_ToolTip>()?.HideAll();
}
