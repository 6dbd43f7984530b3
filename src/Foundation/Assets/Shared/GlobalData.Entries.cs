/*
 * Gives typed access to the shared pictures, skins, colours and templates. No property passes a
 * name: the compiler supplies the property's own through CallerMemberName, so renaming a property
 * makes it look for another entry. The first read parses the entry, and SharedAssets keeps the
 * result until Assets.Generation changes. Until then all callers receive the same array or
 * dictionary, so they must not modify it.
 */
namespace Orvane;

// Each of these is the entry of the same name in content/builtin/GlobalData.xml, and may be empty.
public sealed partial class GlobalData
{
    /// <summary>
    /// Stands in for a missing nation or zodiac icon.
    /// </summary>
    public Sprite? spriteDefault => entries.One<Sprite>();
    /// <summary>
    /// ValidateSprite falls back to this, so while it is empty the equipment and currency icons can
    /// still be null.
    /// </summary>
    public Sprite? spriteUnknown => entries.One<Sprite>();
    /// <summary>
    /// GetJobIcon gives this for a negative job.
    /// </summary>
    public Sprite? spriteJobEmpty => entries.One<Sprite>();
    public Sprite? spriteStatDown => entries.One<Sprite>();
    public Sprite? spriteStatUp => entries.One<Sprite>();
    public Sprite? spriteEnemy => entries.One<Sprite>();
    public Sprite? spriteMiniMapParty => entries.One<Sprite>();
    public Sprite? spriteNPC => entries.One<Sprite>();
    public Sprite? spriteNPCTalk => entries.One<Sprite>();
    public Sprite? spriteMinimapQuestNew => entries.One<Sprite>();
    public Sprite? spriteMinimapQuestNew_Etc => entries.One<Sprite>();
    public Sprite? spriteMinimapQuestDoing => entries.One<Sprite>();
    public Sprite? spriteMinimapQuestCompleted => entries.One<Sprite>();
    public Sprite? spritePanelQuestDoing => entries.One<Sprite>();
    public Sprite? spritePanelQuestCompleted => entries.One<Sprite>();
    public Sprite? spritePanelQuestCanStart => entries.One<Sprite>();
    /// <summary>
    /// The variant for quests that are not main ones; only the state NOT_STARTED makes that
    /// distinction.
    /// </summary>
    public Sprite? spritePanelQuestCanStart_Etc => entries.One<Sprite>();
    public Sprite? spritePortal => entries.One<Sprite>();
    public Sprite? spriteCashCurrency => entries.One<Sprite>();
    public Sprite? spriteDashIcon => entries.One<Sprite>();
    public Sprite? spritePlusIcon => entries.One<Sprite>();
    public Sprite? spriteMale => entries.One<Sprite>();
    public Sprite? spriteFemale => entries.One<Sprite>();
    public Sprite? spritePvpTeamRed => entries.One<Sprite>();
    public Sprite? spritePvpTeamBlue => entries.One<Sprite>();
    public Sprite? spriteAttackPower => entries.One<Sprite>();
    public Sprite? spriteChatBalloon_Background => entries.One<Sprite>();
    public Sprite? spriteChatBalloon_Tail => entries.One<Sprite>();

    /// <summary>
    /// For a list, the comma parts of all entries with the name are joined into one array, and
    /// callers pick by position. Inserting a value in the document therefore shifts the ones after
    /// it.
    /// </summary>
    public Sprite?[] spritePetTypes => entries.List<Sprite>();
    public Sprite?[] spriteQuickSlotPages => entries.List<Sprite>();
    public Sprite?[] spriteTiers => entries.List<Sprite>();
    public Sprite?[] spriteChatSimpleKeyboards => entries.List<Sprite>();
    public Sprite?[] spriteNationIcons => entries.List<Sprite>();
    public Sprite?[] spriteZodiacStatIcons => entries.List<Sprite>();
    public Sprite?[] spriteZodiacIcons => entries.List<Sprite>();
    public Sprite?[] spriteZodiacBattleIcons => entries.List<Sprite>();
    public Sprite?[] spriteZodiacBattleUnitIcon => entries.List<Sprite>();

    // Grounds are skins of the theme, so that they follow its tones and stay sharp at any size.
    public Skin?[] spriteGrades => entries.List<Skin>();
    public Skin?[] spriteThumbBacks => entries.List<Skin>();
    /// <summary>
    /// The position is a ButtonType number: GRAY comes first, because GetButton falls back to
    /// position 0, and LIGHTGOLD is at position 6.
    /// </summary>
    public Skin?[] spriteButtons => entries.List<Skin>();
    public Skin?[] spriteMiniButtons => entries.List<Skin>();
    /// <summary>
    /// Position 1 is the header for isBM, position 0 the one for everything else.
    /// </summary>
    public Skin?[] spritePopupHeaders => entries.List<Skin>();

    /// <summary>
    /// A map is read from the first entry of the name only. Each part is split at its first equals
    /// sign, so a value may contain another. A part without one, or a repeated key, makes the read
    /// throw.
    /// </summary>
    public Dictionary<string, Sprite?> spriteEmojis => entries.Map<string, Sprite>();
    public Dictionary<string, Sprite?> spriteCollectionIcon => entries.Map<string, Sprite>();
    public Dictionary<int, Sprite?> spriteJobTexts => entries.Map<int, Sprite>();
    public Dictionary<int, Sprite?> spriteCraftingEquips => entries.Map<int, Sprite>();
    public Dictionary<int, Sprite?> spriteEquipIcons => entries.Map<int, Sprite>();
    /// <summary>
    /// Two kinds of key share this map: Currency numbers, and entry ticket keys, of which 100 to
    /// 106 stand for the days of the week.
    /// </summary>
    public Dictionary<int, Sprite?> spriteHeaderIcons => entries.Map<int, Sprite>();
    /// <summary>
    /// One map for each entry of the name, with the job level as position and the job as key. There
    /// is at least one map, even if empty, which GetJobIcon relies on.
    /// </summary>
    public Dictionary<int, Sprite?>[] spriteJobIcons => entries.Maps<int, Sprite>();

    /// <summary>
    /// Color is a value type, so an absent entry gives default(Color) and not null.
    /// </summary>
    public Color colorBuff => entries.One<Color>();
    public Color colorDebuff => entries.One<Color>();
    public Color colorBtDisabled => entries.One<Color>();
    /// <summary>
    /// GetGradeColor uses positions 1 to 6. Position 0 is never returned by it but must be filled,
    /// or each grade would get its neighbour's colour.
    /// </summary>
    public Color[] gradeColor => entries.List<Color>();
    public Color[] colorAura => entries.List<Color>();
    public Color[] colorQuests => entries.List<Color>();
    public Color[] colorZodiacs => entries.List<Color>();
    public Dictionary<string, Color> colorChats => entries.Map<string, Color>();
    public Dictionary<string, Color> colorSimpleChats => entries.Map<string, Color>();

    public Template? fxWin => entries.One<Template>();
    public Template? fxDraw => entries.One<Template>();
    public Template? fxLose => entries.One<Template>();
    public Template? fxDualLine => entries.One<Template>();
    public Template? prefabStatue => entries.One<Template>();
    public Template? prefabPreviewCell => entries.One<Template>();
    public Template? prefabUnitQuestNew => entries.One<Template>();
    public Template? prefabUnitQuestNew_Etc => entries.One<Template>();
    public Template? prefabUnitQuestDoing => entries.One<Template>();
    public Template? prefabUnitQuestCompleted => entries.One<Template>();
    public Template? prefabDropItemSprite => entries.One<Template>();
    public Template? prefQuestObjectGuide => entries.One<Template>();
    public Template? prefQuestObjCaptureUI => entries.One<Template>();
    public Template? prefQuestDropItem => entries.One<Template>();
    public Template? prefQuestStartPoint => entries.One<Template>();
    public Template? fxQuestObjCapture => entries.One<Template>();
    public Template? fxQuestObjCapture_Current => entries.One<Template>();
    public Template? fxQuestObjCapture_End => entries.One<Template>();
    public Template? fxQuestObjAreaPoint => entries.One<Template>();
    public Template? fxQuestObjAreaPoint_End => entries.One<Template>();
    public Template? fxQuestObjAreaPointSequence => entries.One<Template>();
    public Template? fxQuestObjAreaPointSequence_End => entries.One<Template>();
    public Template? fxQuestObjAreaUseItem => entries.One<Template>();
    public Template? fxQuestObjAreaUseItem_End => entries.One<Template>();
    public Template?[] prefSpawnObjectsByType => entries.List<Template>();
    /// <summary>
    /// Both arrow lists follow the order of ArrowDirections: right, up, down, left. The blue ones
    /// serve spawn object types 1 and 2, these all others.
    /// </summary>
    public Template?[] prefYelloArrows => entries.List<Template>();
    public Template?[] prefBlueArrows => entries.List<Template>();
}
