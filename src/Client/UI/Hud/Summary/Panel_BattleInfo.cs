/*
 * Keeps the battle log as a queue of finished, coloured lines. AddBattleInfo only queues a line
 * and sets hasNewLines; OnLateFrame then draws all that came in during the frame at once.
 * Experience and tokens are not queued but read from the player when an event tells of a change.
 * While the panel is inactive those events are skipped, and RefreshContents, which the side
 * summary calls for this tab, catches up.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The side summary's battle tab: experience, and the last ten things that happened to the player.</summary>
public sealed partial class Panel_BattleInfo : EventBehaviour
{
    public enum InfoType { NORMAL, BENEFICIAL, HARMFUL }

    public const int MAX_INFO_COUNT = 10;

    const int TokensFromLevel = Constants.MAX_LEVEL, LongestLine = 400;

    public Ink colorBenefit, colorHarmful;

    readonly Gauge gaugeExp = null!;
    readonly Label txtExp = null!;
    readonly SceneObject panelToken = null!;
    readonly Label txtTokenCount = null!;
    readonly ScrollView scrollBattleInfo = null!;
    readonly Label txtBattleInfo = null!;
    readonly Queue<string> _battleInfoQueue = [];
    /// <summary>
    /// Starts true so that the first late frame writes the text for an empty log.
    /// </summary>
    bool hasNewLines = true;

    public static Panel_BattleInfo? Get() => Scene_Game.FindPanel<Panel_BattleInfo>();

    /// <summary>Mass battles are not logged.</summary>
    public void AddBattleInfo(InfoType type, string textBattleInfo)
    {
        // Without a room nothing is logged either.
        if (Room.Get() is not { IsBattleMode: false })
            return;
        // Cut before the colour is added, so the limit counts the text alone.
        string line = textBattleInfo.Head(LongestLine);
        _battleInfoQueue.Enqueue(type switch
        {
            InfoType.BENEFICIAL => line.InNight(colorBenefit),
            InfoType.HARMFUL => line.InNight(colorHarmful),
            _ => line,
        });
        // Each call adds one line, so taking out one is enough: the eleventh pushes out the first.
        if (_battleInfoQueue.Count > MAX_INFO_COUNT)
            _battleInfoQueue.Dequeue();
        hasNewLines = true;
    }

    public override void Refresh() => RefreshContents();

    public void RefreshContents()
    {
        RefreshExp();
        RefreshExpToken();
        RefreshBattleInfo();
    }

    public void RefreshBattleInfo()
    {
        txtBattleInfo.Text = _battleInfoQueue.Count > 0 ? string.Join('\n', _battleInfoQueue) : "Panel_BattleInfo_Empty".L();
        txtBattleInfo.Ink = _battleInfoQueue.Count > 0 ? "text" : "quiet";
    }

    protected override void OnLateFrame()
    {
        if (!hasNewLines)
            return;
        hasNewLines = false;
        RefreshBattleInfo();
        // The layout must come between the new text and the scrolling, because the bottom is known
        // only once the text has its new height.
        Object.LayOutNow();
        if (_battleInfoQueue.Count > 0)
            GameUtility.SetScrollToBottom(scrollBattleInfo);
    }

    [OnEvent(MY_EXP_UPDATED, MY_PLAYER_UPDATED)]
    void FollowPlayer()
    {
        if (!IsActive)
            return;
        RefreshExp();
        RefreshExpToken();
    }

    void RefreshExp()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        gaugeExp.Value = player.ExpShare;
        txtExp.Text = $"{player.ExpPercent:0.00}%";
    }

    void RefreshExpToken()
    {
        var record = MyPlayer.Get()?.gs_tplayer;
        // An unknown level compares as false and hides the tokens, so past the return below both
        // the record and its public part are there.
        panelToken.SetActive(record?.@public?.level >= TokensFromLevel);
        if (!panelToken.ActiveSelf)
            return;
        long cap = GameData.ZODIAC?.GetMaxExpTokenCount(record!.@public!.total_zodiac_level) ?? 0;
        txtTokenCount.Text = $"{record!.currency?.exp_token ?? 0}/{cap}";
    }
}
