using System.Collections.Concurrent;
using System.Text;

namespace Orvane.Formats;

/// <summary>
/// An open pack file. Below its scrambling lie the magic, the file's length, the pack's name, the number of files, a name and
/// a length for each, their bytes in that order, and a checksum of all that. Only the index is held in memory.
/// </summary>
public sealed class Pack : IFileSource
{
    public const string Extension = ".pack";
    public const string Commons = "Commons";

    /// <summary>Part of the format; it hides nothing.</summary>
    public static readonly byte[] Key = [0x5A, 0x17, 0xC3, 0x88];

    /// <summary>The packs of the game, in the order in which they are searched.</summary>
    public static readonly IReadOnlyList<string> Names =
    [
        "AnimFX", "Clans", Commons, "FXs", "Image", "Items", "MapObjects",
        "MapPrefabs", "Maps", "Pets", "Quests", "Skills", "Sounds", "Units",
    ];

    /// <summary>The files that were found sound. Each is opened several times, and read through once.</summary>
    static readonly ConcurrentDictionary<(string Path, long Length, DateTime Written), bool> verified = new();

    readonly Stream stream;
    readonly Dictionary<string, (long Offset, int Length)> index = [];
    readonly long dataStart;

    Pack(Stream stream, string name, bool verify)
    {
        this.stream = stream;
        Name = name;
        using var reader = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);
        byte[] magic = reader.ReadBytes(Magic.Length);
        if (!Magic.StartsWith(magic))
            throw new PackException(name, PackFault.Foreign);

        long length = reader.ReadInt64();
        if (length != stream.Length)
            throw new PackException(name, length > stream.Length ? PackFault.Cut : PackFault.Damaged);
        if (ReadName(reader) != name)
            throw new PackException(name, PackFault.Foreign);

        long offset = 0;
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            string fileName = ReadName(reader);
            int size = reader.ReadInt32();
            if (size < 0 || !index.TryAdd(fileName, (offset, size)))
                throw new PackException(name, PackFault.Damaged);
            offset += size;
        }
        dataStart = stream.Position;
        if (dataStart + offset + PackChecksum.Size != length || (verify && !PackChecksum.Holds(stream)))
            throw new PackException(name, PackFault.Damaged);
    }

    public string Name { get; }

    public IReadOnlyCollection<string> FileNames => index.Keys;

    static ReadOnlySpan<byte> Magic => "OrvPack2"u8;

    /// <exception cref="PackException">The file is missing, or is not the whole, undamaged pack of that name.</exception>
    public static Pack Open(string path, string name)
    {
        try
        {
            // Sharing for deletion lets a build or a patch replace the file under a running game.
            var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            var state = (file.Name, file.Length, File.GetLastWriteTimeUtc(file.SafeFileHandle));
            var pack = Open(file, name, verify: !verified.ContainsKey(state));
            verified[state] = true;
            return pack;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new PackException(name, File.Exists(path) ? PackFault.Damaged : PackFault.Missing, error);
        }
    }

    /// <summary>Takes over the stream, also when it fails.</summary>
    public static Pack Open(Stream scrambled, string name, bool verify = true)
    {
        try
        {
            return new Pack(new XorStream(scrambled, Key), name, verify);
        }
        catch (Exception error)
        {
            scrambled.Dispose();
            if (error is EndOfStreamException)
                throw new PackException(name, PackFault.Cut, error);
            throw;
        }
    }

    /// <summary>A pack that lies in memory only, for generated data.</summary>
    public static Pack InMemory(string name, IReadOnlyDictionary<string, byte[]> files)
    {
        var bytes = new MemoryStream();
        Write(bytes, name, files);
        bytes.Position = 0;
        return Open(bytes, name);
    }

    /// <summary>Writes the files in the order of their names, so that the same content always gives the same bytes.</summary>
    /// <param name="target">It is read back for the checksum.</param>
    public static void Write(Stream target, string name, IReadOnlyDictionary<string, byte[]> files)
    {
        var ordered = files.OrderBy(file => file.Key, StringComparer.Ordinal).ToList();
        var writer = new BinaryWriter(new XorStream(target, Key));
        writer.Write(Magic);
        writer.Write(0L);
        WriteName(writer, name);
        writer.Write(ordered.Count);
        foreach (var (fileName, bytes) in ordered)
        {
            WriteName(writer, fileName);
            writer.Write(bytes.Length);
        }
        foreach (var (_, bytes) in ordered)
            writer.Write(bytes);

        long end = target.Position;
        target.Position = Magic.Length;
        writer.Write(end + PackChecksum.Size);
        writer.Write(PackChecksum.Of(writer.BaseStream, end));
        writer.Flush();
    }

    public bool Contains(string fileName) => index.ContainsKey(fileName);

    public byte[]? Read(string fileName)
    {
        if (!index.TryGetValue(fileName, out var entry))
            return null;

        byte[] bytes = GC.AllocateUninitializedArray<byte>(entry.Length);
        ReadAt(entry.Offset, bytes);
        return bytes;
    }

    public Stream? OpenRead(string fileName) =>
        index.TryGetValue(fileName, out var entry) ? new FileReader(this, entry.Offset, entry.Length) : null;

    public void Dispose()
    {
        lock (stream)
            stream.Dispose();
    }

    void ReadAt(long offset, Span<byte> bytes)
    {
        lock (stream)
        {
            stream.Position = dataStart + offset;
            stream.ReadExactly(bytes);
        }
    }

    static string ReadName(BinaryReader reader) => Encoding.UTF8.GetString(reader.ReadBytes(reader.ReadByte()));

    static void WriteName(BinaryWriter writer, string name)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(name);
        writer.Write(checked((byte)bytes.Length));
        writer.Write(bytes);
    }

    /// <summary>One file of the pack, from front to back. Several may be read at the same time.</summary>
    sealed class FileReader(Pack pack, long start, int length) : Stream
    {
        int position;

        public override bool CanRead => true;

        public override bool CanSeek => false;

        public override bool CanWrite => false;

        public override long Length => length;

        public override long Position { get => position; set => throw new NotSupportedException(); }

        public override int Read(byte[] buffer, int offset, int count)
        {
            count = Math.Min(count, length - position);
            pack.ReadAt(start + position, buffer.AsSpan(offset, count));
            position += count;
            return count;
        }

        public override void Flush()
        {
        }

        public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

        public override void SetLength(long value) => throw new NotSupportedException();

        public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
    }
}
