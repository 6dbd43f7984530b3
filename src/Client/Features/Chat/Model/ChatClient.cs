namespace Orvane;

/// <summary>
/// The connection to the chat server, and all that the client knows of chat. It logs in and reconnects by itself. It publishes
/// no events: what arrives goes to its own methods marked with <see cref="OnPacketAttribute"/>.
/// </summary>
public sealed partial class ChatClient : Client, EventListener
{
    public const double ReconnectSeconds = 5;

    readonly EventPublisher received = new();
    double? reconnectAt;

    /// <summary>The character whose chat this is.</summary>
    long characterID;

    /// <summary>Set after the first login; any further one is a reconnection.</summary>
    bool wasLoggedIn;

    ChatClient() : base(DefaultBufferSize)
    {
        WorldClient.Get().Chat = this;
        received.AddListener(this);
    }

    public bool IsLogined { get; private set; }

    /// <summary>What has been said here was not said to the player who is logged in now.</summary>
    public bool IsOfAnother => characterID != ChatRoom.MyID;

    public static ChatClient Get() => Stage.Local(static () => new ChatClient());

    /// <summary>The guard of all that needs the chat server: without a login it tells the player so.</summary>
    public static bool RequireLogin()
    {
        if (!Get().IsLogined)
            Shell.ShowRefusal("Not_Connected_To_ChatServer".L());
        return Get().IsLogined;
    }

    public void AutoConnect(string address, int port, bool clearChat)
    {
        if (IsLogined && address == _address && port == _port)
            return;
        if (clearChat)
            ClearChat();
        Connect(address, port);
    }

    public void CancelAutoConnect() => reconnectAt = null;

    public void ClearChat()
    {
        NormalChats.Clear();
        joinedChatRooms.Clear();
        whisperChatRooms.Clear();
        ClearLastJoinRoomID();
        wasLoggedIn = false;
        chatRoomInvitedMessages.Clear();
        characterID = ChatRoom.MyID;
        ReloadData();
    }

    /// <summary>After a refusal the connection stays open but unused. A time-out closes it, so that it is tried again.</summary>
    public void RequestLogin(Action<bool>? callback, bool withLoading)
    {
        var askedOn = Links.Current;
        var login = new LoginChat { snsID = Shell.GetSNSID(), slot = LoginState.LoginSlot };
        Shell.Ask(login, Finish, AskOptions.AnyStatus | AskOptions.Silent | OverlayOption(withLoading), onFailed: () =>
        {
            if (Links.Current == askedOn)
                Close(forceClose: false, isDispatchEvent: true);
        });

        void Finish(LoginChat.Result reply)
        {
            IsLogined = Connected && StatusCode.IsSuccess(reply.status);

            // An open window stays in its room through a reconnection.
            if (IsLogined && Popup_Chats.Get() == null)
                ClearLastJoinRoomID();
            callback?.Invoke(IsLogined);
        }
    }

    public void RequestLeaveChatAll() => SendPacket(new LogoutChat());

    /// <summary>Has the views show the model as it is now.</summary>
    public void ReloadData()
    {
        Panel_Chat.Get()?.ReloadData();
        Popup_Chats.Get()?.ReloadData(isForceBottom: false);
    }

    public override void Close(bool forceClose, bool isDispatchEvent)
    {
        if (forceClose)
            CancelAutoConnect();
        base.Close(forceClose, isDispatchEvent);
    }

    public override void CloseSilently()
    {
        IsLogined = false;
        CancelAutoConnect();
        base.CloseSilently();
    }

    public override void Pump()
    {
        if (Time.Unscaled >= reconnectAt)
            AutoConnect(_address, _port, clearChat: false);
        base.Pump();
    }

    void EventListener.HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    protected override void HandleConnected() => RequestLogin(LoadRoomsOfNewLogin, withLoading: false);

    protected override void HandleConnectFailed() => reconnectAt = Time.Unscaled + ReconnectSeconds;

    protected override void HandleDisconnected(bool forceClose, bool isDispatchEvent)
    {
        if (!forceClose)
            reconnectAt = Time.Unscaled + ReconnectSeconds;
    }

    protected override bool HandlePacket(DeserializedPacket packet)
    {
        base.HandlePacket(packet);
        received.DispatchEvent(GameEventType.SOCKET_GOT_PACKET, packet);
        return false;
    }

    static AskOptions OverlayOption(bool withLoading) => withLoading ? AskOptions.None : AskOptions.NoOverlay;

    void LoadRoomsOfNewLogin(bool isLoggedIn)
    {
        if (!isLoggedIn)
            return;
        RequestChatRooms(isClearChat: true, withLoading: false, () =>
        {
            // After a reconnection the strip keeps its channel: otherwise a private line could go to everybody.
            if (!wasLoggedIn)
                Panel_Chat.Get()?.SetChatMessageType(ChatMessageType.ALL, null);
            wasLoggedIn = true;
            joinedChatRooms.ForEach(room => room.LoadLocalData());
            RefreshWindow();
            Requests.Repeat(this);
        });
    }

    [OnPacket]
    static void HandlePacket_Say(Say say) => Scene_Game.Get()?.OnSay(say);

    [OnPacket]
    static void HandlePacket_SendCenterLabel(SendCenterLabel label) => Shell.ShowCenterLabel(label.text);

    [OnPacket]
    static void HandlePacket_MessageItemNewsChat(MessageItemNewsChat news) => Scene_Game.Get()?.SetItemNew(news);
}
