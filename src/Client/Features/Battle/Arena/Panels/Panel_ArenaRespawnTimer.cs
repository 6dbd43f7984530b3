namespace Orvane;

/// <summary>Counts down while the player lies dead in the arena.</summary>
public sealed class Panel_ArenaRespawnTimer : UIPanel
{
    readonly Label? txtTime = null;
    Panel_Arena? owner;
    float timer;
    bool isRunning;
    int shownSeconds;

    public void Initialize(Panel_Arena panel, float seconds)
    {
        owner = panel;
        if (seconds <= 0)
            return;
        timer = seconds;
        DrawTime();
        Shell.PlaySE("sfx_ui_dead");
    }

    public void StartRespawnTimer() => isRunning = true;

    public void StopRespawnTimer() => isRunning = false;

    protected override void OnFrame()
    {
        if (!isRunning)
            return;
        timer -= Time.Delta;
        if ((int)timer != shownSeconds)
            DrawTime();
        if (timer <= 0 || Scene_Game.Get()?.terrain.isPVPArenaDead != true)
            owner?.HideRespawnTimer();
    }

    [OnPacket]
    void HideOnceAlive(UnitUpdated update)
    {
        if (update.unit is { dead: false } unit && MyPlayerUnitManager.IsMe(unit.id))
            owner?.HideRespawnTimer();
    }

    void DrawTime()
    {
        shownSeconds = (int)timer;
        txtTime?.Text = ValueGrammar.Print(Math.Max(0, shownSeconds));
    }
}
