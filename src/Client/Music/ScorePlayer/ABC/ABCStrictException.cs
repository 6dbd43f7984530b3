namespace ScorePlayer.ABC;

/// <summary>The text breaks a rule that only strict mode insists on.</summary>
[Unused]
public sealed class ABCStrictException(string message, Exception? inner = null) : Exception(message, inner)
{
    public string ErrorMessage => Message;
}
