/*
 * Checks how assets are looked up, shared, dropped and reloaded, from plain text up to sheets,
 * maps and the shared interface pictures. The tests open packs in memory, ask for assets by path
 * and compare what comes back. Direct loads answer at once, while deferred ones need Stage to step
 * before their callbacks run. Expected failures are collected with TakeErrors, which the tests
 * also use to count them.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Orvane.Tests;

public sealed class AssetsTests : StoreTest
{
    /// <summary>
    /// The three actions cover different gaps: "wave" leaves out x and the pivot, "idle" has no
    /// shots, and "down" has a scale of 0 and a shot that reaches x = 90 on a sheet only 64 wide.
    /// </summary>
    const string Sheet = """
        {"sourceName": "art/sheet.psd", "actions": [
          {"name": "wave", "delayTime": 150, "scaleX": 2, "shots": [{"y": 10, "width": 32, "height": 48}]},
          {"name": "idle", "delayTime": 0},
          {"name": "down", "delayTime": 0, "scaleX": 0, "shots": [{"x": 50, "width": 40, "height": 40, "pivotY": 0}]}]}
        """;

    [Fact]
    public void AtOnceTheFirstPackWinsAndStepwiseTheNamedOne()
    {
        // The byte order mark must be gone from the loaded text, which is compared with plain
        // "items".
        Open("Items", ("a.txt", "\uFEFFitems"));
        Open("Units", ("a.txt", "units"));
        List<string?> answers = [];
        // The first two paths name no pack and get null before any step. The third finds Units in
        // spite of its case, its backslashes and the extra folder, but answers only after a step.
        foreach (string path in new[] { "a.txt", "", "uNITS\\deep\\a.txt" })
            Utility.LoadResourceAsync<string>(path, answers.Add);

        // A direct load ignores the pack named in the path: Items was opened first and also has an
        // a.txt, so its text is returned.
        Assert.Equal("items", Assets.Load<string>("Units/a.txt"));
        Assert.Equal([null, null], answers);
        Stage.Step();
        Assert.Equal("units", answers[2]);
    }

    [Fact]
    public void APictureIsSharedUntilItIsDestroyedOrItsPackClosed()
    {
        // A miss must not be remembered, because the same path has to succeed once the pack is
        // open.
        Assert.Null(Utility.LoadResourceCached<Sprite>("a.png"));
        Open("Items", ("a.png", new Texture(4, 2)), ("broken.png", "no picture"));
        var sprite = Utility.LoadResourceCached<Sprite>("a.png")!;
        Assert.Same(sprite.Texture, Assets.Load<Texture>("a.png"));

        // Unloading destroys the texture that the sprite shares, so the next load has to build a
        // living one instead of handing out the destroyed one.
        Utility.UnloadResource(sprite.Texture);
        var again = Assets.Load<Sprite>("a.png");
        Assert.True(again.Exists());
        // An entry that is not a picture gives null and logs one error that names both pack and
        // entry.
        Assert.Null(Assets.Load<Sprite>("broken.png"));
        Assert.Contains("Items/broken.png", Assert.Single(TakeErrors()));

        Assets.Close("Items");
        Assert.False(again.Exists());
    }

    [Fact]
    public void OverlappingRequestsShareALoadEvenWhenTheFirstAskerIsStopped()
    {
        Open("Items", ("a.png", new Texture(4, 2)));
        var lazy = new LazyLoad<Sprite>("Items/a.png", Vector2.Zero);
        List<Sprite?> answers = [];
        // This asker is stopped at once, yet the load it began goes on for the second. Its
        // callback throws, which accounts for the single error below, and that must not keep the
        // second asker from its sprite.
        Stage.Routines.Start(lazy.GetLoadRoutine(_ => throw new InvalidOperationException())).Stop();
        var second = Stage.Routines.Start(lazy.GetLoadRoutine(answers.Add));
        // Starting the routine is enough to set isLoading; no step has run yet.
        Assert.Equal((true, false), (lazy.isLoading, lazy.isLoadingCompleted));

        Stage.Step(2);

        Assert.Equal((true, true, Vector2.Zero), (second.IsDone, lazy.isLoadingCompleted, lazy.Get()!.Pivot));
        Assert.Same(lazy.Get(), Assert.Single(answers));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void AFailedReferenceIsFinalAndAReleasedOneLoadsAgain()
    {
        var early = new LazyLoad<Sprite>("a.png");
        // The spaces around the name in the XML must be trimmed for a.png to be found.
        var late = SmartXmlNode.Parse("<R><X> a.png </X></R>").GetLeveled<LazyLoad<Sprite>>("X").Get();
        Assert.Null(early.Get());
        Open("Items", ("a.png", new Texture(1, 1)));
        // The early reference was asked before the pack was open, and that failure sticks. The
        // late one is first asked afterwards and so succeeds.
        Assert.Equal((null, null), (early.Get(), early.GetName()));

        // Destroying the texture takes a finished reference back to not loaded, so the next Get
        // loads it anew.
        late.Get()!.Texture.Destroy();
        Assert.False(late.isLoadingCompleted);
        Assert.True(late.Get().Exists());
    }

    [Theory]
    [InlineData("200 OK", true)]
    [InlineData("404 Not Found", false)]
    public void AWebAddressGivesAPicture(string status, bool arrives)
    {
        // Port 0 lets the system choose a free port, which LocalEndpoint then reports for the
        // address.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Sprite? answer = null;
        // The request has to be started before AcceptSocket, which blocks this thread until a
        // client connects.
        var routine =
            Stage.Routines.Start(Assets.LoadRoutine<Sprite>($"http://{listener.LocalEndpoint}/a.png", sprite => answer = sprite));

        using var peer = listener.AcceptSocket();
        byte[] png = new Texture(3, 1).EncodePng();
        peer.Receive(new byte[4096]);
        // Both cases send the same valid picture, so the status line alone decides whether a
        // sprite arrives.
        peer.Send([.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {png.Length}\r\n\r\n"), .. png]);
        while (!routine.IsDone)
            Stage.Step();

        Assert.Equal(arrives ? 3 : null, answer?.Texture.Width);
    }

    [Fact]
    public void ASheetIsCutIntoFramesThatStayInsideIt()
    {
        // Sheets are cached beyond a single load, so the cache is emptied before the pack with
        // this sheet is opened.
        ResourceSprite.ClearCache();
        Open("Units", ("boar.txt", Sheet), ("sheet.png", new Texture(64, 256)));
        // The entry is boar.txt but is asked for as boar.json, and the sheet's art/sheet.psd is
        // found as sheet.png: folder and extension do not have to match.
        var sheet = ResourceSprite.Load("Units/boar.json");
        var wave = sheet.GetAction("wave")!;

        // Shots count y from the top and areas from the bottom: 256 - 10 - 48 = 198. A scale of 2
        // gives 1 / 2 = 0.5 pixels per unit, and a delay of 150 becomes 0.15.
        Assert.Equal((new Rect(0, 198, 32, 48), 0.5f, 0.15f), (wave.shots[0].Area, wave.shots[0].PixelsPerUnit, wave.delay));
        // The sheet's own sprite comes from "down". Its width is cut to 64 - 50 = 14, its bottom
        // is 256 - 40 = 216, and its scale of 0 counts as 1.
        Assert.Equal((new Rect(50, 216, 14, 40), 1f), (sheet.sprite!.Area, sheet.sprite.PixelsPerUnit));
        // The size is the largest over the shots before cutting: width 40 from "down", height 48
        // from "wave".
        Assert.Equal((40, 48, new Vector2(0.5f, 0)), (sheet.width, sheet.height, sheet.pivot));
        Assert.True(new LazyResourceSprite("Units/boar.json") == new LazyResourceSprite("Units/boar.json"));
        // A missing sheet still gives an object, whose sprite is null, so callers must test the
        // sprite.
        Assert.Null(ResourceSprite.Load("Units/gone.txt").sprite);
    }

    [Fact]
    public void ARecordCanHoldItsOwnSheet()
    {
        Open("Units", ("a.png", new Texture(8, 8)));
        static LazyResourceSprite Of(string source) =>
            new(SmartXmlNode.Parse(
                $"<U ID='4'><Action Name='x' Color='FF00FF00' Source='{source}'><Shot Width='8' Height='8' /></Action></U>"));

        // The colour is written with alpha first: FF, then 00FF00 for green.
        Assert.Equal(Color.Green, Of("a.png").Get()!.GetAction("x")!.color);
        Assert.Null(Of("gone.png").Get());
        // The error carries the ID of the record, so that a missing picture can be traced to its
        // entry.
        Assert.Contains("ID 4", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void AMapLoadsWithoutItsPlacementsButNotWithoutItsSheet()
    {
        byte[] map = new MapFile { mWidth = 2, mHeight = 1 }.ToBytes();
        Open("Maps", ("1.bytes", map), ("1.png", new Texture(100, 32)), ("1_prefabs.bytes", "rubbish"), ("2.bytes", map));

        var loaded = new MapData("Old/1.map", withTextures: true, withTiles: true);

        // A sheet 100 pixels wide gives 3 tile columns, with the remaining width unused. The
        // unreadable placements leave mPrefabs null and log an error, but the map still loads.
        Assert.Equal((2, 3, null), (loaded.mWidth, loaded.mAIOTileXCount, loaded.mPrefabs));
        Assert.Contains("1_prefabs.bytes", Assert.Single(TakeErrors()));
        // Map 2 exists but has no picture, which throws. Map 3 does not exist at all, which gives
        // an empty map of width 0 instead.
        Assert.Throws<DataException>(() => new MapData("2", withTextures: true, withTiles: false));
        Assert.Equal(0, new MapData("3", withTextures: true, withTiles: true).mWidth);
    }

    [Fact]
    public void TheShelfClampsFallsBackAndFollowsThePacks()
    {
        var shelf = new GlobalData(TXMLElement.Parse("""
            <GlobalData>
              <spriteUnknown>u.png</spriteUnknown> <spriteQuickSlotPages>a.png, u.png</spriteQuickSlotPages>
              <spriteJobIcons>1 = u.png</spriteJobIcons> <spriteJobIcons>1 = a.png</spriteJobIcons>
              <gradeColor>000000, FF0000</gradeColor>
            </GlobalData>
            """));
        // Unlike a failed LazyLoad, a picture missing here is looked up again once its pack is
        // open.
        Assert.Null(shelf.spriteUnknown);
        Open("Image", ("u.png", new Texture(1, 1)), ("a.png", new Texture(1, 1)));

        // Indexes clamp to the list: -1 gives the first page and 9 the last. The two entries for
        // job 1 add up to one list, so 0 gives u and 7 gives a. Gold has no entry and falls back
        // to spriteUnknown.
        Sprite?[] picked =
            [shelf.GetQuickSlotSprite(-1), shelf.GetQuickSlotSprite(9), shelf.GetJobIcon(1, 0), shelf.GetJobIcon(1, 7),
            shelf.GetCurrencySprite(Currency.GOLD)];
        Assert.Equal(["a", "u", "u", "a", "u"], picked.Select(sprite => sprite?.Name));
        Assert.Equal((null, null), (shelf.GetThumbBack(0), shelf.GetButton(3)));
        // Grade 0 is white even though the first listed colour is 000000, grade 1 takes the second
        // colour, and grade 2 lies past the end and is white again.
        Assert.Equal([Color.White, Color.Red, Color.White], Enumerable.Range(0, 3).Select(grade => shelf.GetGradeColor(grade)));
        Assert.Equal(("5/3", ""), (shelf.GetStringSkillCount(5, 3), shelf.GetStringSkillCount(10, 5)));
        Assert.Null(shelf.GetArrowPrefab(1, "sideways"));
    }
}
