/*
 * Decides which lines of text stand over a unit and how they look. RefreshAllNames is the usual
 * way in: it checks whether names may show at all, then runs the refresh methods, which read the
 * unit's record, the player's settings and the room, and write through the small setters. Speech
 * suppresses the lines by way of IsSpeaking, so the speech flags must be up to date before a
 * refresh. Team colours are put on after the name's own ink and so depend on the order of the
 * calls.
 */
using static Orvane.Constants;

namespace Orvane;

// The title, the clan and the name, and the team's mark beside it.
public partial class UnitUI
{
    /// <summary>Far more than any real name has.</summary>
    const int LongestName = 40;

    public enum NameType { UNIT_NAME, CLAN_NAME, TITLE_NAME }

    static readonly Ink Plain = "light", Fallen = "fallen", Party = "party";
    static readonly Color GameMaster = Utility.ColorHex(0xFF9800), QuestEnemy = Utility.ColorHex(0xFFEB04);
    static readonly Color BlueName = Utility.ColorHex(0x3B9AFF), RedName = Utility.ColorHex(0xFF3700);

    /// <summary>How far the name tag reaches beyond the name, before its item's inset.</summary>
    static readonly Vector2 TagReach = new(15, 2);

    readonly Label txtName = null!, txtTitleName = null!, txtClanName = null!;
    readonly Image spritePvpTeam = null!, imgNameTag = null!, imgNameTagCenter = null!;

    /// <summary>Holds the name with its tag and its mark.</summary>
    readonly SceneObject nameLine = null!;

    static GameSettingsWithPlayer Settings => GameSettingsWithPlayer.Get();

    /// <summary>
    /// Player and pet names, titles and clans are left out while a screenshot is taken; the names
    /// of NPCs and enemies are not.
    /// </summary>
    static bool IsPosing => Scene_Game.Get()?.IsTakingScreenshot == true;

    static TUnit? MyRecord => MyPlayerUnitManager.GetTUnit();

    /// <summary>What a unit says takes the place of its names.</summary>
    bool IsSpeaking => unit?.GetDoingSay(ExpressionType.ALL) == true;

    /// <summary>
    /// The widest line that is showing; hidden ones count as 0.
    /// </summary>
    float NamesWidth => Math.Max(WidthOf(nameLine), Math.Max(WidthOf(txtClanName.Object), WidthOf(txtTitleName.Object)));

    public void RefreshAllNames()
    {
        if (unit?.gs_tunit is not { } record || !MayShowNames(unit, record))
        {
            HideAllName();
            return;
        }

        // Has to run before RefreshTeamUI, which recolours the name; the other way round the ink
        // chosen here would replace the team's colour.
        RefreshUnitName();
        if (record.type == UnitType.PLAYER)
        {
            RefreshTitleName();
            RefreshClanName();
            RefreshNameTag();
            RefreshTeamUI();
        }
        else
        {
            // Only players have a title, a clan or a team mark, and the display may still hold
            // those of a player.
            SetTitleNameActive(false);
            SetClanNameActive(false);
            SetSpritePvpTeamActive(false);
        }
    }

    public void HideAllName()
    {
        SetClanNameActive(false);
        SetTitleNameActive(false);
        // Switches nameLine off, and with it the name tag and the team mark.
        SetNameActive(false);
    }

    public void RefreshUnitName()
    {
        if (unit?.gs_tunit is not { } record)
            return;

        // The switch binds tighter than the operator before it, so speech hides the line for all
        // types. Types not listed get no name.
        bool hasLine = !IsSpeaking && record.type switch
        {
            UnitType.PLAYER => Settings.showName && !IsPosing,
            UnitType.PET => Settings.showPetName && !IsPosing,
            var type => type is UnitType.NPC or UnitType.QUEST_NPC or UnitType.ENEMY,
        };
        SetName(hasLine ? NameOf(unit, record) : "");
        // The line can be active with an empty text, as NameOf gives nothing for an enemy that is
        // not selected, for example.
        SetNameActive(hasLine);
        SetNameFontSize(NameType.UNIT_NAME, record.type == UnitType.PET ? DEFAULT_PET_NAME_FONT_SIZE : DEFAULT_USER_NAME_FONT_SIZE);
        // The first match counts: a dead game master is shown as Fallen, and a living one keeps
        // the game master's colour even in the player's party.
        txtName.Ink = record switch
        {
            { dead: true } => Fallen,
            { type: UnitType.ENEMY or UnitType.PET } => Plain,
            _ when record.IsGameMaster(GMSetting.COMMUNITY_MASK) => GameMaster,
            _ => IsInMyParty(unit) ? Party : Plain,
        };
    }

    public void RefreshTitleName()
    {
        if (unit?.gs_tunit is not { } record)
            return;
        bool hasLine = Settings.showTitleName && !IsSpeaking && !IsPosing;
        // The title is looked up only when it may show. An unknown id gives null, which empties
        // and hides the line.
        var title = hasLine ? ResourceManager.Get().GetAchievementByID(record.titleID) : null;
        // The achievement's own title text is preferred; its general name stands in when that is
        // missing or empty.
        SetTitleName(title?.titleName is { Length: > 0 } text ? text : title?.name ?? "");
        SetTitleNameActive(title != null);
    }

    public void RefreshClanName()
    {
        if (unit?.gs_tunit is not { } record)
            return;
        // Unlike the title, an empty clan name is checked here, so that no empty line is left
        // standing.
        bool hasLine = Settings.showClanName && !IsSpeaking && !IsPosing && record.clanName != "";
        SetClanName(hasLine ? Utility.GetColorName(record.clanName.Head(LongestName), record.clanNameColor) : "");
        SetClanNameActive(hasLine);
    }

    public void RefreshNameTag()
    {
        if (unit?.gs_tunit is not { } record)
            return;
        // The item is looked up again only when the id differs from the one kept on the unit. A
        // null item always differs.
        if (unit.ResNameTag?.id != record.nameTagID)
            unit.ResNameTag = ResourceManager.Get().GetItemByID(record.nameTagID);

        // An item of another type is treated as no tag at all, and the sprites below become null.
        var tag = unit.ResNameTag is { type: ResourceItemType.NAMETAG } item ? item : null;
        // Even an inset of zero lets the tag reach 15 beyond the name at the sides and 2 above and
        // below, because TagReach is subtracted from it.
        SetImgNameTagInset(tag?.nameTagInset ?? Vector4.Zero);
        SetImgNameTagSprite(tag?.nameTagSprite?.Get());
        // Asks the sprite that was just set, so the order of these lines matters. Without a sprite
        // the image is switched off.
        SetImgNameTagActive(imgNameTag.Sprite != null);
        SetImgNameTagCenterSprite(tag?.nameTagSprite2?.Get());
        SetImgNameTagCenterActive(imgNameTagCenter.Sprite != null);
    }

    public void RefreshTeamUI()
    {
        Sprite? mark = null;
        if (Room.Get() is { } room && unit?.gs_tunit is { } record && MyRecord is { } mine)
        {
            var shared = GlobalData.Get();
            bool isBlue = record.teamTag == TeamTag.BLUE;
            if (Room.Mode.IsArena(room.mode) && IsInTeam(record))
            {
                // In an arena the colour follows the team itself, not whether it is the player's
                // own. The mark also needs a party: a blue unit with partyID 0 gets a blue name
                // and no mark.
                SetNameColor(isBlue ? BlueName : RedName);
                mark = record.partyID <= 0 ? null : isBlue ? shared.spritePvpTeamBlue : shared.spritePvpTeamRed;
            }
            else if (Room.Mode.IsBattleMode(room.mode))
            {
                // Here the colour is relative to the player: the other team is red, the own team
                // blue, and party members keep the ink from RefreshUnitName.
                if (record.teamTag != mine.teamTag)
                    SetNameColor(RedName);
                else if (!IsInMyParty(unit))
                    SetNameColor(BlueName);
                // The icons are ordered red, then blue.
                mark = IsInTeam(record) ? shared.spriteZodiacBattleIcons.GetSafe(isBlue ? 1 : 0) : null;
            }
        }

        SetSpritePvpTeam(mark);
        // Outside such rooms mark is still null, so a mark left from before is taken away.
        SetSpritePvpTeamActive(mark != null);
    }

    public void SetName(string text) => txtName.Text = text;

    public void SetClanName(string text) => txtClanName.Text = text;

    /// <returns>Whether the title has changed.</returns>
    public bool SetTitleName(string text)
    {
        bool changes = txtTitleName.Text != text;
        txtTitleName.Text = text;
        return changes;
    }

    public void SetNameActive(bool active) => nameLine.SetActive(active);

    public void SetTitleNameActive(bool active) => txtTitleName.SetActive(active);

    /// <summary>
    /// Display classes derived from this one can handle the clan's line in their own way;
    /// HideAllName and RefreshClanName both come through here.
    /// </summary>
    public virtual void SetClanNameActive(bool active) => txtClanName.SetActive(active);

    public void SetNameColor(Color color) => txtName.Color = color;

    public void SetTitleNameColor(Color color) => txtTitleName.Color = color;

    public void SetClanNameColor(Color color) => txtClanName.Color = color;

    public void SetNameFontSize(NameType type, float size)
    {
        var line = type switch
        {
            NameType.UNIT_NAME => txtName,
            NameType.CLAN_NAME => txtClanName,
            NameType.TITLE_NAME => txtTitleName,
            _ => null,
        };
        // Sets the size only when it differs, and an unknown type changes nothing.
        if (line != null && line.FontSize != size)
            line.FontSize = size;
    }

    public void SetSpritePvpTeam(Sprite? mark) => spritePvpTeam.Sprite = mark;

    public void SetSpritePvpTeamActive(bool active) => spritePvpTeam.SetActive(active);

    /// <param name="inset">Left, top, right, bottom.</param>
    public void SetImgNameTagInset(Vector4 inset) => imgNameTag.Object.Box.Margin =
        new Edges(inset.Y - TagReach.Y, inset.Z - TagReach.X, inset.W - TagReach.Y, inset.X - TagReach.X);

    public void SetImgNameTagSprite(Sprite? frame) => imgNameTag.Sprite = frame;

    public bool GetImgNameTagActive() => imgNameTag.Object.ActiveSelf;

    public void SetImgNameTagActive(bool active) => imgNameTag.SetActive(active);

    public void SetImgNameTagCenterSprite(Sprite? ornament) => imgNameTagCenter.Sprite = ornament;

    public bool GetImgNameTagCenterActive() => imgNameTagCenter.Object.ActiveSelf;

    public void SetImgNameTagCenterActive(bool active) => imgNameTagCenter.SetActive(active);

    static bool IsInTeam(TUnit record) => record.teamTag is TeamTag.RED or TeamTag.BLUE;

    // The player's party is asked: the names are redrawn when that changes, which may be before the own unit's record does.
    static bool IsInMyParty(MovableUnit unit) => MyPlayer.Get()?.gs_tparty is { } party
        && (unit.isLocalPlayer || (party.id > 0 && party.id == unit.gs_tunit?.partyID));

    static bool IsInRaid() => Room.Get() is { } room && Room.Mode.IsRaid(room.mode);

    static bool IsQuestEnemy(TUnit record) => MyPlayer.Get()?.quest.questEnemies.Contains(record.dataID) == true;

    /// <summary>
    /// Three things must hold: the photo option allows names, a player has a real id, and the unit
    /// is in the photo. An NPC in a raid is let through without the last.
    /// </summary>
    static bool MayShowNames(MovableUnit unit, TUnit record) =>
        Popup_PhotoOption.GetModeValue(Popup_PhotoOption.MODE.NAME)
        && (record.type != UnitType.PLAYER || record.playerID > 0)
        && (unit.IsInPhoto || (record.type == UnitType.NPC && IsInRaid()));

    static string NameOf(MovableUnit unit, TUnit record)
    {
        // A unit without a name of its own takes that of its resource, or none if it has no
        // resource.
        string written = record.name != "" ? record.name.Head(LongestName) : unit.gs_resUnit?.name ?? "";
        // For the cases that put the name out directly or behind the prefix; GetColorName is given
        // the unescaped text.
        string name = RichText.Escape(written);
        // The order decides. The dead lose their names unless they are players, quest enemies are
        // named even when not selected, and other enemies only as the selected target.
        return record.type switch
        {
            not UnitType.PLAYER when record.dead => "",
            UnitType.ENEMY when IsQuestEnemy(record) => Utility.GetColorName(written, QuestEnemy.ToUInt()),
            UnitType.ENEMY => MyPlayerUnitManager.GetSelectTarget() == unit ? name : "",
            UnitType.NPC when IsInRaid() => "",
            UnitType.QUEST_NPC when !unit.gs_visible => "",
            not UnitType.PET when record.IsGameMaster(GMSetting.COMMUNITY_MASK) => "GM_Prefix".L(name),
            _ => name,
        };
    }

    /// <summary>
    /// Empties the texts as well as hiding them, so that nothing of this unit remains for the next.
    /// </summary>
    void ClearNames()
    {
        HideAllName();
        SetName("");
        SetTitleName("");
        SetClanName("");
        SetSpritePvpTeamActive(false);
        SetImgNameTagActive(false);
        SetImgNameTagCenterActive(false);
    }

    /// <summary>
    /// A hidden line keeps its size, so it has to be left out explicitly.
    /// </summary>
    static float WidthOf(SceneObject line) => line.ActiveSelf ? line.Rect.Size.X : 0;
}
