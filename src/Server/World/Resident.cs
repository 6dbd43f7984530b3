namespace Orvane.Practice;

/// <summary>A unit that belongs to its map. Unless it is a <see cref="Monster"/>, it is a person who stands there.</summary>
class Resident(int id, SmartXmlNode kind, Vector2 home)
{
    public int ID { get; } = id;

    public SmartXmlNode Kind { get; } = kind;

    public int DataID { get; } = kind.GetAttributeInt("ID");

    protected Vector2 Home { get; } = home;

    public virtual TUnit Describe(string language, double now)
    {
        long hp = Math.Max(1, Kind.GetChildLong("HP"));
        return new TUnit
        {
            id = ID,
            type = UnitType.NPC,
            name = WorldData.NameOf(Kind, language),
            dataID = DataID,
            skin_id = DataID,
            level = Kind.GetChildInt("Level"),
            posX = Home.X,
            posY = Home.Y,
            dirY = -1,
            hp = hp,
            maxHP = hp,
            teamTag = TeamCode.NEUTRAL,
            visible = true,
            visibleShadow = true,
        };
    }
}
