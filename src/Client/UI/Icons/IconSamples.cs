/*
 * Shows icons and reward lines in example states. The icon sample makes one copy of the icon for
 * each entry of Kinds and lets the entry dress it, so a new look needs only a new entry. The other
 * two samples pass fixed values to the component's own Initialize.
 */
using static Orvane.Thumb;

namespace Orvane;

sealed class ThumbSample : Sample<Thumb>
{
    /// <summary>
    /// Each entry gets an icon that has its options already. The cool-down of 12 seconds out of 20
    /// is an "Update" call, so the shade stands still at 0.6. SetGauge(true) alone would leave a
    /// new gauge full and therefore transparent; the 0.6 after it makes it visible.
    /// </summary>
    static readonly Action<IThumbView>[] Kinds =
    [
        icon => icon.RefreshItem(new TItem { data_id = 30001, count = 24 }).SetNew(true),
        icon => icon.RefreshItem(new TItem { data_id = 10011, level = 3, locked = true }).SetEquip(true),
        icon => icon.RefreshItem(25002).SetSelect(true).ShowComparePower(Power.UPPER),
        icon => icon.RefreshItem(10021).SetNoUse(true).ShowComparePower(Power.LOWER),
        icon => icon.RefreshItem(new TItem { data_id = 10001, count = -1, durability_max = 100 }),
        icon => icon.RefreshItem(21001).SetGrade(4).SetSealed(true).SetTimeLimited(true),
        icon => icon.RefreshItem(21005).SetGrade(5).SetTrade(true).SetTradeImg(true),
        icon => icon.RefreshItem(40008).SetUseOnlyQuest(true),
        icon => icon.RefreshItem(40001).SetDisable(true).SetChecked(true),
        icon => icon.RefreshRewardItem(ItemIDs.GOLD, 123_456),
        icon => icon.RefreshRewardItem(ItemIDs.EXP_RATIO, 150),
        icon => icon.RefreshSkill(ResourceSkill.Get(1001), Zodiac.Type.NONE).SetSkillRemainCount(true, 2, 3),
        icon => icon.RefreshSkill(ResourceSkill.Get(3001), Zodiac.Type.NONE).UpdateCoolWaiting(20, 12),
        icon => icon.RefreshBuff(1).SetBackground(BackType.SLOT_GUARDIAN03),
        icon => icon.RefreshUnit(ResourceUnit.Get(301)).SetGauge(true).SetGauge(0.6f).SetPetSpawn(true),
        icon => icon.RefreshItem_Custom(ResourceUnit.Get(302)!.sprite, ResourceItemType.PET, ItemPetType.RIDE),
        icon => icon.SetFlag(FlagType.USER_INFO).RefreshJob(1, 1, isPartyMaster: true).SetUserLevel(true, "27"),
        icon => icon.RefreshItem(new TItem { data_id = 10011, level = 7, locked = true })
            .SetEquip(true).SetNew(true).SetTrade(true).SetSealed(true),
        icon => icon.RefreshItem(21001).SetTimeLimited(true).SetDisable(true).SetText(true, "Expired").SetTrade(true),
        icon => icon.RefreshItem_Custom(ResourceUnit.Get(301)!.sprite, ResourceItemType.PET, ItemPetType.RIDE).SetTrade(true),
        icon => icon.RefreshSkill(ResourceSkill.Get(1001), Zodiac.Type.NONE).SetLock(true).SetSkillRemainCount(true, 1, 3),
        icon => icon.RefreshJob(-1, 0),
        icon => icon.RefreshAvatarEmpty(),
        icon => icon.RefreshEmpty(),
    ];

    protected override void Fill(Thumb screen)
    {
        // The grid hangs beside the icon, not inside it, so hiding the icon on the next line
        // leaves the copies visible.
        var grid = Template.Of("""<Grid columns="4" cell="56" gap="12" self="center" />""").Create(screen.Object.Parent);
        screen.SetActive(false);
        // The flag is set before the entry runs, because the marks are checked against the options
        // at the moment they are set.
        foreach (var fill in Kinds)
            fill(screen.Clone(grid).SetFlag(FlagType.ALL));
    }
}

sealed class UIEventTextSample : Sample<UIEventText>
{
    protected override void Fill(UIEventText screen) => screen.Initialize(30001, "Small Healing Potion × 3");
}

sealed class Reward_ContentSample : Sample<Reward_Content>
{
    protected override void Fill(Reward_Content screen)
    {
        // Rubies and gold take the branch with the currency picture; the third line is an item and
        // reads as its name followed by "x 2".
        screen.Initialize("First place", new TItem { data_id = ItemIDs.RUBY, count = 300 });
        screen.Clone().Initialize("Second place", new TItem { data_id = ItemIDs.GOLD, count = 1_234_567 });
        screen.Clone().Initialize("Third place", new TItem { data_id = 10001, count = 2 });
    }
}
