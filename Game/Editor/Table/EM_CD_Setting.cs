namespace Varnok;

/// <summary>What a table lets its reader do.</summary>
public sealed class EM_CD_Setting
{
    /// <summary>What the table is for.</summary>
    public string about = "";
    /// <summary>The filter's first text.</summary>
    public string limitN = "";
    /// <summary>
    /// Rows that it hides are not saved; where whatever is missing is forgotten, nobody may hide any.
    /// </summary>
    public bool isShowLimit = true;
    /// <summary>One row is to be chosen.</summary>
    public bool isOnlySel;
    public bool isShowDel = true, isShowMove = true, isShowSave = true, isShowAdd = true;
    /// <summary>Gets the chosen row's texts.</summary>
    public Action<List<string>>? selA;
    /// <summary>More buttons behind each row.</summary>
    public List<EM_CD_AddList> addList = [];
}

/// <summary>A button behind each row of a table, and who gets that row's texts by column.</summary>
public sealed record EM_CD_AddList(string name, Action<Dictionary<string, List<string>>> cb);
