/*
 * Tests the ABC score player from tokens and key signatures up to whole tunes, strict mode and
 * size limits. Load turns a one-line text into a file and loads it, and the nested Player records
 * each note it is told to play instead of sounding it. PlayThrough then starts a tune and jumps an
 * hour ahead, so that one update yields all its notes for comparison.
 */
using ScorePlayer;
using ScorePlayer.ABC;

namespace Orvane.Tests;

public sealed class ABCTests
{
    /// <summary>
    /// The sign ~ separates the expected tokens. Quoted text is dropped, also when its closing
    /// quote is missing, and a lone ^ stays a token of its own.
    /// </summary>
    [Theory]
    [InlineData("[CEG]2 z/ (3abc", "[~C~E~G~]2~ ~z/~ ~(3~a~b~c")]
    [InlineData("^^c'2==B__d,^ e", "^^c'2~=B~__d,~^~e")]
    [InlineData("+ppp++mf+A", "+ppp+~+mf+~A")]
    [InlineData("\"Am\"A\"", "A")]
    [InlineData("|:A:|B||C|[1D|[|E|]", "|:~A~:|~B~||~C~|~[1~D~|~[|~E~|]")]
    [InlineData("[K:G](3:2:3A[L:1/4", "[K:G]~(3:2:3~A~[L:1/4")]
    public void ABodyIsCutIntoTokens(string code, string tokens) => Assert.Equal(tokens.Split('~'), ABCPlayer.Tokenize(code));

    /// <summary>
    /// The keys in a row must share one signature. Accidentals after a key are added to it, so "D
    /// ^g" equals A, while "exp" with accidentals keeps only those written. Sorting makes the
    /// table's own order irrelevant.
    /// </summary>
    [Theory]
    [InlineData("F+1", "G", "Em", "e minor", "E aeolian", "ADor", "c LYDIAN")]
    [InlineData("C+1 F+1 G+1", "A", "F# min", "D ^g")]
    [InlineData("B-1 E-1", "Bb", "bb", "BB", "ALoc")]
    [InlineData("", "C", "G#", "Hp", "none", "AM", " ")]
    [InlineData("B-1 F+1", "D exp ^f _b")]
    [InlineData("C+1 F+1", "D exp")]
    [InlineData("B0 E-1", "Bb clef=bass")]
    [InlineData("A-1 B-1 C-1 D-1 E-1 F-1 G-1", "Cb", "FbLyd", "Abm")]
    [InlineData("A+1 B+1 C+1 D+1 E+1 F+1 G+1", "C#", "B#Loc")]
    public void KeysHaveTheirSignatures(string signature, params string[] keys) => Assert.All(keys, key => Assert.Equal(
        signature, string.Join(" ", Keys.GetAccidentals(key).Select(pair => $"{pair.Key}{pair.Value:+0;-0;0}").Order())));

    /// <summary>Each note as key and length in milliseconds, with its channel in a chord; then the tune's length.</summary>
    [Theory]
    [InlineData("K:C;A A2 A/ A// A3/2 A2/ A0 A3/0", "57:250 57:500 57:125 57:62 57:375 57:250 57:250 57:250", 2062)]
    [InlineData("M:2/4;K:C;C", "48:125", 125)]
    [InlineData("M:C;L:none;K:C;C[L:0/0]C;L:1/2;C", "48:125 48:125 48:1000", 1250)]
    [InlineData("M:6/8;Q:1/8 3/8=40;K:C;C[Q:60=1/4]C[Q:\"9 1/2\" 1/4=10]C[Q:240]C", "48:375 48:500 48:937 48:125", 1937)]
    [InlineData("K:G;F =F F|F;K:F;B", "54:250 53:250 53:250 54:250 58:250", 1250)]
    [InlineData("K:C;^c c c' C,,,,, _C", "61:250 61:250 72:250 12:250 47:250", 1250)]
    [InlineData("% %Octave-down;K:C;C", "36:250", 250)]
    [InlineData("K:C;A2-|A2-A A", "57:1250 57:250", 1500)]
    [InlineData("K:C;A-BA", "57:500 59:250", 750)]
    [InlineData("K:C;[C2E]2[C-Ez/][CG]", "48:500/1 52:250/2 48:500/1 52:250/2 55:250/1", 625)]
    [InlineData("K:C;[CDEFGABc]", "48:250/1 50:250/2 52:250/3 53:250/4 55:250/5 57:250/6", 250)]
    [InlineData("k:C;;Z4 x % rest;w:a b; ;|:(3{g}C>D:|;;E", "67:250 48:250 50:250", 9000)]
    public void ATuneSoundsWhatIsWritten(string lines, string notes, int milliseconds)
    {
        // By default a plain note is an eighth at 120 quarters a minute, 250 ms, and with M:2/4 a
        // sixteenth, 125 ms. A tie adds lengths: A2-|A2-A gives 500 + 500 + 250 = 1250. A chord
        // moves time on by its shortest member, rests included: [C2E]2[C-Ez/][CG] lasts 250 + 125
        // + 250 = 625. In the last row Z4 takes four measures of 2000 ms, and x, g, C and D add
        // 250 each, making 9000.
        var player = Load("X:1;" + lines);
        // Channel 0, for a note outside a chord, prints nothing. Casting to int cuts fractions, so
        // 62.5 ms appears as 62.
        Assert.Equal(notes, string.Join(" ", player.PlayThrough().Select(heard =>
            $"{heard.Note.GetStep()}:{(int)heard.Note.Length.TotalMilliseconds}{heard.Channel:'/'0;;''}")));
        Assert.Equal(milliseconds, (int)player.Duration.TotalMilliseconds);
    }

    /// <summary>
    /// Pitch carries the sharp into other octaves, and Not keeps it to its own note. The default
    /// lies between: it reaches the next c but not c'.
    /// </summary>
    [Theory]
    [InlineData(AccidentalPropagation.Pitch, new[] { 61, 61, 73 })]
    [InlineData(AccidentalPropagation.Not, new[] { 61, 60, 72 })]
    public void AnAccidentalCarriesAsFarAsItIsToldTo(AccidentalPropagation reach, int[] keys)
    {
        var player = new Player(reach: reach);
        player.Load("X:1\nK:C\n^c c c'");
        Assert.Equal(keys, player.PlayThrough().Select(heard => heard.Note.GetStep()));
    }

    [Fact]
    public void EachTuneStartsFromTheFileHeaderAndANoteComesWithItsEnd()
    {
        // The file header's L:1/4 holds for both tunes, but the first tune's tempo and ff do not
        // reach the second. At 60 a quarter lasts 1 s, so the notes end at 1.0 and 2.0; back at
        // 120 the E ends at 0.5.
        var player = Load("L:1/4;X:7;Q:1/4=60;K:C;C+ff+D;;Between tunes;X:3;K:C;E");
        Assert.Equal([(90, 1.0), (120, 2.0)], player.PlayThrough().Select(VolumeAndEnd));
        // Tunes are chosen by their place in the file: 2 plays the one headed X:3, and 3 is not
        // found.
        Assert.Equal([(90, 0.5)], player.PlayThrough(2).Select(VolumeAndEnd));

        Assert.Throws<KeyNotFoundException>(() => player.Play(TimeSpan.Zero, 3));
        Assert.False(player.Playing);

        static (int, double) VolumeAndEnd(Heard heard) => ((int)Math.Round(heard.Note.Volume * 127), heard.Time.TotalSeconds);
    }

    [Fact]
    public void NothingSoundsBeforePlayOrWithoutATune()
    {
        var player = Load("X:1;K:C;CDE");
        player.Update(TimeSpan.FromHours(1));
        Assert.Empty(player.Notes);
        // The first tune here has no music, and the notes of the second must not leak into it.
        Assert.Empty(Load("X:1;X:2;K:C;CDE").PlayThrough());
        Assert.Empty(Load("K:C;CDE").PlayThrough());
        Assert.Equal(TimeSpan.Zero, Load("", strict: true).Duration);
    }

    [Theory]
    [InlineData("X:1;K:C;C", "file didn't start with '%abc'.")]
    [InlineData("%abc;X:1;K:C;C", "file lacks version information.")]
    [InlineData("%abc-2.0;X:1;K:C;C", "lower than 2.1, version was 2.0.")]
    [InlineData("%abc-2.1;X:1;T:A;T:B;K:C;C", "only allowed after 'X:number' field in strict mode.")]
    [InlineData("%abc-3.0;X:1;Q:120;K:C;C", "must be in the form of 'x/x = nnn' when using strict mode.")]
    public void StrictModeRefusesWhatLenientModePlays(string lines, string reason)
    {
        // Just the end of the message is compared. The same text must then load leniently and give
        // exactly one note.
        Assert.EndsWith(reason, Assert.Throws<ABCStrictException>(() => Load(lines, strict: true)).ErrorMessage);
        Assert.Single(Load(lines).PlayThrough());
    }

    [Fact]
    public void TooMuchIsRefused()
    {
        // 150 measures of 2 s are exactly the five minutes allowed, and one more note is too much.
        Assert.Equal(TimeSpan.FromMinutes(5), Load("X:1;K:C;Z150").Duration);
        Assert.Throws<SongDurationException>(() => Load("X:1;K:C;Z150C"));
        // A length too large for a number is reported as a song that is too long.
        Assert.Throws<SongDurationException>(() => Load("X:1;K:C;C" + new string('9', 400)));
        Assert.Throws<SongSizeException>(() => Load(new string(' ', 12289)));
        Assert.Throws<FormatException>(() => Load("%abc-two"));
    }

    [Fact]
    public void NonsenseIsPlayedOrRefusedAsTooLong()
    {
        const string Signs = "ABGabgzZx^_=,'/0123[]|:(){}<>-+!\"KLQ \n%";
        // The fixed seed gives the same texts on each run, so a failure can be repeated.
        var random = new Random(1);
        for (int i = 0; i < 2000; i++)
        {
            var fault = Record.Exception(() => Load("X:1;K:C;" + random.GetString(Signs, 40)).PlayThrough());
            Assert.True(fault is null or SongDurationException, fault?.ToString());
        }
    }

    static Player Load(string lines, bool strict = false)
    {
        var player = new Player(strict);
        // Semicolons stand for line breaks, so two in a row make an empty line, which can end a
        // tune.
        player.Load(lines.Replace(';', '\n'));
        return player;
    }

    sealed record Heard(Note Note, int Channel, TimeSpan Time);

    sealed class Player(bool strict = false, AccidentalPropagation? reach = null) : ABCPlayer(strict, null, reach)
    {
        public List<Heard> Notes { get; private set; } = [];

        public List<Heard> PlayThrough(int tune = 0)
        {
            // A new list for each run leaves lists returned earlier untouched.
            Notes = [];
            Play(TimeSpan.Zero, tune);
            // An hour is well beyond the longest song allowed, so the tune must have ended
            // afterwards.
            Update(TimeSpan.FromHours(1));
            Assert.False(Playing);
            return Notes;
        }

        protected override void PlayNote(Note note, int channel, TimeSpan time) => Notes.Add(new(note, channel, time));
    }
}
