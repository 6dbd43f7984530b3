namespace Orvane.Formats;

/// <summary>What client and server both know of a character that is being made.</summary>
public static class NewCharacter
{
    public const int LongestName = 8;

    /// <summary>Ids in the table of units.</summary>
    public const int MaleBody = 100, FemaleBody = 101;

    /// <summary>Ids in the table of items: the bags that every character has.</summary>
    public const int GameBag = 800007, AvatarBag = 800031, CabinetBag = 800032;
}
