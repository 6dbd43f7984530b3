namespace Orvane;

/// <summary>What a map object was made from.</summary>
public sealed class MapObjectRecord(TMapObject mo) : Component
{
    public readonly TMapObject mo = mo;

    /// <summary>Whether another record speaks of this same object: by its name, and its id or its place.</summary>
    public bool Matches(TMapObject other) => mo.name == other.name && ((mo.id != 0 && mo.id == other.id) || IsAt(other));

    /// <summary>Whether the same would be made from another record of it.</summary>
    public bool HasFormOf(TMapObject other) => IsAt(other)
        && (mo.width, mo.height, mo.check_condition_type, mo.check_condition_value)
        == (other.width, other.height, other.check_condition_type, other.check_condition_value);

    bool IsAt(TMapObject other) => mo.x == other.x && mo.y == other.y;
}
