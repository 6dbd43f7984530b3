namespace Orvane;

/// <summary>Gives the select box on its object the texts of a localised list as its choices: Key_1, Key_2 and so on.</summary>
[Unused]
public sealed class UIListTranslator : Component
{
    public string key = "";

    protected override void OnCreated()
    {
        string[] choices = Localizer.Get().GetList(key, 1);
        Get<UISelectBox>()?.Initialize(choices.Length, index => choices[index]);
    }
}
