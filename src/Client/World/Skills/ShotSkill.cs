/*
 * Runs an area cast as one timed routine: warning, effect, a window in which the nodes can hit,
 * then the wait for sound and animation. Touches reach HandleTouched, which accepts each unit once
 * per cast and lets the base class show and report the hit. If the sender is the player's own
 * unit, an accepted hit may also send the waiting chain skills.
 */
using System.Collections;
using static Orvane.Formats.ResourceTag;

namespace Orvane;

/// <summary>A cast that covers ground: a warning, then the effect on its tiles, and a while in which it hits.</summary>
public sealed class ShotSkill : SkillBase
{
    readonly List<long> _targetIDs = [];

    bool HasPattern => resSkill.tileType != ResourceSkill.TileType.NONE;

    /// <summary>Builds the effect objects ahead of a cast.</summary>
    public void InitializeResource(ResourceSkill resSkill, bool isExtraSkill, Zodiac.Type zodiacType)
    {
        this.resSkill = resSkill;
        SetSkillDataID(resSkill.id);
        // The sign comes as an argument because Sign reads it from the sender, which is not set
        // before a first cast. Parked afterwards, the objects can be taken by a later cast that
        // asks for the same template and collider flag.
        ShowEffect(isExtraSkill ? resSkill.GetExtraSkillEffect(zodiacType) : resSkill.GetSkillEffect(zodiacType));
        ParkObjects();
    }

    public override bool HandleTouched(MovableUnit? target)
    {
        if (!CanHit(target) || _targetIDs.Contains(target.gs_id))
            return false;

        _targetIDs.Add(target.gs_id);
        Land(target);
        if (_sender is MyPlayerUnit me)
        {
            me.AddShotTarget(target);
            SendChainSkills(me, target);
        }

        return true;
    }

    protected override IEnumerator CoInitialize(MovableUnit? target)
    {
        _targetIDs.Clear();
        Place(target, _position);
        PlayCastEffect();
        var effect = ChooseEffect();
        if (HasPattern && resSkill.warningDuration > 0)
        {
            ShowWarning();
            yield return Wait.Seconds(resSkill.warningDuration);
            // The warning must be parked before the effect is laid out, or its nodes would be
            // switched on and its animation counted with the effect's.
            ParkObjects();
            yield return Wait.Seconds(resSkill.warningDelay);
        }

        ShowEffect(effect);
        float soundLength = PlayCastSound();
        yield return Wait.Seconds(resSkill.collisionStart);
        EnableNodes(true);
        // A start of 0.2 and an end of 0.5 leave the nodes on for 0.3 seconds.
        yield return Wait.Seconds(resSkill.collisionEnd - resSkill.collisionStart);
        EnableNodes(false);
        SkillHandler.HandleBeginSkill(this, target, 0);
        if (IsActive)
            yield return Wait.Seconds(Math.Max(soundLength, AnimationLength));
        // Stays last, as it stops this very routine.
        EndSkillObject();
    }

    void ShowWarning()
    {
        var pose = PoseBy(LOOKAT_WARNING, LOOKAT_WARNING_MIRROR_X);
        if (resSkill.ContainsTag(LARGE_ONE_WARNING))
            CreateLargeObject(resSkill.warning, new(resSkill.largeWarningOffsetX, resSkill.largeWarningOffsetY), pose);
        else
            CreateSkillObject(resSkill.warning, createCollider: false, pose);
    }

    void ShowEffect(Template? effect)
    {
        var pose = PoseBy(LOOKAT, LOOKAT_MIRROR_X);
        if (!HasPattern)
        {
            // No collider is added here, so only nodes that the template itself carries can hit.
            CreateLargeObject(effect, Vector2.Zero, pose);
        }
        else if (resSkill.ContainsTag(LARGE_ONE_EFFECT))
        {
            CreateLargeObject(effect, new(resSkill.largeEffectOffsetX, resSkill.largeEffectOffsetY), pose);
            // The large object is only the picture; these empty tile objects do the hitting.
            CreateSkillObject(null, createCollider: true);
        }
        else
        {
            CreateSkillObject(effect, createCollider: true, pose);
        }
    }

    void SendChainSkills(MyPlayerUnit me, MovableUnit target)
    {
        // Returning here leaves the list in place for a later hit that meets the conditions.
        if (me.sendChainSkillList is not { } chain || MyPlayer.Get() is not { } player
            || resSkill.extraMaxLevel < 1 || resSkill.id != player.GetExtraSkillID())
        {
            return;
        }

        // Emptied before sending, so that the next target hit does not send the chain again.
        me.sendChainSkillList = null;
        foreach (int id in chain)
            me.SendSkill(new CastingSkillData { skill = player.GetSkillByDataID(id), targetUnit = target });
    }
}
