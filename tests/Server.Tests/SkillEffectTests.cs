/*
 * Checks that a worn ring raises the damage of one skill, and only for the right job. The same
 * player strikes the same victim in thought, first bare and then with the ring, and the means are
 * compared.
 */
namespace Orvane.Tests;

public sealed class SkillEffectTests : FightTest
{
    const int Signet = 25102, Cleave = 1001, Bash = 1002;

    [Theory]
    [InlineData(Job.WARRIOR, Cleave, true)]
    [InlineData(Job.WARRIOR, Bash, false)]
    [InlineData(Job.THIEF, Cleave, false)]
    public void AWornPieceStrengthensItsSkillForItsJob(int job, int skillID, bool isStronger)
    {
        long victim = Spawn(Bristler);
        var (bare, ringed) = Server.With("Ada", player =>
        {
            player.SetJob(job);
            double before = MeanDamage(player);

            // Without a refresh of the stats, so that only the effect counts.
            player.Character.Record.clothes!.equip_slot!.ring1 = ItemMaker.Make(Server, Signet);
            return (before, MeanDamage(player));
        });
        // The margin of 5 keeps chance differences between the means from passing as an effect.
        Assert.Equal(isStronger, ringed > bare + 5);

        double MeanDamage(Player player)
        {
            var cast = new Cast(player, ResourceSkill.Get(skillID)!, 1, null, player.Position, Vector2.UnitX);
            // Averages 500 calculated hits, none of which is dealt.
            return Enumerable.Range(0, 500).Average(_ => Damage.OfSkill(cast, player.Field.UnitOf(victim)!).Damage);
        }
    }
}
