/*
 * Gives typed access to the shared sprites, skins, colours and templates that the content file
 * lists. Each property asks the shelf anew at each read and keeps nothing itself. The calls pass
 * no name, because the property's own name is the entry's name, so a property and its entry must
 * be renamed together. The shelf method called decides the shape: One gives a single value, List
 * an array, Map a dictionary and Maps an array of dictionaries.
 */
namespace Orvane;

// Each of these is the entry of the same name in content/builtin/GlobalData.xml, and may be empty.
public sealed partial class GlobalData
{
    /// <summary>
    /// Null when the entry is empty, so a caller needs a check before drawing it.
    /// </summary>
    public Sprite? spriteDefault => shelf.One<Sprite>();
    public Sprite? spriteUnknown => shelf.One<Sprite>();
    public Sprite? spriteJobEmpty => shelf.One<Sprite>();
    public Sprite? spriteStatDown => shelf.One<Sprite>();
    public Sprite? spriteStatUp => shelf.One<Sprite>();
    public Sprite? spriteEnemy => shelf.One<Sprite>();
    public Sprite? spriteMiniMapParty => shelf.One<Sprite>();
    public Sprite? spriteNPC => shelf.One<Sprite>();
    public Sprite? spriteNPCTalk => shelf.One<Sprite>();
    public Sprite? spriteMinimapQuestNew => shelf.One<Sprite>();
    /// <summary>
    /// The names ending in _Etc are entries of their own. Nothing here falls back from one to the
    /// other when it is empty.
    /// </summary>
    public Sprite? spriteMinimapQuestNew_Etc => shelf.One<Sprite>();
    public Sprite? spriteMinimapQuestDoing => shelf.One<Sprite>();
    public Sprite? spriteMinimapQuestCompleted => shelf.One<Sprite>();
    public Sprite? spritePanelQuestDoing => shelf.One<Sprite>();
    public Sprite? spritePanelQuestCompleted => shelf.One<Sprite>();
    public Sprite? spritePanelQuestCanStart => shelf.One<Sprite>();
    public Sprite? spritePanelQuestCanStart_Etc => shelf.One<Sprite>();
    public Sprite? spritePortal => shelf.One<Sprite>();
    public Sprite? spriteCashCurrency => shelf.One<Sprite>();
    public Sprite? spriteDashIcon => shelf.One<Sprite>();
    public Sprite? spritePlusIcon => shelf.One<Sprite>();
    public Sprite? spriteMale => shelf.One<Sprite>();
    public Sprite? spriteFemale => shelf.One<Sprite>();
    public Sprite? spritePvpTeamRed => shelf.One<Sprite>();
    public Sprite? spritePvpTeamBlue => shelf.One<Sprite>();
    public Sprite? spriteAttackPower => shelf.One<Sprite>();
    public Sprite? spriteChatBalloon_Background => shelf.One<Sprite>();
    public Sprite? spriteChatBalloon_Tail => shelf.One<Sprite>();

    /// <summary>
    /// The place in the list is the index, so inserting an item in the content shifts all that
    /// follow. Single elements can be null.
    /// </summary>
    public Sprite?[] spritePetTypes => shelf.List<Sprite>();
    public Sprite?[] spriteQuickSlotPages => shelf.List<Sprite>();
    public Sprite?[] spriteTiers => shelf.List<Sprite>();
    public Sprite?[] spriteChatSimpleKeyboards => shelf.List<Sprite>();
    public Sprite?[] spriteNationIcons => shelf.List<Sprite>();
    public Sprite?[] spriteZodiacStatIcons => shelf.List<Sprite>();
    public Sprite?[] spriteZodiacIcons => shelf.List<Sprite>();
    public Sprite?[] spriteZodiacBattleIcons => shelf.List<Sprite>();
    /// <summary>
    /// An array like its neighbours, though its name is singular.
    /// </summary>
    public Sprite?[] spriteZodiacBattleUnitIcon => shelf.List<Sprite>();

    // Grounds are skins of the theme, so that they follow its tones and stay sharp at any size.
    public Skin?[] spriteGrades => shelf.List<Skin>();
    /// <summary>
    /// Typed as Skin although the name says sprite, so it can't be passed where a Sprite is taken.
    /// </summary>
    public Skin?[] spriteThumbBacks => shelf.List<Skin>();
    public Skin?[] spriteButtons => shelf.List<Skin>();
    public Skin?[] spriteMiniButtons => shelf.List<Skin>();
    public Skin?[] spritePopupHeaders => shelf.List<Skin>();

    /// <summary>
    /// Two different gaps are possible: a key that is absent, for which the indexer throws, and a
    /// key that is present with a null sprite. TryGetValue followed by a null check covers both.
    /// </summary>
    public Dictionary<string, Sprite?> spriteEmojis => shelf.Map<string, Sprite>();
    public Dictionary<string, Sprite?> spriteCollectionIcon => shelf.Map<string, Sprite>();
    /// <summary>
    /// From here the keys are numbers given in the content, not positions, so they may start
    /// anywhere and have gaps.
    /// </summary>
    public Dictionary<int, Sprite?> spriteJobTexts => shelf.Map<int, Sprite>();
    public Dictionary<int, Sprite?> spriteCraftingEquips => shelf.Map<int, Sprite>();
    public Dictionary<int, Sprite?> spriteEquipIcons => shelf.Map<int, Sprite>();
    public Dictionary<int, Sprite?> spriteHeaderIcons => shelf.Map<int, Sprite>();
    /// <summary>
    /// Takes two lookups: first the position in the array, then the number in that dictionary.
    /// </summary>
    public Dictionary<int, Sprite?>[] spriteJobIcons => shelf.Maps<int, Sprite>();

    /// <summary>
    /// Color is not nullable here, so a caller cannot recognise an empty entry by comparing with
    /// null.
    /// </summary>
    public Color colorBuff => shelf.One<Color>();
    public Color colorDebuff => shelf.One<Color>();
    public Color colorBtDisabled => shelf.One<Color>();
    /// <summary>
    /// Read by position, as the sprite lists are, but its elements cannot be null.
    /// </summary>
    public Color[] gradeColor => shelf.List<Color>();
    public Color[] colorAura => shelf.List<Color>();
    public Color[] colorQuests => shelf.List<Color>();
    public Color[] colorZodiacs => shelf.List<Color>();
    /// <summary>
    /// Keyed by text. The simple chat has its own table below, so a colour changed in one leaves
    /// the other as it is.
    /// </summary>
    public Dictionary<string, Color> colorChats => shelf.Map<string, Color>();
    public Dictionary<string, Color> colorSimpleChats => shelf.Map<string, Color>();

    /// <summary>
    /// A template is looked up at each read, so code that uses it repeatedly can hold the result in
    /// a local.
    /// </summary>
    public Template? fxWin => shelf.One<Template>();
    public Template? fxDraw => shelf.One<Template>();
    public Template? fxLose => shelf.One<Template>();
    public Template? fxDualLine => shelf.One<Template>();
    public Template? prefabStatue => shelf.One<Template>();
    public Template? prefabPreviewCell => shelf.One<Template>();
    public Template? prefabUnitQuestNew => shelf.One<Template>();
    public Template? prefabUnitQuestNew_Etc => shelf.One<Template>();
    public Template? prefabUnitQuestDoing => shelf.One<Template>();
    public Template? prefabUnitQuestCompleted => shelf.One<Template>();
    public Template? prefabDropItemSprite => shelf.One<Template>();
    public Template? prefQuestObjectGuide => shelf.One<Template>();
    public Template? prefQuestObjCaptureUI => shelf.One<Template>();
    public Template? prefQuestDropItem => shelf.One<Template>();
    public Template? prefQuestStartPoint => shelf.One<Template>();
    public Template? fxQuestObjCapture => shelf.One<Template>();
    /// <summary>
    /// The plain, _Current and _End forms are three separate entries, each of which can be null
    /// without the others.
    /// </summary>
    public Template? fxQuestObjCapture_Current => shelf.One<Template>();
    public Template? fxQuestObjCapture_End => shelf.One<Template>();
    public Template? fxQuestObjAreaPoint => shelf.One<Template>();
    public Template? fxQuestObjAreaPoint_End => shelf.One<Template>();
    public Template? fxQuestObjAreaPointSequence => shelf.One<Template>();
    public Template? fxQuestObjAreaPointSequence_End => shelf.One<Template>();
    public Template? fxQuestObjAreaUseItem => shelf.One<Template>();
    public Template? fxQuestObjAreaUseItem_End => shelf.One<Template>();
    public Template?[] prefSpawnObjectsByType => shelf.List<Template>();
    /// <summary>
    /// The spelling of this name is the entry's key, so correcting it here alone would lose the
    /// entry.
    /// </summary>
    public Template?[] prefYelloArrows => shelf.List<Template>();
    public Template?[] prefBlueArrows => shelf.List<Template>();
}
