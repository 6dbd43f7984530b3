/*
 * Checks in which order a change of map darkens the screen, swaps the map and lights it again.
 * Enter starts a change with two callbacks that write the map and the darkness of that moment into
 * received; the tests let time pass and compare the list. The other tests cover fades that overlap
 * and maps that fail to load.
 */
namespace Orvane.Tests;

public sealed class TerrainTransitionTests : TerrainTest
{
    readonly List<string> received = [];

    /// <summary>
    /// A picture that is switched off counts as no darkness, whatever alpha it was left with.
    /// </summary>
    float Darkness => Terrain.imgTransition.IsActive ? Terrain.imgTransition.Alpha : 0;

    [Fact]
    public void TheMapChangesInTheDark()
    {
        Enter(Town);
        Assert.Equal(1, Darkness);
        Pass(0.5);

        Enter(Inn);
        // Halfway into the fade the old map is still in place, yet the terrain already says that
        // it is not loaded.
        Pass(0.15);
        Assert.Equal((Town, false, false), (Terrain.resMap!.id, Terrain.Loaded, Terrain.isfixedObjPosition));
        Assert.InRange(Darkness, 0.4f, 0.6f);
        Pass(0.6);

        Assert.Equal(["1001 stands at 1", "seen at 0", "1201 stands at 1", "seen at 0"], received);
        Assert.True(Terrain.Loaded && Terrain.isfixedObjPosition && Terrain.interior);
    }

    [Fact]
    public void OnlyANewerMapStopsAChangeOfMap()
    {
        Terrain.Load(Town);
        Enter(Inn);
        Pass(0.1);
        // The second change drops the first, so Inn's 1201 never shows up in the list. The fade
        // after it has its own callback and must not cancel the load. The list is sorted because
        // the order between the two is not under test.
        Enter(Meadow);
        Terrain.FadeIn(() => received.Add("woke"));
        Pass(1);

        Assert.Equal(["1101 stands at 1", "seen at 0", "woke"], received.Order());
    }

    [Fact]
    public void AFadeTakesThePlaceOfTheOneBefore()
    {
        Terrain.Load(Town);
        Terrain.FadeOut(() => received.Add("dark"));
        Pass(0.3);
        Terrain.FadeIn(() => received.Add("light"));
        Pass(1);

        Assert.Equal(["light"], received);
        Assert.Equal(0, Darkness);
    }

    [Fact]
    public void AMapThatCannotBeLoadedIsReported()
    {
        // The loading screen is put up first so that the last assertion can show that the failure
        // took it away.
        Shell.ShowLoading();
        Assets.Close("Maps");

        Enter(Town);

        WaitFor("could not be loaded");
        Assert.Single(TakeErrors());
        Assert.Empty(received);
        Assert.False(Shell.isLoading);
    }

    [Fact]
    public void APictureNarrowerThanATileIsRefusedAndTheMapStays()
    {
        Terrain.Load(Town);

        // A sheet 16 pixels wide has no room for one cell of 32. The refusal has to come before
        // the old map is cleared, which the warp that is still active shows.
        Assert.Throws<DataException>(() => Terrain.Load(Make(Open(2, 2), [], sheetWidth: 16)));

        Assert.True(Terrain.GetMapObject("@WARP_1101")!.ActiveInTree);
    }

    void Enter(int map) => Terrain.FadeOutAndLoad(
        new TField { map_data_id = map }, () => received.Add($"{Terrain.resMap!.id} stands at {Darkness}"),
        () => received.Add($"seen at {Darkness}"));
}
