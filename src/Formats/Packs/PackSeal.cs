using System.Security.Cryptography;

namespace Orvane.Formats;

/// <summary>What a pack file must be, to the byte: its size and its SHA-256.</summary>
public sealed record PackSeal(long Size, string Sha256)
{
    /// <summary>Far above any real pack; it keeps a faulty list from filling the disk.</summary>
    const long LargestSize = 4L << 30;

    internal bool IsSound => Size is > 0 and <= LargestSize && Sha256.Length == SHA256.HashSizeInBytes * 2;

    public static PackSeal Of(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        return new(file.Length, Convert.ToHexStringLower(SHA256.HashData(file)));
    }

    /// <summary>Reads "hash/size", the first two fields of a hash file; null when they are not that.</summary>
    public static PackSeal? FromHashFile(string text) =>
        text.Split('/') is [var hash, var size, ..]
        && new PackSeal(ValueGrammar.ParseOr(size, 0L), hash) is { IsSound: true } seal
            ? seal
            : null;

    public string ToHashFile() => $"{Sha256}/{ValueGrammar.Print(Size)}";

    /// <summary>False also when the file is missing or cannot be read.</summary>
    public bool Matches(string path)
    {
        try
        {
            return new FileInfo(path).Length == Size && Of(path).Sha256.Equals(Sha256, StringComparison.OrdinalIgnoreCase);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
