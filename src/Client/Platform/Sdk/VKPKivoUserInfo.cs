namespace Orvane;

/// <summary>The account's serial, its access token, its code for customer service, and the publisher's own account.</summary>
public sealed record VKPKivoUserInfo(long vpsn, string vpToken, string vpaCode, VKPKivoVarkelUserInfo? publisherUserInfo)
{
    public VKPKivoProfile? vpsnUserInfo { get; init; }

    public bool doToast { get; init; }

    public int pushAgree { get; init; }

    public string vpsnString => ValueGrammar.Print(vpsn);

    // A record prints its members, and one of these is a secret.
    public override string ToString() => $"Account {vpsn}";
}

public sealed record VKPKivoVarkelUserInfo(long VarkelSN);

/// <summary>What the provider of the login knows about the player.</summary>
public sealed class VKPKivoProfile
{
    /// <summary>A <see cref="VPLoginType"/>.</summary>
    public int memType;

    public long vpsn;
    public string? subID, memID, gcid, gpgId, agcId;
    public string? name, firstName, middleName, lastName, pictureUrl, email, birthDay, signUpCountry;
    public int gender, age_range_min, age_range_max;
    public string? thirdPartyToken, fbBizToken;
}
