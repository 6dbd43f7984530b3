namespace Orvane;

/// <summary>The animator of one part of a figure.</summary>
public sealed partial class CachedAnimator(Animator a)
{
    public readonly Animator animator = a;
}
