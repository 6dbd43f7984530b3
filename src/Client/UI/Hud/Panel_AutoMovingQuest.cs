/*
 * Shows how far the navigation goal is while the player's unit walks there, and offers a teleport.
 * Refresh, run by events, decides whether the panel shows and then updates the tickets and the
 * distance. OnFrame moves the dots and redraws the distance only when it differs from
 * shownDistance. OnTeleport asks the quest to join the goal's room and, if a Popup_Alert comes
 * first among the popups, starts a routine that hides it once CheckCanTeleport fails.
 */
using System.Collections;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>Shows while the unit walks to a goal by itself: how far it still is, and a button to teleport there.</summary>
public sealed class Panel_AutoMovingQuest : EventBehaviour
{
    /// <summary>In tiles. From here on neither the distance nor a ticket is worth it.</summary>
    const int Near = 10;

    const float SecondsPerDot = 1;

    static readonly string[] Dots = [".", "..", "..."];

    readonly SceneObject objTeleport = null!, objDoing = null!;
    readonly Label txtGoal = null!;
    readonly Label txtDoing = null!;
    readonly Label txtTicketCount = null!;
    readonly Label txtDistToTarget = null!;
    int shownDistance;

    static NavigationManager Navigation => NavigationManager.Get();

    [OnEvent(MY_PLAYER_UPDATED, MY_PLAYER_BAG_ITEM_UPDATED, MY_UNIT_INIT, MY_UNIT_UPDATED_AUTO_ENABLED, MY_UNIT_UPDATED_AUTO_MOVING,
        QUEST_NAVIGATION_UPDATED, CALCULATE_PATH)]
    public override void Refresh()
    {
        // Walking under automatic play or while following does not count, so the panel stays
        // hidden then.
        SetActive(MyPlayer.Get() != null && MyPlayerUnit.Get() is { IsAutoMoving: true }
            && !Scene_Game.IsAutoOn && Scene_Game.GetFollow() != FollowMode.ENABLED);
        if (!Object.ActiveSelf)
            return;
        txtTicketCount.Text = NotationRule.NumberNotation(MyPlayer.Get()!.TeleportTicketCount);
        ShowDistance();
    }

    public bool CheckCanTeleport()
    {
        if (Navigation.GetNavigationTarget().Type == NavigationManager.TargetType.NONE || Room.Get() is not { } room
            || room.ResMap?.ContainsTag(ResourceTag.MAIN_TUTORIAL) == true)
            return false;

        var (mapID, npcID) = Navigation.GetTargetMapAndNPC();
        // On another map a map ID is enough, but on the same map the goal must be an NPC. From map
        // 5, the goal (5, 0) fails while (6, 0) and (5, 3) pass, given a distance of at least 11.
        return mapID > 0 && (mapID != room.troom.mapID || npcID > 0) && Navigation.GetLeftDistanceToTarget() > Near
            && QuestRule.GetData(Navigation.GetTargetQuest())?.ContainsTag(ResourceTag.CAN_NOT_QUEST_TELEPORT) != true;
    }

    public void OnTeleport()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.quest.JoinRoomByTargetQuest(Refresh);
        if (Shell.popups is [Popup_Alert question, ..])
            question.StartRoutine(WithdrawOnArrival(question));
    }

    protected override void OnFrame()
    {
        // The remainder, cut to an int, gives an index from 0 to 2: at 4.7 seconds, 4.7 % 3 is
        // 1.7, so index 1 shows two dots.
        txtDoing.Text = Dots[(int)(Time.Unscaled / SecondsPerDot % Dots.Length)];
        if (Navigation.GetLeftDistanceToTarget() != shownDistance)
            ShowDistance();
    }

    // The walk goes on while the player is asked.
    IEnumerator WithdrawOnArrival(Popup_Alert question)
    {
        while (CheckCanTeleport())
            yield return Wait.Frame;
        question.Hide();
    }

    void ShowDistance()
    {
        shownDistance = Navigation.GetLeftDistanceToTarget();
        objTeleport.SetActive(CheckCanTeleport());
        bool isFar = shownDistance > Near && Navigation.GetNavigationTarget().Type != NavigationManager.TargetType.NONE;
        txtDistToTarget.SetActive(isFar);
        objDoing.SetActive(!isFar);
        string name = isFar ? Navigation.GetNavigationTargetName() : "";
        txtGoal.Text = name;
        if (!isFar)
            return;
        // Beside a goal's name the bare number is enough, as in 25m; without a name the localized
        // sentence carries it.
        txtDistToTarget.Text = name == "" ? "Remain_Distance_F".L(shownDistance) : $"{shownDistance}m";
    }
}
