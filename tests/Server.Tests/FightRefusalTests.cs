/*
 * Plays a client that asks for what the server must refuse in a fight, or reports hits that never
 * rightly happened. Two tables hold the cases under readable names; the theories receive just a
 * name, look up its delegates and run them on their own test instance, which xUnit creates anew
 * for each case. A refused request must give the expected status and leave Ada's state as it was,
 * and a false report must leave its target without a hit. The facts below them probe limits that a
 * single request cannot show: victims per cast, and cool-downs over time.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>What a client may not do in a fight, and gains nothing by.</summary>
public sealed class FightRefusalTests : FightTest
{
    /// <summary>
    /// Stun is the number of a buff, handed to the //buff command, while the others are skill
    /// numbers.
    /// </summary>
    const int Cleave = 1001, Fireball = 3001, Frost = 3002, Stun = 103;

    /// <summary>
    /// An entry holds the expected status, a preparation and the attempt. What the preparation
    /// changes is already in the snapshot, so just the attempt is judged: for a cooling skill the
    /// first Swing belongs to the preparation and the second is the attempt. Set-up that leaves
    /// Ada's own state alone, such as spawning a target, may sit in the attempt.
    /// </summary>
    static readonly Dictionary<string, (int, Action<FightRefusalTests>, Func<FightRefusalTests, int>)> requests = new()
    {
        ["an unknown skill"] = (SKILL_NOT_FOUND, _ => { }, test => test.Use(424242)!.status),
        ["a skill not learned"] = (SKILL_NOT_FOUND, _ => { }, test => test.Use(Cleave)!.status),
        ["a monster's skill"] = (SKILL_NOT_FOUND, _ => { }, test => test.Use(9002)!.status),
        ["a skill that is cooling"] = (SKILL_IS_COOLING, test => test.UseAndWait(Swing), test => test.Use(Swing)!.status),
        ["a second skill at once"] = (SKILL_IS_COOLING, test => test.Use(Swing), test => test.Use(Sprint)!.status),
        ["a second plain attack at once"] = (SKILL_IS_COOLING, test => test.Use(Plain), test => test.Use(Plain)!.status),
        ["a cast without its bar"] = (SKILL_IS_COOLING, test => test.Become("magician"),
            test => test.Use(Fireball, test.Spawn(Duskcap))!.status),
        ["without MP"] = (SKILL_NOT_ENOUGH_MP, test => test.Server.With("Ada", player => player.Heal(0, -9999)),
            test => test.Use(Swing)!.status),
        ["while dead"] = (UNIT_DEAD, test => test.Command("//hurt"), test => test.Use(Swing)!.status),
        ["while stunned"] = (SKILL_UNIT_NOT_ENABLED, test => test.Command($"//buff {Stun}"), test => test.Use(Swing)!.status),
        ["at nobody"] = (SKILL_TARGET_NOT_FOUND, _ => { }, test => test.Use(Sting, 77)!.status),
        ["at oneself"] = (SKILL_TARGET_NOT_VALID, _ => { }, test => test.Use(Sting, test.Self.id)!.status),
        ["at a player in peace"] = (SKILL_TARGET_NOT_VALID, _ => { }, test => test.Use(Sting, test.Neighbour().Me!.id)!.status),
        ["at a monster too far"] = (SKILL_TARGET_TOO_FAR, _ => { }, test => test.Use(Sting, test.Spawn(Duskcap, 12))!.status),
        ["at a point too far"] = (SKILL_AIM_TOO_FAR, test => test.Charge(Frost),
            test => test.Use(Frost, point: Clearing + Tiles(12))!.status),
        ["at a point that is none"] = (SKILL_AIM_NOT_VALID, test => test.Charge(Frost),
            test => test.Use(Frost, point: new(float.NaN))!.status),
        ["a drop that is gone"] = (NOT_FOUND_ITEM, _ => { }, test => test.PickUp(5)),
        ["a drop too far"] = (SKILL_TARGET_TOO_FAR, _ => { }, test => test.PickUp(test.Drop(6))),
        ["another's drop"] = (LOCKED_DROP_ITEM, test => test.Neighbour(), test => test.PickUp(test.Drop(1, owner: "Bea"))),
        ["a drop while dead"] = (UNIT_DEAD, test => test.Command("//hurt"), test => test.PickUp(test.Drop(1))),
        ["getting up alive"] = (ALREADY_DONE, _ => { }, test => test.Respawn(RespawnType.FIELD_RESPAWN)),
        ["getting up too poor"] = (NOT_ENOUGH_CASH_MONEY, test => test.DiePoor(),
            test => test.Respawn(RespawnType.FIELD_RESPAWN)),
        ["leaving the open world"] = (BAD_REQUEST, test => test.Command("//hurt"),
            test => test.Respawn(RespawnType.INSTANT_OUTING)),
        ["the inn from afar, alive"] = (CANNOT_USE_HERE, _ => { }, test => test.Join("INN_MAIN")),
        ["another place, dead"] = (UNIT_DEAD, test => test.Command("//hurt"), test => test.Join("SMITHY")),
        ["learning as a novice"] = (BAD_REQUEST, test => test.Command("//level 9"), test => test.Upgrade(Swing)),
        ["learning without points"] = (NOT_ENOUGH_POINT, test => test.Command("//job warrior"), test => test.Upgrade(Cleave)),
        ["learning another job's"] = (BAD_REQUEST, test => test.Become("warrior"), test => test.Upgrade(Fireball)),
        ["learning past the last level"] = (ALREADY_MAX_LEVEL, test => test.Become("warrior"), test => test.Upgrade(Plain)),
    };

    /// <summary>Each gives the id of the unit that it must not have hurt.</summary>
    static readonly Dictionary<string, Func<FightRefusalTests, long>> reports = new()
    {
        ["without a cast"] = test => test.Reported(test.Spawn(Duskcap), Plain, 0),
        ["of a made-up cast"] = test => test.Reported(test.Spawn(Duskcap), Swing, 99),
        ["outside the area"] = test => test.Reported(test.Spawn(Duskcap, 7), Swing, test.Use(Swing)!.fire_id),
        ["as another skill"] = test => test.Reported(test.Spawn(Duskcap), Sting, test.Use(Swing)!.fire_id),
        ["of a skill that does no harm"] = test => test.Reported(test.Spawn(Duskcap), Sprint, test.Use(Sprint)!.fire_id),
        ["on another than its target"] = test =>
            test.Reported(test.Spawn(Duskcap, 2), Sting, test.Use(Sting, test.Spawn(Duskcap))!.fire_id),
        ["long after"] = test =>
        {
            // The cast is genuine but six seconds old by the time it is reported, so its age is
            // the one thing wrong with the report.
            long fireID = test.UseAndWait(Swing, 6);
            return test.Reported(test.Spawn(Duskcap), Swing, fireID);
        },
        ["on a player in peace"] = test => test.Reported(test.Neighbour().Me!.id, Swing, test.Use(Swing)!.fire_id),
        ["of another's cast"] = test =>
            test.Reported(test.Spawn(Duskcap, 2), Swing, test.Use(Swing, caster: test.Neighbour())!.fire_id),
    };

    /// <summary>
    /// Names serve as the data because they are readable in the test results and can be serialized,
    /// which delegates cannot.
    /// </summary>
    public static TheoryData<string> Requests => [.. requests.Keys];

    public static TheoryData<string> Reports => [.. reports.Keys];

    [Theory, MemberData(nameof(Requests))]
    public void ARefusedRequestSaysWhyAndChangesNothing(string name)
    {
        var (status, prepare, attempt) = requests[name];
        // This has to run before the snapshot, or the cost of the preparation would count as a
        // change made by the refused request.
        prepare(this);
        string before = Snapshot();

        Assert.Equal(status, attempt(this));

        // The status alone would not reveal a request that was refused after its price had been
        // taken.
        Assert.Equal(before, Snapshot());
    }

    /// <summary>
    /// The report is made while the argument of HitsOn is evaluated, so the hits are counted after
    /// it.
    /// </summary>
    [Theory, MemberData(nameof(Reports))]
    public void AFalseReportHurtsNobody(string name) => Assert.Equal(0, HitsOn(reports[name](this)));

    /// <summary>
    /// Twelve reports arrive as a, a, b, b and so on, and the first three wardens end with one hit
    /// each. Swing may thus hit three victims, and a repeated report neither hits again nor uses up
    /// a place: otherwise a, a, b would have filled the cast and left the third warden unhurt.
    /// </summary>
    [Fact]
    public void ACastHitsEachVictimOnceAndNoMoreVictimsThanItMay()
    {
        long[] pack = [.. Enumerable.Range(0, 6).Select(_ => Spawn(Warden))];
        long fireID = Use(Swing)!.fire_id;

        foreach (long id in pack.SelectMany(id => new[] { id, id }))
            Report(id, Swing, fireID);

        Assert.Equal([1, 1, 1, 0, 0, 0], pack.Select(HitsOn));
    }

    /// <summary>
    /// 120 presses, 0.05 seconds apart, make six seconds of hammering.
    /// </summary>
    [Fact]
    public void HammeringTheKeyIsNoFasterThanTheCoolDown()
    {
        Command("//level 99");
        long warden = Spawn(Warden);
        int granted = 0;

        for (int press = 0; press < 120; press++)
        {
            // A granted plain attack brings no answer, while a refused one comes back with a
            // status, so null counts as granted.
            granted += Use(Plain, warden) == null ? 1 : 0;
            Pass(0.05, step: 0.05);
        }

        // The extra one is the first press, which waits for nothing. With a cool time of 0.5, for
        // example, at least 12 attacks must be granted and at most 13 plus twice the tolerance.
        float coolTime = Server.With("Ada", _ => ResourceSkill.Get(Plain)!.coolTime.Get(1));
        Assert.InRange(granted, 6 / coolTime, (6 + Spells.Tolerance) / coolTime + 1);
    }

    /// <summary>
    /// Swing is still cooling after the second that UseAndWait lets pass, as a case of the table
    /// shows, so the refusal means that the reset had no effect.
    /// </summary>
    [Fact]
    public void CoolDownsAreNotResetOnRequestInTheOpenWorld()
    {
        UseAndWait(Swing);
        Ada.Send(new ResetAllSkillCoolTime());

        Assert.Equal(SKILL_IS_COOLING, Use(Swing)!.status);
    }

    /// <summary>
    /// Encoding the whole record to bytes makes a change in any encoded field visible without
    /// naming the fields. Only Ada is covered, so other units may come and go between two
    /// snapshots.
    /// </summary>
    string Snapshot() => Server.With("Ada", player =>
        $"{player.HP} {player.MP} {Convert.ToHexString(WireCodec.Encode(player.Character.Record))}");

    long UseAndWait(int skillID, double seconds = 1)
    {
        long fireID = Use(skillID)!.fire_id;
        Pass(seconds);
        return fireID;
    }

    /// <summary>
    /// Hands the target back so that a table entry can report and name the unit to check in one
    /// expression. Arguments are evaluated from left to right: a target spawned in the first one is
    /// there before the cast in the last one.
    /// </summary>
    long Reported(long targetID, int skillID, long fireID)
    {
        Report(targetID, skillID, fireID);
        return targetID;
    }

    /// <summary>
    /// The level comes first because a job alone leaves no skill points, as the case of learning
    /// without points relies on.
    /// </summary>
    void Become(string job)
    {
        Command("//level 20");
        Command($"//job {job}");
        Command("//skills");
    }

    /// <summary>
    /// Fills the cast bar so that a following Use gets as far as the check of its aim. Without it
    /// the answer would be SKILL_IS_COOLING, whatever the aim.
    /// </summary>
    void Charge(int skillID)
    {
        Become("magician");
        Ada.Send(new RequestCastSkill { skill_id = skillID, enable = true });
        Pass(2);
    }

    /// <summary>
    /// Pays away the whole count of rubies before dying, so that nothing is left for the price of
    /// getting up.
    /// </summary>
    void DiePoor()
    {
        Server.With("Ada", player => new Exchange(player).Pay(ItemIDs.RUBY, player.CountOf(ItemIDs.RUBY)).Commit());
        Command("//hurt");
    }

    /// <summary>
    /// One tile is within reach, so a refusal to strike Bea is due to the peace and not to the
    /// distance.
    /// </summary>
    ScriptedClient Neighbour() => Enter("Bea", Meadow, Clearing + Tiles(1));

    /// <summary>
    /// Reserves the gold for its owner, who must already be in the game: that is why the case of
    /// another's drop lets Bea enter first. The distance is counted from the clearing, where one
    /// tile is in reach and six are not.
    /// </summary>
    long Drop(float tiles, string owner = "Ada") => Server.With(owner, player =>
        player.Field.Drops.Add(ItemMaker.Make(Server, ItemIDs.GOLD, 5), Clearing + Tiles(tiles), [player]).id);

    /// <summary>
    /// The answer names the drop even when it is refused or does not exist, which is checked so
    /// that the status surely belongs to this request.
    /// </summary>
    int PickUp(long dropID)
    {
        Ada.Send(new RequestGetDropItem { dropItemID = dropID });
        var answer = Ada.Take<GotDropItem>();
        Assert.Equal(dropID, answer.dropItem!.id);
        return answer.status;
    }

    int Respawn(int type) => Ada.Request<Respawn.Result>(new Respawn { type = type }).status;

    int Join(string tag) => Ada.Request<RequestJoinRoom.Result>(new RequestJoinRoom { tag = tag }).status;

    int Upgrade(int skillID) => Ada.Request<UpgradeSkill.Result>(new UpgradeSkill { skillDataID = skillID }).status;
}
