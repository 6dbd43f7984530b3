/*
 * Fixes the size and order of the type registry, whose keys run from 0 to 1062, with -1 for a type
 * it does not hold. A new record changes the count and moves the keys behind it.
 */
namespace Orvane.Tests;

public class TypeRegistryTests
{
    [Fact]
    public void HoldsTheRecordsAndTheirEnumerationsOnly()
    {
        Assert.Equal(1063, TypeRegistry.Types.Count);
        Assert.Equal(0, TypeRegistry.GetKey(typeof(AcceptJoinParty)));
        Assert.Equal(1062, TypeRegistry.GetKey(typeof(ZodiacBattleRoomResult)));
        Assert.Equal(-1, TypeRegistry.GetKey(typeof(ArenaType)));
    }

    [Fact]
    public void ARecordWithANestedResultNamesItAsItsReply() => Assert.All(
        TypeRegistry.Types.Where(type => type is { Name: "Result", IsClass: true }),
        result => Assert.Contains(typeof(IRequest<>).MakeGenericType(result), result.DeclaringType!.GetInterfaces()));

    [Theory]
    [InlineData(typeof(Packet), typeof(Packet.Type))]
    [InlineData(typeof(Packet.Type), typeof(PacketGathering))]
    [InlineData(typeof(CastleUpdated), typeof(CastSkill))]
    [InlineData(typeof(Deny_CallPartyPlayerToMaster), typeof(DenyInvitedHousingField))]
    [InlineData(typeof(Test_TargetUseSkill), typeof(TEvent))]
    public void KeysFollowTheNames(Type first, Type next) =>
        Assert.Equal(TypeRegistry.GetKey(first) + 1, TypeRegistry.GetKey(next));
}
