/*
 * Opens real log files in a temporary folder and checks the file names and the text that LogFile
 * leaves there.
 */
using System.Runtime.ExceptionServices;

namespace Orvane.Tests;

public sealed class LogFileTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    IEnumerable<string> Files => folder.GetFiles().Select(file => file.Name).Order(StringComparer.Ordinal);

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void ALogIsSetAsideOnlyOnceItsProgramHasEnded()
    {
        string path = Path.Combine(folder.FullName, "game.log");
        // The second log opens while the first still holds game.log, so it becomes game.2.log.
        // Only when both are closed does the next one move game.log to game.previous.log.
        using (new LogFile(path))
        using (new LogFile(path))
            Assert.Equal(["game.2.log", "game.log"], Files);

        using (new LogFile(path))
            Assert.Equal(["game.2.log", "game.log", "game.previous.log"], Files);
    }

    [Fact]
    public void AnExceptionThatEndsTheProgramIsKept()
    {
        string path = Path.Combine(folder.FullName, "game.log");
        // Raises the unhandled exception event directly, so the test process itself lives on.
        using (new LogFile(path))
            ExceptionHandling.RaiseAppDomainUnhandledExceptionEvent(new InvalidOperationException("Out of sorts"));

        Assert.Contains("Out of sorts", File.ReadAllText(path));
    }
}
