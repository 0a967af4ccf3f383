namespace Varnok;

/// <summary>One of the three places for a talent (天赋 TianFu) on the character sheet.</summary>
public sealed class TF_One : Widget
{
    readonly M_PData pd;
    readonly string? n;
    readonly string idx;

    public TF_One(int slot, M_PData person, Widget page)
    {
        (pd, idx, Parent) = (person, $"{slot}", page);
        m_oN.Parent = m_oChange.Parent = this;
        m_oKey.Text = $"【天赋{slot}】";
        m_oN.Text = "暂无天赋";
        (m_oChange.cb, m_oChange.IsOutOfReach) = (Change, person.m_oTF_D.learn_d.m_oHaveDic.Count == 0);
        var own = person.m_oTF_D.learn_d;
        if (!own.m_oIdxDic.TryGetValue(idx, out n) || !own.m_oHaveDic.TryGetValue(n, out var talent)) return;
        m_oN.Text = $"{n} Lv.{talent.lv}";
        m_oN.Tapped = CB;
    }

    /// <summary>The talent with its level. A tap explains it.</summary>
    public Label m_oN { get; } = new();
    public Label m_oKey { get; } = new();
    public BtnC m_oChange { get; } = new() { Text = "切换" };

    void CB()
    {
        if (TianFuData.GI().getDByName(n!) is { } talent)
            UIManage.GI().ShowExplain(m_oN, talent.name, talent.explain, addV: ManageExplains.GI().getExplainByName(talent.name)?.getAddKV(1));
    }

    /// <summary>Offers every talent of the person for this place. An essence lifts one by a whole level, so there is no experience to show.</summary>
    void Change()
    {
        var known = pd.m_oTF_D.learn_d.m_oHaveDic.Values;
        if (known.Count == 0)
        {
            UIManage.GI().ShowCenterText("该人物目前没有展现出天赋");
            return;
        }
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "选择天赋" + idx,
            colName = ["名称", "等级"],
            ClickText = "切换",
            sel_listD = [.. known.Select(talent => new List<string> { talent.name, $"Lv.{talent.lv}" })],
            ClickCB = SWD_CB,
            ColCB = SWD_ClickCB,
        }, Window);
    }

    static void SWD_ClickCB(string name, Label row)
    {
        if (TianFuData.GI().getDByName(name) is not { } talent) return;
        List<string> perLevel = [.. talent.AddK.Zip(talent.AddV, (key, value) => $"+{value}{key}")];
        UIManage.GI().ShowExplain(row, name, $"{talent.explain}\n\n每个等级:{(perLevel.Count > 1 ? "\n" : "")}{string.Join('\n', perLevel)}");
    }

    void SWD_CB(string talent) => SheetMessages.ChangeTalent.Ask(new() { pd_name = pd.getName(), tf_name = talent, to_idx = idx }, _ =>
    {
        SimpleSelWin.GI()?.Remove();
        BagL_Click.ShowChange();
    });
}
