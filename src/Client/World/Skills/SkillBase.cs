/*
 * Holds what skill casts share: their state, start and end, the test for a hit and the report of
 * it. Initialize fills the fields and starts the subclass's CoInitialize, which lays out the
 * effects and times them. A touch comes in through HandleTouched, where CanHit has to accept the
 * target before Land shows the hit and uses up one of the counted hits. EndSkillObject parks the
 * effects and hands the object back to SkillBaseManager, so one instance serves many casts and
 * each start must reset its state.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>One cast of a skill: it shows the effects and decides whom it hits. Pooled; do not keep a reference.</summary>
public abstract partial class SkillBase : Component
{
    protected const int EffectOrder = 9;

    /// <summary>
    /// The fire ID between casts.
    /// </summary>
    const long Idle = -1;

    protected readonly List<int> _randomTiles = [];

    protected MovableUnit _sender = null!;
    protected ResourceSkill resSkill = null!;
    protected Vector2 _position, _direction;
    /// <summary>
    /// Hits that this cast has left; Land counts it down and CanHit refuses at zero.
    /// </summary>
    protected int _applyCount;

    long _fireID = Idle;
    int _skillDataID;
    Routine? _coInit;

    protected Zodiac.Type Sign => Zodiac.FromInteger(_sender.gs_tunit?.zodiacSign ?? 0);

    /// <summary>Starts a cast at a unit.</summary>
    public void Initialize(long fireID, MovableUnit sender, ResourceSkill resSkill, MovableUnit? target) =>
        Initialize(fireID, sender, resSkill, target, Vector2.Zero, Vector2.Zero, null);

    /// <summary>Starts a cast at a point.</summary>
    public void Initialize(
        long fireID, MovableUnit sender, ResourceSkill resSkill, MovableUnit? target, Vector2 position, Vector2 direction,
        List<int>? randomTiles)
    {
        _fireID = fireID;
        _sender = sender;
        this.resSkill = resSkill;
        _applyCount = resSkill.applyCount;
        _position = position;
        _direction = direction;
        // The tiles are copied into the skill's own list, and a cast without tiles must not
        // inherit those of the one before.
        _randomTiles.Clear();
        if (randomTiles != null)
            _randomTiles.AddRange(randomTiles);
        // The fields are filled before this point because the routine reads them.
        SetActive(true);

        // It runs on the stage, so that the cast still ends when the unit that carries it is hidden.
        _coInit = Object.Stage.Routines.Start(CoInitialize(target));
    }

    public ResourceSkill GetResSkill() => resSkill;

    public MovableUnit GetSender() => _sender;

    public long GetFireID() => _fireID;

    public Vector2 GetPosition() => _position;

    public Vector2 GetDirection() => _direction;

    public int GetApplyCount() => _applyCount;

    public int SetApplyCount(int count) => _applyCount = count;

    public int GetSkillDataID() => _skillDataID;

    public void SetSkillDataID(int id) => _skillDataID = id;

    /// <returns>Whether the hit counts.</returns>
    public abstract bool HandleTouched(MovableUnit? target);

    /// <summary>
    /// Stopping the routine keeps the rest of a cast that is cut short from running on an object
    /// that is back in the pool.
    /// </summary>
    public virtual void EndSkillObject()
    {
        _fireID = Idle;
        _coInit?.Stop();
        ParkObjects();
        SkillBaseManager.Get().ReturnSkillObject(this);
    }

    protected abstract IEnumerator CoInitialize(MovableUnit? target);

    /// <summary>
    /// The routine belongs to the stage, so it would outlive this object if it were not stopped
    /// here.
    /// </summary>
    protected override void OnDestroyed() => _coInit?.Stop();

    /// <summary>Lets the skill ride on the unit that it follows, or else puts it on the point.</summary>
    protected void Place(MovableUnit? target, Vector2 point)
    {
        Object.LocalRotation = 0;
        // The sender's tag goes first. If the unit to follow is gone, the next branch is tried,
        // and the point is the last resort.
        if (resSkill.ContainsTag(ResourceTag.FOLLOW_EFFECT_SENDER) && _sender.Exists())
            _sender.CarryAtMidHeight(Object);
        else if (resSkill.ContainsTag(ResourceTag.FOLLOW_EFFECT_TARGET) && target.Exists())
            target.CarryAtMidHeight(Object);
        else
            Object.Position = point.WithZ();
    }

    protected void PlayCastEffect()
    {
        var effect = SkillBaseManager.Get()
            .PlayFXSkillHitEffect(resSkill.GetCastEffect(Sign), null, _sender.MidHeightPoint, EffectOrder);
        if (effect != null && resSkill.ContainsTag(ResourceTag.FOLLOW_CAST_EFFECT_SENDER))
            _sender.CarryAtMidHeight(effect);
    }

    /// <summary>
    /// The extra effect is taken only when this skill is the sender's extra skill; if it has none,
    /// the ordinary effect stands in.
    /// </summary>
    protected Template? ChooseEffect() =>
        (_sender.gs_tunit?.extra_skill_id == resSkill.id ? resSkill.GetExtraSkillEffect(Sign).Get() : null)
        ?? resSkill.GetSkillEffect(Sign)?.Get();

    /// <returns>Its length in seconds.</returns>
    protected float PlayCastSound()
    {
        string? sound = resSkill.GetCastSound(Sign);
        // A skill without a cast sound of its own uses that of the sender's weapon.
        if (string.IsNullOrEmpty(sound) && _sender.gs_tunit?.clothes is { } clothes)
            sound = (clothes.equip_slot?.weapon).GetAttackSound();
        return Shell.PlaySE(sound, Object);
    }

    /// <summary>
    /// The last test compares two answers: a skill for friends hits only friends, and any other
    /// hits only those who are not. A target whose record has a quest ID of 1 or more must also be
    /// visible.
    /// </summary>
    protected bool CanHit([NotNullWhen(true)] MovableUnit? target) =>
        resSkill.skillType == ResourceSkill.SkillType.ATTACK && _applyCount > 0 && !UnitRule.NotPresent(_sender)
        && target is { gs_tunit: { dead: false } record, gs_resUnit: null or { invincible: false } }
        && (record.questID < 1 || target.gs_visible)
        && UnitRule.IsFriendlyWith(target, _sender, includeNPC: true) == resSkill.IsTargetable(ResourceTargetType.FRIENDLY);

    /// <summary>Shows an accepted hit and tells the server of it, which answers with the damage.</summary>
    protected void Land(MovableUnit target)
    {
        // Call it only after CanHit, which has made sure that the target has a record; it is read
        // below without a check.
        var caster = _sender.gs_tunit!;
        SkillHandler.HandleSkillShot(this, target);
        var spark = resSkill.GetHitEffect(Sign, caster.extra_skill_id);
        // If the lookup with the caster's extra skill yields no named effect, the one for ID 0 is
        // used.
        if (spark?.GetName() == null)
            spark = resSkill.GetHitEffect(Sign, 0);
        SkillBaseManager.Get().PlayFXSkillHitEffect(spark, null, target.MidHeightPoint, EffectOrder);
        _applyCount--;

        bool isBetweenMonsters = caster.type == UnitType.ENEMY && target.gs_tunit!.type == UnitType.ENEMY;
        // A hit is reported only if the local player deals or takes it, or if both sides are
        // monsters. When another player strikes a monster, the spark is shown and the count goes
        // down, but nothing is sent.
        if (!_sender.isLocalPlayer && !target.isLocalPlayer && !isBetweenMonsters)
            return;
        if (_sender.isLocalPlayer)
            Scene_Game.Get()?.AddAttackedTarget(target);
        WorldClient.Get().SendPacket(new UnitAttacked
        {
            fire_id = _fireID,
            senderID = caster.id,
            skillDataID = resSkill.id,
            targetID = target.gs_id,
            posX = Object.Position.X,
            posY = Object.Position.Y,
        });
    }
}
