namespace Orvane;

/// <summary>
/// An effect that plays over the screens. The handle may be kept: once the effect is gone it does nothing and reads as empty.
/// </summary>
public sealed class UIEffect
{
    const float FramesPerSecond = 60, HurrySpeed = 200;

    readonly SceneObject go;
    float secondsLeft;

    internal UIEffect(string name, SceneObject made, int frames)
    {
        Name = name;
        go = made;
        CurrentFrame = frames;
        secondsLeft = frames / FramesPerSecond;
    }

    public int ID => go.Id;

    public string Name { get; }

    /// <summary>The frames that it was given; below 0 it stays until it is destroyed.</summary>
    public int CurrentFrame { get; }

    public SceneObject? EffectObject => go.OrNull();

    /// <summary>An object is its own placement.</summary>
    public SceneObject? EffectTransform => EffectObject;

    public Vector3 Pos_Landscape { get; set; }

    public Vector3 Pos_Portrait { get; set; }

    public Vector2 LocalScale { get => EffectObject?.LocalScale ?? default; set => EffectObject?.LocalScale = value; }

    public bool ActiveSelf => EffectObject is { ActiveSelf: true };

    /// <summary>What it follows, for as long as that exists.</summary>
    internal SceneObject? Target { get; init; }

    public void SetActive(bool active) => EffectObject?.SetActive(active);

    public T? Get<T>(string name) where T : class => EffectObject?.Get<T>(name);

    /// <summary>Brings what is still under way to its end. What loops goes on.</summary>
    public void Hurry()
    {
        foreach (var cue in EffectObject?.GetAllInChildren<EffectCue>() ?? [])
            Tween.StopAll(cue, complete: true);
        foreach (var sheet in EffectObject?.GetAllInChildren<SheetEffect>().Where(sheet => !sheet.Looping) ?? [])
            sheet.delay /= HurrySpeed;
    }

    /// <returns>Whether it lives on.</returns>
    internal bool Advance(float seconds)
    {
        if (!go.Exists() || (CurrentFrame >= 0 && secondsLeft <= 0))
            return false;
        secondsLeft -= seconds;
        Place();
        return true;
    }

    internal void Place() => go.LocalPosition = Target.Exists() ? UIEffectManager.PlaceIn(go.Parent!, Target)
        : SuperLayoutElement.landscape ? Pos_Landscape
        : Pos_Portrait;
}
