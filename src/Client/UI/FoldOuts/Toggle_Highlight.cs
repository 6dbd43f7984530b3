namespace Orvane;

/// <summary>Colours graphics by the state of the toggle on its object.</summary>
[Unused]
public sealed class Toggle_Highlight : Component
{
    public readonly List<Graphic> graphics = [];

    public Ink normalColor = "quiet", highlightColor = "accent-edge", textColor = "text";

    /// <summary>How much of the words is left while the toggle is off.</summary>
    public float textBrightness;

    public void Refresh()
    {
        if (Get<Toggle>() is not { On: var isOn })
            return;
        foreach (var graphic in graphics.Where(graphic => graphic.Exists()))
        {
            if (graphic is Label)
            {
                graphic.Ink = textColor;
                graphic.Alpha = isOn ? 1 : textBrightness;
            }
            else
                graphic.Ink = isOn ? highlightColor : normalColor;
        }
    }

    protected override void OnCreated()
    {
        Get<Toggle>()?.Changed += _ => Refresh();
        Refresh();
    }
}
