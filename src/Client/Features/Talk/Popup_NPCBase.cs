namespace Orvane;

/// <summary>
/// A person's counter, such as a shop. It closes when the server sends a command that is no line of a talk, and when the player
/// falls: it would lie over the ways to rise again.
/// </summary>
public abstract class Popup_NPCBase : UIPopup
{
    [OnEvent(GameEventType.MY_UNIT_DEAD)]
    void CloseOnDeath() => Hide();
}
