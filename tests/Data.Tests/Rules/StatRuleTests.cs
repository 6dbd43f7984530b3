/*
 * Checks the stat totals that StatRule.calculate draws from worn items, sets, costumes, buffs,
 * pets, collections and titles, and how a ring finds its slot. The constructor loads one small set
 * of tables, and the tests change the clothes and sources fields before asking Values for results.
 * xUnit builds a new instance for each test case, so those changes don't carry over. Values
 * calculates afresh at each call, which lets a test change the clothes between two asserts.
 */
using static Orvane.Formats.Stat;

namespace Orvane.Tests;

public sealed class StatRuleTests : DataTest
{
    /// <summary>
    /// These must match the IDs in the Items table below; the sets and the ownership test refer to
    /// the same numbers.
    /// </summary>
    const int Sword = 1, Ring = 2, Hat = 3, Pike = 4, Buckler = 5, Pet = 6;

    readonly StatSources sources = new(new TPlayer { @public = new() { job = Job.WARRIOR, level = 2, gender = true } });
    readonly TUnitClothes clothes = new() { equip_slot = new(), avatar_slot = new() };

    /// <summary>
    /// The player is level 2, so the second Stat row applies: STR 10, HP 100, MP 40. The numbers
    /// are picked so that a source counted wrongly shows up in the total, such as the hat's HP 999
    /// or the INT 50 of an achievement that is no title.
    /// </summary>
    public StatRuleTests() => LoadTables(
        ("DefaultStats.xml", """
            <LevelBasicStats><J ID='1'><Stat STR='1' /><Stat STR='10' HP='100' MP='40' /></J></LevelBasicStats>
            """),
        Table("FormulaData", """
            <HpMpPerStat Stat='STR' Hp='3' Mp='1' /> <FactorsByStat Stat='ADD_HP_PERCENT' Target='100' VarA='50' VarB='1' />
            <CombatPowerByStat Stat='STR' Atk='1' Def='0.19' /> <CombatPowerByStat Stat='WEAPON_DAMAGE' Atk='2' Def='1' />
            """),
        Table("Items", $"""
            <I ID='1'><Type>WEAPON</Type><MinAttack>7</MinAttack><MaxAttack>10</MaxAttack>{Option("DEX", 4)}</I>
            <I ID='2'><Type>RING</Type></I> <I ID='3'><Type>HAT</Type>{Option("HP", 999)}</I>
            <I ID='4'><Type>AVATAR_WEAPON</Type><MinGrade>2</MinGrade><Tag>SPEAR</Tag></I>
            <I ID='5'><Type>AVATAR_SHIELD</Type><MinGrade>1</MinGrade></I>
            <I ID='6'><Type>PET</Type>{Option("DEX", 1)}
              <RegisterOption1>INT</RegisterOption1><RegisterOption1Stat>2</RegisterOption1Stat></I>
            """),
        Table("ItemSets", $"""
            <S ID='1'><Job>WARRIOR</Job><Item ID='2' /><Item ID='3' /><Effect Count='2'>{Option("INT", 5)}</Effect></S>
            <S ID='2'><Tag>AVATAR_SET</Tag><Item ID='4' /><Item ID='5' /></S>
            """),
        Table("AvatarOptions", """
            <A ID='1'><Type>STAT</Type><Stat>DEX</Stat><Option Grade='1' Value='1' /><Option Grade='2' Value='20' /></A>
            <A ID='2'><Type>SET_STAT</Type><Option Stat='INT' Grade='2' Count='2' Value='7' /></A>
            <A ID='3'><Type>SEASON_STAT</Type><Option Stat='DEFENSE' Count='2' Value='9' /></A>
            """),
        Table("Events", "<E ID='1'><Type>SEASON_AVATAR_SET</Type><StatID>3</StatID><MaleSet ID='2' /></E>"),
        Table("Buffs", "<B ID='1'><AddStat>STR</AddStat><Param1>10</Param1></B>"),
        Table("Collections", "<C ID='1'><Category /><Reward Type='DEX' Value='3' /></C>"),
        Table("Achievements", """
            <A ID='1'><Type>TITLE</Type><Option Type='INT' Value='4' /></A> <A ID='2'><Option Type='INT' Value='50' /></A>
            """),
        SettingsXml.File(SettingsXml.List("Int", "AvatarSetOptionIDs", "0 0 2 0")));

    [Fact]
    public void PoolsAreDerivedFromBaseStatsAndBonusesButNotFromAnHPOption()
    {
        // HP works out as (100 base + 10 STR × 3 + 70 ADD_HP) × 3 + 5 = 605, with the two percent
        // options together tripling the sum and added_hp joining afterwards. The hat's own HP 999
        // stays out. MP is 40 + 10 × 1 = 50.
        clothes.equip_slot!.hat = new() { data_id = Hat, option1 = Rolled(ADD_HP, 70), option2 = Rolled(ADD_HP_PERCENT, 1) };
        clothes.equip_slot.hat.special_option = Rolled(ADD_HP_PERCENT_CLAN, 100);
        sources.Record.@public!.added_hp = 5;

        Assert.Equal([605, 50, 15, 100], Values(HP, MP, AUTO_HEAL_HP, ATTACK_POWER));
    }

    /// <summary>
    /// A durability_max of 0 means the weapon cannot break, so 0 of 0 still counts, while 0 of 50
    /// gives nothing. Without the sword, power is 10 × 1 + 10 × 0.19 = 11.9, cut to 11. The sword's
    /// mean damage of 8.5 adds 8.5 × (2 + 1) = 25.5, giving 37.
    /// </summary>
    [Theory]
    [InlineData(50, 1, 4, 37)]
    [InlineData(0, 0, 4, 37)]
    [InlineData(50, 0, 0, 11)]
    public void AWeaponCountsUnlessItIsBroken(int durabilityMax, int durability, float dex, float power)
    {
        clothes.equip_slot!.weapon = new() { data_id = Sword, durability_max = durabilityMax, durability = durability };

        Assert.Equal([dex, power, power], Values(DEX, TOTAL_ATTACK_POWER, TOTAL_ATTACK_POWER_ORIGIN));
    }

    [Fact]
    public void EachBuffCountsOnceAndNotInThePowerWithoutBuffs()
    {
        // The same buff listed twice adds 10 twice, so STR is 30 and power 30 + 5.7, cut to 35.
        // TOTAL_ATTACK_POWER_ORIGIN keeps the 11 of the unbuffed STR 10.
        sources.Buffs = [(ResourceBuff.Get(1)!, 1), (ResourceBuff.Get(1)!, 1)];

        Assert.Equal([30, 35, 11], Values(STR, TOTAL_ATTACK_POWER, TOTAL_ATTACK_POWER_ORIGIN));
    }

    [Fact]
    public void ASetCountsDifferentPiecesOnly()
    {
        // Two rings with the same data_id are one piece of the set, short of its Count of 2; the
        // hat is the second piece.
        clothes.equip_slot = new() { ring1 = new() { data_id = Ring }, ring2 = new() { data_id = Ring } };
        Assert.Equal([0], Values(INT));

        clothes.equip_slot.hat = new() { data_id = Hat };
        Assert.Equal([5], Values(INT));
    }

    [Fact]
    public void AnItemWithoutARecordStillGivesWhatWasRolledInsideTheList()
    {
        // Item 404 is in no table, so its rolled options are all it can give. The one with stat 95
        // must not stop the sum before option4 is reached.
        clothes.equip_slot!.cape = new() { data_id = 404, option1 = Rolled((Stat)95, 1), option4 = Rolled((Stat)85, 2) };

        Assert.Equal([2], Values((Stat)85));
    }

    [Fact]
    public void ACostumeWeaponForBothHandsFillsAnEmptyShieldSlot()
    {
        // The pike also stands in the empty shield slot. DEX follows what fills that slot: 20 for
        // the pike's grade 2. The set bonus of INT 7 needs two pieces of grade 2, which the pike
        // alone supplies.
        sources.AvatarOptionIDs = [0, 0, 1];
        clothes.avatar_slot!.weapon = new() { data_id = Pike };
        Assert.Equal([20, 7], Values(DEX, INT));

        // A real shield takes the slot back. The buckler's grade 1 gives DEX 1 and leaves one
        // piece of grade 2, so the set bonus is lost although both set items are worn.
        clothes.avatar_slot.shield = new() { data_id = Buckler };
        Assert.Equal([1, 0], Values(DEX, INT));
    }

    /// <summary>
    /// Nothing is worn here: the bonus rests on HasCostume. Owning up to Buckler covers both
    /// pieces, 4 and 5; owning up to Pike covers one of the two needed. The event has a MaleSet
    /// alone, so a female player gets 0.
    /// </summary>
    [Theory]
    [InlineData(true, Buckler, 9)]
    [InlineData(true, Pike, 0)]
    [InlineData(false, Buckler, 0)]
    public void TheSeasonsSetCountsWhatIsOwned(bool isMale, int ownedUpTo, float defence)
    {
        sources.Record.@public!.gender = isMale;
        sources.RunningEvents = [new() { type = (int)PlayEventType.SEASON_AVATAR_SET, param_1 = 1 }];
        sources.HasCostume = id => id <= ownedUpTo;

        Assert.Equal([defence], Values(DEFENSE));
    }

    [Fact]
    public void PetsGiveOneKindOfBonusSummonedAndAnotherRegistered()
    {
        // A summoned pet gives its item option plus what was rolled, 1 + 10 = 11. Its
        // RegisterOption1, INT 2, comes in through RegisteredPets.
        sources.SummonedPets = [new() { pet_data_id = Pet, options = { Rolled(DEX, 10) } }];
        Assert.Equal([11, 0], Values(DEX, INT));

        sources.RegisteredPets = [Store.GetItemByID(Pet)!];
        Assert.Equal([11, 2], Values(DEX, INT));
    }

    /// <summary>
    /// State 101 counts and 100 does not. Collection 404 has no record and is passed over, and
    /// achievement 2 lacks the TITLE type, so its INT 50 never appears.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 0)]
    [InlineData(101, 3, 4)]
    public void CollectionsAndTitlesCountOnceClaimed(int state, float dex, float intellect)
    {
        sources.Collections = [new() { id = 1, state = state }, new() { id = 404, state = state }];
        sources.Achievements = [new() { id = 1, state = state }, new() { id = 2, state = state }];

        Assert.Equal([dex, intellect], Values(DEX, INT));
    }

    /// <summary>
    /// An empty slot is filled first, ring1 before ring2, whatever the comparison says. With both
    /// taken, 0 replaces ring1, while 5 or null replaces ring2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, 9, 0)]
    [InlineData(1, 0, 0, 1, 9)]
    [InlineData(1, 2, 0, 9, 2)]
    [InlineData(1, 2, 5, 1, 9)]
    [InlineData(1, 2, null, 1, 9)]
    public void ARingTakesAFreeSlotOrElseTheWeakerOnes(long first, long second, int? comparison, long newFirst, long newSecond)
    {
        clothes.equip_slot = new() { ring1 = RingOf(first), ring2 = RingOf(second) };
        var tried = StatRule.CloneTUnitClothes(clothes);

        StatRule.SetTUnitClothes(tried, RingOf(9)!, (_, _) => comparison);
        // An AVATAR_WEAPON is not put on by this method, so the costume slot must still be empty
        // below.
        StatRule.SetTUnitClothes(tried, new() { data_id = Pike }, (_, _) => comparison);

        Assert.Equal((newFirst, newSecond), (tried.equip_slot!.ring1?.id ?? 0, tried.equip_slot.ring2?.id ?? 0));
        // The clone must have slots of its own; otherwise trying a ring on would change what the
        // player wears.
        Assert.Equal((first, second), (clothes.equip_slot.ring1?.id ?? 0, clothes.equip_slot.ring2?.id ?? 0));
        Assert.Null(tried.avatar_slot!.weapon);

        static TItem? RingOf(long id) => id == 0 ? null : new() { id = id, data_id = Ring };
    }

    static string Option(string stat, int value) => $"<Option1>{stat}</Option1><Option1Stat>{value}</Option1Stat>";

    static TItemOption Rolled(Stat stat, float value) => new() { data_id = (int)stat, value = value };

    float[] Values(params Stat[] asked)
    {
        var stats = StatRule.calculate(clothes, sources);
        return Array.ConvertAll(asked, stat => stats[(int)stat]);
    }
}
