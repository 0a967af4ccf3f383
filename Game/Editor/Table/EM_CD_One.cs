namespace Varnok;

/// <summary>A row of a table: its cells, and the buttons behind them.</summary>
public sealed class EM_CD_One
{
    /// <param name="table">The table it stands in.</param>
    /// <param name="texts">What its cells say at first; an empty one says what its column begins with.</param>
    /// <param name="setting">Which buttons it has.</param>
    public EM_CD_One(EM_ChangeData table, List<string> texts, EM_CD_Setting setting)
    {
        m_oList = texts;
        listD = [.. table.Columns.Values.Zip(texts, (column, text) => new EM_CD_Cell
        {
            Window = table, Width = column.width, IsFixed = column.m_oSetting.m_oType == EM_CD_ShowOneType.NoEdit,
            Validation = column.m_oSetting.m_oType == EM_CD_ShowOneType.Int ? InputValidation.Integer : InputValidation.None,
            Text = text.Length > 0 ? text : column.m_oSetting.init_v, Hint = column.m_oSetting.hint,
        })];
        Buttons =
        [
            .. setting.isOnlySel ? [Button("选择", () => table.Sel(this))] : Array.Empty<BtnC>(),
            .. table.Columns.Values.Any(column => column.m_oSetting.choices != null) ? [Button("挑", () => table.Pick(this))] : Array.Empty<BtnC>(),
            .. setting.addList.Select(action => Button(action.name, () => table.ClickOne(this, action))),
            .. setting.isShowDel ? [Button("删", () => table.Del(this))] : Array.Empty<BtnC>(),
            .. setting.isShowMove ? [Button("上", () => table.Move(this, isUp: true)), Button("下", () => table.Move(this, isUp: false))] : Array.Empty<BtnC>(),
        ];
        first = getV();
        BtnC Button(string name, Action tap) => new() { Window = table, Name = name, Text = name, cb = tap };
    }

    readonly List<string> first;

    /// <summary>It was added, and nobody has written in it yet.</summary>
    public bool IsBlank => m_oList.TrueForAll(text => text.Length == 0) && getV().SequenceEqual(first);

    /// <summary>The texts that it was made with.</summary>
    public List<string> m_oList { get; }

    /// <summary>Its cells, one for each column.</summary>
    public List<EM_CD_Cell> listD { get; }

    /// <summary>选择, what else can be done with the row, 删, 上, 下: as the table wants it.</summary>
    public IReadOnlyList<BtnC> Buttons { get; }

    /// <summary>What its cells say now.</summary>
    public List<string> getV() => listD.ConvertAll(cell => cell.Text.Trim());
}
