namespace Orvane;

/// <summary>
/// Fills a screen with something to show in <c>look</c>. A screen may have several: "Popup_AlertSample" is drawn as
/// "Popup_Alert", "Popup_AlertLongSample" as "Popup_AlertLong".
/// </summary>
public abstract class Sample<TScreen> : ISample where TScreen : Component
{
    public Type Screen => typeof(TScreen);

    /// <summary>How long the stage plays before the picture is taken.</summary>
    public virtual float Seconds => 0.5f;

    /// <summary>Sets up what the screen reads while it is created, such as the player.</summary>
    public virtual void Prepare() { }

    void ISample.Fill(SceneObject screen) => Fill(screen.Get<TScreen>()!);

    protected abstract void Fill(TScreen screen);
}

/// <summary>A <see cref="Sample{TScreen}"/> of whatever screen.</summary>
public interface ISample
{
    Type Screen { get; }

    float Seconds { get; }

    void Prepare();

    void Fill(SceneObject screen);
}
