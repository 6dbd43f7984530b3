/*
 * Writes small packs in memory and checks that their files come back, and that a bad pack is
 * refused with the right PackFault. Written gives the bytes of a good pack, which the tests cut or
 * alter, and FaultOf opens such bytes and returns the fault. XorStream is tested apart from packs,
 * over zero bytes, where what is read is the key itself.
 */
namespace Orvane.Tests;

public sealed class PackTests
{
    static readonly Dictionary<string, byte[]> Files = new() { ["b.png"] = [1, 2, 3, 4, 5], ["검.txt"] = [9], ["empty"] = [] };

    [Fact]
    public void FilesComeBackByTheirExactNames()
    {
        using var pack = Pack.InMemory("Items", Files);

        // Reading in reverse shows that files need not be read in the order they were written.
        Assert.All(Files.Reverse(), file => Assert.Equal(file.Value, pack.Read(file.Key)));
        Assert.Null(pack.Read("../b.png"));
    }

    [Fact]
    public void TheKeyByteFollowsThePosition()
    {
        var disk = new MemoryStream(new byte[11]);
        using var stream = new XorStream(disk, Pack.Key) { Position = 5 };
        byte[] buffer = new byte[8];

        Assert.Equal(6, stream.Read(buffer, 1, 7));
        // Reading starts at 5 % 4 = 1, the key's second byte, and gives the 6 bytes that are left
        // of 11. The zeros at both ends show that nothing is written outside them.
        Assert.Equal([0, 0x17, 0xC3, 0x88, 0x5A, 0x17, 0xC3, 0], buffer);
    }

    /// <summary>
    /// A key of 3 does not divide a machine word, so code that handles several bytes at once would
    /// fall out of step with it.
    /// </summary>
    [Theory]
    [InlineData(4)]
    [InlineData(3)]
    public void ALongReadKeepsInStepWithTheKey(int keyLength)
    {
        byte[] key = Pack.Key[..keyLength];
        using var stream = new XorStream(new MemoryStream(new byte[300]), key) { Position = 5 };

        Assert.Equal(Enumerable.Range(5, 295).Select(at => key[at % keyLength]), new BinaryReader(stream).ReadBytes(295));
    }

    [Fact]
    public void APackCutAnywhereIsCalledCut()
    {
        byte[] whole = Written();
        // Starts at length 0: even an empty file counts as cut, not as foreign.
        for (int length = 0; length < whole.Length; length++)
            Assert.Equal(PackFault.Cut, FaultOf(whole[..length]));
    }

    [Fact]
    public void OtherFilesAndOtherPacksAreForeign()
    {
        Assert.Equal(PackFault.Foreign, FaultOf("<html>Not found</html>"u8.ToArray()));
        // A sound pack opened under another name is foreign too.
        Assert.Equal(PackFault.Foreign, FaultOf(Written(), "Units"));
        Assert.Equal(PackFault.Missing, Assert.Throws<PackException>(() => Pack.Open("no-such.pack", "Items")).Fault);
    }

    [Fact]
    public void EveryDamagedByteIsNoticed()
    {
        for (int at = 0; at < Written().Length; at++)
        {
            // A new copy each time keeps the damage to a single byte. Which fault is named does
            // not matter here.
            byte[] damaged = Written();
            damaged[at] ^= 0xFF;
            Assert.Throws<PackException>(() => Pack.Open(new MemoryStream(damaged), "Items"));
        }
    }

    static byte[] Written()
    {
        var bytes = new MemoryStream();
        Pack.Write(bytes, "Items", Files);
        return bytes.ToArray();
    }

    static PackFault FaultOf(byte[] bytes, string name = "Items") =>
        Assert.Throws<PackException>(() => Pack.Open(new MemoryStream(bytes), name)).Fault;
}
