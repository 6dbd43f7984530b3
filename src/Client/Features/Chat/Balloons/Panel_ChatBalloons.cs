/*
 * Lends speech balloons to units from a pool. SetBalloonText finds the unit's active balloon or
 * takes a free one, creating it when none is left, and ReturnBalloon puts it back. A balloon is
 * either in the dictionary, under its unit's id, or on the stack, and both methods must keep it
 * so.
 */
using static Orvane.UnitChatBalloon;

namespace Orvane;

/// <summary>Hands out the balloons of those who speak, at most one to a unit, and takes them back.</summary>
public sealed class Panel_ChatBalloons : EventBehaviour
{
    const int ReadyBalloons = 5;

    readonly Dictionary<long, UnitChatBalloon> activeUnitChatBalloons = [];
    readonly Stack<UnitChatBalloon> deactiveUnitChatBalloons = [];

    public static Panel_ChatBalloons? Get() => Scene_Game.Get()?.panel_ChatBalloons;

    public void SetBalloonText(
        MovableUnit movableUnit, string? sayName, string text, Color bubbleColor, bool enableLongText, float delay,
        BalloonType type)
    {
        // Speech of a unit that cannot be seen is dropped, not kept for later. A balloon the unit
        // already has is left as it is.
        if (movableUnit.transparency <= 0 || !movableUnit.GetIsShowLayerForPhotoOption() || movableUnit.isOutOfScreen)
            return;
        if (!activeUnitChatBalloons.TryGetValue(movableUnit.gs_id, out var balloon))
        {
            balloon = deactiveUnitChatBalloons.TryPop(out var free) ? free : NewBalloon();
            activeUnitChatBalloons[movableUnit.gs_id] = balloon;
        }
        // Runs for a balloon in use too, so new speech takes over the unit's balloon.
        balloon.SetInfo(movableUnit, sayName, text, bubbleColor, enableLongText, delay, type);
    }

    /// <summary>Ends a unit's balloon, if it is of that kind.</summary>
    public void ReturnBalloon(long unitId, BalloonType type)
    {
        if (!activeUnitChatBalloons.TryGetValue(unitId, out var balloon) || (type != BalloonType.ALL && type != balloon.type))
            return;
        activeUnitChatBalloons.Remove(unitId);
        deactiveUnitChatBalloons.Push(balloon);
        balloon.Deactive();
    }

    public void AllReturnBalloon()
    {
        // The keys are copied first, because ReturnBalloon removes entries from the dictionary.
        foreach (long unitID in activeUnitChatBalloons.Keys.ToList())
            ReturnBalloon(unitID, BalloonType.ALL);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        while (deactiveUnitChatBalloons.Count < ReadyBalloons)
            deactiveUnitChatBalloons.Push(NewBalloon());
    }

    UnitChatBalloon NewBalloon() => Template.Of<UnitChatBalloon>().Create(Object, active: false).Get<UnitChatBalloon>()!;
}
