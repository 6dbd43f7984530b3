namespace Orvane;

/// <summary>What is traded: the icon, the name, and a line of small print.</summary>
public sealed class ExchangeGoods : Component
{
    public readonly Thumb icon = null!;

    /// <summary>In a dialog the name may take the lines that it needs.</summary>
    public bool wraps;

    readonly Label ItemName = null!;
    readonly ClockLabel txtNote = null!;

    public void Show(TItem item, string note = "", bool withGrade = true)
    {
        ExchangeRule.RefreshItemExchangeThumb(icon.RefreshEmpty() as Thumb, item);
        Describe(ExchangeTexts.Title(item, withGrade), note);
    }

    public void Show(TExchangeProduct product, string note = "", bool withGrade = true)
    {
        ExchangeRule.RefreshItemExchangeThumb(icon.RefreshEmpty() as Thumb, product);
        Describe(product.item is { } item ? ExchangeTexts.Title(item, withGrade) : "", note);
    }

    /// <summary>A kind of item, which has no tooltip: a tap on the icon is one on its row.</summary>
    public void ShowKind(int dataID, int level)
    {
        icon.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(dataID).SetOnClick(null);
        Describe(ExchangeTexts.Title(dataID, level, withGrade: false), "");
    }

    /// <summary>The small print runs with the clock.</summary>
    public void FollowTime(Func<TimeSpan?> read, Func<TimeSpan, string> write)
    {
        txtNote.SetActive(true);
        txtNote.Follow(read, write);
    }

    protected override void OnCreated()
    {
        if (wraps)
            ItemName.Lines = 0;
    }

    void Describe(string title, string note)
    {
        ItemName.Text = title;
        txtNote.ShowUnlessEmpty(note);
    }
}
