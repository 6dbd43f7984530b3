using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The way into party dungeons, raids, the daily dungeon and the tower.</summary>
public sealed class Popup_Travel : UIPopup
{
    enum Entry { PartyDungeons, Raid, DailyDungeon, AbyssTower }

    /// <summary>The entries, in both forms.</summary>
    public readonly List<Button> btnHor = [];
    public readonly ScrollView scrollRectDUngeonHor = null!;

    readonly SceneObject panelDungeons = null!;
    readonly Image imgDailyDungeonTicket_H = null!;

    public static void Show() => Shell.ShowPopup<Popup_Travel>();

    public void OnDungeon()
    {
        panelDungeons.SetActive(true);
        Shell.DispatchEvent(SHOW_TRAVEL_POPUP_DUNGEON_TAB);
    }

    public void OnPartyDungeons() =>
        Open(Entry.PartyDungeons, static () => Shell.ShowPopup<Popup_PartyDungeon>(callback: Announce(POPUP_PARTYDUNGEON_OPEN)));

    public void OnRaid() => Open(Entry.Raid, static () =>
    {
        Shell.DispatchEvent(SHOW_TRAVEL_POPUP_PARTY_RAID);
        MyPlayer.Get()?.ShowRaidPopup(isClanRaid: false, initMapID: -1, initDiff: false, Announce(POPUP_RAID_OPEN));
    });

    public void OnDailyDungeon() =>
        Open(Entry.DailyDungeon, static () => Popup_DailyDungeon.Show(Announce(POPUP_DAILYDUNGEON_OPEN)));

    public void OnAbyssTower() => Open(Entry.AbyssTower, Popup_AbyssTower.Show);

    public override void OnCancel()
    {
        if (!IsOpenTutorialPopup(isBtPrev: true))
            base.OnCancel();
    }

    public void OnAllCancel()
    {
        if (IsOpenTutorialPopup(isBtPrev: false))
            return;
        Shell.HideAllPopupByType<Popup_WorldMap>();
        base.OnCancel();
    }

    /// <summary>A tutorial that needs this screen keeps it open, unless the player agrees to skip the tutorial.</summary>
    public bool IsOpenTutorialPopup(bool isBtPrev)
    {
        if (Panel_Tutorials.Instance is not { } tutorials || !tutorials.IsTutorialPopup(this))
            return false;
        tutorials.SkipTutorial(() =>
        {
            if (!isBtPrev)
                Shell.HideAllPopupByType<Popup_WorldMap>();
            Hide();
        }, forced: false);
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        imgDailyDungeonTicket_H.Sprite = GlobalData.Get().GetSpriteTodayEntryTicket();
    }

    // The dungeons are the only page, so it opens by itself; a moment later, for a tutorial that waits for both in turn.
    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(SHOW_TRAVEL_POPUP);
        this.WaitForFrame(OnDungeon);
    }

    static Action Announce(GameEventType opened) => () => Shell.DispatchEvent(opened);

    void Open(Entry entry, Action show)
    {
        PlayClick();
        show();
        Shell.DispatchEvent(TOUCH_TRAVEL_TAB, (int)entry);
        Hide();
    }
}
