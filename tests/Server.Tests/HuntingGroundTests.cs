/*
 * Lets bots fight monsters for a minute while Ada's client looks on, and checks who may strike
 * whom in the ring where players can fight each other.
 */
namespace Orvane.Tests;

public sealed class HuntingGroundTests : FightTest
{
    const int QuarrelRing = 1105;

    /// <summary>A bot drinks no potions, so this is the least that a player can expect.</summary>
    [Theory]
    [InlineData("Fenwick", 1102, 311)]
    [InlineData("Linnea", 1102, 312)]
    [InlineData("Petra", 1103, 315)]
    [InlineData("Hamish", 1104, 317)]
    public void SomebodyOfTheGroundsLevelSlaysItsCreaturesAndIsHurtByThem(string hunter, int mapID, int monsterID)
    {
        // This drops the server without monsters that FightTest set up, and with it the inherited
        // Ada; the local ada belongs to the new one.
        Replace(Options with { HasBots = true });
        var ada = Enter("Ada", mapID);
        Server.With("Ada", player =>
        {
            player.SetLevel(Player.HighestLevel);
            // Kills and hits are counted from what Ada's client receives, so she has to stand near
            // the monsters.
            player.Place(player.Field.Monsters.First(monster => monster.Kind.id == monsterID).Position);
            return player;
        });

        Command($"//hunt {hunter}");
        Pass(60, step: 0.125);

        long hunterID = Server.UnitOf(hunter).id;
        int kills = ada.Inbox.OfType<UnitUpdated>().Count(update => update.unit is { dead: true, type: UnitType.ENEMY });
        Assert.InRange(kills, 3, 40);
        Assert.Contains(ada.Inbox.OfType<UnitAttacked>(), hit => hit.targetID == hunterID && hit.damage > 0);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void InTheRingStrangersCanStrikeEachOtherAndMembersOfOnePartyOrClanCannot(bool isParty)
    {
        Enter("Bea", QuarrelRing);
        Enter("Cai", QuarrelRing);
        var bea = Server.With("Bea", player => player);
        var cai = Server.With("Cai", player => player);
        // Strangers can strike first, so the later refusal can only come from the shared party or
        // clan.
        Assert.True(Server.With("Bea", _ => bea.CanStrike(cai)));

        foreach (var member in new[] { bea, cai })
        {
            if (isParty)
                member.PartyID = 7;
            else
                member.Character.Public.clanID = 7;
        }

        Assert.False(Server.With("Bea", _ => bea.CanStrike(cai)));
    }
}
