/*
 * Checks the // commands in two ways: as a CheatCommand sent by a client, whose answer comes back
 * as a Toast or an Alert, and through Server.Command, which returns the answer as text and throws
 * a CommandException on a refusal. Effects are then read from the character's record, from what
 * another client sees, or from the world's clock. Where a command has to reach a client first,
 * Server.Settle comes before the check.
 */
using System.Text;
using System.Xml.Linq;

namespace Orvane.Tests;

public sealed class CommandTests : ServerTest
{
    /// <summary>
    /// A line that cannot be read gets the usage text, and one that can be read but not obeyed gets
    /// the reason. So 99999999999, which is too large for an int, is answered like "ten", while 0
    /// is a number and fails on the range from 1 to 99.
    /// </summary>
    [Theory]
    [InlineData("//", "no such command")]
    [InlineData("", "no such command")]
    [InlineData("//level", "//level LEVEL")]
    [InlineData("//level ten", "//level LEVEL")]
    [InlineData("//level 99999999999", "//level LEVEL")]
    [InlineData("//level 3 4", "//level LEVEL")]
    [InlineData("//level 0", "from 1 to 99")]
    [InlineData("//job 7", "warrior")]
    [InlineData("//go nowhere", "no such map")]
    [InlineData("//go 1002 0 0", "Nobody can stand there")]
    [InlineData("//go old barrow 0 0", "Nobody can stand there")]
    [InlineData("//visit Nobody", "No character")]
    [InlineData("//clock -5m", "cannot go there")]
    [InlineData("//clock 1e300d", "cannot go there")]
    [InlineData("//clock soon", "cannot go there")]
    public void ARefusalSaysWhyAndChangesNothing(string line, string reason)
    {
        var ada = Enter("Ada");
        var record = Server.Characters.Find("Ada")!.Record;
        // The record is compared as encoded bytes because the same object is encoded again
        // afterwards; holding on to the object alone would show no difference.
        byte[] before = WireCodec.Encode(record);
        double now = Server.Now;

        ada.Send(new CheatCommand { command = line });

        Assert.Contains(reason, ada.Take<Toast>().text);
        Assert.Equal(before, WireCodec.Encode(record));
        Assert.Equal(now, Server.Now);
    }

    [Fact]
    public void HelpNamesEveryCommandAndTheClientsOwnGetNoAnswer()
    {
        var ada = Enter("Ada");
        // An answer to this line would either stand before the help among the Alerts, which are
        // taken oldest first, or be left over as a Toast, so both checks below would notice it.
        ada.Send(new CheatCommand { command = "//daynight 18" });
        ada.Send(new CheatCommand { command = "//help" });
        ada.Send(new CheatCommand { command = "//help job" });

        Assert.Contains("//veteran", ada.Take<Alert>().text);
        Assert.Contains("//job novice|warrior|thief|magician|shaman [GRADE]", ada.Take<Alert>().text);
        Assert.Empty(ada.Inbox.OfType<Toast>());
    }

    [Fact]
    public void OthersSeeANewLevelAndTheOwnerIsToldOfItsJob()
    {
        var ada = Enter("Ada");
        var bea = Enter("Bea");

        // The capitals are deliberate test input: neither the command nor the job's name depends
        // on them.
        Server.Command("Ada", "//JOB Shaman");
        Assert.Equal(Job.SHAMAN, ada.Take<PlayerUpdated>().player!.@public!.job);
        Server.Command("Ada", "//level 20");
        Server.Settle();

        Assert.Equal(20, bea.Units[ada.Me!.id].level);
        Assert.True(bea.Units[ada.Me.id].maxHP > ada.Me.maxHP);
    }

    [Theory]
    [InlineData("warrior", Job.WARRIOR)]
    [InlineData("magician", Job.MAGICIAN)]
    public void AVeteranWearsGearOfItsJob(string name, int job)
    {
        Enter("Ada");
        Server.Command("Ada", $"//veteran {name}");

        Server.With("Ada", player =>
        {
            var worn = player.Character.Worn.Select(item => item.GetData()!).ToList();
            // Single also demands that exactly one weapon is worn. The weapon must be of the very
            // job, while the other pieces need only match it by Job.IsMatchingJob.
            Assert.Equal(job, worn.Single(ItemRule.IsWeapon).job);
            Assert.Contains(worn, ItemRule.IsHat);
            Assert.All(worn, kind => Assert.True(Job.IsMatchingJob(job, kind.job)));
        });
    }

    [Theory]
    [InlineData("barrow")]
    [InlineData("the old barrow")]
    [InlineData("고분")]
    public void TravelIgnoresTheLevelThatAMapAsksForAndKnowsItsNameInEnglishToo(string name)
    {
        // Enter is not used here because the language has to be set between connecting and logging
        // in. With a Korean client, two of the names are still English, and one of those is only a
        // part of the full name.
        Server.AddCharacter("Ada", "Ada");
        var ada = Connect("Ada");
        ada.Language = "Korean";
        ada.LogIn();
        Enter("Bea");

        Server.Command("Ada", $"//go {name}");
        Server.Command("Bea", "//visit ada");

        Assert.Equal((Barrow, Barrow), (Server.MapOf("Ada"), Server.MapOf("Bea")));
    }

    [Theory]
    [InlineData("+90m", "Wednesday, 2030-01-16 13:30")]
    [InlineData("9:15", "Thursday, 2030-01-17 09:15")]
    [InlineData("day", "Thursday, 2030-01-17 00:00")]
    [InlineData("week", "Sunday, 2030-01-20 00:00")]
    [InlineData("wednesday", "Wednesday, 2030-01-23 00:00")]
    [InlineData("month", "Friday, 2030-02-01 00:00")]
    public void TheClockLeapsForwardAndTellsTheClient(string to, string expected)
    {
        var ada = Enter("Ada");
        // AdvanceClock takes a distance in seconds, hence the subtraction. The start is a
        // Wednesday, one second past noon: 9:15 is over for that day and leads to the 17th, and
        // "wednesday" means the one a week later, the 23rd.
        Server.AdvanceClock(Calendar.ToSeconds(new DateTime(2030, 1, 16, 12, 0, 1)) - Server.Now);

        Assert.Contains(expected, Server.Command("Ada", $"//clock {to}"));
        Server.Settle();
        Assert.Equal(Server.Now, ada.Inbox.OfType<Ping>().Last().time);
    }

    [Fact]
    public void TheClockFindsTheNextSeasonInTheTables()
    {
        // One table is swapped and the rest are read as packaged, so the world is otherwise the
        // usual one.
        var data = new WorldData((pack, file) => file == "ArenaSeasons.xml" ? Seasons() : WorldData.ReadPackaged(pack, file));
        Replace(Options with { Data = data });
        Enter("Ada");

        Assert.Contains("2034-03-05 06:00", Server.Command("Ada", "//clock season"));
        // The table holds a single season and the clock already stands at its start, so there is
        // no next one to go to.
        Assert.Throws<CommandException>(() => Server.Command("Ada", "//clock season"));

        static byte[] Seasons()
        {
            var table = XElement.Load(new MemoryStream(WorldData.ReadPackaged(Pack.Commons, "ArenaSeasons.xml")!));
            // Keeping one entry and moving its start to 2034-03-05 06:00:00 makes the answer
            // independent of the dates in the packaged table. The entry's other values stay as
            // they are.
            table.ReplaceNodes(table.Elements().First());
            table.Elements().Single().SetElementValue("StartDateTime", "20340305060000");
            return Encoding.UTF8.GetBytes(table.ToString());
        }
    }
}
