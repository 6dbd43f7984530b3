namespace Orvane;

/// <summary>A house's layout with changes that were not saved when something interrupted the furnishing. The device keeps it.</summary>
sealed class HousingDraft(long ownerID)
{
    readonly string key = "HousingDraft_" + ValueGrammar.Print(ownerID);

    public TFieldData? Find() => StoredRecord.Load<TFieldData>(key);

    public void Keep(TFieldData layout) => StoredRecord.Save(key, layout);

    public void Forget()
    {
        Preferences.Current.Delete(key);
        Preferences.Current.Save();
    }
}
