using System.Collections;
using static Orvane.UnitSkinSlot;

namespace Orvane;

// Painting the layers whose items have changed. Others' art loads in the background; the player's own is fetched on the spot,
// so that no map opens without him.
public partial class MovableUnit
{
    static readonly UnitSkinSlot[] HeldSlots =
        [UnitSkinSlot.Weapon, WeaponSpear, WeaponSpearBack, WeaponColor, Shield, ShieldColor];

    static readonly UnitSkinSlot[] WornSlots =
        [Hat, HatColor, HatMask, Clothes, CapeFront, CapeBack, CapeColor, Pet, PetBack, Hair, HairBack, Head, FaceDecoration];

    /// <summary>No item means that the layer is to show nothing.</summary>
    readonly SortedList<UnitSkinSlot, TItem?> changedClothesItems = [];

    readonly Queue<IEnumerator> readyCoroutines = [];
    Routine? coroutineUpdateClothTUnit;

    /// <summary>Dresses the unit as the record says, after the records that came before it.</summary>
    public virtual void UpdateClothTUnit(TUnit value, bool isTransparent)
    {
        readyCoroutines.Enqueue(co_UpdateClothTUnit(value, isTransparent));
        if (coroutineUpdateClothTUnit is not { IsDone: false })
            coroutineUpdateClothTUnit = StartRoutine(DressInTurn());
    }

    public IEnumerator co_UpdateClothTUnit(TUnit value, bool isTransparent)
    {
        var changes = GetChangedClothesItem(value).ToArray();
        // Nobody stands half dressed between one sheet and the next.
        if (!isLocalPlayer)
        {
            foreach (var load in Array.ConvertAll(changes, change => StartRoutine(UpdateOf(change.Key, value).LoadArt(change.Value))))
                yield return load;
        }
        ClearTexturePreview();
        foreach (var (type, item) in changes)
            Paint(type, item, value);
        InitChildSkins();
        FinishDressing(isTransparent);
    }

    /// <summary>The layers to paint, in the order of their numbers. The map is good until the next call.</summary>
    public SortedList<UnitSkinSlot, TItem?> GetChangedClothesItem(TUnit unit)
    {
        changedClothesItems.Clear();
        foreach (var type in HeldSlots)
            AddChangedClothesItem(changedClothesItems, type, unit);

        // A game master's uniform and a pet's shape take no clothes.
        if (unit.IsGameMaster(Constants.GMSetting.COMMUNITY_MASK) || (IsTransforming && !unit.hide_transform_pet))
            return changedClothesItems;

        foreach (var type in WornSlots)
            AddChangedClothesItem(changedClothesItems, type, unit);
        if (changedClothesItems.ContainsKey(Clothes))
            AddChangedClothesItem(changedClothesItems, ClothesMask, unit);
        return changedClothesItems;
    }

    /// <summary>The hair is always added: the hat over it or its dye may have changed.</summary>
    public void AddChangedClothesItem(IDictionary<UnitSkinSlot, TItem?> map, UnitSkinSlot eSlot, TUnit unit)
    {
        if (SlotOf(eSlot) is not { } slot)
            return;
        var item = ItemOf(eSlot, unit) ?? SlotUpdate.StandIn(eSlot, unit.clothes);
        if (eSlot is Hair or HairBack || (item == null ? slot.dataID > 0 : item.data_id != slot.dataID))
            map[eSlot] = item;
    }

    IEnumerator DressInTurn()
    {
        while (readyCoroutines.TryDequeue(out var dressing))
            yield return dressing;
    }

    static TItem? ItemOf(UnitSkinSlot type, TUnit record) =>
        GameUtility.GetClothItem(type, record.clothes, record.dead, showAvatar: true, record.hideHat);

    SlotUpdate UpdateOf(UnitSkinSlot type, TUnit record) =>
        new(shownBody!, _unitSkin!, SlotOf(type)!, type, record.clothes, ItemOf(Hat, record), _partsAnimator);

    void Paint(UnitSkinSlot type, TItem? item, TUnit record)
    {
        var update = UpdateOf(type, record);
        update.Run(item, asyncLoad: false, force: type is Hair or HairBack);
        var slot = SlotOf(type)!;
        if (update.LacksSprite(item))
            slot.gs_SpriteRenderer?.Enabled = false;
        if (slot.go != null)
            SetAlphaBelow(slot.go, transparency);
        if (type == Pet)
            SetRidePetUnitSkin(slot.go?.GetInChildren<UnitSkin>());
    }

    // A new body starts from its plain face and its undershirt.
    void Undress()
    {
        readyCoroutines.Clear();
        for (var type = Start; type < Count; type++)
        {
            if (SlotOf(type) is not { } slot)
                continue;
            slot.dataID = 0;
            slot.Wear(null, Color.White);
            slot.Show(type is Head or Clothes);
        }
        ClearTexturePreview();
    }

    void FinishDressing(bool isTransparent)
    {
        _checkUpdateClothes = readyCoroutines.Count == 0;
        PlaceBody();
        _prefab?.SetActive(true);
        // The first picture of a new body or mount has the right pose already.
        foreach (var part in _partsAnimator)
        {
            UpdateAnimatorParams(part);
            if (!part.invalid)
                part.animator.Advance(0);
        }
        UpdateTunitFinal(isTransparent);
    }
}
