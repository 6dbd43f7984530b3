/*
 * Fetches the ranking of one map over HTTP and lists the players in the answer. Initialize stores
 * the map, sets the title and starts the RequestUpdate routine through Load. The routine sends the
 * map and the period of tabDate, then hands a readable answer to Show, which fills one row per
 * player. Load stops the routine before it, so an older answer does not replace a newer one.
 */
using System.Collections;

namespace Orvane;

/// <summary>The ranking of one map, which the ranking site keeps.</summary>
[Unused]
public sealed class Popup_MapRanking : UIPopup
{
    readonly UITableView playersTable = null!;
    readonly UITabManager tabDate = null!;
    readonly Label txtName = null!;

    /// <summary>Shown for players without a picture.</summary>
    readonly Sprite spriteDefault = null!;

    long _mapID;
    Routine? load;

    public void Initialize(long mapID)
    {
        _mapID = mapID;
        // An unknown map leaves the title as it was, yet its ranking is still requested.
        if (ResourceMap.Get(mapID) is { } map)
            txtName.Text = map.name;
        Load();
    }

    /// <summary>
    /// The result goes into the request as its range, so these strings are part of what the site is
    /// asked. An index other than 0 and 1 asks for the total.
    /// </summary>
    public string GetDateString() => tabDate.CurrentIndex switch
    {
        0 => "thisWeek",
        1 => "lastWeek",
        _ => "total",
    };

    /// <summary>Lists the players that the site's answer names, in its order.</summary>
    public void Show(LobbyReply reply) =>
        playersTable.Show((reply.Objects("players") ?? []).Index(), Fill, static _ => Shell.PlayClick());

    void Load()
    {
        load?.Stop();
        load = StartRoutine(RequestUpdate());
    }

    /// <summary>A failure leaves the list as it is.</summary>
    IEnumerator RequestUpdate()
    {
        // While a routine still waits here, another Load stops it before it has sent anything.
        yield return Wait.Frame;
        if (Config.rankingURL == "")
            yield break;
        ShowLoading();
        HttpExchange exchange;
        // The finally block takes the loading display down again even if the request throws.
        try
        {
            exchange = HttpExchange.Get(FormattableString.Invariant(
                $"{Config.rankingURL}ranking.php?tab=map&range={GetDateString()}&map_id={_mapID}"));
            yield return exchange.Wait();
        }
        finally
        {
            HideLoading();
        }
        if (LobbyReply.Of(exchange) is { } reply)
            Show(reply);
    }

    void Fill((int Index, LobbyReply Player) row, SceneObject cell)
    {
        var player = row.Player;
        // The rank is the place in the answer, counted from 1, so the order of the answer decides
        // it.
        cell.Get<RankBadge>("Rank")!.Show(row.Index + 1);
        cell.Get<Label>("Name")!.Text = player.Text("name");
        cell.Get<Label>("Details")!.Text = player.Text("details");
        ShowPicture(player, cell.Get<Image>("Icon")!);

        var reward = cell.Get<Reward_Content>("Reward")!;
        // Hidden first, or a cell filled before would keep its old reward when this player has
        // none or the item is unknown.
        reward.SetActive(false);
        if (player.Object("reward") is { } prize && ResourceItem.Get(prize.Number<int>("id")) is { } item)
            reward.Initialize(prize.Text("name"), new() { data_id = item.id, count = prize.Number<int>("count") });
    }

    void ShowPicture(LobbyReply player, Image icon)
    {
        // A load still running for this icon could otherwise finish late and put another player's
        // picture here.
        TextureManager.Get().CancelLoad(icon);
        icon.Sprite = spriteDefault;
        string address = player.Text("image_url");
        if (Config.IsWebAddress(address))
            icon.LoadImage(address, square: false, cache: true, spriteDefault);
        else if (player.Has("avatarUnitID"))
            icon.Sprite = ResourceUnit.Get(player.Number<long>("avatarUnitID"))?.sprite.Get();
    }
}
