/*
 * Checks that a called totem or spirit appears, does its work and goes away again, with Call
 * preparing Ada and casting, and Summons counting what stands in her field.
 */
namespace Orvane.Tests;

public sealed class SummonTests : FightTest
{
    const int HealingTotem = 4009, CallFenlight = 3010;

    int Summons => Server.With("Ada", player => player.Field.Units.OfType<Summon>().Count());

    [Fact]
    public void ATotemHealsUntilItsTimeIsUp()
    {
        Call("shaman", HealingTotem);
        Command("//hurt 300");
        long hurt = Self.hp;

        Pass(4);
        // A twentieth of the full health is the least gain accepted: with 400 it must be more than
        // 20.
        Assert.True(Self.hp > hurt + Self.maxHP / 20);
        Assert.Contains(Ada.Inbox.OfType<UnitJoined>(), joined => joined.unit!.type == UnitType.TOTEM);

        Pass(20);
        Assert.Equal(0, Summons);
    }

    [Fact]
    public void ASpiritStrikesOnlyWhatFightsItsMasterAndLeavesWithHer()
    {
        // Peaceful monsters do not join in unasked, so a hit on the bystander could only come from
        // Ada's side.
        Server.Switches.AreMonstersPeaceful = true;
        Call("magician", CallFenlight);
        long enemy = Spawn(Warden), bystander = Spawn(Bristler, tiles: 2);

        Strike(enemy);
        Pass(4);
        Assert.True(HitsOn(enemy) > 2);
        Assert.Equal(0, HitsOn(bystander));

        // Without a number the command kills Ada, and the spirit has to be gone almost at once.
        Command("//hurt");
        Pass(0.2);
        Assert.Equal(0, Summons);
    }

    void Call(string job, int skillID)
    {
        Command("//level 14");
        Command($"//job {job}");
        Command("//skills");
        Command("//heal");
        // Sent ahead of the real cast, with a second for the server to handle it.
        Ada.Send(new RequestCastSkill { skill_id = skillID, enable = true });
        Pass(1);
        Assert.Equal(StatusCode.SUCCESS, Use(skillID)!.status);
        Assert.Equal(1, Summons);
    }
}
