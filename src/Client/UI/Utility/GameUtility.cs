namespace Orvane;

/// <summary>
/// Routines that screens and units share, one file per topic. This one: texts, scroll views, boxes and minimaps.
/// </summary>
public static partial class GameUtility
{
    const string Ellipsis = "...";
    const float UsualMinimapScale = 0.25f;
    const float OneLineHeight = 32;

    public static void SetScrollToTop(ScrollView scrollRect) => scrollRect.ScrollToTop();

    public static void SetScrollToBottom(ScrollView scrollRect)
    {
        scrollRect.ScrollToBottom();
        if (scrollRect.Horizontal)
            scrollRect.NormalizedPosition = scrollRect.NormalizedPosition with { X = 1 };
    }

    /// <summary>Boxes that only touch count too.</summary>
    public static bool CheckInBound(Rect bound, Rect targetBound) =>
        targetBound.Right >= bound.X && targetBound.X <= bound.Right && targetBound.Top >= bound.Y && targetBound.Y <= bound.Top;

    public static bool CheckInBound(Rect bound, Vector2 targetPos, float targetHalfSize) =>
        CheckInBound(bound, Rect.Around(targetPos, new Vector2(targetHalfSize * 2)));

    /// <summary>"[Rare] Sword" as " Sword".</summary>
    public static string RemoveHeader(string str) => str[(str.IndexOf(']') + 1)..];

    /// <summary>
    /// The text, cut with an ellipsis when it would reach the width in that label. The label is left with all of it.
    /// </summary>
    public static string GetTruncateText2(string dataText, Label textField, float width)
    {
        textField.Text = dataText;
        int index = 0;
        float sum = 0f;
        foreach (var letter in dataText.EnumerateRunes())
        {
            sum += Fonts.Advance(letter, textField.FontSize, textField.Block.Weight);
            if (sum >= width)
                return dataText.Head(Math.Max(index - 1, 0)) + Ellipsis;
            index += letter.Utf16SequenceLength;
        }
        return dataText;
    }

    /// <summary>
    /// As much of the text as the label would place in one line of that width, with an ellipsis if that is not all.
    /// </summary>
    public static string GetTruncateText(string dataText, Label textField, float width)
    {
        var trial = new TextBlock
        {
            Text = dataText, Size = textField.FontSize, Weight = textField.Block.Weight, Wrap = textField.Wrap,
            Overflow = TextOverflow.Cut, Box = new Vector2(width, OneLineHeight),
        };
        return trial.FittingCharacters is > 0 and var placed && placed < trial.CharacterCount
            ? string.Concat(dataText.EnumerateRunes().Take(placed)) + Ellipsis
            : dataText;
    }

    public static string GetStringRemoveDeviceEmoji(string source) => Emoji.Pattern().Replace(source, "");

    public static void CheckInputFieldEmojiText(InputField field) => field.Text = GetStringRemoveDeviceEmoji(field.Text);

    /// <summary>In pixels.</summary>
    public static Vector2 GetMapRealSize(ResourceMap resourceMap) =>
        new Vector2(resourceMap.tileWidth, resourceMap.tileHieght) * Constants.TILE_SIZE;

    /// <summary>The pixels of the minimap's texture that the map takes up.</summary>
    public static Vector2 GetMinimapRealTextureSize(ResourceMap resourceMap) =>
        GetMapRealSize(resourceMap) / resourceMap.sizeDown;

    /// <summary>Shows only the map's part of the texture, which lies at its top.</summary>
    public static void SetUVMinimapTexture(ResourceMap resourceMap, RawImage rawImage) =>
        ShowTopOf(rawImage, GetMinimapRealTextureSize(resourceMap));

    /// <summary>The same for a map of so many tiles whose minimap is a quarter of its size.</summary>
    public static void SetUVMinimapTexture(int width, int height, RawImage rawImage) =>
        ShowTopOf(rawImage, new Vector2(width, height) * Constants.TILE_SIZE * UsualMinimapScale);

    static void ShowTopOf(RawImage image, Vector2 pixels)
    {
        if (image.Texture == null)
            return;
        var share = pixels / image.Texture.Size;
        image.Uv = new Rect(image.Uv.X, 1 - share.Y, share.X, share.Y);
    }
}
