namespace Orvane;

/// <summary>The equipment or the costumes in the player's bags, by kind, with a last tab that the window fills itself.</summary>
public sealed class ProfileBag : Panel_Items_Bag_Simple
{
    readonly SceneObject listArea = null!, foot = null!;

    public void ShowList(bool isShown)
    {
        listArea.SetActive(isShown);
        foot.SetActive(isShown);
    }
}
