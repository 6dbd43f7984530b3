namespace Orvane;

/// <summary>Holds the timers that are made at run time. It takes room only while it has one.</summary>
public sealed class Panel_TimerController : Component
{
    public readonly Template castleBattleTimer = null!;

    protected override void OnFrame() => SetActive(Object.Children.Length > 0);
}
