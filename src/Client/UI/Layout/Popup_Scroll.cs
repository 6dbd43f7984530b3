namespace Orvane;

/// <summary>
/// Makes the slider beside it move its screen's contents, where those stand on their lower edge and are too tall for landscape.
/// Contents that are laid out go into a scroll view instead.
/// </summary>
[Unused]
public sealed class Popup_Scroll : EventBehaviour
{
    const float VisibleHeight = 480;

    UIRect? _rtContents;
    float _height;

    bool Scrolls => SuperLayoutElement.landscape && _height > 0;

    [OnEvent(GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        _rtContents = Object.GetInParents<UIPopup>()?.contents?.Rect is { Pivot.Y: <= 0 } standing ? standing : null;
        _height = _rtContents?.Height - VisibleHeight ?? 0;
        SetActive(Scrolls);
        OnValueChanged();
    }

    public void OnValueChanged() =>
        _rtContents?.AnchoredPosition =
            _rtContents.AnchoredPosition with { Y = Scrolls ? (Get<Slider>()!.Value - 1) * _height : 0 };

    protected override void OnCreated()
    {
        base.OnCreated();
        Get<Slider>()!.Changed += _ => OnValueChanged();
    }
}
