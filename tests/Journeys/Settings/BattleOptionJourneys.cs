/*
 * Proves each battle option by comparing behaviour before and after it is changed in one running
 * world. Change opens the Battle page, applies a click or a slide and closes the window again;
 * Choose is its short form for clicks. The effect is then read from sent messages, skills used,
 * positions, hit points or the selected target. The first half of a test sets the baseline for the
 * second, so their order matters.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>The same fight goes another way as soon as an option of the battle page is changed.</summary>
public sealed class BattleOptionJourneys() : SettingsJourney(isSaved: false)
{
    const int Mend = 4002, SpiritGift = 4006, Befuddle = 3008;

    [Theory]
    [InlineData("Healing potion", true)]
    [InlineData("Mana potion", false)]
    public void APotionIsDrunkBelowItsThreshold(string option, bool isHP)
    {
        EnterAs(Job.SHAMAN);
        // Healing potions start below two thirds and mana potions below half, so three seconds
        // pass without a drink. Sliding to 1 lifts the threshold over what is left.
        Drain(isHP);
        Pass(3);
        Assert.Empty(Received.OfType<UsePotionItem>());

        Change(() => Slide(option, 1));
        WaitUntil(() => Received.OfType<UsePotionItem>().Any());
    }

    [Theory]
    [InlineData("HP skill", true, Mend)]
    [InlineData("MP skill", false, SpiritGift)]
    public void AutomaticPlayRecoversBelowItsThreshold(string option, bool isHP, int skillID)
    {
        EnterAs(Job.SHAMAN, level: 30);
        FillQuickSlots(skillID);
        // The threshold goes to its lowest before the drain; otherwise automatic play might
        // recover at once and spoil the check that the skill stays unused.
        Change(() => Slide(option, 0));
        Drain(isHP);
        Press(Key.F);
        Pass(3);
        Assert.DoesNotContain(skillID, Used);

        Change(() => Slide(option, 1));
        WaitUntil(() => Used.Contains(skillID));
    }

    [Fact]
    public void SteeringEndsAutomaticPlayUnlessItIsAllowed()
    {
        EnterAs(Job.WARRIOR);
        Press(Key.F);
        Assert.True(StaysAutomatic());
        // The option is on at the start, so this click turns it off.
        Choose("Let me move meanwhile");
        Assert.False(StaysAutomatic());

        bool StaysAutomatic()
        {
            float start = Ann.gs_position.X;
            // Holding until half a tile is covered makes sure that the steering really took effect
            // before the mode is read.
            HoldUntil(Key.Right, () => Ann.gs_position.X > start + Tile / 2);
            return Scene_Game.AutoEnabled != AutoMode.MANUAL;
        }
    }

    [Fact]
    public void ABossIsHuntedOnlyWhenAllMonstersAre()
    {
        EnterAs(Job.WARRIOR);
        Choose("No bosses");
        var boss = Spawn(Warden);
        Press(Key.F);
        Pass(3);
        Assert.Equal(boss.gs_tunit!.maxHP, boss.gs_tunit.hp);

        Choose("All");
        // Automatic play is still running, so the same boss is attacked without another press of
        // F.
        WaitUntil(() => boss.gs_tunit.hp < boss.gs_tunit.maxHP);
    }

    [Fact]
    public void TabReachesAFarTargetOnlyWhenItLooksFar()
    {
        EnterAs(Job.WARRIOR);
        Push(new UnitJoined { unit = Stranger(900, unit => unit.posX += 7 * (int)Tile) });
        WaitUntil(() => Scene.GetUnitByPlayerID(900) != null);
        Choose("Near");
        Assert.False(TabsToStranger());
        Choose("Far");
        Assert.True(TabsToStranger());

        // Tab may stop at other targets first, so it gets up to three presses. Any ends at the
        // first that selects unit 900, and no selection counts as a miss.
        bool TabsToStranger() => Enumerable.Range(0, 3).Any(_ =>
        {
            Press(Key.Tab);
            return Ann.GetSelectTarget()?.gs_id == 900;
        });
    }

    [Theory]
    [InlineData("Pick allies from a list", Job.SHAMAN, Mend, true)]
    [InlineData("Pick enemies from a list", Job.MAGICIAN, Befuddle, false)]
    public void ASkillOpensItsListOnlyWhileThatIsOn(string option, int job, int skillID, bool isOnAtFirst)
    {
        EnterAs(job);
        var monster = Spawn();
        FillQuickSlots(skillID);
        // Only the list for enemies is off at first. Clicking just in that case brings both cases
        // to the same state, and the later click on the option turns the list off.
        if (!isOnAtFirst)
            Choose(option);
        Press(Key.Digit1);
        WaitUntil(IsListOpen);
        Press(Key.Escape);

        Choose(option);
        // With no list to ask, the skill needs a target beforehand: Ann herself for Mend, the
        // monster for Befuddle.
        Ann.SetManualTargetUnit(skillID == Mend ? Ann : monster);
        Press(Key.Digit1);
        WaitUntil(() => Used.Contains(skillID));
        Assert.False(IsListOpen());

        bool IsListOpen() => Popup_AllySelector.GetOpened(skillID) || Popup_EnemySelector.GetOpened(skillID);
    }

    [Fact]
    public void ACriticalHitShakesTheCameraOnlyWhileThatIsOn()
    {
        EnterAs(Job.WARRIOR);
        var monster = Spawn();
        Assert.True(Shakes());
        Choose("Shake the camera when hit");
        Assert.False(Shakes());

        bool Shakes()
        {
            // The wait lets the camera come to rest, so that a view that differs three frames
            // after the hit can be put down to shaking.
            Pass(2);
            var view = Scene.WorldCamera.ViewRect;
            int critical = Constants.DamageType.CRITICAL;
            Push(new UnitAttacked { senderID = Ann.gs_id, targetID = monster.gs_id, damage = 1, damageType = critical });
            Frames(3);
            return Scene.WorldCamera.ViewRect != view;
        }
    }

    /// <summary>To between the threshold that a character starts with and the highest one.</summary>
    void Drain(bool isHP)
    {
        // Negative healing takes points away. From full, 300 HP become 200 and 300 MP become 150.
        Server.With("Ann", ann => ann.Heal(isHP ? -ann.MaxHP / 3 : 0, isHP ? 0 : -ann.MaxMP / 2));
        Push();
    }

    void Choose(string text) => Change(() => Click(ScrollTo(text).At));

    void Change(Action change)
    {
        OpenSettings("Battle");
        change();
        Click("Done");
        Pass(0.5);
    }
}
