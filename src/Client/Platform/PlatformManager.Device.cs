using System.Text;
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// The services of the device. The game's own alerts serve as the system's dialogs.
public sealed partial class PlatformManager
{
    const int AccessPermissionRequest = 10;
    const string Superseded = "NULL";

    /// <summary>The open dialogs, by the name of the method that cancels each.</summary>
    readonly Dictionary<string, (Popup_Alert Alert, Action<string> Cancel)> nativeDialogCancelCallbackDic = [];

    OnImagePicked? _onImagePicked;
    bool isHeadsetConnected;

    public delegate void OnImagePicked(Sprite? sprite);

    /// <summary>A desktop counts as plugged in.</summary>
    public static float GetBatteryLevel() => 1;

    /// <summary>Whether the network is a mobile one, which a desktop's never is.</summary>
    public static bool IsDataOrWIFI() => false;

    public static string Base64Decoding(string text, Encoding? encoding = null) =>
        (encoding ?? Encoding.UTF8).GetString(Convert.FromBase64String(text));

    /// <summary>Posting is not offered.</summary>
    public static void PostSocialStory(string title, string text, string url) => Init();

    /// <summary>A desktop asks the player itself when the microphone is first opened.</summary>
    public static void CheckMicrophonePermission() => Init();

    /// <summary>As it was last reported.</summary>
    public bool IsHeadsetConnected() => isHeadsetConnected;

    public void HandleHeadsetConnected(string text)
    {
        if (!bool.TryParse(text, out bool connected))
            return;
        isHeadsetConnected = connected;
        Shell.DispatchEvent(GameEventType.HEADSET_CONNECTION_UPDATED, connected);
    }

    public void OnRequestPermissionsResult(int requestCode, string[] permissions, int[] grantResults)
    {
        if (requestCode == AccessPermissionRequest)
            SendFunnel("FTUE_02_Access");
    }

    /// <summary>No picker is offered: it answers at once with nothing, and again if a file is handed in later.</summary>
    public void PickImage(int width, int height, OnImagePicked? onImagePicked)
    {
        _onImagePicked = onImagePicked;
        onImagePicked?.Invoke(null);
    }

    public void NativePickImage(string filePath)
    {
        try
        {
            if (Texture.Decode(File.ReadAllBytes(filePath)) is { } picture)
                _onImagePicked?.Invoke(new Sprite(picture));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picked picture could not be read: {error.Message}");
        }
    }

    /// <summary>A message has one answer, however it is closed.</summary>
    public void ShowMessagePopUp(
        string title, string message, string yesButtonText, string? noButtonText, Action<string> yesButtonCallback) =>
        ShowDialogPopUp(title, message, yesButtonText, null, yesButtonCallback, yesButtonCallback);

    /// <summary>The callbacks get the button's text. An open dialog with the same "no" is cancelled first.</summary>
    public void ShowDialogPopUp(
        string title, string message, string yesButtonText, string? noButtonText, Action<string> yesButtonCallback,
        Action<string> noButtonCallback)
    {
        string name = noButtonCallback.Method.Name;
        CancelDialog(name, Superseded);
        var alert = Shell.ShowFailure(message, () => Answer(noButtonCallback, noButtonText ?? ""))
            .SetButtonType(noButtonText == null ? Popup_Alert.Type.OK : Popup_Alert.Type.OK_CANCEL)
            .SetTitle(title)
            .SetButtonText(BtOK, yesButtonText)
            .SetButtonText(BtCancel, noButtonText ?? "")
            .SetButtonCallback(BtOK, () => Answer(yesButtonCallback, yesButtonText));
        nativeDialogCancelCallbackDic[name] = (alert, noButtonCallback);

        void Answer(Action<string> callback, string text)
        {
            nativeDialogCancelCallbackDic.Remove(name);
            callback(text);
        }
    }

    public void CloseAllDialog(string text)
    {
        foreach (string name in nativeDialogCancelCallbackDic.Keys.ToArray())
            CancelDialog(name, text);
    }

    void CancelDialog(string name, string text)
    {
        if (!nativeDialogCancelCallbackDic.Remove(name, out var dialog))
            return;
        dialog.Alert.OrNull()?.Hide();
        dialog.Cancel(text);
    }
}
