/*
 * Checks how a unit's clothes record becomes pictures on the layers of its body, one slot at a
 * time. The constructor opens a bundle of tiny textures, loads unit and item tables that refer to
 * them, and builds a skin with a renderer and a slot for seven layers. A test changes the shared
 * clothes record, calls Update for the layers concerned and reads the result through Shown or
 * Slot. Changing the record alone shows nothing, so a layer that is not updated keeps its earlier
 * look.
 */
using static Orvane.UnitSkinSlot;

namespace Orvane.Tests;

public class AppearanceTests : StoreTest
{
    const int LongHair = 501, Bald = 507, BaldCap = 20000, Cap = 1, Helmet = 2, Pin = 3, Sword = 4, Spear = 5, Lantern = 6;

    readonly UnitSkin skin;
    readonly TUnitClothes clothes = new() { hair = Item(LongHair), equip_slot = new(), avatar_slot = new() };

    public AppearanceTests()
    {
        string[] sheets = ["hair", "hair2", "hair3", "hair4", "bald", "gear"];
        Open("Units", [.. sheets.Select(name => (name + ".png", (object)new Texture(4, 4))), ("lantern.prefab", "<Object />")]);
        // The four sprites of the long hair are front and back without a hat (1 and 3) and under
        // one (2 and 4). The bald item has a front only.
        LoadTables(Table("Units", "<U ID='100'/>"), Table("Items", $"""
            <I ID='{LongHair}'><EquipSprite>hair.png</EquipSprite><EquipSprite2>hair2.png</EquipSprite2>
              <EquipSprite3>hair3.png</EquipSprite3><EquipSprite4>hair4.png</EquipSprite4></I>
            <I ID='{Bald}'><EquipSprite>bald.png</EquipSprite></I>
            <I ID='{Lantern}'><Tag>USE_PREFAB</Tag><Prefab>Units/lantern.prefab</Prefab></I>
            {Gear(BaldCap)}{Gear(Cap)}{Gear(Helmet, "WHOLE_HAT")}{Gear(Pin, "NOT_CHANGE_HAIR_EQUIP")}
            {Gear(Sword)}{Gear(Spear, "SPEAR")}
            """));
        skin = new SceneObject("Body").Add<UnitSkin>();
        foreach (var type in new[] { Hat, HatMask, Hair, HairBack, Weapon, WeaponSpear, Shield })
        {
            var layer = new SceneObject($"{type}", skin.Object);
            layer.Add<SpriteRenderer>();
            // Slots are found by the number of their type, so the array index has to match the
            // layer.
            skin.slots[(int)type] = layer.Add<SkinSlot>();
        }
    }

    /// <summary>
    /// A plain hat swaps both hair sheets, WHOLE_HAT leaves a bald front and no back, and
    /// NOT_CHANGE_HAIR_EQUIP keeps the hair as it is without a hat.
    /// </summary>
    [Theory]
    [InlineData(0, "hair", "hair3")]
    [InlineData(Cap, "hair2", "hair4")]
    [InlineData(Helmet, "bald", null)]
    [InlineData(Pin, "hair", "hair3")]
    public void TheHairFollowsTheHat(int hat, string front, string? back)
    {
        // Starting under the cap makes the other cases prove that the hair changes back, not just
        // that it starts out right.
        clothes.equip_slot!.hat = Item(Cap);
        Update(Hat, HatMask, Hair, HairBack);

        clothes.equip_slot.hat = hat == 0 ? null : Item(hat);
        Update(Hat, HatMask, Hair, HairBack);

        Assert.Equal((front, back), (Shown(Hair), Shown(HairBack)));
    }

    [Fact]
    public void ABaldHeadWearsItsCapAndAnUnchangedLayerIsLeftAlone()
    {
        clothes.hair = Item(Bald);

        // The first call puts on the cap that goes with bald hair, the second finds it already
        // there, and CapeBack has no slot in this skin.
        Assert.Equal([true, false, false], [Update(Hat), Update(Hat), Update(CapeBack)]);
        Assert.Equal(BaldCap, Slot(Hat).dataID);
    }

    [Fact]
    public void OnlyACostumeSpearHidesTheShieldAndOnlyASpearShowsItsLayer()
    {
        clothes.equip_slot!.weapon = Item(Spear);
        clothes.equip_slot.shield = Item(Cap);
        Update(Shield, WeaponSpear);
        // A spear in equip_slot shows its own layer and leaves the shield alone.
        Assert.Equal(("gear", "gear"), (Shown(Shield), Shown(WeaponSpear)));

        clothes.avatar_slot!.weapon = Item(Spear);
        Update(Shield);
        // The shield is not updated again, so its null below still comes from the costume spear.
        // The sword then hides the spear layer although equip_slot holds a spear.
        clothes.avatar_slot.weapon = Item(Sword);
        Update(WeaponSpear);

        Assert.Equal((null, null), (Shown(Shield), Shown(WeaponSpear)));
    }

    [Fact]
    public void ATintDoesNotStayForTheNextItem()
    {
        clothes.equip_slot!.weapon = new TItem { data_id = Sword, color = 0xFFFF0000 };
        Update(Weapon);
        Assert.Equal(Color.Red, Slot(Weapon).gs_SpriteRenderer!.Material!.Tint);

        clothes.equip_slot.weapon = Item(Spear);
        Update(Weapon);

        // The spear has no colour of its own, so the layer must go back to white instead of
        // keeping the sword's red.
        Assert.Equal(Color.White, Slot(Weapon).gs_SpriteRenderer!.Material!.Tint);
    }

    [Fact]
    public void AnItemsObjectThatArrivesTooLateIsNotAttached()
    {
        clothes.equip_slot!.weapon = Item(Lantern);
        Update(Weapon);
        // The sword replaces the lantern before the stage has stepped, while the lantern's prefab
        // is still on its way.
        clothes.equip_slot.weapon = Item(Sword);
        Update(Weapon);
        Stage.Step(3);
        Assert.Null(Slot(Weapon).go);

        clothes.equip_slot.weapon = Item(Lantern);
        Update(Weapon);
        Stage.Step(3);

        // With nothing in between, the same prefab does arrive. It hangs on the body, not on the
        // weapon's layer.
        Assert.Same(skin.Object, Slot(Weapon).go?.Parent);
    }

    [Fact]
    public void APreviewLeavesNothingBehindAndTheRecordAsItWas()
    {
        var cell = Template.Of("<AnimatedSprite><Camera name='Camera' enabled='false' /></AnimatedSprite>");
        var master = new TPlayer { @public = new() { gm_level = Constants.GMSetting.COMMUNITY_MASK } };

        long id =
            CoroutineManager.StartGetID(GameUtility.PopPreviewCell(cell, master, clothes, _ => Assert.Fail("It was abandoned.")));
        Assert.Single(Stage.FindAll<Camera>());
        // Stopping the coroutine halfway must still remove the camera it brought, skip the
        // callback and leave the hair in the caller's record.
        CoroutineManager.Stop(id);
        Stage.Step(3);

        Assert.Empty(Stage.FindAll<Camera>());
        Assert.NotNull(clothes.hair);
    }

    static TItem Item(int id) => new() { data_id = id };

    static string Gear(int id, string tag = "UNKNOWN") => $"<I ID='{id}'><Tag>{tag}</Tag><EquipSprite>gear.png</EquipSprite></I>";

    SkinSlot Slot(UnitSkinSlot type) => skin.slots[(int)type]!;

    /// <summary>
    /// Null stands for a missing or disabled renderer as well as for one without a texture.
    /// </summary>
    string? Shown(UnitSkinSlot type) =>
        Slot(type).gs_SpriteRenderer is { Enabled: true } renderer ? renderer.Material?.Texture?.Name : null;

    /// <summary>
    /// Count goes through the whole list, where Any would stop at the first changed layer and leave
    /// the rest as they were. The result tells whether at least one layer changed.
    /// </summary>
    bool Update(params UnitSkinSlot[] types) =>
        types.Count(type => GameUtility.UpdateEquipment(ResourceUnit.Get(100)!, skin, type, clothes, [], asyncLoad: true)) > 0;
}
