/*
 * Checks the notes that PlayerMML plays, with the test class itself as the synthesizer that writes
 * each call into a list. Play starts the player at the hand-kept clock, and After moves that
 * clock, updates once and returns just the calls of that update.
 */
namespace Orvane.Tests;

public sealed class PlayerMMLTests : ISynthesizer
{
    readonly List<string> calls = [];
    readonly PlayerMML player;
    int now = 1000;

    public PlayerMMLTests() => player = new PlayerMML(this);

    void ISynthesizer.NoteOn(int channel, int key, int velocity, int program, TimeSpan time) =>
        calls.Add($"on {channel}/{key} v{velocity}");

    void ISynthesizer.NoteOff(int channel, int key, TimeSpan time) => calls.Add($"off {channel}/{key}");

    void ISynthesizer.NoteOffAll() => calls.Add("silence");

    [Fact]
    public void ANoteIsReleasedJustBeforeItsEndAndNeverCutsOffTheNext()
    {
        // A quarter takes 500 ms and is released 10 ms before its end, here at 990. Volumes 8, 15
        // and 1 of 15 become velocities 67, 127 and 8.
        Play("c v15c v1d");
        Assert.Equal("on 0/48 v67", After(30));
        Assert.Equal("off 0/48, on 0/48 v127", After(470));
        Assert.Equal("", After(489));
        Assert.Equal("off 0/48", After(1));
        Assert.Equal("on 0/50 v8", After(10));
    }

    [Fact]
    public void APauseHoldsTheClockAndALoopStartsAgain()
    {
        Play("cd");
        player.Loop = true;
        After(0);
        player.Pause();
        Assert.Equal("", After(5000));
        player.Unpause();
        Assert.Equal("on 0/50 v67", After(500));
        // The two notes end at 1000, which this step to 1020 passes; the first note is expected in
        // the update after it.
        After(520);
        Assert.Equal("on 0/48 v67", After(1));
    }

    [Fact]
    public void NormalizingMakesTheLoudestVolumeTheFullOne()
    {
        // Volume 5 is scaled to 127, and volume 2 to two fifths of that, cut to 50.
        Play("v5c,v2e");
        player.CalculateNormalization();
        player.Normalize = true;
        Assert.Equal("on 0/48 v127, on 1/52 v50", After(0));
    }

    [Fact]
    public void ThousandsOfTracksShareTheChannelsAndVoicesThatThereAre()
    {
        Play(string.Join(",", Enumerable.Repeat("c", 6000)));
        After(0);
        // The entries differ only in their channel, so the distinct ones count the channels in
        // use.
        var started = calls.FindAll(call => call.StartsWith("on"));
        Assert.Equal((ISynthesizer.Voices, ISynthesizer.Channels), (started.Count, started.Distinct().Count()));
    }

    void Play(string text)
    {
        player.Load(text);
        player.Play(TimeSpan.FromMilliseconds(now));
    }

    string After(int milliseconds)
    {
        calls.Clear();
        now += milliseconds;
        player.Update(TimeSpan.FromMilliseconds(now));
        return string.Join(", ", calls);
    }
}
