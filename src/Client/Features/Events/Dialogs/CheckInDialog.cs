using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>A table of days in a row, with a tick on those that the player came on. Its content is described in JSON.</summary>
[Unused]
public abstract class CheckInDialog : UIPopup
{
    protected const int FlyingPieces = 2;
    protected const float SecondsPerPiece = 0.08f;

    /// <summary>The ticks are the bits of one number.</summary>
    const int MaxDays = 64;

    protected readonly ObjectPoolManager rows = null!;
    protected JsonObject _data = [];

    protected static string Text(JsonNode? node) => node is JsonValue value ? value.ToString() : "";

    protected static long Number(JsonNode? node) => ValueGrammar.ParseOr(Text(node), 0L);

    /// <param name="fill">Takes the day, from 1.</param>
    protected void ShowDays(int atMost, Action<int, MultiPurposeCell> fill)
    {
        long ticks = Number(_data["dayCheckins"]);
        int count = (int)Math.Clamp(Number(_data["count"]), 0, Math.Min(atMost, MaxDays));
        rows.Show(Enumerable.Range(1, count), (int day, MultiPurposeCell row) =>
        {
            row.Get<Label>("Day")!.Text = EventTexts.Day(day);
            row.Get<SceneObject>("Checked")!.SetActive((ticks >> (day - 1) & 1) == 1);
            fill(day, row);
        });
    }
}
