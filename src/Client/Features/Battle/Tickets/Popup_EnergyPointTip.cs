/*
 * Shows a small tip with energy values and penalties at the mouse, or at a given canvas point if
 * there is no mouse position. Show closes open tips before it opens another, and Initialize stores
 * the position and the callback for Refresh and Hide. Refresh writes the texts first and places
 * the tip last, because the placement depends on the size that the texts give it.
 */
namespace Orvane;

/// <summary>A tip beside the pointer: the player's energy, and what running out of it costs.</summary>
[Unused]
public sealed class Popup_EnergyPointTip : UIPopup
{
    const float AbovePointer = 10, SideMargin = 5, TopMargin = 20;

    readonly Label txtEnergyPoints = null!, txtSparePoints = null!, txtPenaltyTitle = null!, txtPenaltyDesc = null!;
    Action? onClose;
    Vector2? mousePt, canvasPt;

    public static Popup_EnergyPointTip? last => Shell.GetPopup<Popup_EnergyPointTip>();

    public static Popup_EnergyPointTip Show(Vector2? mousePt, Vector2? canvasPt, Action? onClose)
    {
        HideAll();
        return Shell.ShowPopup<Popup_EnergyPointTip>().Initialize(mousePt, canvasPt, onClose);
    }

    public static void HideAll() => Shell.HideAllPopupByType<Popup_EnergyPointTip>();

    /// <param name="mousePt">In the window's pixels.</param>
    /// <param name="canvasPt">In points from the middle of the canvas; for want of the other.</param>
    public Popup_EnergyPointTip Initialize(Vector2? mousePt, Vector2? canvasPt, Action? onClose)
    {
        this.mousePt = mousePt;
        this.canvasPt = canvasPt;
        this.onClose = onClose;
        Refresh();
        return this;
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        // The protocol has no field for the energy.
        txtEnergyPoints.Text = "0";
        txtSparePoints.Text = "0";
        txtPenaltyTitle.Text = "Popup_EnergyPointTip_PenaltyTitle".L(0);
        // Numbered before the nulls are dropped, so a penalty keeps its own caption key: if just
        // the second value is missing, keys 0, 2, 3, 4 and 5 are used.
        txtPenaltyDesc.Text = string.Join('\n', Penalties().Index().Where(static line => line.Item != null)
            .Select(static line => $"Popup_EnergyPointTip_PenaltyDesc_{line.Index}".L(line.Item!)));
        Place();
    }

    public override void Hide()
    {
        base.Hide();
        // Cleared before it is invoked, so that hiding again, even from inside the callback, does
        // not run it twice.
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    public void OnCharge()
    {
        PlayClick();
        Popup_CashShop.Show();
    }

    /// <summary>
    /// The order is fixed, since an entry's place is the number in its caption key. With the buff,
    /// the first three are read from settings of their own.
    /// </summary>
    static int?[] Penalties()
    {
        string buffed = MyPlayerUnit.Get()?.HasBuffByTag(ResourceTag.USE_ENERGY_DOUBLE) == true ? "_Buffed" : "";
        return
        [
            Percent("Exp" + buffed), Percent("Drop" + buffed), Percent("Gold" + buffed), Seconds("Skill"), Seconds("Potion"),
            Percent("Quantity"),
        ];

        // Uses the first element and cuts off the fraction, so 0.5 becomes 50; a missing or empty
        // array gives null, which drops the line.
        static int? Percent(string name) =>
            GameData.Get().GetFloatArray("EnergyPoint_Ratio_" + name) is [var ratio, ..] ? (int)(ratio * 100) : null;

        static int? Seconds(string name) =>
            GameData.Get().GetIntArray("EnergyPoint_CoolTime_" + name) is [var seconds, ..] ? seconds : null;
    }

    // The lower left corner goes to the point, unless the tip would leave the canvas.
    void Place()
    {
        if (Object.Parent?.Rect is not { } canvas)
            return;
        // The texts have just changed, so the layout must run before the size is read.
        Object.LayOutNow();
        var corner = canvas.Size / 2;
        var size = Object.Rect.Size;
        // Turns pixels into points from the canvas's middle: on a canvas 1,000 points wide that
        // covers 2,000 pixels, a pointer 400 pixels right of the centre gives X 200.
        var point = mousePt is { } pixel
            ? (pixel - canvas.World.Center) * canvas.Size / canvas.World.Size + new Vector2(0, AbovePointer)
            : canvasPt ?? Vector2.Zero;
        // With a half width of 500 and a tip 200 wide, a point at 320 would end at 520, past 495,
        // so X is moved back to 295.
        if (point.X + size.X >= corner.X - SideMargin)
            point.X = corner.X - SideMargin - size.X;
        if (point.Y + size.Y >= corner.Y - SideMargin)
            point.Y = corner.Y - TopMargin - size.Y;
        Object.Rect.AnchoredPosition = point;
    }
}
