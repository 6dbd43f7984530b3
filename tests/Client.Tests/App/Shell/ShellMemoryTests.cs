/*
 * Covers what the shell keeps between uses: market prices, search filters, account data, the
 * running music and pooled cells. Each test stores something, then lets time, another login or a
 * clearing call pass, and checks what is still there.
 */
namespace Orvane.Tests;

public class ShellMemoryTests : ScreenTest
{
    [Fact]
    public void AMarketPriceEndsWithItsDay()
    {
        // The clock stands one second before day 100, so a price of day 99 is still valid. After
        // 1.1 seconds the day has changed and the price is gone.
        GameTime.Get().SetServerTime(Time.Unscaled, 100 * GameTime.DAY_AS_SECOND - 1);
        Shell.AddCachedMarketPrice(7, 2, new MarketPriceData { epoch_days = 99 });
        Assert.True(Shell.TryGetCachedMarketPriceValue(7, 2, out _));
        Assert.False(Shell.TryGetCachedMarketPriceValue(7, 3, out _));

        Pass(1.1);

        Assert.False(Shell.TryGetCachedMarketPriceValue(7, 2, out _));
    }

    [Fact]
    public void TheSearchFilterTellsWhenItIsNewOrChanged() =>
        Assert.Equal(
            [true, false, true], new[] { 20, 20, 10 }.Select(levelMax => Shell.SetItemExchangeSearchInfo(0, 0, 5, 0, levelMax)));

    /// <summary>
    /// The job searched for survives a second login with the same id, though the player object is a
    /// new one. Another id starts with the job of its own character, here the warrior.
    /// </summary>
    [Theory]
    [InlineData(1, Job.THIEF)]
    [InlineData(2, Job.WARRIOR)]
    public void OnlyTheSameCharacterFindsItsLastSearchAgain(long nextID, int job)
    {
        LogIn(1);
        Shell.SetItemExchangeSearchInfo(Job.THIEF, 0, 5, 0, 20);
        Shell.SetItemExchangeBargainSaleSearchJob(Job.THIEF);

        LogIn(nextID);

        Assert.Equal((job, job), (Shell.GetItemExchangeSearchInfo().job, Shell.GetItemExchangeBargainSaleSearchJob()));

        static void LogIn(long id)
        {
            Shell.MyPlayer = new(new() { player = new() { id = id, @public = new() { job = Job.WARRIOR } } });
            Shell.DispatchEvent(GameEventType.MY_PLAYER_LOGGED_IN);
        }
    }

    [Fact]
    public void ClearingTheAccountForgetsAllOfIt()
    {
        Shell.SetSNSInfo(42, "token", "code", 7);
        Assert.Equal("42", Shell.GetSNSID());

        Shell.ClearSNSInfo();

        Assert.Equal(("", -1, null), (Shell.GetSNSID(), Shell.GetVPSN(), Shell.GetVPToken()));
    }

    [Fact]
    public void MusicIsNotRestartedAndAnUnknownSoundPlaysNothing()
    {
        Assets.Open(Pack.InMemory("Test", new Dictionary<string, byte[]> { ["tune.wav"] = SecondOfSilence() }));
        Shell.PlayMusic("tune");
        var playing = AudioController.Current.CurrentMusic;
        Shell.PlayMusic("tune", fadeIn: 2);

        Assert.NotNull(playing);
        Assert.Same(playing, AudioController.Current.CurrentMusic);
        // 0 tells that nothing was played.
        Assert.Equal(0, Shell.PlaySE("../no such sound"));
        // An empty name stops the music and also clears the remembered one.
        Shell.PlayMusic("");
        Assert.Equal((null, ""), (AudioController.Current.CurrentMusic, AudioDeviceChanger.Get().LastMusicAudioID));
        Stage.Play(1);
        Assert.Equal(1, Shell.PlaySE("tune"));
    }

    [Fact]
    public void CellsComeBackOnceAndLazyOnesStayUntilTheEnd()
    {
        var pool =
            Template.Of("<ObjectPoolManager lazyInactive='true'><Label /></ObjectPoolManager>").Create<ObjectPoolManager>();
        SceneObject[] cells = [pool.CloneCell(), pool.CloneCell(), pool.CloneCell()];
        // The cell is given back twice but may enter the pool only once. Otherwise the last line
        // would hand it to two callers and find fewer than three distinct cells.
        pool.DestroyCell(cells[2]);
        pool.DestroyCell(cells[2]);
        pool.Clear();

        // Clear makes the cells available again without switching them off, so those reused at
        // once do not flicker. ClearEnd then switches off the ones nobody took, here the second.
        Assert.Same(cells[0], pool.CloneCell());
        Assert.True(cells[1].ActiveSelf);
        pool.ClearEnd();
        Assert.Equal([true, false, false], cells.Select(cell => cell.ActiveSelf));
        Assert.Equal(3, new[] { pool.CloneCell(), pool.CloneCell(), pool.CloneCell() }.Distinct().Count());
    }

    static byte[] SecondOfSilence()
    {
        // The sound lasts exactly one second, so Length, 8000 * 2 = 16000, is both the number of
        // bytes per second and the size of the data. The size at the front is then 16036.
        const int Rate = 8000, Length = Rate * sizeof(short);
        return
        [
            .. "RIFF"u8, .. Word(36 + Length), .. "WAVEfmt "u8,
            .. Word(16), 1, 0, 1, 0, .. Word(Rate), .. Word(Length), 2, 0, 16, 0,
            .. "data"u8, .. Word(Length), .. new byte[Length],
        ];

        static byte[] Word(int value) => BitConverter.GetBytes(value);
    }
}
