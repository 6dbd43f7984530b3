namespace Orvane.Engine;

/// <summary>A component that needs room of its own, as a text or a picture does. The box of its object fits it.</summary>
public interface IContent
{
    Extent MeasureWidth();

    Extent MeasureHeight(float width);
}

/// <summary>The length that something would like on one axis, and the least that it can do with.</summary>
public readonly record struct Extent(float Least, float Wanted)
{
    public static implicit operator Extent(float exactly) => new(exactly, exactly);

    public static Extent operator +(Extent one, Extent other) => new(one.Least + other.Least, one.Wanted + other.Wanted);

    public static Extent Max(Extent one, Extent other) =>
        new(Math.Max(one.Least, other.Least), Math.Max(one.Wanted, other.Wanted));
}
