/*
 * Loads the clan's members, lets some of them be chosen together with a count for each, and sends
 * the distribution as one request. Initialize keeps the members and the item once the reply is in.
 * Each change of choice then passes through Refresh, which redraws the table and sets the
 * stepper's limit anew from the stock and the number chosen.
 */
namespace Orvane;

/// <summary>The master hands a stored item out: so many to each of the members that are chosen.</summary>
public sealed class Popup_ClanDistribute : ClanPopup
{
    readonly UITableView tableMembers = null!;
    readonly Thumb itemThumb = null!;
    readonly Label txtItemName = null!, txtCount = null!, txtCountPerPerson = null!;
    readonly CountStepper inputCount = null!;
    readonly Button btDistribute = null!;
    readonly SceneObject imgSelectedAll = null!;
    /// <summary>
    /// Keyed by member id, so that nobody is chosen twice.
    /// </summary>
    readonly Dictionary<long, TPlayer> _selected = [];
    List<TPlayer> _clanMembers = [];
    TItem? _targetItem;

    /// <param name="targetItem">Its id is that of the storage's entry.</param>
    public void Initialize(TClan clan, TItem targetItem) => Ask(new GetClanTotalMembers { clan_id = clan.id }, reply =>
    {
        _clanMembers = reply.members;
        _targetItem = targetItem;
        itemThumb.RefreshItem(targetItem.data_id);
        txtItemName.Text = targetItem.GetData()?.name ?? "";
        txtCount.Text = "ClanDistribute_Stock_F".L(targetItem.count.ToMoneyNum());
        Refresh();
    });

    public override void Refresh()
    {
        // Until the members have come there is no item, and nothing to draw.
        if (_targetItem is not { } item)
            return;
        imgSelectedAll.SetActive(_selected.Count == _clanMembers.Count);
        tableMembers.Show(_clanMembers, Fill, OnSelectMember);
        btDistribute.Interactable = _selected.Count > 0;
        // The limit is the stock shared among the chosen, rounded down: 10 items for 3 members
        // allow 3 each. The inner Math.Max avoids a division by zero when nobody is chosen, and
        // the outer one keeps the limit at 1 or more.
        inputCount.Initialize(inputCount.Count, Math.Max(item.count / Math.Max(_selected.Count, 1), 1));
    }

    /// <summary>Chooses the member, while there are enough for one more, or takes the choice back.</summary>
    public void OnSelectMember(TPlayer member)
    {
        // Remove succeeds only for a member who was chosen, and then nothing is added. With a
        // stock of 3 and 3 chosen, a fourth tap changes nothing.
        if (!_selected.Remove(member.id) && _selected.Count < _targetItem?.count)
            _selected[member.id] = member;
        Refresh();
    }

    public void OnSelectAll()
    {
        foreach (var member in _clanMembers)
            _selected[member.id] = member;
        Refresh();
    }

    public void OnInputCountChanged() => txtCountPerPerson.Text =
        $"{inputCount.Count.ToMoneyNum()}/{(_targetItem?.count ?? 0).ToMoneyNum()}";

    public void OnDistribute()
    {
        if (_targetItem == null || _selected.Count == 0)
            return;
        // The count is for each member, not the total.
        var request = new ClanBagItemDistribute { uid = _targetItem.id, count = inputCount.Count };
        request.players.AddRange(_selected.Values);
        Ask(request, reply =>
        {
            // AnyStatus brings refusals here too. A success goes unannounced only when the player
            // is among those chosen.
            if (!StatusCode.IsSuccess(reply.status) || !_selected.ContainsKey(MyPlayer.Get()?.gs_id ?? 0))
                Shell.HandleCommonStatus(reply.status);
            End();
        }, AskOptions.NoOverlay | AskOptions.AnyStatus | AskOptions.OneAtATime, onFailed: End);

        // Without a reply nobody knows what has been handed out. The storage tells.
        void End()
        {
            Shell.GetPopup<Popup_Clan_Storage>()?.ResetCurrentLogs();
            // The open storage answers this event by loading its bag again.
            Shell.DispatchEvent(GameEventType.MY_CLAN_UPDATED);
            Hide();
        }
    }

    void Fill(TPlayer member, SceneObject cell)
    {
        var row = cell.Get<PlayerRow>("row")!;
        row.Show(member);
        row.SetStatus(GameData.JOB.GetJobName(member.@public?.job ?? 0));
        row.Object.Get<Label>("txtTotalScore")!.Text = (member.clan?.score ?? 0).ToMoneyNum();
        row.Object.Find("Selected")!.SetActive(_selected.ContainsKey(member.id));
    }
}
