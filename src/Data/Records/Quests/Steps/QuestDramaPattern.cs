/*
 * Defines the steps of a staged scene as small immutable records and builds them from XML.
 * QuestPattern.ParsePatterns walks the children of a scene element and calls Read for each through
 * ParsePattern, keeping the results in order. Read picks the record by element name and gives null
 * for a name it does not know, which the caller skips. The counter for spoken lines belongs to the
 * caller and is passed by reference, so it runs on through the whole scene.
 */
namespace Orvane;

/// <summary>The steps of a staged scene: music, units that appear, move and speak, the camera, pictures.</summary>
public static class QuestDramaPattern
{
    /// <summary>
    /// The speed of a Move step that gives none.
    /// </summary>
    const int WalkingSpeed = 130;

    /// <summary>
    /// The common type lets one list hold a scene's steps in order; which step it is shows in the
    /// record's own type.
    /// </summary>
    public abstract record Base;

    public sealed record PlayBGM(string? bgm) : Base;

    public sealed record StopBGM : Base;

    public sealed record ResumeBGM : Base;

    public sealed record PlayFX(string? fx) : Base;

    public sealed record Delay(float delay) : Base;

    public sealed record SpawnUnit(long UnitID, string? position) : Base;

    public sealed record RemoveUnit(long UnitID) : Base;

    public sealed record Move(long targetUnitID, string? position, int speed) : Base;

    public sealed record SetDir(long targetUnitID, string? direction) : Base;

    public sealed record PlayEmoticon(long targetUnitID, int emoticon) : Base;

    public sealed record SetAnimationKey(string? target, string? animationKey, bool value) : Base;

    /// <summary>
    /// Read passes the text already looked up, not its key, and leaves color at 0.
    /// </summary>
    public sealed record Say(long targetUnitID, string text, int color = 0) : Base;

    public sealed record ConversationText(string? speaker, string? text, float duration) : Base;

    public sealed record SetVisible(string? target, bool value) : Base;

    public sealed record SetVisibleShadow(string? target, bool value) : Base;

    public sealed record SetMap(long mapID) : Base;

    public sealed record SetWeather(int weatherID) : Base;

    public sealed record FixCamera(long targetUnitID, string? target) : Base;

    public sealed record ShakeCamera(string? type, float frequency, float time) : Base;

    public sealed record ShowImage(string? image) : Base;

    /// <summary>
    /// The element is spelled "RemoveAllImage", without the final s of the record; Read matches
    /// names letter for letter.
    /// </summary>
    public sealed record RemoveAllImages : Base;

    public sealed record SetPlayerVisible(bool visible) : Base;

    public sealed record EndDrama : Base;

    /// <summary>
    /// Only a Say step advances sayIndex, so the line keys depend on the order of the Say elements.
    /// In group "7" the first two use Quest_Pattern_Say_0_7_0 and Quest_Pattern_Say_0_7_1;
    /// inserting a Say before them shifts both to the next text.
    /// </summary>
    internal static Base? Read(TXMLElement e, string group, ref int sayIndex)
    {
        return e.name switch
        {
            "PlayBGM" => new PlayBGM(e.GetAttributeText("Name")),
            "StopBGM" => new StopBGM(),
            "ResumeBGM" => new ResumeBGM(),
            "Delay" => new Delay(e.GetAttributeFloat("Time")),
            "SpawnUnit" => new SpawnUnit(e.GetAttributeLong("UnitID", -1), e.GetAttributeText("At")),
            "RemoveUnit" => new RemoveUnit(e.GetAttributeLong("UnitID", -1)),
            "Move" => new Move(Target(), e.GetAttributeText("Position"), e.GetAttributeInt("Speed", WalkingSpeed)),
            "SetDir" => new SetDir(Target(), e.GetAttributeText("Dir")),
            "PlayEmoticon" => new PlayEmoticon(Target(), e.GetAttributeInt("Emoticon")),
            "Say" => new Say(Target(), $"Quest_Pattern_Say_0_{group}_{sayIndex++}".L()),
            "SetMap" => new SetMap(e.GetAttributeLong("MapID", -1)),
            "SetWeather" => new SetWeather(e.GetAttributeInt("Weather")),
            "FixCamera" => new FixCamera(Target(), e.GetAttributeText("Target")),
            "ShakeCamera" =>
                new ShakeCamera(e.GetAttributeText("Type"), e.GetAttributeFloat("Freq"), e.GetAttributeFloat("Time")),
            "ShowImage" => new ShowImage(e.GetAttributeText("Image")),
            "RemoveAllImage" => new RemoveAllImages(),
            "SetPlayerVisible" => new SetPlayerVisible(e.GetAttributeBoolean("Visible")),
            "EndDrama" => new EndDrama(),
            _ => null,
        };

        // Yields -1 when the step names no unit, as the reads of UnitID do.
        long Target() => e.GetAttributeLong("TargetUnitID", -1);
    }
}
