namespace Orvane.Practice;

/// <summary>A unit that the server leads, with the stats of its kind. Unless derived from, a person who stands there.</summary>
class Resident : Unit
{
    readonly float[] stats = new float[(int)Stat.COUNT];

    public Resident(Field field, ResourceUnit kind, Vector2 home) : base(field)
    {
        Kind = kind;
        Home = home;
        UnitID = Server.World.NextUnitID();
        CalculateStats();
        HP = MaxHP;
    }

    public override long UnitID { get; }

    public override ResourceUnit Kind { get; }

    public override int Level => Kind.level;

    public override Vector2 Position => Home;

    public Vector2 Home { get; }

    protected override IReadOnlyList<float> Stats => stats;

    bool AppearsForQuests => ResourceManager.Get().showQuestNpcs.ContainsKey(Kind.id);

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = AppearsForQuests ? UnitType.QUEST_NPC : UnitType.NPC;
        unit.name = Kind.NameIn(language);
        return unit;
    }

    /// <summary>Some people are there only for those who have business with them.</summary>
    public bool IsSeenBy(Player player) =>
        !AppearsForQuests || QuestRule.IsPersonShown(player, Kind.id, quest => player.MayStart(quest));

    /// <summary>The orders that bring a client's copy to where the unit is and what it does.</summary>
    public virtual IExtensible[] MovementMessages(double now) => [];

    public override void RefreshStats()
    {
        CalculateStats();
        HP = Math.Min(HP, MaxHP);
        Announce();
    }

    void CalculateStats()
    {
        Array.Clear(stats);
        foreach (var buff in Buffs)
        {
            foreach (var bonus in buff.Kind.addStats)
                stats[(int)bonus.stat] += bonus.value.Get(buff.Level);
        }
        stats[(int)Stat.HP] += Kind.hp + stats[(int)Stat.ADD_HP];
        stats[(int)Stat.WEAPON_DAMAGE] += Kind.attackPower;
        stats[(int)Stat.DEFENSE] += Kind.defense;
    }
}
