/*
 * Runs one tower floor and keeps the climb's progress. The BestTimes of TowerClimb are the shared
 * record: Award writes them on a win, and HighestOpenFloor derives from them which floor Enter
 * admits to and Report shows. Climb fills the same record for veterans, bots and testers, so
 * floors opened that way count like those won in a fight.
 */
namespace Orvane.Practice;

/// <summary>A run for one on a floor of the abyss tower. Who falls has lost; who wins may enter the floor above.</summary>
sealed class TowerFloor : DungeonRun
{
    const int WireMode = 21, VeteransFloors = 4;

    /// <summary>The client's banner comes this long after the call to get ready, and holds the controls while it shows.</summary>
    const double BannerDelay = 2;

    public override int Number => WireMode;

    protected override double TimeLimit => 180;

    protected override double ReadyTime => BannerDelay + GameData.MAP.START_UI_SHOW_SECOND_ABYSS_TOWER;

    protected override double? ResultTime => null;

    protected override MailType RewardMail => MailType.ABYSS_TOWER_REWARD;

    public override void Describe(TRoom room, Player viewer) => room.scoreInfo.Add(ValueGrammar.Print(MonstersLeft));

    /// <summary>
    /// Notes the time as well as naming the packs, so it must run once per win: a second call would
    /// find the floor already recorded and leave out the first-clear pack.
    /// </summary>
    protected override IEnumerable<long> Award(Player winner, double seconds)
    {
        int floor = MapRule.GetAbyssTowerFloorByMap(Map);
        var times = winner.State<TowerClimb>().BestTimes;
        bool isFirst = !times.TryGetValue(floor, out double best);

        // On the wire a time of 0 is none.
        double time = Math.Max(1, Math.Round(seconds * TimeSpan.MillisecondsPerSecond));
        // A first clear needs its own case, since best is then 0 and the minimum would keep that
        // 0. After 83457, a run of 90000 changes nothing.
        times[floor] = isFirst ? time : Math.Min(best, time);
        return isFirst ? [.. Map.rewardPackIDs, Map.rewardPackID_First] : Map.rewardPackIDs;
    }

    [Enters(WireMode)]
    static int Enter(Player player, Land land, RequestJoinRoom _) =>
        MapRule.GetAbyssTowerFloorByMap(land.Record) > HighestOpenFloor(player) ? StatusCode.CANNOT_USE_HERE
        : new TowerFloor { OwnerID = player.Character.ID }.AdmitAlone(player, land, ResourceTag.ABYSS_TOWER);

    [Handles]
    static GetAbyssTowerData.Result Report(Player player, GetAbyssTowerData request)
    {
        int open = HighestOpenFloor(player);
        // A negative floor asks for the highest open one.
        int floor = request.select_floor < 0 ? open : request.select_floor;
        // Goes from floor to map and back again; a floor that does not come out as at least 1 is
        // refused.
        if (MapRule.GetAbyssTowerFloorByMap(ResourceMap.Get(MapRule.GetAbyssTowerMapIdByFloor(floor))) < 1)
            return new() { status = StatusCode.NOT_EXIST_ROOM };

        // Those without a time on this floor read as 0 and must be filtered out, or MinBy would
        // rank them first. If nobody has cleared it, tower stays null.
        var fastest = player.Server.Characters.All.Where(climber => TimeOf(climber) > 0).MinBy(TimeOf);
        return new()
        {
            current_floor = open,
            tower = fastest == null ? null : new()
            {
                floor = floor,
                myClearTime = TimeOf(player.Character),
                rank1stClearTime = TimeOf(fastest),
                rank1stClearName = fastest.Name,
            },
        };

        double TimeOf(Character climber) => climber.State<TowerClimb>().BestTimes.GetValueOrDefault(floor);
    }

    [Goal]
    static long TowerFloorsCleared(Player player) => player.State<TowerClimb>().HighestCleared;

    [Veteran]
    static void ClimbAsVeteran(Player player) => Climb(player, VeteransFloors, secondsPerFloor: 75);

    /// <summary>Each bot has got a floor further than the last, so that there are times to beat.</summary>
    [BotSetup]
    static void ClimbAsBot(Bot bot) => Climb(bot.Player, bot.Number + 1, secondsPerFloor: 48.25 + 4.5 * bot.Number);

    [TesterCommand("floor", "Opens the Abyss Tower up to that floor.")]
    static string OpenUpTo(Player player, int floor)
    {
        // Clearing the floor below is what opens one: for 5, floors 1 to 4 get times and 5 becomes
        // the highest open. Floors already open stay so.
        Climb(player, floor - 1, secondsPerFloor: 120);
        return $"Floor {HighestOpenFloor(player)} is open.";
    }

    static int FloorCount => ResourceManager.Get().GetAbyssTowerMap().Count;

    /// <summary>
    /// With nothing cleared the highest is 0, which opens floor 1; with the last one cleared the
    /// cap keeps the result on a floor that exists.
    /// </summary>
    static int HighestOpenFloor(Player player) => Math.Min(player.State<TowerClimb>().HighestCleared + 1, FloorCount);

    /// <summary>
    /// TryAdd leaves times already earned alone. At 75 seconds per floor, floor 2 gets 75 + 3 * 2 =
    /// 81 seconds, stored as 81000.
    /// </summary>
    static void Climb(Player player, int floors, double secondsPerFloor)
    {
        for (int floor = 1; floor <= Math.Min(floors, FloorCount); floor++)
            player.State<TowerClimb>().BestTimes.TryAdd(floor, (secondsPerFloor + 3 * floor) * TimeSpan.MillisecondsPerSecond);
    }
}
