namespace Orvane;

/// <summary>
/// What comes one under the other at the upper edge: the HUD's plates, a boss's banner, the line in the middle, and the toasts, the
/// newest first. This alone says where each of them begins.
/// </summary>
public sealed class TopStack
{
    const float Gap = 4;

    /// <summary>
    /// Where the stack begins without a HUD, and under one that is taller than usual, in points from the edge. In portrait it
    /// always lies over the tracker, since the player stands close below that.
    /// </summary>
    const float Highest = 66, Lowest = 130, InPortrait = 140;

    /// <summary>In portrait a question takes the room over the player, and news goes under their feet.</summary>
    const float UnderPlayer = 344;

    /// <summary>An item's tooltip lies right under the line, and would lose its name.</summary>
    const float OverToolTip = 4;

    public TopStack() => Stage.Current.Each(FramePhase.Late, Place);

    /// <summary>
    /// The ways back into play stay free, however tall they are, since whoever falls is often still pressing keys; in portrait
    /// those lie elsewhere, but the offer to put something on does not.
    /// </summary>
    static float HudBottom =>
        Shell.FindAside(Spot.Top) is { } question
            ? Math.Max(BottomOf(question), SuperLayoutElement.landscape || IsPlayerLow ? Highest : UnderPlayer)
        : !SuperLayoutElement.landscape ? Shell.GetPopup<Popup_AutoEquipItem>() is { } offer ? BottomOf(offer) : InPortrait
        : Scene_Game.FindPanel<Panel_DeadSpawn>() is { Object.ActiveInTree: true } waysBack ? BottomOf(waysBack)
        : Panel_SideMenu.Get() is { Object.ActiveInTree: true } menu ? Math.Clamp(BottomOf(menu), Highest, Lowest)
        : Highest;

    /// <summary>Near the map's lower edge the camera leaves room over the player instead.</summary>
    static bool IsPlayerLow => Scene_Game.Get()?.PlayerInWindow is { } player && FromTop(player.Center.Y) > UnderPlayer;

    static float BottomOf(Component panel) => FromTop(panel.Rect.World.Y);

    static float FromTop(float y)
    {
        var window = Stage.Current.Window.Size;
        return (window.Y - y) / Canvas.ScaleFor(window);
    }

    static void Place()
    {
        var boss = Shell.GetPopup<Popup_MapAlert_Boss>();
        var label = Shell.GetPopup<Popup_CenterLabel>();
        var toasts = Shell.VisibleToasts;
        if (boss == null && label == null && toasts.Count == 0)
            return;

        float top = HudBottom + Gap;
        if (boss != null)
            top = boss.StandAt(top) + Gap;
        // In portrait the folded tracker leaves room for the banner alone.
        if (Panel_SideSummaryInfo.Get()?.btnBrief is { IsActive: true } foldedTracker)
            top = Math.Max(top, BottomOf(foldedTracker) + Gap);
        if (label is { IsAtTop: true })
        {
            bool isOverToolTip = SuperLayoutElement.landscape && Panel_ToolTip.Get()?.IsActive() == true;
            top = Math.Max(top, label.StandAt(isOverToolTip ? OverToolTip : top) + Gap);
        }
        for (int i = toasts.Count - 1; i >= 0; i--)
            top = toasts[i].StandAt(top) + Gap;
    }
}
