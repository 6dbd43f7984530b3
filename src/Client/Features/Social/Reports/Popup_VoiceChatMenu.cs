namespace Orvane;

/// <summary>The place for a menu of voice chat. It has no entries, and nothing opens it.</summary>
[Unused]
public sealed class Popup_VoiceChatMenu : UIPopup;
