/*
 * Reads one sound record from its XML node: settings for the sound as a whole, a list of clips as
 * SubItem objects and one SideChain. All of it is set during construction, and nothing here plays
 * or picks a clip. Volume and delay exist on both the sound and each SubItem, as separate values
 * that are not combined here.
 */
namespace Orvane;

/// <summary>One named sound: the clips that it picks from, how it loops and what it quietens while it plays.</summary>
public sealed class ResourceSound(SmartXmlNode node) : ResourceBase(node)
{
    /// <summary>The name by which code plays the sound; never translated.</summary>
    public new readonly string? name = node.GetChildText("Name");

    public readonly string? category = node.GetChildText("Category");
    public readonly float volume = node.GetChildFloat("Volume", 1);
    public readonly float delay = node.GetChildFloat("Delay");
    public readonly float minTimeBetweenPlayCalls = node.GetChildFloat("MinTimeBetweenPlayCalls", 0.1f);
    public readonly int maxInstanceCount = node.GetChildInt("MaxInstanceCount");
    public readonly bool destroyOnSceneLoad = node.GetChildBoolean("DestroyOnSceneLoad");
    public readonly int loop = node.GetChildInt("Loop");
    public readonly IReadOnlyList<SubItem> subItems = node.GetChildren("SubItem", e => new SubItem(e));
    /// <summary>
    /// Built even when the node has no SideChain element, so the field is never null; an empty
    /// target is how an absent one shows.
    /// </summary>
    public readonly SideChain sideChain = new(node.GetChild("SideChain"));

    public sealed class SubItem(TXMLElement element)
    {
        public readonly string? audioClip = element.GetChildText("AudioClip");
        public readonly float volume = element.GetChildFloat("Volume", 1);
        public readonly float delay = element.GetChildFloat("Delay");
        /// <summary>
        /// A clip that states no probability gets 1, not 0.
        /// </summary>
        public readonly float probability = element.GetChildFloat("Probability", 1);
        public readonly float pan2D = element.GetChildFloat("Pan2D");
        public readonly float pitchShift = element.GetChildFloat("PitchShift");
        public readonly float randomVolume = element.GetChildFloat("RandomVolume");
        public readonly float randomPitch = element.GetChildFloat("RandomPitch");
        public readonly float randomDelay = element.GetChildFloat("RandomDelay");
        public readonly float fadeIn = element.GetChildFloat("FadeIn");
        public readonly float fadeOut = element.GetChildFloat("FadeOut");
        public readonly float clipStartTime = element.GetChildFloat("ClipStartTime");
        public readonly float clipStopTime = element.GetChildFloat("ClipStopTime");
    }

    public sealed class SideChain(TXMLElement? element)
    {
        public readonly string target = element?.GetChildText("Target", "") ?? "";
        /// <summary>
        /// Two kinds of absence give different numbers: an element without a Volume yields -1,
        /// while no element at all yields 0. Code that reads this must not treat them as the same.
        /// </summary>
        public readonly float volume = element?.GetChildFloat("Volume", -1) ?? 0;
        public readonly float sustain = element?.GetChildFloat("Sustain") ?? 0;
        public readonly float release = element?.GetChildFloat("Release") ?? 0;
    }
}
