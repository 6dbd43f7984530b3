namespace Orvane;

/// <summary>What every answer of the account service carries.</summary>
public record VKPResult(int errorCode);

/// <summary>The answer to the question who is logged in.</summary>
public sealed record VKPKivoUserInfoResult(int errorCode, VKPKivoUserInfo? result) : VKPResult(errorCode);

public sealed record VKPKivoUserInfo(long vpsn, string vpToken, string vpaCode, VKPKivoVarkelUserInfo? nkUserInfo);

public sealed record VKPKivoVarkelUserInfo(long VarkelSN);

/// <summary>The result codes of the account service.</summary>
public static class VPErrorCode
{
    public const int Success = 0;
    public const int CODE_KIVOSERVER_CONSOLE_MAINTENANCE = -9;
}

/// <summary>The kinds of account.</summary>
public static class VPLoginType
{
    public const int NotLoggedIn = -1;
}
