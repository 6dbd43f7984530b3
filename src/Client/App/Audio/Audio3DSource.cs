namespace Orvane;

/// <summary>Plays a sound at its object's place, once, when that is first shown, and whenever a pool hands it out again.</summary>
[Unused]
public sealed class Audio3DSource : Component
{
    /// <summary>The sound's id. In a template, where "name" is the object's, write <c>Audio3DSource.name</c>.</summary>
    public string? name;

    public float volume = 1;
    public float delay;

    protected override void OnFirstActivate() => Shell.PlaySE(name, Object, volume, delay);
}
