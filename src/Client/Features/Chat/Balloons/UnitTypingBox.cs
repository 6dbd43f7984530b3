namespace Orvane;

/// <summary>A unit's speech, typed out beside its portrait and name. It keeps itself inside the view.</summary>
public sealed class UnitTypingBox : Component
{
    const float SecondsPerLetter = 0.05f;
    const float Opacity = 0.9f;

    /// <summary>The tail keeps clear of the round corners.</summary>
    const float TailInset = 14;

    readonly WorldCanvas canvas = null!;
    readonly SceneObject rtSayTypingContents = null!, tailBelow = null!, tailAbove = null!;
    readonly Label txtSayTyping = null!, txtSayTypingName = null!;
    readonly Image imgSayTypingChar = null!, imgSayTypingArrow = null!;

    Tween? typing;

    /// <returns>The seconds until the text is complete.</returns>
    public float Type(Sprite? portrait, string name, string text, Color color)
    {
        imgSayTypingChar.Sprite = portrait;
        imgSayTypingChar.SetActive(portrait != null);
        txtSayTypingName.ShowUnlessEmpty(name);
        imgSayTypingArrow.Alpha = 0;
        txtSayTyping.Text = text;
        txtSayTyping.Color = UnitChatBalloon.Readable(color);
        canvas.Alpha = Opacity;

        // The box has its full size from the start, so that no word jumps to the next line while it is read.
        var block = txtSayTyping.Block;
        int letters = block.CharacterCount;
        block.ShownCharacters = 0;
        typing?.Stop();
        typing = Tween.To(0, letters, letters * SecondsPerLetter, shown => block.ShownCharacters = (int)shown)
            .Eased(Ease.Linear).On(this).OnComplete(() => imgSayTypingArrow.Alpha = 1);
        return letters * SecondsPerLetter;
    }

    public Tween FadeOut(float seconds) => Tween.To(Opacity, 0, seconds, alpha => canvas.Alpha = alpha).On(this);

    /// <summary>Over the head, or under the feet where that is out of view, with the tail towards the unit.</summary>
    public void Place(Vector2 feet, float unitHeight)
    {
        float scale = UnitUI.ReadableScale;
        Object.LocalScale = new Vector2(scale);
        rtSayTypingContents.LayOutNow();
        var size = rtSayTypingContents.Rect.Size * scale;
        var middle = feet + new Vector2(0, unitHeight + UnitChatBalloon.Lift + size.Y / 2);
        bool isBelow = false;
        if (CameraManager.Get()?.followCamera?.orthoRect is { } view)
        {
            isBelow = middle.Y + size.Y / 2 > view.Top;
            middle.X = Math.Max(Math.Min(middle.X, view.Right - size.X / 2), view.X + size.X / 2);
        }
        if (isBelow)
            middle.Y = feet.Y - UnitChatBalloon.Lift - size.Y / 2;
        Object.Position2D = middle;
        canvas.SortingOrder = UnitUI.SpeechOrderAt(feet.Y);

        float reach = Math.Max(size.X / scale / 2 - TailInset, 0);
        tailAbove.SetActive(isBelow);
        tailBelow.SetActive(!isBelow);
        var tail = (isBelow ? tailAbove : tailBelow).Box;
        tail.Offset = tail.Offset with { X = Math.Clamp((feet.X - middle.X) / scale, -reach, reach) };
    }
}
