namespace Orvane.Formats;

/// <summary>
/// Passes bits one after another, and gives more room to those that come unexpected. One half writes and the other reads, so
/// that a single method can describe a format for both.
/// </summary>
interface IBitCoder
{
    /// <summary>An even chance. Higher ones expect a 0.</summary>
    const ushort Even = 1 << (Precision - 1);

    const int Precision = 12;

    /// <summary>How fast a chance follows what comes.</summary>
    const int Inertia = 5;

    /// <param name="chance">Kept by the caller for all the bits of this kind.</param>
    /// <param name="bit">What is to be written. A reader has no use for it.</param>
    /// <returns>The bit that was written or read.</returns>
    int Code(ref ushort chance, int bit = 0);

    static void Learn(ref ushort chance, int bit) =>
        chance += (ushort)(bit == 0 ? ((1 << Precision) - chance) >> Inertia : -(chance >> Inertia));
}
