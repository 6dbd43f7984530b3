using static Orvane.UnitSkinSlot;

namespace Orvane;

// Dressing a figure: which item each layer shows, for units on the map and for previews alike.
public static partial class GameUtility
{
    public static TItem? GetClothItem(UnitSkinSlot type, TUnitClothes? clothes, bool dead, bool showAvatar, bool hideHat)
    {
        var worn = clothes?.equip_slot;
        var costume = showAvatar ? clothes?.avatar_slot : null;
        return type switch
        {
            Hair or HairBack => clothes?.hair,
            Head => clothes?.head,
            FaceDecoration => clothes?.avatar_slot?.face_decoration,
            _ when dead => null,
            Hat or HatMask => hideHat ? null : costume?.hat ?? worn?.hat,
            Clothes or ClothesMask => costume?.shirt ?? worn?.shirt,
            Weapon or WeaponSpear or WeaponSpearBack => costume?.weapon ?? worn?.weapon,
            CapeBack or CapeFront => costume?.cape ?? worn?.cape,
            Pet or PetBack => clothes?.pet,
            Shield => EquipRule.TakesBothHands(costume?.weapon.GetData()) ? null : costume?.shield ?? worn?.shield,
            _ => null,
        };
    }

    /// <summary>Redraws one layer from the clothing record.</summary>
    /// <param name="instantiateForce">Redraw it even when its item has not changed.</param>
    /// <returns>False when the layer was left as it was.</returns>
    public static bool UpdateEquipment(
        ResourceUnit resUnit, UnitSkin? skin, UnitSkinSlot type, TUnitClothes? clothes, List<CachedAnimator>? partsAnimator,
        bool dead = false, bool showAvatar = true, bool hideHat = false, bool asyncLoad = false, bool instantiateForce = false) =>
        skin.OrNull()?.slots.GetSafe((int)type) is { } slot
        && new SlotUpdate(resUnit, skin!, slot, type, clothes, GetClothItem(Hat, clothes, dead, showAvatar, hideHat), partsAnimator)
            .Run(GetClothItem(type, clothes, dead, showAvatar, hideHat), asyncLoad, instantiateForce);

    /// <summary>Gives each layer a material of its own, which shows the body's own sprite.</summary>
    public static void InitSkinSlotMaterial(IEnumerable<SkinSlot?>? slots)
    {
        foreach (var slot in slots ?? [])
            slot?.gs_SpriteRenderer?.Material = new Material { Texture = slot.bare };
    }

    /// <summary>Every material can swap a palette, so all there is to do is to end the swap when the hair is not dyed.</summary>
    public static void SetShaderHair(SkinSlot slot, int colorItemID)
    {
        if (colorItemID == 0)
            slot.gs_SpriteRenderer?.Material?.SwapPalette([], []);
    }

    public static Template? GetEffectPrefab(string? name, string? category = null) => string.IsNullOrEmpty(name)
        ? null
        : Utility.LoadResource<Template>(
            string.IsNullOrEmpty(category) ? $"FXs/Prefabs/{name}.prefab" : $"FXs/{category}/Prefabs/{name}.prefab");

    /// <summary>Loads the item's template in the background. For an item without one, nothing is called.</summary>
    public static void LoadItemAsync(ResourceItem resItem, Action callback)
    {
        if (resItem.ContainsTag(ResourceTag.USE_PREFAB))
            CoroutineManager.StartGetID(resItem.prefab.GetLoadRoutine(_ => callback()));
    }
}
