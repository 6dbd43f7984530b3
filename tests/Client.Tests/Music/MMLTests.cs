/*
 * Tests the MML players: Voice wraps the player for a single track and Band the one for several,
 * and both record their notes in Heard instead of sounding them. A test loads a text, plays or
 * seeks from the fixed time Start, and updates with a later time, which makes the player catch up
 * on everything due by then. Covered are note lengths and ties, the two dialects, limits, seeking,
 * bounded updates, muting and frequencies.
 */
using ScorePlayer;
using ScorePlayer.MML;

namespace Orvane.Tests;

public sealed class MMLTests
{
    /// <summary>
    /// The clock starts well away from zero, so a player that ignored its start time would be
    /// noticed.
    /// </summary>
    static readonly TimeSpan Start = TimeSpan.FromHours(1);

    /// <summary>Each note as key, start in ticks of the grid at tempo 120, and length in milliseconds.</summary>
    [Theory]
    [InlineData("t120 c d8. E16", "48@0:500 50@32:375 52@56:125")]
    [InlineData("l8. c c4 l8 c.", "48@0:375 48@24:500 48@56:375")]
    [InlineData("l64 c+ c# c- b+ e+ r f-", "49@0:31.25 49@2:31.25 47@4:31.25 60@6:31.25 53@8:31.25 52@12:31.25")]
    [InlineData("o9c o0c o4<<<<>c o10c o8b+", "96@0:500 12@32:500 24@64:500 12@96:500 96@128:500")]
    [InlineData("n60 n0 n61. n2147483647", "60@0:500 12@32:500 61@64:750 103@112:500")]
    [InlineData("c12 c3 l3 c 4 c\r\n8 c٨ t٩", "48@0:2000 48@128:500 48@160:500 48@192:250 48@208:500")]
    [InlineData("c&c d e", "48@0:1000 50@65:500 52@96:500")]
    [InlineData("c&c&c d", "48@0:1500 50@98:500")]
    [InlineData("c&d c&>c", "48@0:500 50@32:500 48@64:500 60@96:500")]
    [InlineData("c&l8v3c c+&d-", "48@0:750 49@49:500")]
    [InlineData("c&t60c", "48@0:1500")]
    [InlineData("t10 c", "48@0:1875")]
    [InlineData("t2409 c", "48@0:250")]
    [InlineData("xyz ?!", "")]
    public void AVoiceSoundsWhatIsWritten(string text, string notes)
    {
        // A quarter at tempo 120 is 500 ms or 32 grid ticks, so d8. lasts 375 ms, 24 ticks, and
        // the next note starts at 56. Notes of equal pitch joined by & sound as one, and the note
        // after them starts one tick late for each join: c&c d puts d at 65 and c&c&c d at 98.
        // Different pitches are not joined. A tempo of 10 is raised to 32, which gives 1875 ms.
        var voice = new Voice();
        voice.Load(text);
        // The second round shows that Play starts over from the beginning, with no octave, length
        // or tempo left from the first.
        for (int round = 0; round < 2; round++)
        {
            voice.Heard.Clear();
            voice.Play(Start);
            voice.Update(Start + TimeSpan.FromMinutes(1));
            Assert.Equal(notes, string.Join(" ", voice.Heard.Select(heard => FormattableString.Invariant(
                $"{heard.Note.GetStep()}@{(heard.Time - Start).Ticks / 156_250.0}:{heard.Note.Length.TotalMilliseconds}"))));
            Assert.False(voice.Playing);
        }
    }

    /// <summary>
    /// Volumes end up in fifteenths, and 8 is the default. Brindle caps 20 at 15, Corvast scales
    /// 127 down to 15, and in both v0 still sounds as 1.
    /// </summary>
    [Theory]
    [InlineData(MMLMode.Brindle, "c v0c v20c", new[] { 8, 1, 15 })]
    [InlineData(MMLMode.Corvast, "v64c v127c v0c", new[] { 8, 15, 1 })]
    public void VolumesGoByTheDialect(MMLMode mode, string text, int[] volumes) =>
        Assert.Equal(volumes.Select(volume => volume / 15f), Play(text, mode).Select(heard => heard.Note.Volume));

    /// <summary>
    /// An empty track keeps its channel number, so c,,e plays on 0 and 2. The duration runs one
    /// grid tick past the last note: 500 ms + 15.625 ms is 5,156,250 ticks. In Brindle a tempo in
    /// one track also changes the others, and in Corvast the second track stays at 120.
    /// </summary>
    [Theory]
    [InlineData("MML@c,e,g;", MMLMode.Brindle, "0:500 1:500 2:500", 5_156_250)]
    [InlineData(" mml@c,,e ", MMLMode.Brindle, "0:500 2:500", 5_156_250)]
    [InlineData("", MMLMode.Brindle, "", 156_250)]
    [InlineData("t240 c,c", MMLMode.Brindle, "0:250 1:250", 2_656_250)]
    [InlineData("cc,t240 c", MMLMode.Brindle, "0:500 1:250 0:250", 5_234_375)]
    [InlineData("t240 c,c", MMLMode.Corvast, "0:250 1:500", 5_156_250)]
    public void TracksPlayOnTheirOwnChannelsAndShareTheTempoByDialect(string text, MMLMode mode, string notes, long duration)
    {
        Assert.Equal(notes,
            string.Join(" ", Play(text, mode).Select(heard => $"{heard.Channel}:{heard.Note.Length.TotalMilliseconds}")));
        var band = new Band { Mode = mode };
        band.Load(text);
        Assert.Equal(duration, band.Duration.Ticks);
    }

    [Fact]
    public void ARefusedTextSaysWhyAndLeavesAPlayerThatWorks()
    {
        var band = new Band();
        Assert.Equal("Song exceeded maximum length of 12288",
            Assert.Throws<SongSizeException>(() => band.Load(new StringReader(new string(' ', 12289)))).Message);
        Assert.Equal("Maximum number of tracks exceeded. Count: 3, max: 2",
            Assert.Throws<MalformedMMLException>(() => band.Load("c,e,g", 2)).Message);
        Assert.Throws<OverflowException>(() => band.Load("v2147483648c"));
        // A whole note lasts 2 s, so 151 of them take 302 s, just over the limit of 300. Rests
        // count as well.
        Assert.Equal("Song exceeded maximum duration 00:05:00",
            Assert.Throws<SongDurationException>(() => band.Load("l1" + new string('c', 151))).Message);
        Assert.Throws<SongDurationException>(() => new Voice().Load("l1" + new string('r', 151)));
        // A failed load must leave the player neither muted nor playing.
        Assert.Equal((false, false), (band.Muted, band.Playing));

        // Exactly 12288 characters are still accepted, by the same player that refused the texts
        // before.
        band.Load(new StringReader("c".PadRight(12288)));
        band.Play(Start);
        Assert.Equal("ScorePlayer.MML.MMLPlayerTrack was already playing.",
            Assert.Throws<InvalidOperationException>(band.Play).Message);
        // No time has passed since Start, yet the first note is already due.
        band.Update(Start);
        Assert.Single(band.Heard);
    }

    /// <summary>
    /// The notes begin at 0, 0.5 and 1.0 s. Seeking to 0.5 skips d, which begins right there, and
    /// 0.49 keeps it, but position 0 still plays c. A negative position delays the start: after 1.2
    /// s, -0.6 has reached 0.6, before e.
    /// </summary>
    [Theory]
    [InlineData(0, "cde")]
    [InlineData(0.5, "e")]
    [InlineData(0.49, "de")]
    [InlineData(-0.6, "cd")]
    public void SeekingSkipsWhatHasBegunButNotTheVeryStart(double position, string notes)
    {
        var band = new Band();
        band.Load("cde");
        band.Seek(Start, TimeSpan.FromSeconds(position));
        band.Update(Start + TimeSpan.FromSeconds(1.2));
        Assert.Equal(notes, string.Concat(band.Heard.Select(heard => heard.Note.Type)));
    }

    [Fact]
    public void BoundedUpdatesPlayTheSameNotesOnlyLater()
    {
        const string Text = "cde,t200 egb,,r t60 c,fg";
        var band = new Band { MaxTicksPerUpdate = 3 };
        band.Load(Text);
        band.Play(Start);
        // However late the time given, one update does a limited amount of work, so just two notes
        // have come.
        band.Update(Start + TimeSpan.FromMinutes(1));
        Assert.Equal(2, band.Heard.Count);
        // Repeating the same time is enough to catch up, and the result must equal an unbounded
        // run in order as well as in content.
        for (int frame = 0; frame < 1000; frame++)
            band.Update(Start + TimeSpan.FromMinutes(1));
        Assert.Equal(Play(Text, MMLMode.Brindle), band.Heard);
    }

    [Fact]
    public void AMutedVoiceStaysMutedThroughASeekAndStillAdvances()
    {
        var voice = new Voice { Muted = true };
        voice.Load("l1cde");
        voice.Seek(Start, TimeSpan.FromSeconds(1));
        voice.Update(Start + TimeSpan.FromSeconds(2));
        // Seeking to 1 s and updating 2 s later gives 3 s elapsed of the 6 s that three whole
        // notes take.
        Assert.Equal((true, 0, 3, 6), (voice.Muted, voice.Heard.Count, voice.Elapsed.Seconds, voice.Duration.Seconds));
    }

    [Fact]
    public void FrequenciesGoByTheTuningNote()
    {
        var c = new Note { Octave = 4, Type = 'c' };
        Assert.Equal(880, (Note.A4 with { Octave = 5 }).GetFrequency(), 6);
        Assert.Equal(261.626, c.GetFrequency(), 3);
        // The tuning note is the one that sounds at 440, so c tuned to itself gives 440.
        Assert.Equal(440, c.GetFrequency(tuningNote: c));
    }

    static List<(Note Note, int Channel)> Play(string text, MMLMode mode)
    {
        var band = new Band { Mode = mode };
        band.Load(text);
        band.Play(Start);
        // A minute outlasts the texts used here, which the check of Playing confirms.
        band.Update(Start + TimeSpan.FromMinutes(1));
        Assert.False(band.Playing);
        return band.Heard;
    }

    sealed class Voice : MMLPlayer
    {
        public List<(Note Note, TimeSpan Time)> Heard { get; } = [];

        protected override void PlayNote(Note note, int channel, TimeSpan time) => Heard.Add((note, time));
    }

    sealed class Band : MultiTrackMMLPlayer
    {
        public List<(Note Note, int Channel)> Heard { get; } = [];

        protected override void PlayNote(Note note, int channel, TimeSpan time) => Heard.Add((note, channel));
    }
}
