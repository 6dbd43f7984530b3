namespace Orvane;

/// <summary>A part of a record that is built from its node when asked for, and built again once nobody held on to it.</summary>
public sealed class LazySmartXmlNode<T>(SmartXmlNode? element, Func<SmartXmlNode, T?>? onLoad) where T : class
{
    WeakReference<T>? built;

    public static implicit operator T?(LazySmartXmlNode<T>? lazy) => lazy?.Get();

    public static implicit operator bool(LazySmartXmlNode<T>? lazy) => lazy?.Get() != null;

    /// <summary>1 if there is a wrapper at all; nothing is built.</summary>
    public static explicit operator int(LazySmartXmlNode<T>? lazy) => lazy is null ? 0 : 1;

    public T? Get()
    {
        lock (DataLock.Build)
        {
            if (built != null && built.TryGetTarget(out var kept))
                return kept;
            if (element != null && onLoad?.Invoke(element) is { } value)
            {
                built = new WeakReference<T>(value);
                return value;
            }

            element = null;
            onLoad = null;
            return null;
        }
    }
}
