using System.Collections;

namespace Orvane;

// Fading the world to black and back, and changing the map in the dark.
public sealed partial class Terrain2D
{
    const float FadeSeconds = 0.6f, TransitionSeconds = 0.3f;

    Routine? _coTransition;
    bool isChangingMap;

    /// <summary>Covers the world in black. Left unset, one is made that lies just below the screens.</summary>
    public Image imgTransition { get => field.Exists() ? field : field = CreateCurtain(); set; }

    /// <summary>False until the first map stands, and while the next one is on its way.</summary>
    public bool Loaded { get; private set; }

    /// <summary>False while the player's unit may still stand where it stood on the last map, and must touch nothing.</summary>
    public bool isfixedObjPosition { get; private set; }

    /// <summary>A change of map that is under way keeps the screen, and the callback only waits its time.</summary>
    public void FadeOut(Action? onComplete) => Fade(Darken(FadeSeconds), onComplete);

    /// <inheritdoc cref="FadeOut"/>
    public void FadeIn(Action? onComplete) => Fade(Brighten(FadeSeconds), onComplete);

    /// <summary>
    /// A map that cannot be loaded is reported to the player, who is led back to the login; no callback runs then.
    /// </summary>
    /// <param name="onComplete">Runs in the dark, once the map stands.</param>
    /// <param name="onFadeComplete">Runs when the map is in full view.</param>
    public void FadeOutAndLoad(TField? tfield, Action? onComplete, Action? onFadeComplete)
    {
        Loaded = false;
        isfixedObjPosition = false;
        isChangingMap = true;
        _coTransition?.Stop();
        _coTransition = StartRoutine(ChangeMap(tfield, onComplete, onFadeComplete));
    }

    void Fade(IEnumerator fade, Action? onComplete)
    {
        if (isChangingMap)
        {
            After(FadeSeconds, () => onComplete?.Invoke());
            return;
        }

        _coTransition?.Stop();
        _coTransition = StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return fade;
            onComplete?.Invoke();
        }
    }

    IEnumerator ChangeMap(TField? tfield, Action? onComplete, Action? onFadeComplete)
    {
        yield return Darken(TransitionSeconds);
        if (tfield != null && !TryEnter(tfield))
        {
            isChangingMap = false;
            yield break;
        }
        LowMemoryHandler.Cleanup();
        yield return Wait.Frame;

        Loaded = true;
        Guarded.Run(() => onComplete?.Invoke(), "Entering the field failed");

        // The callback may have sent the player on, and then the next change has the screen.
        if (!Loaded)
            yield break;
        Shell.PlayMusic(resMap?.music);
        isfixedObjPosition = true;
        // A frame later the last map's objects are gone.
        After(0, LowMemoryHandler.GiveBack);
        yield return Brighten(TransitionSeconds);
        isChangingMap = false;
        onFadeComplete?.Invoke();
    }

    bool TryEnter(TField tfield)
    {
        try
        {
            Load(ResourceMap.Get(tfield.map_data_id) ?? throw new DataException("No table lists it."));
            HandleTField(tfield);
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Map {tfield.map_data_id} could not be loaded", error);
            Shell.HideLoading();
            Shell.ShowLastWord("Alert_Map_Unreadable".L(), MyGameManager.ResetToLogin);
            return false;
        }
    }

    /// <summary>From as dark as it is. Without a map there is nothing to fade from.</summary>
    IEnumerator Darken(float seconds)
    {
        float from = resMap == null ? 1 : imgTransition.Object.ActiveSelf ? imgTransition.Alpha : 0;
        imgTransition.Color = Color.Black;
        imgTransition.SetActive(true);
        TweenCurtain(from, 1, seconds);
        yield return resMap == null ? Wait.Frame : Wait.Seconds(seconds);
        imgTransition.Alpha = 1;
    }

    IEnumerator Brighten(float seconds)
    {
        TweenCurtain(imgTransition.Alpha, 0, seconds);
        yield return Wait.Seconds(seconds);
        imgTransition.SetActive(false);
    }

    void TweenCurtain(float from, float to, float seconds)
    {
        var curtain = imgTransition;
        Tween.StopAll(curtain);
        curtain.Alpha = from;
        Tween.To(from, to, seconds, alpha => curtain.Alpha = alpha).Eased(Ease.Linear).On(curtain);
    }

    Image CreateCurtain()
    {
        var canvas = new SceneObject("Transition", Object).Add(new Canvas { Order = ViewOrder.Transition });
        return Template.Of("<Image />").Create<Image>(canvas.Object, active: false);
    }
}
