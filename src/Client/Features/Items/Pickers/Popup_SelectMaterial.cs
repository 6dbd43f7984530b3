namespace Orvane;

/// <summary>Asks which of a recipe's alternative materials to use.</summary>
public sealed class Popup_SelectMaterial : MaterialPicker
{
    Action<PackItem>? _onClose;

    public void Initialize(IEnumerable<PackItem>? items, Action<PackItem>? onClose)
    {
        _onClose = onClose;
        List(items);
    }

    public override void OnOK()
    {
        base.OnOK();
        if (SelectedPack is { } pack)
            _onClose?.Invoke(pack);
    }
}
