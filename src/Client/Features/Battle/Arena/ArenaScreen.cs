namespace Orvane;

/// <summary>A screen that the arena's keeper opens. Back leads to the keeper again, the cross out of the arena's screens.</summary>
public abstract class ArenaScreen : UIPopup
{
    /// <summary>Closes it for good.</summary>
    public void OnHide()
    {
        PlayClick();
        Hide();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Scene_Game.Get()?.ShowArenaPopup();
    }
}
