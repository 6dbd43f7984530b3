namespace Orvane.Practice;

/// <summary>The one file that the world is kept in. It is replaced whole, and the one before it is kept in reserve.</summary>
sealed class SaveFile(string path, Action<string> log)
{
    bool isFailing;

    string Draft => path + ".new";

    string Reserve => path + ".old";

    /// <summary>The file if it is whole, else the reserve if that is, else every sound line of either.</summary>
    public Snapshot Load(out SaveDamage damage)
    {
        damage = SaveDamage.None;
        var newest = Read(path, out bool isWhole);
        if (isWhole)
            return newest!;

        var reserve = Read(Reserve, out isWhole);
        if ((newest ?? reserve) == null)
            return new Snapshot();

        damage = isWhole ? SaveDamage.RolledBack : SaveDamage.Salvaged;
        if (isWhole)
            return reserve!;

        var salvaged = reserve ?? new Snapshot();
        salvaged.LastID = Math.Max(salvaged.LastID, newest?.LastID ?? 0);
        foreach (var (key, value) in newest?.Entries ?? [])
            salvaged.Entries[key] = value;
        return salvaged;
    }

    /// <summary>A failure of any kind is logged once, and play goes on. An exception would end all later saving.</summary>
    public bool TrySave(Snapshot snapshot)
    {
        try
        {
            Replace(snapshot);
            isFailing = false;
        }
        catch (Exception error)
        {
            if (!isFailing)
                log($"Could not save the world: {error.Message}");
            isFailing = true;
        }
        return !isFailing;
    }

    void Replace(Snapshot snapshot)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var draft = File.Create(Draft))
        {
            snapshot.WriteTo(draft);
            draft.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Replace(Draft, path, Reserve);
        else
            File.Move(Draft, path);
    }

    /// <summary>Null when there is no such file.</summary>
    Snapshot? Read(string file, out bool isWhole)
    {
        isWhole = false;
        if (!File.Exists(file))
            return null;

        var snapshot = Snapshot.Parse(File.ReadAllBytes(file), out isWhole);
        if (!isWhole)
        {
            // Never written over: somebody may want to mend it.
            string aside = $"{file}.damaged-{Path.GetRandomFileName()}";
            File.Move(file, aside);
            log($"{file} is damaged and was put aside as {aside}.");
        }
        return snapshot;
    }
}
