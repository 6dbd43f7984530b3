/*
 * Drives the menu, the shortcut keys and the quest tracker by clicks and key presses, in a wide
 * window and an upright one. EnterQuietWorld is the common start; tests that need a changed
 * character call EnterWorld with an edit, which applies before the world is entered. Later changes
 * come from commands, which the server carries out, or from pushed PlayerUpdated packets. Checks
 * that something is absent follow a wait or a step that would have brought it up.
 */
using static Orvane.Tests.StarterMaps;

namespace Orvane.Tests;

public class MenuJourneys : FieldJourney
{
    [Fact]
    public void TheMenuOpensByButtonAndKeyAndEscapeClosesItFirst()
    {
        EnterQuietWorld();
        Click("[menu]");
        WaitFor("Achievements");
        Assert.False(Sees("[menu]"));

        Press(Key.Escape);
        // Escape may close the menu only, and not ask about leaving the world in the same press.
        Assert.False(Sees("Achievements") || Sees("Leave the world"));

        Press(Key.X);
        // The window turns right after the key, and the menu has to come up in the new shape.
        TurnWindow();
        WaitFor("Achievements");
        Press(Key.X);
        Assert.False(Sees("Achievements"));
    }

    [Fact]
    public void ADoubleClickOnAWindowsCrossOpensNothingBeneathIt()
    {
        EnterQuietWorld();
        Press(Key.M);
        Pass(1);
        // The place is kept because the window, and the cross with it, is gone by the second
        // click, which then falls on whatever lies beneath.
        var cross = Shell.popups[0].Object.GetInChildren<UIHeaderComponent>()!.btClose.Rect.World.Center;
        Click(cross);
        Pass(0.15);
        Click(cross);
        Pass(1);
        Assert.Empty(Shell.popups);
    }

    [Fact]
    public void UprightADoubleTapOnTheQuestBooksCrossStartsNoAutomaticPlay()
    {
        EnterQuietWorld(Meadow);
        TurnWindow();
        Press(Key.J);
        Pass(1);
        var cross = Shell.popups[0].Object.GetInChildren<UIHeaderComponent>()!.btClose.Rect.World;
        // Y grows upward here, so a quarter of the height above the centre is the middle of the
        // upper half: 10 up for a cross 40 high.
        var upperHalf = cross.Center + new Vector2(0, cross.Height / 4);
        Click(upperHalf);
        Pass(0.15);
        Click(upperHalf);
        Pass(1);
        Assert.Equal((0, false), (Shell.popups.Count, Scene_Game.IsAutoOn));
    }

    [Fact]
    public void KeysAreSilentUnderADialogAndWhileTyping()
    {
        EnterQuietWorld();
        var dialog = Shell.ShowAlert(Popup_Alert.Type.OK, "Wait.");
        Press(Key.X);
        Assert.False(Sees("Achievements"));
        dialog.Hide();

        // With the dialog gone, a focused input field is the second thing that must keep the key
        // from the menu.
        Template.Of("""<InputField at="center" />""").Create<InputField>(Scene.rtCanvas.Object).TakeFocus();
        Press(Key.X);
        Assert.False(Sees("Achievements"));
    }

    [Fact]
    public void AnOffersKeyWorksOverAWindowButNotUnderADialogOrWhileTyping()
    {
        EnterQuietWorld();
        Command("//level 10");
        Command("//job warrior");
        // This window stays open beneath the offer, and the last press of Y has to work over it.
        Press(Key.C);
        Command("//item 10021");
        Notice("Put it on");

        var dialog = Shell.ShowAlert(Popup_Alert.Type.OK, "Wait.");
        Press(Key.Y);
        dialog.Hide();
        var line = Template.Of("""<InputField at="center" />""").Create<InputField>(Scene.rtCanvas.Object);
        line.TakeFocus();
        Press(Key.Y);
        line.SetActive(false);
        // Y was pressed once under the dialog and once while typing; the offer must have outlived
        // both.
        Assert.True(Sees("Put it on"));

        Press(Key.Y);
        WaitUntilGone("Put it on");
    }

    [Fact]
    public void ALockedEntrySaysWhyAndOpensWithLevelAndJob()
    {
        EnterQuietWorld();
        Press(Key.X);
        Click("Extra skills");
        // The level is checked before the job: the job is named as the reason only once level 5 is
        // reached.
        WaitFor("This opens at level 5.");
        Assert.True(Sees("Lv.5"));

        Command("//level 5");
        WaitFor("Locked");
        Click("Extra skills");
        WaitFor("This is not open to your job.");

        Command("//job warrior");
        WaitUntilGone("Locked");
        // The entry's own "Lv.5" is gone, and one other label, for level 50, remains.
        Assert.Equal(["Lv.50"], Texts.Where(text => text.StartsWith("Lv.", StringComparison.Ordinal)));
        // An unknown name counts as closed and does not throw.
        Assert.False(Panel_MainMenu.IsOpenedContents("NoSuchContent"));
    }

    [Fact]
    public void TheQuestBooksKeyWorksOnEveryTabOfTheTracker()
    {
        EnterQuietWorld();
        // Leaves the quests for the second tab, so that the key is tried where no quest is listed.
        Click(Panel_SideSummaryInfo.Get()!.tabs.buttons[1].Rect.World.Center);
        WaitFor("Battle log");
        Press(Key.J);
        WaitFor("Errands");
    }

    [Fact]
    public void UprightTheTrackerCountsTheQuestsAndShowsOneWhole()
    {
        EnterQuietWorld(Meadow);
        Command("//veteran");
        TurnWindow();
        var first = WaitFor("A Roof for the Night").At;
        WaitFor("(2)");
        // Dragging up by 60 moves the tracker from the first quest to the second, and nothing of
        // the first may remain.
        Drag(first, first + new Vector2(0, 60));
        Pass(1);
        Assert.True(Sees("The Morning Round") && Sees("Click to begin"));
        Assert.False(Sees("A Roof for the Night") || Sees("Start: Ardenvale"));
    }

    [Fact]
    public void WhatTheServerHasClosedIsNotInTheMenu()
    {
        Server.Switches.ClosedFeatures = [RestrictionType.HOUSING, RestrictionType.MAIL_BOX];
        EnterQuietWorld();
        Press(Key.X);
        // Waiting for a known entry proves the menu is open; without it the check below would pass
        // on a closed one.
        WaitFor("Achievements");
        Assert.False(Sees("House") || Sees("Mail"));
    }

    [Fact]
    public void TheOrientationEntryHoldsTheWindowsShape()
    {
        EnterQuietWorld();
        Press(Key.X);
        Click("Turn with the window");
        Assert.Equal(ScreenOrientation.LandscapeLeft, GameSettings.orientation);
        // Opened again, the entry carries a new label that tells which shape is held.
        Press(Key.X);
        WaitFor("Keep the window wide");
    }

    [Fact]
    public void NewsOfAnEntryShowsOnTheMenuButton()
    {
        // Skill points are set to zero so that the dot starts dark and the friend notice is what
        // lights it.
        EnterWorld(edit: character => character.@private!.skill_point = 0);
        var dot = Stage.Find("btnMenuNew")!;
        Assert.False(dot.ActiveSelf);
        Push(new NotifyAddedFriend());
        Assert.True(dot.ActiveSelf);
    }

    [Fact]
    public void WornGearWarnsForThreeSecondsAndItsButtonKnowsTheSmithy()
    {
        EnterQuietWorld(Smithy);
        // A deep copy, so that changing the weapon leaves the client's own record alone until the
        // packet is pushed.
        var record = ProtoBuf.Serializer.DeepClone(Me.gs_tplayer!);
        var weapon = record.gameBag!.items.Single(item => item.id == record.clothes!.equip_slot!.weapon!.id);
        weapon.durability_max = 100;
        // Ten of a hundred is still fine; nine, below, brings the warning and the hammer.
        weapon.durability = 10;
        Push(new PlayerUpdated { player = record });
        Frames(2);
        Assert.False(Sees("[hammer]"));

        weapon.durability = 9;
        Push(new PlayerUpdated { player = record });
        WaitFor("Your gear needs repair.");
        // The limit of 3.1 covers the three seconds of the warning; the hammer stays behind and
        // can be clicked.
        WaitUntilGone("Your gear needs repair.", 3.1);
        Click("[hammer]");
        WaitFor("You are at the smithy.");
    }

    [Fact]
    public void TheServerEndsASkippedTutorial()
    {
        EnterWorld(edit: character => character.@private!.main_tutorial_completed = false);
        var menu = Panel_SideMenu.Get()!;
        menu.OnSkipMainTutorial();
        Click("Skip");
        // The flag turns only through the server's answer, and the waiting state has to end with
        // it.
        WaitUntil(() => Me.gs_mainTutorialCompleted);
        Assert.False(menu.IsWaitSkipMainTutorial());
    }

    [Fact]
    public void ASkipThatIsAgreedToAfterTheTutorialsEndAsksForNothing()
    {
        EnterWorld(edit: character => character.@private!.main_tutorial_completed = false);
        var menu = Panel_SideMenu.Get()!;
        menu.OnSkipMainTutorial();
        WaitFor("Skip");
        var own = ProtoBuf.Serializer.DeepClone(Me.gs_tplayer!.@private!);
        own.main_tutorial_completed = true;
        // The tutorial ends while the question is still open, so agreeing afterwards must not
        // start a wait that nothing would end.
        Push(new PlayerUpdated { player = new() { id = Me.gs_id, @private = own } });

        Click("Skip");

        Assert.False(menu.IsWaitSkipMainTutorial());
    }

    void EnterQuietWorld(int? mapID = null)
    {
        // A null map leaves the choice to EnterWorld.
        EnterWorld(mapID: mapID);
        Pass(4);
    }
}
