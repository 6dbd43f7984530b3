namespace Orvane.Engine;

/// <summary>A group of sounds with one volume, which also holds for those that are playing.</summary>
public sealed class AudioCategory(string name)
{
    public string Name => name;

    public float Volume { get; set; } = 1;
}
