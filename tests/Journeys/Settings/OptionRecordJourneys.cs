/*
 * Checks the record of changed options that the settings window sends when it closes.
 * RecordingSink replaces the account service and collects these records, so the test can count
 * them and read the values before and after.
 */
using System.Text.Json.Nodes;

namespace Orvane.Tests;

public sealed class OptionRecordJourneys() : SettingsJourney(isSaved: false)
{
    [Fact]
    public void OnlyAVisitThatChangedSomethingIsRecorded()
    {
        var sink = new RecordingSink();
        Kivo.Use(sink);
        EnterWorld();
        sink.Records.Clear();
        OpenSettings("Game");
        Click("Slow");
        // Fast was the starting value, so the visit ends without a difference and must leave no
        // record.
        Click("Fast");
        Click("Done");
        Assert.Empty(sink.Records);

        OpenSettings("Game");
        Click("Slow");
        Shell.GetPopup<Popup_Settings>()!.SetVKLog("UNKNOWN", 0);
        Press(Key.Escape);
        var record = JsonNode.Parse(Assert.Single(sink.Records))!;
        Assert.Equal(("Fast", "Slow"), (ValueOf("gameoptionbef", "FRAME_RATE"), ValueOf("gameoptionaft", "FRAME_RATE")));
        // Options that were not touched are listed as well, with their values as readable text.
        Assert.Equal(("40%", "At once"), (ValueOf("gameoptionaft", "BGM"), ValueOf("gameoptionaft", "AUTO_COUNTER")));
        Assert.Equal(("On", ""), (ValueOf("gameoptionaft", "SHOW_NAME"), ValueOf("gameoptionaft", "UNKNOWN")));

        // Single also demands that a key is listed exactly once.
        string? ValueOf(string list, string key) =>
            (string?)record[list]!.AsArray().Single(option => (string?)option!["type"] == key)!["value"];
    }

    sealed class RecordingSink() : LocalAccountService(new Preferences())
    {
        public List<string> Records { get; } = [];

        public override bool SendVKLog(string type, string data)
        {
            // Other kinds of record are dropped but still reported as sent.
            if (type == "Char_GameOptionChange")
                Records.Add(data);
            return true;
        }
    }
}
