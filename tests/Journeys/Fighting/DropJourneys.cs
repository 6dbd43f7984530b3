/*
 * Drops items beside Ann with "//drop" and follows them from the ground to the bag. A drop only
 * becomes ready about a second after it falls, so the tests let 1.1 seconds pass before they pick
 * it up. They compare the drops in the scene with the requests the server received, and two of
 * them write to the client's state or push a record to play a case that the server would not
 * produce by itself.
 */
namespace Orvane.Tests;

public class DropJourneys : FieldJourney
{
    const int Hide = 40001, FineSword = 10011;

    static int CountOf(long itemID) => Me.CountHeld(itemID);

    [Fact]
    public void WhatFallsIsNamedPickedUpOnceAndFliesToTheBag()
    {
        EnterWorld();
        // The answer takes 0.6 seconds and the second key press comes after 0.5, so it falls while
        // the first request is still open and must not send another.
        Server.Switches.Delay = 0.6;
        string name = ResourceItem.Get(Hide)!.name;
        Command($"//drop {Hide} 2");
        WaitFor(name);
        Pass(1.1);

        Press(Key.LeftShift);
        Pass(0.5);
        Press(Key.LeftShift);

        WaitUntil(() => Scene.DropItems.Count == 0);
        Frames(2);
        Assert.Contains(ItemRule.GetToastText(ResourceItem.Get(Hide), 2), Texts);
        SavePicture("toast");
        Assert.Single(Received.OfType<RequestGetDropItem>());
        Assert.Equal(2, CountOf(Hide));
        Assert.Null(Ann.touchedDropItem);
        Assert.DoesNotContain(Texts, text => text.Contains("/pickup"));
        Assert.Equal(1, Scene.Object.Find("rewardLayer")!.Children.Length);
    }

    [Fact]
    public void PickedUpGoldIsNamedWithItsAmount()
    {
        EnterWorld();
        Command($"//drop {ItemIDs.GOLD} 1234");
        Pass(1.1);
        Press(Key.LeftShift);
        WaitFor("Got 1,234");
        SavePicture("gold");
    }

    [Fact]
    public void AReusedDropHasNoGlowAndIsNotArmedAtOnce()
    {
        // The sword glows and the hide does not. Both use the same pooled object, so the glow and
        // the readiness left by the sword have to be reset for the hide.
        EnterWorld();
        Command($"//drop {FineSword}");
        Pass(1.1);
        Assert.Contains(ResourceItem.Get(FineSword)!.name, Texts);
        var first = Scene.DropItems.Single();
        Assert.True(first.Object.GetInChildren<DropItemFX>()!.IsActive);
        Press(Key.LeftShift);
        WaitUntil(() => Scene.DropItems.Count == 0);

        Command($"//drop {Hide}");

        Assert.Same(first, Scene.DropItems.Single());
        Assert.False(first.CanBePickedUp);
        Pass(1.1);
        // A missing glow counts as well as an inactive one, since a null is not equal to true.
        Assert.NotEqual(true, first.Object.GetInChildren<DropItemFX>()?.IsActive);
    }

    [Fact]
    public void ADropStaysOnItsMapAndIsThereOnTheReturn()
    {
        EnterWorld();
        Command($"//drop {Hide}");

        Command($"//go {Meadow}");
        WaitForField();
        Assert.Empty(Scene.DropItems);
        Command($"//go {Town}");
        WaitForField();

        WaitUntil(() => Scene.DropItems.SingleOrDefault() is { CanBePickedUp: true });
    }

    [Fact]
    public void SomebodyElsesDropSaysHowLongItIsTheirs()
    {
        EnterWorld();
        Command($"//drop {Hide}");
        var drop = Scene.DropItems.Single().tdropItem!;
        // The cast drops the fraction: at 100.7 the lock ends at 112, and the 11.3 seconds that
        // remain have to be shown as 12.
        drop.lock_until_at = (long)GameTime.Get().NowSeconds + 12;

        Push(new GotDropItem { status = StatusCode.LOCKED_DROP_ITEM, dropItem = drop });

        WaitFor("somebody else's for 12");
        // A refusal leaves the drop lying where it is.
        Assert.True(Scene.DropItems.Single().IsActive);
    }
}
