namespace Orvane;

/// <summary>A place in a ranking: on a medal for the first three, plain after them, and a dash for none.</summary>
public sealed class RankBadge : Widget
{
    readonly List<SceneObject> medals = [];
    readonly Label txtTop = null!, txtRank = null!;

    public void Show(long rank)
    {
        foreach (var (index, medal) in medals.Index())
            medal.SetActive(rank == index + 1);
        bool hasMedal = rank >= 1 && rank <= medals.Count;
        txtTop.SetActive(hasMedal);
        txtRank.SetActive(!hasMedal);
        (hasMedal ? txtTop : txtRank).Text = rank >= 1 ? ValueGrammar.Print(rank) : "-";
    }
}
