/*
 * Defines the protobuf messages behind developer tools: a chat cheat, a connection test, a skill
 * trial and the load-test commands that start with Stress_. A class that implements IRequest names
 * its nested Result as the reply, and that reply carries a status. CheatCommand, Test,
 * Test_TargetUseSkill and Stress_GetCashItem name no reply type, so a sender can't wait for a
 * typed answer to them. Peers match fields by the ProtoMember number, not by name, so a property
 * can be renamed freely but a number must keep its meaning.
 */
namespace Orvane.Wire;

/// <summary>A game master's chat command, slashes included.</summary>
[ProtoContract]
public sealed class CheatCommand : Extensible
{
    /// <summary>
    /// Null is left off the wire, while an empty string is written, because no DefaultValue is
    /// declared. A reader therefore has to allow for null here.
    /// </summary>
    [ProtoMember(1)] public string? command { get; set; }
}

/// <summary>A line of text to try a connection with.</summary>
[ProtoContract]
public sealed class Test : Extensible
{
    /// <summary>
    /// DefaultValue and the initializer have to agree: the writer skips a value equal to the first,
    /// and the reader then leaves the second in place.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";
}

/// <summary>Makes one unit use a skill on another, for trying skills.</summary>
[ProtoContract]
public sealed class Test_TargetUseSkill : Extensible
{
    /// <summary>
    /// The unit that uses the skill; targetID is the one it is used on. Swapping them still makes a
    /// valid message, since both are long.
    /// </summary>
    [ProtoMember(1)] public long unitID { get; set; }
    [ProtoMember(2)] public long targetID { get; set; }
    [ProtoMember(3)] public int skillID { get; set; }
    [ProtoMember(4)] public int skillLevel { get; set; }
}

/// <summary>Load test: go to a map.</summary>
[ProtoContract]
public sealed class Stress_Warp : Extensible, IRequest<Stress_Warp.Result>
{
    [ProtoMember(1)] public int mapID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// A status of 0 is not written, so this reply with status 0 has an empty body. Zero bytes
        /// are a valid Result and read back as status 0.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: receive items.</summary>
[ProtoContract]
public sealed class Stress_GetItem : Extensible, IRequest<Stress_GetItem.Result>
{
    /// <summary>
    /// Nothing here checks that this list and counts have equal lengths. Code that pairs them by
    /// position, such as ids 501 and 502 with counts 3 and 1, has to add to both together.
    /// </summary>
    [ProtoMember(1)] public List<long> itemDataIDs { get; } = [];
    [ProtoMember(2)] public List<int> counts { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The one load-test reply with more than a status. The list is empty, not null, when the
        /// reply holds no items.
        /// </summary>
        [ProtoMember(2)] public List<TItem> items { get; } = [];
    }
}

/// <summary>Load test: take a job.</summary>
[ProtoContract]
public sealed class Stress_UpgradeJob : Extensible, IRequest<Stress_UpgradeJob.Result>
{
    [ProtoMember(1)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: use items.</summary>
[ProtoContract]
public sealed class Stress_UseItem : Extensible, IRequest<Stress_UseItem.Result>
{
    [ProtoMember(1)] public List<long> itemDataIDs { get; } = [];
    /// <summary>
    /// Travels as a field of its own, apart from itemDataIDs, so an entry missing from one list
    /// shifts the pairing without any decoding error.
    /// </summary>
    [ProtoMember(2)] public List<int> counts { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: jump to a level.</summary>
[ProtoContract]
public sealed class Stress_SetLevel : Extensible, IRequest<Stress_SetLevel.Result>
{
    [ProtoMember(1)] public int level { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: receive skill points.</summary>
[ProtoContract]
public sealed class Stress_AddSkillPoint : Extensible, IRequest<Stress_AddSkillPoint.Result>
{
    [ProtoMember(1)] public int amount { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: receive cash items.</summary>
[ProtoContract]
public sealed class Stress_GetCashItem : Extensible
{
    [ProtoMember(1)] public List<long> itemDataIDs { get; } = [];
    [ProtoMember(2)] public List<int> counts { get; } = [];
}

/// <summary>Load test: receive gold.</summary>
[ProtoContract]
public sealed class Stress_GetGold : Extensible, IRequest<Stress_GetGold.Result>
{
    /// <summary>
    /// A long, unlike the int amount of Stress_AddSkillPoint, so sums above 2,147,483,647 fit.
    /// </summary>
    [ProtoMember(1)] public long amount { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: delete a character.</summary>
[ProtoContract]
public sealed class Stress_DeleteAccount : Extensible, IRequest<Stress_DeleteAccount.Result>
{
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    /// <summary>
    /// Slot 0 is not written and reads back as 0, so a receiver can't tell slot 0 from a slot that
    /// was never set.
    /// </summary>
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: mail an item.</summary>
[ProtoContract]
public sealed class Stress_SendMail : Extensible, IRequest<Stress_SendMail.Result>
{
    [ProtoMember(1)] public long targetID { get; set; }
    /// <summary>
    /// An int, while Stress_GetItem and Stress_UseItem hold long ids; an id taken from those has to
    /// fit in 32 bits.
    /// </summary>
    [ProtoMember(2)] public int itemDataID { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: run a cheat command.</summary>
[ProtoContract]
public sealed class Stress_Cheat : Extensible, IRequest<Stress_Cheat.Result>
{
    [ProtoMember(1)] public string? command { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Load test: look at a player.</summary>
[ProtoContract]
public sealed class Stress_GetPlayerInfo : Extensible, IRequest<Stress_GetPlayerInfo.Result>
{
    /// <summary>
    /// IsRequired writes the id even when it is 0, where the other numbers in these load-test
    /// requests would be dropped.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long player_id { get; set; }

    /// <summary>
    /// Only the status comes back, so the sender learns nothing of the player's data from this
    /// reply.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
