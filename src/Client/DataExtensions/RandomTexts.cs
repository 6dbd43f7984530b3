/*
 * Hands the current stage's random source to the store's overloads that take one, so these draws
 * advance the same sequence as other users of that source.
 */
namespace Orvane;

/// <summary>Party names and tips, drawn with the stage's random source.</summary>
public static class RandomTexts
{
    extension(ResourceManager store)
    {
        public string GetRandomPartyNamePrefix() => store.GetRandomPartyNamePrefix(Stage.Current.Random);

        public string GetRandomPartyNameSuffix() => store.GetRandomPartyNameSuffix(Stage.Current.Random);

        public string GetRandomPartyName() => store.GetRandomPartyName(Stage.Current.Random);

        public string GetRandomUsefulTip() => store.GetRandomUsefulTip(Stage.Current.Random);
    }
}
