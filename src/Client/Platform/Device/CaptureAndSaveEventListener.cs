namespace Orvane;

/// <summary>Tells anybody who listens how a photo ended, besides the one who took it.</summary>
public static class CaptureAndSaveEventListener
{
    public delegate void OnSuccess(string path);

    /// <summary>The game may not write there.</summary>
    public delegate void OnFail(string? reason);

    public delegate void OnError(string message);

    public delegate void OnScreenShot(Texture tex);

    public static event OnScreenShot? onScreenShot;

    public static event OnSuccess? onSuccess;

    public static event OnFail? onFail;

    public static event OnError? onError;

    public static void onScreenShotInvoke(Texture tex) => onScreenShot?.Invoke(tex);

    public static void onSuccessInvoke(string msg) => onSuccess?.Invoke(msg);

    public static void onFailInvoke(string? msg) => onFail?.Invoke(msg);

    public static void onErrorInvoke(string err) => onError?.Invoke(err);
}
