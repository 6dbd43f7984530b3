namespace Orvane.Content;

/// <summary>
/// Makes some of the game's files out of sources. Writing the class is enough: it is found by itself. Steps run side by side,
/// and each only when its inputs or the builder's code have changed.
/// </summary>
interface IContentStep
{
    /// <summary>One word: the folder that holds what the step made.</summary>
    string Name { get; }

    /// <summary>The folders and files below <c>content/</c> that the step reads.</summary>
    IEnumerable<string> Inputs { get; }

    /// <summary>
    /// Adds its files to <paramref name="step"/>. A <see cref="DataException"/> ends it and is shown as the error.
    /// </summary>
    void Build(StepContext step);
}
