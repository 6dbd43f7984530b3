/*
 * Switches the marks in the icon's corners and writes its words. Set, Mark and Write let a mark
 * show only while the icon's options contain it, and they ask at the moment of the call, so the
 * options have to be set first. The setters return the icon, so that calls can be chained.
 */
using System.Globalization;
using static Orvane.Thumb.FlagOption;

namespace Orvane;

// The marks and the words in the icon's corners.
public sealed partial class Thumb
{
    /// <summary>
    /// Kept so that SetTrade and SetTradeImg work in either order: a look chosen while the mark is
    /// hidden is applied by the next SetTrade.
    /// </summary>
    bool isTradeOpen;

    public IThumbView SetPetSpawn(bool isSpawned) => Set(PETSPAWN, isSpawned);

    public IThumbView SetLock(bool isOn) => Set(LOCK, isOn);

    public IThumbView SetEquip(bool isOn) => Set(EQUIP, isOn);

    public IThumbView SetNew(bool isOn) => Set(NEW, isOn);

    public IThumbView SetTimeLimited(bool isOn) => Set(TIME_LIMITED, isOn);

    public IThumbView SetSealed(bool isSealed) => Set(SEALED, isSealed);

    // These two go by another mark's option: screens count on it.
    public IThumbView SetNoUse(bool isOn) => Set(NO_USE, isOn, allowedBy: EQUIP);

    public IThumbView SetChecked(bool isChecked) => Set(CHECKED, isChecked, allowedBy: TEXT_VALUE);

    public IThumbView SetTrade(bool isOn) => Set(TRADE, isOn).SetTradeImg(isTradeOpen);

    public IThumbView SetTradeImg(bool isOn)
    {
        isTradeOpen = isOn;
        marks.Shown(TRADE)?.Get<Panel>()!.Skin = Skin.Parse(isOn ? "mark-trade" : "mark-bound");
        return this;
    }

    public IThumbView SetUseOnlyQuest(bool isOnlyQuest)
    {
        // The other marks give way only if this one really shows. Passing false does not bring
        // them back, and a later SetEquip(true) would show its mark again.
        if (Mark(USE_ONLY_QUEST, isOnlyQuest) != null)
            marks.Hide(EQUIP | PETSPAWN | CHECKED);
        return this;
    }

    /// <summary>
    /// Input follows interactable alone, even if isOn is false or the options hold the shade back.
    /// </summary>
    public IThumbView SetDisable(bool isOn, bool interactable = true) => Set(DISABLE, isOn).TakeInput(interactable);

    public IThumbView ShowComparePower(Power power)
    {
        if (marks.Set(COMPARE_POWER, power != Power.NONE) is not { } arrow)
            return this;
        arrow.Get<Image>()!.Icon = Symbol.Parse(power == Power.UPPER ? "better" : "worse");
        arrow.Get<Panel>()!.Skin = Skin.Parse(power == Power.UPPER ? "mark-better" : "mark-worse");
        return this;
    }

    public IThumbView SetText(bool isOn, string text, Color? color = null) => Write(TEXT_INFO, isOn, text, color);

    public IThumbView SetTextValue(bool isOn, string value, Color? color = null) => Write(TEXT_VALUE, isOn, value, color);

    /// <summary>The number without its own sign; with a plus if <paramref name="sign"/> is above 0.</summary>
    public IThumbView SetTextValue(bool isOn, int sign, int number, Color? color = null)
    {
        // Twelve places are enough: the longest result is a plus and the ten digits of 2147483648.
        // The cast to long lets Math.Abs take int.MinValue, which would overflow as an int.
        Span<char> digits = stackalloc char[12];
        Math.Abs((long)number).TryFormat(digits, out int length, sign >= 1 ? "+0" : "0", CultureInfo.InvariantCulture);
        return Write(TEXT_VALUE, isOn, digits[..length], color);
    }

    /// <summary>
    /// Zero is written as "0"; a negative count hides the text. Count, level and remaining uses
    /// share one mark, so the last call wins.
    /// </summary>
    public IThumbView SetItemCount(int count) => SetTextValue(count >= 0, 0, count);

    public IThumbView SetItemLevel(int level, bool hasUpgradeDurability) =>
        SetTextValue(level > 0, 1, level, hasUpgradeDurability ? Color.White : Color.Red);

    public IThumbView SetSkillRemainCount(bool isOn, int remainCount, int maxCount) =>
        SetTextValue(isOn, Shared.GetStringSkillCount(remainCount, maxCount));

    public IThumbView SetUserLevel(bool isOn, string text, Color? color = null) =>
        Write(TEXT_LEVEL, isOn, isOn ? "PlayerLevel_F".L(text) : "", color);

    /// <returns>The mark, if it shows now.</returns>
    SceneObject? Mark(FlagOption mark, bool isOn) => marks.Set(mark, isOn && ContainsFlagOption(mark));

    /// <summary>
    /// The option in allowedBy replaces the mark's own, it is not asked in addition.
    /// </summary>
    Thumb Set(FlagOption mark, bool isOn, FlagOption? allowedBy = null)
    {
        marks.Set(mark, isOn && ContainsFlagOption(allowedBy ?? mark));
        return this;
    }

    Thumb Write(FlagOption mark, bool isOn, ReadOnlySpan<char> text, Color? color)
    {
        if (Mark(mark, isOn)?.Get<Label>() is { } label)
        {
            label.SetText(text);
            label.Ink = (color ?? Color.White).ToInk();
        }
        return this;
    }
}
