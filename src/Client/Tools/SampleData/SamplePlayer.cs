namespace Orvane;

/// <summary>
/// The character that samples and screen tests show: a warrior with money, bags and equipment from the starter world's tables,
/// and whatever each <see cref="SamplePlayerShare"/> adds.
/// </summary>
public static class SamplePlayer
{
    public const long ID = 1;
    public const string Name = "Tobin";

    const int Level = 32, QuickSlots = 20;
    const int Shoes = 24000, Ring = 25000, Necklace = 25002, HealthPotion = 30001, ManaPotion = 30011;

    static readonly (int DataID, int Count)[] Supplies =
    [
        (HealthPotion, 48), (30002, 7), (ManaPotion, 20), (31001, 3), (40001, 99), (40002, 14), (40003, 5), (40015, 2),
        (400501, 6), (800002, 1), (ItemIDs.TELEPORT_TICKET, 4),
    ];

    /// <summary>A better sword, another job's weapon, a hat and a second ring.</summary>
    static readonly int[] SpareEquipment = [10011, 10003, 20015, 25001];

    /// <param name="edit">Has the last word on the login, before the model is made of it.</param>
    public static MyPlayer LogIn(Action<LoginResult>? edit = null)
    {
        var shares = TypeScanner.CreateAll<SamplePlayerShare>();
        var login = new LoginResult { player = NewCharacter() };
        Equip(login.player);
        shares.ForEach(share => share.AddToLogin(login));
        edit?.Invoke(login);

        var player = new MyPlayer(login);
        Shell.MyPlayer = player;
        shares.ForEach(share => share.AddToModel(player));
        if (login.player is { stats: null, clothes: not null })
            StatRule.WriteToRecord(login.player, StatRule.calculate(login.player.clothes));
        return player;
    }

    /// <summary>A player with nothing but some money, for tests that bring tables of their own or count what they give.</summary>
    public static MyPlayer LogInEmpty() =>
        Shell.MyPlayer = new MyPlayer(new LoginResult { player = new TPlayer { currency = Purse() } });

    /// <summary>A new item with an id of its own, in no bag.</summary>
    public static TItem NewItem(int dataID, int count = 1)
    {
        var kind = ResourceManager.Get().GetItemByID(dataID)
            ?? throw new ArgumentException($"There is no item {dataID}.", nameof(dataID));
        return new TItem
        {
            id = ++Stage.Local<ItemCounter>().LastID,
            data_id = dataID,
            count = count,
            level = ItemRule.IsEquipment(kind) ? kind.initLevel : 0,
            seal_available_count = kind.initSealCount,
            durability = Math.Max(kind.durability, 0),
            durability_max = Math.Max(kind.durability, 0),
        };
    }

    /// <summary>Puts a new item into the bag that its kind belongs in.</summary>
    public static TItem Give(TPlayer character, int dataID, int count = 1)
    {
        var item = NewItem(dataID, count);
        var bag = ItemRule.IsAvatarItem(item.GetData()!) ? character.avatarBag : character.gameBag;
        bag!.items.Add(item);
        return item;
    }

    static TPlayerCurrency Purse() => new() { gold = 12_480, ruby = 350 };

    static TPlayer NewCharacter() => new()
    {
        id = ID,
        @public = new()
        {
            name = Name,
            level = Level,
            job = Job.WARRIOR,
            jobLevel = 1,
            gender = true,
            avatarUnitID = Outfit.OfJobs[Job.WARRIOR].Body,
            hometownID = 1,
            zodiacSignID = 1,
        },
        @private = new() { exp = 6_200, max_exp = 15_000, main_tutorial_completed = true },
        currency = Purse(),
        gameBag = new() { bag_id = ItemIDs.GAME_BAG, level = 1, capacity = 80 },
        avatarBag = new() { bag_id = ItemIDs.AVATAR_BAG, level = 1, capacity = 40 },
        cabinetBag = new() { bag_id = ItemIDs.CABINET_BAG, level = 1, capacity = 40 },
        quick_slot = new() { quick = new() { potionSlot1 = HealthPotion, potionSlot2 = ManaPotion } },
        skills = new(),
        levels = new(),
        pets = new(),
        bytes = new(),
    };

    static void Equip(TPlayer character)
    {
        var outfit = Outfit.OfJobs[Job.WARRIOR];
        character.clothes = outfit.Clothes();
        character.clothes.equip_slot = new()
        {
            weapon = Give(character, outfit.Weapon),
            shield = Give(character, outfit.Shield),
            hat = Give(character, outfit.Hat),
            shirt = Give(character, outfit.Shirt),
            cape = Give(character, outfit.Cape),
            shoes = Give(character, Shoes),
            ring1 = Give(character, Ring),
            necklace = Give(character, Necklace),
        };
        character.clothes.equip_slot.weapon.level += 3;
        character.clothes.equip_slot.weapon.locked = true;
        character.clothes.equip_slot.shield.durability /= 4;
        character.quick_slot!.quick!.slots.AddRange(Enumerable.Range(0, QuickSlots).Select(_ => new TQuickSlot()));

        foreach (int dataID in SpareEquipment)
            Give(character, dataID);
        foreach (var (dataID, count) in Supplies)
            Give(character, dataID, count);
    }

    sealed class ItemCounter
    {
        public long LastID = 1000;
    }
}
