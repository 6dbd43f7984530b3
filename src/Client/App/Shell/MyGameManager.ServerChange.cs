namespace Orvane;

// Moving the character to another world server: another channel, a housing field, a partner's server.
public sealed partial class MyGameManager
{
    /// <summary>The next login is on another server, and no return after a lost connection.</summary>
    bool changesServer;

    /// <summary>What is to be done once, after the next field is joined.</summary>
    public Action? ServerChangeCallback { get; private set; }

    public void AddServerChangeCallback(Action callback) => ServerChangeCallback += callback;

    public void RunServerChangeCallback()
    {
        var due = ServerChangeCallback;
        ServerChangeCallback = null;
        foreach (var callback in Delegate.EnumerateInvocationList(due))
            Guarded.Run(callback, "A step after the change of server failed");
    }

    /// <param name="onCompleted">
    /// Runs as soon as the client turns to the new server. For what has to wait for a field there, see
    /// <see cref="ChangeServerThen"/>.
    /// </param>
    public void LogoutAndChangeServer(string host, Action? onCompleted = null)
    {
        // Before the logout, or a bad address would leave the player nowhere.
        if (!HostAddress.TryParse(host, out _))
        {
            AbandonServerChange();
            ShowFailure("Server_Not_Found".L());
            return;
        }
        if (!WorldClient.Get().Connected)
        {
            ChangeServer(host, onCompleted);
            return;
        }
        Ask(new Logout(), _ => ChangeServer(host, onCompleted), onFailed: AbandonServerChange);
    }

    /// <summary>Moves the player there, and does something once a field stands.</summary>
    public void ChangeServerThen(string host, Action arrived)
    {
        const float SecondsBetweenLooks = 1, Grace = 1;
        Scene_Game.Get()?.SetChangeServer(true, () => CoroutineManager.DoIf(
            static () => Scene_Game.Get()?.terrain.Loaded == true, arrived, SecondsBetweenLooks, Grace));
        LogoutAndChangeServer(host);
    }

    // Or what was meant for the other server would happen after some later login.
    void AbandonServerChange()
    {
        ServerChangeCallback = null;
        changesServer = false;
        Scene_Game.Get()?.SetChangeServer(false, null);
    }

    void ChangeServer(string host, Action? onCompleted)
    {
        changesServer = true;
        NavigationManager.Get().StopAll(verbose: false);
        HideAllPopups();
        var own = MyPlayer?.gs_tplayer?.@private;
        long[] pets = [own?.pet1_id ?? 0, own?.pet2_id ?? 0];
        AddServerChangeCallback(() =>
        {
            foreach (long id in pets.Where(id => id > 0))
                MyPlayer?.pet.SpawnPet(id, callback: null, spawn: true);
        });

        if (Kivo.Instance.GetLoginType() != VPLoginType.NotLoggedIn)
        {
            ConnectAsCurrentUser(host, onCompleted);
            return;
        }
        ShowLoading();
        Kivo.Instance.Login(login =>
        {
            HideLoading();
            if (login.errorCode == VPErrorCode.Success)
                ConnectAsCurrentUser(host, onCompleted);
            else
                HandlePlatformRefusal(login.errorCode);
        });
    }

    void ConnectAsCurrentUser(string host, Action? onCompleted)
    {
        ShowLoading();
        Kivo.Instance.GetUserInfo(info =>
        {
            HideLoading();
            if (info is not { errorCode: VPErrorCode.Success, result: { } user })
            {
                HandlePlatformRefusal(info.errorCode);
                return;
            }
            SetSNSInfo(user);
            LoginState.OnLogin();
            ConnectNow(host);
            onCompleted?.Invoke();
        });
    }

    /// <summary>Without the platform's word no server lets the player in, so the only way on is the login scene.</summary>
    internal void HandlePlatformRefusal(int errorCode)
    {
        HideLoading();
        AbandonServerChange();
        Scene_Base.DisconnectSilently();
        ShowLastWord("AlertLoginFailed".L(), ResetToLogin);
        if (errorCode == VPErrorCode.CODE_KIVOSERVER_CONSOLE_MAINTENANCE)
            PlatformManager.Get().ShowServerMaintenance();
    }
}
