using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The time that is left in a premium area.</summary>
public sealed class Panel_Premium_Dungeon : EventBehaviour
{
    const float ShowDelay = 0.5f;

    readonly Label textPremiumDungeon = null!;
    double nextDrawAt;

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
        SetActive(false);
        Refresh();
    }

    protected override void OnLateFrame()
    {
        if (Time.Unscaled < nextDrawAt || Room.Get() is not { } room)
            return;
        nextDrawAt = Time.Unscaled + 1;
        var left = GameTime.Get().SpanFromNowSeconds(room.troom.untilAt, noNegative: true);
        textPremiumDungeon.Text = "Panel_Premium_Dungeon_F".L(left.ToString2());
    }
}
