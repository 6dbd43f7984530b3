/*
 * Holds the wire codec to exact bytes in both directions. Rules lists what is written for a
 * record, and further tables list foreign but valid bytes, which are read and written back in the
 * codec's own form, and malformed bytes, which must be refused cheaply. At the end, Filled builds
 * a sample of every record class in the registry, to show that no field is lost on the way.
 */
using System.Collections;
using System.Reflection;

namespace Orvane.Tests;

public class WireCodecTests
{
    /// <summary>
    /// Records contain records, so filling has to stop somewhere: three levels get values, and a
    /// record on the fourth stays empty.
    /// </summary>
    const int FilledDepth = 3;

    /// <summary>
    /// The key names the rule and serves as the test case's name. Blanks in the bytes separate
    /// tags, lengths and values for the reader.
    /// </summary>
    static readonly Dictionary<string, (IExtensible Record, string Hex)> Rules = new()
    {
        ["defaults are left out"] = (new TUnit(), ""),
        ["a negative int takes ten bytes"] = (new Logout.Result { status = -1 }, "08 FFFFFFFFFFFFFFFFFF01"),
        ["an unsigned int takes five"] = (new BuyAdvertiseParty { color = 0xFF000000 }, "10 808080F80F"),
        ["a double is fixed"] = (new Ping { time = 1.5, latency = 3 }, "11 000000000000F83F 20 03"),
        ["minus zero is a default"] = (new TPlayerStats { pure_hp = -0f }, ""),
        ["a required flag is written when false"] = (new ChangeHideHat(), "0800"),
        ["required numbers are written when 0"] = (new InviteArena(), "0800 1800 3000 3D00000000"),
        ["an empty text is left out"] = (new Test { text = "" }, ""),
        ["an optional text is left out when null"] = (new CheatCommand(), ""),
        ["an optional text is written when empty"] = (new CheatCommand { command = "" }, "0A00"),
        ["texts are UTF-8"] = (new Test { text = "é" }, "0A02 C3A9"),
        ["a flag that starts true is left out when true"] = (new RequestJoinRoom { tag = "X" }, "1A0158"),
        ["and written when false"] = (new RequestJoinRoom { use_teleport_ticket = false, map_id = 1001 }, "3000 40E907"),
        ["number lists keep zeros and are not packed"] = (new TPlayerStats { stats = { 0f, 1.5f } }, "0D00000000 0D0000C03F"),
        ["text lists keep empty texts"] = (new TItemScore { scores = { "", "a" } }, "3200 320161"),
        ["lists keep empty records"] = (new TPlayerSkills { skills = { new(), new() { data_id = 1 } } }, "BA0100 BA01020801"),
        ["an empty record that is present is written"] = (new SetQuickSlot { quickSlot = new() }, "1200"),
        ["empty bytes are written"] = (new TVoiceFrame { receivedBytes = [] }, "1A00"),
        ["a required enumeration is written when 0"] = (new GetAchievementRewardAll(), "0800"),
        ["another enumeration only when it is not"] = (new Say { type = Say.NonChatType.PET }, "0805"),
    };

    public static TheoryData<string> RuleNames => [.. Rules.Keys];

    [Theory, MemberData(nameof(RuleNames))]
    public void WritesExactBytes(string rule) => Bytes.AssertEncodes(Rules[rule].Hex, Rules[rule].Record);

    [Theory]
    [InlineData(typeof(TPlayerStats), "0A08 00000000 0000C03F 0D00000000", "0D00000000 0D0000C03F 0D00000000")] // packed
    [InlineData(typeof(Ping), "4005 2003 0A0161", "2003 4005 0A0161")] // unknown fields follow the known
    [InlineData(typeof(Ping), "2001 2002", "2002")] // the last number holds
    [InlineData(typeof(SetQuickSlot), "12020801 12021002", "1204 0801 1002")] // records merge
    [InlineData(typeof(TVoiceFrame), "1A0101 1A0102", "1A02 0102")] // bytes are joined
    [InlineData(typeof(RequestJoinRoom), "", "")] // a missing flag stays true
    [InlineData(typeof(Packet), "0D66000000 110700000000000000", "0866 1007")] // whole numbers of fixed width
    [InlineData(typeof(PacketGathering), "0B 0866 0C", "0A02 0866")] // a record as a group
    public void ReadsWhatOtherWritersMayWrite(Type record, string read, string written) =>
        Bytes.AssertEncodes(written, WireCodec.Decode(record, Bytes.Of(read)));

    [Theory]
    [InlineData(typeof(Ping), "11 0000")] // ends within a number
    [InlineData(typeof(Test), "0A FFFFFFFF07 61")] // announces 2 GiB of text
    [InlineData(typeof(TVoiceFrame), "1A FFFFFFFF03 61")]
    [InlineData(typeof(TPlayerStats), "0A FCFFFFFF03 00000000")]
    [InlineData(typeof(Ping), "2A FFFFFFFF03 61")]
    [InlineData(typeof(SetQuickSlot), "1205 0801")] // a record longer than what holds it
    [InlineData(typeof(Say), "080A")] // no member of the enumeration
    [InlineData(typeof(GetAchievementRewardAll), "0808")]
    [InlineData(typeof(PacketGathering), "0A020866 0A020869")] // one envelope of no known type
    [InlineData(typeof(PacketGathering), "0801")] // a number where a record belongs
    [InlineData(typeof(Packet), "0A0166")] // and the other way round
    [InlineData(typeof(Packet), "0866 0001")] // field 0
    [InlineData(typeof(Packet), "0866 2E")] // no wire type
    [InlineData(typeof(Packet), "0866 2C")] // the end of a group that never began
    public void RefusesMalformedBytesWithoutMakingRoomForThem(Type record, string hex)
    {
        // Done before measuring, so that the codec's one-time preparation is not counted as memory
        // spent on the bad bytes.
        WireCodec.WarmUp();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.ThrowsAny<Exception>(() => WireCodec.Decode(record, Bytes.Of(hex)));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
    }

    [Fact]
    public void RefusesEndlessNestingInsteadOfOverflowingTheStack()
    {
        // 43 = 5 * 8 + 3: field 5, which Ping does not know, with the wire type that opens a
        // group.
        const byte OpenUnknownGroup = 0x2B;
        byte[] groups = [.. Enumerable.Repeat(OpenUnknownGroup, 1_000_000)];
        // A stack overflow cannot be caught and would end the whole test run, so the codec itself
        // has to give up with an exception.
        Assert.ThrowsAny<Exception>(() => WireCodec.Decode<Ping>(groups));
    }

    [Fact]
    public void EveryRecordKeepsEveryFieldThroughItsBytes()
    {
        foreach (var type in TypeRegistry.Types.Where(type => !type.IsEnum))
        {
            var record = (IExtensible)Filled(type, FilledDepth, 1);
            Assert.Equivalent(record, WireCodec.Clone(record), strict: true);
            // No bytes at all must still give a record of the right type.
            Assert.IsType(type, WireCodec.Decode(type, default));
        }
    }

    /// <summary>A value in which no field is at its default and neighbouring fields differ.</summary>
    static object Filled(Type type, int depth, int seed)
    {
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;

        if (type == typeof(byte[]))
            return new[] { (byte)seed };

        if (!type.IsAssignableTo(typeof(IExtensible)))
            return Convert.ChangeType(seed, type);

        object record = Activator.CreateInstance(type)!;
        var fields = type.GetProperties(BindingFlags.Public | BindingFlags.Instance);
        foreach (var field in fields.Where(field => depth > 0 && field.Name != nameof(Packet.WireType)))
        {
            // Lists have no setter, so they get one element through the list they already hold.
            // The seed rises with each field: starting from 1, the first gets 2 and the second 3.
            if (field.CanWrite)
                field.SetValue(record, Filled(field.PropertyType, depth - 1, ++seed));
            else
                ((IList)field.GetValue(record)!).Add(Filled(field.PropertyType.GenericTypeArguments[0], depth - 1, ++seed));
        }

        return record;
    }
}
