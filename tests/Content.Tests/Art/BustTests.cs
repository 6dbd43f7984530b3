/*
 * Busts are painted from source lines and compared by the hex text of their PNG bytes, because
 * arrays would compare by reference. One test changes a plain figure in one respect at a time and
 * wants no two pictures alike. The other wants as many different pictures as there are moods, for
 * each face and hat.
 */
using Orvane.Content.Art;
using Orvane.Formats;

namespace Orvane.Tests;

public class BustTests
{
    [Fact]
    public void WhateverAFigureCanWearLooksLikeNothingElseOnItsBust()
    {
        // The plain figure comes in once, among the faces; leaving "crop" and "tunic" out below
        // keeps it from matching itself.
        string[] looks =
        [
            .. Named<Face>().Select(face => $"{face} crop tunic"),
            .. Named<HairStyle>().Except(["crop"]).Select(hair => $"calm {hair} tunic"),
            .. Named<Garment>().Except(["tunic"]).Select(garment => $"calm crop {garment}"),
            .. Named<Hat>().Concat(Named<Weapon>()).Concat(["bald", "beard", "spectacles", "buckler", "shield", "cape"])
                .Select(thing => $"calm {(thing == "bald" ? "" : "crop ")}tunic {thing}"),
        ];

        var busts = looks.ToLookup(
            look => Convert.ToHexString(Png.Encode(Busts.PaintPerson(new("test", 0, ["1", "male",
                .. look.Split(' ')])).First().Picture)));

        Assert.DoesNotContain(busts, same => same.Count() > 1);
    }

    [Fact]
    public void EachMoodShowsOnEachFaceUnderEachHat()
    {
        foreach (string face in Named<Face>())
        {
            foreach (string hat in Named<Hat>())
            {
                var line = new SourceLine("test", 0, ["1", "female", face, "crop", "tunic", hat]);
                Assert.Equal(Enum.GetValues<Mood>().Length,
                    Busts.PaintPerson(line).DistinctBy(bust => Convert.ToHexString(Png.Encode(bust.Picture))).Count());
            }
        }
    }

    static IEnumerable<string> Named<T>() where T : struct, Enum => Enum.GetNames<T>().Select(SourceLine.NameOf);
}
