namespace Orvane.Wire;

/// <summary>Refuses the numbers that an enumeration does not declare, which the library would let pass.</summary>
static class WireEnum
{
    public static T Declared<T>(T value) where T : struct, Enum =>
        Enum.IsDefined(value) ? value : throw new ProtoException($"{value} is no member of {typeof(T).FullName}.");
}
