/*
 * Works out what a skill costs in HP or MP, its cast and cooldown times, and the rectangles it
 * covers. The costs and times are plain calculations from the skill's level values and the buffs
 * passed in. For the area, GetColliderBounds clears the static colliderList, picks a shape by
 * tileType and lets the Add helpers fill the list through Frame, which turns distances across and
 * along a facing into world rectangles. The helpers only append, so they rely on that clearing
 * first.
 */
using static Orvane.ResourceSkill.TileType;

namespace Orvane;

// What a cast costs, how long it takes, and the area in which a target counts as within reach of it.
public static partial class SkillRule
{
    const float Tile = MapFile.TileSize, Half = Tile / 2;

    static readonly List<Rect> colliderList = new(100);
    static readonly List<Vector2> customCells = [];

    /// <returns>-1 for no skill.</returns>
    public static int GetConsumeHP(ResourceSkill? resSkill, int skillLevel, long maxHP, long hp) => resSkill == null
        ? -1
        : Cost(resSkill.consumeHP, resSkill.consumeHPPercentMax, resSkill.consumeHPPercentCurrent, skillLevel, maxHP, hp);

    /// <returns>-1 for no skill.</returns>
    public static int GetConsumeMP(ResourceSkill? resSkill, int skillLevel, long maxMP, long mp) => resSkill == null
        ? -1
        : Cost(resSkill.consumeMP, resSkill.consumeMPPercentMax, resSkill.consumeMPPercentCurrent, skillLevel, maxMP, mp);

    /// <summary>The seconds of the cast bar.</summary>
    /// <param name="haste">In thousandths: the caster's <see cref="Stat.SKILL_INCREASE"/>.</param>
    public static float GetCastTime(ResourceSkill skill, int skillLevel, float haste, IEnumerable<TBuff> buffs)
    {
        // A skill without a cast time leaves here, so buffs that add seconds cannot give it a cast
        // bar.
        float time = skill.castTime.Get(skillLevel);
        if (time <= 0)
            return 0;

        // Shares are summed, not compounded: haste 200 gives -0.2 and a buff of 10 percent adds
        // 0.1, so a cast of 2 seconds takes 1.8 before flat seconds are added.
        float share = -haste / 1000;
        float seconds = 0;
        foreach (var buff in skill.ContainsTag(ResourceTag.NO_ADD_CAST_FROM_BUFF) ? [] : buffs)
        {
            var data = ResourceBuff.Get(buff.id);
            share += data?.addSkillCastTimePercent.Get(buff.level) * 0.01f ?? 0;
            seconds += data?.addSkillCastTime.Get(buff.level) ?? 0;
        }
        // The inner limit applies before the flat seconds, so a share below -1 cannot eat into
        // them; the outer one catches negative flat seconds.
        return Math.Max(0, Math.Max(0, time * (1 + share)) + seconds);
    }

    /// <summary>The seconds until a skill is ready again.</summary>
    /// <param name="buffs">Those of a caster who has taken a shape: some shorten it only then.</param>
    public static float GetCoolTime(ResourceSkill skill, int skillLevel, IEnumerable<TBuff> buffs)
    {
        const ResourceTag Tag = ResourceTag.COOLTIME_BUFF_ONLY_TRANSFORM;
        float seconds = skill.coolTime.Get(skillLevel);
        if (!skill.ContainsTag(Tag))
            return seconds;

        // The tag must be on both the skill and the buff. The share is used as a fraction: 10
        // seconds with a share of 0.2 and a flat 1 come to 7.
        float flat = 0, share = 0;
        foreach (var buff in buffs)
        {
            if (ResourceBuff.Get(buff.id) is not { } data || !data.ContainsTag(Tag))
                continue;
            flat += data.decreaseCoolTimeByTrasform.Get(buff.level);
            share += data.decreaseCoolTimePercentByTrasform.Get(buff.level);
        }
        return seconds * (1 - share) - flat;
    }

    public static bool MovesCaster(ResourceSkill skill) =>
        skill.ContainsTag(ResourceTag.DASH) || skill.ContainsTag(ResourceTag.JUMP_TO_TARGET)
        || skill.ContainsTag(ResourceTag.JUMP_OVER_FORWARD) || skill.ContainsTag(ResourceTag.JUMP_TO_SKILL_POSITION);

    /// <summary>The boxes of a skill that is cast from that place. Some are mere lines.</summary>
    /// <returns>A shared list that the next call overwrites; for the main thread only.</returns>
    public static List<Rect> GetColliderBounds(ResourceSkill? resSkill, float posX, float posY, float dirX, float dirY)
    {
        colliderList.Clear();
        if (resSkill == null)
            return colliderList;

        var start = new Vector2(posX + resSkill.startShotX, posY + resSkill.startShotY);
        // Any horizontal part wins, so a diagonal snaps to left or right. Up or down counts only
        // when dirX is 0, and no direction at all means positive Y.
        var facing = dirX != 0 ? new Vector2(Math.Sign(dirX), 0) : new Vector2(0, dirY < 0 ? -1 : 1);
        var upright = new Frame(start, Vector2.UnitY);
        switch (resSkill.tileType)
        {
            case CROSS:
                AddCross(upright, Tile * resSkill.tileAmount + Half, resSkill.includeCasterPosition);
                break;
            case LONG:
                // A lane one tile wide that starts at the edge of the caster's tile. Here
                // offsetShotX shifts its near end and offsetShotY its far end, both along the
                // facing.
                new Frame(start, facing)
                    .Add(-Half, resSkill.offsetShotX + Half, Half, Tile * resSkill.tileAmount + resSkill.offsetShotY + Half);
                break;
            case PYRAMID:
                // Each row is two tiles wider than the last: a tileAmount of 2 gives rows 1 and 3
                // tiles wide, the first right in front of the start.
                for (float side = Half; side < Tile * resSkill.tileAmount; side += Tile)
                    new Frame(start, facing).Add(-side, side + Tile, side, side + Tile);
                break;
            case RHOMBUS:
                AddRhombus(upright, resSkill.tileAmount, resSkill.includeCasterPosition);
                break;
            case FIELD:
                AddField(
                    new Frame(start, facing), Tile * resSkill.tileX + Half, Tile * resSkill.tileY + Half,
                    resSkill.includeCasterPosition);
                break;
            case CUSTOM:
                customCells.Clear();
                SkillTiles.GetCells(resSkill, null, customCells);
                // The direction as given, not the snapped facing, places the middle of each cell;
                // the box around it stays upright and one tile in size.
                foreach (var cell in customCells)
                    new Frame(new Frame(start, new(dirX, dirY)).At(cell.X, cell.Y), Vector2.UnitY).Add(-Half, -Half, Half, Half);
                break;
        }
        return colliderList;
    }

    /// <summary>
    /// A skill with none of the three parts is free, while one with any part costs at least 1. Each
    /// percentage is cut to a whole number by itself: a flat 5 plus 10 percent of 255 is 5 + 25 =
    /// 30.
    /// </summary>
    static int Cost(
        ConditionValue<int> flat, ConditionValue<float> ofMaximum, ConditionValue<float> ofPresent, int level,
        long max, long now) =>
        flat.Has() || ofMaximum.Has() || ofPresent.Has()
            ? Math.Max(1, flat.Get(level) + (int)(ofMaximum.Get(level) * max / 100) + (int)(ofPresent.Get(level) * now / 100))
            : 0;

    /// <summary>
    /// With the caster, two bars cross in the middle. Without, four arms begin half a tile out,
    /// which leaves the caster's own tile uncovered.
    /// </summary>
    static void AddCross(Frame frame, float arm, bool withCaster)
    {
        if (withCaster)
        {
            frame.Add(-Half, -arm, Half, arm);
            frame.Add(-arm, -Half, arm, Half);
            return;
        }
        frame.Add(-Half, Half, Half, arm);
        frame.Add(-Half, -arm, Half, -Half);
        frame.Add(Half, -Half, arm, Half);
        frame.Add(-arm, -Half, -Half, Half);
    }

    /// <summary>
    /// Each ring is four strips laid like a pinwheel, so they do not overlap. With two rings, the
    /// strips one tile out are 3 tiles long and those two tiles out are 2 long.
    /// </summary>
    static void AddRhombus(Frame frame, int rings, bool withCaster)
    {
        if (withCaster)
            frame.Add(-Half, -Half, Half, Half);
        for (int ring = 0; ring < rings; ring++)
        {
            float near = Tile * ring + Half, far = near + Tile, length = Tile * (rings - ring) + Half;
            frame.Add(-Half, near, length, far);
            frame.Add(near, -length, far, Half);
            frame.Add(-length, -far, Half, -near);
            frame.Add(-far, -Half, -near, length);
        }
    }

    static void AddField(Frame frame, float across, float along, bool withCaster)
    {
        if (withCaster)
        {
            frame.Add(-across, -along, across, along);
            return;
        }
        // One rectangle repeated in quarter turns about the start, which is why across and along
        // trade places in every second call.
        frame.Add(0, Half, across, along);
        frame.Add(Half, 0, along, -across);
        frame.Add(0, -Half, -across, -along);
        frame.Add(-Half, 0, -along, across);
    }

    /// <summary>Measures across and along a facing.</summary>
    readonly record struct Frame(Vector2 Origin, Vector2 Facing)
    {
        /// <summary>
        /// Swapping the facing's components gives the across axis: facing (0, 1) it points to
        /// positive X, and facing (1, 0) to positive Y.
        /// </summary>
        public Vector2 At(float across, float along) => Origin + Facing * along + new Vector2(Facing.Y, Facing.X) * across;

        /// <summary>
        /// The corners come in no fixed order, since a facing can flip signs and callers such as
        /// AddField pass negative far ends.
        /// </summary>
        public void Add(float across1, float along1, float across2, float along2) =>
            colliderList.Add(Rect.FromCorners(At(across1, along1), At(across2, along2)));
    }
}
