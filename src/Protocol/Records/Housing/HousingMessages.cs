/*
 * Covers what a player does with a house: buying, enlarging, furnishing and opening it, visiting,
 * liking, inviting and sending visitors out. Each request names its nested Result, whose field 1
 * is the status. The requests that only look something up are marked IRepeatable; those that
 * change something are not, so a new message has to be put on the right side. Several changes
 * return a fresh THousingInfo, which spares the client another GetHousingInfo. Lists of players,
 * slots and tiles supply the ids that later commands send back.
 */
namespace Orvane.Wire;

/// <summary>Asks about a player's house.</summary>
[ProtoContract]
public sealed class GetHousingInfo : Extensible, IRequest<GetHousingInfo.Result>, IRepeatable
{
    [ProtoMember(1)] public long player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Null when the reply leaves it out, so test it before reading the score or size.
        /// </summary>
        [ProtoMember(2)] public THousingInfo? info { get; set; }
    }
}

/// <summary>Enters a player's house.</summary>
[ProtoContract]
public sealed class JoinHousingField : Extensible, IRequest<JoinHousingField.Result>
{
    [ProtoMember(1)] public long player_id { get; set; }
    /// <summary>
    /// Tells an invited visit from an ordinary one. An invited player either joins with this set or
    /// answers with DenyInvitedHousingField.
    /// </summary>
    [ProtoMember(2)] public bool is_invited { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Text like ClientChangeServer.host. A reply without field 2 leaves the initializer in
        /// place, so check the value before connecting to it.
        /// </summary>
        [ProtoMember(2), DefaultValue("")] public string host { get; set; } = "";
    }
}

/// <summary>Leaves a house.</summary>
[ProtoContract]
public sealed class LeaveHousingField : Extensible, IRequest<LeaveHousingField.Result>
{
    /// <summary>
    /// False is not written, so leaving with false sends an empty body.
    /// </summary>
    [ProtoMember(1)] public bool enable { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Starts furnishing the player's house.</summary>
[ProtoContract]
public sealed class StartEditHousingField : Extensible, IRequest<StartEditHousingField.Result>
{
    /// <summary>
    /// The request has no fields, so the receiver has to work out the house from who sent it.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// A TField, whereas SaveHousingSlot sends a TFieldData; the two types can't be passed
        /// through unchanged.
        /// </summary>
        [ProtoMember(2)] public TField? field { get; set; }
    }
}

/// <summary>Turns an invitation to a house down.</summary>
[ProtoContract]
public sealed class DenyInvitedHousingField : Extensible, IRequest<DenyInvitedHousingField.Result>
{
    [ProtoMember(1)] public long player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Opens or closes the house to visitors.</summary>
[ProtoContract]
public sealed class SetHousingOpened : Extensible, IRequest<SetHousingOpened.Result>
{
    /// <summary>
    /// The wanted state, not a toggle, so sending it twice asks for the same thing. False is not
    /// written: a request with an empty body closes the house.
    /// </summary>
    [ProtoMember(1)] public bool is_opened { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public THousingInfo? info { get; set; }
    }
}

/// <summary>Buys a house.</summary>
[ProtoContract]
public sealed class CreateHousingField : Extensible, IRequest<CreateHousingField.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Named my_info where other replies say info, which makes no difference on the wire, as
        /// only the number 2 is sent.
        /// </summary>
        [ProtoMember(2)] public THousingInfo? my_info { get; set; }
    }
}

/// <summary>Makes room for more visitors.</summary>
[ProtoContract]
public sealed class UpgradeHousingMaxPlayerCount : Extensible, IRequest<UpgradeHousingMaxPlayerCount.Result>
{
    /// <summary>
    /// Gold is 0, which would normally be dropped; IsRequired keeps it in the message, so the
    /// choice of currency is always stated.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public int price_type { get; set; } // 0 gold, 1 rubies

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public THousingInfo? info { get; set; }
    }
}

/// <summary>Enlarges the house.</summary>
[ProtoContract]
public sealed class UpgradeHousingField : Extensible, IRequest<UpgradeHousingField.Result>
{
    [ProtoMember(1, IsRequired = true)] public int price_type { get; set; } // 0 gold, 1 rubies

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// The enlarged size shows in field_level of this record, while
        /// UpgradeHousingMaxPlayerCount concerns max_player_count_level.
        /// </summary>
        [ProtoMember(2)] public THousingInfo? info { get; set; }
    }
}

/// <summary>Likes a house.</summary>
[ProtoContract]
public sealed class SetHousingLike : Extensible, IRequest<SetHousingLike.Result>
{
    /// <summary>
    /// Names the house by its player, as no message here has a separate house id.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks who liked a house.</summary>
[ProtoContract]
public sealed class GetHousingLikesHistories : Extensible, IRequest<GetHousingLikesHistories.Result>, IRepeatable
{
    [ProtoMember(1)] public long target_player_id { get; set; }
    /// <summary>
    /// Zero is not written, so asking with 0 and asking without a time look the same to the
    /// receiver.
    /// </summary>
    [ProtoMember(2)] public long updated_at { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<THousingLike> housing_likes { get; } = [];
    }
}

/// <summary>Sends visitors out.</summary>
[ProtoContract]
public sealed class KickPlayerHousing : Extensible, IRequest<KickPlayerHousing.Result>
{
    /// <summary>
    /// Several visitors can go in one request. An empty list leaves the body empty, so it names
    /// nobody.
    /// </summary>
    [ProtoMember(1)] public List<long> target_player_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Invites players to the house.</summary>
[ProtoContract]
public sealed class InvitePlayerHousing : Extensible, IRequest<InvitePlayerHousing.Result>
{
    /// <summary>
    /// Two ways to name guests: one by name here, or many by id in target_player_ids. The class
    /// doesn't stop a sender from filling both or neither.
    /// </summary>
    [ProtoMember(1), DefaultValue("")] public string target_player_name { get; set; } = "";
    [ProtoMember(2)] public List<long> target_player_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks for the saved layouts.</summary>
[ProtoContract]
public sealed class GetHousingSlots : Extensible, IRequest<GetHousingSlots.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// IsRequired writes the status even when 0, as the bytes 08 00: key 1 × 8 + 0 for field 1
        /// as a varint, then the value. Without it, status 0 and no slots would give an empty body,
        /// as in GetHousingInfo.Result.
        /// </summary>
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Only id, name and time of each layout; the furniture itself is not in THousingSlot.
        /// </summary>
        [ProtoMember(2)] public List<THousingSlot> slots { get; } = [];
    }
}

/// <summary>Saves or renames a layout.</summary>
[ProtoContract]
public sealed class SaveHousingSlot : Extensible, IRequest<SaveHousingSlot.Result>
{
    [ProtoMember(1)] public int slot_id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string slot_name { get; set; } = "";
    /// <summary>
    /// Null is not written, so a request can carry a new slot_name without any layout, which is
    /// what a plain rename needs.
    /// </summary>
    [ProtoMember(3)] public TFieldData? housing_data { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Furnishes the house from a saved layout.</summary>
[ProtoContract]
public sealed class LoadHousingSlot : Extensible, IRequest<LoadHousingSlot.Result>
{
    [ProtoMember(1)] public int slot_id { get; set; }

    /// <summary>
    /// Brings back no layout, so a client can't redraw the house from this reply alone.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks whom the player could invite to the house.</summary>
[ProtoContract]
public sealed class SearchPlayersForHousing : Extensible, IRequest<SearchPlayersForHousing.Result>, IRepeatable
{
    [ProtoMember(1)] public int type { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TPlayerStub> players { get; } = [];
    }
}

/// <summary>Asks who is visiting.</summary>
[ProtoContract]
public sealed class GetHousingKickablePlayerList : Extensible, IRequest<GetHousingKickablePlayerList.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// The same stub type as in SearchPlayersForHousing; these are the players whose ids
        /// KickPlayerHousing takes.
        /// </summary>
        [ProtoMember(2)] public List<TPlayerStub> players { get; } = [];
    }
}

/// <summary>Clears a house of its tiles.</summary>
[ProtoContract]
public sealed class CleanUpHousingField : Extensible, IRequest<CleanUpHousingField.Result>
{
    /// <summary>
    /// States the owner explicitly, so the house need not be the sender's own.
    /// </summary>
    [ProtoMember(1)] public long field_owner_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Asks which tiles the player owns.</summary>
[ProtoContract]
public sealed class GetHousingTileBag : Extensible, IRequest<GetHousingTileBag.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TTile> tiles { get; } = [];
    }
}

/// <summary>Buys a kind of tile.</summary>
[ProtoContract]
public sealed class BuyHousingTile : Extensible, IRequest<BuyHousingTile.Result>
{
    [ProtoMember(1)] public long tile_data_id { get; set; }
    /// <summary>
    /// Unlike the house upgrades, this is not IsRequired: paying with gold leaves the field out,
    /// and the receiver reads 0, which still means gold.
    /// </summary>
    [ProtoMember(2)] public int price_type { get; set; } // 0 gold, 1 rubies

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Has the same numbers and types as GetHousingTileBag.Result, so both replies have the
        /// same layout on the wire.
        /// </summary>
        [ProtoMember(2)] public List<TTile> tiles { get; } = [];
    }
}
