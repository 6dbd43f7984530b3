namespace Orvane;

/// <summary>The player's pets.</summary>
public sealed partial class PlayerPetManager
{
    // Not built yet: summoning.
    public void SpawnPet(long petID, Action<int>? callback, bool spawn) { }
}
