namespace Orvane;

/// <summary>Where the connections ask for the loading overlay, without knowing the shell that listens and draws it.</summary>
public sealed class RequestOverlay
{
    /// <summary>Carries the kind of overlay: 1 the plain one, else the dark one.</summary>
    public event Action<int>? ShowWanted;

    public event Action? HideWanted;

    public static RequestOverlay Get() => Stage.Local<RequestOverlay>();

    internal void Show(int loadingType) => ShowWanted?.Invoke(loadingType);

    internal void Hide() => HideWanted?.Invoke();
}
