namespace Orvane;

/// <summary>The player's pets.</summary>
public sealed partial class PlayerPetManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    // Not built yet: summoning.
    public void SpawnPet(long petID, Action<int>? callback, bool spawn) { }

    public void DespawnPet(long petID, Action<int>? callback) => SpawnPet(petID, callback, spawn: false);

    public void ToggleSpawnPet(long petID, Action<int>? callback) { }

    public void SendCancelRegisterPet(ItemPetType petType, Action<int>? callback) { }

    public void DespawnCurrentPet2() { }

    // Not built yet: hatching. It tells whether the request was sent.
    public bool SendUseGachaPetItem(TItem item, ResourceItem resItem, int count) => false;
}
