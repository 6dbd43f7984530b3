/*
 * Shows check-in days through the base class's ShowDays, building string keys from the day number:
 * day 3 reads DayReward_3.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>Days in a row, whose rewards and pictures the string table names.</summary>
[Unused]
public sealed class Popup_DayContinued : CheckInDialog
{
    public void Initialize(JsonNode? data)
    {
        _data = data as JsonObject ?? [];
        // No limit of its own, so the row count comes from the data, within the base class's
        // maximum.
        ShowDays(int.MaxValue, static (day, row) =>
        {
            row.Get<Label>("Reward")!.Text = $"DayReward_{day}".L();
            row.Get<Label>("VIPReward")!.Text = $"VIPDayReward_{day}".L();
            row.Get<Image>("Icon")!.Sprite = Utility.LoadResource<Sprite>($"DayRewardIcon_{day}".L());
        });
    }

    public override void OnOK()
    {
        base.OnOK();
        if (Text(_data["rewardAlert"]) != "")
            Scene_Game.Get()?.PlayFXRuby(Input.Current.MousePosition, null, FlyingPieces, SecondsPerPiece);
    }
}
