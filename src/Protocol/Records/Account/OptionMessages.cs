namespace Orvane.Wire;

/// <summary>A guest account has been linked to a platform account.</summary>
[ProtoContract]
public sealed class UserAccountSync : Extensible
{
    [ProtoMember(1)] public long varkel_sn { get; set; }
    [ProtoMember(2), DefaultValue("")] public string account_sync { get; set; } = "";
}

/// <summary>Registers the device for push notices.</summary>
[ProtoContract]
public sealed class UpdatePushToken : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string pushToken { get; set; } = "";
}

/// <summary>Sets one of the account's switches.</summary>
[ProtoContract]
public sealed class ToggleOption : Extensible
{
    [ProtoMember(1), DefaultValue("")] public string key { get; set; } = "";
    [ProtoMember(2)] public bool value { get; set; }
}

/// <summary>Sets the text on the player's profile.</summary>
[ProtoContract]
public sealed class ChangeIntroduction : Extensible, IRequest<ChangeIntroduction.Result>
{
    [ProtoMember(1), DefaultValue("")] public string text { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3), DefaultValue("")] public string introduction { get; set; } = "";
    }
}

/// <summary>Sets the player's words on the marriage page.</summary>
[ProtoContract]
public sealed class ChangeMessage : Extensible
{
    [ProtoMember(1)] public string? msg { get; set; }
}

/// <summary>Redeems a coupon.</summary>
[ProtoContract]
public sealed class UseCoupon : Extensible, IRequest<UseCoupon.Result>
{
    [ProtoMember(1), DefaultValue("")] public string code { get; set; } = "";

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks which features the server has closed.</summary>
[ProtoContract]
public sealed class RequestRestrictionList : Extensible, IRequest<RequestRestrictionList.Result>
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<int> restrictions { get; } = []; // RestrictionType
    }
}

/// <summary>Looks characters up by name.</summary>
[ProtoContract]
public sealed class GetPlayerIDSByNames : Extensible, IRequest<GetPlayerIDSByNames.Result>, IRepeatable
{
    [ProtoMember(1)] public List<string> player_names { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TPlayerNameID> player_name_ids { get; } = [];
    }
}
