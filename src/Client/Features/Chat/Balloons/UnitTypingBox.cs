namespace Orvane;

/// <summary>A unit's speech, typed out beside its portrait and name.</summary>
public sealed class UnitTypingBox : SpeechBubble
{
    const float SecondsPerLetter = 0.05f;
    const float Opacity = 0.9f;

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
}
