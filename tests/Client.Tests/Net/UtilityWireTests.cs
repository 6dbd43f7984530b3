/*
 * Checks that packets are read back within their given length and that cloning a list also clones
 * the objects nested in it.
 */
namespace Orvane.Tests;

public class UtilityWireTests
{
    [Fact]
    public void AnEnvelopeIsReadFromItsOwnBytesOfAStream()
    {
        using var stream = new MemoryStream();
        Utility.SerializePacket(stream, Utility.Set(new Packet { type = Packet.Type.Test }, new Test { text = "first" }));
        int length = (int)stream.Length;
        Utility.SerializePacket(stream, Packet.Of(new Test { text = "second" }));
        // Both packets lie back to back, so a read that ignored the length would run into the
        // second.
        stream.Position = 0;

        Assert.Equal("first", Utility.Get<Test>(Utility.DeserializeProtobuf<Packet>(stream, length))?.text);
    }

    [Fact]
    public void CopiesShareNothing()
    {
        List<TItem> items = [new() { id = 4, option1 = new() { value = 2 } }];

        var copies = Utility.DeepClone(items);

        Assert.Equivalent(items, copies, strict: true);
        Assert.NotSame(items[0].option1, copies[0].option1);
        Assert.Null(Utility.Clone<TItem>(null));
    }
}
