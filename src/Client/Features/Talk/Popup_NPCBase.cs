namespace Orvane;

/// <summary>A person's counter, such as a shop. It closes when the server sends a command that is no line of a talk.</summary>
public abstract class Popup_NPCBase : UIPopup;
