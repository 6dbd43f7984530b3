using System.Diagnostics;

namespace Orvane.Content;

/// <summary>
/// Builds the packs of the working copy that it lies in. With <c>--all</c> it starts from nothing; <c>--preview FOLDER</c> writes
/// the painter's contact sheets instead.
/// </summary>
static class Program
{
    static int Main(string[] words)
    {
        var folders =
            ContentFolders.WorkingCopy ?? throw new InvalidOperationException("The builder runs only in a working copy.");
        if (words is ["--preview", var target])
        {
            Art.Previews.Write(folders, target);
            return 0;
        }
        if (words.Contains("--all") && Directory.Exists(folders.Output))
            Directory.Delete(folders.Output, recursive: true);

        var watch = Stopwatch.StartNew();
        var result = new ContentBuilder(folders, ContentBuilder.FindSteps()).Build();
        foreach (string error in result.Errors)
            Console.Error.WriteLine($"content : error : {error}");
        string steps = string.Join(", ", result.StepsRun);
        Console.WriteLine($"Ran [{steps}] and wrote {result.PacksWritten.Count} packs in {watch.ElapsedMilliseconds} ms.");
        return result.Errors.Count == 0 ? 0 : 1;
    }
}
