/*
 * Follows one finger at a time in OnFrame: a touch that begins is noted with a deadline a second
 * later, and if it ends by then, Close hides the element and, where asked, destroys it.
 */
namespace Orvane;

/// <summary>Hides its element at the next quick tap, wherever that is.</summary>
[Unused]
public sealed class ClickCloser : Component
{
    const double LongestTap = 1;

    public bool startShown = true;

    int? finger;
    double untilAt;

    public bool CloseDestroy { get; set; }

    /// <summary>A tap on anything of the screens does not close.</summary>
    public bool ExceptThis { get; set; }

    public ClickCloser SetCloseDestroy(bool withDestroy)
    {
        CloseDestroy = withDestroy;
        return this;
    }

    public ClickCloser SetExceptThis(bool exceptThis)
    {
        ExceptThis = exceptThis;
        return this;
    }

    public void Close()
    {
        SetActive(false);
        if (CloseDestroy)
            Object.Destroy();
    }

    protected override void OnCreated() => SetActive(startShown);

    /// <summary>
    /// A touch noted before the element was hidden must not close it when it is shown again.
    /// </summary>
    protected override void OnActivate() => finger = null;

    protected override void OnFrame()
    {
        foreach (var touch in Input.Current.Touches)
        {
            // Another finger takes over only once the first has run out of time, so a release that
            // never arrives cannot block later taps.
            if (touch.Phase == TouchPhase.Began && (finger == null || untilAt < Time.Unscaled))
            {
                finger = touch.Id;
                untilAt = Time.Unscaled + LongestTap;
            }
            if (touch.Phase != TouchPhase.Ended || touch.Id != finger)
                continue;
            finger = null;
            if (Time.Unscaled <= untilAt && !(ExceptThis && Pointers.IsOverUI(touch.Position)))
                Close();
        }
    }
}
