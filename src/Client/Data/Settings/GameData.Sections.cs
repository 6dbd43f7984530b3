namespace Orvane;

// A section that bad settings can spoil is nullable: its feature is then not available. The others hold their defaults
// until the first load.
public sealed partial class GameData
{
    static readonly GameData Blank = new();
    static GameData singleton = Blank;

    public static GameDataExclude EXCLUDE { get; private set; } = new(Blank);

    /// <summary>Nothing can be played without this section, so spoilt settings leave it with its defaults.</summary>
    public static GameDataPlayer PLAYER { get; private set; } = new(Blank);

    public static GameDataZodiac? ZODIAC { get; private set; }

    public static GameDataArena? ARENA { get; private set; }

    public static GameDataPet? PET { get; private set; }

    public static GameDataShop? SHOP { get; private set; }

    public static GameDataClan? CLAN { get; private set; }

    public static GameDataItem ITEM { get; private set; } = new(Blank);

    public static GameDataParty? PARTY { get; private set; }

    public static GameDataCraft? CRAFT { get; private set; }

    public static GameDataExchange? EXCHANGE { get; private set; }

    public static GameDataZodiacBattle? ZODIACBATTLE { get; private set; }

    public static GameDataJob JOB { get; private set; } = new(Blank);

    public static GameDataMap MAP { get; private set; } = new(Blank);

    public static GameDataHousing? HOUSING { get; private set; }

    public static GameDataCastleBattle CASTLEBATTLE { get; private set; } = new(Blank);

    public static GameDataMarriage MARRIAGE { get; private set; } = new(Blank);

    public static GameDataPremiumService PREMIUM { get; private set; } = new(Blank);

    public static GameDataSkill SKILL { get; private set; } = new(Blank);

    /// <summary>Unset until a load has come to its end.</summary>
    public static GameDataUI? UI { get; private set; }

    public static GameDataContentsLock CONTENTS { get; private set; } = new(Blank);

    public static GameData Get() => singleton;

    /// <summary>Builds a section from the current table; a malformed setting is logged and gives no section.</summary>
    internal static T? TryBuild<T>(Func<GameData, T> build) where T : class
    {
        try
        {
            return build(singleton);
        }
        catch (SettingException error)
        {
            DataException.Report($"{FileName}: {typeof(T).Name} is left out. {error.Message}");
            return null;
        }
    }

    static void BuildSections()
    {
        EXCLUDE = GameDataExclude.GetInstance();
        PLAYER = GameDataPlayer.GetInstance() ?? new(Blank);
        ZODIAC = GameDataZodiac.GetInstance();
        ARENA = GameDataArena.GetInstance();
        PET = GameDataPet.GetInstance();
        SHOP = GameDataShop.GetInstance();
        CLAN = GameDataClan.GetInstance();
        ITEM = GameDataItem.GetInstance();
        PARTY = GameDataParty.GetInstance();
        CRAFT = GameDataCraft.GetInstance();
        EXCHANGE = GameDataExchange.GetInstance();
        ZODIACBATTLE = GameDataZodiacBattle.GetInstance();
        JOB = GameDataJob.GetInstance();
        MAP = GameDataMap.GetInstance();
        HOUSING = GameDataHousing.GetInstance();
        CASTLEBATTLE = GameDataCastleBattle.GetInstance();
        MARRIAGE = GameDataMarriage.GetInstance();
        PREMIUM = GameDataPremiumService.GetInstance();
        SKILL = GameDataSkill.GetInstance();
        UI = GameDataUI.GetInstance();
        CONTENTS = GameDataContentsLock.GetInstance();
    }
}
