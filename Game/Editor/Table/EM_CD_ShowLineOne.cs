namespace Varnok;

/// <summary>A column of a table. The first one says how many rows there are, and is the one that is filtered.</summary>
/// <param name="width">Its least width.</param>
/// <param name="list">A text for each row.</param>
/// <param name="setting">How its cells are written.</param>
public sealed class EM_CD_ShowLineOne(int width, List<string>? list = null, EM_CD_SLO_Setting? setting = null)
{
    public int width = width;
    public List<string>? list = list;
    public EM_CD_SLO_Setting m_oSetting = setting ?? new();
}

/// <summary>How the cells of a column are written.</summary>
public sealed class EM_CD_SLO_Setting
{
    public EM_CD_ShowOneType m_oType;
    /// <summary>What a cell says that nobody has filled.</summary>
    public string init_v = "";
    /// <summary>An example, seen as long as the cell is empty.</summary>
    public string hint = "";
    /// <summary>What can be picked instead of writing it, each with a word about it.</summary>
    public Func<IEnumerable<(string Name, string Told)>>? choices;
}

/// <summary>Free text, text to read, or a whole number.</summary>
public enum EM_CD_ShowOneType { Defalut, NoEdit, Int }
