/*
 * Turns an item, skill, buff, unit or job into a picture, a grade border and marks. The refresh
 * methods go through Begin, which clears what the last thing left behind if the kind changes, and
 * then set picture and grade; missing data leads to Empty instead. A picture that is still loading
 * is remembered in awaited, and its load may only fill the icon while that field still names it.
 * Whatever alters the picture's tint or margin has to come after the call that resets it.
 */
using static Orvane.Thumb.FlagOption;

namespace Orvane;

// What the icon shows: the kinds of things, and the picture.
public sealed partial class Thumb
{
    const int FirstShortenedCount = 100_000, JobCount = 5;
    const float NoJobSide = 22, JobSide = 50, Air = 2;

    /// <summary>What a job badge keeps of its last use, and so sets or hides itself.</summary>
    const FlagOption KeptByJobs = PARTY_MASTER | USE_ONLY_QUEST | CHECKED | TEXT_INFO | TEXT_LEVEL;

    /// <summary>
    /// Begin compares these to decide whether marks may stay. Buffs, units and jobs share Other,
    /// which is cleared at every refresh.
    /// </summary>
    enum Kind { None, Empty, Item, Skill, Other }

    Kind shownKind = Kind.Empty;
    LazyLoad<Sprite>? awaited;

    public IThumbView InitClear()
    {
        // No refresh asks for None, so the next one finds another kind and clears the marks. The
        // picture stays until then.
        shownKind = Kind.None;
        return this;
    }

    public IThumbView RefreshEmpty() => Empty(BackType.SLOT_BG);

    public IThumbView RefreshAvatarEmpty() => Empty(BackType.SLOT_CASH);

    public IThumbView RefreshItem(long dataID) => RefreshItem(ResourceManager.Get().GetItemByID(dataID));

    public IThumbView RefreshItem(ResourceItem? data)
    {
        if (data == null)
            return RefreshEmpty();
        SetImageThumbLazy(data.sprite);
        // The picture is already on its way, so withSprite is false; otherwise the null sprite
        // would replace it and cancel the wait.
        return RefreshItem_Custom(null, data.type, data.petType, withSprite: false)
            .SetGrade(data.minGrade)
            .SetUseOnlyQuest(data.ContainsTag(ResourceTag.USE_ONLY_QUEST))
            .SetTimeLimited(data.ContainsTag(ResourceTag.TIME_LIMITED));
    }

    public IThumbView RefreshItem(TItem? titem)
    {
        if (titem?.GetData() is not { } data)
            return RefreshEmpty();
        bool isPet = data.type == ResourceItemType.PET;
        // A pet's gauge follows its summoning energy, and reads full if the player does not have
        // that pet. Other items get no gauge.
        RefreshItem(data).SetLock(titem.locked).SetUpdate_Gauge(isPet ? EnergyOf(MyPlayer.Get()?.GetMyPet(titem.id)) : null);
        // A worn-out item is tinted only now, because RefreshItem sets the ink back. A load that
        // ends later leaves the ink alone.
        if (titem is { durability_max: >= 1, durability: < 1 })
            imgThumb.Ink = "myth-frame";
        return titem.level >= 1 ? SetItemLevel(titem.level, hasUpgradeDurability: false) : SetItemCount(isPet ? -1 : titem.count);
    }

    public IThumbView RefreshRewardItem(
        long dataID, int count, bool showGrade = true, FlagType flag = FlagType.REWARD_SIMPLE)
    {
        SetFlag(flag).RefreshItem(dataID);
        // The count is in hundredths of a percent here: 1250 gives "12.5%".
        if (dataID == ItemIDs.EXP_RATIO)
            return SetTextValue(true, FormattableString.Invariant($"{count / 100m:0.##}%"));
        if (!showGrade)
            SetGrade(ItemGrade.NORMAL);
        return count < FirstShortenedCount ? SetTextValue(count > 1, 0, count) : SetTextValue(true, Shortened(count));
    }

    public IThumbView RefreshItem_Custom(Sprite? sprite, ResourceItemType type, ItemPetType petType, bool withSprite = true)
    {
        // Within a run of items Begin returns false and the last grade stays, so a caller that
        // needs another one sets it afterwards.
        if (Begin(Kind.Item, keeps: TEXT_LEVEL))
            SetGrade(ItemGrade.NORMAL);
        if (withSprite)
            SetImageThumb(sprite);
        Mark(PETTYPE, type == ResourceItemType.PET)?.Get<Image>()!.Sprite = Shared.GetSpritePetType((int)petType);
        return this;
    }

    public IThumbView RefreshBuff(long dataID, int level = 0) =>
        ResourceBuff.Get(dataID) is { } buff ? Plain(buff.GetLazySprite(level), keeps: TEXT_LEVEL) : RefreshEmpty();

    /// <summary>Units are as large as in the world, and often only just fit at the size of their neighbours.</summary>
    public IThumbView RefreshUnit(ResourceUnit? data)
    {
        if (data == null)
            return RefreshEmpty();
        Plain(data.sprite, keeps: TEXT_INFO | TEXT_LEVEL);
        // Has to follow Plain, where Begin sets the margin to Air. The next thing gets its margin
        // back the same way.
        imgThumb.Object.Box.Margin = default;
        return this;
    }

    public IThumbView RefreshSkill(ResourceSkill? data, Zodiac.Type zodiacSign, int priority = 0)
    {
        if (data == null)
            return RefreshEmpty();
        Begin(Kind.Skill, keeps: TEXT_LEVEL);
        SetImageThumbLazy(data.GetSkillIcon(zodiacSign));
        return SetGrade(priority);
    }

    public IThumbView RefreshJob(int job, int jobLevel, bool isPartyMaster = false)
    {
        if (job >= JobCount)
            return RefreshEmpty();
        Begin(Kind.Other, KeptByJobs);
        SetImageThumb(Shared.GetJobIcon(job, jobLevel));
        // A negative job is let through and drawn smaller, at most 22 wide and high instead of 50.
        LimitPicture(job < 0 ? NoJobSide : JobSide);
        marks.Set(PARTY_MASTER, isPartyMaster);
        return SetGrade(jobLevel);
    }

    /// <summary>The place stays blank until the picture has loaded; of several that are asked for, the last one shows.</summary>
    public void SetImageThumbLazy(LazyLoad<Sprite>? picture, Color? color = null)
    {
        // Has to be read before SetImageThumb empties awaited. Asking again for the picture that
        // is already awaited then goes on waiting for the running load and starts no second one.
        bool isAwaited = picture != null && picture == awaited;
        SetImageThumb(picture is { isLoadingCompleted: true } ? picture.Get() : null);
        imgThumb.Ink = color is { } tint ? tint : default(Ink);
        if (picture is not { isLoadingCompleted: false })
            return;
        awaited = picture;
        // Only the drawing is off; the object stays active, so IsEmpty is false while the picture
        // loads.
        imgThumb.Enabled = false;
        if (!isAwaited)
            Load(picture);
    }

    public void SetImageThumb(Sprite? sprite)
    {
        awaited = null;
        imgThumb.Sprite = Shared.ValidateSprite(sprite);
        imgThumb.Ink = default;
        imgThumb.Enabled = true;
        imgThumb.SetActive(true);
    }

    /// <summary>
    /// Passes on the method and not its result, so that each call reads the energy of that moment.
    /// </summary>
    static Func<float> EnergyOf(MyPet? pet) => pet != null ? pet.GetSummonEnergyRatio : static () => 1;

    /// <summary>123,456 as "123.4K".</summary>
    static string Shortened(int count)
    {
        // Digits are cut off, not rounded. 12,345,678 passes the loop once, to 12,345 with unit 2,
        // and gives 12 and 3; the largest int ends at unit 3 with 2 and 1.
        int unit = 1;
        for (; count >= 1_000_000; count /= 1000)
            unit++;
        return $"UI_Number_Symbol_{unit}_F".L(count / 1000, count % 1000 / 100);
    }

    // The load is not the icon's own routine, so that it also ends well for an icon that is hidden meanwhile.
    void Load(LazyLoad<Sprite> picture) => Object.Stage.Routines.Start(picture.GetLoadRoutine(sprite =>
    {
        // The icon may be gone by now, or have moved on to another picture or to none; the late
        // one is then dropped.
        if (this.Exists() && awaited == picture)
        {
            awaited = null;
            imgThumb.Sprite = Shared.ValidateSprite(sprite);
            imgThumb.Enabled = true;
        }
    }));

    /// <returns>Whether the marks were cleared: things of one kind that follow each other keep them.</returns>
    bool Begin(Kind kind, FlagOption keeps)
    {
        if (kind == shownKind && kind != Kind.Other)
            return false;
        shownKind = kind;
        marks.Hide(~keeps);
        // Brings back the thing's own ground after an empty slot showed another, and takes the
        // selection away.
        SetBackground(_backType);
        LimitPicture(Length.Auto);
        imgThumb.Object.Box.Margin = Air;
        return true;
    }

    IThumbView Plain(LazyLoad<Sprite> picture, FlagOption keeps)
    {
        Begin(Kind.Other, keeps);
        SetImageThumbLazy(picture);
        return SetGrade(ItemGrade.NORMAL);
    }

    /// <summary>
    /// Forgets the awaited picture, so that a late load cannot fill the slot, and drops cooldown
    /// and gauge. The ground is only shown and not stored in _backType. A slot that was empty
    /// before keeps its marks, such as DISABLE, because Begin then clears nothing.
    /// </summary>
    Thumb Empty(BackType ground)
    {
        Begin(Kind.Empty, keeps: 0);
        awaited = null;
        cooling = null;
        _funcGetGaugeFillAmount = null;
        imgThumb.SetActive(false);
        imgBorder.SetActive(false);
        return ShowBackground(ground);
    }

    void LimitPicture(Length side) => imgThumb.Object.Box.MaxWidth = imgThumb.Object.Box.MaxHeight = side;
}
