/*
 * Turns skill messages, item use and taps into what a unit shows and sends. HandleUseSkill deals
 * with the plain attack first, then sets the move lock and cooldown, plays the motion and launches
 * the skill's objects. A running cast lives in castingSkillData, where an untilAt of 0 means none;
 * UpdateSkillCasting has to be called repeatedly to move its gauge and finish it. Items go through
 * StartItemCommand, which adds a state and reports the change. Taps enter at HandleClicked, which
 * either selects the unit as a target or talks to it.
 */
using System.Globalization;

namespace Orvane;

// What a unit does when it uses a skill or an item, and when the player taps it.
public partial class MovableUnit
{
    const long BasicAttackFromServer = -1000;

    /// <summary>Begins the names of gestures, in messages and in their sheets.</summary>
    internal const string ActionPrefix = "action_";

    const float SecondsBetweenTouches = 0.5f;

    public CastingSkillData castingSkillData;

    /// <summary>The skills that follow the local player's last extra skill, until its first hit sends them.</summary>
    public List<int>? sendChainSkillList;

    /// <summary>
    /// Negative infinity lets the first tap through, however early it comes.
    /// </summary>
    double _lastTouchedAt = double.NegativeInfinity;

    public virtual void HandleUseSkill(
        long fireID, long skillID, List<MovableUnit>? targets, Vector2 shotPos, Vector2 shotDir, List<int>? randomTiles,
        TCoolTime? tcoolTime, float alterCoolTime)
    {
        // The plain attack's id is a marker, so it is tested before the table is searched. An
        // unknown skill also ends here, before any lock or cooldown starts.
        if (CheckBasicAttackFromServer(skillID, shotDir) || ResourceSkill.Get(skillID) is not { } skill)
            return;

        // The later end wins: at time 100, a lock until 105 is not cut short by a skill that locks
        // for 2 seconds.
        if (skill.moveDisableTime > 0)
            _moveDisabledTimer = Math.Max(_moveDisabledTimer, ServerNow + skill.moveDisableTime);
        if (isLocalPlayer)
        {
            if (tcoolTime != null)
                MyPlayerUnitManager.StartSkillCooling(skillID, tcoolTime);
            else
                MyPlayerUnitManager.StartSkillCooling(skillID, alterCoolTime);
            Shell.DispatchEvent(GameEventType.USE_PLAYER_SKILL, skillID);
        }

        SetIdleStateBreak();
        PlaySkillAnimation(skill);
        // A utility skill has its cooldown and motion by now, but rolls no chain and launches
        // nothing.
        if (skill.skillType == ResourceSkill.SkillType.UTILITY)
            return;
        // Rolled before the launch, so that the list is ready when the first hit sends it.
        if (isLocalPlayer)
            RollChainSkills(skill);
        LaunchSkill(fireID, skill, targets, shotPos, shotDir, randomTiles);
    }

    /// <summary>Plays the plain attack, if that is what the id means.</summary>
    public bool CheckBasicAttackFromServer(long skillID, Vector2 shotDir)
    {
        if (skillID != BasicAttackFromServer)
            return false;
        foreach (var part in _partsAnimator)
            UpdateAnimatorParams(part);
        StartMotion(UnitKeys.Attack, 1);
        gs_direction = shotDir.ToDir4();
        // The lunge takes the direction set just above, so the order matters.
        if (_useSpriteAnimator)
            gs_s.Lunge(gs_direction);
        return true;
    }

    public void PlaySkillAnimation(ResourceSkill skill)
    {
        // A named motion wins over a numbered action. A negative setAction means none, while 0 is
        // a real action.
        if (skill.spellMotion != "")
            StartMotion(skill.spellMotion, 1);
        else if (skill.setAction >= 0)
            StartMotion(UnitKeys.Action, skill.setAction);
    }

    /// <param name="actionID">"action_" and one of <see cref="ActionType"/>. It may come from another player.</param>
    public void PlayActionAnimation(string actionID, bool useSound)
    {
        var number = actionID.StartsWith(ActionPrefix, StringComparison.Ordinal) ? actionID.AsSpan(ActionPrefix.Length) : [];
        // NumberStyles.None takes digits only: "action_5" gives 5, while "action_-1", "action_ 5"
        // and a name without the prefix are dropped before any sound or motion.
        if (!int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int action))
            return;

        if (useSound)
            Shell.PlaySE(actionID, Object);
        foreach (var part in _partsAnimator)
        {
            // Otherwise it would be the move of a skill.
            part.animator.Set(UnitKeys.PreventAnyState, false);
            part.animator.Set(UnitKeys.Action, action);
        }
    }

    /// <summary>Ends an idle pose, and the still picture that stands in for an idle player.</summary>
    public void SetIdleStateBreak()
    {
        _idleTimer = -1;
        SetActiveUnitSkin(true);
    }

    public void UseItem(long id)
    {
        // A second use during a cast is ignored; Applyitem has no such test.
        if (!HasState(UnitState.CASTING))
            StartItemCommand(UnitState.CASTING, Command.CASTING, id);
    }

    public void Applyitem(long id) => StartItemCommand(UnitState.APPLYING, Command.APPLYING, id);

    public virtual bool IsSkillCasting() => castingSkillData.untilAt != 0 && castingSkillData.untilAt > ServerNow;

    /// <summary>
    /// A cast without a skill record matches no id, so casts of other units give false here.
    /// </summary>
    public virtual bool IsSkillCasting(long dataID) => IsSkillCasting() && castingSkillData.skill?.Data?.id == dataID;

    /// <summary>Shows how far the cast is, and ends it when its time has come.</summary>
    public void UpdateSkillCasting(Action<CastingSkillData>? onCompleted)
    {
        var cast = castingSkillData;
        if (cast.untilAt == 0)
        {
            // The call that ends a cast still draws the gauge; the next one hides it here.
            HideCooltimeGauge();
            return;
        }

        // A cast of 4 seconds begun at 10 shows 0.25 at 11. A cast without a length shows full,
        // which also avoids dividing by zero.
        ShowCooltimeGauge(cast.time > 0 ? (float)Math.Clamp((ServerNow - cast.startedAt) / cast.time, 0, 1) : 1);
        if (ServerNow < cast.untilAt)
            return;
        // Cleared before the callback, which gets the copy, so a new cast begun inside it is not
        // wiped.
        castingSkillData = default;
        onCompleted?.Invoke(cast);
    }

    public virtual void HandleClicked()
    {
        if (_tunit == null)
            return;

        // Units that are not persons become the manual target, and automatic walking stops first.
        // Persons are talked to, at most once in each half second.
        if (!IsPersonInSight)
        {
            if (Scene_Game.IsAutoOn)
                MyPlayerUnitManager.StopMoveTo();
            MyPlayerUnitManager.SetManualTarget(this);
        }
        else if (Time.Now - _lastTouchedAt >= SecondsBetweenTouches)
        {
            _lastTouchedAt = Time.Now;
            Talk();
        }
    }

    void RollChainSkills(ResourceSkill skill)
    {
        // Goes on only for the player's current extra skill, once learned. Otherwise the list
        // stays as it was.
        if (skill.extraMaxLevel <= 0 || MyPlayer.Get() is not { } player || player.GetExtraSkillID() != skill.id
            || player.GetTSkillByDataID(skill.id) is not { } learned)
        {
            return;
        }

        // Each chained skill is rolled on its own. Next(100) gives 0 to 99, so 30 percent passes
        // on 0 to 29, 0 never passes and 100 always does. The result may be empty.
        sendChainSkillList =
        [
            .. from chained in skill.extraChainSkills.GetValues(learned.extra_level)
               where ResourceSkill.Get(chained.id) is { aimType: not ResourceSkill.AimType.NONE }
               where Object.Stage.Random.Next(100) < chained.percent
               select chained.id,
        ];
    }

    void LaunchSkill(
        long fireID, ResourceSkill skill, List<MovableUnit>? targets, Vector2 shotPos, Vector2 shotDir, List<int>? randomTiles)
    {
        var pools = SkillBaseManager.Get();
        int sign = _tunit?.zodiacSign ?? 0;
        // Without targets there is a single shot, at the point given by the caller.
        if (targets is null or [])
        {
            Shoot(shotPos);
            return;
        }

        foreach (var target in targets)
        {
            // A skill without a tile type is bound to each target. Others fire one shot per target
            // at half its body height: a target at y 100 and 40 tall is aimed at y 120. shotPos is
            // not used then.
            if (skill.tileType == ResourceSkill.TileType.NONE)
                pools.GetTargetSkillObject(sign, skill).Initialize(fireID, this, skill, target);
            else
                Shoot(target.gs_position + new Vector2(0, target.BodySize.Y / 2));
        }

        void Shoot(Vector2 point) =>
            pools.GetShotSkillObject(sign, skill).Initialize(fireID, this, skill, null, point, shotDir, randomTiles);
    }

    void StartMotion(AnimatorKey key, int value)
    {
        foreach (var part in _partsAnimator)
        {
            // Parts need not share the same parameters; one that lacks this key keeps its present
            // motion.
            if (!part.animator.HasParameter(key))
                continue;
            // Gestures use the same Action key with this flag false, so the flag is what tells a
            // skill's move from a gesture.
            part.animator.Set(UnitKeys.PreventAnyState, true);
            part.animator.Set(key, value);
        }
    }

    void StartItemCommand(int state, int command, long itemID)
    {
        // An unknown item leaves the state untouched.
        if (ResourceManager.Get().GetItemByID(itemID) == null)
            return;
        // Read before AddState, because the change carries both the old and the new state.
        int before = __state;
        AddState(state);
        HandleStateChanged(new(before, __state, command, [itemID]) { sendMove = true });
    }

    void Talk()
    {
        if (Panel_SideMenu.Get()?.IsWaitSkipMainTutorial() == true)
            return;

        var navigation = NavigationManager.Get();
        // The followed quest is noted before StopAll ends the navigation.
        if (navigation.GetTargetQuest() is { } followed)
            MyPlayer.Get()?.quest.SetTempNavigationTargetQuest(followed.data_id);
        navigation.StopAll(verbose: false, clearPathOption: true);
        MyPlayerUnit.Get()?.FaceTo(gs_position);
        // By now navigation has stopped and the player has turned, even if the talk is refused.
        if (_scene?.IsActivePanelNPCSayQuest() == true)
        {
            Shell.ShowRefusal("Center_AlreadySayNPC".L());
            return;
        }

        // Only a clickable unit with a start script is reported to the server. The pattern also
        // fails when there is no record.
        if (gs_resUnit is { startScript.Length: > 0, canClick: true })
        {
            MyPlayerUnitManager.SetLastTouchedUnitID(gs_id);
            WorldClient.Get().SendPacket(new UnitTouched { targetID = gs_id, click = true });
        }

        if (gs_resUnit?.placementID is { Length: > 0 } placement)
            PlatformManager.Get().ShowPlacement(placement);
    }

    /// <summary>The gestures that a figure knows.</summary>
    public static class ActionType
    {
        /// <summary>
        /// These numbers follow "action_" in messages and go to the animator unchanged, so
        /// renumbering one would play another gesture.
        /// </summary>
        public const int Dance = 1, Eat = 2, Pickup = 3, Kiss = 4, Smile = 5, SoWhat = 6, Sulk = 7, Surprise = 8, Tease = 9;
        public const int Wink = 10, Angry = 11, Boring = 12, Cry = 13, Embarrassed = 14, Sleep = 15, Victory = 16;
        public const int Folder = 17, Spell = 18;
    }
}
