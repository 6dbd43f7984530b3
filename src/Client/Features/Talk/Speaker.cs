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

    /// <summary>The large picture with that emotion, or else with the plain one.</summary>
    public static Sprite? PortraitOf(long id, int emotion = 0) =>
        Utility.LoadResourceCached<Sprite>($"Units/Quest/{id}_{emotion}.png") ?? (emotion == 0 ? null : PortraitOf(id));

    /// <summary>A unit without a large picture shows its icon.</summary>
    public static void Show(Image portrait, ResourceUnit? unit)
    {
        portrait.Sprite = unit == null ? null : PortraitOf(unit.id) ?? unit.sprite.Get();
        portrait.SetActive(portrait.Sprite != null);
    }

    static int ParseOrZero(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
