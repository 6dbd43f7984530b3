namespace Orvane;

/// <summary>
/// Animates a widget without end: through colours, round and round, or in a pulse. Each animation may have a key, by which any
/// repeater can pause, play and restart all that run under it.
/// </summary>
public sealed class TweenRepeater : Component
{
    public enum TargetType { IMAGE, TEXT, CANVASGROUP }

    public enum SpinDirection { RIGHT, LEFT }

    const float FullTurn = 360;

    /// <summary>The repeater's own object unless another is named.</summary>
    public SceneObject? target;

    /// <summary>What takes the colours; a group takes only their opacity.</summary>
    public TargetType type;

    public bool useColor, useSpin, useScale;
    public string colorKey = "", spinKey = "", scaleKey = "";
    public Ease colorEase = Ease.Linear, spinEase = Ease.Linear, scaleEase = Ease.Linear;

    /// <summary>The seconds of one step from colour to colour, of one turn, and of one way of the pulse.</summary>
    public float colorDelay, spinDelay, scaleDelay;

    public Color[] colors = [];
    public SpinDirection spinDir;
    public float scaleRatio = 1;

    /// <summary>The pulse shrinks again instead of jumping back.</summary>
    public bool scaleUseReturn = true;

    public bool IsShown => Target.ActiveSelf;

    SceneObject Target => target ?? Object;

    Component? Coloured => type switch
    {
        TargetType.TEXT => Target.Get<Label>(),
        TargetType.CANVASGROUP => Target.Get<CanvasGroup>(),
        _ => Target.Get<Image>() ?? Target.Get<Graphic>(),
    };

    public void Initialize()
    {
        Tween.StopAll(this);
        StartColorCycle();
        StartSpin();
        StartPulse();
    }

    public void StartColorCycle()
    {
        if (!useColor || colors.Length == 0 || Coloured is not { } part)
            return;
        var round = Tween.Sequence();
        for (int i = 0; i < colors.Length; i++)
            round.Then(Tween.To(colors[i], colors[(i + 1) % colors.Length], colorDelay, Paint).Eased(colorEase));
        Repeat(round, colorKey);

        void Paint(Color color)
        {
            (part as Graphic)?.Color = color;
            (part as CanvasGroup)?.Opacity = color.A;
        }
    }

    public void StartSpin()
    {
        float degrees = spinDir == SpinDirection.LEFT ? FullTurn : -FullTurn;
        if (useSpin)
            Repeat(Tween.To(0, degrees, spinDelay, angle => Target.LocalRotation = angle).Eased(spinEase), spinKey);
    }

    public void StartPulse()
    {
        if (!useScale)
            return;
        var beat = Tween.Sequence().Then(Scale(1, scaleRatio));
        Repeat(scaleUseReturn ? beat.Then(Scale(scaleRatio, 1)) : beat, scaleKey);

        Tween Scale(float from, float to) =>
            Tween.To(from, to, scaleDelay, scale => Target.LocalScale = new(scale)).Eased(scaleEase);
    }

    public void ShowRestart()
    {
        RestartAll();
        Target.SetActive(true);
    }

    public void Hide()
    {
        PauseAll();
        Target.SetActive(false);
    }

    public void RestartAll() => Each(All(), static tween => tween.Restart());

    public void PauseAll() => Each(All(), static tween => tween.IsPaused = true);

    public void PlayAll() => Each(All(), static tween => tween.IsPaused = false);

    public TweenRepeater RestartTween(string key) => Each(Tween.Of(key), static tween => tween.Restart());

    public TweenRepeater PauseTween(string key) => Each(Tween.Of(key), static tween => tween.IsPaused = true);

    public TweenRepeater PlayTween(string key) => Each(Tween.Of(key), static tween => tween.IsPaused = false);

    protected override void OnFirstActivate() => Initialize();

    protected override void OnDestroyed() => Each(All(), static tween => tween.Stop());

    void Repeat(Tween round, string key) => round.Loop().On(this).Named(key == "" ? this : key);

    /// <summary>Its own animations, and those of others under the same keys.</summary>
    IEnumerable<Tween> All() => new[] { useColor ? colorKey : "", useSpin ? spinKey : "", useScale ? scaleKey : "" }
        .SelectMany(Tween.Of).Union(Tween.Of(this));

    TweenRepeater Each(IEnumerable<Tween> tweens, Action<Tween> act)
    {
        foreach (var tween in tweens)
            act(tween);
        return this;
    }
}
