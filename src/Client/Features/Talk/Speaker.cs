using System.Globalization;

namespace Orvane;

/// <summary>Who says a line. Scripts name them "id_emotion", or with a plain name.</summary>
public static class Speaker
{
    public const string DefaultSound = "fx_dialog";

    /// <summary>A step without a speaker is said by the quest's giver. Null for a plain name.</summary>
    public static ResourceUnit? Of(QuestPattern step, ResourceQuest? quest) =>
        ResourceUnit.Get(string.IsNullOrEmpty(step.speaker) ? quest?.npcID ?? 0 : ParseOrZero(step.speaker.Split('_')[0]));

    /// <summary>Both are 0, which means the player, unless the key has two parts.</summary>
    public static (int ID, int Emotion) Parse(string? key) =>
        key?.Split('_') is [var id, var emotion, ..] ? (ParseOrZero(id), ParseOrZero(emotion)) : (0, 0);

    /// <summary>The bust with that emotion, or else the plain one. The ID 0 is the player.</summary>
    public static Sprite? PortraitOf(long id, int emotion = 0) =>
        (id == 0 ? OwnPortrait((Mood)emotion) : Utility.LoadResource<Sprite>($"Units/Quest/{id}_{emotion}.png"))
        ?? (emotion == 0 ? null : PortraitOf(id));

    /// <summary>A unit without a bust shows its icon.</summary>
    /// <param name="key">Who says the line, as the script has it: the face is told there, or else by the line itself.</param>
    public static void Show(Image portrait, ResourceUnit? unit, string? key = null, string? line = null)
    {
        int emotion = Parse(key).Emotion;
        if (emotion == 0 && unit != null)
            emotion = (int)unit.moods.FirstOrDefault(mood => mood.Key.L() == line).Value;
        portrait.Sprite = unit == null ? null : PortraitOf(unit.id, emotion) ?? unit.sprite.Get();
        portrait.SetActive(portrait.Sprite != null);
    }

    static Sprite? OwnPortrait(Mood mood) =>
        MyPlayer.Get()?.gs_tplayer is { } player && BustWardrobe.Paint(player, mood) is { } bust ? new(bust) : null;

    static int ParseOrZero(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
