/*
 * Runs the enchant tab: a refresh settles on a scroll, fills the option rows, asks EnchantOffer
 * for an offer and leaves in _selectedStatus whether the work can begin. The click goes by that
 * status and sends the same selected fields as a request. The reply either raises an alert or puts
 * the item back in the bag. InitEnchant has to run before the first refresh, because it makes the
 * rows that the refresh fills.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane;

// Rolling an item's options again.
public sealed partial class Popup_Advance
{
    /// <summary>Stands for a chosen zodiac scroll that does not fit the target's kind of equipment.</summary>
    const long UnfitScroll = -1;

    public readonly CostButton btnEnchant = null!;
    public readonly UIRect rt_Options = null!;

    readonly AdvanceTarget targetEnchant = null!;
    readonly UpgradeMaterial enchantScroll = null!, fixScroll = null!;
    readonly Popup_Advance_MatList matList = null!;
    readonly Template optionRow = null!;
    readonly SceneObject panelEnchantThumbs = null!;
    readonly List<Option> baseOptions = [];
    Option specialOption = null!;
    long _selectedMaterialDataID, _selectedFixScrollID;

    public Thumb thumb_En_Scroll => enchantScroll.thumb;

    /// <summary>
    /// One bit for each kept base row. Rows 0 and 2 kept give 1 + 4 = 5, and since the bits differ,
    /// the sum equals a bitwise OR.
    /// </summary>
    int _fixFlag => baseOptions.Index().Sum(row => row.Item.GetFixed() ? 1 << row.Index : 0);

    /// <summary>
    /// The second scroll is picked only if the player holds it and none of the default. With
    /// neither in the bag the default is returned, so there is still a scroll to show.
    /// </summary>
    public static long GetEnchantScrollID() =>
        Me.CountHeld(EnchantOffer.DefaultScrollID) < 1 && Me.CountHeld(EnchantOffer.SecondScrollID) > 0
            ? EnchantOffer.SecondScrollID
            : EnchantOffer.DefaultScrollID;

    public void OnClickEnchant()
    {
        PlayClick();
        if (_waitResult || ChooseMarked() || _selectedItem == null || !Shell.HandleCommonStatus(_selectedStatus))
            return;
        Shell.DispatchEvent(GameEventType.TOUCH_ENCHANT);
        var request = new EnchantItem
        {
            titem_id = _selectedItemID, fix_flag = _fixFlag, scroll_data_id = (int)_selectedMaterialDataID,
        };
        Send(request, reply => ShowEnchantment(request, reply), static reply => reply.item);
    }

    void InitEnchant()
    {
        for (int index = 0; index < EnchantOffer.BaseOptions; index++)
            baseOptions.Add(new(this, optionRow.Create(rt_Options.Object), index));
        // The special row takes the index after the last base row, which is how Option tells it
        // apart.
        specialOption = new(this, optionRow.Create(rt_Options.Object), EnchantOffer.BaseOptions);
    }

    void ResetOptionRows() => baseOptions.ForEach(row => row.Release());

    void RefreshEnchant()
    {
        matList.Hide();
        var item = _selectedItem;
        bool hasRule = item != null && ResourceEnchant.Get(item, MyJob) != null;
        targetEnchant.Show(hasRule ? item : null);
        panelEnchantThumbs.SetActive(hasRule);
        if (item == null || !hasRule)
        {
            // Replaces the status left by the previous item, which OnClickEnchant would otherwise
            // go by.
            _selectedStatus = BAD_REQUEST;
            btnEnchant.ShowPrice(null, isEnabled: false);
            return;
        }

        // Comes before the rest because it may rewrite _selectedMaterialDataID, which is shown
        // below.
        var scroll = ChooseScroll(item);
        var options = EnchantOffer.RowsOf(item);
        // The special row is appended last to match the order of the options. The rows must be set
        // before the offer is made: SetOption decides whether a row can be kept, and _fixFlag
        // depends on that.
        foreach (var (row, option) in baseOptions.Append(specialOption).Zip(options))
            row.SetOption(option, scroll);
        var offer = EnchantOffer.For(item, MyJob, ItemRule.GetEnchantType(scroll), int.PopCount(_fixFlag), Terms)!;
        enchantScroll.Show(
            new(_selectedMaterialDataID, offer.Scrolls), nameKey: scroll == null ? "Popup_Advance_UnfitScroll" : null);
        fixScroll.Show(new(_selectedFixScrollID > 0 ? _selectedFixScrollID : EnchantOffer.FixScrollID, offer.FixScrolls));
        fixScroll.SetLocked(options.Take(EnchantOffer.BaseOptions).All(option => option == null));

        // The first reason found wins: the offer's refusal, then money, then the scroll. An unfit
        // scroll is null here and counts as a missing one.
        _selectedStatus = offer.Refusal != SUCCESS ? offer.Refusal
            : !CanPay(offer.Price) ? NOT_ENOUGH_GAME_MONEY
            : scroll == null || !enchantScroll.IsHeld ? NOT_ENOUGH_ENCHANT_SCROLL
            : SUCCESS;
        btnEnchant.ShowPrice(offer.Price, _selectedStatus == SUCCESS);
        targetEnchant.Explain(_selectedStatus);
    }

    /// <summary>
    /// Returns null for a zodiac scroll that does not fit the target. A selection that is no
    /// enchant material is first replaced by GetEnchantScrollID.
    /// </summary>
    ResourceItem? ChooseScroll(TItem target)
    {
        if (ResourceItem.Get(_selectedMaterialDataID)?.ContainsTag(ResourceTag.MATERIAL_ENCHANT) != true)
            _selectedMaterialDataID = GetEnchantScrollID();
        var scroll = ResourceItem.Get(_selectedMaterialDataID);
        if (ItemRule.GetEnchantType(scroll) == EnchantType.ZODIAC && !ItemRule.CanZodiacEnchant(target, scroll))
            _selectedMaterialDataID = UnfitScroll;
        return ResourceItem.Get(_selectedMaterialDataID);
    }

    void ShowEnchantment(EnchantItem request, EnchantItem.Result reply)
    {
        Shell.SetDelayMessage(false);
        if (reply.status == SUCCESS_ENCHANT_FAILED || reply.item is not { } item)
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_Advance_Fail_Enchant_F".L(ItemRule.GetName(request.scroll_data_id)));
            if (IsOpen)
                Refresh();
            return;
        }

        // Done before the check for a closed window, so the bag gets the new item either way.
        Me?.ReturnToBag(item);
        if (!IsOpen)
            return;
        var type = ItemRule.GetEnchantType(request.scroll_data_id);
        if (request.fix_flag != 0)
            PlatformManager.Get().ShowPlacement("SelectOptionChange", end: () => PlatformManager.Get().ShowPlacement(type switch
            {
                EnchantType.NORMAL => "RandomOptionChange",
                EnchantType.YELLOWDRAGON => "DragonOptionChange",
                _ => null,
            }));

        // A missing option counts as grade 0. The sound's number is one below the best grade, held
        // within 1 to 3: grade 3 gives 2, grade 0 gives 1.
        int best = EnchantOffer.RowsOf(item).Take(EnchantOffer.BaseOptions).Max(option => option?.grade ?? 0);
        Shell.PlaySE($"sfx_ui_enchant_normal_{Math.Clamp(best - 1, 1, 3)}");
        Result.Get_ItemEnchant()?.Play(new Result_ItemEnchant.Data
        {
            type = type, titem = item, rtSize = Rect, options = baseOptions, specialOption = specialOption,
        });
    }
}
