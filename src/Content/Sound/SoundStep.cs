/*
 * Builds the game's sounds from text in three stages. One ScoreReader gathers the scores and
 * programs from the source files, Mixdown renders a clip for each score in parallel, and the bank
 * and the table of names are written last. The table repeats the clip paths through ClipOf, so a
 * row always points at the path its clip was added under.
 */
using System.Collections.Concurrent;
using System.Xml.Linq;

namespace Orvane.Content;

/// <summary>Turns the scores in <c>content/sounds/</c> into clips and the table that names them, and makes the bank.</summary>
sealed class SoundStep : IContentStep
{
    const int LoopTheClip = 1;
    const int MaxAtOnce = 4;
    const float ShortestGap = 0.05f;
    const float MusicReturn = 0.8f;

    /// <summary>What varies in pitch is also up to so much quieter.</summary>
    const float VaryingVolume = 0.15f;

    public string Name => "sounds";

    public IEnumerable<string> Inputs => [Name];

    public void Build(StepContext step)
    {
        var reader = new ScoreReader();
        // False sorts before true, so instruments.txt comes first and the scores find its
        // instruments by name.
        var files = step.Sources(Name, ".txt").OrderBy(file => Path.GetFileName(file.Name) != "instruments.txt");
        step.ForEach(files, file => reader.Read(file.ReadText(), file.Name));
        // Nothing is rendered from scores that were read only in part.
        if (step.Errors.Count > 0)
            return;

        // The few tunes are nearly all the work, so they start first and each on a thread of its own.
        var queue = reader.Scores.OrderByDescending(score => score.IsMusic);
        // Without buffering a thread takes one score at a time, not a batch of tunes. This calls
        // step.Add from several threads, in no fixed order.
        Parallel.ForEach(
            Partitioner.Create(queue, EnumerablePartitionerOptions.NoBuffering),
            score => step.Add(ClipOf(score), Mixdown.Render(score)));
        if (reader.Programs.Count > 0)
            step.Add("Sounds/Instruments/bank.sf2", InstrumentBank.Write(reader.Programs));
        // Each name gets its own row, and names of one score share its clip. IDs count from 1 in
        // reading order, so a sound put in earlier shifts those after it.
        var rows = reader.Scores.SelectMany(score => score.Names, (score, name) => (score, name));
        var table = new XElement("Sounds", rows.Select((row, index) => Row(index + 1, row.name, row.score)));
        step.Add($"{Pack.Commons}/Sounds.xml", table.ToString());
    }

    static string ClipOf(Score score) => $"Sounds/{score.Names[0]}.{(score.IsMusic ? "music" : "wav")}";

    /// <summary>
    /// A null child is left out by XElement, so a score without duck has no SideChain, while a duck
    /// of 0 still has one. Sustain is the length in seconds: 8 beats at tempo 120 give 4.
    /// </summary>
    static XElement Row(int id, string name, Score score) => new(
        "Sound",
        new XAttribute("ID", id),
        new XElement("Name", name),
        new XElement("Category", score.IsMusic ? "BGM" : "FX"),
        new XElement("Loop", score.Loops ? LoopTheClip : 0),
        new XElement("MaxInstanceCount", score.IsMusic ? 0 : MaxAtOnce),
        new XElement("MinTimeBetweenPlayCalls", ShortestGap),
        new XElement(
            "SubItem",
            new XElement("AudioClip", ClipOf(score)),
            new XElement("RandomPitch", score.Vary),
            new XElement("RandomVolume", score.Vary > 0 ? VaryingVolume : 0)),
        score.Duck is not { } volume ? null : new XElement(
            "SideChain",
            new XElement("Target", "BGM"),
            new XElement("Volume", volume),
            new XElement("Sustain", score.Beats * 60 / score.Tempo),
            new XElement("Release", MusicReturn)));
}
