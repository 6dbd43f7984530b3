/*
 * Draws one row of the house ranking from either a THousingInfo or a JSON text. Both RefreshCell
 * overloads end in the private Show, which stores the owner in _fakeTPlayer and sets badge, texts,
 * button and preview. The click handlers read that stored owner later through WithOwner, so a
 * click acts on whatever was drawn last. Parse, Field and Number turn malformed text and absent or
 * mistyped values into defaults, so a bad record still gives a row.
 */
using System.Text.Json;

namespace Orvane;

/// <summary>A house in the ranking.</summary>
public sealed class Popup_Housing_Rank_Cell : Widget
{
    readonly RankBadge badge = null!;
    readonly PlayerBust preview = null!;
    readonly Label txtName = null!, txtScore = null!, txtUnranked = null!;
    readonly Button btJoinField = null!;
    /// <summary>
    /// Owner of the row last drawn, or null when the data had none; its id is what the click
    /// handlers pass on.
    /// </summary>
    TPlayer? _fakeTPlayer;

    /// <summary>Fills only what is needed to draw the owner.</summary>
    public static TPlayer FromJsonPlayer(JsonElement owner)
    {
        // JSON true gives the male body; false, an absent key or any other kind gives the female
        // one.
        bool gender = Field(owner, "gender").ValueKind == JsonValueKind.True;
        return new()
        {
            id = Number(owner, "id"),
            @public = new() { gender = gender, avatarUnitID = gender ? NewCharacter.MaleBody : NewCharacter.FemaleBody },
            @private = new(),
            clothes = new()
            {
                head = Item("head_id"),
                hair = Item("hair_id"),
                hair_color_item_id = int.CreateSaturating(Number(owner, "hair_color_item_id")),
                equip_slot = new()
                {
                    weapon = Item("weapon_id"),
                    shirt = Item("shirt_id"),
                    cape = Item("cape_id"),
                    hat = Item("hat_id"),
                    shield = Item("shield_id"),
                },
                avatar_slot = new(),
            },
        };

        // An absent or non-numeric key is looked up as 0, and an id without a record leaves the
        // slot null.
        TItem? Item(string key) => ResourceItem.Get(Number(owner, key)) is { } kind ? ToNetwork.GetFakeTItem(kind, 0, 0) : null;
    }

    /// <summary>The own house, which is entered by the window's own button.</summary>
    public void RefreshCell(THousingInfo info)
    {
        Show(info.rank, info.week_score, info.creator?.@public?.name, info.is_opened, info.creator);
        btJoinField.Interactable = false;
    }

    /// <param name="data">A JSON object; anything else gives an empty row.</param>
    public void RefreshCell(string data)
    {
        var row = Parse(data);
        var owner = Field(row, "player");
        Show(Number(row, "rank"), Number(row, "week_score"),
            Field(owner, "name") is { ValueKind: JsonValueKind.String } name ? name.GetString() : "",
            Field(row, "is_opened").ValueKind == JsonValueKind.True,
            owner.ValueKind == JsonValueKind.Object ? FromJsonPlayer(owner) : null);
    }

    public void OnShowHousingInfo() => WithOwner(Popup_HousingInfo.Show);

    public void OnJoinTargetField() => WithOwner(static id => PlayerHousingManager.Get().JoinHousingField(id, isInvited: false));

    static JsonElement Parse(string text)
    {
        try
        {
            return JsonElement.Parse(text);
        }
        catch (JsonException)
        {
            // The default element has the kind Undefined, so later Field calls give default too,
            // and the row is drawn with rank 0 as unranked.
            return default;
        }
    }

    /// <summary>
    /// The kind is tested first because TryGetProperty throws on anything but an object.
    /// </summary>
    static JsonElement Field(JsonElement holder, string key) =>
        holder.ValueKind == JsonValueKind.Object && holder.TryGetProperty(key, out var value) ? value : default;

    /// <summary>
    /// The value must be a JSON number that fits a long: 12 gives 12, while a quoted "12", 1.5 or
    /// an absent key gives 0.
    /// </summary>
    static long Number(JsonElement holder, string key) =>
        Field(holder, key) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt64(out long number) ? number : 0;

    void Show(long rank, long score, string? name, bool isOpened, TPlayer? owner)
    {
        _fakeTPlayer = owner;
        badge.Show(rank);
        txtUnranked.SetActive(rank < 1);
        txtName.Text = name ?? "";
        txtScore.Text = score.ToMoneyNum();
        btJoinField.Text = (isOpened ? "Popup_Housing_JoinField_Available" : "Popup_Housing_JoinField_Unavailabe").L();
        btJoinField.Object.GetOrAdd<CanvasGroup>().Opacity = isOpened ? 1 : 0.7f;
        preview.Show(owner);
    }

    void WithOwner(Action<long> act)
    {
        Shell.PlayClick();
        // An owner whose id was absent has id 0, so the click sounds but nothing opens.
        if (_fakeTPlayer is { id: > 0 and var id })
            act(id);
    }
}
