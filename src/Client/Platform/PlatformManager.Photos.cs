using static Orvane.CaptureAndSaveEventListener;

namespace Orvane;

// Writing photos.
public sealed partial class PlatformManager
{
    /// <summary>Writes on a worker, and reports one outcome on the main thread: to the callback, then to all.</summary>
    public void SavePhoto(Texture texture, string fullPath, OnSuccess? onSuccess, OnFail? onFail, OnError? onError)
    {
        var loom = Loom.Current;
        Loom.RunAsync(() =>
        {
            try
            {
                AtomicFile.Write(fullPath, texture.EncodeJpeg());
                loom?.Queue(() => (onSuccess + onSuccessInvoke)(fullPath));
            }
            catch (UnauthorizedAccessException)
            {
                loom?.Queue(() => (onFail + onFailInvoke)(null));
            }
            catch (Exception error)
            {
                loom?.Queue(() => (onError + onErrorInvoke)(error.Message));
            }
        });
    }
}
