using static Orvane.ResourceSkill;

namespace Orvane;

// Choosing a target when the player has not: the dead who can be raised, attackers, the quest's monsters, else the nearest.
public sealed partial class MyPlayerUnit
{
    readonly List<MovableUnit> tempAggroTargets = new(128), tempQuestTargets = [];

    float _resetAutoTargetTimer;

    /// <summary>The last automatic choice, and how many tiles away it then was.</summary>
    (long UnitID, int? Length) _autoTargetPath;

    MovableUnit? _resurrectTarget;
    PlayerSkillData? _autoResurrectSkill;

    public void UpdateAutoTarget()
    {
        if (Room.Get() is not { } room || room.ResMap?.ContainsTag(ResourceTag.SAFETY_AREA) == true
            || IsFriendlyWith(_manualTarget, includeNPC: false) || !IsAlive)
        {
            ResetAutoTargetTimer();
        }
        else if (IsFollowing)
        {
            if (_groupAttackTarget == null && GetAttackTarget() == null && Scene_Game.IsAutoOn)
                SetAutoAttackTarget();
        }
        else if (GetAttackTarget() is not { } target)
        {
            SetAutoAttackTarget();
        }
        else if (CheckNeedToSetShotTarget(target))
        {
            SetShotTargetUnitFromAllShotTargets();
        }
        else if (_resetAutoTargetTimer < GameData.PLAYER.RESET_AUTO_TARGET_SECOND)
        {
            _resetAutoTargetTimer += Time.UnscaledDelta;
        }
        else
        {
            ResetAutoTargetTimer();
            bool hasReason = target == _manualTarget || target == _shotTarget
                || target == _counterTarget || target == _attackedMeTarget;
            if (!hasReason && !HasState(UnitState.ATTACKING))
                SetAutoAttackTarget();
        }
    }

    /// <returns>The attack target afterwards.</returns>
    public MovableUnit? SetAutoAttackTarget()
    {
        if (_scene == null)
            return null;
        if (Scene_Game.AutoEnabled == AutoMode.FULL_AUTO && GetResurrectTarget() is { } fallen)
            return SetSelectTargetUnit(fallen);

        var choice = NearerThanAutoTarget(ListAutoTargets(_scene));
        var current = GetAttackTarget();
        if (choice == null || choice == current)
            return current;

        int? length = _scene.terrain.FindPath(gs_position.WithZ(), choice.gs_position.WithZ(), null)?.Count;
        if (current?.gs_id == _autoTargetPath.UnitID && _autoTargetPath.Length < (length ?? int.MaxValue))
            return current;

        _autoTargetPath = (choice.gs_id, length);
        if (Scene_Game.IsAutoOn)
            StopMoveTo();
        SetAutoTargetUnit(choice);
        return GetAttackTarget();
    }

    /// <summary>Selects somebody whom a skill in the quick slots can raise, and reserves that skill.</summary>
    public MovableUnit? GetResurrectTarget()
    {
        if (MyPlayer.Get() is not { } player)
            return null;
        for (int position = 0; position < AutoSlotCount; position++)
        {
            if (ReadyAutoSkillAt(player, position) is not { } skill || GetResurrectTarget(skill.Data) is not { } fallen)
                continue;
            _autoResurrectSkill = skill;
            _resurrectTarget = fallen;
            return fallen;
        }
        return null;
    }

    /// <summary>Selects the first dead player for that skill, the party's before the others.</summary>
    public MovableUnit? GetResurrectTarget(ResourceSkill? resSkill)
    {
        if (resSkill?.skillType != SkillType.RESURRECT)
            return null;
        var fallen = FirstFallen(resSkill, ResourceTargetType.PARTY, MyPlayer.Get()?.gs_tparty?.players)
            ?? FirstFallen(resSkill, ResourceTargetType.FRIENDLY, Room.Get()?.troom.players);
        if (fallen != null)
            SetSelectTargetUnit(fallen);
        return fallen;
    }

    /// <summary>Passes over those whom the skill cannot raise, or the unit would wait beside an enemy for ever.</summary>
    MovableUnit? FirstFallen(ResourceSkill skill, int side, List<TPlayer>? players)
    {
        if (players == null || !skill.IsTargetable(side))
            return null;
        foreach (var player in players)
        {
            if (_scene?.GetUnitByPlayerID(player.id) is { } unit && IsMeantFor(skill, unit))
                return unit;
        }
        return null;
    }

    /// <summary>Gives up the reservation if it is this skill's.</summary>
    /// <returns>Whether somebody still waits to be raised by it.</returns>
    bool TakeResurrection(PlayerSkillData skill)
    {
        if (skill != _autoResurrectSkill)
            return false;
        bool isWanted = _resurrectTarget is { gs_tunit.dead: true };
        _autoResurrectSkill = null;
        _resurrectTarget = null;
        return isWanted;
    }

    void ResetAutoTargetTimer() => _resetAutoTargetTimer = 0;

    List<MovableUnit> ListAutoTargets(Scene_Game scene)
    {
        scene.RefreshAttackTargets();
        var all = scene.GetAttackTargets(doRefresh: false);

        tempAggroTargets.Clear();
        if (Room.Get() is { mode: not Room.Mode.QUEST_FIELD })
        {
            foreach (var unit in all)
            {
                if (unit.gs_tunit?.targetID == gs_id && IsWithin(unit, GameData.PLAYER.SQR_SEARCH_TARGET_RANGE))
                    tempAggroTargets.Add(unit);
            }
        }

        tempQuestTargets.Clear();
        if (NavigationManager.Get().GetTargetQuest() != null)
        {
            foreach (var unit in scene.GetAttackTargetsForSelectQeust(doRefresh: false))
            {
                if (IsInAutoRange(StandOf(unit)))
                    tempQuestTargets.Add(unit);
            }
        }
        return tempAggroTargets.Count > 0 ? tempAggroTargets : tempQuestTargets.Count > 0 ? tempQuestTargets : all;
    }

    /// <summary>Leaves out those beyond the range of automatic play, which the next step would only drop again.</summary>
    MovableUnit? NearerThanAutoTarget(List<MovableUnit> candidates)
    {
        if (!CanAttackTo(_autoAttackTarget))
            _autoAttackTarget = null;

        var nearest = _autoAttackTarget;
        foreach (var unit in candidates)
        {
            if ((nearest == null || CompareUnitsByDistanceFromMe(unit, nearest) < 0) && IsInAutoRange(unit.GetColliderCenter()))
                nearest = unit;
        }
        return nearest == _autoAttackTarget ? null : nearest;
    }

    bool IsInAutoRange(Vector2 point) => _scene?.PosAutoStarted is not { } start
        || GameSettingsWithPlayer.Get().autoPlayRangeValue is not (> 0 and var range)
        || Vector2.DistanceSquared(point, start) <= range;

    /// <summary>The middle of the tile that a unit stands on, however tall it is.</summary>
    static Vector2 StandOf(MovableUnit unit)
    {
        var box = unit.GetColliderBoundsByTransform();
        return new(box.Center.X, box.Y + Constants.TILE_HALF_SIZE);
    }
}
