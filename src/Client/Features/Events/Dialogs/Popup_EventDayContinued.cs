/*
 * Shows check-in days with rewards read from the JSON data, and on OK plays flying coins or rubies
 * if the reward is one of those.
 */
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>Days in a row, with the item that each brings.</summary>
[Unused]
public sealed class Popup_EventDayContinued : CheckInDialog
{
    readonly Label txtTitle = null!;

    public void Initialize(JsonNode? data)
    {
        _data = data as JsonObject ?? [];
        txtTitle.Text = Text(_data["title"]);
        var rewards = _data["rewards"] as JsonArray ?? [];
        // The reward count caps the days, keeping day - 1 inside the array: a count of 7 with 5
        // rewards gives 5 rows.
        ShowDays(rewards.Count, (day, row) =>
        {
            var reward = rewards[day - 1] as JsonObject ?? [];
            row.Get<Label>("Reward")!.Text = ItemIDs.GetName(Number(reward["ID"]), Number(reward["Count"]));
            row.Get<Image>("Icon")!.Sprite = ItemIDs.GetSprite(Number(reward["ID"]));
        });
    }

    public override void OnOK()
    {
        base.OnOK();
        if (Number(_data["rewardItemID"]) is (ItemIDs.GOLD or ItemIDs.RUBY) and var id)
            Scene_Game.Get()?.PlayFXCoinOrRuby(
                id == ItemIDs.GOLD, Input.Current.MousePosition, null, FlyingPieces, SecondsPerPiece);
    }
}
