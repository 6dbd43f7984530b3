namespace Orvane;

/// <summary>Switches that take a feature out of the game.</summary>
public sealed class GameDataContentsLock(GameData loader)
{
    readonly Dictionary<string, bool> usableDict = new() { ["PhotoOption"] = loader.GetScalar("Photo_Option", 1) == 1 };

    public static GameDataContentsLock GetInstance() => new(GameData.Get());

    public bool IsUsable(string key) => usableDict.GetValueOrDefault(key);
}
