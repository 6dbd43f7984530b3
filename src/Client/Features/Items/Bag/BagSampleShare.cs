/*
 * Equips the sample player's login data with a full bag. It sets the bag's level and capacity,
 * gives the hoard's items and costumes, and then normalises level and durability over the whole
 * bag.
 */
using Orvane.Practice;

namespace Orvane;

/// <summary>Fills the sample player's bag and wardrobe as a veteran's are.</summary>
sealed class BagSampleShare : SamplePlayerShare
{
    const int UpgradeAttempts = 3;

    public override void AddToLogin(LoginResult login)
    {
        var character = login.player!;
        var bag = character.gameBag!;
        bag.level = Hoard.BagLevel;
        // Capacity is derived from the level, so the level must be set first.
        bag.capacity = BagExtensionRule.GetCapacity(ResourceManager.Get().GetItemByID(ItemIDs.GAME_BAG)!, bag.level);
        foreach (var (kind, count, level) in Hoard.Complete(bag.items))
        {
            var item = SamplePlayer.Give(character, (int)kind.id, count);
            item.level = level;
        }
        foreach (var costume in Hoard.Costumes)
            SamplePlayer.Give(character, (int)costume.id);

        // As on the server, only equipment has a level.
        foreach (var item in bag.items)
        {
            bool isEquipment = ItemRule.IsEquipment(item.GetData()!);
            item.level = isEquipment ? item.level : 0;
            item.up_durability_max = isEquipment ? UpgradeAttempts : 0;
            item.up_durability = item.up_durability_max;
        }
    }
}
