/*
 * Equips Ann through Use and checks what her gear does: the boss fight, the burst of a set, the
 * glow of a charm, and trails and effects that are switched by use. Use fetches a missing item
 * with a command, waits, and leaves alone what is already equipped. The looks are read from the
 * active objects in the scene, so each check depends on the pauses that let effects begin and
 * fade.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>The boss of the wilds, and what its spoils show on their wearer.</summary>
public sealed class SpoilJourneys : FightJourney
{
    const int Whitehorn = 319, Horn = 40106, Hood = 20021, Coat = 21012, Mantle = 23011, Charm = 25201;
    const int Stardust = 749001, PocketWinter = 750001;

    static bool Glows => Ann.Object.GetAllInChildren<Component>()
        .Any(part => part.Object is { Name: "goLightGlow", ActiveInTree: true });

    [Fact]
    public void ABossIsFoughtToItsEndAndLeavesItsHorn()
    {
        EnterAs(Job.WARRIOR, level: 40);
        Array.ForEach([10041, Hood, Coat, Mantle], Use);
        Command($"//item {Me.potion_1} 200");
        FillQuickSlots(1008, 1002, 1003);
        // Automatic fighting has to be allowed against bosses before F starts it.
        GameSettingsWithPlayer.Get().useAutoWithBossMonster = true;
        var boss = Spawn(Whitehorn);
        // The id is kept because the unit's object can be passed on to another unit once the boss
        // has gone.
        long id = boss.gs_id;

        Press(Key.F);
        WaitUntil(() => Scene.GetUnitByID(id) == null, 120, "The boss did not fall");
        WaitUntil(() => Held(Horn) != null, 30, "The horn was not picked up");
        Assert.False(Ann.gs_tunit!.dead);
    }

    [Fact]
    public void OnlyTheWholeSetBurstsOnACriticalPlainAttack()
    {
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR, level: 30);
        long victim = Spawn().gs_id;
        string burst = ResourceItem.Get(Mantle)!.prefab.Get()!.Name;
        // Push plays the frame in which the hit arrives, so the burst is looked for right after
        // it. The second that follows lets it fade, or it would be counted again by the next call.
        bool Bursts(int damageType)
        {
            Push(new UnitAttacked { senderID = Ann.gs_id, targetID = victim, skillDataID = 1, damageType = damageType });
            bool isShown = Stage.FindAll<Component>().Any(part => part.Object.Name == burst && part.Object.ActiveInTree);
            Pass(1);
            return isShown;
        }

        // Two of the three pieces must not burst; the coat completes the set.
        Array.ForEach([Mantle, Hood], Use);
        Assert.False(Bursts(Constants.DamageType.CRITICAL));
        Use(Coat);
        Assert.True(Bursts(Constants.DamageType.CRITICAL));
        Assert.False(Bursts(Constants.DamageType.NORMAL));
    }

    [Fact]
    public void TheCharmGlowsByNightOnly()
    {
        EnterAs(Job.WARRIOR);
        Use(Charm);
        // Each round moves the clock by 12 hours, so one of them is in daylight and the other in
        // the dark, whatever the hour at the start.
        for (int half = 0; half < 2; half++)
        {
            Command("//clock 12h");
            Pass(6);
            // The two values differ exactly when she glows in the dark or does not glow in
            // daylight.
            WaitUntil(() => Glows != GameTime.Get().NowLocal.IsDaylightTime(), 70, "The glow did not follow the hour");
        }
    }

    [Fact]
    public void UsingATrailOrAnEffectShowsItAndUsingItAgainHidesIt()
    {
        EnterAs(Job.WARRIOR);
        Array.ForEach([Stardust, PocketWinter], Use);
        Assert.True(Ann.GetTrailerActive() && Ann.GetEffectAnimatorActive());

        // Only the trail is used a second time, so the effect has to stay as it was.
        Use(Stardust);
        Assert.False(Ann.GetTrailerActive());
        Assert.True(Ann.GetEffectAnimatorActive());
    }

    static TItem? Held(int dataID) => Me.GetBagItemByDataID(ItemIDs.GAME_BAG, dataID, withSealed: true);

    /// <summary>She is given it first if she has none. What went on by itself stays on.</summary>
    void Use(int dataID)
    {
        if (Held(dataID) == null)
            Command($"//item {dataID}");
        // The pause also lets an item go on by itself, and so the bag is read again after it.
        // Using one that is already worn would take it off.
        Pass(1.1);
        if (Held(dataID) is { } item && !Me.IsEquipped(item.id))
            Assert.True(Ann.UseItem(item, showAlert: false, forced: false, isWithCenterMessage: true));
        Pass(0.5);
    }
}
