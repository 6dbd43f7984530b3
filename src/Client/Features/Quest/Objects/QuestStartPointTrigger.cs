namespace Orvane;

/// <summary>The spot on the map at which a quest is offered to whoever steps on it.</summary>
public sealed class QuestStartPointTrigger : Component
{
    /// <summary>The exclamation mark, which the others see too.</summary>
    const string Surprise = "/0";

    readonly SceneObject? objEffect = null;

    long _questID;

    public void Initialize(long questID, QuestStartPointObject data, Vector2 pos)
    {
        _questID = questID;
        Object.Position2D = pos;
        objEffect?.SetActive(data.showEffect);
    }

    public void HandlePlayerEnter()
    {
        Shell.ShowPopup<Popup_QuestStartPoint>().Initialize(_questID);
        WorldClient.Get().SendPacket(new Say { text = Surprise, chat_message_type = ChatMessageType.LOCAL });
    }

    public void HandlePlayerExit()
    {
        Shell.HideAllPopupByType<Popup_QuestStartPoint>();
        MyPlayerUnit.Get()?.ClearEmoticon();
    }
}
