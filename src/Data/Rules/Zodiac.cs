namespace Orvane;

/// <summary>The five signs, as a type, a number on the wire, a name in tables and a bit in masks.</summary>
public static class Zodiac
{
    public const int RED_BIRD_MASK = 1;
    public const int WHITE_TIGER_MASK = 2;
    public const int BLUE_DRAGON_MASK = 4;
    public const int BLACK_TURTLE_MASK = 8;
    public const int YELLOW_DRAGON_MASK = 16;

    static readonly string[] Names = Enum.GetNames<Type>();

    public enum Type
    {
        NONE,
        RED_BIRD,
        WHITE_TIGER,
        BLUE_DRAGON,
        BLACK_TURTLE,
        YELLOW_DRAGON,
    }

    public static Type FromInteger(int zodiacID) => (uint)zodiacID < Names.Length ? (Type)zodiacID : Type.NONE;

    public static Type FromString(string? zodiac) => FromInteger(Array.IndexOf(Names, zodiac?.Trim().ToUpperInvariant()));

    /// <summary>The sign's name, which is also the key of its localised name.</summary>
    public static string ToString(Type zodiac) => Names[(int)FromInteger((int)zodiac)];

    public static int ToMask(Type zodiac) => FromInteger((int)zodiac) == Type.NONE ? 0 : 1 << ((int)zodiac - 1);
}
