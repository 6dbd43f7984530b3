/*
 * Fills a list row from a buff entry and counts its time down. Show sets the fixed parts and runs
 * OnFrame at once; OnFrame reads the entry's current record, so a replaced one is followed.
 */
namespace Orvane;

/// <summary>A buff in the list: what it does, and how long it still lasts.</summary>
public sealed class BuffRow : Component, ICell<Panel_Buffs.UnitBuff>
{
    readonly Panel_Buffs_Cell Icon = null!;
    readonly Label Name = null!;
    readonly Label Desc = null!;
    readonly Label TimerText = null!;
    Panel_Buffs.UnitBuff? shown;
    long shownSeconds;

    public void Show(Panel_Buffs.UnitBuff entry)
    {
        shown = entry;
        // No count is ever -1, so the OnFrame call below writes the text even at 0.
        shownSeconds = -1;
        Icon.Show(entry.resBuff!, entry.tbuff.level);
        Name.Text = entry.resBuff!.name;
        Desc.Text = entry.resBuff.GetDesc(entry.tbuff.level);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (shown?.tbuff is not { } buff)
            return;
        var left = GameTime.Get().SpanFromNowSeconds(buff.untilAt, noNegative: true);
        // Rounded up: 0.2 seconds left still counts as 1, and 0 means that the time is over.
        long seconds = (long)Math.Ceiling(left.TotalSeconds);
        if (seconds > 0)
            Icon.ShowTime(buff);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        TimerText.Text = seconds > 0 ? "Remain_F".L(left.ToString10()) : "";
        // ShowTime is skipped at 0, so this clears the shade.
        if (seconds == 0)
            Icon.Show(shown.resBuff!, buff.level);
    }
}
