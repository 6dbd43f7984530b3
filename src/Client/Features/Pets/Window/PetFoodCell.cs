namespace Orvane;

/// <summary>Something that a pet eats: how many there are of how many it takes, and the button that feeds it.</summary>
public sealed class PetFoodCell : Component
{
    public readonly Button btnUse = null!;

    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtValue = null!;

    /// <param name="feed">Null for a pet that cannot be fed.</param>
    public void Show(ResourceItem food, int have, int need, Action describe, Action? feed)
    {
        thumb.SetFlag(Thumb.FlagType.BACK_BORDER).RefreshItem(food).SetGray(have < 1 ? 1 : 0).SetOnClick(_ => describe());
        txtName.Text = food.name;
        txtValue.Text = MaterialCell.HaveAndNeed(have, need);
        btnUse.Interactable = feed != null;
        btnUse.Click = feed;
    }
}
