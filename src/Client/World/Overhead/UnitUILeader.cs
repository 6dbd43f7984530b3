namespace Orvane;

/// <summary>The display of a nation's leader in a zodiac battle.</summary>
public sealed class UnitUILeader : UnitUI
{
    readonly SceneObject leaderIcon = null!;

    public override bool IsAblePools() => false;

    protected override void OnActivate() => leaderIcon.SetActive(true);
}
