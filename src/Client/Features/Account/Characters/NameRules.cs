namespace Orvane;

/// <summary>What the client itself can say about a character's name, before the server is asked.</summary>
public static class NameRules
{
    /// <summary>Takes emoji and the blanks at both ends out of the field, and cuts it to the longest name.</summary>
    public static string Sanitize(InputField field)
    {
        string name = GameUtility.GetStringRemoveDeviceEmoji(field.Text).Trim().Head(Constants.MAX_NAME_LENGTH).TrimEnd();
        if (name != field.Text)
            field.Text = name;
        return name;
    }

    /// <summary>What has to change, in the player's words; null for a name that may be tried.</summary>
    public static string? ErrorOf(string name) =>
        name.Length == 0 ? "AlertNameEmpty".L()
        : BadWordFilter.ContainsBadWord(BadWordFilter.Type.WORD, name) || ProfanityFilter.GetOffending(name).Count > 0
            ? StatusCode.L(StatusCode.NAME_CONTAINS_WRONG_CHARACTER)
        : !name.EnumerateRunes().All(Fonts.CanDraw) ? "AlertContainsWrongLetter".L()
        : ValidNameFilter.ContainsInvalidWord(name) ? StatusCode.L(StatusCode.NAME_CONTAINS_BAD_CHARACTER)
        : null;

    /// <summary>Asks whether the name is free. No reply, or one for a text since changed, calls nothing.</summary>
    public static void AskServer(InputField field, string name, Action<int> onStatus) =>
        field.Ask(new CheckNameDuplicate { name = name, language = Localizer.Get().GetLanguage() }, result =>
        {
            if (field.Text == name)
                onStatus(result.status);
        }, AskOptions.AnyStatus | AskOptions.Alert);
}
