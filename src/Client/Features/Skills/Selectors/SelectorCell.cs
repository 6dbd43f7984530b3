/*
 * Draws one row of a target selector and reports a press on it. The selector sets Picked when it
 * is created, then calls Show at a refresh with the unit, its number and whether it is in reach.
 * Show fills the labels and gauges from the unit's record and leaves the buff to ShowTimeOf. A
 * press goes through OnPick, which passes the cell itself; the selector finds the unit by the
 * cell's place in its list.
 */
using System.Globalization;

namespace Orvane;

/// <summary>One unit in a target selector.</summary>
public sealed class SelectorCell : Component
{
    const float ShortestTimedBuff = 0.1f, FarOpacity = 0.55f;

    /// <summary>Whether the rows of this window have a gauge for MP.</summary>
    public bool showsMana;

    readonly Button btnCell = null!;
    readonly CanvasGroup body = null!;
    readonly Label txtNumber = null!, txtName = null!, txtBuff = null!, txtState = null!;
    readonly Gauge imgHP = null!, imgMP = null!;
    readonly SceneObject objBuff = null!;
    readonly Image imgBuff = null!;

    public Action<SelectorCell>? Picked { get; set; }

    public bool Interactable { get => btnCell.Interactable; set => btnCell.Interactable = value; }

    /// <param name="buffID">What the skill leaves on a unit; its time is shown.</param>
    public void Show(MovableUnit unit, int number, bool isInReach, bool isMarked, long buffID)
    {
        // The record has to be there; the selector hides the cell instead of calling Show when it
        // is null.
        var record = unit.gs_tunit!;
        btnCell.Chosen = isMarked;
        body.Opacity = isInReach ? 1 : FarOpacity;
        txtNumber.Text = NotationRule.NumberNotation(number);
        txtName.Text = record.playerID > 0 ? record.name : unit.gs_resUnit?.name ?? "";
        txtName.Ink = unit.isLocalPlayer ? "warn" : "text";
        txtState.SetActive(record.dead || !isInReach);
        txtState.Text = (record.dead ? "Selector_Dead" : "Selector_Far").L();
        imgHP.Value = ShareOf(record.hp, record.maxHP);
        imgMP.Value = ShareOf(record.mp, record.maxMP);
        imgMP.SetActive(showsMana);
        ShowTimeOf(unit.GetBuff(buffID));
    }

    /// <summary>
    /// A maximum below 1 gives 0 instead of a division by zero. The cast comes first to avoid
    /// whole-number division: 35 of 100 gives 0.35, not 0.
    /// </summary>
    static float ShareOf(long part, long whole) => whole < 1 ? 0 : (float)part / whole;

    void ShowTimeOf(TBuff? buff)
    {
        var data = buff == null ? null : ResourceBuff.Get(buff.id);
        // No buff or no data gives -1, and a buff that has run out is negative too, so one test
        // hides both.
        float left = data == null ? -1 : (float)(buff!.untilAt - GameTime.Get().NowSeconds);
        objBuff.SetActive(left >= 0);
        if (left < 0)
            return;
        imgBuff.FillAmount = data!.time < ShortestTimedBuff ? 0 : left / data.time;
        txtBuff.Text = left.ToString("0.0", CultureInfo.InvariantCulture);
    }

    void OnPick() => Picked?.Invoke(this);
}
