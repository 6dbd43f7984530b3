/*
 * Each class builds one kind of tip from fixed texts, through the same chain of calls that other
 * openers use, with the placing last.
 */
namespace Orvane;

sealed class Popup_MiniToolTipSample : Sample<Popup_MiniToolTip>
{
    /// <summary>
    /// Longer than the tip's fade of 0.5 seconds, which begins only once it has been placed.
    /// </summary>
    public override float Seconds => 0.6f;

    protected override void Fill(Popup_MiniToolTip screen) =>
        screen.Initialize("Ward", "Takes a fifth off all damage for 30 seconds. It ends when you leave the field.");
}

sealed class Popup_TextInfoSample : Sample<Popup_TextInfo>
{
    protected override void Fill(Popup_TextInfo screen) =>
        screen.Initialize("Friendship points", "Friends can send you some once a day.").SetPos(null);
}

sealed class Popup_TextToolTipSample : Sample<Popup_TextToolTip>
{
    protected override void Fill(Popup_TextToolTip screen) => screen
        .SetLine("Upgrading", 16, bold: true)
        .SetLine("Each level adds to the item's stats.", 15)
        .SetLine("A failure costs durability.", 15, Color.Red)
        .SetPos(null);
}

sealed class Popup_ButtonListToolTipSample : Sample<Popup_ButtonListToolTip>
{
    /// <summary>
    /// Init comes first because SetButton copies the cell size into each row as it is made. The
    /// corner at -128 puts a row 240 wide roughly about the middle.
    /// </summary>
    protected override void Fill(Popup_ButtonListToolTip screen) => screen.Init(240, 44, 6)
        .SetButton(Popup_ButtonListToolTip.ButtonType.GRAY, "Iron Ore", true, "12/5", true, null)
        .SetButton(Popup_ButtonListToolTip.ButtonType.RED, "Dust of a very old lantern moth", true, "0/2", true, null)
        .SetPos(null, new Vector2(-128, 0));
}
