namespace Orvane;

/// <summary>Runs an action at most once in so many seconds. A request that comes too soon waits its turn.</summary>
/// <param name="owner">A waiting request ends with it, and goes on while it is hidden.</param>
public sealed class Throttle(IDestroyable owner, float seconds, Action action)
{
    Tween? pause;
    bool isRequested;

    public void Request()
    {
        isRequested = true;
        if (pause is null or { IsDone: true })
            Serve();
    }

    void Serve()
    {
        if (!isRequested)
            return;
        isRequested = false;
        if (pause == null)
            pause = Tween.Sequence().Wait(seconds).On(owner).OnComplete(Serve);
        else
            pause.Restart();
        action();
    }
}
