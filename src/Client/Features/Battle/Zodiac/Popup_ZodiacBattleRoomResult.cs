/*
 * Shows the outcome of the battle and its rewards, and leaves the battle when closed. Initialize
 * works out the result for the player's nation, creates the matching effect and fills the rewards
 * while they are still invisible. The details fade in after four seconds, and isReadable is set
 * when that ends, about five seconds in. Until then OnClick does nothing, whereas OnCancel closes
 * without looking at that flag.
 */
namespace Orvane;

/// <summary>How the player's zodiac battle ended, and what it has brought. Closing it leads back to the player's own server.</summary>
public sealed class Popup_ZodiacBattleRoomResult : UIPopup
{
    public enum ROOM_RESULT { DRAW, WIN, LOSE }

    const float ShowSeconds = 4, FadeSeconds = 1;

    readonly Template _guardian_War_Win = null!, _guardian_War_Lose = null!, _guardian_War_Draw = null!;
    readonly SceneObject stage = null!;
    readonly CanvasGroup details = null!;
    readonly ObjectPoolManager reward = null!;
    bool isReadable;

    public override PopupKind Kind => PopupKind.ClosesElsewhere | PopupKind.Unsolicited;

    public ROOM_RESULT roomResult { get; private set; }

    static ResourceZodiacBattle? Battle =>
        ResourceManager.Get().GetZodiacBattleByZodiacID(PlayerZodiacBattleManager.zodiacID);

    /// <param name="hometownID">The nation that has won; 0 for none.</param>
    public void Initialize(int hometownID)
    {
        // The draw is settled first, for 0 and below. If the player's data is missing, the
        // comparison with null is false and the result is LOSE.
        roomResult = hometownID <= 0 ? ROOM_RESULT.DRAW
            : MyPlayer.Get()?.gs_tplayer?.@public?.hometownID == hometownID ? ROOM_RESULT.WIN
            : ROOM_RESULT.LOSE;
        var show = roomResult switch
        {
            ROOM_RESULT.WIN => _guardian_War_Win,
            ROOM_RESULT.LOSE => _guardian_War_Lose,
            _ => _guardian_War_Draw,
        };
        show.Create(stage).Get<Image>("guardian")!.Sprite = GlobalData.Get().GetZodiacIcon(PlayerZodiacBattleManager.zodiacID - 1);
        drawReward();
        // Made transparent before it is activated later, so that the details do not flash up at
        // full opacity before the fade.
        details.Opacity = 0;
        After(ShowSeconds, () =>
        {
            details.SetActive(true);
            details.FadeTo(1, FadeSeconds).Eased(Ease.Linear).OnComplete(() => isReadable = true);
        });
    }

    /// <summary>
    /// Needs roomResult to be set already. A winner gets the gold block and below it the silver one
    /// for taking part; the others get the silver one alone. Without a battle record the rewards
    /// are null and AddBlock adds nothing.
    /// </summary>
    public void drawReward()
    {
        reward.Clear();
        if (roomResult == ROOM_RESULT.WIN)
        {
            AddBlock("Popup_ZodiacBattleRoomResult_WinReward", "gold",
                Battle?.rewardList.Select(static one => new PackItem(one.winRewardItemID, count: one.winRewardCount)));
        }
        AddBlock("Popup_ZodiacBattleRoomResult_ParticipationReward", "silver",
            Battle?.rewardList.Select(static one => new PackItem(one.rewardItemID, count: one.rewardCount)));
        reward.ClearEnd();
    }

    /// <summary>The button, or a tap beside the window, which counts once everything can be read.</summary>
    public void OnClick()
    {
        if (isReadable)
            OnCancel();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Scene_Game.LeaveZodiacBattle();
    }

    void AddBlock(string title, string decoration, IEnumerable<PackItem>? rewards)
    {
        // Entries with an item id of 0 or less are dropped, and a block left with no items is not
        // created, so no title stands over an empty grid.
        List<PackItem> items = [.. rewards?.Where(static item => item.id > 0) ?? []];
        if (items.Count == 0)
            return;
        var block = reward.CloneCell();
        block.Get<Label>("Title")!.Text = title.L();
        block.Find("gold")!.SetActive(decoration == "gold");
        block.Find("silver")!.SetActive(decoration == "silver");
        block.Get<RewardStrip>("RewardGrid")!.Show(items);
    }
}
