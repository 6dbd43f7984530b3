using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// Directs the tutorials: chooses the next one, offers it, runs its script over the live screens and clears up after it. A
/// tutorial is a quest; its script is the list of steps that follows the acceptance, and another that follows the reward.
/// </summary>
public sealed partial class Panel_Tutorials : EventBehaviour
{
    readonly Button objSkipGuide = null!;

    /// <summary>Tutorials whose offer the player has declined. They are not offered again in this scene.</summary>
    readonly HashSet<long> _cancelList = [];

    bool _doingTutorial, _blockUnitMove, _directSkip;

    /// <summary>Something has changed. What it opens, such as a reward's notice, comes before the next tutorial.</summary>
    bool isRefreshDue;

    bool _canOpenBag = true, _backSkip = true;

    /// <summary>Null outside the game scene.</summary>
    public static Panel_Tutorials? Instance => Scene_Game.FindPanel<Panel_Tutorials>().OrNull();

    /// <summary>The tutorial that is offered or runs.</summary>
    public ResourceQuest? currentTutorial { get; private set; }

    /// <summary>A tutorial has begun, and holds the player to its steps.</summary>
    public static bool IsRunning => Instance is { _doingTutorial: true };

    public bool IsTutorialDoing() => _doingTutorial;

    public bool CanBagOpen() => _canOpenBag;

    public bool IsBlockUnitMove() => _blockUnitMove;

    /// <summary>Whether leaving the talk that the tutorial needs asks to skip the tutorial.</summary>
    public bool GetBackSkip() => _backSkip;

    /// <summary>The count or level that the step under way asks for.</summary>
    public int GetCurrentPatternValue() => currentPattern?.level ?? 0;

    /// <summary>
    /// Offers or starts the first tutorial whose conditions hold, unless one is under way. One that is about neither a screen nor
    /// an event waits until the player has closed all screens.
    /// </summary>
    /// <param name="e">What has just happened, for conditions that wait for it.</param>
    public void RefreshTutorial(GameEvent? e = null)
    {
        isRefreshDue = false;
        if (!IsActive || currentTutorial != null || _patterns != null || MyPlayerUnit.Get() == null
            || MyPlayer.Get() is not { } player)
            return;
        foreach (var tutorial in ResourceManager.Get().cachedQuests_Tutorial)
        {
            if (_cancelList.Contains(tutorial.id) || (Shell.IsBlockControl && !IsForThisMoment(tutorial))
                || !player.quest.CanQuestStart(tutorial.id, e))
                continue;
            StartTutorial(tutorial.id);
            return;
        }
    }

    /// <summary>Offers the tutorial, or begins it if it needs no consent.</summary>
    public void StartTutorial(long questID)
    {
        if (Room.Get() is { } room && !Room.Mode.CanDoQuestMode(room.mode))
            return;
        if (ResourceManager.Get().GetQuestByID(questID) is not { } tutorial)
            return;
        if (Scene_Game.Get() is { } scene && scene.IsActivePanelNPCSayQuest())
        {
            scene.SetPanelNPCSayQuestWaitTutorial();
            return;
        }

        currentTutorial = tutorial;
        _backSkip = _canOpenBag = _blockUnitMove = true;
        _directSkip = false;
        forcedBlocker.SetActive(false);
        if (ScreensOf(tutorial).Select(Shell.GetOpenPopupByType).FirstOrDefault(static open => open != null) is { } subject)
            Shell.HideAllPopups(without: subject);
        if (tutorial.ContainsTag(ResourceTag.AUTO_START_TUTORIAL))
        {
            MyPlayer.Get()?.quest.SendSetQuestStart(questID);
            OnAccept(tutorial);
        }
        else
        {
            Offer(tutorial);
        }
    }

    /// <summary>Skips the current tutorial.</summary>
    /// <param name="OKCallback">Runs once the player agrees.</param>
    /// <param name="forced">Do not ask.</param>
    public void SkipTutorial(Action? OKCallback, bool forced = false)
    {
        if (currentTutorial is not { } tutorial || MyPlayer.Get() == null)
            return;
        if (forced)
        {
            SendSkip(tutorial);
            OKCallback?.Invoke();
        }
        else
        {
            AskToSkip(tutorial, OKCallback);
        }
        foreach (string funnelID in tutorial.skipFunnelIDs.Get() ?? [])
        {
            if (!string.IsNullOrEmpty(funnelID))
                PlatformManager.Get().SendFunnel(funnelID);
        }
    }

    /// <summary>The player wants to close a screen. If the tutorial needs it, that asks whether to skip the tutorial.</summary>
    public bool AsksToSkip(UIPopup screen)
    {
        bool isNeeded = IsTutorialPopup(screen);
        if (isNeeded)
            SkipTutorial(screen.Hide);
        return isNeeded;
    }

    /// <summary>The back key while a tutorial runs.</summary>
    public void SkipOnBack()
    {
        if (objSkipGuide.Object.ActiveSelf)
            SkipTutorial(static () => Shell.popups.FirstOrDefault(static open => open is not Popup_SkipGuide)?.Hide());
        else
            Shell.ShowCenterLabel("Cannot_Skip_Tutorial".L());
    }

    /// <summary>Also runs the waits of the script, which are told of everything.</summary>
    public override void HandleEvent(GameEvent e)
    {
        base.HandleEvent(e);
        ContinueAfter(e);
        if (e.subTypes.Contains(MY_PLAYER_LEVEL_UP))
            RefreshTutorial();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ClearTutorialObjects();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopRoutines();
        StopScrolling();
        if (_doingTutorial)
            GameSettings.Get().SetLockOrientation(false);
    }

    /// <summary>The screens of which one has to be open for the tutorial to begin.</summary>
    static List<string> ScreensOf(ResourceQuest tutorial) =>
    [
        .. ConditionsOf(tutorial).Where(static part => part.type == QuestConditionType.OPEN_POPUP)
            .Select(static part => part.strParam1).Distinct(),
    ];

    static bool IsForThisMoment(ResourceQuest tutorial) =>
        ConditionsOf(tutorial).Any(static part => part.type is QuestConditionType.OPEN_POPUP or QuestConditionType.DISPATCH_EVENT);

    static IEnumerable<QuestSubCondition> ConditionsOf(ResourceQuest tutorial) =>
        (tutorial.conditionList.Get() ?? []).SelectMany(static condition => condition.subconditionList);

    static void SendSkip(ResourceQuest tutorial) => MyPlayer.Get()?.tutorial.SendSkipTutorialQuest(tutorial.id, null);

    static void AskToSkip(ResourceQuest tutorial, Action? onAgreed) =>
        (Shell.GetPopup<Popup_SkipGuide>() ?? Shell.ShowPopup<Popup_SkipGuide>())
            .SetDesc("Skip_Guide_Desc_F".L(tutorial.name ?? ""))
            .SetButtonCallback(Popup_SkipGuide.TargetButton.BtOK, () =>
            {
                SendSkip(tutorial);
                onAgreed?.Invoke();
            });

    void Offer(ResourceQuest tutorial)
    {
        bool isAnswered = false;
        var offer = Shell.ShowPopup<Popup_Tutorial>(order: UIPopup.ORDER.UI_BOTTOM);
        offer.SetOnClose(() => Decline(isSkipping: false));
        offer.Initialize(QuestRule.GetFakeTQuest(tutorial), complated: false, answer =>
        {
            if (answer != Popup_Tutorial.Accepted)
            {
                Decline(isSkipping: answer == Popup_Tutorial.Skipped);
                return;
            }
            isAnswered = true;
            OnAccept(tutorial);
        });
        offer.Object.MoveToLast();

        // The player can walk again after any answer. A skip ends only with the server's reply.
        void Decline(bool isSkipping)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            _directSkip = true;
            _cancelList.Add(tutorial.id);
            if (isSkipping)
                _blockUnitMove = false;
            else if (currentTutorial == tutorial)
                ClearTutorialObjects();
        }
    }

    void OnAccept(ResourceQuest tutorial)
    {
        if (currentTutorial != tutorial)
            return;
        ScreensOf(tutorial).ForEach(Shell.SetPopupParentForTutorial);
        if (!tutorial.ContainsTag(ResourceTag.NOT_STOP_AUTO_QUEST))
            NavigationManager.Get().EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: true);

        SetDoing(true);
        RunScript(tutorial.acceptPattern?.Get());
    }

    void SetDoing(bool isDoing)
    {
        if (_doingTutorial == isDoing)
            return;
        _doingTutorial = isDoing;
        Panel_SideMenu.Get()?.RefreshSkipTutorialButton();
    }

    /// <summary>Ends the tutorial and all that its script has put up or changed.</summary>
    void ClearTutorialObjects()
    {
        ClearShown();
        objSkipGuide.SetActive(false);
        ClearScript();
        currentTutorial = null;
        _blockUnitMove = false;
        SetDoing(false);
        gabBlocker.SetActive(false);
        forcedBlocker.SetActive(false);
        Panel_ToolTip.Get()?.SetDepth(Constants.TOOLTIP_DEPTH_COMMON);
        UnlockScrolling();
        RestoreAutoMode();
    }

    [OnEvent(MY_QUESTS_UPDATED, MY_QUEST_CANCELED, MY_CLAN_UPDATED, FIELD_JOINED, MY_QUEST_COMPLETED, MY_QUEST_STARTED)]
    void OnPlayerChanged() => isRefreshDue = true;

    [OnEvent(SELECT_PET_POPUP_TAB, SELECT_ADVANCE_POPUP_TAB, PANEL_DEADSPAWN_OPEN, SHOW_EMOTICONS_PANEL)]
    void OnPlaceOpened()
    {
        if (!_doingTutorial)
            RefreshTutorial();
    }

    /// <summary>They lie under the tutorial's window. Once that is opened again, the tutorial goes on.</summary>
    [OnEvent(CLOSE_POPUP_DEAD)]
    void ClearTheWaysBack()
    {
        if (HasScope && MyPlayerUnitManager.GetTUnit() is { dead: true })
            Shell.HideAllPopups();
    }

    [OnEvent(CLOSE_POPUP_DEAD, TOUCH_ADVANCE_REAPIR_TAB)]
    void OfferTutorialFor(GameEvent e)
    {
        if (!_doingTutorial)
            RefreshTutorial(e);
    }

    [OnEvent(SHOW_POPUP)]
    void OnScreenOpened(UIPopup popup)
    {
        if (!_doingTutorial && !popup.options.HasFlag(UIPopup.OPTION.TUTORIAL_IGNORE))
            RefreshTutorial();
    }

    [OnEvent(MY_QUEST_GOT_REWARD)]
    void OnRewarded(TQuest rewarded)
    {
        if (QuestRule.GetData(rewarded) is not { } quest)
            return;
        if (dueTutorial == quest)
            dueTutorial = null;
        if (currentTutorial == quest)
            ClearTutorialObjects();
        if (quest.IsTutorialQuest() && _patterns == null && quest.completePattern?.Get() is { Count: > 0 } steps)
            RunScript(steps);
        isRefreshDue = true;
    }

    [OnEvent(TUTORIAL_END)]
    void OnEnded(long? questID)
    {
        // The answer to a skip can come when the next tutorial has begun.
        if (currentTutorial != null && questID != null && questID != currentTutorial.id)
            return;
        objSkipGuide.SetActive(false);
        if (currentTutorial != null)
            ClearTutorialObjects();
        GameSettings.Get().SetLockOrientation(false);
    }

    void OnSkipTutorial()
    {
        Shell.PlayClick();
        if (currentTutorial is { } tutorial)
            AskToSkip(tutorial, null);
    }
}
