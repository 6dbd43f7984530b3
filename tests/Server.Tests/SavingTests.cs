/*
 * Tests that what a server holds comes back from its save file, also after crashes, damage,
 * refused writes and changes to the saved classes. Each test works in a temporary folder of its
 * own: it changes the world, lets time go by with `Pass` so that it is saved, and restarts with
 * `Replace` on a file from `Saving`. In between, many tests cut, delete or overwrite the files, of
 * which `.old` is the save before and `.new` the draft. The nested state classes stand for
 * features whose saved form differs from one build to the next.
 */
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Orvane.Tests;

public sealed class SavingTests : ServerTest
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no case sees the files of
    /// another.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-saves");

    public SavingTests() => Replace(Saving("world.json"));

    public override void Dispose()
    {
        // The base class goes first, as a server still saving into the folder could get in the way
        // of its deletion.
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void ACrashLosesNoMoreThanTheLastSecond()
    {
        var ada = Enter("Ada");
        Walk(ada, "@WARP_1101");
        Pass(1);

        // What lies on the disk now, with a draft that the crash cut short.
        File.Copy(PathOf("world.json"), PathOf("crashed.json"));
        // JSON that breaks off after a key; loading must neither fail on it nor prefer it to the
        // whole file beside it.
        File.WriteAllText(PathOf("crashed.json.new"), "{\"LastID\":");
        // The restart reads the copy, so nothing the earlier server may yet write to `world.json`
        // can help the test.
        Replace(Saving("crashed.json"));

        var again = Connect("Ada");
        again.LogIn();
        Assert.Equal((ada.Me!.id, ada.Position), (again.Me!.id, again.Position));
        // The counter for new IDs has to survive as well, or a new character could be given one
        // that is taken.
        Assert.True(Enter("Bea").Me!.id > ada.Me.id);
    }

    [Fact]
    public void ACrowdComesBackToASavedWorld()
    {
        new Crowd(Server, 2).Dispose();
        Server.Dispose();
        Replace(Saving("world.json"));

        // One more than before, so the crowd consists of two who return and one who is new.
        using var again = new Crowd(Server, 3);
        Assert.Equal(["Walk1", "Walk2", "Walk3"], Server.PlayersOnline.Order());
    }

    /// <summary>
    /// The second case is valid JSON and must still count as damaged, not as an empty world.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    public void ADamagedFileIsPutAsideAndTheOneBeforeItServes(string damage)
    {
        Server.AddCharacter("7", "Ada");
        // Ada is saved here and Bea only when the server is disposed, so the save before the last
        // holds Ada alone.
        Pass(3);
        Server.AddCharacter("7", "Bea");
        Server.Dispose();
        File.WriteAllText(PathOf("world.json"), damage);

        Replace(Saving("world.json"));

        Assert.Contains("the save before it", WarningFor("7"));
        Assert.Equal(["Ada"], NamesOf("7"));
        // The damaged file is kept under another name with its content untouched, for somebody to
        // look into.
        Assert.Equal(damage, File.ReadAllText(folder.GetFiles("*.damaged-*").Single().FullName));
    }

    [Fact]
    public void NoFlippedBitAndNoMissingLineGoesUnnoticed()
    {
        Server.AddCharacter("7", "Ada");
        Server.Dispose();
        byte[] sound = File.ReadAllBytes(PathOf("world.json"));
        string[] lines = File.ReadAllLines(PathOf("world.json"));

        Assert.True(IsWhole(sound));
        // Tries every single bit of the file. Bit 13, for example, is in byte 13 / 8 = 1 under the
        // mask 1 << 5 = 32, as `%` binds tighter than `<<`.
        Assert.DoesNotContain(Enumerable.Range(0, sound.Length * 8), bit =>
        {
            byte[] flipped = [.. sound];
            flipped[bit / 8] ^= (byte)(1 << bit % 8);
            return IsWhole(flipped);
        });
        // Leaves out the second line only; the empty last element gives the text its final line
        // break, so that its lack is not what gets noticed.
        Assert.False(IsWhole(Encoding.UTF8.GetBytes(string.Join('\n', [lines[0], .. lines[2..], ""]))));

        static bool IsWhole(byte[] file)
        {
            Snapshot.Parse(file, out bool isWhole);
            return isWhole;
        }
    }

    [Fact]
    public void WithBothFilesDamagedEverySoundLineIsRecoveredAndEachAccountIsToldOnce()
    {
        Array.ForEach(["Ada", "Bea", "Cid"], name => Server.AddCharacter("7", name));
        Pass(1);
        long lastID = Server.NextID();
        Server.Dispose();
        // Ada's line is cut in both files, Bea's and the account's only in the newer, Cid's only
        // in the older. So Bea has to come from the older file and Cid from the newer, and only
        // Ada is lost.
        Damage("world.json", "character/0/7", "character/1/7", "account/7");
        Damage("world.json.old", "character/0/7", "character/2/7");

        Replace(Saving("world.json"));
        // The second restart shows that the first left sound files behind: otherwise there would
        // be four damaged ones below, not two.
        Replace(Saving("world.json"));

        Assert.Contains("no whole backup", WarningFor("7"));
        // The warning was handed out by the request before, and asking again brings none.
        Assert.Equal("", WarningFor("7"));
        Assert.Equal(["Bea", "Cid"], NamesOf("7"));
        Assert.Equal(2, folder.GetFiles("*.damaged-*").Length);
        // Taken after the save, `lastID` must not be given out again although the files were
        // damaged.
        Assert.True(Server.NextID() > lastID);
    }

    [Theory]
    [InlineData("")]
    [InlineData("/////w==")]
    public void ASaveOfTheFirstVersionLoadsAndABadCharacterIsSetAside(string badRecord)
    {
        Server.AddCharacter("7", "Ada");
        string ada = Convert.ToBase64String(WireCodec.Encode(Server.Characters.Find("Ada")!.Record));
        // The older layout is one JSON document with the characters in the slots of their account.
        // The three slots hold a good record, a bad one and null, which stands for an empty slot.
        File.WriteAllText(PathOf("first.json"), $$"""
            {"LastID":90,"Accounts":{"7":{"ID":"7","Options":"","Slots":[
              {"Record":"{{ada}}","Position":{"X":752,"Y":500},"NextEscapeAt":5},{"Record":"{{badRecord}}"},null] } } }
            """);

        Replace(Saving("first.json"));
        Pass(3);
        // The first start reads the old layout, and this one reads what that server saved in the
        // meantime, so the bad record has to outlast both.
        Replace(Saving("first.json"));

        Assert.Contains("set aside", WarningFor("7"));
        Assert.Equal(["Ada"], NamesOf("7"));
        Assert.Equal(new Vector2(752, 500), Server.Characters.Find("Ada")!.Position);
        // The key names the slot and then the account: the bad record lay in slot 1 of account 7.
        // It is kept exactly as it was.
        Assert.Contains($"/character/1/7\",\"Value\":{{\"Record\":\"{badRecord}\"}}", File.ReadAllText(PathOf("first.json")));
    }

    [Fact]
    public void ASectionComesBackWholeThoughABuildInBetweenKnewLessOfIt()
    {
        Server.AddCharacter("7", "Ada");
        var shelf = Server.Characters.Find("Ada")!.State<Shelf>();
        shelf.Bags.Add(new TPlayerGameBag { items = { new TItem { id = 5, count = 3 } } });
        shelf.Labels[4] = new Label("jam") { Jars = { 1, 2 } };
        // Makes `Dustings` 1; the older class adds one more below, hence the 2 at the end.
        shelf.Dust();
        // JSON has no number for NaN, and the serializer refuses it by default, so the save format
        // has to provide for it.
        Server.State<Weather>().Forecast = ("rain", double.NaN);

        Replace(Saving("world.json"));
        // Same section, but this class knows only `Dustings`. The bags and labels it cannot read
        // have to be carried along and written back.
        Server.Characters.Find("Ada")!.State<OlderShelf>().Dustings++;
        Replace(Saving("world.json"));

        shelf = Server.Characters.Find("Ada")!.State<Shelf>();
        Assert.Equal(3, shelf.Bags.Single().items.Single().count);
        Assert.Equal("jam", shelf.Labels[4].Text);
        Assert.Equal([1, 2], shelf.Labels[4].Jars);
        Assert.Equal(2, shelf.Dustings);
        Assert.Equal(("rain", double.NaN), Server.State<Weather>().Forecast);
    }

    [Fact]
    public void EveryFeaturesSectionHasItsOwnNameAndReadsBackWhatAVeteranAndTheBotsPutThere()
    {
        // The bots and the veteran command fill the states, so that more than empty ones are
        // compared.
        Replace(Saving("world.json") with { HasBots = true });
        Enter("Ada");
        Server.Command("Ada", "//veteran");
        var kinds = typeof(SavedState).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(SavedState)) && !type.IsAbstract);

        foreach (var kind in kinds)
        {
            // A section belongs to the world, an account or a character, and only an owner of that
            // sort can hand it out.
            IEnumerable<object> owners = kind.IsSubclassOf(typeof(WorldState)) ? [Server]
                : kind.IsSubclassOf(typeof(AccountState)) ? Server.Accounts.All : Server.Characters.All;
            foreach (object owner in owners)
            {
                var getter = owner.GetType().GetRuntimeMethods().Single(method => method.Name == "State");
                string json = JsonSerializer.Serialize(getter.MakeGenericMethod(kind).Invoke(owner, null), SaveFormat.Options);
                object? again = JsonSerializer.Deserialize(json, kind, SaveFormat.Options);
                // Compares the two texts, as the states themselves need not define equality.
                Assert.Equal(json, JsonSerializer.Serialize(again, SaveFormat.Options));
            }
        }
    }

    [Fact]
    public void ASectionThatNoLongerFitsItsClassStartsAnewAndIsKept()
    {
        Server.State<Weather>().Forecast = ("hail", 1);
        Replace(Saving("world.json"));

        // The section holds a pair where this class expects a whole number, so it starts at the
        // default 0 instead of failing the load.
        Assert.Equal(0, Server.State<OtherWeather>().Forecast);
        Pass(1);
        // The unreadable value must still be in the file after the server has run on with the new
        // class.
        Assert.Contains("hail", File.ReadAllText(PathOf("world.json")));
    }

    [Fact]
    public void ACharacterThatCannotBeWrittenKeepsItsLastSaveAndStopsNoOther()
    {
        Server.AddCharacter("7", "Ada");
        Pass(1);
        // The null text makes Ada's character impossible to write, after a good save of her has
        // been made.
        Server.Characters.Find("Ada")!.State<Shelf>().Labels[1] = new Label(null!);
        Server.AddCharacter("7", "Bea");
        Pass(2);

        Replace(Saving("world.json"));

        Assert.Equal(["Ada", "Bea"], NamesOf("7"));
        // Exactly one fault, though several saves may fall into the two seconds.
        Assert.StartsWith("Saving character/0/7", Assert.Single(TakeFaults()));
    }

    [Fact]
    public void ADiskThatRefusesIsReportedOnceAndTriedAgain()
    {
        // A directory under the draft's name keeps the server from creating that file, a failure
        // it must be able to get over.
        Directory.CreateDirectory(PathOf("world.json.new"));
        Server.AddCharacter("7", "Ada");
        // Long enough for repeated attempts, of which only one may be logged.
        Pass(7);
        Assert.Single(Logged, line => line.StartsWith("Could not save"));

        Directory.Delete(PathOf("world.json.new"));
        Pass(3);
        Assert.Contains("character/0/7", File.ReadAllText(PathOf("world.json")));
    }

    [Fact]
    public void AnErrorThatNobodyExpectedEndsNoSavingAndThePlayerIsToldOnce()
    {
        // A path with a null character raises an `ArgumentException`, not the `IOException` of an
        // ordinary disk failure.
        Replace(Saving("no\0name.json"));
        var ada = Enter("Ada");
        Pass(5);

        Assert.Single(Logged, line => line.StartsWith("Could not save"));
        Assert.Contains("cannot be saved", Assert.Single(ada.Inbox.OfType<Alert>()).text);
    }

    [Fact]
    public void WithoutTheNewestFileTheOneBeforeItServesAndThatIsSaid()
    {
        // Only Ada is in the older file: Bea comes after the save and is first written on
        // disposal.
        Server.AddCharacter("7", "Ada");
        Pass(1);
        Server.AddCharacter("7", "Bea");
        Server.Dispose();
        File.Delete(PathOf("world.json"));

        Replace(Saving("world.json"));

        Assert.Contains("the save before it", WarningFor("7"));
        Assert.Equal(["Ada"], NamesOf("7"));
    }

    [Fact]
    public void WithLostClansGoesAllThatBelongedToThem()
    {
        Enter("Ada");
        Server.Command("Ada", "//clan 5");
        // The bid makes the castle refer to the clan too, so more than the character is left
        // pointing at nothing.
        Server.With("Ada", player => player.Server.Castles.All[0].Bid(player.Clan!, 10));
        Pass(1);
        Server.Dispose();
        // Both files are cut, or the clans would be recovered from the older one.
        Damage("world.json", "world/clans");
        Damage("world.json.old", "world/clans");

        Replace(Saving("world.json"));
        var ada = Connect("Ada");
        ada.LogIn();
        Pass(1);
        // Readying a siege makes use of the bids, which must not stumble over the clan that is
        // gone.
        Server.Command("Ada", "//siege ready");

        Assert.Equal((0, false), Server.With("Ada", player =>
            (player.Character.Public.clanID, player.Server.ChatRooms.Rooms.Exists(room => room.ClanID > 0))));
        Server.Command("Ada", "//clan 1");
        // Without leftovers of the old membership she can have a clan again.
        Assert.NotNull(Server.With("Ada", player => player.Clan));
    }

    [Fact]
    public void ASecondProgramJoinsTheFirstOnesWorldAndTakesItOver()
    {
        using var first = new SharedServer(Saving("shared.json"));
        using var second = new SharedServer(Saving("shared.json"));
        // The second has no server of its own while the first hosts, and yet gives the same
        // addresses.
        Assert.Equal((first.Addresses, null), (second.Addresses, second.Hosted));
        first.Hosted!.AddCharacter("7", "Ada");

        first.Dispose();

        // Taking over happens in the background, so the test waits for it, up to a limit.
        Assert.True(SpinWait.SpinUntil(() => second.Hosted != null, PracticeServer.WaitLimit));
        Assert.Equal(first.Addresses, second.Hosted!.Addresses);
        Assert.Equal(0, new ScriptedClient(second.Hosted, "7").LogIn().status);
    }

    string PathOf(string file) => Path.Combine(folder.FullName, file);

    ServerOptions Saving(string file) => Options with { SaveFile = PathOf(file) };

    /// <summary>
    /// Connects anew each time and asks for the accounts, with whose answer the warning comes.
    /// </summary>
    string WarningFor(string account) =>
        Connect(account).Request<GetAccounts.Result>(new GetAccounts { snsID = account }).alert_text;

    /// <summary>
    /// Cuts the last nine characters off each line that contains one of the keys and leaves the
    /// others alone. The line stays in its place but is no longer whole; one shorter than nine
    /// characters would throw.
    /// </summary>
    void Damage(string file, params string[] keys) => File.WriteAllLines(
        PathOf(file), File.ReadAllLines(PathOf(file)).Select(line => keys.Any(line.Contains) ? line[..^9] : line));

    sealed record Label(string Text)
    {
        /// <summary>
        /// Without a setter or a constructor parameter, the list comes back only if the loader
        /// fills the existing one.
        /// </summary>
        public List<int> Jars { get; } = [];
    }

    /// <summary>
    /// Gathers the forms a saved member can take: a public field, a list without a setter and a
    /// property with a private one.
    /// </summary>
    sealed class Shelf() : CharacterState("shelf")
    {
        public readonly Dictionary<int, Label> Labels = [];

        public List<TPlayerGameBag> Bags { get; } = [];

        public int Dustings { get; private set; }

        /// <summary>
        /// Throws when read, so a save that touches a computed property fails the test.
        /// </summary>
        public TPlayerGameBag Computed => throw new InvalidOperationException("This is not to be saved.");

        public void Dust() => Dustings++;
    }

    /// <summary>
    /// Shares its section name with `Shelf`, which is what lets it read and rewrite the same saved
    /// section.
    /// </summary>
    sealed class OlderShelf() : CharacterState("shelf")
    {
        public int Dustings { get; set; }
    }

    sealed class Weather() : WorldState("weather")
    {
        public (string Sky, double Warmth) Forecast { get; set; }
    }

    /// <summary>
    /// Has the section and member name of `Weather` but another type, so the saved value cannot
    /// fit.
    /// </summary>
    sealed class OtherWeather() : WorldState("weather")
    {
        public int Forecast { get; set; }
    }
}
