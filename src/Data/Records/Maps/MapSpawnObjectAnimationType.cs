namespace Orvane;

/// <summary>The kind of an animator's parameter, as the server numbers it.</summary>
public enum MapSpawnObjectAnimationType
{
    TRIGGER,
    INT,
    BOOLEAN,
}
