using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One row of a <see cref="SimpleSelWin"/>: a name, something about it, and a button to choose it.</summary>
public sealed partial class TF_ChangeOne : Widget
{
    Action<string, Label>? nameCB;
    string n = "";
    SimpleSelWin? m_oSel;

    public TF_ChangeOne()
    {
        m_oName.Parent = m_oChange.Parent = this;
        m_oChange.cb = Change;
    }

    public Label m_oName { get; } = new();
    public Label m_oLvExp { get; } = new();
    public BtnC m_oChange { get; } = new();
    /// <summary>The portrait, with its frame.</summary>
    public Sprite m_oSP { get; } = new();

    /// <summary>How likely it succeeds, in percent; null where nothing can fail.</summary>
    [ObservableProperty]
    public partial float? Chance { get; set; }

    /// <summary>It can't be had now.</summary>
    [ObservableProperty]
    public partial bool IsFaded { get; set; }

    /// <summary>The place or doing that it leads to, if it has a look.</summary>
    public PlaceLook? Place => Looks.GI().Place(n);

    /// <summary>A row that is only a name shows it in the middle.</summary>
    public bool IsNameOnly { get; private set; }

    public void init(string name, int _idx, string exp, Action<string, Label>? cb, SimpleSelWin? sel, string? sp_name)
    {
        nameCB = cb;
        n = name;
        m_oSel = sel;
        m_oLvExp.Text = exp;
        IsNameOnly = exp.Length == 0;
        ShowPlace(_idx);
        m_oName.Tapped = IsNameOnly || cb == null ? null : CB_N;
        m_oSP.IsShown = !string.IsNullOrEmpty(sp_name);
        m_oSP.Picture = sp_name ?? "";
    }

    /// <summary>Numbers the row, unless it is only a name.</summary>
    public void ShowPlace(int place) => m_oName.Text = IsNameOnly ? n : $"{place}.{n}";

    public string getN() => n;

    /// <summary>Replaces what stands beside the name.</summary>
    public void setShow1(string s, float? chance = null) => (m_oLvExp.Text, Chance) = (s, chance);

    void Change() => m_oSel?.Change(n);

    void CB_N() => nameCB?.Invoke(n, m_oName);
}
