using ProtoBuf;

namespace Orvane;

/// <summary>
/// The client's copy of everything that the server has told it about the character that is logged in. It keeps itself current in
/// every scene and announces its changes on the shell. One file per topic, each with its own fields and handlers.
/// </summary>
public sealed partial class MyPlayer : EventListener, IDisposable, IDestroyable
{
    const int ServerGroupCohort = 2;
    const int CharacterCohort = 3;

    bool isDisposed;

    public MyPlayer(LoginResult loginResult)
    {
        SetLoginResult(loginResult);
        quest = new(this);
        tutorial = new(this);
        housing = new(this);
        castleBattle = new(this);
        pet = new(this);
        zodiacBattle = new(this);
        friend = new(this);
        arena = new(this);
        castleBattle.RequestCastleBattleSchedule();
        ReportStart();
        AddEventListener(this);
    }

    public PlayerQuestManager quest { get; }

    public PlayerTutorialManager tutorial { get; }

    public PlayerHousingManager housing { get; }

    public PlayerCastleBattleManager castleBattle { get; }

    public PlayerPetManager pet { get; }

    public PlayerZodiacBattleManager zodiacBattle { get; }

    public PlayerFriendManager friend { get; }

    public PlayerArenaManager arena { get; }

    bool IDestroyable.IsDestroyed => isDisposed;

    static PlatformManager Platform => PlatformManager.Get();

    /// <summary>Null before the login and after the logout.</summary>
    public static MyPlayer? Get() => Stage.IsRunning ? Shell.MyPlayer : null;

    /// <summary>From now on this model listens to the world connection and the shell, and the one before it does not.</summary>
    public static void AddEventListener(MyPlayer listener) => Stage.Local<EventForwarder>().Attach(listener);

    public static void RemoveEventListener() => Stage.Local<EventForwarder>().Detach();

    public void HandleEvent(GameEvent e) => EventRoutes.Deliver(this, e);

    /// <summary>Ends its reminders. Late replies and deferred steps are dropped, to spare the next character.</summary>
    public void Dispose()
    {
        isDisposed = true;
        _coCheckBagFull = CoroutineManager.Stop(_coCheckBagFull);
        ClearPartyRequests();
        StopSendVKLog();
    }

    static void Publish(GameEventType type, object? arg0 = null, object? arg1 = null) => Shell.DispatchEvent(type, arg0, arg1);

    static void Send(IExtensible message) => WorldClient.Get().SendPacket(message);

    /// <inheritdoc cref="Requests.Ask"/>
    void Ask<TReply>(
        IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = AskOptions.None, Action? onFailed = null,
        Action<TReply>? apply = null)
        where TReply : class, IExtensible => Requests.Ask(this, request, onReply, options, onFailed, apply);

    /// <summary>Waits for the condition for as long as this model lives.</summary>
    void DoIf(Func<bool> check, Action callback, float waiting, float duration) =>
        CoroutineManager.DoIf(() => isDisposed || check(), () =>
        {
            if (!isDisposed)
                callback();
        }, waiting, duration);

    /// <summary>A refusal is shown; a success needs no word.</summary>
    static bool AcceptOrShowRefusal(IHasStatus reply) => StatusCode.IsSuccess(reply.status) || Shell.HandleCommonStatus(reply.status);

    void ReportStart()
    {
        if (gs_tplayer?.@public is { } character)
        {
            Offerwall.Instance.SetUserLevel(character.level);
            string gender = character.gender ? "male_" : "female_";
            Platform.SetOfferwallUserCohortVariable(CharacterCohort, gender + $"Job_{character.job}".L());
        }
        Platform.SetOfferwallUserCohortVariable(ServerGroupCohort, ValueGrammar.Print(GameSettings.GetServerGroupID()));
        Platform.SendFunnel("FTUE_12_Game_01_Start");
    }

    /// <summary>
    /// Holds the models' place among the listeners. They come and go in the middle of a dispatch, where one that left the list
    /// would make another listener miss the login result; and a model must get a packet before the screens that read it do.
    /// </summary>
    sealed class EventForwarder : EventListener
    {
        MyPlayer? _eventInstance;

        public void Attach(MyPlayer model)
        {
            _eventInstance = model;
            WorldClient.Get().AddListener(this);
            Shell.AddListener(this);
        }

        public void Detach() => _eventInstance = null;

        public void HandleEvent(GameEvent e) => _eventInstance?.HandleEvent(e);
    }
}
