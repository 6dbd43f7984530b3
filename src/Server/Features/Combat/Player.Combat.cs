namespace Orvane.Practice;

// What a player has chosen to fight, and how.
sealed partial class Player
{
    public Spells Spells => field ??= new Spells(this);

    /// <summary>0 for none.</summary>
    public long SelectedUnitID { get; set; }

    public bool IsPlayingAutomatically { get; set; }
}
