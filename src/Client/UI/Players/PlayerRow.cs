namespace Orvane;

/// <summary>
/// A player in a list: job and level, name, a line below it, and power. Its children in a template are the row's buttons.
/// <see cref="Show(TPlayer)"/> sets all of it; the setters then change what a list wants otherwise.
/// </summary>
public sealed class PlayerRow : Widget, ICell<TPlayer>
{
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtTag = null!, txtStatus = null!, txtPower = null!;
    readonly SceneObject power = null!;

    /// <summary>Below the name stands where a friend is or when they left; for anybody else, the clan.</summary>
    public void Show(TPlayer player)
    {
        var known = player.@public ?? new();
        Show(known.job, known.jobLevel, known.level, known.name, known.clanName, known.totalAttackPower);
        if (player.friend is not { } friend)
            return;
        if (friend.status_text == FriendRule.Offline)
            ShowOffline(friend.last_connected_at);
        else
            SetStatus(friend.status_text, "good");
    }

    public void Show(TPlayerStub player) =>
        Show(player.job, player.jobLevel, player.level, player.name, player.clanName, player.attackPower);

    /// <summary>A word after the name. Where both do not fit, the name stays whole.</summary>
    public PlayerRow SetTag(string tag)
    {
        txtTag.ShowUnlessEmpty(tag);
        return this;
    }

    public PlayerRow SetStatus(string text, string ink = "quiet")
    {
        txtStatus.Text = text;
        txtStatus.Ink = ink;
        txtStatus.SetActive(text != "");
        return this;
    }

    /// <param name="lastConnectedAt">In Unix milliseconds.</param>
    public PlayerRow ShowOffline(long lastConnectedAt)
    {
        thumb.SetGray(1);
        return SetStatus("LastConnectedAt".L() + " " + GameTimeUtility.SpanToNowMilliseconds(lastConnectedAt, true).ToString8());
    }

    /// <summary>What a tap on the job's icon does.</summary>
    public PlayerRow SetOnClick(Action action)
    {
        thumb.SetOnClick(_ => action());
        return this;
    }

    void Show(int job, int jobLevel, int level, string? name, string? clanName, int totalPower)
    {
        thumb.ShowJobAndLevel(job, jobLevel, level).SetGray(0).SetOnClick(null);
        txtName.Text = name ?? "";
        SetTag("").SetStatus(clanName ?? "");
        power.SetActive(totalPower > 0);
        txtPower.Text = totalPower.ToMoneyNum();
    }
}
