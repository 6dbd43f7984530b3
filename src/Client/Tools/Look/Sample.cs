using ProtoBuf;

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

    /// <summary>Sets up what the screen reads while it is created, such as the player and the server's answers.</summary>
    public virtual void Prepare() { }

    void ISample.Fill(SceneObject screen) => Fill(screen.Get<TScreen>()!);

    /// <inheritdoc cref="FakeServer.Answer"/>
    protected static void Answer<TRequest, TReply>(Func<TRequest, TReply> answer)
        where TRequest : IRequest<TReply> where TReply : class, IExtensible => FakeServer.Get().Answer(answer);

    /// <summary>Does what the screen's opener would. A screen that asks for all it shows needs nothing here.</summary>
    protected virtual void Fill(TScreen screen) { }
}

/// <summary>A <see cref="Sample{TScreen}"/> of whatever screen.</summary>
public interface ISample
{
    Type Screen { get; }

    float Seconds { get; }

    void Prepare();

    void Fill(SceneObject screen);
}
