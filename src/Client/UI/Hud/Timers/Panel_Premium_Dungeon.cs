using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The time that is left in a premium area.</summary>
public sealed class Panel_Premium_Dungeon : EventBehaviour
{
    const float ShowDelay = 0.5f;

    readonly ClockLabel textPremiumDungeon = null!;

    [OnEvent(MY_ROOM_JOINED, MY_ROOM_UPDATED)]
    public override void Refresh()
    {
        Tween.StopAll(this);
        if (Room.Get() is not { IsPremium: true, IsAlive: true })
            SetActive(false);
        else if (!Object.ActiveSelf)
            Tween.Sequence().Wait(ShowDelay).Call(() => SetActive(true)).On(this);
    }

    // The first room is joined before the scene is there.
    protected override void OnCreated()
    {
        base.OnCreated();
        textPremiumDungeon.Follow(GetTimeLeft, static left => "Panel_Premium_Dungeon_F".L(left.ToString2()));
        SetActive(false);
        Refresh();
    }

    static TimeSpan? GetTimeLeft() => Room.Get() is { } room ? GameTime.Get().SpanFromNowSeconds(room.troom.untilAt) : null;
}
