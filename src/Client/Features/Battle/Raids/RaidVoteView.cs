/*
 * Draws the state of a raid vote and hands button presses to the delegates that its owner has set;
 * it sends no vote itself. Show fills in the raid, the buttons and the member cells, while State,
 * ShowTime and ShowReady change the status line and the timer between those calls.
 */
namespace Orvane;

/// <summary>What both raid votes show: the raid, the members with their answers, the time, and the two buttons.</summary>
public sealed class RaidVoteView : Widget
{
    public Action? agree, disagree, close;

    readonly Label txtHeader = null!, txtDesc = null!, txtDiffView = null!, waitStateText = null!, waitTimerText = null!;
    readonly Gauge waitTimer = null!;
    readonly Button btAgree = null!, btDisagree = null!, btClose = null!;
    readonly SceneObject imgCompleteAgree = null!, imgCompleteDisagree = null!;
    readonly Popup_PartyVoteRaid_Cell[] cells = [];

    public string Header { set => txtHeader.Text = value; }

    public string State
    {
        set
        {
            waitStateText.Text = value;
            waitStateText.SetActive(value != "");
        }
    }

    public void ShowTime(string text, float share)
    {
        waitTimerText.Text = text;
        // Puts the plain ink back after ShowReady, which calls this first and then sets its own.
        waitTimerText.Ink = "text";
        waitTimer.Value = share;
    }

    public void ShowReady()
    {
        ShowTime("Popup_PartyVoteRaid_Ready".L(), 1);
        waitTimerText.Ink = "good";
    }

    public void Show(ResourceMap map, TParty? party, bool isVoted, bool isAccept)
    {
        txtDesc.Text = $"{"PlayerLevel_F".L(map.minLevel)} {map.name.RemoveBracket()}";
        txtDiffView.Text = PartyTexts.Difficulty(map);
        txtDiffView.Ink = map.ContainsTag(ResourceTag.HARD_RAID) ? "bad" : "good";
        btAgree.SetActive(!isVoted);
        btDisagree.SetActive(!isVoted);
        btClose.SetActive(isVoted);
        imgCompleteAgree.SetActive(isVoted && isAccept);
        imgCompleteDisagree.SetActive(isVoted && !isAccept);

        var me = MyPlayer.Get()!;
        var others = party?.players.FindAll(member => member.id != me.gs_id);
        // The player's own cell takes its answer from the arguments, not from the party, and gets
        // 0 until the vote is cast.
        cells[0].Initialize(me.gs_tplayer, isVoted ? isAccept ? PartyVoteState.VOTE_AGREE : PartyVoteState.VOTE_DISAGREE : 0);
        foreach (var (place, cell) in cells.Skip(1).Index())
        {
            // Places count from 0 after the player's own cell, so cells[1] takes others[0]. A cell
            // with no member left gets null and vote 0, which clears it.
            var member = others?.GetSafe(place);
            cell.Initialize(member, member?.party?.vote ?? 0);
        }
    }

    void OnAgree() => agree?.Invoke();

    void OnDisagree() => disagree?.Invoke();

    void OnClose() => close?.Invoke();
}
