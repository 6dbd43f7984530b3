namespace Orvane.Content;

/// <summary>Takes what lies in <c>content/files/PACK/</c> into that pack as it is.</summary>
sealed class FilesStep : IContentStep
{
    public string Name => "files";

    public IEnumerable<string> Inputs => [Name];

    public void Build(StepContext step)
    {
        foreach (var file in step.Sources(Name))
            step.Add(file.Name["content/files/".Length..], file.ReadBytes());
    }
}
