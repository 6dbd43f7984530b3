namespace Orvane;

/// <summary>The way into housing: the own house or the offer to build one, and the week's best liked houses.</summary>
public sealed class Popup_Housing : HousingPopup
{
    readonly SceneObject panelMyHousing = null!, panelNotCreated = null!;
    readonly HouseSummary summary = null!;
    readonly Panel_Price txtCreateHousingCost = null!;
    readonly UITableView rankTable = null!;
    readonly InputField inputFilter = null!;
    readonly Popup_Housing_Rank_Cell myRankCell = null!;
    readonly UITabManager filter = null!;
    readonly Pager<string> _housing = new(pageSize: 0);
    string _nameToSearch = "";

    /// <summary>The name that was typed and has not been searched for yet, or null.</summary>
    string? typedName;

    static GameDataHousingPrice Price => GameData.HOUSING?.CREATE_HOUSING_PRICE ?? new(0, 0);

    public void Initialize()
    {
        canvasGroup.Opacity = 0;
        inputFilter.Ended += OnNameEnded;
        LoadMyInfo();
        RequestPage();
    }

    public void RefreshMyInfo(THousingInfo info)
    {
        if (!Reveal(hasHouse: true))
            return;
        Shell.HideAllPopupByType<Popup_CreateHousing>();
        summary.Show(info, MyPlayer.Get()?.gs_tplayer);
        myRankCell.RefreshCell(info);
    }

    public void RefreshEmpty()
    {
        if (Reveal(hasHouse: false))
            txtCreateHousingCost.Initialize(Currency.GOLD, Price.gold);
    }

    public void SearchHousingRank(string name)
    {
        _nameToSearch = name.Trim();
        _housing.Reset();
        rankTable.ScrollsToTop();
        RequestPage();
    }

    public void OnSearch() => SearchHousingRank(inputFilter.Text);

    public void OnWeekChanged()
    {
        typedName = null;
        SearchHousingRank("");
    }

    public void OnShowRankReward() => Shell.Click(static () => Shell.ShowPopup<Popup_HousingRankReward>());

    public void OnSetting() => Shell.Click(() => Shell.ShowPopup<Popup_HousingSetting>().SetOnClose(ShowChanges));

    public void OnCreate() =>
        Shell.Click(() => Shell.ShowPopup<Popup_CreateHousing>().Initialize(Price).SetActionOnSuccess(RefreshMyInfo));

    public void OnJoinMyField()
    {
        PlayClick();
        Shell.HideAllPopups();
        Housing.JoinHousingField(MyPlayer.Get()!.gs_id, isInvited: false);
    }

    /// <summary>Also when the connection has come back: the settings start from what the player's model knows of the house.</summary>
    [OnEvent(GameEventType.MY_PLAYER_LOGGED_IN)]
    void LoadMyInfo() => Housing.GetHousingInfo(MyPlayer.Get()!.gs_id, RefreshMyInfo, RefreshEmpty, onNoReply: Hide);

    /// <summary>A click that ends the typing is meant for the house that is listed there now.</summary>
    void OnNameEnded(string text)
    {
        typedName = text.Trim();
        this.WaitForRelease(() =>
        {
            if (typedName != null && typedName != _nameToSearch)
                SearchHousingRank(typedName);
        });
    }

    /// <summary>It arrives with the reply.</summary>
    protected override void Arrive() { }

    bool Reveal(bool hasHouse)
    {
        if (!IsOpen)
            return false;
        if (canvasGroup.Opacity == 0)
            base.Arrive();
        panelMyHousing.SetActive(hasHouse);
        myRankCell.SetActive(hasHouse);
        panelNotCreated.SetActive(!hasHouse);
        return true;
    }

    void ShowChanges()
    {
        if (MyPlayer.Get()?.housing.gs_info is { } info)
            RefreshMyInfo(info);
    }

    void RequestPage() =>
        PlayerHousingManager.GetMyHousingRanks(this, filter.CurrentIndex, _nameToSearch, _housing, RefreshRankTable);

    void RefreshRankTable() => rankTable.Show(
        _housing.Rows, static (row, cell) => cell.Get<Popup_Housing_Rank_Cell>()!.RefreshCell(row), onEnd: RequestPage);
}
