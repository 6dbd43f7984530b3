using System.Diagnostics.CodeAnalysis;

namespace Orvane.Engine;

/// <summary>Something that can end while others still refer to it. Ask it with <see cref="Existence.Exists"/>.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>The one rule for references that may have gone stale.</summary>
public static class Existence
{
    /// <summary>False for null and for what was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this IDestroyable? thing) => thing is { IsDestroyed: false };

    /// <summary>Null for what was destroyed, so that <c>?.</c> and <c>??</c> follow the same rule.</summary>
    public static T? OrNull<T>(this T? thing) where T : class, IDestroyable => thing.Exists() ? thing : null;
}
