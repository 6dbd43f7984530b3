/*
 * Shows a page of stats in two columns and explains a stat in a tooltip when it is clicked.
 * Refresh pads the stat list, reads from the game data which stats belong in each column, and has
 * ShowStats add a row for each through AddRow, with a click that calls ShowStatTip. The static
 * helpers for columns and rows also serve ArenaPage.
 */
using static Orvane.Formats.Stat;

namespace Orvane;

/// <summary>Fills one page of a player's stats. A click on a stat explains it.</summary>
/// <param name="useColor">The job's main stats stand out.</param>
public sealed class StatPage(MultiPurposeCell cell, int pageIndex, bool useColor)
{
    const int TipNameSize = 16, TipTextSize = 14;

    /// <summary>
    /// Shows nothing without a player or stats, since the effect line is worked out from both.
    /// </summary>
    public static void ShowStatTip(TPlayer? tplayer, List<float>? stats, Stat stat, int job)
    {
        if (tplayer == null || stats is not { Count: > 0 })
            return;
        var tip = Popup_TextToolTip.Show()
            .SetAlign(TextAnchor.MiddleLeft)
            .SetLine(ResourceOption.GetName(stat, job), TipNameSize, ThemeInks.Yellow, bold: true)
            .SetLine(ResourceOption.GetDesc((long)stat, job), TipTextSize);
        if (stat is not (HP or MP))
            tip.SetLine(DescribeEffect(tplayer, stats, stat), TipTextSize, bold: true);
        tip.SetPos(Input.Current.MousePosition);
    }

    /// <summary>Empties one of the page's two columns.</summary>
    public static ObjectPoolManager? ClearColumn(MultiPurposeCell page, string side)
    {
        var pool = page.Object.Get<ObjectPoolManager>($"{side}List");
        // A page without this column gives null, and ShowStats then skips it.
        pool?.Clear();
        return pool;
    }

    /// <summary>
    /// Returns the row's button, so that the caller decides what a click does.
    /// </summary>
    public static Button AddRow(ObjectPoolManager pool, string title, string value, bool standsOut = false)
    {
        var row = pool.CloneCell();
        Write("Title", title, standsOut ? "warn" : "quiet");
        Write("Value", value, standsOut ? "warn" : "text");
        return row.Get<Button>("Button")!;

        void Write(string name, string text, Ink ink)
        {
            var label = row.Get<Label>(name)!;
            label.Text = text;
            label.Ink = ink;
        }
    }

    public void Refresh(TPlayer tplayer, List<float> stats, int job)
    {
        // Stats that the list is too short for are 0.
        List<float> all = [.. stats, .. new float[Math.Max((int)COUNT - stats.Count, 0)]];
        // Page index 0 reads the lists "InfoPage_1_Left" and "InfoPage_1_Right".
        foreach (string side in (string[])["Left", "Right"])
            ShowStats(tplayer, all, job, GameData.Get().GetIntArray($"InfoPage_{pageIndex + 1}_{side}"), ClearColumn(cell, side));
    }

    static string DescribeEffect(TPlayer tplayer, List<float> stats, Stat stat)
    {
        string key = $"StatPage_{(int)stat}_F";
        // These three have a text with two amounts, HP and MP; other stats have one.
        if (stat is STR or DEX or INT)
        {
            var (hp, mp) = StatRule.CalculateTooltipDefaultStat(stats, (int)stat);
            return key.L(Rounded(hp), Rounded(mp));
        }
        int decimals = stat is ABSORBE_ATTACK_DAMAGE or ABSORBE_MAGIC_DAMAGE ? 1 : 0;
        return key.L(Rounded(StatRule.CalculateTooltipStat(tplayer, stats, (int)stat), decimals));

        // Halves go away from zero: 2.5 becomes 3, where the default rounding would give 2.
        static double Rounded(double value, int decimals = 0) => Math.Round(value, decimals, MidpointRounding.AwayFromZero);
    }

    /// <summary>
    /// Two stats are shown with their percent bonus worked in: DEFENSE 200 with 15 percent gives
    /// 230. Others stay as they are.
    /// </summary>
    static float ValueOf(List<float> stats, Stat stat) => stats[(int)stat] * stat switch
    {
        ADD_WEAPON_POWER => 1 + stats[(int)ADD_WEAPON_ATTACK_PERCENT] * 0.01f,
        DEFENSE => 1 + stats[(int)ADD_DEFENSE_PERCENT] * 0.01f,
        _ => 1,
    };

    void ShowStats(TPlayer tplayer, List<float> stats, int job, IEnumerable<int> statTypes, ObjectPoolManager? pool)
    {
        if (pool == null)
            return;
        foreach (int number in statTypes)
        {
            // The numbers come from game data, so one outside the list is skipped before it is
            // used as an index.
            if (number < 0 || number >= stats.Count)
                continue;
            var stat = (Stat)number;
            bool isMain = useColor && ResourceOption.Get(stat)?.IsMainStat(job) == true;
            AddRow(pool, ResourceOption.GetName(stat, job), ValueOf(stats, stat).ToString("#,##0"), isMain).Click = () =>
            {
                Shell.PlayClick();
                ShowStatTip(tplayer, stats, stat, job);
            };
        }
    }
}
