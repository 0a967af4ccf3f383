namespace Varnok;

/// <summary>What is told between the chapters of the story, by the name of the operation that tells it.</summary>
public sealed class Cutscenes
{
    OrderedDictionary<string, CutsceneOneD> data = [];

    sealed class Table { public OrderedDictionary<string, CutsceneOneD> data = []; }

    public static Cutscenes GI() => Session.Current.Cutscenes;

    public void Init() => data = Manage.getWords<Table>("config_cutscenes.json").data;

    public CutsceneOneD? getD(string key) => data.GetValueOrDefault(key);

    /// <summary>The whole text, one empty line between its paragraphs.</summary>
    /// <param name="scene">What is told.</param>
    /// <param name="name">Whom it is about.</param>
    /// <param name="before">What went before, where the opening depends on it.</param>
    public static string Text(CutsceneOneD scene, string name = "", string before = "") =>
        scene.opening.GetValueOrDefault(before, "") + MC_ActionOne_D.TrueNow(string.Join("\n\n", scene.paragraphs)).Replace("{0}", name, StringComparison.Ordinal);
}
