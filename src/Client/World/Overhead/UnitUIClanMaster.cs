namespace Orvane;

/// <summary>The display of a clan's master in a castle siege: a crown stands over the clan's name.</summary>
public sealed class UnitUIClanMaster : UnitUI
{
    readonly SceneObject clanMasterIcon = null!;

    public override bool IsAblePools() => false;

    public override void SetClanNameActive(bool active)
    {
        clanMasterIcon.SetActive(active);
        base.SetClanNameActive(active);
    }
}
