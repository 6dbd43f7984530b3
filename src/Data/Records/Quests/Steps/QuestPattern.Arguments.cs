/*
 * Turns an XML element into a script step by trying several readers in turn. Read first looks the
 * name up among the steps without arguments, then asks ReadShown, ReadWithArguments and
 * ReadContainer, each of which returns null for a name it does not know. ReadByPartOfName comes
 * last and always returns a step, if need be an UNKNOWN one. Containers call ReadSteps, which
 * calls Read again for each child and drops the UNKNOWN results, so nesting can go to any depth.
 * Exact names therefore win over partial matches.
 */
using static Orvane.QuestPatternType;

namespace Orvane;

// Reading the arguments of each kind of step.
public sealed partial class QuestPattern
{
    /// <summary>Reads one step; a name that is not in the vocabulary leaves it <see cref="UNKNOWN"/>.</summary>
    public static QuestPattern Read(TXMLElement e) =>
        PlainSteps.TryGetValue(e.name, out var kind)
            ? new() { type = kind }
            : ReadShown(e) ?? ReadWithArguments(e) ?? ReadContainer(e) ?? ReadByPartOfName(e);

    /// <summary>Steps that put something on the screen.</summary>
    static QuestPattern? ReadShown(TXMLElement e) => e.name switch
    {
        "Text" => ReadText(e),
        "Label" => new()
        {
            type = LABEL, text = ReadLine(e), posY = e.GetAttributeInt("PosY"), param1 = e.GetAttributeText("Keys"),
        },
        "Image" => new QuestPattern
        {
            type = IMAGE,
            id = e.GetAttributeInt("ID"),
            sprite = new(e.GetAttributeText("Sprite")),
            parent = e.GetAttributeText("Parent"),
        }.WithRectangle(e, 0),
        "Prefab" => new QuestPattern
        {
            type = PREFAB,
            id = e.GetAttributeInt("ID"),
            prefab = new(e.GetAttributeText("Prefab")),
            parent = e.GetAttributeText("Parent"),
            resourceID = e.GetAttributeLong("UnitID"),
            unitTag = ReadUnitTag(e),
        }.WithPosition(e),
        "EmphasisTouch" or "Emphasis" => new QuestPattern
        {
            type = EMPHASIS_TOUCH,
            showTouch = e.name == "EmphasisTouch",
            useTouchLock = e.GetAttributeBoolean("TouchLockPanel", true),
            unitTag = ReadUnitTag(e),
            anchor = ReadAnchor(e),
            id = e.GetAttributeInt("ID"),
            parent = e.GetAttributeText("Parent"),
        }.WithRectangle(e, -1),
        "UntouchableArea" => new QuestPattern { type = UNTOUCHABLE_AREA, anchor = ReadAnchor(e) }.WithRectangle(e, 0),
        _ => null,
    };

    /// <summary>
    /// Steps share a few general fields, so the same field carries different attributes: level
    /// takes Count for AddItem, Slot for SetPotion and ID for SetItem. Whoever runs a step must go
    /// by its type before reading a field.
    /// </summary>
    static QuestPattern? ReadWithArguments(TXMLElement e)
    {
        // Names match exactly and by letter case. Fallbacks differ between arms on purpose of the
        // data they fill: a missing ID gives -1 for WaitItemUsed but 0 for WaitItemInBag, and
        // WaitItemPanel falls back to the text "true", not to a boolean.
        return e.name switch
        {
            "RemoveImage" => ByID(REMOVE_IMAGE),
            "RemovePrefab" => ByID(REMOVE_PREFAB),
            "EndSkipReward" => ByID(END_SKIP_REWARD),
            "WaitQuestCompleted" => ByID(WAIT_QUEST_COMPLETED),
            "WaitQuestStart" => ByID(WAIT_QUEST_START),
            "WaitItemInBag" => ByID(WAIT_ITEM_IN_BAG),
            "WaitItemUsed" => ByID(WAIT_ITEM_USED, -1),
            "PrevButtonSet" => Switch(PREV_BUTTON_SET, "Skip"),
            "LockBag" => Switch(LOCK_BAG, "Lock"),
            "BlockRoomMove" => Switch(BLOCK_ROOM_MOVE),
            "BlockTouch" => Switch(BLOCK_TOUCH),
            "BlockUnitMove" => Switch(BLOCK_UNIT_MOVE),
            "SetTutorialTooltip" => Switch(SET_TUTORIAL_TOOLTIP),
            "WaitMapObjectTouched" => Named(WAIT_MAP_OBJECT_TOUCHED),
            "HidePopup" => Named(HIDE_POPUP),
            "HidePanel" => Named(HIDE_PANEL),
            "WaitItemPanel" => Named(WAIT_ITEM_PANEL, "Param1", "true"),
            "ShowSkipGuideButton" => Named(SHOW_SKIPGUIDEBUTTON, "Param1"),
            "CheckCount" => Named(CHECK_COUNT, "Count"),
            "ActiveScroll" => new()
            {
                type = ACTIVE_SCROLL,
                booleanParam = IsOn("Active"),
                param1 = Text("Target", ""),
                param2 = Text("Key", ""),
            },
            "AddItem" => new() { type = ADD_ITEM, id = Int("ID"), level = Int("Count", 1) },
            "StartSkipReward" => new() { type = START_SKIP_REWARD, id = Int("ID"), level = Int("Count", 1) },
            "SetItem" => new() { type = SET_ITEM, param1 = Text("Popup"), param2 = Text("ItemType"), level = Int("ID") },
            "SetTab" => new() { type = SET_TAB, param1 = Text("Popup"), param2 = Text("Param1", "MAIN"), level = Int("Value") },
            "SetPotion" => new() { type = SET_POTION_SLOT, level = Int("Slot"), id = Int("ID") },
            "ResisterPet" => new() { type = RESISTER_PET, resourceID = e.GetAttributeLong("ItemID", -1) },
            "WaitShowNpcSayPopup" =>
                new() { type = WAIT_SHOW_NPC_SAY_POPUP, resourceID = e.GetAttributeLong("Npc"), unitTag = ReadUnitTag(e) },
            "ScrollBagToItem" =>
                new() { type = SCROLL_PANEL_ITEMS, id = Int("ID", -1), speed = e.GetAttributeFloat("Speed", -1) },
            "Delay" => new() { type = DELAY, time = e.GetAttributeFloat("Time") },
            "WaitUnitMove" => new QuestPattern { type = WAIT_MOVE_UNIT }.WithPosition(e),
            "ChangeItemPanelTab" => new() { type = CHANGE_ITEM_PANEL_TAB, tabIndex = Int("TabIndex") },
            "WaitTouchCraftAddItem" => new() { type = WAIT_TOUCH_CRAFT_ADD_ITEM, level = Int("Count", 1) },
            "UIFXToTarget" => new() { type = UI_FX_TO_TARGET, param1 = Text("Name", ""), time = e.GetAttributeFloat("Time") },
            _ => null,
        };

        int Int(string key, int fallback = 0) => e.GetAttributeInt(key, fallback);
        string? Text(string key, string? fallback = null) => e.GetAttributeText(key, fallback);
        // A missing switch counts as on, so a bare BlockTouch element sets booleanParam to true;
        // turning something off needs an explicit false.
        bool IsOn(string key) => e.GetAttributeBoolean(key, true);
        QuestPattern ByID(QuestPatternType kind, int fallback = 0) => new() { type = kind, id = Int("ID", fallback) };
        QuestPattern Switch(QuestPatternType kind, string key = "Active") => new() { type = kind, booleanParam = IsOn(key) };

        // Puts one attribute into param1. Without a fallback a missing attribute leaves it null,
        // so the step still exists but has no name.
        QuestPattern Named(QuestPatternType kind, string key = "Name", string? fallback = null) =>
            new() { type = kind, param1 = Text(key, fallback) };
    }

    /// <summary>Steps that hold further steps.</summary>
    static QuestPattern? ReadContainer(TXMLElement e)
    {
        // A container whose name matches nothing here, nor any later partial match, becomes
        // UNKNOWN and is dropped by ReadSteps together with everything inside it.
        QuestPattern? step = e.name switch
        {
            "PopupTutorial" => new() { type = POPUP_TUTORIAL, param1 = e.GetAttributeText("Name") },
            "CheckSelectedSkillLevel" => new() { type = CHECK_SELECTED_SKILL_LEVEL, level = e.GetAttributeInt("Level") },
            "CheckCraftComplete" => new() { type = CHECK_CRAFT_COMPLETE },
            "CheckQuestTabOpen" => new() { type = CHECK_QUEST_TAB_OPEN, param1 = e.GetAttributeText("Open") },
            "CheckCanStartQuest" => new() { type = CHECK_CAN_START_QUEST, id = e.GetAttributeInt("QuestID") },
            "CheckHasItem" => new() { type = CHECK_HAS_ITEM, id = e.GetAttributeInt("ItemID") },
            "CheckDoungCraft" => new()
            {
                type = CHECK_DOING_CRAFT,
                level = e.GetAttributeInt("Slot"),
                doing = e.GetAttributeInt("Doing"),
                booleanParam = e.GetAttributeBoolean("Complete"),
            },
            "CheckEquipWeapon" => new()
            {
                type = CHECK_EQUIP_WEAPON,
                level = e.GetAttributeInt("Level", -1),
                booleanParam = e.GetAttributeBoolean("Equip", true),
                locked = e.GetAttributeInt("Locked", -1),
            },
            _ => null,
        };
        // Fills the list after the step is made, since children is readonly and can be extended
        // but not replaced. For an unmatched name the call is skipped along with its argument, so
        // the subtree is not read in vain.
        step?.children.AddRange(ReadSteps(e));
        return step;
    }

    /// <summary>
    /// Handles names that carry a number, which exact matching cannot list. It does not return
    /// null, which ends the chain in Read.
    /// </summary>
    static QuestPattern ReadByPartOfName(TXMLElement e)
    {
        // The first entry contained in the name wins, so if one entry's name contains another's,
        // the longer one has to come first.
        foreach (var (name, kind, marker) in NumberedSteps)
        {
            // The number is whatever follows the last marker: with a marker of "_", a name ending
            // in "_2_5" gives 5. If the marker does not occur, Split returns the whole name and
            // that is what gets parsed.
            if (e.name.Contains(name, StringComparison.Ordinal))
                return new() { type = kind, tabIndex = e.Parse<int>(e.name, e.name.Split(marker)[^1]) };
        }
        bool registersPet = e.name.Contains("WaitSelectRegisterDefaultPet", StringComparison.Ordinal);
        // UNKNOWN is the signal by which ReadSteps leaves the step out.
        return new() { type = registersPet ? WAIT_SELECT_REGISTER_DEFAULT_PET : UNKNOWN };
    }

    static QuestPattern ReadText(TXMLElement e)
    {
        QuestPattern step = new()
        {
            type = TEXT,
            speaker = e.GetAttributeText("Speaker"),
            text = ReadLine(e),
            param1 = e.GetAttributeText("Param1"),
            param2 = e.GetAttributeText("Param2"),
        };
        // Needs at least two pieces: "1203_4" gives npcID 1203 and emotion 4, further pieces are
        // ignored, and a plain "Guard" leaves both at 0. The full speaker text is kept in either
        // case.
        if (step.speaker?.Split('_') is [string npc, string expression, ..])
        {
            // A plain name may contain an underscore as well; pieces that are not numbers then
            // fall back to 0.
            step.npcID = ValueGrammar.ParseOr(npc, 0);
            step.emotion = ValueGrammar.ParseOr(expression, 0);
        }
        return step;
    }

    /// <summary>The element's own text, unless an attribute such as "Text_Korean" gives it in the player's language.</summary>
    static string ReadLine(TXMLElement e) => (e.GetAttributeLocalizedText("Text") ?? e.text).Trim();

    /// <summary>
    /// A missing or empty attribute gives UNKNOWN, while any other text is parsed without a
    /// fallback.
    /// </summary>
    static ResourceTag ReadUnitTag(TXMLElement e) =>
        e.GetAttributeText("UnitTag") is { Length: > 0 } tag ? e.Parse<ResourceTag>("UnitTag", tag) : ResourceTag.UNKNOWN;

    /// <summary>
    /// The comparison is by exact letter case, so "top" is centred just like a missing anchor.
    /// </summary>
    static int ReadAnchor(TXMLElement e) => e.GetAttributeText("Anchor") switch
    {
        "Top" => AnchorTop,
        "Bottom" => AnchorBottom,
        _ => AnchorCenter,
    };

    /// <summary>
    /// Changes this step and returns it, so that the call can follow an object initializer within a
    /// switch arm.
    /// </summary>
    QuestPattern WithPosition(TXMLElement e)
    {
        posX = e.GetAttributeInt("PosX");
        posY = e.GetAttributeInt("PosY");
        return this;
    }

    /// <summary>
    /// The caller chooses what a missing size becomes: -1 for the emphasis steps, which keeps "not
    /// given" apart from a size of 0, and 0 for images and untouchable areas.
    /// </summary>
    QuestPattern WithRectangle(TXMLElement e, int missingSize)
    {
        width = e.GetAttributeInt("Width", missingSize);
        height = e.GetAttributeInt("Height", missingSize);
        // Position has no such choice, so PosX and PosY are read the same way for steps with and
        // without a size.
        return WithPosition(e);
    }
}
