/*
 * Drives the profile window through simulated keys, clicks and waits for text, then checks the
 * result on the screen, in the client's state under Me, or both. Tests begin with OpenAsVeteran,
 * which enters the world, issues a command that fills the bag, and hands over to Open for the key
 * that brings up the window. From then on they share nothing but the running client, and the
 * Profile property finds the popup for them. The waits between steps carry the order: an action is
 * followed by a wait for its effect before the next one relies on it.
 */
using Orvane.Formats;
using static Orvane.ItemIDs;

namespace Orvane.Tests;

public sealed class ProfileJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    const int HarvestHat = 51001, HarvestTunic = 54001, StargazersHat = 51002;

    /// <summary>
    /// Looked up on each use and not stored, so it still finds the window after it has been closed
    /// and opened again. Using it while no profile is open fails on the null.
    /// </summary>
    static Popup_PlayerInfo Profile => Shell.GetPopup<Popup_PlayerInfo>()!;

    [Fact]
    public void ATitleAndAnIntroductionAreKeptAndTheStoryGrowsAtItsEnd()
    {
        OpenAsVeteran();
        Click("Strength");
        WaitFor("health and");
        Press(Key.Escape);
        WaitUntilGone("health and");

        ClickPart(Profile, "btnIntro");
        WaitFor("Save");
        Pass(0.3);
        Type("Well met");
        Click("Save");
        WaitUntil(() => Me.gs_tplayer!.@public!.introduction == "Well met");
        Pass(0.3);

        Click("Life story");
        string latest = $"Reached level {Me.GetPlayerLevel()}.";
        // The place of the first entry is taken before scrolling, because the wheel needs a point
        // inside the list and this text moves away with it.
        var top = WaitFor("Set out into the world").At;
        WaitFor(latest);
        SavePicture("story");
        for (int turn = 0; turn < 8; turn++)
        {
            Wheel(top, -20);
            Pass(0.8);
        }
        // Exactly two showings are required once the list has been scrolled; WaitFor above would
        // have been content with one.
        Assert.Equal(2, Texts.Count(text => text == latest));

        Click("Titles");
        // The total is counted from the loaded achievements, so new titles do not break the test;
        // the 2 is what the veteran owns.
        WaitFor($"2/{ResourceManager.Get().allAchievements.Count(ProfileRule.IsTitle)}");
        Click("Wear");
        WaitFor("Take off");
        Assert.Equal(2, CountUnseenTitles());
        Press(Key.Escape);
        // Closing the window is what marks the two titles as seen, so the count has to fall from 2
        // to 0.
        WaitUntil(() => CountUnseenTitles() == 0);

        // A fresh start shows that the introduction and the worn title were kept, and not merely
        // displayed.
        Restart();
        Open();
        WaitFor("Well met");
        WaitFor("Barrow Breaker");
    }

    [Fact]
    public void EquipmentComesOffAndTheFittingRoomAgreesWithTheServer()
    {
        OpenAsVeteran();
        Click("Equipment");
        Pass(0.2);
        var hat = Profile.Object.GetInChildren<Panel_Items_PlayerInfo>()!.slots[0];
        Click(hat.Rect.World.Center);
        Click("Take off");
        WaitUntil(() => hat.titem == null);
        SavePicture("equipment");

        Shell.HideAllPopups();
        Press(Key.X);
        Pass(0.5);
        Click("Fitting room");
        WaitFor("Try on");
        Pass(0.3);
        var room = Shell.GetPopup<Popup_StatCalculator>()!;
        // With nothing tried on, both totals agree. Trying on must change one of them, while the
        // hat slot stays empty because nothing is really put on.
        Assert.Equal(TextOf("currentTotalPower"), TextOf("fakeTotalPower"));
        Click("Try on");
        WaitUntil(() => TextOf("currentTotalPower") != TextOf("fakeTotalPower"));
        Assert.Null(Me.GetEquippedItemLowest(ResourceItemType.HAT));

        string TextOf(string name) => room.Object.Get<Label>(name)!.Text;
    }

    [Fact]
    public void CostumesAreCollectedCombinedAndGivenAnotherBonus()
    {
        OpenAsVeteran();
        Ann.EquipGameItems(AVATAR_BAG, [Costume(StargazersHat).id]);
        Click("Costumes");
        WaitFor("Harvest Feast");
        long gold = Gold;
        ClickPart(Profile, "thumbCollect");
        WaitUntil(() => Gold == gold + 100);
        Pass(0.3);

        Click("Bonuses");
        WaitFor("Intellect");
        ClickPart(Profile, "btnChange");
        Pass(0.3);
        Click("Draw again");
        WaitFor("4/1");
        WaitUntilGone("Intellect");
        // The stats held by the client must equal a fresh calculation from the clothes, so a bonus
        // that changed only on the screen would fail here.
        Assert.Equal(Me.gs_tplayer!.stats!.stats, StatRule.calculate(Me.gs_tplayer.clothes));
        Press(Key.Escape);
        Pass(0.3);

        Click("Combine");
        foreach (int dataID in (int[])[HarvestHat, HarvestTunic])
        {
            Pass(0.3);
            // The cell is found anew by data ID in each round, after a pause, as choosing a piece
            // may rearrange the bag.
            Click(Profile.Object.GetInChildren<ProfileBag>()!.GetCellByDataID(dataID)!.Rect.World.Center);
            Click("Choose");
        }
        ClickPart(Profile, "btnCompose");
        Click("Combine");
        WaitFor("Your new costume");
        Assert.StartsWith("Marshlight", Profile.Object.Get<Label>("textResult")!.Text);
        Assert.False(Me.HasBagItemByDataID(AVATAR_BAG, HarvestHat));
        SavePicture("combined");
    }

    [Fact]
    public void AnothersProfileTakesPraiseAndHasNoPrivateTabs()
    {
        OpenAsVeteran();
        // Asks outright for a private tab, so the check below also covers a caller that names one
        // for somebody else.
        Popup_PlayerInfo.Show(Server.With("Tobin", tobin => tobin.Character.ID), Popup_PlayerInfo.MainTab.MARRIAGE);
        WaitFor("Add friend");
        Pass(0.3);
        Assert.False(Sees("Marriage") || Sees("Titles"));
        ClickPart(Profile, "btLike");
        WaitUntil(() => Profile.Object.Get<Label>("txtFame")!.Text == "1");
        SavePicture("other");

        Popup_PlayerInfo.Show(playerID: 987654);
        WaitUntil(() => Shell.GetPopup<Popup_PlayerInfo>() == null);
    }

    static TItem Costume(int dataID) => Me.GetBagItemByDataID(AVATAR_BAG, dataID, withSealed: true)!;

    void ClickPart(Component screen, string name) => Click(screen.Object.Find(name)!.Rect!.World.Center);

    // The titles for the veteran's level wait to be claimed, and stay new until then.
    static int CountUnseenTitles() =>
        Me.Achievements.Values.Count(title => ProfileRule.IsOwned(title) && ProfileRule.IsNew(title));

    void OpenAsVeteran()
    {
        EnterWorld();
        Command("//veteran");
        // The hat in the bag is the sign that the command has taken effect. Popups still opening
        // are then waited out, as they could get in the way of the key in Open.
        WaitUntil(() => Me.HasBagItemByDataID(AVATAR_BAG, HarvestHat));
        WaitUntil(() => !Shell.IsPopupOpening(), 20);
        Open();
    }

    void Open()
    {
        Press(Key.C);
        WaitFor("Life story");
        Pass(0.3);
    }
}
