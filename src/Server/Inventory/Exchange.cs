namespace Orvane.Practice;

/// <summary>
/// Costs and gains of one player that happen together or not at all. List them, then <see cref="Commit"/>, which checks,
/// applies, tells the client and reports the progress. Costs are taken first, so the slots that they free count as room.
/// </summary>
/// <example><c>int status = new Exchange(player).Pay(ItemIDs.GOLD, price).Give(itemID, count).Commit();</c></example>
sealed partial class Exchange(Player player)
{
    readonly List<Func<int>> costs = [], gains = [];

    /// <summary>What cannot fail, and so waits until all else has succeeded.</summary>
    readonly List<Action> consequences = [];

    readonly List<TItem> taken = [], received = [], overflow = [], mailed = [];
    readonly List<(int BagID, TItem Stack)> arrivals = [];
    MailType? overflowMail;
    Parcel? parcel;
    PointCause cause = PointCause.Other;
    bool isCommitted;

    /// <summary>Copies of what left the bags, each with the count that was taken.</summary>
    public IReadOnlyList<TItem> Taken => taken;

    /// <summary>What was gained, boxes opened, each with the count that was added: for a reply's list of results.</summary>
    public IReadOnlyList<TItem> Received => received;

    /// <summary>The same with one entry for each kind, however many parts it came in.</summary>
    public IEnumerable<TItem> ReceivedKinds => received.GroupBy(item => item.data_id)
        .Select(alike => ItemMaker.Copy(alike.First(), alike.Sum(item => item.count)));

    /// <summary>Whether some of the gains went to the mailbox.</summary>
    public bool HasMailed => overflow.Count + mailed.Count > 0;

    bool MailsWhatDoesNotFit => overflowMail != null || hasDrawn;

    Character Character => player.Character;

    PracticeServer Server => player.Server;

    /// <summary>What does not fit is mailed, instead of failing the exchange with <c>BAG_FULL</c>.</summary>
    public Exchange MailOverflow(MailType reason = MailType.NORMAL)
    {
        overflowMail = reason;
        return this;
    }

    /// <summary>Names the cause in the history of event points, should any change hands.</summary>
    public Exchange For(PointCause pointCause)
    {
        cause = pointCause;
        return this;
    }

    /// <summary>The gains go by mail, boxes opened.</summary>
    /// <param name="but">A kind that is handed over at once all the same.</param>
    public Exchange MailAll(MailType type, string text, long but = 0)
    {
        parcel = new(type, text, but);
        return this;
    }

    /// <summary>The status that <see cref="Commit"/> would give now. Nothing changes.</summary>
    public int Check()
    {
        var before = new Holdings(Character);
        try
        {
            return Apply();
        }
        finally
        {
            before.Restore();
        }
    }

    /// <returns><c>SUCCESS</c>, or the first refusal; then nothing has changed and nothing was sent.</returns>
    public int Commit()
    {
        if (isCommitted)
            throw new InvalidOperationException("An exchange is committed once.");

        var before = new Holdings(Character);
        try
        {
            if (Apply() is var status and not StatusCode.SUCCESS)
                return status;
            isCommitted = true;
        }
        finally
        {
            if (!isCommitted)
                before.Restore();
        }

        before.SendChanges(player, cause);
        if (Character.Worn.Any(item => item.count < 1))
            player.RefreshEquipment();
        foreach (var (bagID, stack) in arrivals)
            player.Send(new GotBagItem { bag_id = bagID, item = stack });
        if (mailed.Count > 0)
            Mailbox.Send(Character, parcel!.Type, parcel.Text, mailed);
        if (overflow.Count > 0)
            Mailbox.Send(Character, overflowMail ?? MailType.NORMAL, "Mail_BagFull", overflow);
        consequences.ForEach(consequence => consequence());
        return StatusCode.SUCCESS;
    }

    int Apply()
    {
        consequences.Clear();
        taken.Clear();
        received.Clear();
        overflow.Clear();
        mailed.Clear();
        arrivals.Clear();
        hasDrawn = false;
        return FirstRefusal(costs.Concat(gains).Select(step => step()));
    }

    /// <param name="steps">Lazy, so that nothing after a refusal is carried out.</param>
    static int FirstRefusal(IEnumerable<int> steps) => steps.FirstOrDefault(status => status != StatusCode.SUCCESS);

    Exchange Add(List<Func<int>> steps, Func<int> step)
    {
        steps.Add(step);
        return this;
    }

    sealed record Parcel(MailType Type, string Text, long Except);
}
