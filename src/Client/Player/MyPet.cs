namespace Orvane;

/// <summary>A pet that the player owns.</summary>
public sealed partial class MyPet(TPet pet)
{
    public TPet TPet { get; set; } = pet;

    /// <summary>The pet's kind in the game data.</summary>
    public ResourceItem? ResPet { get; set; }
}
