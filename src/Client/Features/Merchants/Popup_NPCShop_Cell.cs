/*
 * Draws one row in one of three forms, for a ware, a repair or a buy-back. Each form works out its
 * name, note and price and then goes through the same two steps, one for the item and one for the
 * button. The row decides nothing about the trade itself; the action comes from the shop.
 */
namespace Orvane;

/// <summary>A row of a merchant's list: an item, and the button that buys, repairs or buys it back.</summary>
public sealed class Popup_NPCShop_Cell : Component
{
    /// <summary>
    /// Units of stored durability that make up one point on screen.
    /// </summary>
    const int DurabilityPerPoint = 100;

    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtDurability = null!, txtJob = null!;
    readonly CostButton button = null!;

    public void ShowWare(TItem ware, Action buy)
    {
        var kind = ware.GetData();

        // So that its tooltip shows a new item.
        ware.durability_max = kind?.durability ?? 0;
        // Changes the ware itself, not a copy, so the full durability stays on the object in the
        // merchant's list.
        ware.durability = ware.durability_max;
        Show(ware, NameWithLevel(kind), "");
        // Passed on bare, because ShowBuyItem plays its own click; the other two forms wrap their
        // action in Shell.Click.
        Offer("UI_Buy", kind?.gameMoneyPrice ?? 0, buy);
    }

    public void ShowRepair(TRepairData repair, Action start)
    {
        var item = repair.item!;
        // Rounds up, so an item with anything left does not read as 0: 1 gives 1, 250 gives 3, and
        // 0 stays 0. The maximum is rounded down.
        long left = (item.durability + DurabilityPerPoint - 1L) / DurabilityPerPoint;
        string durability = "Stat_Durability_F".L(left.ToMoneyNum(), (item.durability_max / DurabilityPerPoint).ToMoneyNum());
        Show(item, NameWithLevel(item.GetData()), durability, MyPlayer.Get()?.IsEquipped(item.id) == true);
        Offer("UI_Repair", repair.repair_price, () => Shell.Click(start));
    }

    public void ShowRefund(TRefundItem entry, Action buyBack)
    {
        var item = entry.titem!;
        string name = ItemRule.GetName(item.data_id) + (item.count > 1 ? $" X {item.count}" : "");
        // Time that has run out is held at zero instead of turning negative.
        Show(item, name, GameTime.Get().SpanFromNowSeconds(entry.until_at, noNegative: true).ToString6());
        Offer("UI_Rebuy", MerchantRule.GetSellPrice(item), () => Shell.Click(buyBack));
    }

    static string NameWithLevel(ResourceItem? kind) =>
        kind is { minLevel: > 0 } ? "NPC_Shop_LevelLimit_F".L(kind.name, kind.minLevel) : kind?.name ?? "";

    void Show(TItem item, string name, string note, bool isWorn = false)
    {
        int job = item.GetData()?.job ?? 0;
        thumb.SetFlag(Thumb.FlagType.TOOL_TIP).ShowOwned(item, isWorn).SetOnClick(_ => Describe(item));
        txtName.Text = name;
        txtDurability.ShowUnlessEmpty(note);
        txtJob.Text = $"{"UI_Job".L()}: {GameData.JOB.GetJobName(job)}";
        // Warns just when the check says no; without a player the result is null and the text
        // stays quiet.
        txtJob.Ink = MyPlayer.Get()?.CheckJob(item.GetData()) == false ? "warn" : "quiet";
        txtJob.SetActive(job >= Job.WARRIOR);
    }

    void Offer(string captionKey, long price, Action act) =>
        button.SetName(captionKey.L()).SetPrice(Currency.GOLD, price).SetOnClick(act);

    void Describe(TItem item)
    {
        Shell.PlayClick();
        Panel_ToolTip.Get()?.Show(item, tooltipRectTransform: Rect);
    }
}
