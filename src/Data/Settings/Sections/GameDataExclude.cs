namespace Orvane;

/// <summary>The tags that switch whole groups of records off: a record that carries one is not loaded.</summary>
public sealed class GameDataExclude(GameData loader)
{
    public readonly IReadOnlyList<ResourceTag> EXCLUDE_DATA_TAG =
        [.. loader.GetStringArray("EXCLUDE_DATA_TAG").Select(name => ValueGrammar.ParseEnum(name, ResourceTag.UNKNOWN))];

    public static GameDataExclude GetInstance() => new(GameData.Get());

    public bool IsExclude(SmartXmlNode e) => EXCLUDE_DATA_TAG.Count > 0 && e.GetTags().Overlaps(EXCLUDE_DATA_TAG);

    public bool IsExclude(ResourceBase res) => EXCLUDE_DATA_TAG.Any(res.ContainsTag);
}
