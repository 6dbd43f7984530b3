/*
 * Draws one objective of the tracked hunt from the player's record at the time of the call.
 */
namespace Orvane;

/// <summary>One monster of the tracked hunt.</summary>
public sealed class Panel_HuntCollection_Cell : Widget
{
    readonly Image icon = null!;
    readonly Label txtDesc = null!, txtGauge = null!;
    readonly Gauge gauge = null!;
    readonly SceneObject objComplete = null!;

    public void RefreshCell(ResourceCollection data, ResourceCollection.Objective objective)
    {
        var unit = ResourceUnit.Get(objective.unitID);
        int count = LocalCollections.CountOf(data, objective);
        icon.Sprite = unit?.sprite.Get();
        txtDesc.Text = unit?.name ?? "";
        // The count isn't cut at the goal here, so 7 of 5 reads "7/5".
        txtGauge.Text = $"{count}/{objective.count}";
        gauge.Value = (float)count / Math.Max(objective.count, 1);
        // The collection's state can also settle it, even if this count falls short.
        objComplete.SetActive(count >= objective.count || LocalCollections.StateOf(data) >= ResourceCollection.State.COMPLETED);
    }
}
