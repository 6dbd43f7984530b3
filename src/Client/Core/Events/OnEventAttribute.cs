namespace Orvane;

/// <summary>
/// Marks a method that handles these events, also where another stands for them, as <see cref="GameEventType.MY_PLAYER_UPDATED"/>
/// does for <see cref="GameEventType.MY_PLAYER_LEVEL_UP"/>. It takes the <see cref="GameEvent"/>, or nothing.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnEventAttribute(params GameEventType[] types) : Attribute
{
    public GameEventType[] Types => types;
}
