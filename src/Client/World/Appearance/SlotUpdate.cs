using System.Collections;
using static Orvane.UnitSkinSlot;

namespace Orvane;

/// <summary>One redrawing of one layer of a figure.</summary>
/// <param name="hat">The hat that the figure has on, or will have.</param>
sealed class SlotUpdate(
    ResourceUnit body, UnitSkin skin, SkinSlot slot, UnitSkinSlot type, TUnitClothes? clothes, TItem? hat,
    List<CachedAnimator>? animators)
{
    /// <summary>Ids that no slot shows, so that asking for them always redraws.</summary>
    const int NoItem = -2, UncoveredHair = -1;

    /// <summary>The hat that the hair makes room for.</summary>
    readonly ResourceItem? hatOverHair = OverHair((hat ?? StandIn(Hat, clothes)).GetData());

    bool IsHair => type is Hair or HairBack;

    /// <summary>What a layer shows that has no item of its own: a bald head wears the empty hat.</summary>
    public static TItem? StandIn(UnitSkinSlot type, TUnitClothes? clothes) =>
        type == Hat && clothes?.hair?.data_id == ItemIDs.BALD_HAIR ? new TItem { data_id = ItemIDs.EMPTY_HAT } : null;

    public bool Run(TItem? item, bool asyncLoad, bool force)
    {
        item ??= StandIn(type, clothes);
        var record = item.GetData();
        bool hasTemplate = Has(record, ResourceTag.USE_PREFAB);
        if (!force && !hasTemplate && WantedID(item, record) == slot.dataID)
            return false;

        // The hair depends on the hat, and has to be redrawn after it.
        if (type == Hat)
        {
            SlotOf(Hair)?.dataID = 0;
            SlotOf(HairBack)?.dataID = 0;
        }
        if (record?.id != slot.dataID)
            ReturnItemObject();

        slot.dataID = (int)(record?.id ?? 0);
        if (record == null)
            ShowBareBody();
        else if (hasTemplate)
            ShowItemObject(record, asyncLoad);
        else
            ShowSprite(item!, record);
        if (type is Weapon or WeaponSpear or WeaponSpearBack)
            animators?.ForEach(part => part.animator.Set(UnitKeys.AttackType, UnitKeys.AttackTypeOf(record)));
        return true;
    }

    /// <summary>Loads what <see cref="Run"/> shows of the item. What is there already takes no time.</summary>
    public IEnumerator LoadArt(TItem? item)
    {
        var record = item.GetData();
        if (Has(record, ResourceTag.USE_PREFAB))
            yield return record!.prefab.GetLoadRoutine(null);
        else if (record != null && ChooseSprite(record) is { } sprite)
            yield return sprite.GetLoadRoutine(null);
    }

    /// <summary>Whether the item is one that should show a sprite here, and has none.</summary>
    public bool LacksSprite(TItem? item) =>
        item.GetData() is { } record && !Has(record, ResourceTag.USE_PREFAB) && ChooseSprite(record)?.Get() == null;

    static ResourceItem? Item(long id) => ResourceManager.Get().GetItemByID(id);

    static bool Has(ResourceItem? record, ResourceTag tag) => record?.ContainsTag(tag) == true;

    static ResourceItem? OverHair(ResourceItem? hat) => Has(hat, ResourceTag.NOT_CHANGE_HAIR_EQUIP) ? null : hat;

    SkinSlot? SlotOf(UnitSkinSlot other) => skin.slots.GetSafe((int)other);

    long WantedID(TItem? item, ResourceItem? record)
    {
        if (item == null)
            return NoItem;
        return IsHair && hatOverHair == null ? UncoveredHair : record?.id ?? 0;
    }

    // The sheet that the layer would show of this item.
    LazyLoad<Sprite>? ChooseSprite(ResourceItem record)
    {
        bool coversAll = Has(hatOverHair, ResourceTag.WHOLE_HAT);
        return type switch
        {
            Hair when coversAll => Item(ItemIDs.BALD_HAIR)?.GetEquipSprite(0, null),
            Hair when hatOverHair != null => record.GetEquipSprite2(body.id, null),
            HairBack when hatOverHair == null => record.GetEquipSprite3(body.id, null),
            HairBack => coversAll ? null : record.GetEquipSprite4(body.id, null),
            CapeFront => record.GetEquipSprite2(body.id, null),
            ClothesMask or HatMask =>
                record.equipMaskSprite.Get(record.equipMaskSprite.ContainsKey((int)body.id) ? (int)body.id : 0),
            _ => record.GetEquipSprite(body.id, null),
        };
    }

    void ShowBareBody()
    {
        slot.Show(type is Hair or Head or Clothes);
        Dress(null, 0);
    }

    void ShowSprite(TItem item, ResourceItem record)
    {
        var sprite = ChooseSprite(record)?.Get();
        bool isUncolouredMask = type is ClothesMask or HatMask && (sprite == null || item.color == 0);
        bool isSpearLayerWithoutSpear = type is WeaponSpear or WeaponSpearBack && !record.ContainsTag(ResourceTag.SPEAR);
        if (isUncolouredMask || isSpearLayerWithoutSpear)
        {
            slot.dataID = 0;
            slot.Show(false);
            return;
        }

        slot.Show(!IsHair || sprite != null);
        if (type is not (Hair or HairBack or Head or Clothes or ClothesMask or HatMask))
            slot.ShowPicture(type == Hat ? null : sprite);
        Dress(sprite?.Texture, IsHair || sprite == null ? 0 : item.color);
        if (IsHair && clothes?.hair_color_item_id is > 0 and var dyeID && Item(dyeID) is { } dye)
            slot.gs_SpriteRenderer?.Material!.SwapPalette([.. record.SkinColors], [.. dye.SkinColors]);
    }

    void Dress(Texture? sheet, uint tint)
    {
        slot.Wear(sheet, tint == 0 ? Color.White : tint.ToColor());
        GameUtility.SetShaderHair(slot, 0);
    }

    void ShowItemObject(ResourceItem record, bool asyncLoad)
    {
        if (slot.go.Exists())
        {
            ListAnimator(slot.go);
            return;
        }
        slot.Show(false);
        if (type == PetBack)
            return;
        if (asyncLoad)
            CoroutineManager.Start(record.prefab.GetLoadRoutine(template => Attach(record, template)));
        else
            Attach(record, record.prefab.Get());
    }

    // It may run frames later, when the slot has moved on to another item.
    void Attach(ResourceItem record, Template? template)
    {
        if (template == null || !slot.Exists() || slot.dataID != record.id)
            return;

        // Not from a pool: a used one would bring its last wearer's opacity, layers and stopped animator along.
        var holder = (type == Pet ? skin.Object : slot.Object).Parent;
        var part = slot.go.OrNull() ?? template.Create(holder);
        slot.go = part;
        part.SetLayerDeep(slot.Object.Layer);
        if (part.GetInChildren<UnitSkin>() == null)
            GameUtility.InitSkinSlotMaterial(part.GetAllInChildren<SkinSlot>());
        skin.unit?.AddPrefabRenderers(type, part);
        ListAnimator(part);
    }

    void ListAnimator(SceneObject part)
    {
        slot.goAnimator = part.GetInChildren<Animator>();
        if (slot.goAnimator is not { } animator)
            return;
        slot.cachedAnimator ??= new CachedAnimator(animator);
        if (animators?.Contains(slot.cachedAnimator) == false)
            animators.Add(slot.cachedAnimator);
    }

    void ReturnItemObject()
    {
        if (slot.go == null)
            return;
        skin.unit?.RemovePrefabRenderers(type);
        if (slot.cachedAnimator != null)
            animators?.Remove(slot.cachedAnimator);
        slot.DropItemObject();
    }
}
