/*
 * Checks how CommandLine splits words into command, arguments and options, and how it then judges
 * the options against the usage text of a command, with LookCommand as the example.
 */
namespace Orvane.Tests;

public sealed class CommandLineTests
{
    /// <summary>
    /// The word after an option becomes its value, so "--out look" leaves no command. If another
    /// option follows instead, the value is null.
    /// </summary>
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

    [Theory]
    [InlineData("look Gallery --long --size 9x9 --out pictures", null)]
    [InlineData("look Gallery --lnog", "There is no option --lnog")]
    [InlineData("look Gallery --out", "--out needs a value")]
    [InlineData("look --out --all", "--out needs a value")]
    [InlineData("look --long Gallery", "\"Gallery\" belongs to no option")]
    public void AnOptionThatTheCommandDoesNotNameIsRefused(string words, string? expected)
    {
        string? fault = new CommandLine(words.Split(' ')).FaultAgainst(new LookCommand().Usage);

        // Only the beginning of the message is compared. Where no fault is expected, the full text
        // is kept, so a failure shows all of it.
        Assert.Equal(expected, fault?.Head(expected?.Length ?? fault.Length));
    }
}
