/*
 * Looks up an experience factor by party size, after forcing the size into the valid range.
 */
namespace Orvane;

/// <summary>How a party's size changes the experience its members gain.</summary>
public sealed class GameDataParty(GameData loader)
{
    public readonly IReadOnlyDictionary<int, float> DROP_EXP_CHANGE_BY_PARTY =
        loader.UniqueMap("DropExpChangeByParty", factor => factor.ToFloat());

    public static GameDataParty? GetInstance() => GameData.TryBuild(table => new GameDataParty(table));

    /// <summary>
    /// A count of 0 is treated as 1, and an oversized party as a full one. A size without an entry
    /// yields 0.
    /// </summary>
    public float GetExpChangeByParty(int playerCount) =>
        DROP_EXP_CHANGE_BY_PARTY.GetValueOrDefault(Math.Clamp(playerCount, 1, Constants.MAX_PARTY_PLAYER_COUNT));
}
