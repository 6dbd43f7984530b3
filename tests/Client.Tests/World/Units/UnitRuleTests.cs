/*
 * Checks the rules that depend on who a unit is: friendship, who can be attacked, who blocks the
 * way and which tile is taken. Add makes the units from a type, a team and a body, and EnterRoom
 * sets the mode where the rule depends on it. The tags in the tables of UnitTest decide many of
 * the cases, so a change there can change the answers here.
 */
using static Orvane.Constants;
using static Orvane.Wire.UnitType;

namespace Orvane.Tests;

public class UnitRuleTests : UnitTest
{
    const int Field = Room.Mode.FIELD, Arena = Room.Mode.ARENA_RANK_3VS3;

    /// <summary>
    /// Two enemies of team ENEMY are friends in the field but not in the arena. A neutral enemy is
    /// a player's friend, while the neutral NPC is not, because includeNPC is false.
    /// </summary>
    [Theory]
    [InlineData(Field, PLAYER, TeamTag.INDIVIDUAL, PLAYER, TeamTag.INDIVIDUAL, true)]
    [InlineData(Field, ENEMY, TeamTag.ENEMY, ENEMY, TeamTag.ENEMY, true)]
    [InlineData(Field, ENEMY, TeamTag.ENEMY, PLAYER, TeamTag.PLAYER, false)]
    [InlineData(Field, ENEMY, TeamTag.NEUTRAL, PLAYER, TeamTag.PLAYER, true)]
    [InlineData(Field, NPC, TeamTag.NEUTRAL, PLAYER, TeamTag.PLAYER, false)]
    [InlineData(Arena, PLAYER, TeamTag.RED, PLAYER, TeamTag.RED, true)]
    [InlineData(Arena, PLAYER, TeamTag.RED, PLAYER, TeamTag.BLUE, false)]
    [InlineData(Arena, ENEMY, TeamTag.ENEMY, ENEMY, TeamTag.ENEMY, false)]
    public void FriendshipGoesByRoomKindAndTeam(int mode, int oneType, int oneTeam, int otherType, int otherTeam, bool friends)
    {
        EnterRoom(mode);
        var one = Add(oneType, record => record.teamTag = oneTeam);
        var other = Add(otherType, record => record.teamTag = otherTeam);

        Assert.Equal(friends, one.IsFriendlyWith(other, includeNPC: false));
    }

    [Fact]
    public void ADuelOrAFrenzyPartsPlayersButNeverFromAGameMaster()
    {
        EnterRoom(Field);
        var me = Add();
        var rival = Add();
        var frenzied = Add();
        var master = Add(change: record => record.gm_level = GMSetting.PVP_PVE_MASK);
        // The duel binds me and the rival, whereas the buff's HOSTILE_TO_ALL tag works without
        // naming anyone. The master is a friend even to the frenzied one.
        me.SetFieldPVPTarget(rival.gs_id);
        frenzied.gs_s.AddBuff(Frenzy, 1);

        Assert.Equal([false, false, true],
            [me.IsFriendlyWith(rival, true), me.IsFriendlyWith(frenzied, true), frenzied.IsFriendlyWith(master, true)]);
    }

    /// <summary>
    /// The first row can be attacked, and the others change one thing in it: death, a buff, the
    /// body or the type. Buff 0 is in no table, so it adds no tag.
    /// </summary>
    [Theory]
    [InlineData(ENEMY, Plain, false, 0, true)]
    [InlineData(ENEMY, Plain, true, 0, false)]
    [InlineData(ENEMY, Plain, false, Unseen, false)]
    [InlineData(ENEMY, Invincible, false, 0, false)]
    [InlineData(ENEMY, Ghost, false, 0, false)]
    [InlineData(OBJECT, Plain, false, 0, true)]
    [InlineData(NPC, Plain, false, 0, false)]
    [InlineData(PET, Plain, false, 0, false)]
    public void OnlyALivingFoeInPlainSightCanBeAttacked(int type, int body, bool dead, int buff, bool can)
    {
        EnterRoom(Field);
        var target = Add(type, record => (record.teamTag, record.dead) = (TeamTag.ENEMY, dead), body);
        target.gs_s.AddBuff(buff, 1);

        Assert.Equal(can, Add().CanAttackTo(target));
    }

    [Theory]
    [InlineData(NPC, Plain, true)]
    [InlineData(NPC, Ghost, false)]
    [InlineData(PET, Plain, false)]
    public void PeopleStandInTheWay(int type, int body, bool blocks) =>
        Assert.Equal(blocks, Add(type, body: body).GetBlockColliderActive());

    /// <summary>
    /// Blocks are 20 wide and 10 high. At 20 to the right the boxes touch and the unit stops; at 21
    /// there is still room. A player on the same spot, behind, or a full block height above does
    /// not stop it.
    /// </summary>
    [Theory]
    [InlineData(20, 0, true)]
    [InlineData(21, 0, false)]
    [InlineData(0, 0, false)]
    [InlineData(-10, 0, false)]
    [InlineData(10, 10, false)]
    public void ABlockingUnitStopsOneBoxBeforeThePlayer(float x, float y, bool stops)
    {
        AddMe(record => (record.posX, record.posY) = (x, y));

        Assert.Equal(stops, Add(NPC).IsCollidedWithMyPlayerUnit(Vector2.UnitX));
    }

    [Fact]
    public void AUnitThatLeavesFreesItsTile()
    {
        EnterRoom(Room.Mode.ZODIAC_BATTLE);
        // Tiles are 32 wide and high, so (70, 40) lies in column 2, row 1.
        var unit = Add(NPC, record => (record.posX, record.posY) = (70, 40));
        Stage.Step();
        Assert.Same(unit, Room.Get()!.GetOccupiedUnit(2, 1));

        unit.DestroyUnit(fadeOut: false);

        Assert.Null(Room.Get()!.GetOccupiedUnit(2, 1));
    }
}
