namespace Orvane;

/// <summary>Marks a method that handles these events. It takes the <see cref="GameEvent"/>, or nothing.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnEventAttribute(params GameEventType[] types) : Attribute
{
    public GameEventType[] Types => types;
}
