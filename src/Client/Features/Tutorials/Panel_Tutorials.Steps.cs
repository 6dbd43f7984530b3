/*
 * Carries out one script step at a time and tells the script runner how to go on. Perform answers
 * with Then: go on to the next step, wait for something to resume the script, or enter the step's
 * children. Steps that only change something go through Act and never hold the script up. The
 * saved mode of automatic play and the tutorial whose reward is due outlive the step that set
 * them: cleaning up uses the first, reconnecting and the reward event use the second.
 */
using static Orvane.GameEventType;
using static Orvane.QuestPatternType;

namespace Orvane;

// What each kind of step does. Those that act on other screens are in .Screens, those that wait in .Waits.
public sealed partial class Panel_Tutorials
{
    const int CraftRunning = 1, CraftDone = 100;

    /// <summary>The mode of automatic play before the script switched it off.</summary>
    int _currentAutoType;

    /// <summary>It has been played to its end, and its reward is still to come: the connection may be lost just then.</summary>
    ResourceQuest? dueTutorial;

    static MyPlayer? Player => MyPlayer.Get();

    Then Perform(QuestPattern step)
    {
        // Waits are told apart by their range in the enum, so they must be caught before the
        // switch. BeginWait gives true when the goal is already met, and then the script doesn't
        // stop.
        if (IsWait(step.type))
            return BeginWait(step) ? Then.Next : Then.Wait;
        switch (step.type)
        {
            // Text steps are meant for talks. A tutorial shows nothing for them.
            case TEXT:
                return Then.Wait;
            case LABEL:
                ShowLabel(step);
                return Then.Wait;
            case DELAY:
                return WaitFor(step.time);
            case CHECK_COUNT:
                return CountTo(ValueGrammar.ParseOr(step.param1, 0));
            case COMPLETE_TUTORIAL:
                Complete();
                return Then.Wait;
            case SCROLL_PANEL_ITEMS:
                return ScrollBagTo(step.id, step.speed) ? Then.Wait : Then.Next;
            case POPUP_TUTORIAL:
                return Then.Children;
        }

        // Holds is also false for steps that have no condition. A conditional step that fails
        // therefore goes on to Act as well, and ends in its default case.
        if (Holds(step))
            return Then.Children;
        Act(step);
        return Then.Next;
    }

    void Act(QuestPattern step)
    {
        switch (step.type)
        {
            case STOP_AUTO:
                StopAuto();
                break;
            case BLOCK_TOUCH:
                forcedBlocker.SetActive(step.booleanParam);
                break;
            case BLOCK_UNIT_MOVE:
                _blockUnitMove = step.booleanParam;
                break;
            case PREV_BUTTON_SET:
                _backSkip = step.booleanParam;
                break;
            case LOCK_BAG:
                _canOpenBag = !step.booleanParam;
                break;
            // Ending the tutorial through TUTORIAL_END releases the lock too, even if the script
            // never reaches its stop step.
            case START_FIXED_SCREEN or STOP_FIXED_SCREEN:
                GameSettings.Get().SetLockOrientation(step.type == START_FIXED_SCREEN);
                break;
            case SHOW_SKIPGUIDEBUTTON:
                PlaceWords();
                objSkipGuide.SetActive(IsTrue(step.param1));
                break;
            case SET_TUTORIAL_TOOLTIP:
                Panel_ToolTip.Get()?.SetDepth(step.booleanParam ? Constants.TOOLTIP_DEPTH_TUTORIAL : Constants.TOOLTIP_DEPTH_COMMON);
                break;
            case IMAGE:
                ShowImage(step);
                break;
            // Pictures and prefabs are kept under the id of the step that showed them, so the
            // removing step must carry the same id.
            case REMOVE_IMAGE:
                Remove(_images, step.id);
                break;
            case PREFAB:
                ShowPrefab(step);
                break;
            case REMOVE_PREFAB:
                Remove(_prefabs, step.id);
                break;
            case EMPHASIS_TOUCH:
                StartEmphasis(step);
                break;
            case CLEAR_EMPHASIS_TOUCH:
                ClearEmphasis();
                break;
            case SET_POTION_SLOT:
                SetPotionSlot(step.id, isFirst: step.level == 0);
                break;
            case RESISTER_PET:
                // The call toggles, so a pet that is registered already must be left alone, or the
                // step would take it out again.
                if (Player?.GetMyPet(step.resourceID) is { } pet && !Player.IsRegisteredPet(pet.PetID))
                    Player.pet.ToggleRegisterPet(pet, null);
                break;
            default:
                ActOnScreen(step);
                break;
        }
    }

    /// <summary>
    /// Missing or unreadable text counts as false, and so does "1": only the word "true", in any
    /// case, is true.
    /// </summary>
    static bool IsTrue(string? text) => bool.TryParse(text, out bool isTrue) && isTrue;

    /// <summary>Whether a conditional step's children have their turn. No other kind of step has any.</summary>
    static bool Holds(QuestPattern step) => step.type switch
    {
        CHECK_SELECTED_SKILL_LEVEL => step.level >= SelectedSkillLevel(),
        CHECK_QUEST_TAB_OPEN => FoldSummary(IsTrue(step.param1)),
        CHECK_CAN_START_QUEST => Player?.GetTQuestByDataID(step.id) is null or { state: <= QuestState.NOT_STARTED },
        CHECK_HAS_ITEM => Player.CountHeld(step.id) > 0,
        CHECK_DOING_CRAFT => Player?.gs_craftSlots.ElementAtOrDefault(step.level) is { } slot && Matches(slot, step),
        CHECK_EQUIP_WEAPON => Matches(Player?.GetEquippedItemLowest(ResourceItemType.WEAPON), step),
        _ => false,
    };

    /// <summary>
    /// Gives 0 without an open skill book, from the pet tab onwards, or for a skill the player
    /// lacks. A step with level 3 thus holds at skill levels 0 to 3, but not at 4.
    /// </summary>
    static int SelectedSkillLevel() => Shell.GetPopup<Popup_Skills>() is { tab.CurrentIndex: < Popup_Skills.PetTab } book
        ? Player?.GetTSkillByDataID(book.gs_skillDataID)?.level ?? 0
        : 0;

    static bool Matches(TCraftSlot slot, QuestPattern step)
    {
        // A slot still marked as running stops counting as such once its time is up.
        bool isRunning = slot.state == CraftRunning
            && GameTimeUtility.SpanFromNowMilliseconds(slot.until_at, noNegative: true) > TimeSpan.Zero;
        // With doing 0, booleanParam demands state 100; without it, any slot that isn't running
        // will do.
        bool mustBeDone = step.doing == 0 && step.booleanParam;
        return isRunning == (step.doing == 1) && (!mustBeDone || slot.state == CraftDone);
    }

    /// <summary>
    /// A negative level or locked leaves that check out. With no weapon both comparisons fail, so a
    /// step that wants none matches only if both are negative.
    /// </summary>
    static bool Matches(TItem? weapon, QuestPattern step) => weapon != null == step.booleanParam
        && (step.level < 0 || weapon?.level >= step.level)
        && (step.locked < 0 || weapon?.locked == (step.locked == 1));

    /// <summary>
    /// Both slots are sent together, so the one not meant gets its present potion again.
    /// </summary>
    static void SetPotionSlot(int itemID, bool isFirst)
    {
        if (Player is not { } player)
            return;
        player.SetPotionSlot(isFirst ? itemID : player.potion_1, isFirst ? player.potion_2 : itemID);
        Shell.DispatchEvent(MY_POTIONSLOTS_UPDATED);
        Panel_Dpad_Buttons.Get()?.Refresh();
    }

    void StopAuto()
    {
        if (MyPlayerUnit.Get() is { IsAutoMoving: true } me)
            me.StopMoveTo();
        // Must be read before automatic play is stopped, since RestoreAutoMode goes by it.
        _currentAutoType = Scene_Game.AutoEnabled;
        Scene_Game.StopAuto();
        NavigationManager.Get().EndQuestNavigation(checkAct: false, verbose: true, forcedKeepAuto: false);
    }

    void RestoreAutoMode()
    {
        // Taken and reset first, so a second clean-up finds nothing left to restore.
        int mode = _currentAutoType;
        _currentAutoType = AutoMode.MANUAL;
        if (mode > AutoMode.MANUAL)
            Scene_Game.SetAuto(mode, verbose: true, oneself: false);
    }

    /// <summary>The player is back, and the server has forgotten which tutorials were running.</summary>
    public void StartAgain()
    {
        if (Player!.GetTQuestByDataID(dueTutorial?.id ?? 0)?.state == QuestState.GOT_REWARD)
            dueTutorial = null;
        // After Complete the running and the due tutorial can be the same one; Distinct keeps it
        // from being started twice.
        foreach (var tutorial in new[] { _doingTutorial ? currentTutorial : null, dueTutorial }.Distinct())
        {
            if (tutorial != null)
                Player.quest.SendSetQuestStart(tutorial.id);
        }
    }

    /// <summary>A reward that is due already comes only once, however often it is asked for.</summary>
    public void AskForReward()
    {
        if (dueTutorial is not { } tutorial)
            return;
        WorldClient.Get().SendPacket(new CompleteTutorialQuest { questID = (int)tutorial.id });
        // Sent without an id, the event would end whichever tutorial is current, so it goes out
        // only if that is the due one.
        if (currentTutorial == tutorial)
            Shell.DispatchEvent(TUTORIAL_END);
    }

    void Complete()
    {
        if (currentTutorial == null)
            return;
        // Noted before the connection is checked, so that the reward can still be asked for later
        // if the player is offline now.
        dueTutorial = currentTutorial;

        // The reward comes from the server, so the guide waits until it is back.
        if (WorldClient.Get().Connected)
            AskForReward();
    }
}
