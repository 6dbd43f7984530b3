namespace Orvane;

/// <summary>A pet that the player owns.</summary>
public sealed partial class MyPet(TPet pet)
{
    public TPet TPet { get; set; } = pet;
}
