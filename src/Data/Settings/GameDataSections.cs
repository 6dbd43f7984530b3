/*
 * Holds one complete set of built sections, which GameData's static properties hand out. A new
 * object starts with sections made from the blank table, or with null where a section may be
 * unavailable. Build makes another object from the current settings table, so GameData.Reload has
 * to fill that table first. Reload swaps the new set in only once Build has returned, so an
 * exception on the way leaves the earlier set in use.
 */
namespace Orvane;

/// <summary>The sections that one <see cref="DataSet"/> has built from its settings.</summary>
sealed class GameDataSections
{
    public GameDataExclude EXCLUDE { get; private init; } = new(GameData.Blank);
    /// <summary>
    /// Build goes back to the blank table when GetInstance gives null, so this is never null.
    /// </summary>
    public GameDataPlayer PLAYER { get; private init; } = new(GameData.Blank);
    public GameDataZodiac? ZODIAC { get; private init; }
    public GameDataArena? ARENA { get; private init; }
    public GameDataPet? PET { get; private init; }
    public GameDataShop? SHOP { get; private init; }
    public GameDataClan? CLAN { get; private init; }
    public GameDataItem ITEM { get; private init; } = new(GameData.Blank);
    public GameDataParty? PARTY { get; private init; }
    public GameDataCraft? CRAFT { get; private init; }
    public GameDataExchange? EXCHANGE { get; private init; }
    public GameDataZodiacBattle? ZODIACBATTLE { get; private init; }
    public GameDataJob JOB { get; private init; } = new(GameData.Blank);
    public GameDataMap MAP { get; private init; } = new(GameData.Blank);
    public GameDataHousing? HOUSING { get; private init; }
    public GameDataCastleBattle CASTLEBATTLE { get; private init; } = new(GameData.Blank);
    public GameDataMarriage MARRIAGE { get; private init; } = new(GameData.Blank);
    public GameDataPremiumService PREMIUM { get; private init; } = new(GameData.Blank);
    public GameDataSkill SKILL { get; private init; } = new(GameData.Blank);
    /// <summary>
    /// GameData.IsAllLoad takes a value here as the sign that the settings are loaded.
    /// </summary>
    public GameDataUI? UI { get; private init; }
    public GameDataContentsLock CONTENTS { get; private init; } = new(GameData.Blank);

    /// <summary>
    /// The property initialisers run first, then these assignments in the order written. Until all
    /// are done, GameData's static properties still give the earlier sections, so a section must
    /// not read another one through them while it is being built.
    /// </summary>
    public static GameDataSections Build() => new()
    {
        EXCLUDE = GameDataExclude.GetInstance(),
        PLAYER = GameDataPlayer.GetInstance() ?? new(GameData.Blank),
        ZODIAC = GameDataZodiac.GetInstance(),
        ARENA = GameDataArena.GetInstance(),
        PET = GameDataPet.GetInstance(),
        SHOP = GameDataShop.GetInstance(),
        CLAN = GameDataClan.GetInstance(),
        ITEM = GameDataItem.GetInstance(),
        PARTY = GameDataParty.GetInstance(),
        CRAFT = GameDataCraft.GetInstance(),
        EXCHANGE = GameDataExchange.GetInstance(),
        ZODIACBATTLE = GameDataZodiacBattle.GetInstance(),
        JOB = GameDataJob.GetInstance(),
        MAP = GameDataMap.GetInstance(),
        HOUSING = GameDataHousing.GetInstance(),
        CASTLEBATTLE = GameDataCastleBattle.GetInstance(),
        MARRIAGE = GameDataMarriage.GetInstance(),
        PREMIUM = GameDataPremiumService.GetInstance(),
        SKILL = GameDataSkill.GetInstance(),
        UI = GameDataUI.GetInstance(),
        CONTENTS = GameDataContentsLock.GetInstance(),
    };
}
