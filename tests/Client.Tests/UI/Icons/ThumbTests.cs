/*
 * Checks what an item icon writes and marks, how it handles clicks, cool-downs, pictures and
 * gauges when it is reused for the next thing, and that a banner line frees itself. The
 * constructor puts one Thumb into the scene for each test. The tests then chain its Refresh and
 * Set calls and mostly compare Seen, the visible texts in one string, where marks appear as names
 * in brackets.
 */
using static Orvane.Thumb;

namespace Orvane.Tests;

public class ThumbTests : ScreenTest
{
    const int Sword = 10001, Potion = 30001, QuestItem = 901001;

    readonly Thumb thumb;

    public ThumbTests() => thumb = Template.Of("""<Thumb at="center" />""").Create<Thumb>(Shell.scene!.Object);

    /// <summary>
    /// Reading this runs a frame first, so that changes just made are shown. Each read therefore
    /// moves the scene on a little.
    /// </summary>
    string Seen
    {
        get
        {
            Frame();
            return string.Join(' ', Texts);
        }
    }

    /// <summary>
    /// A count of 1 is not written. Up to 99,999 it stands in full, and from 100,000 it is
    /// shortened to one decimal, so 12,345,678 gives 12.3M. EXP_RATIO counts hundredths of a
    /// percent: 12,345 gives 123.45%.
    /// </summary>
    [Theory]
    [InlineData(ItemIDs.GOLD, 1, "")]
    [InlineData(ItemIDs.GOLD, 99_999, "99999")]
    [InlineData(ItemIDs.GOLD, 100_000, "100.0K")]
    [InlineData(ItemIDs.GOLD, 12_345_678, "12.3M")]
    [InlineData(ItemIDs.GOLD, 1_000_000_000, "1.0B")]
    [InlineData(ItemIDs.EXP_RATIO, 12_345, "123.45%")]
    [InlineData(ItemIDs.EXP_RATIO, 100, "1%")]
    public void ARewardWritesItsCount(int item, int count, string expected)
    {
        thumb.RefreshRewardItem(item, count);
        Assert.Equal(expected, Seen);
    }

    [Theory]
    [InlineData(FlagType.REWARD_SIMPLE, "")]
    [InlineData(FlagType.ALL, "[quest]")]
    public void ARewardKeepsTheMarksThatItsPlaceAllows(FlagType flag, string expected)
    {
        thumb.ShowReward(new() { data_id = QuestItem, count = 1 }, flag);
        Assert.Equal(expected, Seen);
    }

    /// <summary>
    /// The item is locked, worn and unusable each time, so only the options make the difference.
    /// </summary>
    [Theory]
    [InlineData(FlagType.BASIC, "")]
    [InlineData(FlagType.QUICK_SLOT, "[lock] +3")]
    [InlineData(FlagType.TOOL_TIP, "[block] [lock] [check-bold] +3")]
    public void TheOptionsDecideWhichMarksShow(FlagType flag, string expected)
    {
        thumb.SetFlag(flag).RefreshItem(new TItem { data_id = Sword, level = 3, count = 1, locked = true }).SetEquip(true)
            .SetNoUse(true);
        Assert.Equal(expected, Seen);
    }

    [Fact]
    public void MarksLastFromItemToItemAndGoWithTheKindOrTheOptions()
    {
        thumb.SetFlag(FlagType.ALL).RefreshEmpty();
        Assert.Equal("", Seen);
        // The seal set on the potion stays when the sword follows, but the count of 5 does not:
        // the sword's own 0 is written.
        thumb.RefreshItem(new TItem { data_id = Potion, count = 5 }).SetSealed(true).RefreshItem(new TItem { data_id = Sword });
        Assert.Equal("[seal] 0", Seen);
        thumb.SetFlag(FlagType.REWARD);
        Assert.Equal("0", Seen);
        // The seal does not return with the wider options, because REWARD removed it and did not
        // just hide it. Only the quest mark shows here, although SetEquip was called as well.
        thumb.SetFlag(FlagType.ALL).SetEquip(true).SetUseOnlyQuest(true);
        Assert.Equal("[quest] 0", Seen);
        thumb.RefreshBuff(1);
        Assert.Equal(("", false), (Seen, thumb.IsEmpty));
        // An ID without an item empties the icon, and the lock goes with it.
        thumb.SetLock(true).RefreshItem(new TItem { data_id = -5 });
        Assert.Equal(("", true), (Seen, thumb.IsEmpty));
    }

    [Fact]
    public void TheMarksOfAThingInTheBagDoNotCoverEachOther()
    {
        thumb.SetFlag(FlagType.ALL).RefreshItem(new TItem { data_id = Sword, count = -1, locked = true })
            .SetTrade(true).SetSealed(true).SetTimeLimited(true).SetEquip(true).SetText(true, "Expired");
        Frame();
        var places = ScreenReader.Read(Stage).ConvertAll(mark => mark.Object.Rect.World);
        Assert.Equal(6, places.Count);
        // Each place overlaps exactly one in the list, namely itself.
        Assert.All(places, place => Assert.Single(places, other => !place.Intersect(other).IsEmpty));

        var corner = WaitFor("[swap]").At;
        // Without the trade mark, the seal moves up into its corner.
        thumb.SetTrade(false);
        Assert.Equal(corner, WaitFor("[seal]").At);
    }

    [Fact]
    public void ACoolDownDoesNotComeBackOverTheNextThing()
    {
        // 5.5 seconds left are written as 5s, rounded down.
        thumb.SetFlag(FlagType.QUICK_SLOT).RefreshSkill(ResourceSkill.Get(1001), Zodiac.Type.NONE).PlayCoolWaiting(10, 5.5f);
        Assert.Equal("5s", Seen);
        thumb.RefreshItem(Potion);
        Assert.Equal(("", true), (Seen, thumb.IsEnable));
    }

    [Fact]
    public void TheLastPictureAskedForShowsAlsoAfterTheIconWasHidden()
    {
        thumb.RefreshItem(Sword).RefreshItem(Potion).SetActive(false).SetActive(true).RefreshItem(Potion);
        var sword = ResourceManager.Get().GetItemByID(Sword)!.sprite;
        var potion = ResourceManager.Get().GetItemByID(Potion)!.sprite;
        // Reading Seen keeps frames running while the pictures load. The sword is awaited too,
        // since its late arrival is what could replace the potion's picture.
        Assert.True(SpinWait.SpinUntil(() => Seen == "" && !sword.isLoading && !potion.isLoading, LoopbackServer.WaitLimit));

        Assert.Same(potion.Get(), thumb.IconSprite);
        Assert.True(thumb.Get<Image>("imgThumb")!.IsActive);
    }

    [Fact]
    public void ACoolDownRunsOutByItselfAndAClickHearsOfIt()
    {
        List<bool> clicks = [];
        thumb.SetFlag(FlagType.QUICK_SLOT).RefreshSkill(ResourceSkill.Get(1001), Zodiac.Type.NONE).SetOnClick(clicks.Add)
            .PlayCoolWaiting(10, 5.5f);
        Click("5s");
        // The cool-down goes on while the icon is hidden: 5.5 - 3 leaves 2.5, written as 2s.
        thumb.SetActive(false);
        Pass(3);
        thumb.SetActive(true);
        Assert.Equal("2s", Seen);
        Pass(2.5);
        Assert.Equal("", Seen);
        Click(Window.Size / 2);
        // With interactable false the next click must not reach the callback. So there are two
        // entries: false from during the cool-down and true from after it.
        thumb.SetDisable(true, interactable: false);
        Click(Window.Size / 2);

        Assert.Equal([false, true], clicks);
    }

    [Fact]
    public void AClickReachesTheRowUnderAnIconWithoutACallbackOrWithADragSource()
    {
        int clicks = 0;
        var row = Template.Of("""<Button look="row" at="center" />""").Create<Button>(Shell.scene!.Object);
        row.Click = () => clicks++;
        thumb.Object.SetParent(row.Object);
        Click(Window.Size / 2);
        // Being a drag source must not keep the click from the row either.
        thumb.Drag();
        Click(Window.Size / 2);

        Assert.Equal(2, clicks);
    }

    [Fact]
    public void AGaugeFollowsItsFunction()
    {
        float energy = 0.8f;
        thumb.RefreshItem(Sword).SetUpdate_Gauge(() => energy);
        var gauge = thumb.Object.GetInChildren<Gauge>()!;
        Assert.Equal(0.8f, gauge.Value);
        // The function is asked again as time passes, and a value below 0 shows as 0.
        energy = -1;
        Pass(0.6);
        Assert.Equal(0, gauge.Value);
    }

    [Theory]
    [InlineData(true, 0.25f)]
    [InlineData(false, 1)]
    public void APetShowsItsEnergyAndNotTheCountOfTheItemBefore(bool isOwned, float energy)
    {
        StoreTest.LoadTables(
            ("Items.xml", "<Items><Item ID='6' /><Item ID='7'><Type>PET</Type><Summon_Energy>80</Summon_Energy></Item></Items>"));
        // 20 of the 80 from the table gives 0.25; a pet that the player doesn't own shows a full
        // gauge.
        SamplePlayer.LogInEmpty().UpdateMyPet(isOwned ? new TPet { pet_data_id = 7, summon_energy = 20 } : null);
        // The first item writes a count of 5, which must be gone once the pet follows.
        thumb.SetFlag(FlagType.PET_LIST).RefreshItem(new TItem { data_id = 6, count = 5 })
            .RefreshItem(new TItem { id = 7, data_id = 7, count = 1 });

        Assert.Equal(("", energy), (Seen, thumb.Object.GetInChildren<Gauge>()!.Value));
    }

    [Fact]
    public void ABannerLineIsFreeAgainAfterItsTime()
    {
        var line = Template.Of<UIEventText>().Create<UIEventText>(Shell.scene!.Object);
        line.Initialize(Potion, "A potion");
        Pass(1.6);
        Assert.True(line.isUsed && Sees("A potion"));
        Pass(0.2);
        Assert.False(line.isUsed || Sees("A potion"));
    }
}
