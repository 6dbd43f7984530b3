/*
 * Runs down the seconds it is given and has its owner destroy it when they are used up, when the
 * terrain no longer counts the player as dead, or when a packet shows them alive. Initialize has
 * to come first, because it sets the owner that removes the panel.
 */
namespace Orvane;

/// <summary>Counts down while the player lies dead in the arena.</summary>
public sealed class Panel_ArenaRespawnTimer : UIPanel
{
    readonly ClockLabel txtTime = null!;
    Panel_Arena? owner;
    float timer;
    bool isRunning;

    public void Initialize(Panel_Arena panel, float seconds)
    {
        owner = panel;
        // Without seconds there is no clock or sound; the timer stays 0, so the first running
        // frame removes the panel.
        if (seconds <= 0)
            return;
        timer = seconds;
        txtTime.Follow(() => TimeSpan.FromSeconds(timer), static left => ValueGrammar.Print((int)left.TotalSeconds));
        Shell.PlaySE("sfx_ui_dead");
    }

    public void StartRespawnTimer() => isRunning = true;

    public void StopRespawnTimer() => isRunning = false;

    protected override void OnFrame()
    {
        if (!isRunning)
            return;
        timer -= Time.Delta;
        if (timer <= 0 || Scene_Game.Get()?.terrain.isPVPArenaDead != true)
            owner?.HideRespawnTimer();
    }

    [OnPacket]
    void HideOnceAlive(UnitUpdated update)
    {
        if (update.unit is { dead: false } unit && MyPlayerUnitManager.IsMe(unit.id))
            owner?.HideRespawnTimer();
    }
}
