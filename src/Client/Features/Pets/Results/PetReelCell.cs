/*
 * Draws one cell of the reel and places it by its index. RefreshAll fills the whole cell, while
 * RefreshThumb alone lets FxSummonSlot.CoPlayChange swap the picture before the rest follows. A
 * null item hides the parts.
 */
namespace Orvane;

/// <summary>One of the cells that a slot machine uses again and again.</summary>
public sealed class PetReelCell : Component
{
    public readonly Image thumb = null!;

    readonly Panel slot = null!;
    readonly Image petType = null!;

    /// <summary>Its place on the strip.</summary>
    public int Index
    {
        get;
        set
        {
            field = value;
            // Index 3 lies at 360, which an offset of -360 on the strip's root brings into the
            // window.
            Rect.AnchoredPosition = new(0, FxSummonSlot.SLOT_H * value);
        }
    }

    public void RefreshAll(ResourceItem? item)
    {
        RefreshThumb(item);
        RefreshOther(item);
    }

    public void RefreshThumb(ResourceItem? item)
    {
        if (thumb.SetActiveReturn(item != null))
            thumb.Sprite = GlobalData.Get().ValidateSprite(item!.sprite.Get());
    }

    public void RefreshOther(ResourceItem? item)
    {
        if (slot.SetActiveReturn(item != null))
            slot.Skin = GlobalData.Get().GetSpriteGrade(item!.minGrade);
        if (petType.SetActiveReturn(item is { type: ResourceItemType.PET }))
            petType.Sprite = GlobalData.Get().GetSpritePetType((int)item!.petType);
    }
}
