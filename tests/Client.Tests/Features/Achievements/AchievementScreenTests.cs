/*
 * Drives the achievements window and the collection book over long tables, where a row may lie far
 * outside the view. The constructor loads the tables, logs the sample player in and registers the
 * list answer, so each test starts from the same state. Tests then open a window, let time pass
 * for it to settle, push updates with Receive and look at the visible rows, texts or badges. The
 * shortcut theory needs no window and calls AchievementRule directly.
 */
using static Orvane.AchievementState;

namespace Orvane.Tests;

/// <summary>The achievements window and the collection book with 500 entries.</summary>
public sealed class AchievementScreenTests : ScreenTest
{
    public AchievementScreenTests()
    {
        LongTables.Load();
        SampleAchievements.LogIn();
        CollectionSampleShare.AnswerList();
    }

    /// <summary>
    /// Takes the cells of the first active table, which are far fewer than the entries (one to
    /// eight in the test below). They are fetched anew on each use, so the result follows scrolling
    /// and updates.
    /// </summary>
    static List<Popup_Achievements_Cell> Rows => Shell.GetPopup<Popup_Achievements>()!.Object.GetAllInChildren<UITableView>()
        .First(list => list.IsActive).GetCells().ConvertAll(cell => cell.Get<Popup_Achievements_Cell>()!);

    [Fact]
    public void TheOpenersTitleIsUnfoldedAndInViewFarDownItsList()
    {
        // The remainder picks the first group of each thousand, such as 2001 but not 2002, and
        // Last takes the one furthest down, so the window has to scroll to reach it.
        var title = ResourceManager.Get().allAchievements.Last(data => data.group % 1000 == 1 && data.step == 1);
        Shell.ShowPopup<Popup_Achievements>().Initialize(Popup_Achievements.TAB_CHALLENGE, 0).MoveTabTitleByID(title.id);
        Pass(1);

        Assert.InRange(Rows.Count, 1, 8);
        // The unfolded title is recognised by IsShowSteps being false, and exactly one visible row
        // may be in that state.
        var unfolded = Assert.Single(Rows, row => !row.IsShowSteps());
        Assert.Equal(title.group, ResourceManager.Get().GetAchievementByID(unfolded.dataID)!.group);
    }

    [Fact]
    public void ACompletionOutOfViewMovesItsRowUpAndDoublesNone()
    {
        FakeServer.Answer((GetAchievements _) => new GetAchievements.Result());
        Shell.ShowPopup<Popup_Achievements>().Initialize(Popup_Achievements.TAB_WEEKLY, 0);
        Pass(1);
        // The highest order puts this entry at the end of its list, so it has no cell yet; the
        // check below makes sure of that before the update arrives.
        var last = ResourceManager.Get().allAchievements.Where(data => data.type == AchievementType.ONCE).MaxBy(data => data.order)!;
        Assert.DoesNotContain(Rows, row => row.dataID == last.id);

        // Five billion is beyond a 32-bit integer, whose maximum is 2,147,483,647, so the progress
        // must stay a long all the way to the text.
        Receive(new AchievementUpdated { achievements = { new() { id = last.id, state = COMPLETED, param1 = 5_000_000_000 } } });
        Pass(0.2);

        Assert.Equal(last.id, Rows[0].dataID);
        // A row that was moved up but not taken from its old place would show the same id twice.
        Assert.Distinct(Rows.Select(row => row.dataID));
        Assert.True(Sees($"5,000,000,000 / {last.completeParam1}"));
    }

    [Fact]
    public void TheBookGoesToAMemberFarDownItsList()
    {
        var member = ResourceManager.Get().allCollections.Last(data => data.name == "Herbs and Hides");
        Popup_Collection.Show().MoveHuntCollectionTargetCell(member);
        Pass(1);

        Assert.True(Sees(member.name));
    }

    [Fact]
    public void ACollectionThatFallsBackTakesItsMarkAway()
    {
        var player = MyPlayer.Get()!;
        var hunt = ResourceManager.Get().allCollections.First(data => data.category == CollectionType.Category.Exploration);
        // Completed with no reward collected is what lights the badge. Both are set before the
        // book opens, and the answer below returns the player's own collections, so the server's
        // list cannot undo them.
        player.SetCollections([new() { id = hunt.id, state = COMPLETED }]);
        player.SetCollectionRewards([]);
        FakeServer.Answer((GetCollections _) =>
        {
            var reply = new GetCollections.Result();
            reply.collections.AddRange(player.Collections.Values);
            return reply;
        });
        var tabs = Popup_Collection.Show().Object.GetAllInChildren<UITabManager>()[0];
        Pass(0.5);
        Assert.True(tabs.badges[(int)Popup_Collection.Tab.EXPLORATION]!.ActiveSelf);

        // The update carries no state, so the default replaces COMPLETED and the badge has to go
        // out again.
        Receive(new CollectionUpdated { collection = new() { id = hunt.id } });

        Assert.False(tabs.badges[(int)Popup_Collection.Tab.EXPLORATION]!.ActiveSelf);
    }

    /// <summary>
    /// FIELD needs a map, given either directly or by home. For KILL_UNIT the SKILL shortcut works
    /// the other way round: it is offered without a map and withheld with one. PARTY_RAID with a
    /// plain map gets none.
    /// </summary>
    [Theory]
    [InlineData("<ShortcutContents>FIELD</ShortcutContents>", false)]
    [InlineData("<ShortcutContents>FIELD</ShortcutContents><Tag>KILL_UNIT</Tag><MapID>1101</MapID>", true)]
    [InlineData("<ShortcutContents>FIELD</ShortcutContents><Tag>KILL_UNIT</Tag><MapIdByHome HomeID='1001' MapID='1101' />", true)]
    [InlineData("<ShortcutContents>SKILL</ShortcutContents><Tag>KILL_UNIT</Tag><MapID>1101</MapID>", false)]
    [InlineData("<ShortcutContents>SKILL</ShortcutContents><Tag>KILL_UNIT</Tag>", true)]
    [InlineData("<ShortcutContents>PARTY_RAID</ShortcutContents><Tag>KILL_UNIT</Tag><MapID>1101</MapID>", false)]
    public void AHuntsShortcutGoesByItsMap(string xml, bool hasShortcut) => Assert.Equal(
        hasShortcut, AchievementRule.GetAchievementShortcutAction(new(SmartXmlNode.Parse($"<A ID='1'>{xml}</A>"))) != null);

    [Fact]
    public void ARefusedCompletionCanBeTriedAgain()
    {
        int asked = 0;
        FakeServer.Answer((CompleteCollection _) =>
        {
            asked++;
            return new CompleteCollection.Result { status = StatusCode.BAD_REQUEST };
        });
        var book = Popup_Collection.Show();
        Pass(0.5);
        for (int round = 1; round <= 2; round++)
        {
            // The second call comes while the first is unanswered and must be swallowed. The
            // refusal then arrives during Pass and frees the book, so asked goes 1, 2 and not 2,
            // 4.
            book.SendCompletePacket(104, null);
            book.SendCompletePacket(104, null);
            Pass(0.5);
            Assert.Equal(round, asked);
        }
    }
}
