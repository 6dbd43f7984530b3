/*
 * Compares worn equipment, avatar items and pets with the game time and asks for the removal of
 * what has expired. UpdateExpiry gathers frame time and starts a round about once a second. Worn
 * items go through EquipGameItems, pets through the player's pet object.
 */
namespace Orvane;

// Takes off what has run out of time, and lets such pets go. It asks again every second until the server has done it.
public sealed partial class MyPlayerUnit
{
    const float ExpiryCheckSeconds = 1;

    float _checkExpiredTimer;

    void UpdateExpiry()
    {
        _checkExpiredTimer += Time.Delta;
        if (_checkExpiredTimer < ExpiryCheckSeconds)
            return;
        // Subtracting instead of zeroing keeps the overshoot: a check at 1.02 seconds leaves 0.02
        // for the next.
        _checkExpiredTimer -= ExpiryCheckSeconds;
        CheckExpiredEquipments();
    }

    void CheckExpiredEquipments()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        double now = GameTime.Get().NowSeconds;
        TakeOffExpired(ItemIDs.GAME_BAG, player.GetEquippedItems(), now);
        TakeOffExpired(ItemIDs.AVATAR_BAG, player.GetEquipedAvatarItems(), now);

        foreach (var pet in player.gs_registeredPets)
        {
            if (pet != null && PetRule.IsExpired(pet.TPet, now))
                player.pet.SendCancelRegisterPet(pet.ResPet.petType, null, AskOptions.Background | AskOptions.OneAtATime);
        }
        if (player.gs_tplayer?.pets?.pets is not { } owned)
            return;
        foreach (var record in owned)
        {
            if (PetRule.IsExpired(record, now) && player.GetMyPet(record.pet_data_id) is { IsSpawned: true })
                player.pet.DespawnPet(record.pet_data_id, null);
        }
    }

    void TakeOffExpired(int bagID, List<TItem> worn, double now)
    {
        // Made only when something has expired, so that no empty request goes out. EquipGameItems
        // toggles, so the list may hold only items that are worn.
        List<long>? expired = null;
        foreach (var item in worn)
        {
            if (ItemRule.IsExpired(item, now))
                (expired ??= []).Add(item.id);
        }
        if (expired != null)
            EquipGameItems(bagID, expired);
    }
}
