/*
 * Asks before a skill is learned or raised. Initialize only stores the parent and the skill id.
 * Refresh, which also runs when the player or the bag changes, asks SkillRule for a status and
 * lets it decide the text, the OK button and the shop button. OnOK leaves the request to the
 * parent popup, so without a parent nothing is sent.
 */
namespace Orvane;

/// <summary>Confirms learning or raising a skill, or says why it cannot be done. Its veil keeps the book still.</summary>
public sealed class Popup_UpgradeSkill : UIPopup
{
    public readonly CostButton btOK = null!;

    readonly Label desc = null!;
    readonly Button btShop = null!;
    readonly Panel_Skill_Info info = null!;

    Popup_Skills? _parent;
    int _skillDataID;

    public void Initialize(Popup_Skills? parent, int skillDataID)
    {
        _parent = parent;
        _skillDataID = skillDataID;
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED, GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh()
    {
        var skill = ResourceSkill.Get(_skillDataID);
        var learned = MyPlayer.Get()?.GetTSkillByDataID(_skillDataID);
        int level = learned?.level ?? 0;
        int status = SkillRule.GetLearnable(skill);
        bool isPossible = StatusCode.IsSuccess(status);

        // The panel describes the level to be reached: a skill at level 2 is passed as 3, and
        // isNext makes the panel read the requirements at 2, the index the price below uses too.
        info.Refresh(skill, learned, MyPlayer.Get()?.gs_zodiacType ?? default, level + 1, showLevel: !isPossible, isNext: true);
        desc.Text = isPossible ? (level > 0 ? "Upgrade_SUCCESS" : "Learn_SUCCESS").L() : StatusCode.L(status);
        btOK.SetName((level > 0 ? "UI_Upgrade_Skill" : "UI_Learn").L())
            .SetPrice(Currency.GOLD, skill?.price.Get(level) ?? 0)
            .SetActive(isPossible);
        btShop.SetActive(status == StatusCode.NOT_ENOUGH_GAME_MONEY);
        Shell.DispatchEvent(GameEventType.SHOW_UPGRADE_SKILL_POPUP);
    }

    public override void OnOK()
    {
        _parent?.SendUpgradeSkill(_skillDataID);
        base.OnOK();
    }

    public override void OnCancel()
    {
        if (Panel_Tutorials.Instance is { } tutorials && tutorials.IsTutorialPopup(this))
            tutorials.SkipTutorial(null);
        base.OnCancel();
    }

    public void OnShopPopup()
    {
        // Goes to the base OnCancel, so a visit to the shop does not skip a running tutorial as a
        // plain cancel does.
        Popup_CashShop.ShowCategory(GameData.SHOP?.SHORTCUT_SHOP_MONEY_GOLD_KEY, ItemIDs.GOLD);
        base.OnCancel();
    }
}
