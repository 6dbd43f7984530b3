namespace Orvane;

/// <summary>A record's reference to a sprite sheet, which is cut at first use. A failure is logged, and final.</summary>
public sealed class LazyResourceSprite
{
    Func<ResourceSprite>? build;
    ResourceSprite? built;

    public LazyResourceSprite(string? name) => build = string.IsNullOrEmpty(name) ? null : () => ResourceSprite.Load(name);

    public LazyResourceSprite(SmartXmlNode element) => build = () => new ResourceSprite(element);

    public static implicit operator ResourceSprite?(LazyResourceSprite? lazy) => lazy?.Get();

    public static implicit operator bool(LazyResourceSprite? lazy) => lazy?.Get() is not null;

    /// <summary>Compares the sheets, so a reference that gives none equals null.</summary>
    public static bool operator ==(LazyResourceSprite? left, LazyResourceSprite? right) =>
        ReferenceEquals(left, right) || left?.Get() == right?.Get();

    public static bool operator !=(LazyResourceSprite? left, LazyResourceSprite? right) => !(left == right);

    public ResourceSprite? Get()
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
