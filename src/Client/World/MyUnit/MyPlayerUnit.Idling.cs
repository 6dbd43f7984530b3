/*
 * Runs the timers that need no input from the player. StartIdling reads the time until sleep and
 * starts the routine that counts played seconds, while OnFrame drives UpdateSleep and
 * UpdateFootStep. Each of these two has its own timer, and ResetSleep clears the one for dozing
 * off.
 */
using System.Collections;

namespace Orvane;

// What goes on by the way: footsteps, dozing off, and the count of the time played.
public sealed partial class MyPlayerUnit
{
    const float UsualSleepSeconds = 120, FootstepSeconds = 0.3f, DarkSeconds = 0.5f;
    const string FootstepSound = "fx_footstep";

    static readonly string SleepEmotion = $"action_{ActionType.Sleep}";

    float _sleepTime, _sleepTimer, _footstepDt;

    public void ResetSleep() => _sleepTimer = 0;

    /// <summary>Asks the server for a night's rest, and shows what came of it in the dark.</summary>
    public void DoSleep() => this.Ask(new SleepUnit(), _ =>
    {
        // The steps are chained: fade out, half a second of dark, then the popup, which is handed
        // the callback that brings the light back.
        if (_scene.OrNull()?.terrain is { } terrain)
            terrain.FadeOut(() => After(DarkSeconds,
                () => Shell.ShowPopup<Popup_SleepResult>().Initialize(() => terrain.FadeIn(null))));
    }, AskOptions.ShowSuccess);

    void StartIdling()
    {
        _sleepTime = GameData.Get().GetScalar("SleepTime", UsualSleepSeconds);
        StartRoutine(UpdateSecond());
    }

    void UpdateSleep()
    {
        // Returning here only pauses the timer. Time already gathered stays until ResetSleep is
        // called.
        if (Room.Get() is not { IsInstantMode: false } || gs_state != 0 || gs_tunit is not { dead: false })
            return;
        _sleepTimer += Time.UnscaledDelta;
        if (_sleepTimer < _sleepTime)
            return;
        ResetSleep();
        SayEmotionAction(SleepEmotion, useSound: true);
    }

    void UpdateFootStep()
    {
        if (gs_tunit is not { dead: false } record || !HasState(UnitState.RUNNING) || _velocity == Vector2.Zero)
        {
            // The first step of a run sounds at once.
            _footstepDt = FootstepSeconds;
            return;
        }

        _footstepDt += Time.Delta;
        if (_footstepDt < FootstepSeconds)
            return;
        // Zeroing drops the overshoot, so a step at 0.31 seconds also starts the next wait from 0.
        _footstepDt = 0;
        Shell.PlaySE(record.pet2.GetData()?.petStepSound ?? FootstepSound, Object);
    }

    static IEnumerator UpdateSecond()
    {
        // Filtered once, so the loop does not search all achievements every second.
        var counted = ResourceManager.Get().allAchievements
            .Where(static one => one.ContainsTag(ResourceTag.CONNECTING_TIME)).ToArray();
        var second = Wait.Seconds(1);
        // The loop has no end of its own and stops only with its routine. It waits first, so
        // nothing is counted for the first moment.
        while (true)
        {
            yield return second;
            foreach (var achievement in counted)
                MyPlayer.Get()?.IncreaseAchievement(achievement.id, 1, 0, 0, 0);
        }
    }
}
