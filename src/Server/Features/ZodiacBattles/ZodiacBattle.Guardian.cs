using static Orvane.Practice.GuardianMood;

namespace Orvane.Practice;

/// <summary>What the guardian makes of those who stand around it.</summary>
enum GuardianMood { Alone, Disputed, Courted, Led }

// The guardian sleeps as a statue. The nation that stands by it alone wakes it and leads it on; enemies who do so instead turn it to
// stone again.
sealed partial class ZodiacBattle
{
    const string StatuePlace = "STATUE", RedGoal = "GOAL_RED", BlueGoal = "GOAL_BLUE";
    const double LookInterval = 0.25;

    /// <summary>Clients show the ring around it for two turns of its picture.</summary>
    const double RingInterval = 1.6;

    /// <summary>While the enemy's siren sings, the guardian is so much slower on the way to her.</summary>
    const float SungPace = 0.5f;

    Guardian guardian = null!;
    GuardianMood mood;

    /// <summary>The team that it follows; 0 while it sleeps.</summary>
    int ledBy;

    /// <summary>The team that gathers energy to wake it, or to turn it to stone.</summary>
    int courtedBy;

    double energy, lookedAt, ringAt;

    static GameDataZodiacBattle Rules => GameData.ZODIACBATTLE!;

    public override void Advance(double now)
    {
        double passed = Math.Min(now - lookedAt, 2 * LookInterval);
        if (passed < LookInterval)
            return;
        lookedAt = now;
        ThinkForBots();
        if (IsUnderWay)
            Attend(passed);
        AdvanceQueue(now);
    }

    void Attend(double passed)
    {
        bool hasReds = IsBeside(TeamCode.RED), hasBlues = IsBeside(TeamCode.BLUE);
        int alone = hasReds == hasBlues ? 0 : hasReds ? TeamCode.RED : TeamCode.BLUE;
        var now = hasReds && hasBlues ? Disputed : alone == 0 ? Alone : alone == ledBy ? Led : Courted;
        if (now == Courted && courtedBy != alone)
        {
            courtedBy = alone;
            energy = 0;
            mood = Alone;
        }
        if (now != mood)
            ChangeMood(now);
        if (Server.Now >= ringAt)
            DrawRing();

        if (mood == Courted)
            energy += passed * Rules.ZODIAC_UNIT_ENERGY_ADD_VALUE_PER_SEC;
        if (mood == Led && guardian.Position == GoalOf(ledBy))
            End(ledBy);
        else if (mood == Courted && energy >= Rules.ZODIAC_UNIT_ENERGY_MAX)
            Turn();
        memory.GuardianAt = [guardian.Position.X, guardian.Position.Y];
        memory.LedBy = ledBy;
    }

    /// <summary>The ring lies on the ground, and so is half as high as it is wide.</summary>
    bool IsBeside(int team)
    {
        var centre = guardian.Position + new Vector2(Rules.GetZodiacDetectablePosition(0), Rules.GetZodiacDetectablePosition(1));
        return Field.Players.Any(player => player.Team == team && !player.IsDead
            && ((player.Position - centre) * new Vector2(1, 2)).Length() <= Rules.ZODIAC_BATTLE_DETECTABLE_RANGE);
    }

    /// <summary>Wakes the sleeper, or turns the one that is awake to stone.</summary>
    void Turn()
    {
        var place = guardian.Position;
        int leader = ledBy == 0 ? courtedBy : 0;
        Field.Remove(guardian);
        energy = 0;
        SetDown(place, leader);
        Tell(leader == 0 ? RoomNotice.Sealed : RoomNotice.Unsealed, NationOf(leader));
        if (leader != 0)
            ChangeMood(Led);
    }

    /// <param name="leader">The team that it is awake for; 0 for a statue.</param>
    void SetDown(Vector2 place, int leader)
    {
        ledBy = leader;
        courtedBy = 0;
        mood = Alone;
        long kind = leader == 0 ? round.Battle.statueUnitID : round.Battle.moveUnitID;
        guardian = Field.Add(new Guardian(Field, ResourceUnit.Get(kind)!, place));
    }

    void ChangeMood(GuardianMood now)
    {
        mood = now;
        if (now == Led)
            LeadOn();
        else
            guardian.Stop();
        Field.Broadcast(DescribeGuardian());
        DrawRing();
    }

    /// <summary>Also when a siren falls or returns, which changes its pace.</summary>
    void LeadOn()
    {
        if (mood == Led)
            guardian.WalkTo(GoalOf(ledBy), HasSiren(OpponentOf(ledBy)) ? SungPace : 1);
    }

    ZodiacBattleCapture DescribeGuardian() => new()
    {
        unit_id = guardian.UnitID,
        state = (int)(mood switch
        {
            Led => Capture.Moves,
            Courted => Capture.Begins,
            _ when ledBy != 0 && energy <= 0 => Capture.Sits,
            _ => Capture.Stops,
        }),
        move_energy = mood != Courted && ledBy != 0 && energy <= 0 ? Rules.ZODIAC_UNIT_ENERGY_MAX : (int)energy,
    };

    void DrawRing()
    {
        ringAt = Server.Now + RingInterval;
        if (mood == Disputed)
            Field.Play(UnitEffect.GuardianDisputed, guardian);
        else if (mood != Alone)
            Field.Play(UnitEffect.GuardianCourted, guardian, NationOf(mood == Led ? ledBy : courtedBy));
    }

    Vector2 GoalOf(int team) => Field.Land.SpotAt(team == TeamCode.RED ? RedGoal : BlueGoal)!.Value;

    void Tell(RoomNotice notice, int nation) => Field.Broadcast(new NotifyZodiacBattleRoom
    {
        type = (int)notice,
        nation = nation,
        zodiac = round.Battle.zodiacID,
        key = notice switch
        {
            RoomNotice.Unsealed => "ZodiacBattle_Notify_Unseal",
            RoomNotice.Sealed => "ZodiacBattle_Notify_Seal",
            < RoomNotice.RedSirenReturned => "ZodiacBattle_Notify_Kill",
            _ => "ZodiacBattle_Notify_Respawn",
        },
    });

    /// <summary>What a client is told that the guardian does.</summary>
    enum Capture { Begins = 1, Stops = 2, Sits = 4, Moves = 5 }

    enum RoomNotice { Unsealed = 1, Sealed, RedSirenSlain, BlueSirenSlain, WarlordSlain, RedSirenReturned, BlueSirenReturned, WarlordReturned }
}
