/*
 * Plays through crafting, taking items apart and learning extra skills as a player would, from the
 * menu or at the smith's. Each journey first grants levels, gold and materials by command, then
 * works the windows by their visible texts, and at the end compares the bag, the purse or the
 * windows themselves. Stock and OpenFromMenu are the shared first steps. Amounts are exact, so a
 * change to a recipe, a price or the starting purse shows up here.
 */
namespace Orvane.Tests;

public sealed class CraftJourneys : CounterJourney
{
    const int Leaf = 40005, Cap = 40004, Potion = 30001, Ore = 40006, Ingot = 40013, Fang = 40003, Pelt = 40102, Hide = 40012;
    const int Acorn = 40101, WoodenSword = 10000, Sword = 10001, Pattern = 903002, GreatCleave = 1008;

    [Fact]
    public void ACraftFinishesWhileTheGameIsClosed()
    {
        EnterWorld();
        Stock("//level 2", $"//item {Leaf} 4", $"//item {Cap} 2");
        OpenFromMenu("Craft");
        Click("Supplies");
        Click("All");
        WaitFor("00:00:10");
        Click("Make");
        Confirm("Start making Small Healing Potion ×2?", "Start");
        WaitFor("In the works (1)");
        // The choice of all makes as many as the bag allows: four leaves give two crafts at two
        // leaves each, so none remain.
        Assert.Equal((190, 0), (Gold, Held(Leaf)));

        EndProgram();
        // Fifteen seconds outlast the ten shown for the craft, so it must be finished by the time
        // Ann returns.
        Pass(15);
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();
        WaitFor("Small Healing Potion is ready.");
        OpenFromMenu("Craft");
        Click("Work table");
        Confirm("Finished", "Collect");
        WaitFor("Good: 2");
        Pass(0.3);
        SavePicture("made");
        Click("OK");
        WaitUntilGone("Collect");
        Assert.Equal(16, Held(Potion));
    }

    [Fact]
    public void AtTheSmithsASwordIsReforgedWithACatalystAndFinishedForTheRubiesShown()
    {
        EnterWorld(mapID: Smithy);
        Stock("//level 2", "//gold 1000", $"//item {Sword}", $"//item {Ingot} 3", $"//item {Fang} 2", $"//item {Pattern}",
            $"//item {ItemIDs.CRAFT_CATALYIST_DECREASE_TIME}");
        Address(Smith);
        Click("Let me use your work table");
        Confirm("00:05:00", "Make");
        // Making without chosen equipment must be met with this message and start nothing.
        WaitFor("First pick the equipment to use up.");
        WaitUntilGone("First pick the equipment to use up.");

        Click("Pick");
        Pass(0.5);
        // The sword's name can stand in several places on the screen; the last one read is
        // clicked.
        Click(ScreenReader.Read(Stage).Last(seen => seen.Text == "Iron Sword").At);
        Click("Popup_SelectMaterial_Apply".L());
        Click("Add a catalyst");
        Confirm("Catalyst of Haste", "Catalyst of Haste");
        Click("Use it");
        // The catalyst halves the time, from 00:05:00 to 00:02:30.
        Confirm("00:02:30", "Make");
        Confirm("This craft can fail", "Start");
        WaitFor("Add a catalyst");
        Assert.Equal((0, 0), (Held(Sword), Held(Pattern)));

        Click("Work table");
        // The last digit is left out because the clock is running: any remaining time from
        // 00:02:20 to 00:02:29 fits.
        Confirm("00:02:2", "Finish now");
        WaitFor("70%");
        Assert.True(Sees("4"));
        Confirm("The price falls", "Finish now");
        WaitFor("This is what came of it.");
        Assert.Equal(16, Me.gs_tplayer!.currency!.ruby);
    }

    [Fact]
    public void TheWindowForgetsItsLastUse()
    {
        EnterWorld();
        Stock("//level 2", $"//item {Leaf} 4", $"//item {Cap} 2");
        OpenFromMenu("Craft");
        Click("Supplies");
        Click("All");
        Click("May give");
        Press(Key.Escape);
        Pass(0.5);

        OpenFromMenu("Craft");
        // The recipe and time shown on opening must be back, although supplies and two further
        // choices were picked before closing.
        WaitFor("Iron Ingot");
        WaitFor("00:05:00");
    }

    [Fact]
    public void AChangedMaterialStaysWhileTheBagCoversIt()
    {
        EnterWorld();
        Stock("//level 2", "//gold 1000", $"//item {Potion} 9", $"//item {Acorn} 9", $"//item {Cap} 6");
        OpenFromMenu("Craft");
        Click("Supplies");
        Click("Large Healing Potion");
        Click("Change");
        Confirm("Mushroom", "Mushroom");
        Click("Popup_SelectMaterial_Apply".L());
        // Opening the work table and returning must not undo the changed material, which the
        // crafts below depend on.
        Click("Work table");
        WaitFor("Free. A craft you start goes here.");
        Press(Key.Escape);
        // Each craft uses three mushrooms, so six last for two rounds: the count falls to 3, then
        // to 0.
        for (int left = 3; left >= 0; left -= 3)
        {
            Click("Make");
            Confirm("Start making Large Healing Potion", "Start");
            WaitUntil(() => Held(Cap) == left);
        }
        // No mushrooms are left, so the recipe must fall back to acorns by itself: one of nine is
        // used.
        Click("Make");
        Confirm("Start making Large Healing Potion", "Start");
        WaitUntil(() => Held(Acorn) == 8);
    }

    [Fact]
    public void SilenceClosesTheWindowAndItsTable()
    {
        EnterWorld();
        Stock("//level 2");
        OpenFromMenu("Craft");
        WaitFor("Work table");
        // Set after the craft window is open, so that the silence meets the request made by
        // opening the table. Both windows must then close by themselves.
        Server.Switches.Ignore<GetCrafts>();
        Click("Work table");
        WaitUntil(() => !Sees("Crafting") && !Sees("Work table"), 20);
    }

    [Fact]
    public void ASwordIsTakenOffAndTakenApartWithPartOfAStack()
    {
        EnterWorld();
        Stock($"//item {Pelt} 5");
        Press(Key.B);
        TapInBag("Arms", WoodenSword);
        Click("Take off");
        // The sword has to be out of its slot before it can be picked for taking apart.
        WaitUntil(() => Me.gs_tplayer!.clothes!.equip_slot!.weapon == null);
        Click("[more]");
        Click("Take items apart");

        WaitFor("Pick equipment from your bag.");
        Click("Arms");
        Frames(2);
        Click(Shell.topPopup!.Object.Find("checkBox")!.Rect.World.Center);
        Click("Choose");
        TapInBag("Other", Pelt);
        Click("Choose");
        Confirm("Ember Pelt", "[plus]");
        Click("Add");
        WaitFor("6");
        SavePicture("apart");
        Click("Take apart");
        Confirm("They cannot be put together again.", "Take apart");
        WaitFor("Thick Hide ×4");
        Assert.True(Sees("Iron Ore"));
        // One press of plus raises the pelts from one to two, so three of five stay and the two
        // give four hides. The price of 6 leaves 194 of 200 gold.
        Assert.Equal([194, 0, 3, 1, 4], [Gold, Held(WoodenSword), Held(Pelt), Held(Ore), Held(Hide)]);
    }

    [Fact]
    public void APractisedSkillGainsAnExtraLevelAndIsPutToUse()
    {
        EnterWorld();
        Stock("//level 20", "//job warrior", "//gold 1000");
        var skill = new TSkill { data_id = GreatCleave, level = 4, extra_exp = 19 };
        // The skill goes into the server's record as well as to the client, so that both know it
        // before Learn is pressed.
        Server.With("Ann", ann =>
        {
            ann.Record.skills!.skills.Add(skill);
            ann.Send(new SkillUpdated { skill = skill });
            return skill;
        });
        OpenFromMenu("Extra skills");
        Confirm("19/20", "Learn");
        // Both the level and the experience fall short here, and the level is the one reported.
        // Once it is raised, the same button names the missing experience.
        WaitFor("Raise this skill to its last level first.");

        skill.level++;
        Push(new SkillUpdated { skill = skill });
        Click("Learn");
        WaitFor("That skill needs more experience first.");

        skill.extra_exp++;
        Push(new UpdateExtraSkillExp { skill_data_id = GreatCleave, extra_exp = skill.extra_exp });
        long gold = Gold;
        Confirm("20/20", "Learn");
        WaitFor("Lv.1/3");
        Assert.Equal(gold - 1000, Gold);
        Click("Use");
        WaitFor("In use");

        // Starting anew shows that the choice to use the skill was kept and not just displayed.
        Restart();
        OpenFromMenu("Extra skills");
        WaitFor("In use");
    }

    void Stock(params string[] commands)
    {
        Array.ForEach(commands, Command);
        Pass(4);
    }

    void OpenFromMenu(string entry)
    {
        Press(Key.X);
        Pass(0.3);
        Click(entry);
        Pass(0.5);
    }
}
