namespace Orvane;

/// <summary>
/// Plays effects inside widgets and on two layers over the screens, and works those layers' veils for the animations of results.
/// The bottom layer lies under the screens of <see cref="UIPopup.ORDER.UI_OVER_EFFECT"/>, the top one under those of
/// <see cref="UIPopup.ORDER.UI_OVER_RESULT"/>. It is made when first asked for, and goes with its scene.
/// </summary>
public sealed class UIEffectManager : Component
{
    public enum EffectAlignment { BOTTOM, TOP }

    /// <summary>As a number of frames: until the effect is destroyed.</summary>
    public const int Endless = -1;

    readonly List<UIEffect> playing = [];
    UIEffectLayer bottom = null!, top = null!;

    /// <summary>
    /// Null while the scene has played nothing, and once it goes: for whoever only clears up, as a screen does at its end.
    /// </summary>
    public static UIEffectManager? Existing => Shell.scene.OrNull()?.Get<UIEffectManager>().OrNull();

    /// <summary>A veil keeps the pointer from all that lies under it.</summary>
    public bool IsBlocking => top.IsBlocking || bottom.IsBlocking;

    public static UIEffectManager Get() => Shell.scene!.Object.GetOrAdd<UIEffectManager>();

    /// <summary>Plays on a layer: over the target, or without one at a place measured from the middle of the screen.</summary>
    /// <param name="localScale">Zero for the effect's own size.</param>
    /// <returns>Null if there is no such effect.</returns>
    public UIEffect? PlayEffect(
        string name, SceneObject? target = null, Vector3 localPos_landscape = default, Vector3 localPos_portrait = default,
        Vector2 localScale = default, bool startActive = true, int framesTotal = Endless, string? category = null,
        EffectAlignment alignment = EffectAlignment.BOTTOM)
    {
        if (GameUtility.GetEffectPrefab(name, category)?.Create(Layer(alignment).effects, active: false) is not { } made)
            return null;
        var effect = new UIEffect(name, made, framesTotal)
        {
            Target = target, Pos_Landscape = localPos_landscape, Pos_Portrait = localPos_portrait,
        };
        return Start(effect, localScale == default ? Vector2.One : localScale, startActive);
    }

    /// <summary>Plays inside a widget, and so is scrolled, clipped and hidden with it.</summary>
    public UIEffect? PlayEffectOnUI(
        string name, SceneObject target, Vector3 localPosition, Vector2 localScale, bool startActive = true,
        int framesTotal = Endless, string? category = null) =>
        GameUtility.GetEffectPrefab(name, category)?.Create(target, active: false) is { } made
            ? Start(
                new(name, made, framesTotal) { Pos_Landscape = localPosition, Pos_Portrait = localPosition },
                localScale, startActive)
            : null;

    public UIEffect? PlayEffectOnUI(
        string name, SceneObject target, bool startActive = true, int framesTotal = Endless, string? category = null) =>
        PlayEffectOnUI(name, target, Vector3.Zero, Vector2.One, startActive, framesTotal, category);

    public void DestroyEffect(int id) => DestroyEffect(playing.Find(effect => effect.ID == id));

    public void DestroyEffect(UIEffect? effect)
    {
        if (effect != null && playing.Remove(effect))
            effect.EffectObject?.DestroyNow();
    }

    public void DestroyEffectAll()
    {
        while (playing.Count > 0)
            DestroyEffect(playing[^1]);
    }

    /// <summary>Where a widget is, as a place on the layers.</summary>
    public Vector3 GetTargetPosition(SceneObject? ui_transform) =>
        ui_transform.Exists() ? PlaceIn(top.effects, ui_transform) : default;

    /// <summary>Shows the veil and fades it. A second fade does not stop the first: both end, and both say so.</summary>
    /// <param name="color">Clear for black.</param>
    public void PlayBlocker(
        Color color, float fromAlpha, float toAlpha, float duration, Action? onPlayEnd = null,
        EffectAlignment alignment = EffectAlignment.BOTTOM)
    {
        SetBlocker(true, alignment);
        SetBlockerColor(color == default ? Color.Black : color, alignment);
        SetBlockerAlpha(fromAlpha, alignment);
        Tween.To(fromAlpha, toAlpha, duration, alpha => SetBlockerAlpha(alpha, alignment)).On(this)
            .OnComplete(() => onPlayEnd?.Invoke());
    }

    public void SetBlocker(bool isOn, EffectAlignment alignment = EffectAlignment.BOTTOM)
    {
        Layer(alignment).blocker.SetActive(isOn);
        SetBlockerBlocking(isOn, alignment);
    }

    public void SetBlockerColor(Color color, EffectAlignment alignment = EffectAlignment.BOTTOM) =>
        Layer(alignment).blocker.Color = color;

    public void SetBlockerAlpha(float a, EffectAlignment alignment = EffectAlignment.BOTTOM) =>
        Layer(alignment).blocker.Alpha = Math.Clamp(a, 0, 1);

    public void SetBlockerBlocking(bool isOn, EffectAlignment alignment = EffectAlignment.BOTTOM) =>
        Layer(alignment).blocker.Solid = isOn;

    /// <summary>A click anywhere, or Enter, runs the action.</summary>
    public void SetTrigger(bool isOn, Action? onClick = null, EffectAlignment alignment = EffectAlignment.BOTTOM) =>
        Arm(Layer(alignment).trigger, isOn, onClick);

    public void OnClickTriggerBottom() => Layer(EffectAlignment.BOTTOM).trigger.Click?.Invoke();

    public void OnClickTriggerTop() => Layer(EffectAlignment.TOP).trigger.Click?.Invoke();

    public void SetButton(
        bool isOn, string btnText = "", Action? onClick = null, EffectAlignment alignment = EffectAlignment.BOTTOM) =>
        Arm(Layer(alignment).button, isOn, onClick).Text = btnText;

    internal static Vector3 PlaceIn(SceneObject parent, SceneObject target) =>
        parent.ToLocal(target.HasRect ? target.Rect.World.Center : target.Position2D).WithZ();

    protected override void OnCreated()
    {
        var scene = Shell.scene!;
        bottom = LayerUnder(scene.GetPopupParentOverEffects());
        top = LayerUnder(scene.GetPopupParentOverResult());

        UIEffectLayer LayerUnder(SceneObject screens)
        {
            var layer = Template.Of<UIEffectLayer>().Create<UIEffectLayer>(screens);
            // In a scene with one place for all screens, effects lie over those that are open.
            if (screens != scene.GetPopupParent())
                layer.Object.MoveToFirst();
            layer.Object.LayOutNow();
            return layer;
        }
    }

    protected override void OnLateFrame()
    {
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (playing.GetSafe(i) is { } effect && !effect.Advance(Time.Delta))
                DestroyEffect(effect);
        }
    }

    static Button Arm(Button button, bool isOn, Action? onClick)
    {
        button.SetActive(isOn);
        button.Click = () =>
        {
            Shell.PlayClick();
            onClick?.Invoke();
        };
        return button;
    }

    UIEffect Start(UIEffect effect, Vector2 scale, bool startActive)
    {
        playing.Add(effect);
        effect.LocalScale = scale;
        effect.Place();
        effect.SetActive(startActive);
        return effect;
    }

    UIEffectLayer Layer(EffectAlignment alignment) => alignment == EffectAlignment.TOP ? top : bottom;
}
