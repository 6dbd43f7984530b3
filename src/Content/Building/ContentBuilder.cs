/*
 * Runs a build in a fixed order: remove folders of steps that no longer exist, run the changed
 * steps in parallel, check file names, write the changed packs, publish patches. Stamps decide
 * what has changed, both for steps and for packs. Errors from all threads gather in one queue, and
 * once it holds any, no pack or patch is written. What steps made stays on disk between builds, so
 * an unchanged step still supplies its files to the packs.
 */
using System.Collections.Concurrent;

namespace Orvane.Content;

/// <summary>Runs the steps whose sources have changed, then writes the packs whose files have changed.</summary>
sealed class ContentBuilder(ContentFolders folders, IReadOnlyList<IContentStep> steps)
{
    readonly ConcurrentQueue<string> errors = new();

    /// <summary>
    /// Each step needs a public constructor without parameters. The interface itself counts as
    /// abstract and so drops out.
    /// </summary>
    public static List<IContentStep> FindSteps() =>
    [
        .. typeof(IContentStep).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IContentStep)))
            .Select(type => (IContentStep)Activator.CreateInstance(type)!),
    ];

    public BuildResult Build()
    {
        errors.Clear();
        Directory.CreateDirectory(folders.Made);
        Directory.CreateDirectory(folders.Packs);
        // A folder left behind by a removed step would still offer its files to the packs.
        foreach (string retired in Directory.GetDirectories(folders.Made).Except(steps.Select(FolderOf)))
            Directory.Delete(retired, recursive: true);

        // The filter does the work: it runs each step and keeps those that ran, failed ones
        // included. The array is filled before the next line lists the files, which must see the
        // new ones. Sorting hides the order in which threads finish.
        string[] stepsRun = [.. steps.AsParallel().Where(RunIfChanged).Select(step => step.Name).Order()];
        var filesByPack = Pack.Names.ToDictionary(pack => pack, pack => folders.MadeFor(pack).ToList());
        if (errors.IsEmpty)
            CheckNamesAreUnique(filesByPack.Values.SelectMany(files => files));
        string[] packsWritten = errors.IsEmpty ? [.. Pack.Names.Where(pack => WriteIfChanged(pack, filesByPack[pack]))] : [];
        var patches = new PatchFolder(folders.Patches);
        // Patches are also published when no pack changed but the patch folder is incomplete.
        if (errors.IsEmpty && (packsWritten.Length > 0 || !patches.IsComplete))
            patches.Publish(folders.Packs);
        return new BuildResult(stepsRun, packsWritten, [.. errors]);
    }

    string FolderOf(IContentStep step) => Path.Combine(folders.Made, step.Name);

    bool RunIfChanged(IContentStep step)
    {
        var inputs = step.Inputs
            .Select(input => Path.Combine(folders.Sources, input))
            .SelectMany(path => File.Exists(path) ? [path] : ContentFolders.FilesIn(path));
        // The stamp takes the inputs' sizes and times here, before the work. A source edited
        // during the build therefore no longer matches, and the step runs again next time.
        var stamp = new Stamp(Path.Combine(FolderOf(step), "stamp"), inputs, step.GetType(), typeof(Pack));
        if (stamp.IsCurrent)
            return false;

        stamp.Erase();
        var context = new StepContext(folders);
        try
        {
            step.Build(context);
        }
        catch (Exception error)
        {
            // Parallel loops wrap what they catch in an AggregateException; the first inner one is
            // shown. A DataException speaks for itself, anything else is given with its stack
            // trace.
            var cause = (error as AggregateException)?.Flatten().InnerException ?? error;
            context.Error(cause is DataException ? cause.Message : $"The step \"{step.Name}\" failed: {cause}");
        }

        foreach (string error in context.Errors)
            errors.Enqueue(error);
        // After an error the earlier files stay as they were, and the erased stamp makes the step
        // run again.
        if (context.Errors.Count == 0)
        {
            // Mirror deletes what is not among the step's files, and the stamp is not, so it has
            // to be saved afterwards.
            Mirror(context.Files, FolderOf(step));
            stamp.Save();
        }
        return true;
    }

    /// <summary>Files that come out the same keep their time, and so their pack is not written again.</summary>
    static void Mirror(IReadOnlyDictionary<string, byte[]> files, string folder)
    {
        // Full paths bring the keys, written with forward slashes, into the form of the paths
        // found on disk, so that the two can be compared.
        var wanted = files.ToDictionary(file => Path.GetFullPath(file.Key, folder), file => file.Value);
        foreach (string stale in ContentFolders.FilesIn(folder).Except(wanted.Keys))
            File.Delete(stale);
        foreach (var (path, bytes) in wanted)
        {
            if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
    }

    void CheckNamesAreUnique(IEnumerable<string> files)
    {
        // Folders and packs do not count: Units/a.png and Image/a.png clash. WriteIfChanged relies
        // on this, since its dictionary throws on a repeated name.
        foreach (var same in files.GroupBy(Path.GetFileName).Where(group => group.Count() > 1))
        {
            string places = string.Join(" and ", same.Select(path => Path.GetRelativePath(folders.Made, path)));
            errors.Enqueue($"{same.Key}: the game finds files by name alone, and this one is made as {places}");
        }
    }

    bool WriteIfChanged(string pack, List<string> files)
    {
        string path = Path.Combine(folders.Packs, pack + Pack.Extension);
        string stampPath = Path.Combine(folders.Output, "stamps", pack);

        // The pack is among its own inputs, so that one that was cut or replaced is written again.
        if (File.Exists(path) && new Stamp(stampPath, [.. files, path], typeof(Pack)).IsCurrent)
            return false;

        // The pack is written beside the old one and moved over it once closed, so an interrupted
        // write leaves the old pack whole.
        string unfinished = path + ".new";
        using (var target = File.Create(unfinished))
            Pack.Write(target, pack, files.ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes));
        File.Move(unfinished, path, overwrite: true);

        // A new stamp is needed, made after the move, because it records the size and time of the
        // finished pack.
        var stamp = new Stamp(stampPath, [.. files, path], typeof(Pack));
        stamp.Erase();
        stamp.Save();
        return true;
    }
}

sealed record BuildResult(
    IReadOnlyList<string> StepsRun, IReadOnlyList<string> PacksWritten, IReadOnlyList<string> Errors);
