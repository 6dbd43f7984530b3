/*
 * Defines the protobuf-net messages for proposals, engagements and marriages. SendPropose starts a
 * proposal, RequestPropose tells the other player about it, and ReplyPropose settles it.
 * UpdatedMarriage carries the resulting state as a TMarriage. The remaining requests break the
 * engagement off or use an item on it, and are answered with a bare status.
 */
namespace Orvane.Wire;

/// <summary>The player's engagement or marriage.</summary>
[ProtoContract]
public sealed class TMarriage : Extensible
{
    [ProtoMember(1)] public int propose_type { get; set; }
    [ProtoMember(2)] public int marital_state { get; set; }
    [ProtoMember(3)] public long ring_tid { get; set; }
    [ProtoMember(4)] public long ring_data_id { get; set; }
    [ProtoMember(5)] public long married_at { get; set; } // Unix seconds
    [ProtoMember(6), DefaultValue("")] public string message_player { get; set; } = "";
    [ProtoMember(7), DefaultValue("")] public string message_partner { get; set; } = "";
    /// <summary>
    /// Holds a wrapper, not the player: the profile is at partner.partner, and both steps can be
    /// null.
    /// </summary>
    [ProtoMember(8)] public TMarriagePartner? partner { get; set; }
}

/// <summary>The partner and their whereabouts.</summary>
[ProtoContract]
public sealed class TMarriagePartner : Extensible
{
    [ProtoMember(1)] public TPlayer? partner { get; set; }
    /// <summary>
    /// The four location fields are left out when 0, so a reader cannot tell a 0 from a place that
    /// was not given.
    /// </summary>
    [ProtoMember(2)] public int server_id { get; set; }
    [ProtoMember(3)] public int channel_id { get; set; }
    [ProtoMember(4)] public long room_id { get; set; }
    [ProtoMember(5)] public long map_id { get; set; }
}

/// <summary>A day on which a unit was born.</summary>
[ProtoContract]
public sealed class TBirthday : Extensible
{
    [ProtoMember(1)] public int day { get; set; }
    [ProtoMember(2)] public long unitDataID { get; set; }
}

/// <summary>Proposes to a player.</summary>
[ProtoContract]
public sealed class SendPropose : Extensible, IRequest<SendPropose.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    /// <summary>
    /// Takes a tid, whereas ChangeCoupleRing and the other item requests below send an item_id; do
    /// not pass one for the other without checking what it refers to.
    /// </summary>
    [ProtoMember(2)] public long couple_ring_tid { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Somebody proposes to the player.</summary>
[ProtoContract]
public sealed class RequestPropose : Extensible
{
    /// <summary>
    /// Arrives without being asked for, as the class is no IRequest. ReplyPropose does not repeat
    /// this ID, so the receiver of the reply must already know which proposal is open.
    /// </summary>
    [ProtoMember(1)] public long proposer_id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string proposer_name { get; set; } = "";
}

/// <summary>Accepts, refuses or withdraws a proposal.</summary>
[ProtoContract]
public sealed class ReplyPropose : Extensible, IRequest<ReplyPropose.Result>
{
    [ProtoMember(1)] public bool isAgree { get; set; }
    /// <summary>
    /// Needed because isAgree has two values and the reply three meanings: this flag is what can
    /// tell a withdrawal from a refusal. Both are left out when false, so an empty body reads as
    /// false for both.
    /// </summary>
    [ProtoMember(2)] public bool isSelf { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Separate from status, which reports on the request. False is not written, so an answer
        /// without this field reads as a proposal that did not succeed.
        /// </summary>
        [ProtoMember(2)] public bool propose_result { get; set; }
        [ProtoMember(3), DefaultValue("")] public string proposer_name { get; set; } = "";
        [ProtoMember(4), DefaultValue("")] public string target_name { get; set; } = "";
    }
}

/// <summary>The player's engagement or marriage changed.</summary>
[ProtoContract]
public sealed class UpdatedMarriage : Extensible
{
    /// <summary>
    /// Null when the field is missing, so a handler must check it before reading the state.
    /// </summary>
    [ProtoMember(1)] public TMarriage? marriage { get; set; }
}

/// <summary>Breaks the engagement off.</summary>
[ProtoContract]
public sealed class CancelEngagement : Extensible, IRequest<CancelEngagement.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// Required, so a status of 0 is sent as the bytes 08 00. SendPropose.Result leaves a 0
        /// out; both read back as 0.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Swaps the couple's ring for another.</summary>
[ProtoContract]
public sealed class ChangeCoupleRing : Extensible, IRequest<ChangeCoupleRing.Result>
{
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Uses the item that leads to the partner.</summary>
[ProtoContract]
public sealed class UseMarriageBeeper : Extensible, IRequest<UseMarriageBeeper.Result>
{
    /// <summary>
    /// Same number and type as in the ring and carving requests, so the message type alone decides
    /// what is done with the item.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Uses a carving material during the engagement.</summary>
[ProtoContract]
public sealed class UseMarriageCarvingMaterial : Extensible, IRequest<UseMarriageCarvingMaterial.Result>
{
    [ProtoMember(1, IsRequired = true)] public long item_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}
