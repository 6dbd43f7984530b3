/*
 * Checks the analytics records that the client sends: how values and fields turn into JSON, when
 * the character is reported, and what happens when a record cannot be built. The constructor puts
 * a RecordingSink in place of the account service, and the tests trigger logs through game code
 * and then read the type and JSON that reached it. xUnit builds the class anew for each case, so
 * the sink starts empty.
 */
using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;
using Orvane.vka;

namespace Orvane.Tests;

public class AnalyticsTests : PlayerTest
{
    readonly RecordingSink sink;

    public AnalyticsTests() => Kivo.Use(sink = new());

    /// <summary>
    /// Doubles keep 15 significant digits: 12.4f widened gives 12.3999996185303. The rows at 1e15
    /// and 1e-4 stand at the edges where exponents begin, and NaN, which JSON lacks, becomes null.
    /// </summary>
    [Theory]
    [InlineData(2d, "2")]
    [InlineData(-0d, "0")]
    [InlineData((double)12.4f, "12.3999996185303")]
    [InlineData(123456789012345d, "123456789012345")]
    [InlineData(1e15, "1E+15")]
    [InlineData(1e-4, "0.0001")]
    [InlineData(-1.5e-5, "-1.5E-05")]
    [InlineData(double.NaN, "null")]
    [InlineData(long.MinValue, "-9223372036854775808")]
    [InlineData(true, "true")]
    [InlineData("a\"\\\n\u0001<한😀", "\"a\\\"\\\\\\n\\u0001<한😀\"")]
    public void ValuesAreWrittenAlikeInEveryCulture(object value, string expected)
    {
        var json = new StringBuilder();
        var before = CultureInfo.CurrentCulture;
        // A writer that followed this culture would give "12,39..." and "~1". It is put back
        // before the assert, so a mismatch cannot leave it set for other tests.
        CultureInfo.CurrentCulture = new("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };

        vka.Utility.ConvertToJson(value, json);

        CultureInfo.CurrentCulture = before;
        Assert.Equal(expected, json.ToString());
    }

    [Fact]
    public void KeysKeepThePlaceOfTheirFirstStoreAndEntriesStayLive()
    {
        // One object is inserted twice and changed last. Both copies must show cnt 3, so the log
        // has to hold the reference and be written only on sending; charid keeps its first place
        // but takes its second value.
        var entry = new InvenarrayItem("7", 1);
        var log = new Char_Dead { _charid = "1" };
        log.insert_invenarray(entry);
        log._posxyz = new(1.5, 2, 0);
        log.insert_invenarray(entry);
        log._charid = "2";
        entry._cnt = 3;

        PlatformManager.Get().SendVKLog(log);

        const string Json =
            """{"charid":"2","invenarray":[{"id":"7","cnt":3},{"id":"7","cnt":3}],"posxyz":{"x":1.5,"y":2,"z":0}}""";
        Assert.Equal([("Char_Dead", Json)], sink.Logs);
    }

    [Fact]
    public void TheCharacterIsReportedAtOnceAndEveryFiveMinutesUntilItIsDropped()
    {
        LoadTables(Table("Items", "<Item ID='5'><Type>RING</Type></Item>"));
        LogIn(record =>
        {
            record.@public!.level = 120;
            record.@public.total_zodiac_level = 21;
            record.gameBag!.items.AddRange(Item(1, 5), Item(2, 5), Item(3, 5));
            record.clothes!.equip_slot = new() { ring1 = Item(3, 5), ring2 = Item(1, 5) };
        });

        Me.StartSendVKLog();
        // A second start must add no report, which Assert.Single checks next.
        Me.StartSendVKLog();

        var log = JsonNode.Parse(Assert.Single(sink.Logs).Json)!.AsObject();
        Assert.Equal("channelid automodetype charexp charid charlevel charlevel2 class combatpower tribe tribe2 itemequip",
            string.Join(' ', log.Select(entry => entry.Key)));
        // Level 120 with 21 zodiac levels is expected as 99, which is 120 - 21.
        Assert.Equal(99, (int)log["charlevel"]!);
        // Item 2 is in the bag but not worn, so it is missing; item 1 comes before item 3 although
        // ring1 holds item 3.
        Assert.Equal(["1:8", "3:9"], log["itemequip"]!.AsArray().Select(item => $"{item!["uid"]}:{item["slotid"]}"));

        // 301 seconds pass the 300 second mark once, giving the second report. The same span after
        // the stop adds none, so the total stays 2; a doubled timer would have made it 3.
        Stage.Play(seconds: 301);
        Me.StopSendVKLog();
        Stage.Play(seconds: 301);
        Assert.Equal(2, sink.Logs.Count);
    }

    /// <summary>
    /// 0 means no quest on that side, and it must yield no entry at all instead of a "0-ON".
    /// </summary>
    [Theory]
    [InlineData(4, 9, "Doing_Quest 4-ON, Start_Quest 9-OFF", "Doing_Quest 4-OFF, Start_Quest 9-ON")]
    [InlineData(4, 0, "Doing_Quest 4-ON", "Doing_Quest 4-OFF")]
    [InlineData(0, 9, "Start_Quest 9-OFF", "Start_Quest 9-ON")]
    public void AChangeOfTheFollowedQuestNamesOnlyQuestsThatExist(int doing, int start, string before, string after)
    {
        Scene_Game.SendQuestStateVKLog("AUTO_QUEST", doing, start);

        var log = JsonNode.Parse(Assert.Single(sink.Logs).Json)!;
        Assert.Equal(before, Options("gameoptionbef"));
        Assert.Equal(after, Options("gameoptionaft"));

        string Options(string key) => string.Join(", ", log[key]!.AsArray().Select(item => $"{item!["type"]} {item["value"]}"));
    }

    [Fact]
    public void ARecordThatCannotBeBuiltIsDropped()
    {
        // Without the private part the report cannot be built. The call must not throw, and only a
        // warning naming Info_User may remain.
        LogIn().gs_tplayer!.@private = null;

        Me.StartSendVKLog();

        Assert.Empty(sink.Logs);
        Assert.Contains(Warnings, warning => warning.Contains("Info_User"));
    }

    sealed class RecordingSink() : LocalAccountService(new Preferences())
    {
        public List<(string Type, string Json)> Logs { get; } = [];

        public override bool SendVKLog(string type, string data)
        {
            Logs.Add((type, data));
            return true;
        }
    }
}
