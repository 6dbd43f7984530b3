/*
 * Checks how packets are matched with the decoders of their records and how a batch is opened into
 * single packets. Decode fills extensible where a decoder is known; otherwise Get decodes the
 * record on request.
 */
namespace Orvane.Tests;

public class DeserializedPacketMapperTests
{
    [Theory]
    [InlineData(101, typeof(LoginResult))]
    [InlineData(130, typeof(BuyShopProduct.Result))]
    [InlineData(445, typeof(UnitMove2))]
    [InlineData(708, typeof(DungeonResult))]
    [InlineData(974, typeof(HandOverPartyMaster.Result))]
    [InlineData(10002, typeof(GotMail))]
    public void PairsTypesAndRecordsByName(int number, Type record)
    {
        var packet = DeserializedPacketMapper.Decode(Packet.Of((IExtensible)Activator.CreateInstance(record)!));

        Assert.Equal((Packet.Type)number, packet.type);
        Assert.IsType(record, packet.extensible);
        Assert.Null(packet.Get<Ping>());
    }

    [Fact]
    public void OnlyTheKnownExceptionsHaveNoDecoder()
    {
        var types = Enum.GetValues<Packet.Type>();
        // 11 single numbers and the 21 from 10003 to 10023. With 886 distinct types, that leaves
        // 854 that have a decoder; a new type changes one of these figures.
        int[] expected = [662, 663, 671, 672, 673, 709, 713, 864, 865, 10000, 10001, .. Enumerable.Range(10003, 21)];

        Assert.Equal(886, types.Distinct().Count());
        Assert.Equal(expected, types.Where(type => !DeserializedPacketMapper.TryGetValue(type, out _)).Select(type => (int)type));
    }

    [Fact]
    public void ATypeWithoutDecoderIsDecodedWhenAskedFor()
    {
        var packet = DeserializedPacketMapper.Decode(Packet.Of(new GetCollections.Result { status = 5 }));

        Assert.Null(packet.extensible);
        Assert.Equal(5, packet.Get<GetCollections.Result>()?.status);
    }

    [Fact]
    public void ABatchYieldsEnvelopesThenMovesWhateverTheirOrderOnTheWire()
    {
        // On the wire stand a UnitMove2 with unit 9 (field 3), an empty UnitMove (field 2) and an
        // envelope of type 492 with id 7 (field 1). Opening reverses this, and the moves, which
        // carry no id, get 0.
        var batch = Bytes.Decode<PacketGathering>("1A020809 1200 0A08 08EC03 1007 E21E00");

        var opened = DeserializedPacketMapper.Open(batch).ToList();

        Assert.Equal(
            [(Packet.Type.HidePopupDead, 7), (Packet.Type.UnitMove, 0), (Packet.Type.UnitMove2, 0L)],
            opened.Select(packet => (packet.type, packet.p.id)));
        Assert.Equal(9, opened[2].Get<UnitMove2>()?.unitID);
        Assert.Equal(9, opened[2].p.Get<UnitMove2>()?.unitID);
    }
}
