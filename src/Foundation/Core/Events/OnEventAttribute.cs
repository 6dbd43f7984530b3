namespace Orvane;

/// <summary>
/// Marks a method that handles these events, also where another stands for them, as <see cref="GameEventType.MY_PLAYER_UPDATED"/>
/// does for <see cref="GameEventType.MY_PLAYER_LEVEL_UP"/>. It takes nothing or the <see cref="GameEvent"/>. With one event of
/// its own it takes that event's arguments: the first few, by their types, nullable where they may be missing.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnEventAttribute(params GameEventType[] types) : Attribute
{
    public GameEventType[] Types => types;
}
