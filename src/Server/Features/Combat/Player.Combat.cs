namespace Orvane.Practice;

// What a player has chosen to fight, and how.
sealed partial class Player
{
    double? attacksUntil;

    public Spells Spells => field ??= new Spells(this);

    /// <summary>0 for none.</summary>
    public long SelectedUnitID { get; set; }

    public bool IsPlayingAutomatically { get; set; }

    /// <summary>By this state a client keeps to its target, and those who follow the player join the fight.</summary>
    int AttackState => attacksUntil == null ? 0 : UnitState.ATTACKING;

    public void StartAttacking() => SetAttacking(Server.Now + GameData.PLAYER.COMBAT_TIME);

    public void StopAttacking() => SetAttacking(null);

    void SetAttacking(double? until)
    {
        int before = AttackState;
        attacksUntil = until;
        if (AttackState != before)
            Announce();
    }
}
