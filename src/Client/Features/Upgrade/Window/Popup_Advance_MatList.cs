/*
 * Fills the strip from the item data, with one pooled cell for each visible enchant scroll,
 * whether the player holds it or not. A click goes out as an event and the strip fades away; it
 * keeps no record of the choice, so each Show must be told the chosen id.
 */
namespace Orvane;

/// <summary>A strip of all enchant scrolls, the chosen one first. A click on one that is held applies it.</summary>
public sealed class Popup_Advance_MatList : Component
{
    const float FadeSeconds = 0.2f, SlideSeconds = 0.1f, SlideWay = 64;

    readonly ObjectPoolManager pooler = null!;

    CanvasGroup canvasGroup => Get<CanvasGroup>()!;

    public void Show(long selectMatID)
    {
        SetActive(true);
        Fade(0, 1);
        pooler.Clear();
        var scrolls = ResourceManager.Get().GetItemsByTag(ResourceTag.MATERIAL_ENCHANT).Where(kind => kind.visible);
        // False sorts before true, so the chosen scroll leads and the rest follow by id. With 7
        // chosen among 3, 5, 7 the order is 7, 3, 5; an id that matches none leaves plain id
        // order.
        foreach (var (index, kind) in scrolls.OrderBy(kind => kind.id != selectMatID).ThenBy(kind => kind.id).Index())
        {
            var cell = pooler.CloneCell();
            var stack = MyPlayer.Get()?.GetBagItemByDataID(ItemIDs.GAME_BAG, kind.id, withSealed: false);
            int held = MyPlayer.Get().CountHeld(kind.id);
            var thumb = cell.Get<Thumb>("Thumb")!;
            // A scroll without an unsealed stack in the bag stays visible, but grey and without a
            // click.
            thumb.SetFlag(Thumb.FlagType.BACK_BORDER).RefreshItem(kind).SetGray(stack == null ? 1 : 0)
                .SetOnClick(stack == null ? null : _ => Apply(stack));
            cell.Find("Minus")!.SetActive(index == 0);
            cell.Get<Label>("Count")!.Text = MaterialCell.HaveAndNeed(held, 1);
            // The first cell stands still. The others start one after another: index 1 at once,
            // index 3 after 0.2 seconds.
            if (index > 0)
                Tween.To(-SlideWay, 0, SlideSeconds, x => thumb.Rect.AnchoredPosition = new Vector2(x, 0))
                    .Delay((index - 1) * SlideSeconds).On(thumb);
        }
    }

    public void Hide()
    {
        if (Object.ActiveSelf)
            Fade(1, 0).OnComplete(() => SetActive(false));
    }

    Tween Fade(float from, float to)
    {
        // Show can come while Hide is still fading. Without this, two tweens would write the same
        // opacity.
        Tween.StopAll(this);
        canvasGroup.Opacity = from;
        return Tween.To(from, to, FadeSeconds, opacity => canvasGroup.Opacity = opacity).On(this);
    }

    void Apply(TItem stack)
    {
        // The true marks the item as a material, so Popup_Advance does not make it the new target
        // even while its list shows equipment.
        Shell.DispatchEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM, stack.id, true);
        Hide();
    }
}
