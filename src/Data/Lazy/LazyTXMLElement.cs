namespace Orvane;

/// <summary>
/// A part of a record that is built from its element when first asked for, and then kept. No element gives null.
/// </summary>
public sealed class LazyTXMLElement<T>(TXMLElement? element, Func<TXMLElement, T?>? onLoad) where T : class
{
    T? built;

    public static implicit operator T?(LazyTXMLElement<T>? lazy) => lazy?.Get();

    public static implicit operator bool(LazyTXMLElement<T>? lazy) => lazy?.Get() != null;

    public T? Get()
    {
        lock (DataLock.Build)
            return built ??= element == null ? null : onLoad?.Invoke(element);
    }
}
