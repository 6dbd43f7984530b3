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

    // Not built yet: tutorials. One that runs takes the back key: it is skipped, or says "Cannot_Skip_Tutorial".
    bool SkipTutorialOnBack() => false;
}
