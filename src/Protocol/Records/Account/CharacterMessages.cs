/*
 * Holds the messages that list, create, rename and delete an account's characters, and those that
 * start or leave play. A sender fills a record, Packet.Of or FrameWriter.Wrap puts it in an
 * envelope, and the class named in IRequest tells what to decode from the answer. Most replies are
 * a nested Result with a status, while Signup is answered by the separate SignupResult. The
 * records enforce no rule about names, slots or accounts; they only carry the values.
 */
namespace Orvane.Wire;

/// <summary>Asks for an account's character slots.</summary>
[ProtoContract]
public sealed class GetAccounts : Extensible, IRequest<GetAccounts.Result>
{
    /// <summary>
    /// The number belongs to this class alone: snsID is field 1 here, 5 in Signup and 6 in
    /// LoginResult. Copy between records property by property, never as encoded bytes.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string deviceOS { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string deviceOSDetail { get; set; } = "";
    [ProtoMember(4), DefaultValue("")] public string market { get; set; } = "";
    [ProtoMember(5), DefaultValue("")] public string language { get; set; } = "";
    [ProtoMember(6), DefaultValue("")] public string country { get; set; } = "";
    [ProtoMember(7), DefaultValue("")] public string locale { get; set; } = "";
    [ProtoMember(8), DefaultValue("")] public string adid { get; set; } = "";
    [ProtoMember(9)] public long vpsn { get; set; }
    [ProtoMember(10), DefaultValue("")] public string snsName { get; set; } = "";
    [ProtoMember(11), DefaultValue("")] public string deviceModel { get; set; } = "";
    [ProtoMember(12)] public long varkel_sn { get; set; }
    [ProtoMember(13), DefaultValue("")] public string varkel_user_master_key { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// A reply without any field 3 leaves this list empty, not null.
        /// </summary>
        [ProtoMember(3)] public List<TPlayer> players { get; } = [];
        [ProtoMember(4)] public TServer? server { get; set; }
        [ProtoMember(5)] public int alert_type { get; set; }
        [ProtoMember(6), DefaultValue("")] public string alert_text { get; set; } = "";
    }
}

/// <summary>Names an account and one of its characters.</summary>
[ProtoContract]
public sealed class LoginAccount : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    /// <summary>
    /// Picks the character by a long id, whereas Login, DeleteAccount and CancelDeleteAccount pick
    /// it by slot.
    /// </summary>
    [ProtoMember(2)] public long playerID { get; set; }
}

/// <summary>Creates a character in a free slot.</summary>
[ProtoContract]
public sealed class Signup : Extensible, IRequest<SignupResult>
{
    /// <summary>
    /// DefaultValue and the initializer must stay equal: a value equal to the first is not written,
    /// and the reader then keeps the second.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2)] public bool gender { get; set; }
    [ProtoMember(3)] public int hometownID { get; set; }
    [ProtoMember(4)] public int zodiacID { get; set; }
    [ProtoMember(5), DefaultValue("")] public string snsID { get; set; } = "";
    /// <summary>
    /// An absent field reads as 0, so the receiver cannot tell slot 0 from a slot that was never
    /// sent.
    /// </summary>
    [ProtoMember(6)] public int slot { get; set; }
    [ProtoMember(8), DefaultValue("")] public string language { get; set; } = "";
    [ProtoMember(9)] public int hairID { get; set; }
    [ProtoMember(10)] public int headID { get; set; }
    [ProtoMember(11)] public long varkel_sn { get; set; }
    [ProtoMember(12), DefaultValue("")] public string adid { get; set; } = "";
    [ProtoMember(13), DefaultValue("")] public string country { get; set; } = "";
    [ProtoMember(14), DefaultValue("")] public string device_os { get; set; } = "";
    [ProtoMember(15), DefaultValue("")] public string device_os_detail { get; set; } = "";
    /// <summary>
    /// From number 16 on, a field's tag takes two bytes: 16 * 8 + 2 is 130, above the 127 that fits
    /// in one, while a string at number 15 gives 122.
    /// </summary>
    [ProtoMember(16), DefaultValue("")] public string market { get; set; } = "";
    [ProtoMember(17), DefaultValue("")] public string locale { get; set; } = "";
}

/// <summary>Answers the creation of a character.</summary>
[ProtoContract]
public sealed class SignupResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    /// <summary>
    /// Null when the reply has no field 3, so test it separately from the status.
    /// </summary>
    [ProtoMember(3)] public TPlayer? player { get; set; }
    [ProtoMember(4)] public int slot { get; set; }
}

/// <summary>Asks whether a character name is still free.</summary>
[ProtoContract]
public sealed class CheckNameDuplicate : Extensible, IRequest<CheckNameDuplicate.Result>, IRepeatable
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string language { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// The reply has no other declared field, so this number alone tells whether the name can
        /// be had.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Marks a character for deletion.</summary>
[ProtoContract]
public sealed class DeleteAccount : Extensible, IRequest<DeleteAccount.Result>
{
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Saves a character from its pending deletion.</summary>
[ProtoContract]
public sealed class CancelDeleteAccount : Extensible, IRequest<CancelDeleteAccount.Result>
{
    /// <summary>
    /// The same pair, under the same numbers, as in DeleteAccount; it must name the same account
    /// and slot to undo that request.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(2)] public int slot { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Renames the character in play.</summary>
[ProtoContract]
public sealed class ChangeName : Extensible, IRequest<ChangeName.Result>
{
    [ProtoMember(1), DefaultValue("")] public string name { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    }
}

/// <summary>The player has entered the world with another character than last time.</summary>
[ProtoContract]
public sealed class FirstLogin : Extensible;

/// <summary>Starts the game of a room.</summary>
[ProtoContract]
public sealed class StartGame : Extensible
{
    /// <summary>
    /// StartGame implements no IRequest, so no reply class is tied to it, unlike SkipGame.
    /// </summary>
    [ProtoMember(1)] public bool check { get; set; }
}

/// <summary>Asks to skip the room's cut-scene.</summary>
[ProtoContract]
public sealed class SkipGame : Extensible, IRequest<SkipGame.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// A result of zero bytes is valid and reads as status 0. Malformed bytes make Packet.Get
        /// return null instead, so check for null before reading the status.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Ends the session on the game server.</summary>
[ProtoContract]
public sealed class Logout : Extensible, IRequest<Logout.Result>
{
    [ProtoMember(1), DefaultValue("")] public string locale { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Withdraws the account from the game for good.</summary>
[ProtoContract]
public sealed class LeaveGame : Extensible, IRequest<LeaveGame.Result>
{
    /// <summary>
    /// Unlike the strings of Signup, these two have no default: an absent one reads as null, and
    /// any string that is not null is written.
    /// </summary>
    [ProtoMember(1)] public string? device_os { get; set; }
    [ProtoMember(2)] public string? device_os_detail { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}
