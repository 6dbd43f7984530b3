namespace Orvane;

/// <summary>What client and server both know of collections.</summary>
public static class CollectionRule
{
    /// <summary>Whether the collection is meant for this job and gender.</summary>
    public static bool Suits(ResourceCollection collection, TPlayerPublic? character) =>
        character is not null && (collection.job <= 0 || collection.job == character.job)
        && (collection.gender ?? character.gender) == character.gender;
}
