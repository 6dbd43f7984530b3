namespace Orvane.Practice;

/// <summary>A character's quests. One that was never taken, was given up or has come round again has no record.</summary>
sealed class QuestLog() : CharacterState("quests")
{
    public List<TQuest> Quests { get; } = [];

    public TQuest? Find(long id) => Quests.Find(quest => quest.data_id == id);
}
