namespace Orvane.Practice;

/// <summary>
/// Scripted walkers who wander about one map, each on a socket of its own. Their names are numbered: Walk1, Walk2.
/// </summary>
public sealed class Crowd : IDisposable
{
    readonly List<ScriptedClient> walkers = [];

    /// <summary>Returns when all are on the map. Those whom the server knows from before come back as they were.</summary>
    /// <param name="mapID">The first town, unless another is given.</param>
    /// <param name="edit">Changes each one's record first.</param>
    /// <param name="family">What their names begin with.</param>
    public Crowd(PracticeServer server, int count, int? mapID = null, Action<TPlayer>? edit = null, string family = "Walk")
    {
        for (int number = server.PlayersOnline.Count + 1; walkers.Count < count; number++)
        {
            string name = $"{family}{number}";
            int slot = server.HasCharacter(name) ? 0 : server.AddCharacter(name, name, edit, mapID);
            var walker = new ScriptedClient(server, name) { IgnoresMessages = true };
            walker.Send(walker.LoginRequest(slot));
            walker.Wander(seed: number);
            walkers.Add(walker);
        }
        walkers.ForEach(walker => walker.WaitUntil(() => walker.Me != null, "the first field"));
    }

    public IReadOnlyList<ScriptedClient> Walkers => walkers;

    /// <summary>Not needed with a server that is driven by hand.</summary>
    public void Update() => walkers.ForEach(walker => walker.Update());

    public void Dispose() => walkers.ForEach(walker => walker.Dispose());
}
