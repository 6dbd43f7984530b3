/*
 * Lets the unit pick up drops and keeps track of the one it touches. GetDropItem turns away a dead
 * or riding unit, sends the gesture through ReachDown, then searches a circle and takes the first
 * drop that is due. EnterDropItem and LeaveDropItem maintain touchedDropItem for the button, which
 * does not limit what GetDropItem finds.
 */
using static Orvane.GameEventType;

namespace Orvane;

// Picking up what lies on the ground.
public sealed partial class MyPlayerUnit
{
    /// <summary>
    /// The first interval holds for every gesture, the second for one drop. After taking A at 0
    /// seconds, a tap at 0.5 skips A and may take B; A is due again only after 1 second.
    /// </summary>
    const float PickUpInterval = 0.45f, SameDropInterval = 1, PickUpRadius = 24;

    static readonly Vector2 PickUpOffset = new(0, 16);

    /// <summary>
    /// Shared by both searches and overwritten by each, so only the first entries up to the
    /// returned count are valid. No more than 32 hits fit.
    /// </summary>
    readonly Collider[] dropsInReach = new Collider[32];
    /// <summary>
    /// Negative infinity makes the first gesture pass the interval test at any time.
    /// </summary>
    double _dropItemTicker = double.NegativeInfinity;

    /// <summary>The item that the unit stands on.</summary>
    public DropItem? touchedDropItem { get; private set; }

    public void GetDropItem()
    {
        if (gs_tunit is { dead: true })
        {
            Shell.ShowCenterLabel(StatusCode.UNIT_DEAD);
            return;
        }
        if (MyPlayer.Get() is { } player && (IsRiding || player.IsPetSummoned(ItemPetType.RIDE)))
        {
            // For a quest that collects drops on this map the mount is sent away, and the player
            // must tap again to pick up.
            if (CollectsForQuestHere())
                player.pet.DespawnCurrentPet2();
            else
                Shell.ShowRefusal("Cannot_Get_DropItem_On_Riding".L());
            return;
        }
        if (!ReachDown())
            return;

        Shell.DispatchEvent(GET_DROP_ITEM_CLICKED);
        int count = Physics.OverlapCircle(gs_position + PickUpOffset, PickUpRadius, Scene_Game.layerDropItem, dropsInReach);
        foreach (var area in dropsInReach.AsSpan(0, count))
        {
            if (area.Object.GetInParents<DropItem>() is { } drop && Time.Now - drop.lastGotAt > SameDropInterval)
            {
                Take(drop);
                return;
            }
        }
    }

    /// <returns>False while the last gesture is not over.</returns>
    bool ReachDown()
    {
        if (Time.Now - _dropItemTicker < PickUpInterval)
            return false;
        _dropItemTicker = Time.Now;
        WorldClient.Get().SendPacket(new Say { text = "/pickup", chat_message_type = ChatMessageType.LOCAL });
        return true;
    }

    static void Take(DropItem drop)
    {
        // Stamped before the outcome is known, so a failed attempt also waits for its turn.
        drop.lastGotAt = Time.Now;
        drop.Acquire();
    }

    static bool CollectsForQuestHere() =>
        NavigationManager.Get().GetTargetQuest() is { } quest && QuestRule.GetData(quest)?.objectives.Get() is { } goals
        && goals.Exists(goal => goal.type == QuestObjectiveType.GET_FIELD_DROP_ITEM && goal.param4 == Room.Get()?.troom.mapID);

    void EnterDropItem(Collider c)
    {
        if (c.Object.GetInParents<DropItem>() is { } drop)
        {
            touchedDropItem = drop;
            drop.TriggerDropItem(true);
            Shell.DispatchEvent(AROUND_DROP_ITEM);
        }
        Panel_Dpad_Buttons.Get()?.RefreshGetDropButton(touchedDropItem);
    }

    void LeaveDropItem(Collider c)
    {
        c.Object.GetInParents<DropItem>().OrNull()?.TriggerDropItem(false);
        var body = Get<BoxCollider>()!.Bounds;
        // Other drops may still lie under the unit, so the body's box is searched anew. The last
        // hit becomes the touched one, or null if there is none.
        int count = Physics.OverlapBox(body.Center, body.Size, 0, Scene_Game.layerDropItem, dropsInReach);
        touchedDropItem = count > 0 ? dropsInReach[count - 1].Object.GetInParents<DropItem>() : null;
        Panel_Dpad_Buttons.Get()?.RefreshGetDropButton(touchedDropItem);
    }
}
