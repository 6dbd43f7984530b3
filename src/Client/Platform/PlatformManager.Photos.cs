using static Orvane.CaptureAndSaveEventListener;

namespace Orvane;

// Writing photos.
public sealed partial class PlatformManager
{
    string refusedFolder = "";

    /// <summary>A photo was refused, and the player has not yet answered the question that follows.</summary>
    public bool isPermissionChecking { get; private set; }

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
                loom?.Queue(() =>
                {
                    (onFail + onFailInvoke)(null);
                    OfferPermissionSetting(fullPath);
                });
            }
            catch (Exception error)
            {
                loom?.Queue(() => (onError + onErrorInvoke)(error.Message));
            }
        });
    }

    public void OnOpenAppSettingCallbackYes(string text)
    {
        OpenAppSetting();
        isPermissionChecking = false;
    }

    public void OnOpenAppSettingCallbackNo(string text) => isPermissionChecking = false;

    /// <summary>A desktop has no page of permissions for a program: the player is told which folder needs them.</summary>
    public void OpenAppSetting() => Shell.ShowFailure("Platform_Permission_Folder_F".L(refusedFolder));

    void OfferPermissionSetting(string path)
    {
        refusedFolder = Path.GetDirectoryName(path) ?? "";
        ShowDialogPopUp(
            "Permission_Setting_Title".L(), "Permission_Setting_Desc".L(), "Permission_Setting_OK".L(),
            "Permission_Setting_Cancel".L(), OnOpenAppSettingCallbackYes, OnOpenAppSettingCallbackNo);
        isPermissionChecking = true;
    }
}
