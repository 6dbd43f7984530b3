namespace Orvane;

/// <summary>An event's or a package's picture, with its name, what it is about and when it runs.</summary>
public sealed class EventBanner : Widget
{
    const int FirstPortraitLevel = 2;

    readonly Image panel_background_1 = null!, panel_background_2 = null!;
    readonly Label txtName = null!, txtPeriod = null!;
    readonly Label[] txtDescs = [];

    /// <param name="backgrounds">Two layers for landscape, then two for portrait; a level that is left out repeats.</param>
    public void Show(string name, string desc, string period, ConditionValue<LazyLoad<Sprite>>? backgrounds)
    {
        txtName.Text = name;
        txtPeriod.ShowUnlessEmpty(period);
        foreach (var txtDesc in txtDescs)
            txtDesc.Text = desc;

        StopAllRoutines();
        int level = SuperLayoutElement.landscape ? 0 : FirstPortraitLevel;
        var back = backgrounds?.Get(level);
        var front = backgrounds?.Get(level + 1);
        EventPictures.Show(this, panel_background_1, back);
        EventPictures.Show(this, panel_background_2, front == back ? null : front);
    }
}
