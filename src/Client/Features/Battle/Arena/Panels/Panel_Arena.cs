/*
 * Puts a respawn countdown and a kill notice on the HUD, both as children of this panel. Showing
 * either one first removes the one before it, so the two fields hold the latest of each. The
 * countdown removes itself by calling HideRespawnTimer here, which also clears the reference that
 * StartRespawnTimer and StopRespawnTimer act on.
 */
namespace Orvane;

/// <summary>The arena's part of the HUD: the notice of a kill, and the countdown until the player gets up again.</summary>
public sealed class Panel_Arena : EventBehaviour
{
    const int KillFrames = 120, KillHeight = 150;

    readonly Template respawnTimer = null!;
    UIEffect? killEffect;

    public Panel_ArenaRespawnTimer? arenaRespawnTimer { get; private set; }

    public static Panel_Arena? Get() => Scene_Game.FindPanel<Panel_Arena>();

    public void ShowRespawnTimer(int seconds)
    {
        HideRespawnTimer();
        arenaRespawnTimer = respawnTimer.Create<Panel_ArenaRespawnTimer>(Object);
        arenaRespawnTimer.Initialize(this, seconds);
        StartRespawnTimer();
    }

    public void HideRespawnTimer()
    {
        arenaRespawnTimer.OrNull()?.Object.Destroy();
        arenaRespawnTimer = null;
    }

    public void StartRespawnTimer() => arenaRespawnTimer?.StartRespawnTimer();

    public void StopRespawnTimer() => arenaRespawnTimer?.StopRespawnTimer();

    public void ShowKillEffect(string firstLine, string secondLine)
    {
        CloseKillEffect();
        killEffect = UIEffectManager.Get().PlayEffectOnUI(
            "Endless_Player_Kill", Object, new Vector3(0, KillHeight, 0), Vector2.One, framesTotal: KillFrames);
        // Each step tolerates null, so when no effect could be played, or it lacks one of the
        // labels, the rest of the call still goes through.
        killEffect?.EffectObject?.MoveToFirst();
        killEffect?.Get<Label>("Text")?.Text = firstLine;
        killEffect?.Get<Label>("Text_Kill")?.Text = secondLine;
    }

    public void CloseKillEffect()
    {
        UIEffectManager.Existing?.DestroyEffect(killEffect);
        killEffect = null;
    }
}
