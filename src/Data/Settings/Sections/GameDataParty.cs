namespace Orvane;

/// <summary>How a party's size changes the experience its members gain.</summary>
public sealed class GameDataParty(GameData loader)
{
    const int LargestParty = 4;

    public readonly IReadOnlyDictionary<int, float> DROP_EXP_CHANGE_BY_PARTY =
        loader.UniqueMap("DropExpChangeByParty", factor => factor.ToFloat());

    public static GameDataParty? GetInstance() => GameData.TryBuild(table => new GameDataParty(table));

    public float GetExpChangeByParty(int playerCount) =>
        DROP_EXP_CHANGE_BY_PARTY.GetValueOrDefault(Math.Clamp(playerCount, 1, LargestParty));
}
