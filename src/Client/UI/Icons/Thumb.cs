/*
 * Holds the icon's state and what screens set directly: allowed parts, ground, border, selection,
 * greyness and input. Flag decides which parts may show, and marks holds those that do. Whether
 * the icon is empty is read from the picture's object, and both IsEnable and the border depend on
 * it. The button, the selection and the drag object are built on first need, so icons that are
 * only looked at do without them. Setters return the icon, so calls can be chained.
 */
namespace Orvane;

/// <summary>
/// The square icon of an item, skill, buff, unit or job, with its marks. <see cref="IThumbView"/> lists what it can do.
/// </summary>
public sealed partial class Thumb : Component, IThumbView
{
    /// <summary>
    /// An icon 120 points wide therefore has a view scale of 1.5.
    /// </summary>
    static readonly Vector2 Size_Base = new(80);
    static readonly Skin Rings = Skin.Parse("cell-rings"), StillRings = Skin.Parse("cell-rings-still");

    readonly Panel imgBackground = null!;
    readonly Panel imgBorder = null!;
    readonly Image imgThumb = null!;
    readonly ThumbMarks marks = null!;
    readonly Template clickTarget = null!;
    readonly Template selection = null!;
    BackType _backType;
    Button? btClick;
    SceneObject? imgSelect;
    DragObject? _drag;
    Action<bool>? _callBack;

    public IThumbView View => this;

    public FlagType Flag { get; private set; } = FlagType.BASIC;

    public CanvasGroup CGroup => field ??= Object.GetOrAdd<CanvasGroup>();

    public float Alpha => CGroup.Opacity;

    public Sprite? IconSprite => imgThumb.Sprite;

    public Vector2 IconSize => imgThumb.Rect.Size;

    /// <summary>
    /// Goes by the object and not by the sprite, so a thing whose picture is missing or still
    /// loading does not count as empty.
    /// </summary>
    public bool IsEmpty => !imgThumb.Object.ActiveSelf;

    /// <summary>A thing can be used unless it is cooling down, and an empty slot unless it is disabled.</summary>
    public bool IsEnable => !marks.Shows(IsEmpty ? FlagOption.DISABLE : CoolShade);

    static GlobalData Shared => GlobalData.Get();

    /// <summary>
    /// The first tag that matches decides, so the order counts for an item with several. Nothing is
    /// applied here; the result is meant for SetBackground.
    /// </summary>
    public static BackType GetBackTypeByData(ResourceItem? data) =>
        data == null ? BackType.SLOT_BG
        : data.ContainsTag(ResourceTag.ITEM_RED_BIRD) ? BackType.SLOT_GUARDIAN01
        : data.ContainsTag(ResourceTag.ITEM_WHITE_TIGER) ? BackType.SLOT_GUARDIAN02
        : data.ContainsTag(ResourceTag.ITEM_BLUE_DRAGON) ? BackType.SLOT_GUARDIAN03
        : data.ContainsTag(ResourceTag.ITEM_BLACK_TURTLE) ? BackType.SLOT_GUARDIAN04
        : BackType.SLOT_BG;

    /// <summary>For effects that are played over an icon, which are made for one of 80 points.</summary>
    public Vector2 GetViewScale() => Rect.Size / Size_Base;

    public UIRect GetRectTransform() => Rect;

    /// <summary>
    /// Asks for all the bits of opt, where ThumbMarks.Shows is content with any. With
    /// REWARD_SIMPLE, BACK is contained, but BACK | LOCK is not.
    /// </summary>
    public bool ContainsFlagOption(FlagOption opt) => ((FlagOption)Flag & opt) == opt;

    public new IThumbView SetActive(bool isOn)
    {
        Object.SetActive(isOn);
        return this;
    }

    /// <summary>Takes away the marks that are no longer allowed. Those that now are come with the next refresh.</summary>
    public IThumbView SetFlag(FlagType flag)
    {
        if (flag == Flag)
            return this;
        Flag = flag;
        imgBackground.SetActive(ContainsFlagOption(FlagOption.BACK));
        // An empty slot has no border, so a new flag must not bring one up; SetGrade shows it with
        // the next thing.
        imgBorder.SetActive(ContainsFlagOption(FlagOption.BORDER) && !IsEmpty);
        // These two stay whatever the flag says. CoolShade is allowed along with COOL_WAITING.
        var allowed = (FlagOption)flag | FlagOption.CHECKED | FlagOption.TIME_LIMITED;
        marks.Hide(~(ContainsFlagOption(FlagOption.COOL_WAITING) ? allowed | CoolShade : allowed));
        return this;
    }

    public IThumbView SetBackground(BackType type)
    {
        _backType = type;
        return ShowBackground(type).SetSelect(false);
    }

    public IThumbView SetSelect(bool isOn)
    {
        if (isOn)
            imgSelect ??= selection.Create(imgBackground.Object);
        imgSelect?.SetActive(isOn);
        return this;
    }

    public IThumbView SetGrade(int grade)
    {
        imgBorder.SetActive(ContainsFlagOption(FlagOption.BORDER));
        imgBorder.Skin = Shared.GetSpriteGrade(grade);
        return this;
    }

    public IThumbView SetGray(float value)
    {
        // Only a value between 0 and 1, such as 0.4, needs a material of its own, and each such
        // call makes a new one.
        imgThumb.Material = value <= 0 ? null : value >= 1 ? Material.Grey : new Material { Greyscale = value };
        return this;
    }

    public IThumbView SetAlpha(float value)
    {
        CGroup.Opacity = value;
        return this;
    }

    public IThumbView SetOnClick(Action<bool>? callback, bool pressnullcolor = false)
    {
        _callBack = callback;
        // An icon that can be dragged goes on taking input when its callback is removed. Without
        // either, a button that was built is hidden.
        bool takesInput = callback != null || _drag != null;
        if (takesInput)
            ClickTarget().SetButtonSprite(pressnullcolor ? StillRings : Rings);
        btClick?.SetActive(takesInput);
        return TakeInput(takesInput);
    }

    public DragObject Drag()
    {
        if (_drag == null)
        {
            _drag = ClickTarget().Object.Add(new DragObject { imgIcon = imgThumb });
            // The drag object sits on the button's object, which an earlier SetOnClick(null) may
            // have hidden.
            _drag.SetActive(true);
            TakeInput(true);
        }
        return _drag;
    }

    /// <summary>
    /// A click also reaches the callback when the thing cannot be used; the argument tells it so,
    /// and it decides what to do.
    /// </summary>
    public void OnButtonClick() => _callBack?.Invoke(IsEnable);

    Button ClickTarget() => btClick ??= clickTarget.Create<Button>(Object);

    Thumb TakeInput(bool takes)
    {
        // Switched together, so that an icon without input lets the pointer through to what lies
        // behind it.
        CGroup.Interactable = CGroup.BlocksPointer = takes;
        return this;
    }

    Thumb ShowBackground(BackType type)
    {
        imgBackground.Skin = Shared.GetThumbBack((int)type);
        return this;
    }
}
