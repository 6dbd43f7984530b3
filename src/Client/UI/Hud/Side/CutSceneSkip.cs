/*
 * Shows a skip button during a cut scene, or animated dots once skipping is under way. Refresh
 * picks at most one of them from the room's state and Scene_Game.skipCutScene. A click or the back
 * key goes through OnSkip to the scene.
 */
namespace Orvane;

/// <summary>A cut scene's skip button, and the wait that follows. It lies outside the HUD, which is hidden then.</summary>
public sealed class CutSceneSkip : Component
{
    const float GrowSeconds = 2, FadeSeconds = 2, FadedOpacity = 0.5f;

    static readonly string[] Dots = [".", "..", "..."];

    readonly Button btSkipCutScene = null!;
    readonly SceneObject waitSkipCutScene = null!;
    readonly Label txtWaitSkipCutSceneDoing = null!;

    public void Refresh()
    {
        var room = Room.Get();
        bool isRunning = room is { IsInstantMode: true, troom.runningCutScene: true } && !Shell.isLoading;
        bool skipsByItself = MyPlayer.Get()?.SkipsCutScenes == true;
        // The room cannot be null where it is read, since isRunning is true only if the pattern
        // matched.
        Show(isRunning && room!.troom.can_skip_cut_scene && !skipsByItself && !Scene_Game.skipCutScene,
            isRunning && Scene_Game.skipCutScene);
    }

    /// <summary>The back key presses the button while it shows.</summary>
    public bool SkipOnBack()
    {
        if (!btSkipCutScene.IsUsable)
            return false;
        OnSkip();
        return true;
    }

    internal void Show(bool canSkip, bool isWaiting)
    {
        btSkipCutScene.SetActive(canSkip);
        waitSkipCutScene.SetActive(isWaiting);
    }

    protected override void OnFrame()
    {
        if (!waitSkipCutScene.ActiveSelf)
            return;
        float seconds = (float)(Time.Unscaled % (GrowSeconds + FadeSeconds));
        // Dots grow for 2 seconds, then fade for 2. At 1.5 seconds, 1.5 / 2 * 3 is 2.25, so index
        // 2 shows three dots. Later Min holds that index, and at 3 seconds the alpha is 0.75.
        txtWaitSkipCutSceneDoing.Text = Dots[Math.Min((int)(seconds / GrowSeconds * Dots.Length), Dots.Length - 1)];
        txtWaitSkipCutSceneDoing.Alpha = float.Lerp(1, FadedOpacity, Math.Max(seconds - GrowSeconds, 0) / FadeSeconds);
    }

    void OnSkip() => Scene_Game.Get()?.OnSkipCutScene();
}
