/*
 * Picks shared assets by game numbers such as a grade, job, quest state or button type. Get builds
 * the single instance from the built-in document at the first call, and SharedAssets reads the
 * entries from it on demand. The picking methods differ in how they treat a number outside the
 * table: some use GetClamp, some GetSafe with a fallback, and some a dictionary lookup that can
 * give null. Check which applies before passing on a result.
 */
namespace Orvane;

/// <summary>
/// The pictures, colours and templates that many screens share, with the rules for picking among them.
/// </summary>
public sealed partial class GlobalData(TXMLElement document)
{
    const int HighestSkillCount = 9;
    const int HighestColoredGrade = 6;
    /// <summary>
    /// Added to the day of the week to form a key of spriteHeaderIcons, so Currency numbers must
    /// stay clear of the range from 100 to 106.
    /// </summary>
    const int FirstEntryTicketKey = 100;

    public static readonly Vector2[] posLeftQuickSlots =
    [
        new(-40.5f, 116.5f), new(40.5f, 116.5f), new(121.5f, 116.5f), new(202.5f, 116.5f), new(283.5f, 116.5f),
        new(121.5f, 35.5f), new(202.5f, 35.5f), new(283.5f, 35.5f),
        new(202.5f, -45.5f), new(283.5f, -45.5f), new(121.5f, -45.5f),
    ];

    /// <summary>
    /// Mirrors the left slots: (-40.5, 116.5) becomes (40.5, 116.5). Static fields are initialised
    /// in the order they are written, so this must stay below posLeftQuickSlots.
    /// </summary>
    public static readonly Vector2[] posRightQuickSlots = [.. posLeftQuickSlots.Select(left => left with { X = -left.X })];
    /// <summary>
    /// A separate array with the same values, so replacing an element in one leaves the other as it
    /// is.
    /// </summary>
    public static readonly Vector2[] posLandscapeQuickSlots = [.. posRightQuickSlots];

    /// <summary>
    /// The order is that of the arrow lists in the document; change them together.
    /// </summary>
    static readonly string[] ArrowDirections = ["RIGHT", "UP", "DOWN", "LEFT"];
    static GlobalData? singleton;

    readonly SharedAssets entries = new(document);
    /// <summary>
    /// Indexed directly by count and maximum, hence the size of 10 by 10. The text "3/5" is made
    /// once and kept at [3, 5].
    /// </summary>
    readonly string?[,] skillCounts = new string[HighestSkillCount + 1, HighestSkillCount + 1];

    /// <summary>
    /// For a unit's skin slot; take a copy to set its texture and colours. The engine's one shader does every look.
    /// </summary>
    public Material matSkinSlot { get; } = new();

    public Material matUIGrayscale => Material.Grey;

    public static GlobalData Get() =>
        singleton ??= new(TXMLElement.Parse(BuiltIn.Load<string>(nameof(GlobalData))!, "GlobalData.xml"));

    /// <summary>
    /// An unknown channel gives default(Color), not white.
    /// </summary>
    public Color GetChatColor(string channel) => colorChats.GetValueOrDefault(channel);

    public Color GetSimpleChatColor(string channel) => colorSimpleChats.GetValueOrDefault(channel);

    /// <summary>"3/5", without making a new text each time.</summary>
    public string GetStringSkillCount(int count, int maxCount) =>
        count is >= 0 and <= HighestSkillCount && maxCount is >= 1 and <= HighestSkillCount
            ? skillCounts[count, maxCount] ??= $"{count}/{maxCount}"
            : "";

    /// <summary>Things of the lowest grade have no colour of their own, and get the fallback or white.</summary>
    public Color GetGradeColor(int grade, Color? fallback = null) =>
        grade is >= 1 and <= HighestColoredGrade && grade < gradeColor.Length ? gradeColor[grade] : fallback ?? Color.White;

    public Color GetColorZodiac(int zodiac) => colorZodiacs.GetClamp(zodiac, Color.White);

    public Color GetColorQuest(int questType) => colorQuests.GetClamp(questType, Color.White);

    public Color GetColorAura(int grade) => colorAura.GetClamp(grade, Color.Clear);

    public Skin? GetSpriteGrade(int grade) => spriteGrades.GetClamp(grade);

    public Sprite? GetSpritePetType(int petType) => spritePetTypes.GetClamp(petType);

    public Skin? GetThumbBack(int kind) => spriteThumbBacks.GetClamp(kind);

    public Sprite? GetChatSimpleKeyboardIcon(int index) => spriteChatSimpleKeyboards.GetClamp(index);

    public Sprite? GetQuickSlotSprite(int page) => spriteQuickSlotPages.GetClamp(page);

    public Sprite? GetSpriteEquipIcon(int equipType) => ValidateSprite(spriteEquipIcons.GetValueOrDefault(equipType));

    public Sprite? GetCurrencySprite(Currency currency) => ValidateSprite(spriteHeaderIcons.GetValueOrDefault((int)currency));

    /// <summary>
    /// DayOfWeek counts from Sunday as 0, so the key is 100 on Sunday, 103 on Wednesday and 106 on
    /// Saturday, by the local time of GameTime.
    /// </summary>
    public Sprite? GetSpriteTodayEntryTicket() =>
        GetSpriteEntryTicket(FirstEntryTicketKey + (int)GameTime.Get().NowLocal.DayOfWeek);

    /// <summary>
    /// Unlike GetCurrencySprite, which reads the same map, this gives null for an unknown key
    /// instead of spriteUnknown.
    /// </summary>
    public Sprite? GetSpriteEntryTicket(int key) => spriteHeaderIcons.GetValueOrDefault(key);

    public Sprite? GetJobTextIcon(int job, int jobLevel = 0) => spriteJobTexts.GetValueOrDefault(job);

    public Sprite? GetCraftingEquips(int equipType) => spriteCraftingEquips.GetValueOrDefault(equipType);

    /// <param name="index">A <see cref="NationType"/>, which counts from 0 where the data counts nations from 1.</param>
    public Sprite? GetNationIcon(int index) => spriteNationIcons.GetSafe(index) ?? spriteDefault;

    public Sprite? GetZodiacStatIcon(int index) => spriteZodiacStatIcons.GetSafe(index) ?? spriteDefault;

    public Sprite? GetZodiacIcon(int index) => spriteZodiacIcons.GetSafe(index) ?? spriteDefault;

    public Sprite? GetZodiacBattleUnitIcon(int index) => spriteZodiacBattleUnitIcon.GetSafe(index) ?? spriteDefault;

    public Skin? GetPopupHeader(bool isBM) => spritePopupHeaders.GetSafe(isBM ? 1 : 0);

    /// <summary>
    /// A job level without a map of its own uses the last map; with two maps, level 5 reads the one
    /// at position 1. If the chosen map lacks the job, the result is null and the other maps are
    /// not tried.
    /// </summary>
    public Sprite? GetJobIcon(int job, int jobLevel = 0) =>
        job < 0 ? spriteJobEmpty : (spriteJobIcons.GetSafe(jobLevel) ?? spriteJobIcons[^1]).GetValueOrDefault(job);

    public Sprite? ValidateSprite(Sprite? sprite) => sprite.OrNull() ?? spriteUnknown;

    /// <summary>
    /// isMain matters only for a quest not yet started. A state outside these three has no picture.
    /// </summary>
    public Sprite? GetQuestStatePanelSprite(int state, bool isMain) => state switch
    {
        QuestState.NOT_STARTED => isMain ? spritePanelQuestCanStart : spritePanelQuestCanStart_Etc,
        QuestState.DOING => spritePanelQuestDoing,
        QuestState.COMPLETED => spritePanelQuestCompleted,
        _ => null,
    };

    public Template? GetQuestStatePrefab(int state, bool isMain) => state switch
    {
        QuestState.NOT_STARTED => isMain ? prefabUnitQuestNew : prefabUnitQuestNew_Etc,
        QuestState.DOING => prefabUnitQuestDoing,
        QuestState.COMPLETED => prefabUnitQuestCompleted,
        _ => null,
    };

    /// <summary>
    /// A type without a skin of its own gets the one at position 0, GRAY.
    /// </summary>
    public Skin? GetButton(int buttonType) => spriteButtons.GetSafe(buttonType) ?? spriteButtons.GetSafe(0);

    public Skin? GetMiniButton(int buttonType) => spriteMiniButtons.GetSafe(buttonType) ?? spriteMiniButtons.GetSafe(0);

    /// <summary>
    /// The direction is matched without regard to case: "up" gives position 1. Null or an unknown
    /// word gives -1, which is no position in the list.
    /// </summary>
    public Template? GetArrowPrefab(int spawnObjectType, string? direction) =>
        (spawnObjectType is 1 or 2 ? prefBlueArrows : prefYelloArrows)
            .GetSafe(Array.IndexOf(ArrowDirections, direction?.ToUpperInvariant()));

    public static class ButtonType
    {
        /// <summary>
        /// These numbers are positions in spriteButtons, so renumbering them means reordering that
        /// list in the document.
        /// </summary>
        public const int GRAY = 0, RED = 1, GOLD = 2, BLUE = 3, GREEN = 4, SPECIAL = 5, LIGHTGOLD = 6;
    }

    public static class ChatType
    {
        public const string SYSTEM = "SYSTEM", LOCAL = "LOCAL", GROUP = "GROUP", CLAN = "CLAN";
        public const string WHISPER = "WHISPER", FRIEND = "FRIEND", BLOCK = "BLOCK", CHATROOM = "CHATROOM";
    }

    public static class NationType
    {
        /// <summary>
        /// Positions in spriteNationIcons.
        /// </summary>
        public const int ARDENVALE = 0, BRACKMOOR = 1;
    }

    public static class ZodiacType
    {
        public const int RED_BIRD = 0, WHITE_TIGER = 1, BLUE_DRAGON = 2, BLACK_TORTOISE = 3;
    }
}
