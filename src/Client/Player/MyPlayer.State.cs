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
}
