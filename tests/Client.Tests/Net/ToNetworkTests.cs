/*
 * Pins down which fields ToNetwork carries over when it copies items and slots, turns a pet into
 * an item or merges a partial update into an old record. Objects are compared by content where a
 * copy is wanted and by reference where sharing is.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public class ToNetworkTests
{
    [Fact]
    public void ACopiedItemLosesItsIdentityAndSharesNoOption()
    {
        var item = new TItem { id = 7, data_id = 3, level = 2, @sealed = true, tradable = true, charging = 9 };
        item.option2 = new TItemOption { value = 5, is_zodiac_enchant = true };

        var copy = ToNetwork.Clone(item);

        // The id becomes -1, while tradable, charging and the option's is_zodiac_enchant fall back
        // to their defaults.
        var expected = new TItem { id = -1, data_id = 3, level = 2, @sealed = true, option2 = new TItemOption { value = 5 } };
        Assert.Equivalent(expected, copy, strict: true);
        Assert.NotSame(item.option2, copy.option2);
    }

    [Fact]
    public void CopiedSlotsHoldTheSameItemInEverySlot()
    {
        Check(new TEquipSlots(), ToNetwork.Clone);
        Check(new TAvatarSlots(), ToNetwork.Clone);

        static void Check<T>(T slots, Func<T, T> clone)
        {
            var all = typeof(T).GetProperties();
            // Each slot gets an item of its own, so a slot left out or swapped shows. Reflection
            // covers properties added later.
            Array.ForEach(all, slot => slot.SetValue(slots, new TItem()));
            var copy = clone(slots);
            Assert.All(all, slot => Assert.Same(slot.GetValue(slots), slot.GetValue(copy)));
        }
    }

    [Fact]
    public void APetAsAnItemCountsItsSpareCopies()
    {
        Assert.Equivalent(new TItem(), ToNetwork.GetFakeTItem((MyPet?)null), strict: true);

        var kind = new ResourceItem(SmartXmlNode.Parse("<Item ID='40' />"));
        var pet = new MyPet(new TPet { pet_data_id = 40, count = 3, until_at = 99 }, kind);
        // One of the three copies is the pet itself, so two are left. The item takes the pet's
        // data id as its own id.
        var spares = new TItem { id = 40, data_id = 40, count = 2, until_at = 99 };
        Assert.Equivalent(spares, ToNetwork.GetFakeTItem(pet), strict: true);
    }

    [Fact]
    public void APlayerUpdateKeepsItsOwnRecordsAndInheritsOnlySome()
    {
        var old = new TPlayer { skills = new(), gameBag = new(), currency = new(), party = new() };
        var skills = new TPlayerSkills();

        var merged = ToNetwork.GetMergedTPlayer(old, new TPlayer { skills = skills });

        // Skills come from the update and the bag from the old record; currency and party stay
        // null although the old record has them.
        Assert.Equal((skills, old.gameBag, null, null), (merged.skills, merged.gameBag, merged.currency, merged.party));
        Assert.Same(old, ToNetwork.GetMergedTPlayer(old, null));
    }

    [Fact]
    public void AUnitUpdateInheritsNothingButMissingClothes()
    {
        var old = new TUnit { hp = 5, clothes = new() };

        var merged = ToNetwork.GetMergedTUnit(old, new TUnit());

        // Zero hit points count as a value, not as missing.
        Assert.Equal((0, old.clothes), (merged.hp, merged.clothes));
        Assert.NotSame(old.clothes, ToNetwork.GetMergedTUnit(old, new TUnit { clothes = new() }).clothes);
    }
}
