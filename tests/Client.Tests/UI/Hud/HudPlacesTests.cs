/*
 * Checks that the parts of the game screen leave each other and the player visible and clickable
 * in wide and upright windows. Most tests start the fake server, enter a sample scene or show a
 * named HudSubjects situation, set the window size, let time pass for the layout, and then compare
 * rectangles, hit tests or the text on screen. Upright tests share EnterUpright. Rectangles are in
 * window pixels with Y growing upwards.
 */
namespace Orvane.Tests;

public sealed class HudPlacesTests : ScreenTest
{
    /// <summary>Three tiles to each side of the player in the middle, in points, less a little at the edge for thin buttons.</summary>
    const float FreeInLandscape = 212, FreeInPortrait = 94;

    /// <summary>From the window's middle up to the top of the player's name, in pixels.</summary>
    const float PlayerTop = 114;

    [Theory]
    [InlineData("Hud")]
    [InlineData("HudNewcomer")]
    [InlineData("HudFight")]
    [InlineData("HudParty")]
    [InlineData("HudSiege")]
    [InlineData("HudArena")]
    public void TheFieldAroundThePlayerCanBeSeenAndClicked(string situation)
    {
        FakeServer.Get();
        new HudSubjects().Subjects().Single(subject => subject.Name == situation).Show();
        foreach (var window in (Vector2[])[new(1280, 720), new(960, 720), new(720, 1280)])
        {
            Window.Size = window;
            Pass(0.5);
            // The free distance is in points, so the canvas scale of this window turns it into
            // pixels.
            float free = (window.X > window.Y ? FreeInLandscape : FreeInPortrait) * Canvas.ScaleFor(window);
            // Steps of an eighth are exact in binary, so the loop also hits 1 itself: 17 by 17
            // places in each window, edges included.
            for (float x = -1; x <= 1; x += 0.125f)
            {
                for (float y = -1; y <= 1; y += 0.125f)
                {
                    var place = window / 2 + free * new Vector2(x, y);
                    Assert.False(Pointers.IsOverUI(place), $"{Pointers.AllAt(place).FirstOrDefault()} lies at {place} of {window}.");
                }
            }
        }
    }

    [Theory]
    [InlineData(1280, 720, 3)]
    [InlineData(960, 720, 3)]
    [InlineData(720, 1280, 2)]
    public void ABossAndTheLatestNoticesAreAllReadAndLeaveThePlayerInView(int width, int height, int most)
    {
        FakeServer.Get();
        Window.Size = new(width, height);
        new HudSubjects().Subjects().Single(static subject => subject.Name == "HudNotices").Show();
        Pass(1);
        var banner = Shell.GetPopup<Popup_MapAlert_Boss>()!.Object.Find("objAbyssTowerStart")!.Rect;
        // The banner comes first and the toasts follow from the top down, which the comparison of
        // neighbours below relies on.
        UIRect[] notices = [banner, .. Shell.VisibleToasts.Reverse().Select(static toast => toast.Rect)];
        Assert.Equal(1 + most, notices.Length);
        // Pairs each toast with the notice before it: its top must lie under the other's lower
        // edge.
        Assert.All(notices.Skip(1).Zip(notices), static pair => Assert.True(pair.First.World.Top < pair.Second.World.Y));
        // The lowest notice must still end above the player's name.
        Assert.True(notices[^1].World.Y > height / 2 + PlayerTop);
    }

    /// <summary>
    /// A short line leaves the tracker readable beside it; a line that wraps must hide the tracker
    /// entirely instead of covering part of it. Either way the tracker's text has to return
    /// unchanged on each of its three tabs.
    /// </summary>
    [Theory]
    [InlineData("News", true)]
    [InlineData("News that has so much to say about the place where it happened that it takes more than one line", false)]
    public void UprightNoticesLeaveTheTrackerAloneOrHideAllOfIt(string news, bool isRead)
    {
        EnterUpright();
        var tracker = Panel_SideSummaryInfo.Get()!;
        for (int tab = 0; tab < 3; tab++)
        {
            tracker.tabs.SetCurrentIndex(tab);
            Pass(0.5);
            string[] before = Said();
            for (int i = 0; i < 3; i++)
                Shell.ShowToast(news);
            Pass(1);

            Assert.Equal(isRead ? before : [], Said());
            // For the long text this expects the opposite: at least one toast does overlap the
            // tracker.
            Assert.Equal(isRead, Shell.VisibleToasts.All(toast => !toast.Rect.World.Overlaps(tracker.Rect.World)));
            // While the tracker is hidden, its own object is the topmost hit where the first tab
            // was, so a press there does not reach the tab.
            Assert.Equal(isRead, Pointers.AllAt(tracker.tabs.buttons[0].Rect.World.Center)[0] != tracker.Object);
            // Also while the one that waited takes the first one's place.
            for (; Shell.VisibleToasts.Count > 1; Frames(1))
                Assert.Equal(isRead, Said().Length > 0);
            WaitUntil(static () => Shell.VisibleToasts.Count == 0);
            // Gives the tracker a frame to come back after the last toast has gone.
            Frames(1);
            Assert.Equal(before, Said());
        }

        string[] Said() =>
            [.. ScreenReader.Read(Stage).Where(seen => seen.Object.IsWithin(tracker.Object)).Select(static seen => seen.Text)];
    }

    [Fact]
    public void UprightTheTrackerDoesNotFlashWhenAShortLineFollowsALongerOne()
    {
        EnterUpright();
        Shell.ShowCenterLabelMapInfo(ResourceManager.Get().allMaps.First(static map => map.properMinLevel > 0));
        Pass(4);
        Shell.ShowToast("News");
        Pass(1);
        Shell.ShowRefusal("No.");
        // Looks at every frame after the refusal, since a single check at the end would miss a
        // tracker that vanished for just one of them.
        for (int frame = 0; frame < 4; frame++)
        {
            Frames(1);
            Assert.Contains(ScreenReader.Read(Stage), static seen => seen.Object.IsWithin(Panel_SideSummaryInfo.Get()!.Object));
        }
    }

    [Theory]
    [InlineData("bag")]
    [InlineData("menu")]
    [InlineData("window")]
    public void UprightNewsBeginsAtTheUpperEdgeOfAWindowAndTakesNoPress(string opened)
    {
        var scene = EnterUpright();
        if (opened == "bag")
            scene.panelItemsBag.Show(true);
        else if (opened == "menu")
            scene.panelMainMenu.OnClickToggle();
        else
            Shell.ShowPopup<Popup_Settings>();
        Pass(0.5);
        Shell.ShowToast("News");
        Pass(1);
        var news = Shell.VisibleToasts[0].Rect;
        // Within 10 pixels of the window's upper edge, whatever is open below.
        Assert.InRange(news.World.Top, Window.Size.Y - 10, Window.Size.Y);
        // The hit test at the middle of the toast must find no part of it, so a press goes to what
        // lies underneath.
        Assert.DoesNotContain(Pointers.AllAt(news.World.Center), part => part.IsWithin(news.Object));
    }

    [Theory]
    [InlineData("a person")]
    [InlineData("the guide")]
    [InlineData("a question")]
    public void UprightNewsLeavesAloneWhatIsSaidThePlayerAndTheUpperPlates(string speaking)
    {
        var scene = EnterUpright();
        Component said;
        if (speaking == "a person")
        {
            var lines = scene.Object.GetInChildren<Panel_NPCSayQuest>()!;
            lines.Initialize(QuestState.NOT_STARTED, 1);
            said = lines;
        }
        else if (speaking == "the guide")
        {
            Panel_Tutorials.Instance!.StartTutorial(903);
            // The guide's words appear only some time after the start, and their rectangle can't
            // be read before.
            WaitUntil(static () => Panel_Tutorials.Instance!.Words != null);
            said = Panel_Tutorials.Instance!.Words!;
        }
        else
        {
            said = Shell.ShowPopup<Popup_Alert>().SetDesc("Leave the world?");
        }
        Shell.ShowToast("News");
        Shell.ShowToast("More news");
        Pass(1);
        Component[] read = [said, Scene_Game.FindPanel<Panel_Player>()!, Panel_SideSummaryInfo.Get()!];
        // The places that no toast may touch: the player, whoever speaks, and the two plates at
        // the top.
        Rect[] taken = [scene.PlayerInWindow!.Value, .. read.Select(static part => part.Rect.World)];
        Assert.All(Shell.VisibleToasts, toast => Assert.DoesNotContain(taken, place => place.Overlaps(toast.Rect.World)));
    }

    [Fact]
    public void UprightTheNewsOfASiegeLeavesTheTrackerAlone()
    {
        EnterUpright();
        Popup_CastleBattle_Notice.Show(Popup_CastleBattle_Notice.NoticeType.BATTLE, 10, 0);
        Pass(1);
        // Measures the popup's first child, not the popup's own object.
        var banner = Shell.GetPopup<Popup_CastleBattle_Notice>()!.Object.Children[0].Rect.World;
        Assert.False(banner.Overlaps(Panel_SideSummaryInfo.Get()!.Rect.World));
    }

    [Fact]
    public void TheMinimapNamesEachPlaceWhole()
    {
        FakeServer.Get();
        var name = SampleScene.Enter().Object.Find("txtMapName")!.Get<Label>()!;
        foreach (var window in (Vector2[])[new(1280, 720), new(720, 1280)])
        {
            Window.Size = window;
            foreach (var map in ResourceManager.Get().allMaps)
            {
                name.Text = map.name;
                // A new text needs a frame before IsCut tells of it.
                Frames(1);
                Assert.False(name.IsCut, map.name);
            }
        }
    }

    [Fact]
    public void UprightTheTrackerCutsNoCountOff()
    {
        EnterUpright();
        var row = Panel_Quests.Get()!.CellFirst;
        foreach (var quest in ResourceManager.Get().allQuests)
        {
            // The player must have the quest as DOING before the row is filled, so that the row is
            // built from a quest under way.
            MyPlayer.Get()!.SetQuestDic([new() { data_id = (int)quest.id, state = QuestState.DOING }]);
            row.Initialize(quest);
            Frames(1);
            var cut = row.Object.GetAllInChildren<Label>().Where(static line => line is { IsActive: true, IsCut: true });
            // A slash beyond index 4 stands behind other words, as in "Wolves 3/10", where cutting
            // the line may take the count away. A bare "1000/1000" has it at index 4 and passes,
            // as does a line without a slash, which gives -1.
            Assert.DoesNotContain(cut, static line => line.Text.IndexOf('/') > "1000".Length);
        }
    }

    [Theory]
    [InlineData("Hud")]
    [InlineData("HudParty")]
    public void NoButtonStandsAloneBesideAFullColumn(string situation)
    {
        FakeServer.Get();
        new HudSubjects().Subjects().Single(subject => subject.Name == situation).Show();
        Pass(0.5);
        // Counts the active buttons for each X, that is for each column. Counts of 4 and 3 pass; 4
        // and 1 would leave a button standing alone.
        int[] columns = [.. Shell.scene!.Object.GetInChildren<ButtonShelf>()!.Object.GetAllInChildren<Button>()
            .Where(static button => button.IsActive).CountBy(static button => button.Rect.World.X).Select(static column => column.Value)];
        Assert.InRange(columns.Max() - columns.Min(), 0, 1);
    }

    [Theory]
    [InlineData(1280, 720, "0 0 20 60")]
    [InlineData(720, 1280, "70 0 40 0")]
    public void NothingIsPressedUnderANotch(int width, int height, string insets)
    {
        FakeServer.Get();
        var scene = HudSubjects.Show();
        Window.Size = new(width, height);
        Window.Insets = Edges.Parse(insets);
        Pass(0.5);
        // A pixel of tolerance, so that rounding at the edge does not fail the test.
        var safe = SafeArea.Pixels.Grow(Vector2.One);
        // Buttons under a Clipper are left out, because their rectangles can reach beyond what is
        // shown.
        var buttons = scene.Object.GetAllInChildren<Button>()
            .Where(static button => button.IsActive && button.Object.GetInParents<Clipper>() == null);
        Assert.All(buttons, button =>
            Assert.True(safe.Contains(button.Rect.World.Min) && safe.Contains(button.Rect.World.Max)));
    }

    [Fact]
    public void UprightAChallengeIsAnsweredBesideAQuestionAndNews()
    {
        EnterUpright();
        var challenge = Panel_SideMenu.GetStagePanel<Panel_InviteInfiniteArena>()!;
        challenge.Initialize(new() { arena_sub_type = (int)ArenaSubType.ONE_VS_ONE });
        Shell.ShowToast("News");
        Pass(1);
        Shell.ShowNews("The bridge is closed.");
        Pass(1);
        // Makes sure that both messages are there, since Assert.All would also pass on an empty
        // list. The challenge is not among the popups.
        Assert.Equal(2, Shell.popups.Count);
        Assert.All(Shell.popups, other => Assert.False(other.Rect.World.Overlaps(challenge.Rect.World)));
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(960)]
    public void AnInvitationAndTheLinesOfAQuestCanBothBeRead(int width)
    {
        FakeServer.Get();
        var scene = SampleScene.Enter();
        Window.Size = new(width, 720);
        var lines = scene.Object.GetInChildren<Panel_NPCSayQuest>()!;
        lines.Initialize(QuestState.NOT_STARTED, 1);
        Popup_PartyInvited.Show(1, "Yara invites you.", 10);
        Pass(1);
        var invitation = Shell.GetPopup<Popup_PartyInvited>()!;
        Assert.False(invitation.Rect.World.Overlaps(lines.Rect.World));

        // Once the lines are gone, the invitation must return to the middle: X is 640 in the wider
        // window and 480 in the narrower one.
        lines.OnCancel();
        Pass(0.5);
        Assert.Equal(width / 2f, invitation.Rect.World.Center.X, 1f);
    }

    /// <summary>
    /// Turns the window only after the scene has been entered, so the open scene has to lay itself
    /// out anew. Callers let time or frames pass before they measure.
    /// </summary>
    Scene_Game EnterUpright()
    {
        FakeServer.Get();
        var scene = SampleScene.Enter();
        Window.Size = new(720, 1280);
        return scene;
    }
}
