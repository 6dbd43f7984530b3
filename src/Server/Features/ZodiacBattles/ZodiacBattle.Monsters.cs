/*
 * Puts the two sirens and the warlord on their posts, and handles their deaths and the count of
 * kills that decides each team's leader. OnDied credits the killer, sets the guardian's pace anew,
 * and plans the monster's return through Fill. RefreshLeaders tells clients only of a change, and
 * the leaders it stores are also sent to players who load later.
 */
namespace Orvane.Practice;

// Each nation has a siren who guards its gate; the warlord is everybody's enemy. Who leads a nation goes by what they have slain.
sealed partial class ZodiacBattle
{
    const int RedSiren = 100731, BlueSiren = 100732, Warlord = 100733, MightBuff = 100706;
    const double ReturnTime = 90;

    static readonly Post[] Posts =
    [
        new(RedSiren, "SIREN_RED", TeamCode.RED, RoomNotice.RedSirenSlain, RoomNotice.RedSirenReturned),
        new(BlueSiren, "SIREN_BLUE", TeamCode.BLUE, RoomNotice.BlueSirenSlain, RoomNotice.BlueSirenReturned),
        new(Warlord, "WARLORD", TeamCode.ENEMY, RoomNotice.WarlordSlain, RoomNotice.WarlordReturned),
    ];

    readonly Dictionary<int, Fighter> leaders = [];

    public override void OnDied(Unit victim, Unit? killer)
    {
        base.OnDied(victim, killer);
        // A victim that is no Monster gives a null id, which matches no post.
        if (!IsUnderWay || Array.Find(Posts, post => post.Kind == (victim as Monster)?.Kind.id) is not { } post)
            return;

        // Without a fighter behind the killer nobody is credited, but the monster still returns.
        if (FighterOf(killer?.Master) is { } victor)
        {
            victor.Kills++;
            Tell(post.OnSlain, NationOf(victor.Team));
            if (post.Kind == Warlord)
                Strengthen(victor.Team);
        }
        // The siren's death can end the slowing of the guardian, so its walk is started again; the
        // same goes for her return, after Fill.
        LeadOn();
        RefreshLeaders();
        WhileUnderWay(ReturnTime, () =>
        {
            Fill(post);
            Tell(post.OnReturned, nation: 0);
            LeadOn();
        });
    }

    void Fill(Post post)
    {
        var spot = Field.Land.SpotAt(post.Place)!.Value;
        Field.Add(new Monster(Field, ResourceUnit.Get(post.Kind)!, spot) { Team = post.Team });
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
            // MaxBy gives null for an empty team, which keeps its last leader. On equal kills the
            // first in TeamOf's order wins.
            if (TeamOf(team).MaxBy(fighter => fighter.Kills) is not { } best || leaders.GetValueOrDefault(team) == best)
                continue;
            leaders[team] = best;
            Field.Broadcast(new ZodiacBattleLeaderChange { nation = NationOf(team), leader_id = best.Character.ID });
        }
    }

    /// <summary>Where a monster stands guard and for whom, and what clients are told when it falls and when it is back.</summary>
    sealed record Post(int Kind, string Place, int Team, RoomNotice OnSlain, RoomNotice OnReturned);
}
