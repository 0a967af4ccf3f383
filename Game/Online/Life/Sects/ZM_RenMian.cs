using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The ten offices of a sect: who gets one, and who loses his.</summary>
public sealed partial class ZM_RenMian : TopWinTitleWin<ZM_RM_One>
{
    int sect;

    public ZM_RenMian(WS_ZM_RenMianRC rc) => init(rc);

    /// <summary>Enter takes the number that was written.</summary>
    public override BtnC? MainButton => listP.FirstOrDefault(row => row.IsAsking)?.OK_C;

    public static ZM_RenMian? GI() => Session.Current.Stage.Find<ZM_RenMian>();

    void init(WS_ZM_RenMianRC rc)
    {
        (m_oRightTopL.Text, m_oTitleL.Text) = (rc.isRenM ? "任命" : "罢黜", rc.zm_rc.zm_name);
        sect = rc.zm_rc.zm_id;
        listP.Clear();
        var offices = ZM_PD_BaseC.getList(rc.zm_rc.dicHX_PD);
        int own = offices.Find(office => $"{office.one?.id}" == Manage.GI().m_sID)?.Height ?? int.MaxValue;
        foreach (var (idx, office) in offices.Index()) listP.Add(new(this, office, idx, rc.isRenM, own));
    }

    /// <summary>Opens or fills it.</summary>
    public static void Ask(bool isRenM, int id = 0, int idx = 0, bool isPre = true) => SectMessages.Appoint.Ask(new() { isPre = isPre, isRenM = isRenM, id = id, idx = idx }, rc =>
    {
        if (GI() is { } open) open.init(rc);
        else UIManage.GI().ShowRenMian(rc);
    });

    /// <summary>Only one place takes a name at a time.</summary>
    internal void OpenOnly(ZM_RM_One chosen)
    {
        foreach (var row in listP) row.IsAsking = row == chosen;
        SectMessages.Members.Ask(new() { zm_id = sect, page = 1 }, rc => Offer(chosen, rc.list));
    }

    /// <summary>Those who have done most for the sect, to choose from. Whoever isn't among them is named by his number.</summary>
    void Offer(ZM_RM_One chair, List<WS_ZM_AllPD_One> members)
    {
        members.RemoveAll(member => $"{member.id}" == Manage.GI().m_sID);
        if (members.Count == 0 || !chair.IsAsking) return;
        // people of the two halves may have one name
        string Called(WS_ZM_AllPD_One one) => members.Count(other => other.nick == one.nick) > 1 ? $"{one.nick} {one.id}" : one.nick;
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "任命",
            colName = ["姓名", "战力"],
            sel_listD = members.ConvertAll(member => new List<string> { Called(member), $"{member.ft}" }),
            ClickText = "选择",
            ClickCB = name =>
            {
                SimpleSelWin.getTop()?.Back();
                chair.Appoint(members.First(member => Called(member) == name).id);
            },
        }, this);
    }
}

/// <summary>One office.</summary>
public sealed partial class ZM_RM_One : Widget
{
    readonly ZM_PD_BaseC office;
    readonly int idx;

    /// <param name="page">Where it stands.</param>
    /// <param name="office">The chair, and who sits on it.</param>
    /// <param name="idx">Its place in the list.</param>
    /// <param name="isRM">It is to be given; otherwise to be taken.</param>
    /// <param name="own">How high the player's own chair is: only lower ones are his to move, and a head may offer his own.</param>
    internal ZM_RM_One(ZM_RenMian page, ZM_PD_BaseC office, int idx, bool isRM, int own)
    {
        (Window, this.office, this.idx) = (page, office, idx);
        oneC.Parent = OK_C.Parent = CancleC.Parent = m_oInput.Parent = this;
        (m_oName.Text, m_oDW.Text, m_oFT.Text) = (office.one?.name ?? ZM_PD_BaseC.Vacant, office.dw, $"{office.one?.ft ?? 0}");
        bool isBelow = office.Height > own;
        (oneC.Text, oneC.IsShown) = isRM ? ("任命", office.one == null && isBelow || idx == 0 && own == 0) : ("罢黜", office.one != null);
        oneC.IsOutOfReach = !isRM && !isBelow; // nobody dismisses a head, not even he himself
        oneC.cb = isRM ? () => page.OpenOnly(this) : isBelow ? AskToDismiss : Dismiss;
        (OK_C.cb, CancleC.cb) = (Appoint, () => IsAsking = false);
    }

    public Label m_oName { get; } = new();
    public Label m_oFT { get; } = new();
    public Label m_oDW { get; } = new();
    public BtnC oneC { get; } = new();
    public BtnC OK_C { get; } = new() { Text = "确定" };
    public BtnC CancleC { get; } = new() { Text = "取消" };
    public Input m_oInput { get; } = new() { Hint = "名片上的ID", Validation = InputValidation.Integer, MaxLength = 9 };

    /// <summary>It waits for somebody's number.</summary>
    [ObservableProperty]
    public partial bool IsAsking { get; set; }

    void Appoint()
    {
        if (int.TryParse(m_oInput.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int id)) Appoint(id);
        else UIManage.GI().Refuse("请输入对方ID");
    }

    internal void Appoint(int id) => SectMessages.NameOf.Ask(new() { id = id, idx = idx }, found =>
        UIManage.GI().AskToPay(SectMessages.PriceOfOffice,
            $"你确定要任命{found.nick}为{office.dw}吗？这就将花费{SectMessages.PriceOfOffice}灵石。"
                + (office.dw == ZM_PD_BaseC.Head ? $"\n宗主的椅子只有一把。{found.nick}坐下，你就站着了。" : ""),
            () => ZM_RenMian.Ask(isRenM: true, id, idx, isPre: false), isLoss: office.dw == ZM_PD_BaseC.Head));

    void AskToDismiss() => UIManage.GI().ShowConfirmWin($"你确定要罢黜{office.one!.name}吗？", Dismiss);

    void Dismiss() => ZM_RenMian.Ask(isRenM: false, office.one!.id, idx, isPre: false);
}
