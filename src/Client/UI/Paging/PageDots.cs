namespace Orvane;

/// <summary>A row of dots that says which of several is shown. A single one needs no dot.</summary>
public sealed class PageDots : Widget
{
    const float OtherAlpha = 0.3f;

    readonly List<Image> dots = [];

    public void Show(int count, int current)
    {
        while (dots.Count < count)
            dots.Add(Template.Of("""<Image look="page-dot" />""").Create<Image>(Object));
        for (int i = 0; i < dots.Count; i++)
        {
            dots[i].SetActive(i < count && count > 1);
            dots[i].Ink = i == current ? "accent-edge" : "quiet";
            dots[i].Alpha = i == current ? 1 : OtherAlpha;
        }
    }

    protected override void OnCreated()
    {
        Object.Box.Flow = Flow.Wrap;
        Object.Box.Align = Align.Center;
        Object.Box.Gap = 6;
    }
}
