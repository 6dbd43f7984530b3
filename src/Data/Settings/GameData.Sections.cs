namespace Orvane;

// A section that bad settings can spoil is nullable: its feature is then not available. The others hold their defaults
// until the first load.
public sealed partial class GameData
{
    internal static readonly GameData Blank = new();

    public static GameDataExclude EXCLUDE => DataSet.Current.Sections.EXCLUDE;

    /// <summary>Nothing can be played without this section, so spoilt settings leave it with its defaults.</summary>
    public static GameDataPlayer PLAYER => DataSet.Current.Sections.PLAYER;

    public static GameDataZodiac? ZODIAC => DataSet.Current.Sections.ZODIAC;

    public static GameDataArena? ARENA => DataSet.Current.Sections.ARENA;

    public static GameDataPet? PET => DataSet.Current.Sections.PET;

    public static GameDataShop? SHOP => DataSet.Current.Sections.SHOP;

    public static GameDataClan? CLAN => DataSet.Current.Sections.CLAN;

    public static GameDataItem ITEM => DataSet.Current.Sections.ITEM;

    public static GameDataParty? PARTY => DataSet.Current.Sections.PARTY;

    public static GameDataCraft? CRAFT => DataSet.Current.Sections.CRAFT;

    public static GameDataExchange? EXCHANGE => DataSet.Current.Sections.EXCHANGE;

    public static GameDataZodiacBattle? ZODIACBATTLE => DataSet.Current.Sections.ZODIACBATTLE;

    public static GameDataJob JOB => DataSet.Current.Sections.JOB;

    public static GameDataMap MAP => DataSet.Current.Sections.MAP;

    public static GameDataHousing? HOUSING => DataSet.Current.Sections.HOUSING;

    public static GameDataCastleBattle CASTLEBATTLE => DataSet.Current.Sections.CASTLEBATTLE;

    public static GameDataMarriage MARRIAGE => DataSet.Current.Sections.MARRIAGE;

    public static GameDataPremiumService PREMIUM => DataSet.Current.Sections.PREMIUM;

    public static GameDataSkill SKILL => DataSet.Current.Sections.SKILL;

    /// <summary>Unset until a load has come to its end.</summary>
    public static GameDataUI? UI => DataSet.Current.Sections.UI;

    public static GameDataContentsLock CONTENTS => DataSet.Current.Sections.CONTENTS;

    public static GameData Get() => DataSet.Current.Settings;

    /// <summary>Builds a section from the current table; a malformed setting is logged and gives no section.</summary>
    internal static T? TryBuild<T>(Func<GameData, T> build) where T : class
    {
        try
        {
            return build(Get());
        }
        catch (SettingException error)
        {
            DataException.Report($"{FileName}: {typeof(T).Name} is left out. {error.Message}");
            return null;
        }
    }
}
