namespace Orvane;

// Not built yet: damage numbers, the typing line, emoticons and the balloons of skills.
public partial class UnitUI
{
    public void ShowDamage(int damage, int damageType, long attackerID) { }

    public void ClearDamage() { }

    public void SayTyping(string name, string text, Color color, float delay) { }

    public void RelayoutSayTyping() { }

    public void ClearSayTyping() { }

    public void SetEmoticonActive(bool active) { }

    public void SetEmoticonPosition(float height) { }

    public void SayEmoticon(string emotionID, int loops, bool useSound, bool isCut) { }

    public void ClearEmoticon() { }

    public void SayEmotionAction(string emotionID, bool useSound) { }

    public void ShowSkillBalloon(string skillName) { }

    public void ShowSkillBalloonIcon() { }
}
