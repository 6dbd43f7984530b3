namespace Orvane.Practice;

/// <summary>Somebody who takes part in a <see cref="Match"/>, or has left it early.</summary>
/// <param name="place">In the team, from 0.</param>
sealed class Fighter(Character character, int team, int place)
{
    public Character Character => character;

    /// <summary><see cref="TeamCode.RED"/> or <see cref="TeamCode.BLUE"/>.</summary>
    public int Team => team;

    public int Place => place;

    public int Kills { get; set; }

    public int Deaths { get; set; }

    public bool HasLeft { get; set; }
}
