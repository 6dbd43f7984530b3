namespace Orvane;

/// <summary>Hands a person the items that a quest asks for.</summary>
public sealed partial class Popup_NPC_GiveQuestBagItem : Popup_NPCBase
{
    // Not built yet: the screen.
    public static void Show(ResourceQuest quest) => NotYet.Say();
}
