namespace Orvane;

/// <summary>A button for each emoticon, built when it is first shown.</summary>
public sealed class EmoticonGrid : Component
{
    /// <summary>Gets the code that is to be said.</summary>
    readonly Action<string>? picked = null;

    readonly Template cellEmoticon = null!;

    protected override void OnFirstActivate()
    {
        foreach (var (code, action) in GameData.PLAYER.GetEmoticons())
        {
            var cell = cellEmoticon.Create(Object);
            cell.Get<Image>("Picture")!.Sprite = UnitEmoticon.Sheet?.GetAction(action ?? "")?.shots.LastOrDefault();
            cell.Get<Button>()!.Click = () => picked?.Invoke(code);
        }
    }
}
