using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

/// <summary>Stands in for a phone's game service, with one user for the device who is asked once in a run.</summary>
[Unused]
public sealed class LocalGameCenter
{
    public static LocalGameCenter Current => Stage.Local<LocalGameCenter>();

    /// <summary>Null until the user has signed in.</summary>
    public string? UserId { get; private set; }

    public void SignIn(Action<bool> done) => Shell
        .ShowFailure("Platform_GameCenter_Question".L(), () => done(false))
        .SetButtonType(Popup_Alert.Type.OK_CANCEL)
        .SetDeed("Popup_Login_Title")
        .SetButtonCallback(BtOK, () =>
        {
            UserId = Device.UniqueIdentifier;
            done(true);
        });
}
