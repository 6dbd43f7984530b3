namespace Orvane;

/// <summary>
/// What comes one under the other at the upper edge: the HUD's plates, the banner of a boss or a siege, the line in the middle, and
/// the toasts, the newest first. This alone says where each of them begins.
/// </summary>
public sealed class TopStack
{
    const float Gap = 4;

    /// <summary>Where the stack begins without a HUD, and under one that is taller than usual, in points from the edge.</summary>
    const float Highest = 66, Lowest = 130, InPortrait = 144;

    /// <summary>An item's tooltip lies right under the line and would lose its name, and so would a window in portrait.</summary>
    const float AtEdge = 4;

    /// <summary>Over the player's figure stands a name, and a little under the feet is room again.</summary>
    const float NameRoom = 8, FeetRoom = 24;

    /// <summary>Without a stack 0, and otherwise that of the last frame, by which it finds its place in this one.</summary>
    float height;

    public TopStack() => Stage.Current.Each(FramePhase.Late, Place);

    /// <summary>
    /// The ways back into play stay free, however tall they are, since whoever falls is often still pressing keys. A fight's result
    /// comes while its last finds are still told, and its verdict stands high.
    /// </summary>
    static float StartInLandscape => Gap + (
        Shell.FindAside(Spot.Top) is { } question ? Math.Max(BottomOf(question), Highest)
        : Shell.GetPopup<RoomResultPopup>() != null ? 0
        : Scene_Game.FindPanel<Panel_DeadSpawn>() is { Object.ActiveInTree: true } waysBack ? BottomOf(waysBack)
        : Panel_SideMenu.Get() is { Object.ActiveInTree: true } menu ? Math.Clamp(BottomOf(menu), Highest, Lowest)
        : Highest);

    /// <summary>
    /// In portrait most windows lie over the tracker, but a person who talks and a short question leave it in sight. News would hide
    /// the verdict on a fight.
    /// </summary>
    static bool IsWindowAbove(float y)
    {
        // By number, since this runs each frame and leaves no garbage.
        for (int i = 0; i < Shell.popups.Count; i++)
        {
            var popup = Shell.popups[i];
            if (popup is Popup_Chats or RoomResultPopup || (popup.BlocksControl && popup.Rect.World.Top > y))
                return true;
        }
        return Scene_Game.Get() is { } scene && (scene.panelItemsBag.isOpen || scene.panelMainMenu.IsActive);
    }

    static float TopOf(Component panel) => FromTop(panel.Rect.World.Top);

    static float BottomOf(Component panel) => FromTop(panel.Rect.World.Y);

    static float FromTop(float y)
    {
        var window = Stage.Current.Window.Size;
        return (window.Y - y) / Canvas.ScaleFor(window);
    }

    /// <summary>What is asked, offered or said beside the player in portrait.</summary>
    static Component? FindSpeaker()
    {
        var speaker = Panel_Tutorials.Instance?.Words ?? Shell.FindAside(Spot.Top) ?? (Component?)Shell.GetPopup<Popup_AutoEquipItem>()
            ?? Scene_Game.FindPanel<Panel_NPCSayQuest>();
        return speaker?.Object.ActiveInTree == true ? speaker : null;
    }

    void Place()
    {
        var boss = Shell.GetPopup<Popup_MapAlert_Boss>();
        var siege = Shell.GetPopup<Popup_CastleBattle_Notice>() is { IsInStack: true } notice ? notice : null;
        var label = Shell.GetPopup<Popup_CenterLabel>();
        var toasts = Shell.VisibleToasts;
        var tracker = Panel_SideSummaryInfo.Get();
        var (start, hidesTracker) = SuperLayoutElement.landscape ? (StartInLandscape, false) : StartInPortrait(tracker);
        tracker?.SetCovered(hidesTracker);
        if (boss == null && siege == null && label == null && toasts.Count == 0)
        {
            height = 0;
            return;
        }

        float top = start;
        if (boss != null)
            top = boss.StandAt(top) + Gap;
        if (siege != null)
            top = siege.StandAt(top) + Gap;
        // In portrait the folded tracker leaves room for a banner alone, unless a window lies over it.
        if (start > AtEdge && tracker?.btnBrief is { IsActive: true } foldedTracker)
            top = Math.Max(top, BottomOf(foldedTracker) + Gap);
        if (label is { IsAtTop: true })
        {
            bool isOverToolTip = SuperLayoutElement.landscape && Panel_ToolTip.Get()?.IsActive() == true;
            top = Math.Max(top, label.StandAt(isOverToolTip ? AtEdge : top) + Gap);
        }
        for (int i = toasts.Count - 1; i >= 0; i--)
            top = toasts[i].StandAt(top) + Gap;
        height = top - start;
    }

    /// <summary>
    /// Between the tracker and the player; where that is too narrow, over the tracker; and under the feet where nothing else is left.
    /// </summary>
    /// <returns>Also whether the tracker would be seen in part: then nothing of it is shown, and nothing can be pressed.</returns>
    (float Start, bool HidesTracker) StartInPortrait(Panel_SideSummaryInfo? tracker)
    {
        bool hasTracker = tracker?.Object.ActiveInTree == true, isFolded = hasTracker && tracker!.btnBrief.IsActive;
        if (IsWindowAbove(hasTracker ? tracker!.Rect.World.Y : 0))
            return (AtEdge, false);
        var player = Scene_Game.Get()?.PlayerInWindow;
        var speaker = FindSpeaker();
        bool isSaidBelow = speaker?.Rect.World.Top < player?.Y, isTakenBelow = isSaidBelow || Shell.IsBlockControl;
        if (isSaidBelow)
            speaker = null;
        float under = Math.Max(speaker == null ? 0 : BottomOf(speaker), hasTracker ? BottomOf(tracker!) : InPortrait - Gap) + Gap;
        if (speaker == null && hasTracker && (isFolded || (!HasRoom(under) && (isTakenBelow || HasRoom(TopOf(tracker!))))))
            return (TopOf(tracker!), height > 0);
        return (HasRoom(under) ? under : FromTop(player!.Value.Y) + FeetRoom,
            hasTracker && speaker?.Rect.World.Overlaps(tracker!.Rect.World) == true);

        bool HasRoom(float top) => player is not { } figure || top + height <= FromTop(figure.Top) - NameRoom;
    }
}
