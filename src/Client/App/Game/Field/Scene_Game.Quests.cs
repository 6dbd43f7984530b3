using static Orvane.GameEventType;

namespace Orvane;

// What quests and tutorials put on the field.
public sealed partial class Scene_Game
{
    // Not built yet: quests. Their objects are also to be refreshed when the settings change, and armed anew when the player
    // dies or rises; their starting points go with them when the field is left.
    public void RefreshAllQuestObjects() { }

    public void RefreshAllQuestStartPoints() { }

    void RemoveAllQuestObjects() { }

    bool CheckQuestObjectTouch() => false;

    // Not built yet: the tracker, whose refresh does this.
    [OnEvent(MY_QUEST_STARTED, MY_QUEST_COMPLETED, MY_QUEST_GOT_REWARD, MY_QUEST_CANCELED, MY_QUESTS_UPDATED,
        MY_ROOM_JOINED, MY_PLAYER_LEVEL_UP)]
    void RefreshQuestMarks()
    {
        MyPlayer.Get()?.quest.RefreshQuestEnemies();
        RefreshNPCUnitIconAll();
    }

    // Not built yet: tutorials. One that runs takes the back key: it is skipped, or says "Cannot_Skip_Tutorial".
    bool SkipTutorialOnBack() => false;
}
