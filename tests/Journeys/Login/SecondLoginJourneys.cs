namespace Orvane.Tests;

public sealed class SecondLoginJourneys : FieldJourney
{
    const int Logins = 4;

    [Fact]
    public void ALoginKeepsNothingOfTheOneBefore()
    {
        EnterWorld();
        List<Dictionary<string, long>> counts = [];
        for (int login = 0; login < Logins; login++)
        {
            LogOutAndIn();
            // Goes to a pool, and is of a template that the next login reads anew.
            Ann.PlayEffect("FX_Hasted", isLoop: true, 0);
            Ann.ClearEffectAll();
            Received.Clear();
            counts.Add(Census.Take(Stage));
        }

        Assert.Equal(1, counts[^1][nameof(MyPlayer)]);
        Assert.Empty(Census.Growing(counts));
    }
}
