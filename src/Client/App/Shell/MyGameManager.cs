namespace Orvane;

/// <summary>The shell: it outlives every scene and publishes the client's own events.</summary>
public sealed partial class MyGameManager : EventPublisher
{
    public static MyGameManager Get() => Stage.Local(static () => new MyGameManager());
}
