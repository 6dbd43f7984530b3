namespace Orvane.Practice;

/// <summary>A gate of a besieged castle. It closes a wall of the map until it is broken.</summary>
sealed class SiegeGate : Resident
{
    public const int North = 21011, South = 21012;

    readonly Siege siege;

    public SiegeGate(Siege siege, int unitID, string wall)
        : base(siege.Field, ResourceUnit.Get(unitID)!, siege.Field.Land.CentreOf(wall))
    {
        this.siege = siege;
        Wall = wall;
        Team = TeamCode.BLUE;
    }

    public string Wall { get; }

    public int CollidesWith => IsDead ? CollisionBits.NONE : CollisionBits.TO_ALL;

    /// <summary>Where those stand who strike at it.</summary>
    public Vector2 Front => Home - new Vector2(0, Land.Tile);

    /// <summary>The places that the portals lead to, on either side of it.</summary>
    public string PlaceFor(int team) => (Kind.id == North ? "NORTH_" : "SOUTH_") + (team == TeamCode.BLUE ? "INSIDE" : "OUTSIDE");

    public override bool IsCombatant => true;

    protected override bool TakesBuffs => false;

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.OBJECT;
        return unit;
    }

    /// <summary>What is left of it belongs to nobody, and so gets no mark of death.</summary>
    protected override void OnDied(Unit? killer)
    {
        Team = TeamCode.NEUTRAL;
        Announce();
        siege.Breach(this);
    }
}
