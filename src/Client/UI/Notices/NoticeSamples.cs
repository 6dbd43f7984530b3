/*
 * Fills notices with fixed example data through their own Initialize; the sleep result goes
 * without.
 */
namespace Orvane;

sealed class Popup_CenterLabelSample : Sample<Popup_CenterLabel>
{
    protected override void Fill(Popup_CenterLabel screen)
    {
        // Level 3 is two below the minimum, within the margin of 5.
        var (detail, color) = MyGameManager.DescribeProperLevel(level: 3, min: 5, max: 12, margin: 5);
        screen.Initialize("Lantern Woods", Color.White, detail, color);
    }
}

sealed class Popup_MiniAlertSample : Sample<Popup_MiniAlert>
{
    protected override void Fill(Popup_MiniAlert screen) => screen.Initialize("Maren invites you to her party.");
}

sealed class Popup_CenterLabel_MapInfoSample : Sample<Popup_CenterLabel_MapInfo>
{
    /// <summary>
    /// Map 1101 must exist, since Initialize reads its name and level range.
    /// </summary>
    protected override void Fill(Popup_CenterLabel_MapInfo screen) => screen.Initialize(ResourceMap.Get(1101)!);
}

sealed class Popup_SleepResultSample : Sample<Popup_SleepResult>;
