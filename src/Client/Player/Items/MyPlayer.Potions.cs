using System.Globalization;

namespace Orvane;

// The potions on the two buttons, those that could be, and those that automatic use leaves alone.
public sealed partial class MyPlayer
{
    readonly List<int> _noUsePotionIDs = [];
    readonly List<ResourceItem> _tempResourceItems = [];

    /// <summary>The data id of the health potion on its button.</summary>
    public int potion_1 { get; private set; } = -1;

    /// <summary>The data id of the mana potion on its button.</summary>
    public int potion_2 { get; private set; } = -1;

    /// <summary>Shared by all characters on this device.</summary>
    public IReadOnlyList<int> gs_noUsePotionIDs => _noUsePotionIDs;

    static TUnit? Unit => MyPlayerUnitManager.GetTUnit();

    /// <summary>The held potions that the player may drink, the strongest first. Both kinds reuse one list.</summary>
    public List<ResourceItem> GetPotionItems_HP() => GetPotionItems(
        ResourceItemType.HP_POTION, Unit?.maxHP ?? 0, static potion => (potion.addHP, potion.addHPPercent));

    /// <inheritdoc cref="GetPotionItems_HP"/>
    public List<ResourceItem> GetPotionItems_MP() => GetPotionItems(
        ResourceItemType.MP_POTION, Unit?.maxMP ?? 0, static potion => (potion.addMP, potion.addMPPercent));

    /// <summary>Whether it is drunk automatically while it is on its button.</summary>
    public bool IsAutoPotion(ResourceItem potion) => !_noUsePotionIDs.Contains((int)potion.id);

    public void SetPotionSlot(long id_1, long id_2)
    {
        potion_1 = (int)id_1;
        potion_2 = (int)id_2;
        Send(new SetPotionSlot { potionID_1 = potion_1, potionID_2 = potion_2 });

        // The bag ticks what is on the buttons.
        Panel_Items_Bag_2.Get()?.RefreshItems(static item => ItemRule.IsPotion(item.GetData()!));
    }

    /// <summary>Turns the automatic use of a potion off, or on again.</summary>
    /// <returns>Whether it is used from now on.</returns>
    public bool SetNoUsePotionID(int potionID)
    {
        bool wasSkipped = _noUsePotionIDs.Remove(potionID);
        if (!wasSkipped)
            _noUsePotionIDs.Add(potionID);
        Preferences.Current.Set(Constants.Key.NO_USE_POTION_IDS,
            string.Concat(_noUsePotionIDs.Select(id => ValueGrammar.Print(id) + ",")));
        return wasSkipped;
    }

    public void InitializeNoUsePotionIDs()
    {
        _noUsePotionIDs.Clear();
        foreach (string piece in Preferences.Current.GetText(Constants.Key.NO_USE_POTION_IDS).Split(','))
        {
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out int id))
                _noUsePotionIDs.Add(id);
        }
    }

    List<ResourceItem> GetPotionItems(ResourceItemType type, long maximum, Func<ResourceItem, (int Flat, float Percent)> restores)
    {
        int level = GetPlayerLevel();
        _tempResourceItems.Clear();
        _tempResourceItems.AddRange(ResourceManager.Get().GetItemsByType(type)
            .Where(potion => level >= potion.minLevel && (potion.maxLevel < 1 || level <= potion.maxLevel))
            .Where(potion => !IsEmpthyBagItemsByDataID(ItemIDs.GAME_BAG, potion.id, withEquiped: true, checkUntilAt: true))
            .Where(potion => restores(potion) is ( > 0, _) or (_, > 0))
            .OrderByDescending(potion => restores(potion).Flat + (long)(restores(potion).Percent * 0.01f * maximum)));
        return _tempResourceItems;
    }
}
