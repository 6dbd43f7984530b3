namespace Orvane;

/// <summary>Lets an object carry a text.</summary>
public sealed class CustomData : Component
{
    public string? data;
}
