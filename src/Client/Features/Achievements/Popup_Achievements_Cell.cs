using static Orvane.AchievementState;

namespace Orvane;

/// <summary>One achievement with its progress, its rewards and their button. It unfolds to the steps of its chain.</summary>
public sealed class Popup_Achievements_Cell : Widget
{
    public Ink doingColor, completeColor;
    public Sprite? titleIconSprite;

    readonly Label title = null!, desc = null!, progressText = null!;
    readonly Image img_Rank = null!, imgStepsState = null!;
    readonly SceneObject gaugeFrame = null!, rewardPanel = null!, stepPanel = null!;
    readonly Gauge gauge = null!;
    readonly ClaimButton btReward = null!;
    readonly Button btnSubFunc = null!, btnOpenSteps = null!;
    readonly Image imgSubFunc = null!;
    readonly List<Thumb> rewardsUI = [];

    /// <summary>Few rows are ever unfolded, so the list of steps is built when it is first needed.</summary>
    readonly Template stepList = null!;

    UITableView? achTable;

    public int dataID { get; private set; }

    public int index { get; private set; }

    /// <param name="isFolded">Whether the row shows the steps of its chain.</param>
    public void RefreshAchievementCell(
        int index, ResourceAchievement data, List<ResourceAchievement> groups, Action? calbackComplete, bool isFolded)
    {
        this.index = index;
        dataID = data.id;
        var record = MyPlayer.Get()?.GetAchievement(data.id);
        UpdateTitle(AchievementTexts.Heading(data));
        UpdateDesc(data.desc);
        UpdateRepresentSprite(data.sprite.Get());
        UpdateRewardIcons(data);
        ShowSteps(isFolded, groups);
        UpdateProgress(record?.param1 ?? 0, data.completeParam1);
        UpdateRewardButton(record?.state ?? DOING, calbackComplete);
    }

    public void UpdateTitle(string text) => title.Text = text;

    public void UpdateDesc(string text) => desc.Text = text;

    public void UpdateRepresentSprite(Sprite? sprite) => img_Rank.Sprite = sprite;

    public void UpdateRewardButton(int state, Action? callback) => btReward.Show(state, callback);

    /// <param name="target">Below 1 for no gauge.</param>
    public void UpdateProgress(long current, long target)
    {
        gaugeFrame.SetActive(target > 0);
        gauge.Value = AchievementTexts.Share(current, target);
        gauge.Get<Panel>()!.Ink = current < target ? doingColor : completeColor;
        progressText.Text = AchievementTexts.Progress(current, target);
    }

    /// <summary>The title comes first; what does not fit is named in the step's tooltip.</summary>
    public void UpdateRewardIcons(ResourceAchievement data)
    {
        int used = 0;
        if (!string.IsNullOrEmpty(data.titleName))
        {
            rewardsUI[used++].InitClear().SetFlag(Thumb.FlagType.REWARD_SIMPLE)
                .RefreshItem_Custom(titleIconSprite, ResourceItemType.UNKNOWN, ItemPetType.UNKNOWN)
                .SetOnClick(_ => rewardsUI[0].Object.ShowTextTip(AchievementTexts.TitleTip(data)));
        }
        foreach (var reward in data.GetConditionalRewardItems().Take(rewardsUI.Count - used))
            rewardsUI[used++].ShowReward(reward.GetTItem());
        rewardPanel.SetActive(used > 0);
        foreach (var (place, icon) in rewardsUI.Index())
            icon.SetActive(place < used);
    }

    public void UpdateExtIcons(IEnumerable<ResourceAchievement>? group, Action callback)
    {
        if (group != null)
            btnOpenSteps.Click = callback;
    }

    /// <summary>Shows the star. Its action gets the row's index.</summary>
    public void UpdateSubButton1(Action<int> callback, bool isMarked)
    {
        btnSubFunc.SetActive(true);
        btnSubFunc.Click = () => callback(index);
        imgSubFunc.Icon = Symbol.Parse(isMarked ? "star-full" : "star");
        imgSubFunc.Ink = isMarked ? "accent-edge" : "quiet";
    }

    /// <summary>What a toggle leads to: true while the steps are hidden.</summary>
    public bool IsShowSteps() => !stepPanel.ActiveSelf;

    public void ShowSteps(bool show, List<ResourceAchievement> groups)
    {
        imgStepsState.Object.LocalScale = new Vector2(1, show ? 1 : -1);
        stepPanel.SetActive(show);
        if (!show)
            return;
        var steps = achTable ??= stepList.Create<UITableView>(stepPanel);
        steps.Chosen = -1;
        steps.Show(groups, step =>
        {
            steps.Chosen = groups.IndexOf(step);
            steps.GetObject(steps.Chosen.Value)?.Get<Popup_Achievements_Cell_Step>()!.OnClick();
        });
    }
}
