namespace Orvane.Tests;

/// <summary>The ids of the starter world's maps. Every test of the client knows them by their bare names.</summary>
public static class StarterMaps
{
    public const int Town = 1001, Village = 1002, Meadow = 1101, Amberwood = 1102, Inn = 1201, Smithy = 1204, Barrow = 1301;
}
