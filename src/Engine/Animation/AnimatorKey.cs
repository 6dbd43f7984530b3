namespace Orvane.Engine;

public enum AnimatorParameterKind { Float, Int, Bool, Trigger }

/// <summary>
/// The name of an animator's parameter, hashed to a number. Keep it in a static field where it is used in every frame.
/// </summary>
public readonly record struct AnimatorKey(uint Hash)
{
    public static implicit operator AnimatorKey(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return new AnimatorKey(hash);
    }
}
