using System.Security.Cryptography;

namespace Orvane.Practice;

/// <summary>A wedding of townsfolk that never ends, so that one player alone has some to visit.</summary>
sealed class TownWedding(int number, string password) : Wedding(password)
{
    const int Groom = 2072, Bride = 2073;

    public override bool StaysOpen => true;

    /// <summary>An open one and a private one, in a world with bots, once somebody asks.</summary>
    public static void OpenAll(PracticeServer server)
    {
        if (server.Bots.Count == 0 || server.World.Instances<TownWedding>().Any())
            return;
        string[] passwords = ["", RandomNumberGenerator.GetString("0123456789", 4)];
        foreach (var (number, password) in passwords.Index())
        {
            var land = server.Data.LandOf((int)GameData.MARRIAGE.WEDDING_MAP_IDS[number + 1])!;
            server.World.OpenInstance(land, new TownWedding(number, password) { GroomID = 0, BrideID = 0 });
        }
    }

    public override string GroomName(Player reader) => reader.Translate($"Wedding_Groom_{number}");

    public override string BrideName(Player reader) => reader.Translate($"Wedding_Bride_{number}");

    protected override void OnOpened()
    {
        base.OnOpened();
        Field.Add(new Resident(Field, ResourceUnit.Get(Groom)!, Field.Land.SpotAt("GROOM")!.Value));
        Field.Add(new Resident(Field, ResourceUnit.Get(Bride)!, Field.Land.SpotAt("BRIDE")!.Value));
    }
}
