namespace Orvane;

// Labels that count down to a moment while they are shown.
public sealed partial class Popup_ItemExchange
{
    readonly List<Countdown> _untilAtList = [];

    /// <param name="untilAt">In milliseconds of server time.</param>
    public static string GetUntilAtText(long untilAt) =>
        "Popup_ItemExchange_UntilAt".L(GameTime.Get().SpanFromNowMilliseconds(untilAt, noNegative: true).ToString2());

    /// <summary>Replaces the label's earlier countdown. One that is over when first shown runs no end action.</summary>
    public void PlayUntilAt(Label? text, long untilAt, Action? onTimeEnd)
    {
        if (text == null)
            return;
        _untilAtList.RemoveAll(countdown => countdown.Text == text);
        _untilAtList.Add(new Countdown(text, untilAt, onTimeEnd));
    }

    protected override void OnLateFrame()
    {
        for (int index = _untilAtList.Count - 1; index >= 0; index--)
        {
            if (_untilAtList.GetSafe(index) is { } countdown && !countdown.Advance())
                _untilAtList.Remove(countdown);
        }
    }

    sealed class Countdown(Label text, long untilAt, Action? onTimeEnd)
    {
        double? nextAt;

        public Label Text => text;

        /// <returns>Whether it goes on.</returns>
        public bool Advance()
        {
            if (!text.Exists() || !text.IsActive || Time.Unscaled < nextAt)
                return text.Exists();
            text.Text = GetUntilAtText(untilAt);
            if (GameTime.Get().IsAfterNowMilli(untilAt))
            {
                nextAt = Time.Unscaled + 1;
                return true;
            }
            if (nextAt != null)
                onTimeEnd?.Invoke();
            return false;
        }
    }
}
