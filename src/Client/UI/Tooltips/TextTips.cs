namespace Orvane;

/// <summary>Short tooltips for a widget that was tapped, or pressed by key.</summary>
public static class TextTips
{
    const int TextSize = 16;

    /// <summary>At the pointer, or on the widget while the keyboard is in use.</summary>
    public static Vector2 TipPixel(this SceneObject pressed) =>
        Focus.Current.IsVisible ? pressed.Rect.World.Center : Input.Current.MousePosition;

    public static void ShowTextTip(this SceneObject pressed, string text, TextAnchor align = TextAnchor.MiddleCenter) =>
        Popup_TextToolTip.Show().SetAlign(align).SetLine(text, TextSize).SetPos(pressed.TipPixel());

    /// <summary>A centred tip. <see cref="Utility.ShowTextToolTip"/> shows longer texts, from the left.</summary>
    public static void ShowAtPointer(string text) =>
        Popup_TextToolTip.Show().SetAlign(TextAnchor.MiddleCenter).SetLine(text, TextSize).SetPos(Input.Current.MousePosition);
}
