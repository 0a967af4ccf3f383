using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>
/// A small table to write in (ChangeData): every dialog of the editor is one. Its opener gives it columns and gets the
/// texts back by column.
/// </summary>
public sealed class EM_ChangeData : EM_Paper
{
    const string Missing = "检测有数值为空", Told = "说明";

    EM_CD_Setting m_oSetting = new();
    OrderedDictionary<string, EM_CD_ShowLineOne> m_oDic = [];

    public EM_ChangeData()
    {
        Own(m_oClose, m_oSave, m_oAdd, m_oLimitInput);
        (m_oClose.cb, m_oSave.cb, m_oAdd.cb) = (Leave, Save, Add);
        m_oLimitInput.Written = Flush;
        m_oLimitInput.IsShown = false;
    }

    public string Title { get; private set; } = "";
    public string About => m_oSetting.about;
    public BtnC m_oClose { get; } = new() { Text = "关闭" };
    public BtnC m_oSave { get; } = new() { Text = "保存" };
    public BtnC m_oAdd { get; } = new() { Text = "添加" };

    /// <summary>Only rows whose first cell contains this text are shown.</summary>
    public EM_CD_Cell m_oLimitInput { get; } = new();

    /// <summary>Stands in place of the rows when none fits.</summary>
    public Label m_oNoneL { get; } = new() { IsShown = false };

    /// <summary>The columns' names and widths.</summary>
    public OrderedDictionary<string, EM_CD_ShowLineOne> Columns => m_oDic;

    public ObservableCollection<EM_CD_One> List_EMC { get; } = [];

    /// <summary>
    /// Gets the texts when they are saved. Whoever refuses them answers false, and the table stays open.
    /// </summary>
    public Func<Dictionary<string, List<string>>, bool>? m_oCB { get; private set; }

    /// <summary>The table that was filled last, if it is still open.</summary>
    public static EM_ChangeData? GI() => Session.Current.Stage.Find<EM_ChangeData>();

    /// <summary>Fills the table. Without settings its rows can be added, deleted and moved, but not filtered.</summary>
    public void SetD(string title, OrderedDictionary<string, EM_CD_ShowLineOne> dic, Func<Dictionary<string, List<string>>, bool>? a, EM_CD_Setting? set)
    {
        (Title, m_oDic, m_oCB) = (title, dic, a);
        m_oSetting = set ?? new();
        (m_oSave.IsShown, m_oAdd.IsShown, m_oLimitInput.IsShown) = (m_oSetting.isShowSave, m_oSetting.isShowAdd, set is { isShowLimit: true });
        (m_oLimitInput.Text, m_oLimitInput.Hint) = (m_oSetting.limitN, "筛选" + dic.Keys.FirstOrDefault());
        Flush();
    }

    /// <summary>Makes the rows anew from what the opener gave; whatever was written since is gone.</summary>
    void Flush()
    {
        List_EMC.Clear();
        for (int i = 0; i < m_oDic.Values.FirstOrDefault()?.list?.Count; i++)
        {
            List<string> texts = [.. m_oDic.Values.Select(column => G_Fun.getListOne4Idx(column.list, i) ?? "")];
            if (texts[0].Contains(m_oLimitInput.Text, StringComparison.Ordinal)) List_EMC.Add(Row(texts));
        }
        saved = [.. List_EMC.SelectMany(row => row.getV())];
        (m_oNoneL.IsShown, m_oNoneL.Text) = (List_EMC.Count == 0 && m_oLimitInput.Text.Length > 0, $"没有名字里带“{m_oLimitInput.Text}”的。换个字试试。");
    }

    internal override bool IsChanged => m_oSetting.isShowSave && !List_EMC.Where(row => !row.IsBlank).SelectMany(row => row.getV()).SequenceEqual(saved);

    List<string> saved = [];

    /// <summary>What a row was called before somebody wrote in it; empty for a new one.</summary>
    public string Was(int row) => List_EMC[row].m_oList[0];

    EM_CD_One Row(List<string> texts) => new(this, texts, m_oSetting);

    /// <summary>The texts of some rows, by column; null as long as one is missing.</summary>
    Dictionary<string, List<string>>? Read(IEnumerable<EM_CD_One> rows)
    {
        List<List<string>> texts = [.. rows.Select(row => row.getV())];
        if (texts.Find(row => row.Contains("")) is { } unfinished)
        {
            UIManage.GI().Refuse($"{Missing}：{(texts.Count > 1 ? $"第{texts.IndexOf(unfinished) + 1}行的" : "")}“{m_oDic.Keys.ElementAt(unfinished.IndexOf(""))}”还没写。");
            return null;
        }
        return m_oDic.Keys.Index().ToDictionary(column => column.Item, column => texts.ConvertAll(row => row[column.Index]));
    }

    internal override void Save()
    {
        if (m_oCB != null && (Read(List_EMC) is not { } texts || !m_oCB(texts))) return;
        Remove();
    }

    void Add()
    {
        m_oNoneL.IsShown = false;
        List_EMC.Add(Row([.. m_oDic.Select(_ => "")]));
    }

    internal void Del(EM_CD_One one) => List_EMC.Remove(one);

    internal void Move(EM_CD_One one, bool isUp)
    {
        int from = List_EMC.IndexOf(one), to = isUp ? from - 1 : from + 1;
        if (to >= 0 && to < List_EMC.Count) List_EMC.Move(from, to);
    }

    /// <summary>Lists what a cell can say; whatever is chosen stands there.</summary>
    internal void Pick(EM_CD_One one)
    {
        var (at, (name, column)) = m_oDic.Index().First(column => column.Item.Value.m_oSetting.choices != null);
        var all = column.m_oSetting.choices!().DistinctBy(one => one.Name).ToList();
        var fixedText = new EM_CD_SLO_Setting { m_oType = EM_CD_ShowOneType.NoEdit };
        ((EM_UIMa)Desk!).ShowChangeData(name, this,
            new() { [name] = new(120, all.ConvertAll(one => one.Name), fixedText), [Told] = new(330, all.ConvertAll(one => UI_Fun.StripMarkup(one.Told)), fixedText) },
            set: new() { isOnlySel = true, isShowDel = false, isShowMove = false, isShowSave = false, isShowAdd = false, selA = chosen => one.listD[at].Write(chosen[0]) });
    }

    /// <summary>One of the rows is what the player looked for.</summary>
    internal void Sel(EM_CD_One one)
    {
        m_oSetting.selA?.Invoke(one.m_oList);
        Remove();
    }

    /// <summary>Does something with a single row; the table stays open.</summary>
    internal void ClickOne(EM_CD_One one, EM_CD_AddList action)
    {
        if (Read([one]) is { } texts) action.cb(texts);
    }
}
