/*
 * Pins down the packet envelope: field 1 holds the type, field 2 the id, and the record lies in
 * the field whose number equals its type. The tests write and read exact bytes, including strange,
 * repeated and damaged fields.
 */
namespace Orvane.Tests;

public class PacketTests
{
    [Theory]
    [InlineData(7, "08D801 1007 C20D00")]
    [InlineData(0, "08D801 C20D00")]
    public void CarriesItsRecordUnderTheNumberOfItsType(long id, string hex) =>
        Bytes.AssertEncodes(hex, Packet.Of(new GetMailbox(), id));

    [Fact]
    public void WrappingARecordThrowsNothingEvenInside()
    {
        int thread = Environment.CurrentManagedThreadId, thrown = 0;
        void Count(object? sender, EventArgs e) => thrown += Environment.CurrentManagedThreadId == thread ? 1 : 0;
        // A first round outside the count, so that exceptions from one-time preparation do not
        // matter.
        Packet.Of(new Ping()).Get<Ping>();

        // The event also reports exceptions that are caught, and those of other threads, which
        // Count therefore leaves out.
        AppDomain.CurrentDomain.FirstChanceException += Count;
        Packet.Of(new Ping()).Get<Ping>();
        AppDomain.CurrentDomain.FirstChanceException -= Count;

        Assert.Equal(0, thrown);
    }

    [Theory]
    [InlineData("0868", 104)]
    [InlineData("08D801 C20D00", 216)]
    [InlineData("08D8", null)]
    [InlineData("1007 08D801", null)]
    public void ItsTypeCanBeSeenWithoutDecoding(string hex, int? type) =>
        Assert.Equal(type, (int?)Packet.PeekType(Bytes.Of(hex)));

    [Fact]
    public void ReadsFieldsInAnyOrderAndKeepsStrangeOnes()
    {
        var packet = Bytes.Decode<Packet>("C20D00 2801 08D801");

        Assert.NotNull(packet.Get<GetMailbox>());
        Bytes.AssertEncodes("08D801 C20D00 2801", packet);
    }

    [Theory]
    [InlineData(0, "0800")]
    [InlineData(105, "0869")]
    [InlineData(3007, "08BF17")]
    public void RefusesUnknownTypesBothWays(int number, string hex)
    {
        Assert.Throws<ProtoException>(() => Bytes.Decode<Packet>(hex));
        Assert.Throws<ProtoException>(() => WireCodec.Encode(new Packet { type = (Packet.Type)number }));
    }

    [Fact]
    public void ASecondRecordMergesIntoTheFirst()
    {
        var packet = Packet.Of(new UnitMove2 { unitID = 1, posX = 2, args = { 1 } });
        // The second record leaves unitID at its default, so it is not written and the 1 survives;
        // posX is replaced and the list grows.
        packet.Set(new UnitMove2 { posX = 3, args = { 2 } });

        Assert.Equivalent(new UnitMove2 { unitID = 1, posX = 3, args = { 1, 2 } }, packet.Get<UnitMove2>(), strict: true);
    }

    [Theory]
    [InlineData("")]
    [InlineData("0866")]
    [InlineData("0866 B20602 1100")]
    public void AMissingOrDamagedRecordIsDeliveredAsNone(string hex) =>
        Assert.Null(DeserializedPacketMapper.Decode(Bytes.Decode<Packet>(hex)).Get<Ping>());
}
