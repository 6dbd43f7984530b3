namespace Orvane;

sealed class UISelectBoxSample : Sample<UISelectBox>
{
    protected override void Fill(UISelectBox box) => box.Initialize(3, index => $"Channel {index + 1}");
}
