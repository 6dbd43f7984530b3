namespace Orvane;

/// <summary>What every answer of the platform carries: a <see cref="VPErrorCode"/>.</summary>
public record VKPResult(int errorCode);

public sealed record VKPKivoLoginResult(int errorCode, VKPLoginResultType loginResultType = VKPLoginResultType.Login)
    : VKPResult(errorCode);

public enum VKPLoginResultType { Login, Link, Change }

/// <summary>The answer to the question who is logged in.</summary>
public sealed record VKPKivoUserInfoResult(int errorCode, VKPKivoUserInfo? result) : VKPResult(errorCode);

/// <summary>The account's serial, its access token, its code for customer service, and the publisher's own account.</summary>
public sealed record VKPKivoUserInfo(long vpsn, string vpToken, string vpaCode, VKPKivoVarkelUserInfo? nkUserInfo)
{
    // A record prints its members, and one of these is a secret.
    public override string ToString() => $"Account {vpsn}";
}

public sealed record VKPKivoVarkelUserInfo(long VarkelSN);

public sealed record VKPKivoVarkelSNResult(int errorCode, long varkelSN) : VKPResult(errorCode);

public sealed record VKPKivoAdIdResult(int errorCode, string? adId) : VKPResult(errorCode);

public sealed record VKPKivoBannerListResult(int errorCode, IReadOnlyList<VKPKivoBanner>? bannerList) : VKPResult(errorCode);

public sealed record VKPKivoBanner(int sn, string imgURL, string landInfo);

public sealed record VKPKivoGetPushPolicyResult(int errorCode, VKPPushPolicies? policies) : VKPResult(errorCode);
