using System.Runtime.CompilerServices;

namespace Orvane.Tests;

/// <summary>What tests found when somebody last read it and called it right. It lies in files beside them.</summary>
static class Approved
{
    /// <summary>Set this variable to write the files of the tests that run anew; then look at the difference before you commit.</summary>
    const string Variable = "APPROVE";

    public static bool IsWrittenAnew => Environment.GetEnvironmentVariable(Variable) != null;

    public static void AssertLines(string file, string[] found, [CallerFilePath] string testFile = "")
    {
        string path = Path.Combine(Path.GetDirectoryName(testFile)!, file);
        if (IsWrittenAnew)
            File.WriteAllLines(path, found);

        string[] approved = File.ReadAllLines(path);
        string[] changes =
            [.. approved.Except(found).Select(line => "- " + line), .. found.Except(approved).Select(line => "+ " + line)];
        Assert.True(changes is [], $"This differs from {path} ({Variable}=1 accepts it):\n"
            + string.Join('\n', changes.OrderBy(line => line[2..], StringComparer.Ordinal)));
    }
}
