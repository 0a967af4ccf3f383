using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>The house: the player's spouse, the children, and whoever else has come to live with him.</summary>
public sealed class JiaZuUI_Ma : TopWinBase
{
    /// <summary>Whoever opens the book of his house doesn't begin with an empty page.</summary>
    PD_SD_E e = ((PD_SD_E[])[PD_SD_E.PD_Wife, PD_SD_E.PD_Son, PD_SD_E.PD_DW]).FirstOrDefault(HasAny, First);

    /// <summary>The page of a spouse is for grown-ups.</summary>
    static PD_SD_E First => Romance.IsGrownUp(ManagePerson.GI().m_oPlayerPD) ? PD_SD_E.PD_Wife : PD_SD_E.PD_Son;

    public JiaZuUI_Ma()
    {
        Own(m_oTitle, m_oNoBodyL, m_oClose, m_oChange);
        (m_oClose.cb, m_oChange.cb) = (Remove, () => ChangeE(Next));
    }

    public Label m_oTitle { get; } = new();
    public Label m_oNoBodyL { get; } = new();
    public BtnC m_oClose { get; } = new() { Text = "返回" };
    /// <summary>To the others.</summary>
    public BtnC m_oChange { get; } = new();
    public ObservableCollection<JiaZuOne> listP { get; } = [];

    public static JiaZuUI_Ma? GI() => Session.Current.Stage.Find<JiaZuUI_Ma>();

    public void Init()
    {
        listP.Clear();
        foreach (var one in Of(e))
            if (ManagePerson.GI().getPDByName(one.n, isCheckSon: true) is { } person) listP.Add(new(this, one, person));
        (m_oTitle.Text, m_oChange.Text, m_oChange.IsShown) = (TitleOf(e), "查看" + TitleOf(Next), Next != e);
        string hint = e == PD_SD_E.PD_Son && ManageSave.IsAncestor ? "。去了异界的，不算在家里。"
            // Nobody sells slips in the other realm.
            : e != PD_SD_E.PD_Wife ? "" : ManageSave.IsAncestor ? "。缘分多半在路上：卖签的那筒签里有，走远些也碰得着。" : "。缘分多半在路上。";
        m_oNoBodyL.Text = "暂无" + m_oTitle.Text + hint;
    }

    /// <summary>The list behind this one.</summary>
    PD_SD_E Next => e switch
    {
        PD_SD_E.PD_Wife => PD_SD_E.PD_Son,
        PD_SD_E.PD_Son when HasAny(PD_SD_E.PD_DW) => PD_SD_E.PD_DW,
        _ => First,
    };

    static bool HasAny(PD_SD_E kind) => Of(kind).Count > 0;

    /// <summary>In the other realm his companions stand among those who hold his cities, and only his brothers belong to the house.</summary>
    static List<PD_SD> Of(PD_SD_E kind) =>
        ManageSave.GI().getPDByE(kind, HavePreE: kind != PD_SD_E.PD_DW).FindAll(one => kind != PD_SD_E.PD_DW || ManageSave.IsAncestor || one.dad.Length > 0);

    static string TitleOf(PD_SD_E kind) => kind switch
    {
        PD_SD_E.PD_Son => "子嗣",
        PD_SD_E.PD_DW => "同伴",
        _ => Spouse.Title,
    };

    void ChangeE(PD_SD_E kind)
    {
        e = kind;
        Init();
    }
}

/// <summary>Somebody of the family, and how gifted.</summary>
public sealed class JiaZuOne : Widget
{
    internal JiaZuOne(JiaZuUI_Ma page, PD_SD one, M_PData person)
    {
        (Window, m_oC.Parent) = (page, this);
        (m_oNameL.Text, Portrait.Picture) = (one.n, person.Face);
        m_oB_L.Text = $"体({person.m_uB_ZhiZi})  道({person.m_uX_ZhiZi})  丹({person.m_oLS.ld_zz})  器({person.m_oLS.lq_zz})";
        m_oMeiLi.Text = $"魅力 {person.GetMeiLi()}";
        m_oC.cb = () =>
        {
            if (CharacterManage.GI().getDByName(one.n) is { } card)
                CharacterManage.GI().ShowCharacterWin(card, isAdd: true, type: one.e == PD_SD_E.PD_Son || one.preE == PD_SD_E.PD_Son ? CW_TypeEnum.隐居
                    : one.e == PD_SD_E.PD_DW ? CW_TypeEnum.仅遣散 : CW_TypeEnum.仅返回);
        };
    }

    public Sprite Portrait { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oB_L { get; } = new();
    public Label m_oMeiLi { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "详情" };
}

public sealed partial class UIManage
{
    public void ShowJZ_Win() => FromScreen(new JiaZuUI_Ma()).Init();
}
