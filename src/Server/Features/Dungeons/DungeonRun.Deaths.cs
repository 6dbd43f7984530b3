/*
 * Decides what follows a player's death in a run. OfferRevival counts the fall, picks a wait from
 * the revivals left and starts a timer; if the same fall still holds when it ends, EndWait spends
 * a free revival or marks the player as out. OnRevived charges the paid stock instead. Once all
 * who are not bots are dead and out, the run is lost, which is checked after a wait and after
 * somebody leaves.
 */
namespace Orvane.Practice;

// Falling in a run: a few times one gets up by waiting, a few times for a price, and after that not at all.
abstract partial class DungeonRun
{
    const int SecondsUntilFreeRevival = 10, SecondsToPay = 20;

    /// <summary>A fall is seen before it ends the run.</summary>
    const double SecondsAfterLastFall = 1.5;

    /// <summary>
    /// By UnitID, filled at first need and not cleared when a player leaves, so coming back into
    /// the run does not renew the revivals.
    /// </summary>
    readonly Dictionary<long, Lives> lives = [];

    protected virtual int FreeRevivals => 0;

    protected virtual int PaidRevivals => 0;

    public override ShowUnitDead? OfferRevival(Player player, Unit? killer)
    {
        var own = LivesOf(player);
        int death = ++ScoreOf(player).dead_count;
        // Free revivals go first: with 1 free and 2 paid left the wait is 10 seconds, with only
        // paid ones 20, with none 0, which the timer stretches to 1.5.
        int wait = own.Free > 0 ? SecondsUntilFreeRevival : own.Paid > 0 ? SecondsToPay : 0;
        own.IsOut = false;
        Field.After(Math.Max(wait, SecondsAfterLastFall), () =>
        {
            // The count identifies the fall. Somebody who got up early and fell again has moved
            // from 1 to 2, so the first timer does nothing and the second decides.
            if (player.IsOn(Field) && player.IsDead && ScoreOf(player).dead_count == death)
                EndWait(player);
        });
        return wait == 0 ? null : new()
        {
            type = Constants.DeadType.DAILY_DUNGEON_DEAD,
            timer = wait,
            canNaturalRevive = own.Free > 0,
            showReviveNow = own.Paid > 0,
            reviveCashPrice = GameData.PLAYER.RESPAWN_NOW_PRICE,
            text = player.Translate(own.Free > 0 ? "Run_Death_Wait" : "Run_Death_Pay"),
            descRespawn = player.Translate("Run_FreeRevivals", own.Free, FreeRevivals),
            descRubyRespawn = player.Translate("Run_PaidRevivals", own.Paid, PaidRevivals),
        };
    }

    public override void OnRevived(Player player) => LivesOf(player).Paid--;

    public override void OnLeft(Player player)
    {
        Field.Drops.HandOut(leaver: player);
        // All is true for an empty list, so the test for people comes before the check that could
        // end the run.
        if (HasPeople)
            EndIfAllAreOut();
    }

    Lives LivesOf(Player player) =>
        lives.GetValueOrDefault(player.UnitID) ?? (lives[player.UnitID] = new() { Free = FreeRevivals, Paid = PaidRevivals });

    void EndWait(Player player)
    {
        var own = LivesOf(player);
        if (own.Free > 0)
        {
            own.Free--;
            player.Revive();
            return;
        }
        own.IsOut = true;
        EndIfAllAreOut();
    }

    /// <summary>Bots do not fight on for those who cannot.</summary>
    void EndIfAllAreOut()
    {
        if (Field.Players.All(player => player.Character.IsBot || (player.IsDead && LivesOf(player).IsOut)))
            End(isWon: false);
        else
            Field.Players.Where(player => player.IsDead && LivesOf(player).IsOut).ToList().ForEach(TellOfCompanions);
    }

    static void TellOfCompanions(Player player) =>
        player.ShowLabel("Run_OthersFightOn");

    sealed class Lives
    {
        public int Free { get; set; }

        public int Paid { get; set; }

        /// <summary>The wait after the last fall is over.</summary>
        public bool IsOut { get; set; }
    }
}
