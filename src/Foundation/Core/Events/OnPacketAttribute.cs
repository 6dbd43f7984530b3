namespace Orvane;

/// <summary>
/// Marks a method that handles received packets. It takes the record, the <see cref="DeserializedPacket"/>, both or nothing.
/// With a record the types may be left out; a packet whose record is missing or damaged then does not reach it.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnPacketAttribute(params Packet.Type[] types) : Attribute
{
    public Packet.Type[] Types => types;
}
