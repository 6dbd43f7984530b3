/*
 * Plays whole fights on a running server and checks what the clients are told and what the server
 * holds afterwards: spoils, monsters' behaviour, buffs, death and return, learning, duels and
 * bots. Tests act through Ada's client or chat commands, let server time go by with Pass, then
 * read a client's inbox or look at the player through Server.With. Time moves in the tests by such
 * calls, so the number of seconds between two steps is part of what is tested. State that no
 * request could bring about, such as a worn weapon or a party, is written straight into the
 * player.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class FightingTests : FightTest
{
    /// <summary>
    /// Poison is a buff, and Inn and LeftTemple are maps; the other three are skills.
    /// </summary>
    const int Cleave = 1001, Backstab = 2001, Resurrect = 4004, Poison = 101, Inn = 1201, LeftTemple = 1202;

    /// <summary>
    /// Bea stands on the same spot as a witness: she sees the attack but must get no experience for
    /// it.
    /// </summary>
    [Fact]
    public void ASlainMonsterGivesExperienceAndDropsForItsSlayerAndIsReplaced()
    {
        var bea = Enter("Bea", Meadow, Clearing);
        long duskcap = Spawn(Duskcap);
        // Time has to pass between strikes, since a second plain attack at once is refused as
        // cooling.
        for (; !UnitOf(duskcap).dead; Pass(0.7))
            Strike(duskcap);

        Assert.Equal(Plain, bea.Take<UseSkill.Result>().skill_id);
        Assert.Equal(12, Ada.Take<EXPUpdated>().exp);
        Assert.DoesNotContain(bea.Inbox, record => record is EXPUpdated);
        Pass(1);
        Assert.False(Ada.Units.ContainsKey(duskcap));
        Pass(12);
        // Any living Duskcap in Ada's sight counts as the replacement, because it comes as a unit
        // of its own after the slain one has vanished.
        Assert.Contains(Ada.Units.Values, unit => unit is { dataID: Duskcap, dead: false });
    }

    /// <summary>
    /// Ada kills, so the drop is reserved for her, yet Bea sees it too and can ask for its id. The
    /// same request by Bea fails before the reservation ends and succeeds after it, and then even
    /// Ada comes too late.
    /// </summary>
    [Fact]
    public void LootIsReservedForAWhileAndIsTakenOnce()
    {
        var bea = Enter("Bea", Meadow, Clearing);
        Spawn(Warden);
        Command("//kill");
        var gold = bea.Inbox.OfType<DropItemAdded>().Select(added => added.dropItem!)
            .First(drop => drop.item!.data_id == ItemIDs.GOLD);
        int PickUp(ScriptedClient client)
        {
            client.Send(new RequestGetDropItem { dropItemID = gold.id });
            return client.Take<GotDropItem>().status;
        }

        Assert.Equal(LOCKED_DROP_ITEM, PickUp(bea));
        Pass(Drops.ReservedFor, step: 1);
        Assert.Equal(SUCCESS, PickUp(bea));
        Assert.Equal(NOT_FOUND_ITEM, PickUp(Ada));
        // Bea starts with 200 gold, so the sum shows that the full count of the drop reached her.
        Assert.Equal(200 + gold.item!.count, bea.Take<PlayerUpdated>().player!.currency!.gold);
        Assert.Equal(gold.id, Ada.Take<DropItemRemoved>().drop_item_id);
    }

    /// <summary>
    /// Bea absorbs 100 percent, which brings the ordinary part of the blow to 0. The 25 that remain
    /// can only be Ada's direct damage.
    /// </summary>
    [Fact]
    public void DirectDamagePassesWhateverAbsorbsTheRest()
    {
        Enter("Bea", Meadow, Clearing);
        int damage = Server.With("Ada", ada =>
        {
            var bea = ada.Field.Players.Single(player => player != ada);
            bea.Character.Record.stats!.stats[(int)Stat.CONDITION_ABSORBE_DAMAGE_PERCENT] = 100;
            ada.Character.Record.stats!.stats[(int)Stat.STRIKE_DIRECT] = 25;
            return Damage.OfPlainAttack(ada, bea).Damage;
        });

        Assert.Equal(25, damage);
    }

    /// <summary>
    /// 40 is the last level at which Barrow still yields items, and 41 the first at which it yields
    /// gold alone.
    /// </summary>
    [Theory]
    [InlineData(40, true)]
    [InlineData(41, false)]
    public void AboveAMapsHighestLevelOnlyGoldIsLeft(int level, bool findsItems)
    {
        Command($"//level {level}");
        Command($"//go {Barrow}");
        // Ten kills are taken together: at level 40 one item among all the drops is enough, while
        // at 41 not one may appear.
        for (int i = 0; i < 10; i++)
        {
            Command($"//spawn {Warden}");
            Command("//kill");
        }

        var found = Ada.Inbox.OfType<DropItemAdded>().Select(added => added.dropItem!.item!.data_id).ToList();
        Assert.Contains(ItemIDs.GOLD, found);
        Assert.Equal(findsItems, found.Exists(id => id != ItemIDs.GOLD));
    }

    [Fact]
    public void APartyShares()
    {
        var bea = Enter("Bea", Meadow, Clearing);
        // Sharing the same PartyID is all that makes the two a party here.
        Server.With("Ada", player => player.Field.Players.ToList().ForEach(member => member.PartyID = 7));
        Spawn(Bristler);

        Command("//kill");

        // Ada alone makes the kill, and both are granted the same 22.
        Assert.Equal((22, 22), (Ada.Take<EXPUpdated>().exp, bea.Take<EXPUpdated>().exp));
    }

    /// <summary>
    /// The boar starts on the clearing with Ada three tiles to one side, and later loses her when
    /// she is put thirteen tiles to the other side.
    /// </summary>
    [Fact]
    public void AMonsterNoticesChasesStrikesGivesUpAndReturnsWhole()
    {
        Server.Teleport("Ada", Meadow, Clearing + Tiles(-3));
        Pass(3);
        long boar = Spawn(Bristler, 0);
        Pass(4);
        Assert.InRange(HitsOn(Self.id), 1, 3);
        Assert.InRange(Vector2.Distance(At(UnitOf(boar)), At(Self)), 20, 45);
        Strike(boar);
        Assert.True(UnitOf(boar).hp < UnitOf(boar).maxHP);

        Server.Teleport("Ada", Meadow, Clearing + Tiles(13));
        // Hits are counted from the inbox, so it is emptied to leave out those of the first chase.
        Ada.Inbox.Clear();
        Pass(2.5);

        Assert.Equal(0, HitsOn(Self.id));
        // The order must lead exactly to the clearing, which is where the boar was spawned.
        Assert.Contains(Ada.Inbox.OfType<UnitGoTargetMove>(), order => new Vector2(order.targetX, order.targetY) == Clearing);
        Assert.Equal(UnitOf(boar).maxHP, UnitOf(boar).hp);
    }

    /// <summary>
    /// Ada wounds the warden by 500 and is then hidden by buff 10.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABossKeepsItsWoundsForWhoeverStrikesOutOfHidingAndGivesUpWhoeverStaysHidden(bool strikesAgain)
    {
        const int Wound = 500;
        long warden = Spawn(Warden);
        Server.With("Ada", player => player.Field.UnitOf(warden)!.Hurt(player, new Blow(Wound), Plain));
        Command("//buff 10");
        Pass(4);
        if (strikesAgain)
            Strike(warden);
        Pass(1.5);

        // Had the warden healed before the new strike, it would lack just that strike's damage.
        // Being more than 500 short shows that the old wound was kept and the new one added.
        Assert.Equal(strikesAgain, UnitOf(warden).hp < UnitOf(warden).maxHP - Wound);
    }

    /// <summary>
    /// Ada is hidden near the warden while Bea wounds it from 14 tiles away. It must break off and
    /// be whole again, although it took 500 from each of them.
    /// </summary>
    [Fact]
    public void ABossThatLooksForSomebodyHiddenDoesNotStandStillUnderBlowsFromBeyondItsLeash()
    {
        Enter("Bea", Meadow, Clearing + Tiles(14));
        long warden = Spawn(Warden);
        foreach (string name in new[] { "Ada", "Bea" })
        {
            Server.With(name, player => player.Field.UnitOf(warden)!.Hurt(player, new Blow(500), Plain));
            // The command goes to Ada in both rounds, since no other name is given. Bea therefore
            // stays visible, and Ada is still hidden when Bea's blow lands.
            Command("//buff 10");
            Pass(1);
        }

        Assert.Equal(UnitOf(warden).maxHP, UnitOf(warden).hp);
    }

    [Fact]
    public void APeacefulMonsterOnlyStrikesBack()
    {
        long duskcap = Spawn(Duskcap);
        Pass(6);
        Assert.Equal(0, HitsOn(Self.id));

        // One point is enough to provoke it and leaves it ample life to strike back.
        Server.With("Ada", player => player.Field.UnitOf(duskcap)!.Hurt(player, new Blow(1), Plain));
        Pass(5);

        Assert.NotEqual(0, HitsOn(Self.id));
    }

    /// <summary>
    /// Both cases make the same teleport, with 0 tiles putting Ada on the clearing and -3 taking
    /// her out of the blow, so that only the distance differs.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(-3, false)]
    public void TheBossWarnsAndHitsThoseWhoStay(int stepsAway, bool isHit)
    {
        Command("//level 9");
        Pass(3);
        Spawn(Warden, 1.5f);
        Pass(0.8);
        // The skill is learned from the announcement, before any damage. The last check looks for
        // hits of this very skill and ignores others the boss may land meanwhile.
        int quake = Ada.Take<UseSkill.Result>().skill_id;
        Assert.Equal(0, HitsOn(Self.id));

        Server.Teleport("Ada", Meadow, Clearing + Tiles(stepsAway));
        Pass(1.3);

        Assert.Equal(isHit, Ada.Inbox.OfType<UnitAttacked>().Any(hit => hit.skillDataID == quake));
    }

    [Fact]
    public void ABuffChangesTheStatsUntilItEndsAndAHealCostsMana()
    {
        var before = Self;
        Command("//hurt 60");

        Use(Sprint);
        // Without a pause the second skill would be refused, as two skills at once are.
        Pass(0.6);
        Use(FirstAid);

        Assert.True(Self.moveSpeed > before.moveSpeed);
        // Of the 60 points lost, between 29 and 50 must have been won back.
        Assert.InRange(Self.hp, before.hp - 31, before.hp - 10);
        Assert.True(Self.mp < before.mp);
        Pass(8);
        var last = Ada.Inbox.OfType<UnitUpdated>().Last().unit!;
        Assert.Equal((before.moveSpeed, 0), (last.moveSpeed, last.buff.Count));
    }

    /// <summary>
    /// No time passes between reading the HP and the new login, so poison has no chance to bite in
    /// between and the HP must match exactly. The two buffs are Sprint's and the poison.
    /// </summary>
    [Fact]
    public void WoundsPoisonAndCoolDownsOutlastALogout()
    {
        Use(Sprint);
        Command($"//buff {Poison}");
        Pass(2.1);
        long hp = Self.hp;
        Ada.Dispose();

        var again = Connect("Ada");
        again.LogIn();

        Assert.Equal((hp, 2), (again.Me!.hp, again.Me.buff.Count));
        Assert.True(hp < again.Me.maxHP);
        Assert.Equal(SKILL_IS_COOLING, Use(Sprint, caster: again)!.status);
    }

    /// <summary>
    /// With a durability of 1, a single strike is enough to bring the weapon to 0.
    /// </summary>
    [Fact]
    public void ABrokenWeaponCountsForNothing()
    {
        float Damage() => Server.With("Ada", player => player.StatOf(Stat.WEAPON_DAMAGE));
        float whole = Damage();
        Server.With("Ada", player => player.Character.Record.clothes!.equip_slot!.weapon!.durability = 1);

        Strike(Spawn(Warden));

        Assert.Equal(0, Ada.Take<UpdateBagItem>().item!.durability);
        Assert.True(Damage() < whole);
    }

    /// <summary>
    /// An id of -1 stands for an item without an entry in the tables. Neither dying nor getting up
    /// may fail because of it.
    /// </summary>
    [Fact]
    public void WhoWearsWhatNoTableKnowsCanBeHitAndGetsUpAgain()
    {
        Server.With("Ada", player => player.Character.Record.clothes!.equip_slot!.hat = new() { data_id = -1, durability = 500 });

        Command("//hurt");

        Ada.Take<ShowUnitDead>();
        Assert.Equal(SUCCESS, Ada.Request<Respawn.Result>(new Respawn { type = RespawnType.FIELD_RESPAWN }).status);
    }

    /// <summary>
    /// The price of ten rubies is announced in both cases. With one scroll the scroll is spent and
    /// all 20 rubies stay; with none, 10 of the 20 are paid.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]
    [InlineData(1, 20)]
    public void GettingUpCostsAScrollElseRubies(int scrolls, int rubiesLeft)
    {
        Command($"//item {ItemIDs.RESPAWN_SCROLL} {scrolls}");
        Command("//hurt");
        Assert.Equal(10, Ada.Take<ShowUnitDead>().reviveCashPrice);

        Assert.Equal(SUCCESS, Ada.Request<Respawn.Result>(new Respawn { type = RespawnType.FIELD_RESPAWN }).status);

        Assert.Equal((false, Self.maxHP), (Self.dead, Self.hp));
        Assert.Equal((0, rubiesLeft),
            Server.With("Ada", ada => (ada.CountOf(ItemIDs.RESPAWN_SCROLL), ada.CountOf(ItemIDs.RUBY))));
    }

    /// <summary>
    /// The offer has to be sent again to the new connection. Joining one of these shelters wakes
    /// the dead, whereas another place such as the smithy refuses them.
    /// </summary>
    [Theory]
    [InlineData("INN_MAIN", Inn)]
    [InlineData("DEAD_TEMPLE_LEFT", LeftTemple)]
    public void TheDeadAreOfferedAWayOnAlsoAfterALoginAndWakeUpInShelter(string tag, int mapID)
    {
        Command("//hurt");
        Ada.Dispose();
        var again = Connect("Ada");
        again.LogIn();
        again.Take<ShowUnitDead>();

        again.Request<RequestJoinRoom.Result>(new RequestJoinRoom { tag = tag });

        Assert.Equal((mapID, false), (again.Land!.ID, again.Me!.dead));
    }

    /// <summary>Their client shows no ways back there.</summary>
    [Fact]
    public void WhoeverFallsInATempleGetsUpForNothing()
    {
        Command($"//go {LeftTemple}");
        Command("//hurt");
        Ada.Dispose();
        var again = Connect("Ada");
        again.LogIn();
        Assert.True(Server.UnitOf("Ada").dead);

        // No request is sent in these four seconds, so the server itself must raise Ada.
        Pass(4);
        Assert.False(Server.UnitOf("Ada").dead);
        Assert.Empty(again.Inbox.OfType<ShowUnitDead>());
    }

    [Fact]
    public void AShamanRaisesTheDead()
    {
        var bea = Enter("Bea", Meadow, Clearing + Tiles(1));
        Command("//hurt", "Bea");
        Command("//veteran shaman");
        Ada.Send(new RequestCastSkill { skill_id = Resurrect, enable = true });
        // Bea's client is told how long the cast lasts. The spell is used a moment after that,
        // once its bar is full.
        Pass(bea.Take<CastSkill>().cast_time + 0.1);

        Use(Resurrect, bea.Me!.id);

        bea.Take<HidePopupDead>();
        Assert.False(Server.UnitOf("Bea").dead);
    }

    /// <summary>
    /// Backstab on a target 4.4 tiles away allows one leap of four tiles. The way back is just as
    /// long, but nothing allows it any more.
    /// </summary>
    [Fact]
    public void AJumpIsBelievedOnceAfterItsSkill()
    {
        Command("//veteran thief");
        void Leap(float tiles)
        {
            Ada.Send(new UnitMove2 { unitID = Self.id, posX = (int)(Clearing + Tiles(tiles)).X, posY = (int)Clearing.Y });
            Server.Settle();
        }

        Use(Backstab, Spawn(Warden, 4.4f));
        Leap(4);
        Assert.Equal(0, Server.RefusedMoves);
        Leap(0);
        Assert.Equal(1, Server.RefusedMoves);
    }

    [Fact]
    public void LearningTakesAPointAndGoldAndAnotherJobGivesThePointBack()
    {
        Command("//level 2");
        Command("//job warrior");

        Assert.Equal(SUCCESS, Ada.Request<UpgradeSkill.Result>(new UpgradeSkill { skillDataID = Cleave }).status);

        Assert.Equal(1, Ada.Take<SkillUpdated>().skill!.level);
        // This is the live record and not a snapshot: the last check reads the returned point from
        // it after the job has changed.
        var record = Server.With("Ada", player => player.Character.Record);
        Assert.Equal(0, record.@private!.skill_point);
        Assert.True(record.currency!.gold < 200);
        Assert.Equal(SUCCESS, Use(Cleave)!.status);
        Command("//job thief");
        Assert.Equal((1, SKILL_NOT_FOUND), (record.@private.skill_point, Use(Cleave)!.status));
    }

    /// <summary>
    /// The duel must be entered on both players, as they are otherwise at peace and cannot be
    /// targeted.
    /// </summary>
    [Fact]
    public void DuellistsCanSlayEachOtherAndWearNothingOutByDying()
    {
        long beaID = Enter("Bea", Meadow, Clearing + Tiles(1)).Me!.id;
        var (ada, bea) = (Server.With("Ada", player => player), Server.With("Bea", player => player));
        ada.DuelOpponent = bea;
        bea.DuelOpponent = ada;

        // The limit of 40 ends the loop even if Bea cannot be slain, and the check below then
        // fails instead of the test hanging.
        for (int blow = 0; blow < 40 && !bea.IsDead; blow++, Pass(0.7))
            Strike(beaID);

        var weapon = bea.Record.clothes!.equip_slot!.weapon!;
        Assert.Equal((true, weapon.durability_max), (bea.IsDead, weapon.durability));
        Assert.InRange(HitsOn(beaID), 6, 30);
    }

    /// <summary>
    /// The server is replaced by one with bots, so Ada has to enter again, now as an onlooker whose
    /// inbox tells what Fenwick does.
    /// </summary>
    [Fact]
    public void ABotHuntsThroughTheSameHandlers()
    {
        Replace(Options with { HasBots = true });
        var ada = Enter("Ada", Meadow);
        Switches.AreMonstersPeaceful = true;

        Command("//hunt Fenwick");
        Pass(60, step: 0.125);

        long fenwick = Server.UnitOf("Fenwick").id;
        Assert.True(ada.Inbox.OfType<UnitUpdated>().Count(update => update.unit!.dead) >= 5);
        var blows = ada.Inbox.OfType<UnitAttacked>().Where(hit => hit.senderID == fenwick);
        // At least three different skills must have landed, so a bot that knew only its plain
        // attack would fail.
        Assert.True(blows.DistinctBy(hit => hit.skillDataID).Count() > 2);
        // The bot's moves are checked like a client's, and not one may be refused in a minute of
        // hunting.
        Assert.Equal(0, Server.RefusedMoves);
    }
}
