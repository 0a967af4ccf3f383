namespace Varnok;

/// <summary>Small things that other rooms keep in the save.</summary>
public sealed partial class ManageSave
{
    /// <summary>Puts a text on a named list, once.</summary>
    public void AddSaveP(string list, string text)
    {
        var lists = getSaveData().m_dicSaveP;
        if (!lists.TryGetValue(list, out var texts)) lists[list] = texts = [];
        if (!texts.Contains(text)) texts.Add(text);
    }

    /// <summary>Is the text on that list?</summary>
    public bool isExistP(string list, string text) => getSaveData().m_dicSaveP.TryGetValue(list, out var texts) && texts.Contains(text);

    /// <summary>Companions, spouses and children by name.</summary>
    public OrderedDictionary<string, PD_SD> getPD_SD() => getSaveData().m_dicPD_SD;

    public PD_SD? getPD_SD(string name) => SD?.m_dicPD_SD.GetValueOrDefault(name);

    public void SetLiChang(int value) => getSaveData().m_uPlayerLiChang = value;
}
