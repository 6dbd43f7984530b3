/*
 * Collects the settings of a new party and sends them to the server. The first activation fills
 * the form with proposals, the edits change them, OnOK checks and sends, and ShowOutcome handles
 * the reply. Level and objective are kept in fields here, while name and privacy are read from the
 * form on OK.
 */
namespace Orvane;

/// <summary>Makes a party. It proposes everything, so that one press is enough.</summary>
public sealed class Popup_CreateParty : UIPopup
{
    /// <summary>
    /// Stands for a part of the objective that was not chosen, and is sent as such.
    /// </summary>
    const int None = -1;

    /// <summary>For tutorials to point at.</summary>
    public readonly SceneObject obj_InfoPanel = null!;

    /// <inheritdoc cref="obj_InfoPanel"/>
    public readonly Button bt_Create = null!;

    readonly PartySettingsForm form = null!;
    /// <summary>
    /// The last level that passed the check. This is what is sent, not the text in the field.
    /// </summary>
    int _minLevel;
    long _objectiveMapID = None;
    int _objectiveMinLevel = None, _objectiveMaxLevel = None;

    /// <summary>
    /// Shown without a check, which waits until OnOK.
    /// </summary>
    public void OnEditPartyName() => form.AskName(name => form.ShowName(name));

    /// <summary>A text that is not a number counts as the lowest level.</summary>
    public void OnEndEdit()
    {
        int level = form.TypedLevel ?? Constants.MIN_PARTY_LEVEL;
        // A refused level leaves _minLevel alone, and the line after it writes the old value back
        // over what was typed.
        if (PartySettingsForm.CheckLevel(level))
            _minLevel = level;
        form.ShowLevel(_minLevel);
    }

    /// <summary>
    /// Passing null for the party makes the chooser hand back the choice without sending it.
    /// </summary>
    public void OnSetObjective() => PartyScreens.ToggleObjective(null, (mapID, minLevel, maxLevel) =>
    {
        _objectiveMapID = mapID;
        _objectiveMinLevel = minLevel;
        _objectiveMaxLevel = maxLevel;
        // The choice is kept in any case; only the drawing needs an open popup.
        if (IsOpen)
            form.ShowObjective(mapID, minLevel, maxLevel);
    });

    public override void OnOK()
    {
        PlayClick();
        // Cleaned before the check, so a name of nothing but spaces becomes empty and is refused.
        string name = form.PartyName.RemoveTag().Trim();
        if (!PartyRule.CheckJob() || !PartySettingsForm.CheckName(name))
            return;

        var party = new TParty
        {
            name = name,
            min_level = _minLevel,
            max_player_count = Constants.MAX_PARTY_PLAYER_COUNT,
            secret = form.IsPrivate ? PartySettingsForm.DrawSecret() : "",
            objective_map_id = _objectiveMapID,
            objective_min_level = _objectiveMinLevel,
            objective_max_level = _objectiveMaxLevel,
        };
        MyPlayer.Get()!.PartyCreate(edit: false, party, ShowOutcome);
        Shell.DispatchEvent(GameEventType.TOUCH_PARTY_CREATE_BUTTON);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_PARTY_CREATE);
        int level = MyPlayer.Get()?.GetPlayerLevel() ?? 0;
        // With the default of 3, a player of level 20 is offered 17, or the lowest party level if
        // that is higher. Without a player, the lowest party level is offered.
        _minLevel = Math.Max(Constants.MIN_PARTY_LEVEL, level - GameData.Get().GetScalar("DefaultGroupErrorLevel", 3));
        form.SetEditable(true);
        form.ShowName(ResourceManager.Get().GetRandomPartyName(), isProposal: true);
        form.ShowLevel(_minLevel);
        form.ShowObjective(None, None, None);
    }

    void ShowOutcome(PartyCreate.Result reply)
    {
        // After a failure the popup stays open with its entries, so the player can try again.
        if (!StatusCode.IsSuccess(reply.status))
        {
            Shell.HandleCommonStatusAsPopup(reply.status);
            return;
        }
        Hide();
        Shell.PlaySE(MyPlayer.PartyJoinSound);
        Shell.HideAllPopupByType<Popup_JoinParty>();
        PartyScreens.ShowOwn();
    }
}
