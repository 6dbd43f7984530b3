namespace Orvane;

/// <summary>A record's reference to a sprite sheet, which is cut at first use. A failure is logged, and final.</summary>
public sealed class LazyResourceSprite
{
    Func<ResourceBase>? build;
    ResourceBase? built;

    public LazyResourceSprite(string? name) =>
        build = string.IsNullOrEmpty(name) ? null : () => IAssetLoader.Current.LoadSheet(name);

    public LazyResourceSprite(SmartXmlNode element) => build = () => IAssetLoader.Current.ReadSheet(element);

    public static implicit operator bool(LazyResourceSprite? lazy) => lazy?.Load() is not null;

    /// <summary>Compares the sheets, so a reference that gives none equals null.</summary>
    public static bool operator ==(LazyResourceSprite? left, LazyResourceSprite? right) =>
        ReferenceEquals(left, right) || left?.Load() == right?.Load();

    public static bool operator !=(LazyResourceSprite? left, LazyResourceSprite? right) => !(left == right);

    /// <summary>The client, which knows the class of sheets, calls it <c>Get</c>.</summary>
    public ResourceBase? Load()
    {
        try
        {
            built ??= build?.Invoke();
        }
        catch (FormatException error)
        {
            Log.Once(LogLevel.Error, error.Message);
        }
        build = null;
        return built;
    }

    // As a key of a collection a reference is itself, and loads nothing.
    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => base.GetHashCode();
}
