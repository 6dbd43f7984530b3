/*
 * Shows the guardians as cards, with the chosen one's progress, prices and skill below, and lets
 * the player wake or raise it. Guardians live in MyPlayer; the window itself keeps the selection
 * and the two pure totals from the replies. Requests write their reply into that state and then
 * call Refresh, which redraws from it and sends nothing. Open it through Show, because Initialize
 * makes the first request and fills the panel for the next job rank, which Refresh leaves alone.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The four guardians of the sky, which are woken once and then raised with experience tokens.</summary>
public sealed class Popup_UpgradeZodiac : UIPopup
{
    const int EffectFrames = 30;

    /// <summary>The guardian levels that the second guardian and the next two ask for, where the settings name none.</summary>
    static readonly int[] UsualLimits = [100, 200, 300];

    readonly Label txtTotalZodiacLevel = null!, titleUpgrade = null!, txtUpgrade = null!, txtHP = null!, txtMP = null!;
    readonly List<GuardianCard> cards = [];
    readonly SceneObject panelNextRank = null!, panel_detail = null!, txtChoose = null!, panelSkill = null!, panelNoSkill = null!;
    readonly Label txtSelectedName = null!, txtSelectedLevel = null!, txtTotalUpgradedCount = null!, txtNeedUpgradeCount = null!;
    readonly Label txtSkillName = null!, txtSkillLevel = null!, txtSkillDesc = null!, txtNextSkill = null!;
    readonly Gauge gaugeUpgrades = null!;
    readonly Thumb thumbSkill = null!;
    readonly GuardianTrack transPanelUpgradeHP = null!, transPanelUpgradeMP = null!;
    /// <summary>
    /// May name a guardian that still sleeps. The detail then stays hidden until the reply to Wake
    /// has added it to the player.
    /// </summary>
    Zodiac.Type _selectedZodiacID;
    /// <summary>
    /// What the guardians add together, not the player's whole pure HP and MP, which come from Me.
    /// Both are 0 until the first reply, and waking a guardian leaves them as they are.
    /// </summary>
    float _pureHP, _pureMP;

    /// <summary>
    /// The window needs a logged-in player and loaded game data; neither this nor Rules has a
    /// fallback.
    /// </summary>
    static MyPlayer Me => MyPlayer.Get()!;

    static GameDataZodiac Rules => GameData.ZODIAC!;

    public static void Show() => Shell.ShowPopup<Popup_UpgradeZodiac>().Initialize();

    public void Initialize()
    {
        RequestUpdate();
        Shell.DispatchEvent(SHOW_UPGRADE_ZODIAC_POPUP);
        ShowNextRank();
    }

    public void RequestUpdate() => Ask(new GetPlayerZodiac(), reply => Take(reply.zodiacs, reply.pure_hp, reply.pure_mp));

    public void OnSelect(Zodiac.Type zodiacID)
    {
        _selectedZodiacID = zodiacID;
        // No return here: Refresh must still run, so that the card is marked as chosen while the
        // question is open.
        if (!Me.HasZodiac(zodiacID))
            OfferToWake(zodiacID);
        Refresh();
    }

    public void OnUpgradeHP() => Upgrade(Stat.ADD_HP, "Fx_upgrade_HP", transPanelUpgradeHP);

    public void OnUpgradeMP() => Upgrade(Stat.ADD_MP, "Fx_upgrade_MP", transPanelUpgradeMP);

    /// <summary>
    /// Also runs whenever the player changes, so it must not send requests.
    /// </summary>
    [OnEvent(MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        txtTotalZodiacLevel.Text = "Popup_UpgradeZodiac_Total_Zodiac_Level_F".L(Me.GetTotalZodicLevel().ToMoneyNum());
        foreach (var card in cards)
            card.Show(Me.GetZodiac(card.type), card.type == _selectedZodiacID);

        var selected = Me.GetZodiac(_selectedZodiacID);
        panel_detail.SetActive(selected != null);
        txtChoose.SetActive(selected == null);
        if (selected != null)
            ShowDetail(selected);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var card in cards)
            card.Click = () => OnSelect(card.type);
        transPanelUpgradeHP.price.Click = OnUpgradeHP;
        transPanelUpgradeMP.price.Click = OnUpgradeMP;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // An effect from Upgrade may still be playing when the window goes. Existing avoids asking
        // for a manager just to clear it.
        UIEffectManager.Existing?.DestroyEffectAll();
    }

    /// <summary>
    /// The totals are set before Refresh, because ShowDetail reads them.
    /// </summary>
    void Take(List<TZodiac> zodiacs, float pureHP, float pureMP)
    {
        zodiacs.ForEach(Me.UpdateZodiac);
        _pureHP = pureHP;
        _pureMP = pureMP;
        Refresh();
    }

    void OfferToWake(Zodiac.Type guardian)
    {
        string words = guardian switch
        {
            Zodiac.Type.RED_BIRD => "RedBird",
            Zodiac.Type.WHITE_TIGER => "WhiteTiger",
            Zodiac.Type.BLUE_DRAGON => "BlueDragon",
            _ => "BlackTurtle",
        };
        // Entry 0 of the setting is skipped: index 0, 1 and 2 read entries 1, 2 and 3. If the
        // setting ends after entry 1 with 120, the text gets 120, 200 and 300.
        object[] limits = [.. UsualLimits.Select((usual, index) => (object)Rules.ZODIAC_LIMIT_LEVEL.GetSafe(index + 1, usual))];
        Shell.ShowQuestionOnTop(
                $"Alert_UpgradeZodiac_Unlock_Desc_{words}".L() + "\n" + "Alert_UpgradeZodiac_Unlock_Desc_F".L(limits),
                () => Wake(guardian))
            .SetTitle("Alert_UpgradeZodiac_Unlock_Title".L())
            .SetButtonText(Popup_Alert.TargetButton.BtOK, "Alert_UpgradeZodiac_Unlock_OK".L());
    }

    /// <summary>
    /// The reply's guardians go straight to the player instead of through Take, which would also
    /// need pure totals.
    /// </summary>
    void Wake(Zodiac.Type guardian) => Ask(new UnlockZodiac { zodiacID = (int)guardian }, reply =>
    {
        reply.zodiacs.ForEach(Me.UpdateZodiac);
        Shell.PlaySE("sfx_ui_zodiac_unlock");
        Shell.DispatchEvent(ZODIAC_UNSEALED);
        Refresh();
    });

    /// <summary>Gives one gift. Nothing is sent while the last one waits for its reply.</summary>
    void Upgrade(Stat stat, string effect, GuardianTrack track)
    {
        PlayClick();
        if (Me.GetZodiac(_selectedZodiacID) is not { } guardian || this.IsAsking<UpgradeZodiacStat>())
            return;
        // The same cost that ShowDetail puts on the buttons. It depends on opened_index, not on
        // the gifts given so far, and holding exactly that many tokens is enough.
        if (Me.GetCurrency(Currency.EXP_TOKEN) < Rules.GetZodiacTokenMultiples(guardian.opened_index))
        {
            Shell.ShowRefusal(StatusCode.NOT_ENOUGH_EXP_TOKEN);
            return;
        }

        Ask(new UpgradeZodiacStat { zodiacID = guardian.zodiac_id, statType = (int)stat }, reply =>
        {
            // The effect is optional at each step; if it can't be shown, the sound and the new
            // values still follow. Cover stretches it over the whole track that was pressed.
            UIEffectManager.Get().PlayEffectOnUI(effect, track.Object, framesTotal: EffectFrames)
                ?.EffectObject?.Get<GuardianGiftEffect>()?.Cover(track.Rect.Size);
            Shell.PlaySE("sfx_ui_zodiac_levelup");
            Take(reply.zodiacs, reply.pure_hp, reply.pure_mp);
        });
    }

    void ShowNextRank()
    {
        int job = Me.GetJob();
        int next = Me.GetJobLevel() + 1;
        // Names are indexed by job level, so a list of 4 has a next rank for next = 3 but not for
        // 4. A job without a list gives null, and the comparison is then false.
        bool hasNext = GameData.JOB.JOB_NAMES.GetValueOrDefault(job)?.Count > next;
        panelNextRank.SetActive(hasNext);
        titleUpgrade.Text = hasNext ? "Popup_UpgradeZodiac_JobLevel_To_F".L(next)
            : (job == Job.NOVICE ? "Popup_UpgradeZodiac_NoJob" : "Popup_UpgradeZodiac_HighestRank").L();
        txtUpgrade.Text = GameData.JOB.GetJobNameWithJobLevel(job, next);
        txtHP.Text = GameData.JOB.GetHPNeededForUpgrade(job, next).ToMoneyNum();
        txtMP.Text = GameData.JOB.GetMPNeededForUpgrade(job, next).ToMoneyNum();
    }

    void ShowDetail(TZodiac guardian)
    {
        var type = Zodiac.FromInteger(guardian.zodiac_id);
        int upgrades = guardian.hp_upgraded_count + guardian.mp_upgraded_count;
        // Zero or less means that no further level asks for gifts: the "/ needed" label is hidden
        // and the gauge is full. Otherwise 20 gifts of 50 give 0.4; without the cast to float,
        // integer division would give 0.
        int needed = Rules.GetNeededUpgradeCount(guardian.level + 1);
        txtSelectedName.Text = Zodiac.ToString(type).L();
        txtSelectedLevel.Text = "PlayerLevel_F".L($"({guardian.level}/{Rules.GetMaxLevel()})");
        txtTotalUpgradedCount.Text = upgrades.ToMoneyNum();
        txtNeedUpgradeCount.SetActive(needed > 0);
        txtNeedUpgradeCount.Text = $"/ {needed.ToMoneyNum()}";
        gaugeUpgrades.Value = needed > 0 ? upgrades / (float)needed : 1;
        ShowSkill(type, guardian.level);

        int job = Me.GetJob();
        int cost = Rules.GetZodiacTokenMultiples(guardian.opened_index);
        // The count plus one asks for the gift to come: after 14 HP gifts the button shows what
        // the 15th adds. HP and MP share one cost but count their gifts separately.
        transPanelUpgradeHP.Show(guardian.hp_upgraded_count, guardian.hp_used_exp_token_count, _pureHP, Me.GetPureHP(),
            Rules.GetZodiacBeAddedStatValue(Stat.ADD_HP, job, guardian.hp_upgraded_count + 1), cost);
        transPanelUpgradeMP.Show(guardian.mp_upgraded_count, guardian.mp_used_exp_token_count, _pureMP, Me.GetPureMP(),
            Rules.GetZodiacBeAddedStatValue(Stat.ADD_MP, job, guardian.mp_upgraded_count + 1), cost);
    }

    void ShowSkill(Zodiac.Type guardian, int level)
    {
        // Null while the guardian teaches nothing at this level, and the other panel takes its
        // place.
        var taught = GuardianRule.GetZodiacSkillandLevel(guardian, level);
        panelSkill.SetActive(taught != null);
        panelNoSkill.SetActive(taught == null);
        if (taught != null)
        {
            thumbSkill.RefreshSkill(taught.Skill, Zodiac.Type.NONE);
            txtSkillName.Text = taught.Skill.name;
            txtSkillLevel.Text = "SkillGrade_F".L(taught.Level);
            txtSkillDesc.Text = taught.Skill.GetDesc(Zodiac.Type.NONE, taught.Level) ?? "";
        }
        // Looked up whether or not a skill is taught already, so a guardian without one still
        // shows the level at which it comes. A dash means that none follows.
        var next = GuardianRule.GetNextZodiacSkillandLevel(guardian, level);
        txtNextSkill.Text = next == null ? "-" : "SkillLevel_F".L(next.NeededLevel);
    }
}
