/*
 * Presents the player's record, clan, clock and bags to the shared rules through IPlayerState, and
 * gathers in GetStatSources what the stats are computed from.
 */
namespace Orvane;

// The local player as the shared rules see it.
public sealed partial class MyPlayer : IPlayerState
{
    /// <summary>What to hand to a rule; null before login.</summary>
    public static IPlayerState? State => Get() is { gs_tplayer: not null } player ? player : null;

    TPlayer IPlayerState.Record => gs_tplayer ?? new TPlayer();

    TClan? IPlayerState.Clan => gs_tClan;

    double IPlayerState.Now => GameTime.Get().NowSeconds;

    IReadOnlyList<TItem> IPlayerState.GetBagItems(int bagID) => GetBagItems(bagID);

    bool IPlayerState.IsChosenPotion(long dataID) => dataID == potion_1 || dataID == potion_2;

    /// <summary>
    /// Needs a record and a login result. The pets and events are lazy queries, read only when
    /// enumerated; a missing pet id becomes 0, and ids without an owned pet drop out.
    /// </summary>
    public StatSources GetStatSources() => new(gs_tplayer!)
    {
        Buffs = MyPlayerUnit.Get()?.gs_s.GetBuffs().ConvertAll(buff => (buff.resBuff, buff.level)) ?? [],
        SummonedPets = new[] { gs_tplayer!.@private?.pet1_id, gs_tplayer.@private?.pet2_id }
            .Select(id => GetMyPet(id ?? 0)?.TPet).OfType<TPet>().Where(pet => pet.is_spawned),
        RegisteredPets = GetRegisteredPets(),
        Collections = _collectionDic.Values,
        Achievements = _achievementDic.Values,
        Zodiacs = _zodiacs.Values,
        AvatarOptionIDs = gs_avatarOptionIDs,
        RunningEvents = gs_loginResult.events.Where(running => running.until_at > GameTime.Get().NowSeconds),
        HasCostume = dataID => HasBagItemByDataID(ItemIDs.AVATAR_BAG, dataID),
    };
}
