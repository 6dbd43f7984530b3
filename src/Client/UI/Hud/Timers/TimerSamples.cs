/*
 * Fills the two clock panels with example data: the mission clock is started by hand, the premium
 * one depends on the room that Prepare sets.
 */
namespace Orvane;

sealed class Panel_TimerSample : Sample<Panel_Timer>
{
    protected override void Fill(Panel_Timer timer)
    {
        var pack = new TimerPack();
        // With 95 seconds, below 180, it is urgent from the first draw.
        pack.Set_TimeOver(95, emergencyTime: 180, isReverse: true);
        timer.Initialize("Sample", pack, desc: "Panel_DungeonTime_Title".L());
    }
}

sealed class Panel_Premium_DungeonSample : Sample<Panel_Premium_Dungeon>
{
    public override float Seconds => 1;

    public override void Prepare()
    {
        var room = new TRoom { isPremium = true, untilAt = (long)GameTime.Get().NowSeconds + 2_900 };
        Shell.Room = new Room(new JoinRoom { room = room });
    }
}
