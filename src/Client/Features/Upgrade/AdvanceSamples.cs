/*
 * Puts one worn sword and its companions into a sample player's bag, then fills each of the
 * workshop's screens from them. The base class's Prepare logs the player in and builds Target and
 * Twins, and a subclass's Fill hands them to its screen. Fill reads what Prepare made, so Prepare
 * has to run first. The popup's samples go through Apply, which picks the tabs and raises the
 * event that puts Target on the anvil, while the others call their screen's own Show or
 * Initialize.
 */
using Orvane.Practice;

namespace Orvane;

/// <summary>The workshop with a well-used sword on the anvil, and scrolls of every kind in the bag.</summary>
abstract class AdvanceSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    const int Sword = 10011;

    /// <summary>
    /// Null until the login callback in Prepare has run, and a new item after each Prepare, so what
    /// a Fill changes on it does not carry over.
    /// </summary>
    protected TItem Target { get; private set; } = null!;

    /// <summary>
    /// Two more pieces of equipment that the repair sample offers as materials.
    /// </summary>
    protected List<TItem> Twins { get; } = [];

    public override void Prepare() => SamplePlayer.LogIn(login =>
    {
        var bag = login.player!.gameBag!;
        Target = WellUsed(SamplePlayer.Give(login.player, Sword));
        // The list outlives a Prepare, so without this a second run would leave four items in it.
        Twins.Clear();
        Twins.AddRange([SamplePlayer.Give(login.player, 10001), SamplePlayer.Give(login.player, 10021)]);
        // Gives the other equipment full durability with the same maximum as the target, 5 of 5
        // beside its 3 of 5. Items without game data are passed over.
        foreach (var item in bag.items.Where(item => item.GetData() is { } kind && ItemRule.IsEquipment(kind) && item != Target))
            item.up_durability = item.up_durability_max = Target.up_durability_max;
        // Only kinds that the bag lacks are given. The filter is lazy, so it searches the bag just
        // before each gift, and that search is over when Give runs.
        foreach (var (kind, count) in SmithsKit.Contents.Where(stack => bag.items.All(item => item.data_id != stack.Kind.id)))
            SamplePlayer.Give(login.player, kind.id, count);
    });

    /// <summary>
    /// Changes a clone, so that Target can still serve as the other side of a comparison. With
    /// level++ the copy is at level 4 while Target stays at 3.
    /// </summary>
    protected static TItem Changed(TItem item, Action<TItem> change)
    {
        var copy = WireCodec.Clone(item);
        change(copy);
        return copy;
    }

    /// <summary>
    /// The tabs are set before the event goes out, so that its handlers meet the screen on the tab
    /// that the sample is about.
    /// </summary>
    protected void Apply(Popup_Advance screen, int tab, int subTab = Popup_Advance.SUB_TAB_UPGRADE)
    {
        screen.tab.SetCurrentIndex(tab);
        screen.subTabUpgrade.SetCurrentIndex(subTab);
        Shell.DispatchEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM, Target.id, false);
    }

    /// <summary>
    /// Leaves room for change in both directions: level 3 can rise or fall, and 3 of 5 durability
    /// shows full and empty hearts. The options differ in grade, and the third carries the zodiac
    /// mark instead of a set grade.
    /// </summary>
    static TItem WellUsed(TItem item)
    {
        item.level = 3;
        item.up_durability = 3;
        item.up_durability_max = 5;
        item.up_guarantee = 3;
        item.option1 = new() { data_id = (int)Stat.STR, value = 4, grade = ItemGrade.RARE };
        item.option2 = new() { data_id = (int)Stat.ADD_HP, value = 35, grade = ItemGrade.LEGENDARY };
        item.option3 = new() { data_id = (int)Stat.DEX, value = 6, is_zodiac_enchant = true };
        return item;
    }
}

sealed class Popup_AdvanceEmptySample : AdvanceSample<Popup_Advance>;

sealed class Popup_AdvanceSample : AdvanceSample<Popup_Advance>
{
    protected override void Fill(Popup_Advance screen)
    {
        Apply(screen, Popup_Advance.TAB_UPGRADE);
        screen.toggle_AddScroll.On = true;
    }
}

sealed class Popup_AdvanceRepairSample : AdvanceSample<Popup_Advance>
{
    protected override void Fill(Popup_Advance screen)
    {
        Apply(screen, Popup_Advance.TAB_UPGRADE, Popup_Advance.SUB_TAB_REPAIR);
        // The target is applied first, then each material by an event of its own.
        foreach (var material in Twins)
            Shell.DispatchEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_MATERIAL, material.id);
    }
}

sealed class Popup_AdvanceEnchantSample : AdvanceSample<Popup_Advance>
{
    protected override void Fill(Popup_Advance screen)
    {
        Apply(screen, Popup_Advance.TAB_ENCHANT);
        // Turns on the second toggle, and throws if the options hold fewer than two.
        screen.rt_Options.Object.GetAllInChildren<Toggle>().ElementAt(1).On = true;
    }
}

sealed class Popup_AdvancePromoteSample : AdvanceSample<Popup_Advance>
{
    protected override void Fill(Popup_Advance screen)
    {
        // The top level and the bonus of 0.1 are in place before Apply, so that the event's
        // handlers already see them.
        Target.level = GameData.ITEM.UPGRADE_MAX_LEVEL;
        MyPlayer.Get()!.gs_loginResult.hottimes.Add(new() { isEnabled = true, item_promote_success_ratio = 0.1f });
        Apply(screen, Popup_Advance.TAB_PROMOTE);
    }
}

sealed class Popup_Advance_MatListSample : AdvanceSample<Popup_Advance_MatList>
{
    public override float Seconds => 1;

    protected override void Fill(Popup_Advance_MatList screen) => screen.Show(EnchantOffer.SecondScrollID);
}

sealed class AdvanceTargetSample : AdvanceSample<AdvanceTarget>
{
    protected override void Fill(AdvanceTarget screen)
    {
        screen.Show(Target, "Popup_Advance_Upgrade_Empty");
        screen.Explain(StatusCode.NOT_ENOUGH_GAME_MONEY);
    }
}

sealed class UpgradeMaterialSample : AdvanceSample<UpgradeMaterial>
{
    protected override void Fill(UpgradeMaterial screen) => screen.Show(new(EnchantOffer.DefaultScrollID, 2));
}

sealed class DurabilityPipsSample : AdvanceSample<DurabilityPips>
{
    protected override void Fill(DurabilityPips screen) => screen.Show(Target);
}

sealed class StatChangesSample : AdvanceSample<StatChanges>
{
    /// <summary>
    /// Both stages are null if the sword has no game data, and the list then stays empty.
    /// </summary>
    protected override void Fill(StatChanges screen) => screen.Show(ItemStage.Of(Target), ItemStage.Of(Target)?.Promoted);
}

sealed class AdvanceOutcomeSample : AdvanceSample<AdvanceOutcome>
{
    /// <summary>
    /// A failed promotion leaves the item as it was, so Target is both before and after.
    /// </summary>
    protected override void Fill(AdvanceOutcome screen) =>
        screen.ShowPromotion(Target, Target, StatusCode.SUCCESS_PROMOTE_FAILED);
}

sealed class Result_ItemUpgradeSample : AdvanceSample<Result_ItemUpgrade>
{
    /// <summary>
    /// Fills the outcome inside the result screen directly, so none of the animation's steps run.
    /// </summary>
    protected override void Fill(Result_ItemUpgrade screen) => screen.Object.GetInChildren<AdvanceOutcome>()!
        .ShowUpgrade(Target, Changed(Target, item => item.level++), StatusCode.SUCCESS_UPGRADED);
}

sealed class Result_ItemPromoteSample : AdvanceSample<Result_ItemPromote>
{
    protected override void Fill(Result_ItemPromote screen) => screen.Object.GetInChildren<AdvanceOutcome>()!
        .ShowPromotion(Target, Changed(Target, item => item.data_id = item.GetData()!.promotedID), StatusCode.SUCCESS_PROMOTED);
}

sealed class Popup_UpgradeResultSample : AdvanceSample<Popup_UpgradeResult>
{
    public override float Seconds => 1;

    /// <summary>
    /// Shows a failure that costs a level and a heart: the first copy is at level 4 with 3
    /// durability, the second at level 3 with 2.
    /// </summary>
    protected override void Fill(Popup_UpgradeResult screen) => screen.Initialize(
        Changed(Target, item => item.level++), Changed(Target, item => item.up_durability--), StatusCode.SUCCESS_UPGRADE_FAILED);
}

sealed class Popup_PromoteResultSample : AdvanceSample<Popup_PromoteResult>
{
    protected override void Fill(Popup_PromoteResult screen) => screen.Initialize(
        Target, Changed(Target, item => item.data_id = item.GetData()!.promotedID), StatusCode.SUCCESS_PROMOTED);
}

sealed class Popup_UpgradeItemSample : AdvanceSample<Popup_UpgradeItem>
{
    const int WeaponScroll = 400501;

    /// <summary>
    /// Without a callback, OK does no more than click.
    /// </summary>
    protected override void Fill(Popup_UpgradeItem screen) => screen.Initialize(ResourceItem.Get(WeaponScroll)!, Target, null);
}
