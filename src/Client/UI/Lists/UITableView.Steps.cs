namespace Orvane;

// Going one row on or back, and the two buttons that do so.
public sealed partial class UITableView
{
    const float StepSeconds = 0.3f, Aligned = 0.1f;

    /// <summary>
    /// Each is offered while there is something in its direction. One without a click of its own steps one row.
    /// </summary>
    public Button? btPrev, btNext;

    public bool useScrollButton = true;

    /// <summary>A button with nowhere to go is disabled instead of hidden.</summary>
    public bool useInteractable;

    Tween? step;
    float stepEnd;

    public bool IsTweening => step is { IsDone: false };

    /// <summary>Quick clicks add up: each step begins where the one before it is going.</summary>
    float StepStart => IsTweening ? stepEnd : Offset;

    public void ScrollToNextElement(float seconds = StepSeconds) => StepTo(RowAt(StepStart + Aligned) + 1, seconds);

    /// <summary>Goes to the start of the first row in view, or if it is there already, of the one before.</summary>
    public void ScrollToPrevElement(float seconds = StepSeconds) => StepTo(RowAt(StepStart - Aligned), seconds);

    public void RefreshScrollButton()
    {
        if (!useScrollButton)
            return;
        Offer(btPrev, Offset > Aligned && Range[Along] > 0);
        Offer(btNext, Range[Along] - Offset > Aligned);
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        step?.Stop();
        base.OnBeginDrag(pointer);
    }

    protected override void OnLaidOut()
    {
        base.OnLaidOut();
        RefreshScrollButton();
    }

    void ConnectButtons()
    {
        btPrev?.Click ??= () => ScrollToPrevElement();
        btNext?.Click ??= () => ScrollToNextElement();
        RefreshScrollButton();
    }

    void Offer(Button? button, bool leadsSomewhere)
    {
        if (useInteractable)
            button?.Interactable = leadsSomewhere;
        else
            button?.SetActive(leadsSomewhere);
    }

    void StepTo(int row, float seconds)
    {
        step?.Stop();
        float reached = Offset;
        stepEnd = Math.Min(StartOf(row), Range[Along]);
        step = Tween.To(Offset, stepEnd, seconds, Move).Late().On(this);

        // Whoever else moves the list meanwhile, such as for other entries, has their way.
        void Move(float offset)
        {
            if (Math.Abs(Offset - reached) > Aligned)
                step?.Stop();
            else
                ScrollTo(offset);
            reached = Offset;
        }
    }
}
