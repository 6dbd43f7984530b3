namespace Orvane;

/// <summary>
/// The unfolded list of a button. It is a screen of its own, so that nothing covers or clips it, the keyboard stays in it,
/// and the back key folds it without closing the screen below. One is open at a time.
/// </summary>
public sealed class Popup_DropDown : UIPopup
{
    const float GapToButton = 4, GapToEdge = 8;

    readonly ObjectPoolManager rows = null!;
    Component owner = null!;

    public override PopupKind Kind => PopupKind.ClosesUnannounced;

    /// <param name="chosen">The row that is marked, and where the keyboard starts.</param>
    /// <param name="upward">The side that it takes if there is room.</param>
    public static Popup_DropDown Show(
        Component owner, IEnumerable<string> options, int chosen, Action<int> pick, bool upward = false)
    {
        bool byKeys = Focus.Current.IsVisible;
        Shell.HideAllPopupByType<Popup_DropDown>();
        var list = Shell.ShowPopup<Popup_DropDown>();
        list.owner = owner;
        foreach (var (index, option) in options.Index())
        {
            var row = list.rows.CloneCell().Get<Button>()!;
            row.Text = option;
            row.Chosen = index == chosen;
            row.Click = () => pick(index);
        }
        list.PlaceAtOwner(upward);
        Focus.Current.Give(list.rows.GetUsedCell(Math.Max(chosen, 0))?.Get<Button>(), byKeys);
        return list;
    }

    /// <summary>Grows out of its button.</summary>
    public void Unfold(Ease ease, float seconds)
    {
        Object.LocalScale = Vector2.UnitX;
        Object.TweenScale(Vector2.One, seconds).Eased(ease);
    }

    public override void Hide()
    {
        bool hadKeys = Focus.Current.IsVisible && Focus.Current.Holder?.Object.IsWithin(Object) == true;
        base.Hide();
        if (hadKeys && owner.Exists())
            Focus.Current.Give(owner.Object.GetInChildren<Control>(), visibly: true);
    }

    // It is a part of its owner's screen, and is not announced as one.
    protected override void OnFirstActivate() => PlayClick();

    protected override void OnLateFrame()
    {
        if (owner is not { IsActive: true })
            Hide();
    }

    protected override void OnOrientationChanged() => Hide();

    void PlaceAtOwner(bool upward)
    {
        var canvas = owner.Object.GetInParents<Canvas>()!.Object;
        Object.SetParent(canvas);
        Object.MoveToLast();
        var low = canvas.ToLocal(owner.Rect.World.Min);
        var high = canvas.ToLocal(owner.Rect.World.Max);
        var box = Object.Box;
        var room = canvas.Rect.Local.Grow(new Vector2(-GapToEdge));
        box.MinWidth = high.X - low.X;
        Object.LayOutNow();

        float above = room.Top - high.Y - GapToButton;
        float below = low.Y - GapToButton - room.Y;
        if ((upward ? above : below) < Rect.Height)
            upward = above > below;
        box.MaxHeight = upward ? above : below;
        box.Pivot = upward ? Vector2.Zero : Vector2.UnitY;
        float left = Math.Max(room.X, Math.Min(low.X, room.Right - Rect.Width));
        box.Offset = new Vector2(left, upward ? high.Y + GapToButton : low.Y - GapToButton) - room.Center;
        Object.LayOutNow();
    }
}
