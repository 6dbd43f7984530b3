using System.Buffers;
using System.Buffers.Binary;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Orvane;

// Compression, digests and encodings. All of them are safe on any thread.
public static partial class Utility
{
    const int ZlibHeaderLength = 2;

    static readonly SearchValues<byte> EscapedInUrls = SearchValues.Create("@&;:<>=?\"'/\\!#%+$,{}|^[]`"u8);

    /// <summary>One zlib stream, at a level from 0 (stored) to 9 (smallest).</summary>
    public static byte[] Compress(byte[] bytes, int level = 9)
    {
        // The framework writes nothing at all for an empty input, which no reader accepts.
        if (bytes.Length == 0)
            return [0x78, 0x9C, 0x03, 0x00, 0x00, 0x00, 0x00, 0x01];
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, new ZLibCompressionOptions { CompressionLevel = level }))
            zlib.Write(bytes);
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are not one whole zlib stream, or give more than the limit.</exception>
    public static byte[] Decompress(byte[] bytes, int? maxBytes = null)
    {
        using var zlib = new ZLibStream(new MemoryStream(bytes), CompressionMode.Decompress);
        byte[] plain = maxBytes is { } limit ? new BinaryReader(zlib).ReadBytes(limit) : ReadAllBytesFromStream(zlib);
        // The framework takes a stream that was cut short for a finished one; the checksum at its end tells them apart.
        if (bytes.Length <= ZlibHeaderLength + sizeof(uint)
            || BinaryPrimitives.ReadUInt32BigEndian(bytes.AsSpan(^sizeof(uint))) != Adler32(plain))
            throw new InvalidDataException("The compressed data is incomplete.");
        return plain;
    }

    /// <summary>Raw deflate, with neither header nor checksum.</summary>
    public static byte[] CompressBytes(byte[] raw) => Compress(raw, 6)[ZlibHeaderLength..^sizeof(uint)];

    /// <summary>Inflates a zlib stream without looking at its header or its checksum.</summary>
    public static byte[] DecompressBytes(byte[] raw)
    {
        using var deflate = new DeflateStream(new MemoryStream(raw) { Position = ZlibHeaderLength }, CompressionMode.Decompress);
        return ReadAllBytesFromStream(deflate);
    }

    public static byte[] ReadAllBytesFromStream(Stream stream)
    {
        var all = new MemoryStream();
        stream.CopyTo(all);
        return all.ToArray();
    }

    public static void CopyStream(Stream input, Stream output) => input.CopyTo(output);

    public static string EncodeBase64(string text) => EncodeBase64(Encoding.UTF8.GetBytes(text));

    public static string EncodeBase64(byte[] bytes) => Convert.ToBase64String(bytes);

    public static string DecodeBase64(string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    public static string MD5(byte[] bytes) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(bytes));

    public static byte[] ConvertHexStringToByteArray(string hexString) => hexString.Length % 2 == 0
        ? Convert.FromHexString(hexString)
        : throw new ArgumentException("The key cannot have an odd number of digits.");

    public static string EscapeURL(string url)
    {
        var escaped = new StringBuilder();
        foreach (byte code in Encoding.UTF8.GetBytes(url))
        {
            if (code is <= (byte)' ' or > (byte)'~' || EscapedInUrls.Contains(code))
                escaped.Append($"%{code:x2}");
            else
                escaped.Append((char)code);
        }
        return escaped.ToString();
    }

    /// <summary>AES in CBC mode. The output is closed afterwards.</summary>
    public static void EncryptStream(Stream? msIn, Stream msOut, byte[]? Key, byte[]? IV)
    {
        using var aes = CreateCipher(msIn, "plainData", Key, IV);
        using var cipher = new CryptoStream(msOut, aes.CreateEncryptor(), CryptoStreamMode.Write);
        msIn!.CopyTo(cipher);
    }

    /// <summary>AES in CBC mode. The input is closed afterwards.</summary>
    /// <exception cref="CryptographicException">The key is wrong or the data is damaged.</exception>
    public static void DecryptStream(Stream? msIn, Stream msOut, byte[]? Key, byte[]? IV)
    {
        using var aes = CreateCipher(msIn, "cipherData", Key, IV);
        using var cipher = new CryptoStream(msIn!, aes.CreateDecryptor(), CryptoStreamMode.Read);
        cipher.CopyTo(msOut);
    }

    static Aes CreateCipher(Stream? input, string inputName, byte[]? Key, byte[]? IV)
    {
        if (input is not { Length: > 0 })
            throw new ArgumentNullException(inputName);
        if (Key is null or [])
            throw new ArgumentNullException(nameof(Key));
        if (IV is null or [])
            throw new ArgumentNullException(nameof(IV));
        var aes = Aes.Create();
        aes.Key = Key;
        aes.IV = IV;
        return aes;
    }

    static uint Adler32(ReadOnlySpan<byte> bytes)
    {
        const uint Modulus = 65521;
        uint low = 1u;
        uint high = 0u;
        foreach (byte value in bytes)
        {
            low = (low + value) % Modulus;
            high = (high + low) % Modulus;
        }
        return high << 16 | low;
    }
}
