using ProtoBuf;

namespace Orvane;

/// <summary>
/// The shell: it outlives every scene, publishes the client's own events, opens the screens and holds what belongs to the
/// whole run. One file per topic; a file that needs events marks its handlers with <see cref="OnEventAttribute"/>.
/// </summary>
public sealed partial class MyGameManager : EventPublisher, EventListener, IDestroyable
{
    MyGameManager()
    {
        AddListener(this);
        RequestOverlay.Get().ShowWanted += type => ShowLoading(type);
        RequestOverlay.Get().HideWanted += HideLoading;
        SettingChanges.Get().Announced += type => DispatchEvent(type);
    }

    /// <summary>The controller of the scene that is up; null between scenes and under the logos.</summary>
    public Scene_Base? scene { get; private set; }

    /// <summary>A point at the scene's upper left corner, for those who need a rectangle to convert positions with.</summary>
    public UIRect? empty { get; private set; }

    bool IDestroyable.IsDestroyed => false;

    public static MyGameManager Get() => Stage.Local(static () => new MyGameManager());

    public void HandleSceneEntered(Scene_Base scene)
    {
        this.scene = scene;
        empty = new SceneObject("Empty", scene.GetPopupParent()).Rect;
        empty.Pivot = empty.AnchorMin = empty.AnchorMax = Vector2.UnitY;
        empty.Object.LocalPosition = Vector3.Zero;
    }

    public void HandleSceneLeft(Scene_Base scene)
    {
        if (this.scene == scene)
            this.scene = null;
    }

    public void ConnectNow(string? host) => scene?.ConnectNow(host);

    /// <inheritdoc cref="Requests.Ask"/>
    public void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null,
        Action<TReply>? apply = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed, apply);

    public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    [OnEvent(GameEventType.SHOW_POPUP, GameEventType.POPUP_REMOVED)]
    void RefreshWorldVisibility() => (scene as Scene_Game)?.RefreshCameraVisible();
}
