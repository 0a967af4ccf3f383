using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The three talents (天赋) of a person. A tap explains one.</summary>
public sealed partial class SheetTalents : Widget
{
    const int Slots = 3;

    [ObservableProperty]
    public partial IReadOnlyList<Label> Rows { get; private set; } = [];

    internal void Show(M_PData person) => Rows = [.. Enumerable.Range(1, Slots).Select(slot => RowOf(person.m_oTF_D.learn_d, $"{slot}"))];

    Label RowOf(LearnSkill learned, string slot)
    {
        var row = new Label { Parent = this, Text = "暂无天赋" };
        if (!learned.m_oIdxDic.TryGetValue(slot, out var name) || !learned.m_oHaveDic.TryGetValue(name, out var talent)) return row;
        row.Text = $"{name} Lv.{talent.lv}";
        row.Tapped = () => Explain(row, name);
        return row;
    }

    static void Explain(Label row, string name)
    {
        if (TianFuData.GI().getDByName(name) is { } talent)
            UIManage.GI().ShowExplain(row, name, talent.explain, addV: ManageExplains.GI().getExplainByName(name)?.getAddKV(1));
    }
}
