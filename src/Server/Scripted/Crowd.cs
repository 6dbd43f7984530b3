namespace Orvane.Practice;

/// <summary>Scripted walkers who wander about one map, each on a socket of its own. They are named Walk1, Walk2 and so on.</summary>
public sealed class Crowd : IDisposable
{
    readonly List<ScriptedClient> walkers = [];

    /// <summary>Returns when all are on the map.</summary>
    /// <param name="mapID">The first town, unless another is given.</param>
    /// <param name="edit">Changes each one's record first.</param>
    public Crowd(PracticeServer server, int count, int? mapID = null, Action<TPlayer>? edit = null)
    {
        for (int number = server.PlayersOnline.Count + 1; walkers.Count < count; number++)
        {
            string name = $"Walk{number}";
            int slot = server.AddCharacter(name, name, edit, mapID);
            var walker = new ScriptedClient(server, name) { IsAbsentMinded = true };
            walker.Send(walker.LoginRequest(slot));
            walker.Wander(seed: number);
            walkers.Add(walker);
        }
        walkers.ForEach(walker => walker.WaitUntil(() => walker.Me is not null, "the first field"));
    }

    public IReadOnlyList<ScriptedClient> Walkers => walkers;

    /// <summary>Not needed with a server that is driven by hand.</summary>
    public void Update() => walkers.ForEach(walker => walker.Update());

    public void Dispose() => walkers.ForEach(walker => walker.Dispose());
}
