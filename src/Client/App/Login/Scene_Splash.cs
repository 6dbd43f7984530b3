/*
 * OnFrame drives the whole sequence: it advances the clock, fades the logo, and at the end or on a
 * skip moves to the developer's logo or loads the login scene. The current step is read from
 * whether developerLogo is active, so Show has to switch the images and reset the clock together.
 */
namespace Orvane;

/// <summary>The first scene: it counts the launch and shows the publisher's logo, then the developer's.</summary>
public sealed class Scene_Splash : Component
{
    const float PublisherSeconds = 1.8f, DeveloperSeconds = 2.5f;
    const float SkippableAfter = 1;
    const float FadeSeconds = 0.35f;

    readonly Image movie = null!;
    readonly Image developerLogo = null!;
    /// <summary>
    /// Seconds since the current logo appeared, not since the scene began.
    /// </summary>
    float _dt;

    bool ShowsDeveloper => developerLogo.Object.ActiveSelf;

    public void StartVarkelLogo() => Show(movie);

    public void StartTidewickLogo() => Show(developerLogo);

    protected override void OnCreated() => GameSettings.ApplyOrientation();

    protected override void OnFirstActivate()
    {
        AudioController.Current.StopAll();
        Preferences.Current.Set(Constants.Key.LAUNCHED, Preferences.Current.GetInt(Constants.Key.LAUNCHED) + 1);
        Preferences.Current.Save();
        StartVarkelLogo();
    }

    protected override void OnFrame()
    {
        _dt += Time.Delta;
        float left = (ShowsDeveloper ? DeveloperSeconds : PublisherSeconds) - _dt;
        // The nearer end of the showing sets the fade: at 1.7 of 1.8 seconds, 0.1 is left and
        // alpha is 0.1 / 0.35, about 0.29.
        movie.Alpha = developerLogo.Alpha = Math.Clamp(Math.Min(_dt, left) / FadeSeconds, 0, 1);
        // While the login scene loads, time is already up, and without the IsLoading check each
        // frame would ask for it again. Input is not looked at during the first second, so
        // TakePress takes no early key.
        if (Object.Stage.Scenes.IsLoading || (left >= 0 && !(_dt > SkippableAfter && IsSkipped())))
            return;

        if (ShowsDeveloper)
            Object.Stage.Scenes.Load(Scene_Base.LoginScene);
        else
            StartTidewickLogo();
    }

    static bool IsSkipped()
    {
        var input = Input.Current;
        foreach (var touch in input.Touches)
        {
            // A finger still held from the first logo does not skip the second; it takes a new
            // touch.
            if (touch.Phase == TouchPhase.Began)
                return true;
        }
        return input.TakePress(Key.Enter) || input.TakePress(Key.Space) || input.TakePress(Key.Escape);
    }

    void Show(Image logo)
    {
        _dt = 0;
        logo.Alpha = 0;
        movie.SetActive(logo == movie);
        developerLogo.SetActive(logo == developerLogo);
    }
}
