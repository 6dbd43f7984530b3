/*
 * Every five seconds while a party's raid is under way, this compares each player's position with
 * the one last seen, and tells the players who may be voted out whenever that set has changed.
 */
namespace Orvane.Practice;

// Members who neither move nor fight may be voted out of the raid.
sealed partial class Raid
{
    const double IdleTime = 45, LookInterval = 5;

    readonly Dictionary<long, (Vector2 Place, double Since)> watch = [];
    HashSet<long> idlers = [];
    double nextLookAt;

    public override void Advance(double now)
    {
        if (party == null || !IsUnderWay || now < nextLookAt)
            return;

        nextLookAt = now + LookInterval;
        var idle = Field.Players.Where(player => IsIdle(player, now)).Select(player => player.Character.ID).ToHashSet();
        if (idle.SetEquals(idlers))
            return;
        idlers = idle;
        foreach (var player in Field.Players)
        {
            var notice = new ShowKickableBadMember();
            notice.bad_member_ids.AddRange(idle.Where(id => id != player.Character.ID));
            player.Send(notice);
        }
    }

    bool IsIdle(Player player, double now)
    {
        var last = watch.GetValueOrDefault(player.UnitID);
        // Fighting, being dead or being a bot restarts the clock just as moving does. A member
        // last seen active at 100 is idle from the first look after 145.
        if (last.Place != player.Position || player.IsFighting || player.IsDead || player.Character.IsBot)
            watch[player.UnitID] = last = (player.Position, now);
        return now > last.Since + IdleTime;
    }
}
