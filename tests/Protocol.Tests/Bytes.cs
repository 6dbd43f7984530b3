namespace Orvane.Tests;

/// <summary>Bytes as hexadecimal text, in which blanks may mark the fields.</summary>
static class Bytes
{
    public static byte[] Of(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    public static T Decode<T>(string hex) where T : class, IExtensible => WireCodec.Decode<T>(Of(hex));

    public static void AssertEncodes(string hex, IExtensible record) =>
        Assert.Equal(hex.Replace(" ", ""), Convert.ToHexString(WireCodec.Encode(record)));
}
