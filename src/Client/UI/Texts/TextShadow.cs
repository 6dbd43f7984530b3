namespace Orvane;

/// <summary>A label that casts a black shadow to the lower right, a little longer for larger letters.</summary>
[Unused]
public sealed class TextShadow : Label
{
    public float shadowSize => (int)FontSize / 10 * 0.1f + 0.5f;

    /// <summary>Sets the text off from its shadow. One block draws both, so no second label is made.</summary>
    public void CreatMainText()
    {
        Block.ShadowColor = Color.Black;
        Block.ShadowOffset = new Vector2(shadowSize, -shadowSize);
    }

    protected override void Draw(Painter painter, in Ambience ambience)
    {
        CreatMainText();
        base.Draw(painter, ambience);
    }
}
