namespace Orvane;

/// <summary>The picker of gestures, emoticons and macros.</summary>
public sealed partial class Panel_Emoticons : EventBehaviour
{
    public static Panel_Emoticons? Get() => Scene_Game.FindPanel<Panel_Emoticons>();

    // Not built yet: the picker.
    public void Toggle(int selectedTab) { }
}
