namespace Orvane;

// Lists and switches that the server keeps and the shell remembers for the whole run.
public sealed partial class MyGameManager
{
    const float CastleUpdateSeconds = 60;

    public readonly Dictionary<int, TPlayer> arena1vs1TopRankerDict = [];
    public readonly Dictionary<int, TPlayer> arena3vs3TopRankerDict = [];

    readonly EnumHashSet<RestrictionType> restrictions = [];
    long castleReserving = CoroutineManager.None;
    int reservedCastle;
    bool showBattleMessage;

    /// <summary>The players on the chat block list.</summary>
    public List<TPlayer> blocked_players { get; private set; } = [];

    /// <summary>The server has switched this content off.</summary>
    public bool IsRestriction(RestrictionType type) => restrictions.Contains(type);

    public bool IsOpen(RestrictionType type) => !IsRestriction(type);

    public void RequestRestrictionList() => Ask(new RequestRestrictionList(), list =>
    {
        restrictions.Clear();
        restrictions.UnionWith(list.restrictions.Select(number => (RestrictionType)number));
    }, AskOptions.Silent);

    /// <summary>
    /// Fetches the servers of the chosen group, and tells the player of a failure. After a success the loading overlay is the
    /// caller's to take down.
    /// </summary>
    public void FetchServers(Action callback, Action? onFailure = null)
    {
        ShowLoading();
        AssetBundleManager.Get().FetchServers(callback, () =>
        {
            HideLoading();
            onFailure?.Invoke();
            ShowAlert(Popup_Alert.Type.OK, "Popup_Channels_Error".L());
        });
    }

    public void RequestBlockList() =>
        Ask(new GetChatBlockedList(), list => blocked_players = list.players, AskOptions.Background);

    public void SendGetFriends(Action? onCompleted) =>
        MyPlayer?.friend.SendGetFriends(onCompleted, options: AskOptions.Background);

    public bool GetShowBattleMessage() => showBattleMessage;

    public void ToggleBattleMessage() => showBattleMessage = !showBattleMessage;

    public void StartReserveUpdateAllCastles() => StartReserveUpdateCastle(0);

    /// <summary>Asks the server, now and once a minute, to keep sending news of a castle. One such loop runs at a time.</summary>
    public void StartReserveUpdateCastle(int castleID)
    {
        if (castleReserving > 0)
            return;
        reservedCastle = castleID;
        castleReserving = CoroutineManager.LoopWaitForSeconds(
            () => WorldClient.Get().SendPacket(new ReserveUpdateCastle { castle_id = castleID }),
            CastleUpdateSeconds);
    }

    public void StopReserveUpdateCastle()
    {
        if (castleReserving <= 0)
            return;
        castleReserving = CoroutineManager.Stop(castleReserving);
        WorldClient.Get().SendPacket(new CancelReserveUpdateCastle());
    }

    /// <summary>A server to which the player returns in the middle of play has forgotten it.</summary>
    internal void ReserveUpdateCastleAgain()
    {
        if (castleReserving <= 0)
            return;
        castleReserving = CoroutineManager.Stop(castleReserving);
        StartReserveUpdateCastle(reservedCastle);
    }
}
