/*
 * Fills the item tooltips with sample data, each in a state worth looking at. ItemTipSample gives
 * the sample player an item, sets common starting values, lets a subclass change them in Edit, and
 * shows the result on the wanted tab. The other samples hand their data to the screen directly.
 */
using static Orvane.ToolTipButton;

namespace Orvane;

/// <summary>The tooltip of an item in the sample player's bag.</summary>
abstract class ItemTipSample(int dataID, Panel_BagItemToolTip.TOOLTIP_TAB tab = default) : SceneSample<Panel_ToolTip>
{
    protected override void Fill(Panel_ToolTip screen)
    {
        var item = SamplePlayer.Give(MyPlayer.Get()!.gs_tplayer!, dataID);
        // These values come before Edit, so a subclass states only what differs, and Edit comes
        // before Show, so the tooltip is built from the finished item.
        item.created_at = 1;
        item.tradable = item.GetData()!.canTrade;
        item.level = 0;
        Edit(item);
        screen.Show(item, mine: true, toolTipType: TYPE.ITEM);
        // Follows Show, which initializes the tooltip whose tabs are switched here.
        screen.tooltip.Object.GetInChildren<UITabManager>()!.SetCurrentIndex((int)tab, callBack: tab != default);
    }

    protected virtual void Edit(TItem item) { }
}

sealed class Panel_ToolTipSample() : ItemTipSample(10011)
{
    protected override void Edit(TItem item)
    {
        item.level = 3;
        item.up_guarantee = 3;
        item.up_durability = 3;
        item.up_durability_max = 5;
        item.durability = 8_400;
    }
}

sealed class Panel_ToolTipSetSample() : ItemTipSample(25002, Panel_BagItemToolTip.TOOLTIP_TAB.SET);

sealed class Panel_ToolTipEnchantSample() : ItemTipSample(25001, Panel_BagItemToolTip.TOOLTIP_TAB.ENCHANT)
{
    protected override void Edit(TItem item) => item.option2 = new() { data_id = (int)Stat.STR, grade = 2, value = 6 };
}

sealed class Panel_ToolTipPotionSample() : ItemTipSample(30001)
{
    protected override void Edit(TItem item) => item.count = 24;
}

sealed class Panel_ToolTipSignetSample() : ItemTipSample(25102)
{
    protected override void Edit(TItem item)
    {
        item.@sealed = true;
        item.up_durability_max = 3;
        item.durability = 120;
        item.durability_max = 9_000;
    }
}

sealed class Panel_ToolTipTimedSample() : ItemTipSample(25101, Panel_BagItemToolTip.TOOLTIP_TAB.ENCHANT)
{
    /// <summary>
    /// The limit lies 200,000 seconds ahead, which is 2 days, 7 hours and 33 minutes, counted from
    /// the moment the sample is filled.
    /// </summary>
    protected override void Edit(TItem item) => item.until_at = (long)GameTime.Get().NowSeconds + 200_000;
}

sealed class Panel_ToolTipScrollSample() : ItemTipSample(400610);

sealed class Panel_ToolTipMountSample : SceneSample<Panel_ToolTip>
{
    const int Mount = 60002;

    /// <summary>
    /// Show takes only a TItem, so the pet is first turned into one.
    /// </summary>
    protected override void Fill(Panel_ToolTip screen) =>
        screen.Show(ToNetwork.GetFakeTItem(MyPlayer.Get()!.GetMyPet(Mount)), mine: true, toolTipType: TYPE.PET);
}

sealed class Panel_BagItemToolTipSample : SceneSample<Panel_BagItemToolTip>
{
    const int Costume = 51002;

    protected override void Fill(Panel_BagItemToolTip screen) =>
        screen.Initialize(
            SamplePlayer.NewItem(Costume), mine: true, exchange: false, isCompare: false, showWiki: true, showAcquisition: true,
            TYPE.STORAGE_PUT, onClose: null, checkItem: null);
}

sealed class Panel_BagItemToolTipUseSample : Sample<Panel_BagItemToolTipUse>
{
    /// <summary>
    /// Without a player RefreshBase would close the panel at once instead of filling it.
    /// </summary>
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Panel_BagItemToolTipUse screen) => screen.Initialize(30001);
}

sealed class Popup_RewardToolTipSample : Sample<Popup_RewardToolTip>
{
    /// <summary>
    /// Longer than the half second that the tip takes to fade in.
    /// </summary>
    public override float Seconds => 1;

    /// <summary>
    /// The unit with the most drops gives the longest list. If there are no units MaxBy returns
    /// null, and Initialize hides the tip.
    /// </summary>
    protected override void Fill(Popup_RewardToolTip screen) => screen.Initialize(
        ResourceManager.Get().allUnits.MaxBy(unit => unit.dropItems.Count), canvasPt: new Vector2(-130, -200));
}
