namespace Orvane.Tests;

public sealed class CommandLineTests
{
    [Theory]
    [InlineData("", "", "", null)]
    [InlineData("--dev", "", "", null)]
    [InlineData("look Gallery --out pictures", "look", "Gallery", "pictures")]
    [InlineData("look --out --all", "look", "", null)]
    [InlineData("--out look", "", "", "look")]
    public void SplitsCommandArgumentsAndOptions(string words, string command, string arguments, string? folder)
    {
        var line = new CommandLine(words.Split(' ', StringSplitOptions.RemoveEmptyEntries));

        Assert.Equal((command, arguments, folder), (line.Command, string.Join(' ', line.Arguments), line.Value("out")));
    }
}
