namespace Orvane.Practice;

// Each nation has a siren who guards its gate; the warlord is everybody's enemy. Who leads a nation goes by what they have slain.
sealed partial class ZodiacBattle
{
    const int RedSiren = 100731, BlueSiren = 100732, Warlord = 100733, MightBuff = 100706;
    const double ReturnTime = 90;

    readonly Dictionary<int, Fighter> leaders = [];

    public override void OnDied(Unit victim, Unit? killer)
    {
        base.OnDied(victim, killer);
        if (victim is not Monster monster || !IsUnderWay)
            return;

        int which = WhichOf(monster.Kind.id);
        if (FighterOf(killer?.Master) is { } victor)
        {
            victor.Kills++;
            Tell(RoomNotice.RedSirenSlain + which, NationOf(victor.Team));
            if (monster.Kind.id == Warlord)
                Strengthen(victor.Team);
        }
        LeadOn();
        RefreshLeaders();
        WhileUnderWay(ReturnTime, () =>
        {
            Post((int)monster.Kind.id);
            Tell(RoomNotice.RedSirenReturned + which, nation: 0);
            LeadOn();
        });
    }

    static int WhichOf(long kind) => (int)(kind - RedSiren);

    void PostSirens()
    {
        foreach (int kind in new[] { RedSiren, BlueSiren, Warlord })
            Post(kind);
    }

    void Post(int kind)
    {
        string[] places = ["SIREN_RED", "SIREN_BLUE", "WARLORD"];
        int[] teams = [TeamCode.RED, TeamCode.BLUE, TeamCode.ENEMY];
        var spot = Field.Land.SpotAt(places[WhichOf(kind)])!.Value;
        Field.Add(new Monster(Field, ResourceUnit.Get(kind)!, spot) { Team = teams[WhichOf(kind)] });
    }

    bool HasSiren(int team) => Field.Monsters.Any(monster => monster.Team == team && !monster.IsDead);

    void Strengthen(int team)
    {
        foreach (var player in Field.Players.Where(player => player.Team == team))
            player.AddBuff(MightBuff);
    }

    void RefreshLeaders()
    {
        foreach (int team in new[] { TeamCode.RED, TeamCode.BLUE })
        {
            if (TeamOf(team).MaxBy(fighter => fighter.Kills) is not { } best || leaders.GetValueOrDefault(team) == best)
                continue;
            leaders[team] = best;
            Field.Broadcast(new ZodiacBattleLeaderChange { nation = NationOf(team), leader_id = best.Character.ID });
        }
    }
}
