using System.Globalization;

namespace Orvane;

// The button that skips the main tutorial.
public sealed partial class Panel_SideMenu
{
    const string FunnelPrefix = "TS";

    readonly Button btSkipMainTutorial = null!;
    bool _waitSkipMainTutorial;

    /// <summary>A skip was asked for and not yet granted. Clicks on units do nothing meanwhile.</summary>
    public bool IsWaitSkipMainTutorial() => _waitSkipMainTutorial;

    public void SetWaitSkipMainTutorial(bool wait) => _waitSkipMainTutorial = wait;

    public void OnSkipMainTutorial()
    {
        if (MyPlayer.Get() is not { gs_mainTutorialCompleted: false } || _waitSkipMainTutorial)
            return;
        Shell.ShowQuestionOnTop("Alert_SkipMainTutorial".L(), SkipMainTutorial).SetDeed("CutScene_Skip");
    }

    /// <summary>While a tutorial runs, its own button is there to skip it.</summary>
    public void RefreshSkipTutorialButton() => btSkipMainTutorial.SetActive(!_waitSkipMainTutorial
        && MyPlayer.Get() is { gs_mainTutorialCompleted: false } && Panel_Tutorials.Instance?.IsTutorialDoing() == false);

    /// <summary>The highest step that the player's begun quests name.</summary>
    static int FurthestFunnelStep(IEnumerable<TQuest> quests) => quests
        .Where(static quest => quest.state != QuestState.NOT_STARTED && !quest.IsTutorialQuest())
        .SelectMany(static quest => QuestRule.GetData(quest)?.skipFunnelIDs.Get() ?? [])
        .Select(static id => id?.StartsWith(FunnelPrefix, StringComparison.Ordinal) == true
            && int.TryParse(id.AsSpan(FunnelPrefix.Length), CultureInfo.InvariantCulture, out int step) ? step : 0)
        .Append(0)
        .Max();

    void SkipMainTutorial()
    {
        if (MyPlayer.Get() is not { gs_mainTutorialCompleted: false })
            return;
        _waitSkipMainTutorial = true;
        WorldClient.Get().SendPacket(new SkipMainTutorial());
        btSkipMainTutorial.SetActive(false);
        NavigationManager.Get().EndQuestNavigation(checkAct: true, verbose: true, forcedKeepAuto: false);
        int step = FurthestFunnelStep(MyPlayer.Get()?.GetQuestDic().Values ?? []);
        PlatformManager.Get().SendFunnel(FunnelPrefix + ValueGrammar.Print(step));
    }

    // A request that was lost with its connection must not block the player for good.
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void ForgetSkipRequest() => _waitSkipMainTutorial = false;
}
