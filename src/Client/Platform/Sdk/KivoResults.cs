using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>What every answer of the platform carries: a <see cref="VPErrorCode"/>, and perhaps details.</summary>
public record VKPResult(int errorCode)
{
    public string? errorText { get; init; }

    public string? errorDetail { get; init; }

    public int requestTag { get; init; }

    /// <summary>The whole answer, from a service that speaks JSON.</summary>
    public JsonNode? resultJson { get; init; }

    // A record prints its members, and some results hold a token.
    public sealed override string ToString() => $"{GetType().Name} {errorCode}";
}

public sealed record VKPKivoLoginResult(int errorCode, VKPLoginResultType loginResultType = VKPLoginResultType.Login)
    : VKPResult(errorCode)
{
    public int isNewUser { get; init; }

    public IReadOnlyList<VKPKivoTerm> termsAgree { get; init; } = [];

    public long vpSN { get; init; }

    public string? vpToken { get; init; }

    public string? umKey { get; init; }

    /// <summary>Seconds until an account that is being deleted is gone for good.</summary>
    public int withdrawExpiresIn { get; init; }
}

public enum VKPLoginResultType { Login, Link, Change }

/// <summary>One of the terms of service, and whether the player has agreed to it.</summary>
public sealed record VKPKivoTerm(
    int termID, string title, string contents, int isAgree, int type = 0, int isOptional = 0, int optional = 0,
    int pTermsID = 0, int cTermsID = 0, int isUpdate = 0);

/// <summary>The answer to the question who is logged in.</summary>
public sealed record VKPKivoUserInfoResult(int errorCode, VKPKivoUserInfo? result) : VKPResult(errorCode);

public sealed record VKPKivoVarkelSNResult(int errorCode, long varkelSN, string? memSNUuid = null) : VKPResult(errorCode)
{
    public string varkelSNString => ValueGrammar.Print(varkelSN);
}

public sealed record VKPKivoAdIdResult(int errorCode, string? adId) : VKPResult(errorCode);

public sealed record VKPKivoBannerListResult(int errorCode, IReadOnlyList<VKPKivoBanner>? bannerList) : VKPResult(errorCode);

/// <summary>A banner's picture, and where its button ("land") and the picture itself ("imgLand") lead.</summary>
public sealed record VKPKivoBanner(
    int sn, string imgURL, string landInfo, int landType = 0, string? landURL = null, string? buttonText = null,
    int imgLandType = 0, string? imgLandURL = null, string? imgLandInfo = null, bool community = false);

/// <summary>The contents of a placement.</summary>
public sealed record VKPKivoPromotionResult(int errorCode, IReadOnlyList<VKPKivoBanner>? bannerList = null)
    : VKPResult(errorCode);

/// <summary>How a placement ended, and what was clicked in it.</summary>
public sealed record VKPKivoPromotionShowContentClickResult(int errorCode, string? pid = null, string? meta = null)
    : VKPResult(errorCode);

/// <summary>One of the platform's screens has closed.</summary>
public sealed record VKPKivoCloseResult(string screenName) : VKPResult(VPErrorCode.Success);

public sealed record VKPKivoGetPushPolicyResult(int errorCode, VKPPushPolicies? policies) : VKPResult(errorCode);

public sealed record VKPKivoPlateActionPerformedResult(int errorCode, string? result) : VKPResult(errorCode);
