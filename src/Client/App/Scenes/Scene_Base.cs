namespace Orvane;

/// <summary>
/// The controller of a scene that the player acts in. It pumps the connections, changes scenes without losing a packet, and
/// handles what matters in every scene. A subclass marks its own handlers with <see cref="OnPacketAttribute"/> and
/// <see cref="OnEventAttribute"/>; while the next scene loads, packets reach none of them.
/// </summary>
public abstract partial class Scene_Base : UIPanel
{
    public const string SplashScene = "Scene_Splash";
    public const string LoginScene = "Scene_Login";
    public const string GameScene = "Scene_Game";

    static readonly string[] ScenesByIndex = [SplashScene, LoginScene, GameScene];

    readonly SceneObject? loadingBase = null;
    readonly SceneObject[] initActives = [];
    readonly SceneObject[] initInactives = [];

    /// <summary>The packets that arrived during a change of scene, in their order.</summary>
    public static Queue<DeserializedPacket> WAITING_PACKETS => Shared.Packets;

    /// <summary>The events that only the game scene can show, kept until it has joined a field.</summary>
    public static IReadOnlyCollection<GameEvent> WAITING_GAME_EVENT => Shared.Events;

    /// <summary>This scene has asked for the next one.</summary>
    public bool gatheringPackets { get; private set; }

    /// <summary>Without a world connection, such a scene gives way to the login scene.</summary>
    protected virtual bool NeedsConnection => SceneName != LoginScene;

    static string SceneName => Stage.Current.Scenes.Name;

    static SceneHandover Shared => Stage.Local<SceneHandover>();

    /// <summary>Publishes the held events again, through the world connection.</summary>
    public static void ReplayWaitingGameEvents() => ReleaseWaitingGameEvents(WorldClient.Get().DispatchEvent);

    public static void ClearWaitingGameEvents() => ReleaseWaitingGameEvents(static e => e.Recycle());

    public virtual SceneObject GetPopupParent() => Object;

    public virtual SceneObject GetPopupParentTutorialUnder() => GetPopupParent();

    /// <summary>Over the tutorials and all that they point at.</summary>
    public virtual SceneObject GetPopupParentTutorialOver() => GetPopupParent();

    public virtual SceneObject GetPopupParentOverEffects() => GetPopupParent();

    public virtual SceneObject GetPopupParentOverResult() => GetPopupParent();

    public SceneObject GetLoadingParent() => loadingBase ?? GetPopupParent();

    /// <param name="forced">Reload it even when it is the current scene.</param>
    public void GoScene(string name, bool forced = false)
    {
        var scenes = Object.Stage.Scenes;
        if (!forced && scenes.Name == name && !scenes.IsLoading)
            return;
        scenes.Load(name);
        gatheringPackets = true;
    }

    public void GoScene(int index, bool forced = false) => GoScene(ScenesByIndex[index], forced);

    public void ShowLoading(int type = MyGameManager.BlackLoading) => Shell.ShowLoading(type);

    public void HideLoading() => Shell.HideLoading();

    public override void HandleEvent(GameEvent e)
    {
        if (!IsEventInSceneGame(e))
            AddWaitingSceneGameEvent(e);
        if (gatheringPackets && e.Packet is { } packet)
            WAITING_PACKETS.Enqueue(packet);
        else
            base.HandleEvent(e);
    }

    /// <summary>False for an event that this scene cannot show and the game scene can.</summary>
    public bool IsEventInSceneGame(GameEvent e)
    {
        bool isItemAlert = e.Packet is { type: Packet.Type.Alert } packet && packet.Get<Alert>()?.type == Constants.Alert.GET_ITEM;
        return SceneName == GameScene || !(isItemAlert || e.type == GameEventType.MY_EVENT_UPDATED);
    }

    public void AddWaitingSceneGameEvent(GameEvent e)
    {
        if (!e.IsHeld)
            Shared.Events.Enqueue(e);
        e.IsHeld = true;
    }

    protected override void OnCreated()
    {
        Object.GetAllInChildren<UIPopup>().ForEach(static laidOut => laidOut.Hide());
        base.OnCreated();
        PlatformManager.Get();
        CoroutineManager.Initialize();
        Shell.HandleSceneEntered(this);
    }

    /// <summary>Afterwards <see cref="gatheringPackets"/> tells a subclass that the scene is already on its way out.</summary>
    protected override void OnFirstActivate()
    {
        if (NeedsConnection && !WorldClient.Get().Connected)
        {
            GoScene(LoginScene);
            return;
        }
        Array.ForEach(initActives, static part => part.Activate(true));
        Array.ForEach(initInactives, static part => part.Activate(false));
        SuperLayoutElement.UpdateForce();
        ReplayWaitingPackets();
        if (!gatheringPackets)
            base.OnFirstActivate();
    }

    protected override void OnFrame()
    {
        SuperLayoutElement.UpdateGlobal();
        if (Input.Current.TakePress(Key.Escape) && !Shell.isLoading)
            OnBack();
    }

    /// <summary>The back key, while no loading overlay is up.</summary>
    protected virtual void OnBack()
    {
        if (!Shell.IsBlockEscape())
            Shell.CancelPopup();
    }

    // The only place where packets reach the game.
    protected override void OnLateFrame()
    {
        WorldClient.Get().Pump();
        ChatClient.Get().Pump();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Shell.HandleSceneLeft(this);
    }

    static void ReleaseWaitingGameEvents(Action<GameEvent> release)
    {
        for (int left = Shared.Events.Count; left > 0 && Shared.Events.TryDequeue(out var e); left--)
        {
            e.IsHeld = false;
            release(e);
        }
    }

    // A packet leaves the queue before it is handled, or one that fails would come back in every later scene.
    void ReplayWaitingPackets()
    {
        while (!gatheringPackets && WAITING_PACKETS.TryDequeue(out var packet))
        {
            var e = GameEvent.Get(GameEventType.SOCKET_GOT_PACKET, packet);
            Guarded.Run(() => HandleEvent(e), $"The gathered packet {packet.type} failed");
            if (!e.IsHeld)
                e.Recycle();
        }
    }

    /// <summary>What one scene leaves to the next.</summary>
    sealed class SceneHandover
    {
        public Queue<DeserializedPacket> Packets { get; } = new();

        public Queue<GameEvent> Events { get; } = new();

        public string? LastHost { get; set; }

        /// <summary>The next frame connects to it.</summary>
        public bool IsConnectDue { get; set; }
    }
}
