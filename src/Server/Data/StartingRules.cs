/*
 * Reads a new character's gear, skills, currency and home maps from one XML node while the object
 * is being built, so later changes to the node do not show; WorldData creates it on first use.
 */
namespace Orvane.Practice;

/// <summary>What a new character is given, and where it wakes up.</summary>
sealed class StartingRules(SmartXmlNode node)
{
    public const string File = "NewCharacter.xml";

    /// <summary>The map of each home town.</summary>
    public IReadOnlyDictionary<int, int> Homes { get; } =
        node.GetMap("Home", home => home.GetAttributeInt("Town"), home => home.GetAttributeInt("Map"));

    /// <summary>
    /// An Item without a Count gives one piece.
    /// </summary>
    public IReadOnlyList<(int ItemID, int Count, bool IsWorn)> Gear { get; } = node.GetChildren(
        "Item", item => (item.GetAttributeInt("ID"), item.GetAttributeInt("Count", 1), item.GetAttributeBoolean("Worn")));

    public IReadOnlyList<int> Skills { get; } = node.GetWellFormed<int>("Skill");

    public int Gold { get; } = node.GetChildInt("Gold");

    public int Rubies { get; } = node.GetChildInt("Rubies");

    public int ExpPerLevel { get; } = node.GetChildInt("ExpPerLevel");

    /// <summary>
    /// Linear in the level: with ExpPerLevel at 100, level 3 takes 300.
    /// </summary>
    public int ExpToLeave(int level) => ExpPerLevel * level;
}
