/*
 * Simulates a pointer press at half of SuperLayoutElement.size, so the ring has something to
 * answer.
 */
namespace Orvane;

sealed class UITouchFeedbackSample : Sample<UITouchFeedback>
{
    public override float Seconds => 0.05f;

    protected override void Fill(UITouchFeedback screen) => Input.Current.Post(InputEvent.Down(SuperLayoutElement.size / 2));
}
