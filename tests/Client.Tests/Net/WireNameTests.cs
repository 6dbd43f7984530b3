namespace Orvane.Tests;

public class WireNameTests
{
    /// <summary>The compiler would prefer the game's class without a word, and the record could not be named any more.</summary>
    [Fact]
    public void NoClassOfTheGameHidesATypeOfTheWire() =>
        Assert.Empty(NamesBeside(typeof(Client)).Intersect(NamesBeside(typeof(Packet))));

    static IEnumerable<string> NamesBeside(Type one) =>
        one.Assembly.GetTypes().Where(type => !type.IsNested && type.Namespace == one.Namespace).Select(type => type.Name);
}
