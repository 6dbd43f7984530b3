/*
 * Lets a member donate gold by a slider of grades, or one seal at a time. Refresh derives the
 * counters and buttons from the clan's private data and runs again on clan and player events. Each
 * donation goes through Donate, which copies the new counters from the reply into that data, asks
 * for the clan again and shows Popup_DonateComplete. When the free gold donations are used up,
 * Popup_Alert_Donate offers a reset, and AllowMore then donates at once.
 */
namespace Orvane;

/// <summary>Where a member gives the clan gold, in steps, or a seal. The server counts how often a day.</summary>
public sealed class Popup_ClanDonate : ClanPopup
{
    /// <summary>
    /// Seal and Gold are the values sent as the request's type. ResetPrice is for display: the
    /// reset request does not carry it.
    /// </summary>
    const int Seal = 0, Gold = 1, ResetPrice = 5;

    public readonly Slider goldSlider = null!;

    readonly Thumb thumbGold = null!, thumbSeal = null!;
    readonly SceneObject dotRow = null!;
    readonly Template dotCell = null!;
    readonly Label txtTodayAvilableGold = null!, txtTodayAvilableGold2 = null!, txtTodayAvilableSeal2 = null!, txtSealButton = null!;
    readonly Label txtValue = null!, txtGoldMedal = null!, txtGoldExp = null!, txtGoldScore = null!, txtGoldInfo = null!;
    readonly Label txtSealMedal = null!, txtSealExp = null!, txtSealScore = null!;
    readonly CostButton btDonateGold = null!, btDonateGold_Additional = null!, btDonateSeal = null!;
    /// <summary>
    /// One dot per grade, lowest first, filled once in OnCreated.
    /// </summary>
    readonly List<SceneObject> dots = [];

    static GameDataClan Settings => GameData.CLAN!;

    /// <summary>
    /// The cast cuts off fractions, so a slider at 3.9 counts as grade 3.
    /// </summary>
    int Grade => (int)goldSlider.Value;

    int GoldToDonate => Settings.GetClanDonationGold(Grade);

    [OnEvent(GameEventType.MY_CLAN_UPDATED, GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        // Without private clan data there is nothing to count, so the window closes.
        if (Clan?.@private is not { } today)
        {
            Hide();
            return;
        }

        int maxFree = Settings.MAX_GOLD_FREE_DONATE_COUNT;
        int maxMore = Settings.MAX_GOLD_ADDITIONAL_DONATE_COUNT;
        // Splits one daily counter into free and additional donations. With 3 free and 5 made,
        // free is 3 and more is 2; both are capped, so a counter above the limits still shows as
        // full.
        int free = Math.Min(today.donatedCoinCount, maxFree);
        int more = Math.Clamp(today.donatedCoinCount - free, 0, maxMore);
        int seals = Math.Min(today.donatedClanSealCount, Settings.MAX_SEAL_DONATE_COUNT);
        // Once a reset has been made, the free button stays away even if free donations seem to be
        // left. Just one of the two gold buttons is visible.
        bool isFree = free < maxFree && today.coinResetCount < 1;
        txtTodayAvilableGold.Text = "Daily_Donatable_Count_F".L(free, maxFree);
        txtTodayAvilableGold2.Text = "Donated_Count_Gold_F".L(free + more);
        txtTodayAvilableSeal2.Text = "Donated_Count_Seal_F".L(seals);
        txtSealButton.Text = "Daily_Donatable_Count_F".L(seals, Settings.MAX_SEAL_DONATE_COUNT);

        btDonateGold.SetActive(isFree);
        btDonateGold_Additional.SetActive(!isFree);
        btDonateGold_Additional.SetName("Donatable_Count_F".L(more, maxMore)).SetInteractable(more < maxMore);
        btDonateSeal.SetInteractable(seals < Settings.MAX_SEAL_DONATE_COUNT).SetPrice(Currency.CLANSTAMP, 1);
        ShowPrice();
    }

    public void OnSliderChanged(float grade)
    {
        // The amount is left blank at both ends, where the dots already show theirs.
        txtValue.Text = grade > goldSlider.Min && grade < goldSlider.Max ? GoldToDonate.ToMoneyNum() : "";
        // Marks the dots by position: at grade 3 the first two are lit, the third and later ones
        // stay faint.
        foreach (var (index, dot) in dots.Index())
            dot.Get<Image>("Dot")!.Ink = index + 1 < grade ? "accent-edge" : "faint";
        ShowPrice();
    }

    public void OnDonateGold()
    {
        // The amount is taken before asking, because the slider may have moved by the time the
        // reply names it.
        int gold = GoldToDonate;
        Donate(new ClanDonate { type = Gold, count = Grade }, gold);
    }

    public void OnDonateClanSeal() => Donate(new ClanDonate { type = Seal, count = 1 }, 1);

    /// <summary>Once the free donations of the day are used, rubies allow some more.</summary>
    public void OnDonateGoldAdditional()
    {
        if (Clan?.@private is not { } today)
            return;
        // After one reset the gold is given directly. Before it, the offer appears only when the
        // free donations are used up. In other cases the click does nothing.
        if (today.coinResetCount == 1)
            OnDonateGold();
        else if (today.coinResetCount < 1 && today.donatedCoinCount >= Settings.MAX_GOLD_FREE_DONATE_COUNT)
            Shell.ShowPopup<Popup_Alert_Donate>().Initialize(ResetPrice, Settings.MAX_GOLD_ADDITIONAL_DONATE_COUNT, AllowMore);
    }

    public void OnHelpDonateCoin() => Explain("Popup_ClanDonate_Gold_Help");

    public void OnHelpDonateSeal() => Explain("Popup_ClanDonate_Seal_Help");

    public void OnRequestUpdate() => MyPlayer.Get()?.RequestClan();

    protected override void OnCreated()
    {
        base.OnCreated();
        thumbGold.RefreshItem(ItemIDs.GOLD);
        thumbSeal.RefreshItem(ItemIDs.CLAN_SEAL);
        goldSlider.Max = Settings.MAX_CLAN_DONATION_GRADE;
        // The dots must exist before OnSliderChanged colours them below.
        for (int grade = Settings.MIN_CLAN_DONATION_GRADE; grade <= Settings.MAX_CLAN_DONATION_GRADE; grade++)
            AddDot(grade);
        txtGoldInfo.Text = "Donated_Info_Gold_F".L(Settings.MAX_CLAN_DONATION_GOLD);
        btDonateGold.SetName("UI_Donate".L());
        btDonateSeal.SetName("UI_Donate".L());
        ShowRewards(Settings.CLAN_GOLD_DOATE_REWARDS, txtGoldMedal, txtGoldExp, txtGoldScore);
        ShowRewards(Settings.CLAN_SEAL_DOATE_REWARDS, txtSealMedal, txtSealExp, txtSealScore);
        // The slider starts at the highest grade. It is set silently, so the handler is called by
        // hand to fill the amount, dots and prices.
        goldSlider.SetSilently(goldSlider.Max);
        OnSliderChanged(goldSlider.Max);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_POPUP_CLAN_DONATION);
    }

    static void ShowRewards(IEnumerable<PackItem> rewards, Label medals, Label experience, Label score)
    {
        Show(medals, ItemIDs.CLAN_GOLDEN_MEDAL, "Clan_Donate_Reward_Medal_F");
        Show(experience, ItemIDs.CLAN_EXP, "Clan_Donate_Reward_Exp_F");
        Show(score, ItemIDs.CLAN_CONTRIBUTION, "Clan_Donate_Reward_Score_F");

        void Show(Label label, int itemID, string key)
        {
            // A reward missing from the list hides its label; one with count 0 stays visible but
            // quiet. If an id came twice, the first would count.
            var reward = rewards.FirstOrDefault(reward => reward.id == itemID);
            label.SetActive(reward != null);
            label.Text = reward == null ? "" : key.L(reward.count);
            label.Ink = reward?.count > 0 ? "good" : "quiet";
        }
    }

    void AddDot(int grade)
    {
        bool isLeast = grade == Settings.MIN_CLAN_DONATION_GRADE;
        bool isMost = grade == Settings.MAX_CLAN_DONATION_GRADE;
        // Whole-number division: grades 1 to 10 give 5 as the middle.
        bool isMiddle = grade == (Settings.MIN_CLAN_DONATION_GRADE + Settings.MAX_CLAN_DONATION_GRADE) / 2;
        var dot = dotCell.Create(dotRow);
        // The highest is tested first, so a single grade that is both reads as the maximum.
        dot.Get<Label>("Text")!.Text = isMost ? "UI_Max".L() : isLeast ? "UI_Min".L() : "";
        dot.Get<Label>("Count")!.Text = isLeast || isMiddle || isMost ? Settings.GetClanDonationGold(grade).ToMoneyNum() : "";
        dots.Add(dot);
    }

    void ShowPrice()
    {
        // Both buttons get the price, so it is right whichever Refresh shows.
        btDonateGold.SetPrice(Currency.GOLD, GoldToDonate);
        btDonateGold_Additional.SetPrice(Currency.GOLD, GoldToDonate);
    }

    /// <summary>It is counted also if the server was late to say so, or the same would be given again.</summary>
    /// <param name="value">What the result names as given.</param>
    void Donate(ClanDonate request, int value) => Ask(request, reply =>
    {
        Shell.ShowPopup<Popup_DonateComplete>().Initialize(value, reply.resultWeekScore, reply.resultClanCoin,
            reply.resultClanCapital, reply.resultOtherRewards, isSeal: request.type == Seal);
        // Reads the counters that the apply callback below writes into the clan.
        Refresh();
    }, AskOptions.Alert | AskOptions.OneAtATime, apply: reply =>
    {
        // The player may have left the clan while the request was under way; then there is nothing
        // to update.
        if (Clan?.@private is { } today)
        {
            today.donatedCoinCount = reply.donatedCoinCount;
            today.donatedClanSealCount = reply.donatedClanSealCount;
            today.coinResetCount = reply.coinResetCount;
            today.clanSealResetCount = reply.clanSealResetCount;
        }
        // The reply brings just the counters, so the clan is fetched again for whatever else the
        // donation changed.
        OnRequestUpdate();
    });

    /// <summary>
    /// Runs from the OK of Popup_Alert_Donate. On success it goes on to donate the grade that the
    /// slider then shows, so the player need not click twice.
    /// </summary>
    void AllowMore() => Ask(new ClanDonationReset { type = Gold }, _ => OnDonateGold(), AskOptions.OneAtATime, apply: static reply =>
    {
        if (Clan?.@private is not { } today)
            return;
        today.coinResetCount = reply.coinResetCount;
        today.clanSealResetCount = reply.clanSealResetCount;
    });

    static void Explain(string topic) => Shell.ShowPopup<Popup_MiniToolTip>().Initialize("Popup_ClanDonate_Help_Title".L(),
        string.Join('\n', Localizer.Get().GetList(topic, 1)), Input.Current.MousePosition);
}
