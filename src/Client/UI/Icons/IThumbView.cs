using static Orvane.Thumb;

namespace Orvane;

/// <summary>
/// What can be done to an icon, in a chain: options first, then the thing, then its marks.
/// <c>thumb.SetFlag(FlagType.TOOL_TIP).RefreshItem(item).SetEquip(worn)</c>. A mark shows only if the options allow it.
/// </summary>
public interface IThumbView
{
    DragObject Drag();
    bool ContainsFlagOption(FlagOption opt);
    UIRect GetRectTransform();
    IThumbView SetActive(bool isOn);
    IThumbView SetFlag(FlagType flag);

    /// <summary>
    /// An item that follows an item, or a skill a skill, keeps the marks. After this the next one starts without.
    /// </summary>
    IThumbView InitClear();

    // The thing. One without a record leaves the slot empty.
    IThumbView RefreshEmpty();
    IThumbView RefreshAvatarEmpty();
    IThumbView RefreshItem(TItem? titem);
    IThumbView RefreshItem(long dataID);
    IThumbView RefreshItem(ResourceItem? data);
    IThumbView RefreshRewardItem(
        long dataID, int count, bool showGrade = true, Thumb.FlagType flag = Thumb.FlagType.REWARD_SIMPLE);
    IThumbView RefreshItem_Custom(Sprite? sprite, ResourceItemType type, ItemPetType petType, bool withSprite = true);
    IThumbView RefreshBuff(long dataID, int level = 0);
    IThumbView RefreshSkill(ResourceSkill? data, Zodiac.Type zodiacSign, int priority = 0);
    IThumbView RefreshUnit(ResourceUnit? data);
    IThumbView RefreshJob(int job, int jobLevel, bool isPartyMaster = false);

    // Its ground and its light.
    IThumbView SetBackground(BackType type);
    IThumbView SetSelect(bool isOn);
    IThumbView SetGrade(int grade);
    IThumbView SetGray(float value);
    IThumbView SetAlpha(float value);

    // Marks.
    IThumbView SetPetSpawn(bool isSpawned);
    IThumbView SetLock(bool isOn);
    IThumbView SetEquip(bool isOn);
    IThumbView SetNoUse(bool isOn);
    IThumbView SetTrade(bool isOn);
    IThumbView SetTradeImg(bool isOn);
    IThumbView SetNew(bool isOn);
    IThumbView SetTimeLimited(bool isOn);
    IThumbView SetSealed(bool isSealed);
    IThumbView SetChecked(bool isChecked);
    IThumbView SetUseOnlyQuest(bool isOnlyQuest);
    IThumbView SetDisable(bool isOn, bool interactable = true);
    IThumbView ShowComparePower(Power power);

    // Words and numbers; white unless a colour is given.
    IThumbView SetText(bool isOn, string text, Color? color = null);
    IThumbView SetTextValue(bool isOn, int sign, int number, Color? color = null);
    IThumbView SetTextValue(bool isOn, string value, Color? color = null);
    IThumbView SetItemLevel(int level, bool hasUpgradeDurability);
    IThumbView SetItemCount(int count);
    IThumbView SetSkillRemainCount(bool isOn, int remainCount, int maxCount);
    IThumbView SetUserLevel(bool isOn, string text, Color? color = null);

    // What changes with time. "Update" shows one moment; "Play" runs down by itself.
    IThumbView SetGauge(bool isOn);
    IThumbView SetGauge(float value01);
    IThumbView SetUpdate_Gauge(Func<float>? getFill);
    IThumbView UpdateCoolChanneling(float totalSec, float leftSec);
    IThumbView UpdateCoolWaiting(float totalSec, float leftSec);
    IThumbView PlayCoolChanneling(float totalSec, float leftSec);
    IThumbView PlayCoolWaiting(float totalSec, float leftSec);
    IThumbView HideCoolWaiting();

    /// <param name="callback">Is told whether the thing can be used now. Without one the pointer goes through the icon.</param>
    /// <param name="pressnullcolor">A press does not darken it.</param>
    IThumbView SetOnClick(Action<bool>? callback, bool pressnullcolor = false);
}
