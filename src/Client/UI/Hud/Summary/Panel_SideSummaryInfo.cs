/*
 * Holds three tabs in a body that folds, and settles which tab shows and whether the body is open.
 * IsOpened is what is wanted and isUnfolded is where the body is: ForceActive sets both, while
 * OpenPanel moves the body alone. When the scene or the orientation changes,
 * RefreshSideSummaryInfo picks the tab by the room's mode, locks those that do not fit and lets
 * MakeRoom fold or unfold. Refresh redraws only the current tab and then the title.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The folding panel under the minimap with three tabs: quests, the battle log and the map's hunt.</summary>
public sealed class Panel_SideSummaryInfo : EventBehaviour
{
    /// <summary>
    /// The numbers serve as indexes into the tab buttons, so the order here must match theirs.
    /// </summary>
    public enum TabIndex { QUEST, BATTLE_INFO, HUNT, NONE }

    const float FoldSeconds = 0.2f, FoldedOffset = 220, BriefWidth = 124;

    public readonly UITabManager tabs = null!;
    public readonly CanvasGroup contents = null!;
    public readonly Button btnToggle = null!;

    /// <summary>What is left of the panel when it is folded up in portrait.</summary>
    public readonly Button btnBrief = null!;

    public readonly Button btnOpenPopup = null!;
    public readonly Panel_BattleInfo panelBattleInfo = null!;
    public readonly Panel_Quests panelQuest = null!;
    public readonly Panel_HuntCollection? panelHunt = null;

    public Ink colorCount;

    readonly Label txtTitle = null!, txtBrief = null!, txtCount = null!;
    readonly Image imgBrief = null!;
    readonly CanvasGroup bar = null!, transformContents = null!;
    readonly Label txtHuntProgress = null!;
    readonly SceneObject transformToggle = null!;

    /// <summary>Where the body is, or is on its way to. A tutorial may unfold it against <see cref="IsOpened"/>.</summary>
    bool isUnfolded = true;

    /// <summary>It folds up where quests rest, and in portrait for fights, until the player unfolds it.</summary>
    bool hasMadeRoom;

    /// <summary>Before it folded up by itself.</summary>
    bool wasOpened;

    /// <summary>As the player or the room wants it.</summary>
    public bool IsOpened { get; private set; } = true;

    TabIndex CurrentTab => (TabIndex)tabs.CurrentIndex;

    public static Panel_SideSummaryInfo? Get() => Scene_Game.FindPanel<Panel_SideSummaryInfo>();

    public void Toggle()
    {
        // A press during the slide is ignored, so it cannot turn a half-folded body around.
        if (!Tween.IsRunning(contents))
            ForceActive(!IsOpened);
    }

    public void ForceActive(bool active)
    {
        // Asked before IsOpened is overwritten, so the event goes out only when closed turns to
        // open.
        bool isNew = active && !IsOpened;
        IsOpened = active;
        OpenPanel(active);
        if (isNew)
            Shell.DispatchEvent(PANEL_QUESTS_OPEN);
    }

    public void OpenPanel(bool show)
    {
        if (isUnfolded != show)
            ActiveAnimate(show);
    }

    public void ActiveAnimate(bool doOpen)
    {
        isUnfolded = doOpen;
        transformToggle.LocalRotation = doOpen ? 0 : 180;
        // Needed for folding too, as the body has to be seen while it slides away. It is switched
        // off only when the slide completes.
        contents.SetActive(true);
        if (doOpen)
            panelQuest.RefreshQuestSelected();
        ShowBrief();
        // Two slides at once would both write the opacity and the offset.
        Tween.StopAll(contents);
        // Puts the body at its starting point now, so it does not show for a moment where it was.
        Slide(0);
        Tween.Over(FoldSeconds, Slide).OnComplete(() => contents.SetActive(doOpen)).On(contents);

        void Slide(float share)
        {
            contents.Opacity = doOpen ? share : 1 - share;
            // The offset follows the opacity: at 0.5 the body is 110 aside, at 0 the full 220.
            transformContents.Object.Box.Offset = new Vector2(FoldedOffset * (1 - contents.Opacity), 0);
        }
    }

    /// <summary>Its plate stays, but says nothing while something lies over it, and takes no press that was meant for that.</summary>
    public void SetCovered(bool isCovered)
    {
        bar.Opacity = transformContents.Opacity = isCovered ? 0 : 1;
        bar.BlocksPointer = transformContents.BlocksPointer = !isCovered;
    }

    public override void Refresh()
    {
        btnOpenPopup.SetActive(CurrentTab == TabIndex.QUEST);
        txtHuntProgress.SetActive(CurrentTab == TabIndex.HUNT);
        if (CurrentTab == TabIndex.QUEST)
            panelQuest.Refresh();
        else if (CurrentTab == TabIndex.BATTLE_INFO)
            panelBattleInfo.RefreshContents();
        else if (CurrentTab == TabIndex.HUNT)
            panelHunt?.Refresh();
        // Comes last, so the title reads the quest panel's count after that panel was refreshed.
        RefreshTitle();
    }

    public void RefreshTitle()
    {
        string count = $"({panelQuest.totalCount})";
        txtCount.Text = count;
        // With no tab chosen the old title stays, and so does the icon below when the index has no
        // button.
        txtBrief.Text = txtTitle.Text = CurrentTab switch
        {
            TabIndex.QUEST => $"{"Panel_SideSummary_Tab_Quest".L()} {count.InNight(colorCount)}",
            TabIndex.BATTLE_INFO => "Panel_SideSummary_Tab_BattleInfo".L(),
            TabIndex.HUNT => "Panel_SideSummary_Tab_Hunt".L(),
            _ => txtTitle.Text,
        };
        imgBrief.Icon = tabs.buttons.GetSafe(tabs.CurrentIndex)?.Icon ?? imgBrief.Icon;
    }

    /// <summary>Fights show the log, and the zodiac battle nothing.</summary>
    [OnEvent(GAME_SCENE_REFRESHED, SCREEN_ORIENTATION_CHANGED)]
    public void RefreshSideSummaryInfo()
    {
        if (Room.Get() is not { mode: var mode })
            return;
        // An arena in portrait, for example, selects the battle log, locks the quest tab and folds
        // the body. In landscape the same arena leaves it open.
        bool isFight = Room.Mode.IsInstantModeNotQuestField(mode) || Room.Mode.IsArena(mode);
        bool isClosed = mode == Room.Mode.ZODIAC_BATTLE;
        if (isClosed)
            ForceActive(false);
        btnToggle.Interactable = btnBrief.Interactable = !isClosed;
        // After a room that showed no tab, the quests come back; otherwise the player's own choice
        // is kept.
        var usual = CurrentTab == TabIndex.NONE ? TabIndex.QUEST : CurrentTab;
        Select(isFight ? TabIndex.BATTLE_INFO : isClosed ? TabIndex.NONE : usual);
        SetTabActive(TabIndex.QUEST, !isFight && !isClosed);
        SetTabActive(TabIndex.BATTLE_INFO, !isClosed);
        bool isInTheWay = isFight || mode == Room.Mode.CASTLE_BATTLE;
        // Read after Select, since the current tab may just have changed.
        bool isEmpty = CurrentTab == TabIndex.QUEST && !Room.Mode.CanDoQuestMode(mode);
        MakeRoom(isClosed || isEmpty || (isInTheWay && !SuperLayoutElement.landscape));
    }

    public void SetTabActive(TabIndex tabIndex, bool active) => tabs.buttons.GetSafe((int)tabIndex)?.Interactable = active;

    /// <summary>
    /// A progress of 0.375 reads 37.5%; without a hunt panel it is 0.0%.
    /// </summary>
    public void ShowHuntProgress() => txtHuntProgress.Text = $"{(panelHunt?.GetTotalProgress() ?? 0) * 100:F1}%";

    public void CheckCollectionMapAndChangeTab()
    {
        if (MapTrips.Here is not { } map)
            return;
        bool hasHunt = ResourceManager.Get().GetCollectionsByPlace(map.id) is { Count: > 0 };
        ShowHuntProgress();
        SetTabActive(TabIndex.HUNT, hasHunt);
        // The player must not be left on a tab that was just locked.
        if (!hasHunt && CurrentTab == TabIndex.HUNT)
            Select(TabIndex.QUEST);
    }

    void MakeRoom(bool isNeeded)
    {
        // Only a change of need acts. Repeated scene refreshes therefore do not fold up again what
        // the player has unfolded in the meantime.
        if (hasMadeRoom == isNeeded)
            return;
        hasMadeRoom = isNeeded;
        if (isNeeded)
            wasOpened = IsOpened;
        // When the need ends, a body that was open before opens again, and one that the player
        // unfolded meanwhile stays open. If it was closed before and still is, both flags are
        // false and it stays closed.
        ForceActive(!isNeeded && (IsOpened || wasOpened));
    }

    [OnEvent(SCREEN_ORIENTATION_CHANGED)]
    void ShowBrief()
    {
        bool isBrief = !isUnfolded && !SuperLayoutElement.landscape;
        btnBrief.SetActive(isBrief);
        bar.SetActive(!isBrief);
        // The folded plate is held to 124; otherwise the width is free again.
        Object.Box.MaxWidth = isBrief ? BriefWidth : Length.Auto;
    }

    void OnOpenQuestBook() => panelQuest.OnShowQuestUI();

    void Select(TabIndex tab)
    {
        if (tab != CurrentTab)
            tabs.SetCurrentIndex((int)tab);
    }

    void OnTabChanged()
    {
        // Choosing a real tab unfolds the body, while switching to none must not.
        if (CurrentTab != TabIndex.NONE)
            ForceActive(true);
        Refresh();
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(SIDESUMMARYINFO_TAB_CHANGED);
    }

    [OnEvent(MY_UNIT_JOINED)]
    void FollowMap()
    {
        // The hunt data has to be renewed first, because the progress shown next is read from it.
        panelHunt?.RefreshData();
        CheckCollectionMapAndChangeTab();
    }
}
