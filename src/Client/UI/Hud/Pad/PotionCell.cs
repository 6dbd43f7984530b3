/*
 * Draws one potion of the list and hands clicks back to the PotionButton that passed itself to
 * Show, which must therefore come first. While the list is open, each Refresh of that button
 * refreshes the cells too.
 */
namespace Orvane;

/// <summary>A line in the list of a <see cref="PotionButton"/>: choose the potion, or switch its automatic use.</summary>
public sealed class PotionCell : Component
{
    public readonly Toggle btnSet = null!;

    readonly Button button = null!;
    readonly Thumb thumb = null!;
    readonly Label text = null!, txtName = null!;

    PotionButton owner = null!;

    public ResourceItem Potion { get; private set; } = null!;

    public void Show(PotionButton list, ResourceItem potion)
    {
        owner = list;
        Potion = potion;
        thumb.SetFlag(Thumb.FlagType.NONE).RefreshItem(potion);
        txtName.Text = potion.name;
        Refresh();
    }

    public void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        PotionButton.WriteCount(text, Potion);
        button.Chosen = Potion.id == player.potion_1 || Potion.id == player.potion_2;
        // Set silently, so that drawing the state does not count as a switch by the player.
        btnSet.SetSilently(player.IsAutoPotion(Potion));
    }

    void OnChoose() => owner.Choose(Potion);

    void OnSwitch(bool isOn) => owner.ToggleAutomaticUse(Potion);
}
