namespace Orvane;

/// <summary>The red rim of the screen while the player is close to death.</summary>
public sealed class Panel_WarningHP : Component
{
    readonly TweenRepeater eff = null!;

    public static Panel_WarningHP? Get() => Scene_Game.FindPanel<Panel_WarningHP>();

    protected override void OnActivate() => eff.ShowRestart();
}
