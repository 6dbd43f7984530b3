using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Between a 32-bit enumeration and its number, without boxing and without asking whether it is a member.</summary>
public static class BitConvert
{
    public static int Enum32ToInt<T>(T e) where T : struct, Enum => Unsafe.BitCast<T, int>(e);

    public static T IntToEnum32<T>(int value) where T : struct, Enum => Unsafe.BitCast<int, T>(value);
}
