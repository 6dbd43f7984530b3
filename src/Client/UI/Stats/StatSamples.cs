/*
 * Fills the stat widgets with fixed values that take them through different branches of their
 * drawing code.
 */
namespace Orvane;

sealed class ChangeMarkSample : Sample<ChangeMark>
{
    protected override void Fill(ChangeMark screen) => screen.Show(26);
}

sealed class StatRowSample : Sample<StatRow>
{
    protected override void Fill(StatRow screen) => screen.Show("Defence", "14").Compare(-2);
}

sealed class StatListSample : Sample<StatList>
{
    protected override void Fill(StatList screen)
    {
        screen.AddHeading("Stats");
        screen.Add("Strength", "12").Compare(4);
        // No difference hides both arrow and amount, and the value keeps its ink.
        screen.Add("Defence", "7").Compare(0);
    }
}

sealed class GaugeRowSample : Sample<GaugeRow>
{
    /// <summary>
    /// 0.12 is under the row's limit of 0.2, so the bar turns to the peril ink.
    /// </summary>
    protected override void Fill(GaugeRow screen) => screen.Show("Durability", "12", "100", 0.12f);
}
