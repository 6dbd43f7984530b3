/*
 * Plays the workshop through the scripted client Ada: upgrading, repairing, enchanting and
 * promoting a sword. The constructor hands her the sword and enough scrolls and gold that a
 * request fails only for the reason a test sets up. Tests put the sword in a known state through
 * Held, send requests with StatusOf, and compare the outcome with what the offer classes foretell.
 * The last test gathers the refusals, spoiling one condition after another.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>What the workshop rolls, charges and refuses.</summary>
public sealed class AdvanceTests : ItemHolderTest
{
    const int Sword = 10001, Hat = 20010, Tries = 10_000;
    const int WeaponScroll = 400501, LuckyScroll = 902001, Stabilizer = 400508, Accelerator = 400507;
    const int Plain = 400601, Special = 400603, Binding = 400604, RedBird = 400611, PromoteScroll = 400701;

    readonly long sword;

    public AdvanceTests()
    {
        sword = Give(Sword);
        int[] supplies = [WeaponScroll, LuckyScroll, Stabilizer, Accelerator, Plain, Special, Binding, RedBird, PromoteScroll];
        // Each stack must outlast the 10,000 rolls of the chance test, so 100,000 leaves room for
        // up to ten of a kind per roll.
        foreach (int kind in supplies)
            Give(kind, stack => stack.count = 100_000);
        Edit(player => player.Record.currency!.gold = 100_000_000);
        // Level 2 is enough for the workshop; the refusal test shows that level 1 is not.
        Edit(player => player.Character.Public.level = 2);
    }

    /// <summary>
    /// Looked up anew at each use, because the tests write to it and expect the server to roll with
    /// the changed values. Single fails the test if the sword has vanished or appears twice.
    /// </summary>
    TItem Held => Items(ItemIDs.GAME_BAG).Single(item => item.id == sword);

    [Theory]
    [InlineData("upgrade", 0.4)]
    [InlineData("upgrade with luck in the smith's hour", 0.6)]
    [InlineData("promote", 0.8)]
    [InlineData("repair", 0.35)]
    public void TheShareOfSuccessesIsTheChanceShown(string work, double chance)
    {
        bool isLucky = work.Contains("luck");
        if (isLucky)
            Server.Command("Ada", "//smith");
        // The offers depend on the sword's kind and level, so the state has to be set before the
        // chance is read as well as before each roll.
        Reset();
        // Percent leaves the lucky scroll out, so its ten points are added by hand. In the smith's
        // hour the offer has to say 50: (50 + 10) / 100 = 0.6, against 0.4 for the plain upgrade.
        float shown = Server.With("Ada", player => work switch
        {
            "promote" => PromoteOffer.For(Held, SmithsHour.TermsOf(player))!.Chance,
            "repair" => RepairRule.GetChance(Held, [ItemMaker.Make(Server, Sword)]),
            _ => (UpgradeOffer.For(Held, SmithsHour.TermsOf(player))!.Percent + (isLucky ? 10 : 0)) / 100f,
        });

        // Anything but the three success statuses counts as a miss, so a request refused by
        // mistake would pull the share down and fail the comparison.
        int successes = Enumerable.Range(0, Tries).Count(_ =>
        {
            // A roll can change the level, the durability or the kind of the sword, and without
            // this the next try would have another chance.
            Reset();
            return StatusOf(work switch
            {
                "promote" => new PromoteItem { itemID = sword },
                "repair" => new RepairUpDurability { repairItemID = sword, repairMatIDs = { Give(Sword) } },
                _ => new UpgradeItem { item_id = sword, use_add_percent_id = isLucky ? LuckyScroll : 0 },
            }) is SUCCESS_UPGRADED or SUCCESS_PROMOTED or SUCCESS_REPAIR_UP_DURABILITY;
        });

        // Three standard deviations at the most.
        Assert.Equal(chance, shown, 0.001);
        // The spread is widest at a chance of 0.5: the root of 0.25 / 10,000 is 0.005, and three
        // times that is 0.015.
        Assert.Equal(shown, successes / (double)Tries, 0.015);

        void Reset()
        {
            // A promotion changes data_id, so it is put back too. Promotion needs level 5, at
            // which an upgrade is refused, hence 4 for the other work. A durability of 1 still
            // allows an upgrade and is low enough for a repair, which an untouched sword is
            // refused.
            Held.data_id = Sword;
            Held.level = work == "promote" ? 5 : 4;
            Held.up_durability = 1;
        }
    }

    [Fact]
    public void TheBonusHoursListTheSmithsHourAsTheWorkshopKnowsIt()
    {
        const double Evening = 20 * 3600;
        // Stops one second short of 20 hours after the day's end, so that the two seconds passed
        // next carry the running server over the start of the hour.
        Server.AdvanceClock(Server.Calendar.EndOf(Period.Day) - Server.Now + Evening - 1);
        Pass(2);

        var listed = ada.Request<GetTimeEvents.Result>(new GetTimeEvents()).hottimes.Single();

        Assert.True(listed.isEnabled);
        Assert.True(Server.With("Ada", player => SmithsHour.TermsOf(player).HotTimes.Single().isEnabled));
    }

    [Theory]
    [InlineData(2, false, false, "2/5 3/5")]
    [InlineData(4, false, false, "3/4 4/4 5/5")]
    [InlineData(4, true, false, "4/5 5/5")]
    [InlineData(3, true, true, "3/5 4/5 5/5")]
    public void AnUpgradeLeavesOneOfTheseLevelsAndAttempts(int level, bool steadied, bool quickened, string expected)
    {
        // Each outcome reads as level/durability. From 4/5 a success gives 5/5, while a failure
        // costs one durability and may cost a level: 4/4 or 3/4. The stabilizer makes a failure
        // free, and the accelerator lets a success skip a level, from 3 to 5. Two hundred tries
        // give the rarer outcomes room to turn up.
        var outcomes = Enumerable.Range(0, 200).Select(_ =>
        {
            Held.level = level;
            Held.up_durability = 5;
            StatusOf(new UpgradeItem { item_id = sword, use_stabilizer = steadied, use_accelerator = quickened });
            return $"{Held.level}/{Held.up_durability}";
        });

        Assert.Equal(expected, string.Join(' ', outcomes.Distinct().Order()));
    }

    [Fact]
    public void EachScrollRollsOnlyItsOwnRows()
    {
        // A 1 marks a row that changed. The order matters: the next call keeps rows, which only
        // exist once this one has rolled them. Its 0b0101 sets bits 0 and 2, so the first and
        // third rows stay.
        Assert.Equal("1111-", Changes(Plain, keep: 0));
        Assert.Equal("-1-1-", Changes(Plain, keep: 0b0101));
        Assert.Equal("----1", Changes(Special, keep: 0));
        Assert.Equal("1----", Changes(RedBird, keep: 0));
        Assert.True(Held.option1!.is_zodiac_enchant);
        // The four requests together use two Bindings, as many as the rows kept in the second.
        Assert.Equal(100_000 - 2, Server.With("Ada", player => player.CountOf(Binding)));

        string Changes(int scroll, int keep)
        {
            var before = EnchantOffer.RowsOf(Held);
            Assert.Equal(SUCCESS, StatusOf(new EnchantItem { titem_id = sword, scroll_data_id = scroll, fix_flag = keep }));
            return string.Concat(EnchantOffer.RowsOf(Held).Zip(before, (now, was) => now == was ? '-' : '1'));
        }
    }

    /// <summary>
    /// The predicate picks out offenders. A kind passes if it is declared not promoteable, or if
    /// its offer succeeds and leads to a kind exactly one grade higher. A missing offer gives null,
    /// which matches neither and so counts as an offender.
    /// </summary>
    [Fact]
    public void EveryPieceOfEquipmentCanBeTakenToItsHighestGrade() => Edit(_ => Assert.DoesNotContain(
        ResourceManager.Get().allItems.Where(kind => kind.upgradeMaxLevels.Count > 0 && kind.minGrade < kind.maxGrade),
        kind => PromoteOffer.For(new() { data_id = kind.id, level = 5 }, AdvanceTerms.Usual)?.Refusal
            is not ITEM_NOT_PROMOTEABLE and var refusal
            && (refusal != SUCCESS || ResourceItem.Get(kind.promotedID)?.minGrade != kind.minGrade + 1)));

    [Fact]
    public void WhatMayNotBeDoneChangesNothing()
    {
        long locked = Give(Sword, item => item.locked = true);
        long spent = Give(Sword, item => item.up_durability = 0);
        long top = Give(Sword, item => item.level = 5);
        var (hat, stored) = (Give(Hat), Give(Sword, bagID: ItemIDs.STORAGE));
        // Fills all four ordinary rows, so that a fix_flag of 15, binary 1111, asks to keep every
        // one and leaves nothing to roll.
        long enchanted = Give(Sword, item => item.option1 = item.option2 = item.option3 = item.option4 = new() { data_id = 1 });
        long heirloom = Give(400_010_001, item => item.level = 5);
        long worn = Server.With("Ada", player => player.Record.clothes!.equip_slot!.weapon!.id);
        Refuses(
            (new UpgradeItem { item_id = stored }, NOT_FOUND_ITEM),
            (new UpgradeItem { item_id = IdOf(Plain) }, ITEM_NOT_UPGRADABLE),
            (new UpgradeItem { item_id = locked }, ITEM_LOCKED),
            (new UpgradeItem { item_id = spent }, ITEM_NO_DURABILITY),
            (new UpgradeItem { item_id = top }, ITEM_NOT_UPGRADABLE),
            (new UpgradeItem { item_id = hat }, NOT_ENOUGH_UPGRADE_SCROLL),
            (new UpgradeItem { item_id = sword, use_add_percent_id = Plain }, BAD_REQUEST),
            (new UpgradeItem { item_id = sword, use_add_percent_id = -1 }, BAD_REQUEST),
            (Repair(sword, top), ITEM_UP_DURABILITY_NOT_ZERO),
            (Repair(spent), BAD_REQUEST),
            (Repair(spent, spent), BAD_REQUEST),
            (Repair(spent, top, top), BAD_REQUEST),
            (Repair(spent, hat), BAD_REQUEST),
            (Repair(spent, top, locked), ITEM_LOCKED),
            (Repair(spent, top, worn), ITEM_EQUIPPED),
            (Repair(spent, stored), NOT_FOUND_ITEM),
            (new EnchantItem { titem_id = sword, scroll_data_id = Binding }, BAD_REQUEST),
            (new EnchantItem { titem_id = sword, scroll_data_id = 400602 }, NOT_ENOUGH_ENCHANT_SCROLL),
            (new EnchantItem { titem_id = sword, scroll_data_id = Plain, fix_flag = 1 }, BAD_REQUEST),
            (new EnchantItem { titem_id = enchanted, scroll_data_id = Plain, fix_flag = 15 }, MAX_FIXED_ENCHANT_OPTIONS),
            (new EnchantItem { titem_id = enchanted, scroll_data_id = RedBird, fix_flag = 1 }, BAD_REQUEST),
            (new EnchantItem { titem_id = hat, scroll_data_id = RedBird }, ITEM_NOT_ENCHANTABLE),
            (new PromoteItem { itemID = sword }, ITEM_NOT_MAX_LEVEL),
            (new PromoteItem { itemID = heirloom }, ITEM_MAX_GRADE));

        // Gold runs out while the level still suffices. It stays at 10 for the cases after this,
        // so their LOW_LEVEL also shows that the level is checked ahead of the price.
        Edit(player => player.Record.currency!.gold = 10);
        Refuses(
            (new UpgradeItem { item_id = sword }, NOT_ENOUGH_GAME_MONEY),
            (Repair(spent, top), NOT_ENOUGH_GAME_MONEY),
            (new EnchantItem { titem_id = sword, scroll_data_id = Plain }, NOT_ENOUGH_GAME_MONEY),
            (new PromoteItem { itemID = top }, NOT_ENOUGH_GAME_MONEY));

        Edit(player => player.Character.Public.level = 1);
        Refuses(
            (new UpgradeItem { item_id = sword }, LOW_LEVEL),
            (Repair(spent, top), LOW_LEVEL),
            (new EnchantItem { titem_id = sword, scroll_data_id = Plain }, LOW_LEVEL),
            (new PromoteItem { itemID = top }, LOW_LEVEL));

        // Assert.All goes through every case before it fails, so one run reports all wrong
        // statuses together.
        void Refuses(params (IExtensible Request, int Status)[] cases) =>
            Assert.All(cases, one => AssertRefused(one.Status, one.Request));
    }

    static RepairUpDurability Repair(long target, params long[] materials)
    {
        var request = new RepairUpDurability { repairItemID = target };
        request.repairMatIDs.AddRange(materials);
        return request;
    }

    void Edit(Action<Player> edit) => Server.With("Ada", player => edit(player));
}
