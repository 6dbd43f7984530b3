namespace Orvane;

/// <summary>The plate for all that is under way. It is there while there is anything, and has words only while there is little.</summary>
public sealed class UnderWayLine : EventBehaviour
{
    const int MostWithWords = 2;
    const string Words = "words";

    protected override void OnCreated()
    {
        base.OnCreated();
        OnChildrenChanged();
    }

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    protected override void OnChildrenChanged()
    {
        int count = 0;
        foreach (var part in Object.Children)
            count += part.ActiveSelf ? 1 : 0;
        Object.SetActive(count > 0);
        foreach (var label in Object.GetAllInChildren<Label>())
        {
            if (label.Object.Tag == Words)
                label.SetActive(SuperLayoutElement.landscape && count <= MostWithWords);
        }
    }
}
