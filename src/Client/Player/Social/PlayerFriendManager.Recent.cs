namespace Orvane;

// The players last met in parties and matches, which the device keeps for each character.
public sealed partial class PlayerFriendManager
{
    public const int MAX_RECENT_PLAYER_COUNT = 20;

    const string RECENT_PLAYERS = "RecentPlayers_";

    readonly List<TPlayer> _recentPlayers = [];

    string RecentKey => RECENT_PLAYERS + ValueGrammar.Print(Owner.gs_id);

    /// <summary>The oldest comes first.</summary>
    public List<TPlayer> GetRecentPlayers() => _recentPlayers;

    public void AddRecentPlayer(TParty? tParty) => tParty?.players.ForEach(AddRecentPlayer);

    /// <summary>Somebody who is listed already keeps their place.</summary>
    public void AddRecentPlayer(TPlayer? tPlayer)
    {
        if (tPlayer == null || tPlayer.id == Owner.gs_id || _recentPlayers.Exists(met => met.id == tPlayer.id))
            return;
        if (_recentPlayers.Count >= MAX_RECENT_PLAYER_COUNT)
            _recentPlayers.RemoveAt(0);
        _recentPlayers.Add(new() { id = tPlayer.id, location = tPlayer.location, @public = tPlayer.@public });
        SaveRecentPlayers();
    }

    /// <summary>What cannot be read counts as nobody.</summary>
    public void LoadRecentPlayers()
    {
        _recentPlayers.Clear();
        _recentPlayers.AddRange(
            StoredRecord.Load<SearchPlayerResult>(RecentKey)?.players.TakeLast(MAX_RECENT_PLAYER_COUNT) ?? []);
    }

    public void SaveRecentPlayers()
    {
        var stored = new SearchPlayerResult();
        stored.players.AddRange(_recentPlayers);
        StoredRecord.Save(RecentKey, stored);
    }
}
