namespace Orvane;

public static class IListExtensions
{
    /// <summary>Puts the list into a random order, each as likely as any other.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count; i++)
        {
            int other = Stage.Current.Random.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
