/*
 * Shows an event's prize board and sends off draws and restarts. RefreshPage reads the collected
 * counts out of the event's data into gotBingoRewards; ShowBoard and OnRestartGachaTable then
 * judge the board by that dictionary, so it has to be filled before they run. The draw and restart
 * handlers change no counts themselves: they send a request through parentPopup, and the reply
 * asks for an update.
 */
using GachaCell = Orvane.ResourceEventTicketGacha.GachaCell;

namespace Orvane;

/// <summary>A board of prizes that tickets draw from, and gifts by the number of draws.</summary>
[EventPage(Popup_Events.EventType.TICKET_GACHA)]
public sealed class Popup_Events_Page_EventBingo : Popup_Events_Page
{
    const int DrawButtons = 2;

    /// <summary>The colours of the grades' emblems, by row.</summary>
    static readonly string[] GradeInks = ["heirloom-frame", "grand-frame", "rare-frame", "fine-frame"];

    readonly ObjectPoolManager gachaListPool = null!, loopBingoCountReward = null!, gachaButtons = null!;
    readonly Button btMoveConnectedEventTab = null!, btMoveConnectedEventWeb = null!, btResetGacha = null!;
    readonly Image imgCurrentTicket = null!;
    readonly Label txtCurrentTicket = null!, txtDraws = null!;

    /// <summary>
    /// Draws so far by the prize's item id, not by the index of its cell. A prize that is missing
    /// here counts as drawn zero times.
    /// </summary>
    Dictionary<long, int> gotBingoRewards = [];

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || DataAs<ResourceEventTicketGacha>() is not { } board)
            return false;
        gotBingoRewards = EventRule.ReadCollectedItems(e.data) ?? [];
        btMoveConnectedEventTab.SetActive(board.connectedEvents.Count > 0);
        btMoveConnectedEventWeb.SetActive(board.connectedWeb != "");
        // For this event day_counter is held against the restart limit, not against days. With a
        // limit of 3 and a day_counter of 3 the button stays off, even on a finished board.
        btResetGacha.Interactable =
            e.day_counter < EventRule.GetBoardRestartLimit(board) && EventRule.IsBoardFinished(board, gotBingoRewards);
        ShowTickets(board);
        ShowBoard(board);
        ShowCountRewards(e, board);
        return true;
    }

    public void OnPlayBingo(int gachaCount)
    {
        PlayClaimSound();
        parentPopup.Ask(new PlayEvent { event_id = _tevent!.id, event_type = _tevent.type, play_count = gachaCount },
            _ => parentPopup.RequestUpdate(), AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    public void OnRestartGachaTable()
    {
        PlayClaimSound();
        // An unfinished board sends no request, though the sound has played by then.
        if (DataAs<ResourceEventTicketGacha>() is not { } board || !EventRule.IsBoardFinished(board, gotBingoRewards))
            return;
        parentPopup.Ask(new RestartPlayEvent { event_id = _tevent!.id },
            _ => parentPopup.RequestUpdate(), AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    public void OnMoveConnectedEventTab()
    {
        // The connected events are matched by param_1, not by event id. With two or more
        // configured the chooser opens, however many of them are running; with one, the page goes
        // straight to it, or does nothing if it is not running.
        var connected = DataAs<ResourceEvent>()?.connectedEvents ?? [];
        var running = MyPlayer.Get()?.gs_loginResult.events.FindAll(e => connected.Contains(e.param_1)) ?? [];
        if (connected.Count > 1)
            Shell.ShowPopup<Popup_EventConnectedEvent>().Initialize(running);
        else if (running is [var only, ..])
            parentPopup.SelectEvent(only, needRefresh: false);
    }

    public void OnMoveConnectedEventWeb()
    {
        if (DataAs<ResourceEvent>()?.connectedWeb is { Length: > 0 } address)
            PlatformManager.Get().ShowWeb("Event", address);
    }

    void ShowTickets(ResourceEventTicketGacha board)
    {
        var ticket = ItemIDs.GetSprite(board.ticketId);
        imgCurrentTicket.Sprite = ticket;
        long held = MyPlayer.Get()?.GetEventCurrencyCount(board.ticketId) ?? 0;
        txtCurrentTicket.Text = held.ToMoneyNum();
        // Each offer pairs a number of draws with its price in tickets. The first two, in the
        // order of consumeToPlay, get a button.
        var offers = board.consumeToPlay.Take(DrawButtons).ToList();
        gachaButtons.Show(offers, (KeyValuePair<int, int> offer, MultiPurposeCell cell) =>
        {
            cell.Get<Label>("txtGachaTimes")!.Text = "Popup_Event_Bingo_Gacha_F".L(offer.Key);
            cell.Get<Image>("imgGachaTicket")!.Sprite = ticket;
            var price = cell.Get<Label>("txtGachaConsume")!;
            price.Text = $"{offer.Value}";
            price.Ink = held < offer.Value ? "bad" : "text";
            cell.Get<Button>("btGacha")!.Click = () => OnPlayBingo(offer.Key);

            // Only the largest draw is golden.
            cell.Get<Panel>("btGacha")!.Skin = Skin.Parse(offer.Key == offers[^1].Key ? "main" : "button");
        });
    }

    void ShowBoard(ResourceEventTicketGacha board)
    {
        // Sorting before grouping puts the lowest sortOrder in the first row, and Index gives the
        // row number rather than the sortOrder: grades with 10 and 20 become rows 0 and 1.
        var grades = board.cells.OrderBy(static cell => cell.sortOrder).ThenBy(static cell => cell.index)
            .GroupBy(static cell => cell.sortOrder).Select(static grade => grade.ToList()).Index();
        gachaListPool.Show(grades, ((int Index, List<GachaCell> Prizes) grade, MultiPurposeCell row) =>
        {
            var emblem = row.Get<Image>("imgGachaGrade")!;
            // A fifth grade has no ink of its own, so its emblem is hidden. The index is still
            // clamped to 3 below, because reading GradeInks[4] would throw.
            emblem.SetActive(grade.Index < GradeInks.Length);
            emblem.Ink = GradeInks[Math.Min(grade.Index, GradeInks.Length - 1)];
            row.Get<Label>("txtGachaGrade")!.Text = grade.Prizes[0].sortGrade;
            row.Get<ObjectPoolManager>("rtContent")!.Show(grade.Prizes, (GachaCell prize, EventRewardCell cell) =>
            {
                int drawn = gotBingoRewards.GetValueOrDefault(prize.item.id);
                cell.Show($"{drawn}/{prize.maxGacha}", prize.item, isTaken: drawn >= prize.maxGacha)
                    .Mark(isCurrent: prize.index == board.resetIndex, endsRow: false);
            });
        });
    }

    void ShowCountRewards(TEvent e, ResourceEventTicketGacha board)
    {
        var (interval, repeated) = board.repeatReward;
        // Fixed steps win: the repeated reward is used only when there are none and its interval
        // is at least 1.
        bool repeats = board.ticketgachaRewards.Count == 0 && interval >= 1;
        // A repeated reward makes a single step. With an interval of 10 and a maxResetCount of 50
        // the step is at 50; with a maxResetCount of 0 it is at 10 and the reward is endless.
        var steps = repeats
            ? [(board.maxResetCount >= 1 ? board.maxResetCount : interval, ResourceEvent.GetConditionalRewardItem(repeated))]
            : board.ticketgachaRewards.WithRewards();
        bool isEndless = repeats && board.maxResetCount < 1;
        txtDraws.Text = "Popup_Event_Bingo_Draws_F".L(e.play_counter);
        // An endless reward is never shown as taken, since it can come round again. Other steps
        // need both enough draws and their key among the rewarded ones.
        loopBingoCountReward.Show(steps, ((int Key, PackItem? Reward) step, EventRewardCell cell) => cell.Show(
            "Popup_Event_Bingo_Count_F".L(step.Key), step.Reward,
            isTaken: !isEndless && e.play_counter >= step.Key && e.rewarded_keys.Contains(step.Key)));
    }
}
