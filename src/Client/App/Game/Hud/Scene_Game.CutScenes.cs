using System.Collections;

namespace Orvane;

// While the room plays a cut scene the HUD is away, and the player can only skip: a line, or all of it.
public sealed partial class Scene_Game
{
    const double MinSecondsPerLine = 1;

    (int ChatID, double At) lastCutSceneLine;
    Routine? autoSkip;
    bool isCutSceneRunning;

    /// <summary>The player has asked to skip the cut scene that runs.</summary>
    public static bool skipCutScene
    {
        get => Stage.Local<CutSceneOptions>().SkipCutScene;
        set => Stage.Local<CutSceneOptions>().SkipCutScene = value;
    }

    static bool WantsAutoSkip => !skipCutScene && Room.Get() is { IsInstantMode: true, troom.runningCutScene: true }
        && MyPlayer.Get()?.SkipsCutScenes == true;

    /// <summary>The room calls it with every record that it takes.</summary>
    public void CheckChangeRunningCutScene(TRoom troom)
    {
        // A connection that is lost in the middle brings no word of the end.
        if (isCutSceneRunning && !troom.runningCutScene)
            PinCamera(null, quick: true);
        isCutSceneRunning = troom.runningCutScene;
        RefreshTutorials(isCutSceneRunning);
        RefreshHudVisible();
        if (troom is { runningCutScene: true, can_skip_cut_scene: true } && Room.Mode.IsInstantMode(troom.mode))
            AutoSkipCutScene();
    }

    /// <summary>Remembers the line that a tap would skip.</summary>
    public void NoteCutSceneLine(int chatID) => lastCutSceneLine = (chatID, Time.Unscaled);

    /// <summary>Skips the line that is shown, once it could be read.</summary>
    public void SkipCutScene()
    {
        if (lastCutSceneLine.ChatID < 1 || Time.Unscaled - lastCutSceneLine.At < MinSecondsPerLine)
            return;
        WorldClient.Get().SendPacket(new UnitCutSceneSkipChat { chatID = lastCutSceneLine.ChatID });
        lastCutSceneLine = default;
    }

    /// <summary>Asks to skip the whole cut scene.</summary>
    public void OnSkipCutScene()
    {
        Shell.PlayClick();
        SetSkipping(true);
        Ask(new SkipGame(), options: AskOptions.Background, onFailed: static () => SetSkipping(false));

        static void SetSkipping(bool isSkipping)
        {
            skipCutScene = isSkipping;
            Panel_SideMenu.Get()?.RefreshSkipCutsceneButton();
        }
    }

    /// <summary>For a player who has chosen so, skips as soon as the field is up.</summary>
    public void AutoSkipCutScene()
    {
        if (autoSkip is null or { IsDone: true })
            autoSkip = StartRoutine(SkipOnceLoaded());
    }

    // Never at once: the room that asks may still be in the making, and not yet the current one.
    IEnumerator SkipOnceLoaded()
    {
        do
            yield return Wait.Frame;
        while (Shell.isLoading || !terrain.isfixedObjPosition);
        if (WantsAutoSkip)
            OnSkipCutScene();
    }

    [OnPacket]
    static void WalkInCutScene(UnitCutSceneMove order) =>
        MyUnit?.DoCutSceneMove(order.posX, order.posY, order.speed, order.getDropItem);

    [OnPacket(Packet.Type.ClearCutScene)]
    void EndCutScene()
    {
        MyUnit?.StopCutSceneMove();
        ForEachUnit(static unit =>
        {
            unit.ClearSayTyping();
            unit.ClearEmoticon();
            unit.RefreshAllNames();
        });
    }

    sealed class CutSceneOptions
    {
        public bool SkipCutScene { get; set; }
    }
}
