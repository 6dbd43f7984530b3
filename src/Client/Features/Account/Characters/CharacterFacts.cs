/*
 * Turns a character's public data into labels and icons. Texts for town and sign come from keys
 * built with the ID, while their icons come from lists that count from 0, so Show takes one off
 * each ID.
 */
namespace Orvane;

/// <summary>Who a character is, in a few lines: name, level, job, home town and sign.</summary>
public sealed class CharacterFacts : Component
{
    /// <summary>
    /// The total zodiac level appears from the highest character level on.
    /// </summary>
    const int FirstZodiacLevel = Constants.MAX_LEVEL;

    readonly Label txtName = null!;
    readonly Label txtLevel = null!;
    readonly Label txtZodiacLevel = null!;
    readonly Label txtJob = null!;
    readonly Label txtHometown = null!;
    readonly Label txtZodiac = null!;
    readonly Image imgGender = null!;
    readonly Image imgHometown = null!;
    readonly Image imgZodiac = null!;

    public void Show(TPlayerPublic character)
    {
        txtName.Text = character.name;
        imgGender.Icon = Theme.Current.Symbols[character.gender ? "male" : "female"];
        // A level of 0, as in empty data, is shown as 1.
        txtLevel.Text = "PlayerLevel_F".L(Math.Max(1, character.level));
        txtZodiacLevel.SetActive(character.level >= FirstZodiacLevel);
        txtZodiacLevel.Text = "UI_ZodiacLv_F".L(character.total_zodiac_level.ToMoneyNum());
        // With a job level of 0 the plain job name is used.
        txtJob.Text = character.jobLevel > 0
            ? GameData.JOB.GetJobNameWithJobLevel(character.job, character.jobLevel)
            : GameData.JOB.GetJobName(character.job);
        txtHometown.Text = $"Hometown_{character.hometownID}".L();
        // Town 1 has icon 0.
        imgHometown.Sprite = GlobalData.Get().GetNationIcon(character.hometownID - 1);
        txtZodiac.Text = $"Zodiac_{character.zodiacSignID}".L();
        imgZodiac.Sprite = GlobalData.Get().GetZodiacStatIcon(character.zodiacSignID - 1);
    }
}
