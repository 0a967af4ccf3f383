namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Makes a label explain a word of the catalogue when it is tapped: 心境, 立场, 魅力.</summary>
    public static void ExplainsWord(Label label, string word) => label.Tapped = () =>
    {
        if (ManageExplains.GI().getExplainByName(word) is { } entry)
            GI().ShowExplain(label, entry.name, entry.explain, entry.type, entry.getAddKV(1));
    };
}
