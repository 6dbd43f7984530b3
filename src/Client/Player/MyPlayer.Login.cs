using System.Diagnostics.CodeAnalysis;
using ProtoBuf;
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// What the login brings, what is asked for right after it, and what follows on entering a field.
public sealed partial class MyPlayer
{
    const int SecondsUntilLogin = 10;

    readonly HashSet<Packet.Type> _requestPackets = [];
    Popup_Alert? brokenLoginAlert;

    /// <summary>Kept whole: its lists of events, packages and the like are the model's own.</summary>
    public LoginResult gs_loginResult { get; set; }

    [MemberNotNull(nameof(gs_loginResult))]
    public void SetLoginResult(LoginResult loginResult)
    {
        gs_loginResult = loginResult;
        UpdateTPlayer(loginResult.player, fireEvent: false);
        SetAchievementDic(loginResult.achievements);
        SetQuestDic(loginResult.quests);
        SetZodiacDic(loginResult.zodiacs);
        SetCollectionDic(loginResult.collections);
        gs_safePositionCoolTime = loginResult.safe_position_next_move_time;
        if (gs_tplayer?.quick_slot?.quick is { } quick)
        {
            potion_1 = quick.potionSlot1;
            potion_2 = quick.potionSlot2;
        }
        UpdateSkillSetting();
    }

    /// <summary>Asks, once in a login, for something that the game cannot go on without.</summary>
    public void RequestContentsData<TReply>(IRequest<TReply> request, Action<TReply> callback) where TReply : class, IExtensible
    {
        if (_requestPackets.Add(MessageCatalogue.TypeOf(request.GetType())))
            Ask(request, callback, AskOptions.AnyStatus | AskOptions.Silent, OnFailedToRequestContentData);
    }

    // The requests go out together and so fail together; one alert does for all. A lost connection has its own way on.
    void OnFailedToRequestContentData()
    {
        if (WorldClient.Get().Connected && !brokenLoginAlert.Exists())
            brokenLoginAlert = Shell.ShowLastWord("AlertLoginFailed".L(), MyGameManager.ResetToLogin)
                .SetButtonCounter(BtOK, SecondsUntilLogin);
    }

    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void Handle_MY_PLAYER_LOGGED_IN()
    {
        InitializeNoUsePotionIDs();
        _requestPackets.Clear();
        RequestContentsData(new GetRegisteredPets(), TakeRegisteredPets);
        RequestContentsData(new GetAvatarOptionIDs(), TakeAvatarOptions);
        RequestContentsData(new ReqCraftLoad(), TakeCraftSlots);
        CheckHasNewSkill();
        CheckHasNewExtraSkill();
        if (interruption == null)
        {
            CheckCancelMatching(0);
            Scene_Game.ForgetLeader();
        }
        CheckBanChat();
        if (gs_loginResult.badgeFriends)
            friend.SendGetRequestFriends(null, AskOptions.Background);
        RequestPremiumService();
        RequestGroupCoolTimeItem();
        CheckZodiacBattleState();
    }

    [OnPacket]
    void HandlePacket_WelcomeField(WelcomeField welcome)
    {
        if (ResourceMap.Get(welcome.field?.map_data_id ?? 0) is { } map)
        {
            if (string.IsNullOrEmpty(map.placementID))
                ShowTurned();
            else
                Platform.ShowPlacement(map.placementID, end: ShowTurned);

            void ShowTurned() => Platform.ShowPlacement(map.placementID_VH, "_1", "_2");
        }
        if (castleBattle.gs_isChangeServer)
            castleBattle.RequestCastleOfClan(true);
    }
}
