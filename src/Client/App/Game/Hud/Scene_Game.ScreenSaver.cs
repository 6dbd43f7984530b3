/*
 * Counts the seconds without input and, once the player's chosen wait is reached, covers the
 * screen, mutes music and effects and lowers the frame rate. UpdateScreenSaver runs every frame:
 * it either counts towards ShowScreenSaver or, while toggleScreenSaver is set, looks for input
 * that calls StopScreenSaver. Sound and frame rate come back by applying the settings again, not
 * from saved values.
 */
namespace Orvane;

// Keeps the machine quiet while nobody plays.
public sealed partial class Scene_Game
{
    const int ScreenSaverFrameRate = 20;
    const float ScreenSaverFadeSeconds = 0.5f;

    readonly Panel_ScreenSaver canvasScreenSaver = null!;

    bool toggleScreenSaver;

    /// <summary>Seconds since the player did anything.</summary>
    float screenSaverTimer;

    /// <summary>The key that has started the saver must not end it.</summary>
    double screenSaverShownAt;

    CanvasGroup ScreenSaverCover => canvasScreenSaver.Get<CanvasGroup>()!;

    public void SetScreenSaverTime(float time)
    {
        if (!toggleScreenSaver)
            screenSaverTimer = time;
    }

    public void ShowScreenSaver()
    {
        toggleScreenSaver = true;
        screenSaverShownAt = Time.Unscaled;
        // A fade-out still running from StopScreenSaver would otherwise complete later and
        // deactivate the cover just shown.
        Tween.StopAll(ScreenSaverCover);
        ScreenSaverCover.Opacity = 1;
        canvasScreenSaver.SetActive(true);
        Stage.Current.TargetFrameRate = ScreenSaverFrameRate;
        AudioController.Current.GetCategory(AudioController.Music)?.Volume = 0;
        AudioController.Current.GetCategory(AudioController.Effects)?.Volume = 0;
        RefreshWeatherAndDayNight();
    }

    public void StopScreenSaver()
    {
        if (!toggleScreenSaver)
            return;
        toggleScreenSaver = false;
        screenSaverTimer = 0;
        RestoreSoundAndFrameRate();
        RefreshCameraVisible();
        ScreenSaverCover.FadeTo(0, ScreenSaverFadeSeconds).OnComplete(() => canvasScreenSaver.SetActive(false));
    }

    static void RestoreSoundAndFrameRate()
    {
        GameSettings.Get().Init();
        GameSettingsWithPlayer.Get().ApplyFrameRate();
    }

    static bool IsPlayerActing()
    {
        foreach (var happened in Input.Current.Events)
        {
            if (happened.Kind is InputKind.KeyDown or InputKind.PointerDown or InputKind.Wheel)
                return true;
        }
        return Input.Current.Axes != Vector2.Zero || TouchManager.IsTouching(withOccupied: true, withOverUI: true);
    }

    void UpdateScreenSaver()
    {
        if (toggleScreenSaver)
        {
            // Strictly later, so with the saver shown at 100.0 a key in that same frame is
            // ignored, and one at 100.05 ends it.
            if (Time.Unscaled > screenSaverShownAt && IsPlayerActing())
                StopScreenSaver();
            return;
        }

        int mode = GameSettingsWithPlayer.Get().screenSaverMode;
        float wait = mode == 0 ? 0 : GameData.PLAYER.SCREEN_SAVER_WAIT_TIME.GetSafe(mode);
        // Mode 0 gives a wait of 0, which holds the timer at 0. With a wait of 60, a timer of
        // 59.98 and a frame of 0.05 make 60.03, and the saver shows.
        screenSaverTimer = wait <= 0 || IsPlayerActing() ? 0 : screenSaverTimer + Time.UnscaledDelta;
        if (wait > 0 && screenSaverTimer >= wait)
            ShowScreenSaver();
    }
}
