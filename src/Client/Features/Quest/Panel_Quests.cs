namespace Orvane;

/// <summary>The side summary's quest tab.</summary>
public sealed partial class Panel_Quests : EventBehaviour
{
    // Not built yet: the panel.
    public int totalCount => 0;

    public void RefreshQuestSelected() { }
}
