namespace Orvane;

/// <summary>The kinds of quests.</summary>
public enum QuestType
{
    MAIN,
    ETC,
}
