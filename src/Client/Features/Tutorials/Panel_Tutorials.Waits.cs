using System.Collections;
using static Orvane.QuestPatternType;

namespace Orvane;

// The steps that wait for the player. What they wait for may be so already, and then the script goes on at once.
public sealed partial class Panel_Tutorials
{
    const float MoveCheckInterval = 0.1f;

    long _checkMoveUnitID = CoroutineManager.None;

    static bool IsBagShown => Bag?.isOpen == true;

    static int? SkillTab => Shell.GetPopup<Popup_Skills>()?.tab.CurrentIndex;

    static bool IsWait(QuestPatternType type) => type is >= WAIT_ITEM_USED and < UNKNOWN;

    static bool IsOpen<T>() where T : UIPopup => Shell.GetPopup<T>() != null;

    /// <returns>Whether there is nothing to wait for.</returns>
    bool BeginWait(QuestPattern step)
    {
        if (step.type != WAIT_MOVE_UNIT)
            return IsAlreadyDone(step);
        StopMoveCheck();
        if (MyPlayerUnit.Get() is { } me)
            _checkMoveUnitID = CoroutineManager.StartGetID(CoCheckMoveUnit(step, me.gs_position));
        return false;
    }

    static bool IsAlreadyDone(QuestPattern step) => step.type switch
    {
        WAIT_ITEM_IN_BAG => HoldsItem(step.id),
        WAIT_ITEM_PANEL => IsBagShown == TutorialWaits.IsShown(step),
        WAIT_ITEM_PANEL_TAB => IsBagShown && Bag!.tabCategory!.CurrentIndex + 1 == step.tabIndex,
        WAIT_SHOW_NPC_SAY_POPUP_SELECTION => ElementOf<Popup_NPCSay>("panelSelections")?.ActiveInTree == true,
        WAIT_QUEST_COMPLETED => Player?.GetTQuestByDataID(step.id)?.state >= QuestState.COMPLETED,
        WAIT_MAIN_MENU => Scene_Game.Get()?.panelMainMenu.IsActive == true,
        WAIT_SKILLS_POPUP => IsOpen<Popup_Skills>(),
        WAIT_SKILLS_POPUP_SKILL_TAB => SkillTab + 1 == step.tabIndex,
        WAIT_SKILLS_POPUP_ITEM_TAB => SkillTab == Popup_Skills.ItemTab,
        WAIT_SKILLS_POPUP_PET_TAB => SkillTab == Popup_Skills.PetTab,
        WAIT_SKILLS_POPUP_REGISTER => Shell.GetPopup<Popup_Skills>()?.IsChoosingSlot == true,
        WAIT_UPGRADE_SKILL_POPUP => IsOpen<Popup_UpgradeSkill>(),
        WAIT_SHOW_BAG_ITEM_TOOLTIP_POPUP => Panel_ToolTip.Get()?.IsActive() == true,
        WAIT_SHOW_ADVANCE_POPUP => IsOpen<Popup_Advance>(),
        WAIT_SHOW_CRAFT_POPUP => IsOpen<Popup_Craft>(),
        WAIT_SHOW_PET_POPUP => IsOpen<Popup_Pet>(),
        WAIT_SHOW_POPUP_ITEM_EXCHANGE => IsOpen<Popup_ItemExchange>(),
        WAIT_TRAVEL_POPUP => IsOpen<Popup_Travel>(),
        WAIT_PARTY_MATCHING_POPUP => IsOpen<Popup_PartyMatching>(),
        WAIT_ACHIEVEMENTS_POPUP => IsOpen<Popup_Achievements>(),
        WAIT_ACHIEVEMENTS_POPUP_TAB => TabIn<Popup_Achievements>("tabCategory") + 1 == step.tabIndex,
        WAIT_OPEN_PANEL_PARTY_QUICKJOIN =>
            Scene_Game.FindPanel<Panel_Party>()?.Object.Find("toggle_quickJoin")?.Get<Toggle>()?.On == true,
        _ => false,
    };

    static int? TabIn<T>(string strip) where T : UIPopup => ElementOf<T>(strip)?.Get<UITabManager>()?.CurrentIndex;

    static bool HoldsItem(int dataID) =>
        Player?.GetBagItems(ItemIDs.GAME_BAG).Any(item => item != null && item.data_id == dataID) == true;

    /// <summary>Goes on with the script if this is what its step waits for.</summary>
    void ContinueAfter(GameEvent e)
    {
        if ((asked ?? currentPattern) is not { } step || !IsWait(step.type))
            return;
        bool hasCome = step.type == WAIT_ITEM_IN_BAG
            ? e.type == GameEventType.MY_UI_BAG_UPDATED && HoldsItem(step.id)
            : TutorialWaits.IsMet(step, e);
        if (hasCome)
            Finish(step);
    }

    /// <summary>The player has done what the step waits for, perhaps while the words that ask for it are still up.</summary>
    void Finish(QuestPattern step)
    {
        if (asked == step)
        {
            HideLabel();
            DoPattern();
        }
        if (currentPattern != step)
            return;
        StopMoveCheck();
        DoPattern();
    }

    /// <summary>The wait that comes right after the current step, but for what points at its place.</summary>
    QuestPattern? NextWait() => _patterns?.Skip(_curIndex)
        .FirstOrDefault(static step => step.type is not (EMPHASIS_TOUCH or CLEAR_EMPHASIS_TOUCH)) is { } next && IsWait(next.type)
        ? next : null;

    // The check has ended with the unit that was in the field before.
    [OnEvent(GameEventType.FIELD_JOINED)]
    void CheckMoveAgain()
    {
        if ((asked ?? currentPattern) is { type: WAIT_MOVE_UNIT } step)
            BeginWait(step);
    }

    void StopMoveCheck() => _checkMoveUnitID = CoroutineManager.Stop(_checkMoveUnitID);

    /// <summary>Waits until the player has gone as far as the step asks, along both axes.</summary>
    IEnumerator CoCheckMoveUnit(QuestPattern step, Vector2 start)
    {
        while (MyPlayerUnit.Get() is { } me)
        {
            var way = Vector2.Abs(me.gs_position - start);
            if (way.X >= step.posX && way.Y >= step.posY)
            {
                _checkMoveUnitID = CoroutineManager.None;
                Finish(step);
                yield break;
            }
            yield return Wait.Seconds(MoveCheckInterval);
        }
    }
}
