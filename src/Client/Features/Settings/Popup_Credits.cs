namespace Orvane;

/// <summary>Rolls the credits once, faster while the screen is held. After the end a press closes it.</summary>
public sealed class Popup_Credits : UIPopup
{
    const float commonSpeed = 70, skipSpeedRatio = 4, scrollPaddingBottom = 70;

    readonly UIRect scroll = null!;
    readonly SceneObject end = null!;
    readonly Button button_Skip = null!;

    float Limit => scroll.Size.Y + Rect.Size.Y + scrollPaddingBottom;

    protected override void OnFrame()
    {
        var touches = Input.Current.Touches;
        bool isRolling = scroll.AnchoredPosition.Y <= Limit;
        if (isRolling)
            scroll.AnchoredPosition += new Vector2(0, commonSpeed * (touches.IsEmpty ? 1 : skipSpeedRatio) * Time.Delta);
        else if (touches is [{ Phase: TouchPhase.Began }, ..])
            Hide();
        button_Skip.SetActive(isRolling);
        end.SetActive(!isRolling);
    }
}
