using System.Diagnostics.CodeAnalysis;
using static Orvane.UnitSkinSlot;

namespace Orvane;

/// <summary>Finds what a player wears among the sheets of busts, and puts it together.</summary>
static class BustWardrobe
{
    const int PlainFace = 601, Brows = 4;
    const string FigureSheet = "equip_", BustSheet = "bust_", Undershirt = "linen";

    /// <summary>The dark line round all that stands in the world.</summary>
    static readonly uint Line = Color.FromBytes(0x3A, 0x24, 0x30).Packed;

    /// <summary>Null for somebody who has no bust: a game master in uniform, or a body that the sheets do not know.</summary>
    public static Texture? Paint(TPlayer player, Mood mood)
    {
        if (player.IsGameMaster(Constants.GMSetting.COMMUNITY_MASK))
            return null;
        bool hidesHat = HidesHat(player);
        var clothes = player.clothes;
        long body = player.@public?.avatarUnitID ?? 0;
        var hair = ItemOn(Hair).GetData();
        var dye = ResourceItem.Get(clothes?.hair_color_item_id ?? 0);
        string? face = SheetOf(ItemOn(Head).GetData() ?? ResourceItem.Get(PlainFace));
        if (Load($"{face}_{(int)mood}") is not { } features)
            return null;

        // Skin and undershirts are cut alike, for men or for women.
        string undershirt = BustSheet + Undershirt + face![^2..];
        var shades = (dye ?? hair)?.SkinColors ?? [];
        var sheets = new BustSheets
        {
            Face = InShades(features, shades, from: Brows * BustSheets.Pixels),
            Hair = dye == null ? Load(SheetOf(hair)) : InShades(Load($"{SheetOf(hair)}_dye"), shades),
            Hat = Worn(Hat),
            Clothes = Worn(Clothes) ?? Load(undershirt),
            Cape = Worn(CapeBack),
            Spectacles = Worn(FaceDecoration),
            Weapon = Worn(Weapon),
            Shield = Worn(Shield),
        };
        return new Texture(BustSheets.Width, BustSheets.Height, BustComposer.Compose(sheets, Line));

        TItem? ItemOn(UnitSkinSlot slot) => GameUtility.GetClothItem(slot, clothes, dead: false, showAvatar: true, hidesHat);

        // A thing's sheet is named like that of the small figure.
        string? SheetOf(ResourceItem? item) => item?.GetEquipSprite(body, null).GetName() is { } path
            ? Path.GetFileNameWithoutExtension(path).Replace(FigureSheet, BustSheet, StringComparison.Ordinal) : null;

        uint[]? Worn(UnitSkinSlot slot) =>
            ItemOn(slot) is { } item && Load(SheetOf(item.GetData())) is { } sheet ? Tinted(sheet, item.color) : null;
    }

    public static bool HidesHat(TPlayer player) =>
        Scene_Game.Get()?.GetUnitByPlayerID(player.id)?.gs_tunit?.hideHat ?? player.@private?.hide_hat ?? false;

    static uint[]? Load(string? name) => name == null ? null : Assets.Load<Texture>($"Units/{name}.png")?.Pixels;

    static uint[] Tinted(uint[] sheet, uint tint)
    {
        if (tint == 0)
            return sheet;
        var color = tint.ToColor().ToVector();
        return Array.ConvertAll(sheet, pixel => Color.FromVector(Color.FromPacked(pixel).ToVector() * color).Packed);
    }

    /// <summary>Colours what is painted in greys: the lighter the grey, the later the shade. Ribbons keep their colours.</summary>
    [return: NotNullIfNotNull(nameof(sheet))]
    static uint[]? InShades(uint[]? sheet, IReadOnlyList<Color> shades, int from = 0)
    {
        if (sheet == null || shades.Count == 0)
            return sheet;
        uint[] colored = [.. sheet];
        for (int i = from; i < colored.Length; i++)
        {
            var grey = Color.FromPacked(colored[i]);
            if (grey.A == 0 || grey.R != grey.G || grey.G != grey.B)
                continue;
            float place = grey.R * (shades.Count - 1);
            int darker = Math.Min((int)place, shades.Count - 1), lighter = Math.Min(darker + 1, shades.Count - 1);
            colored[i] = (Color.Lerp(shades[darker], shades[lighter], place - darker) with { A = grey.A }).Packed;
        }
        return colored;
    }
}
