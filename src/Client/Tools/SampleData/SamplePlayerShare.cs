namespace Orvane;

/// <summary>
/// What a feature gives the <see cref="SamplePlayer"/>: pets, quests, a clan. Derive from it beside the feature's samples; there
/// is no list to add it to. Shares run in the order of their names, so none should rely on another.
/// </summary>
public abstract class SamplePlayerShare
{
    /// <summary>Adds what the server sends with the login.</summary>
    public virtual void AddToLogin(LoginResult login) { }

    /// <summary>Adds what the model learns later.</summary>
    public virtual void AddToModel(MyPlayer player) { }
}
