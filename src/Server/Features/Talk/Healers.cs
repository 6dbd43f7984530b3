/*
 * Adds a free healing service to a talk whose script is "heal", but only while the player's HP is
 * below the maximum.
 */
namespace Orvane.Practice;

/// <summary>The priests, who heal whoever comes to them hurt.</summary>
static class Healers
{
    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script != "heal" || player.HP >= player.MaxHP)
            return;
        talk.Offer(new(player.Translate("Talk_Heal"), Heal, player.Translate("Talk_Free")));

        void Heal()
        {
            player.Heal(player.MaxHP);
            talk.Say(player.Translate("Talk_Healed"));
        }
    }
}
