namespace Orvane;

/// <summary>Harmless words that <see cref="ProfanityFilter"/> reports because a banned one hides in them.</summary>
public static class CustomExceptionManager
{
    static HashSet<string>? exempt;

    public static bool IsInitilaized => exempt != null;

    public static void Init() => exempt ??=
    [
        .. (BuiltIn.Load<string>("ProfanityExceptions") ?? "").ToLowerInvariant().Split(["\r\n", "\n"], StringSplitOptions.None)
            .Select(line => line.Trim(' '))
            .Where(word => word.Length > 0),
    ];

    public static bool IsExcepted(string testText) => exempt?.Contains(testText.ToLowerInvariant()) ?? false;
}
