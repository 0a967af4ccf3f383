using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// One row of a <see cref="SimpleSelWin"/>: a name, something about it, and a button to choose it. A list may have hundreds of
/// rows of which a dozen are ever seen: each makes its parts when somebody looks at them.
/// </summary>
public sealed partial class TF_ChangeOne : Widget
{
    Action<string, Label>? nameCB;
    string n = "", beside = "", portrait = "";
    int place;
    SimpleSelWin? m_oSel;
    Label? nameLabel, besideLabel;

    public Label m_oName => nameLabel ??= new() { Parent = this, Text = Title, Tapped = IsNameOnly || nameCB == null ? null : CB_N };
    public Label m_oLvExp => besideLabel ??= new() { Text = beside };
    public BtnC m_oChange => field ??= new() { Parent = this, cb = Change };
    /// <summary>The portrait, with its frame.</summary>
    public Sprite m_oSP => field ??= new() { IsShown = portrait.Length > 0, Picture = portrait };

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
        (n, nameCB, m_oSel, beside, portrait) = (name, cb, sel, exp, sp_name ?? "");
        IsNameOnly = exp.Length == 0;
        ShowPlace(_idx);
    }

    /// <summary>Numbers the row, unless it is only a name.</summary>
    public void ShowPlace(int place)
    {
        this.place = place;
        nameLabel?.Text = Title;
    }

    string Title => IsNameOnly ? n : $"{place}.{n}";

    public string getN() => n;

    /// <summary>Replaces what stands beside the name.</summary>
    public void setShow1(string s, float? chance = null)
    {
        (beside, Chance) = (s, chance);
        besideLabel?.Text = s;
    }

    void Change() => m_oSel?.Change(n);

    void CB_N() => nameCB?.Invoke(n, m_oName);
}
