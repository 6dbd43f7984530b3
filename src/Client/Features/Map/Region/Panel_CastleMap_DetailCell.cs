namespace Orvane;

/// <summary>A row for a place or a person, with buttons to walk and to teleport there. Both refuse a dead player.</summary>
public sealed class Panel_CastleMap_DetailCell : Button
{
    readonly Image icon = null!;
    readonly SceneObject iconHere = null!, objLock = null!;
    readonly Label txtName = null!, txtDesc = null!;
    readonly Button btShowReward = null!, btTravel = null!, btWarp = null!;

    public void SetInfo(string name, string? desc, Sprite? picture, bool isHere = false, bool isLock = false)
    {
        icon.Sprite = picture;
        icon.Enabled = picture != null;
        iconHere.SetActive(isHere);
        objLock.SetActive(isLock);
        txtName.Text = name;
        txtDesc.ShowUnlessEmpty(desc);
    }

    /// <param name="callback">Without one the button is hidden.</param>
    public void SetRewardButton(Action? callback)
    {
        btShowReward.SetActive(callback != null);
        btShowReward.Click = callback;
    }

    public void SetTravelButton(Action callback) => btTravel.Click = () => Go(callback);

    public void SetWarpButton(Action callback) => btWarp.Click = () => Go(callback);

    static void Go(Action callback)
    {
        Shell.PlayClick();
        MapTrips.IfAlive(callback);
    }
}
