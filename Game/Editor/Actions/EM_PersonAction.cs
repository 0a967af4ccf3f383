using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// What a person says and offers at an event: a tree of nodes, each with its words, its answers and what it brings. Every
/// change is saved at once.
/// </summary>
public sealed partial class EM_PersonAction : EM_Paper
{
    public EM_PersonAction()
    {
        Own(m_oClose, m_oActionMore, m_oA_List_Back, m_oA_InfoBack, m_oA_Info_Save, m_oSpeak, m_oAction, m_oReward,
            m_oBattleWin, m_oBattleLose, m_oDF, m_oMinF, m_oMaxF);
        (m_oClose.cb, m_oActionMore.cb, m_oA_List_Back.cb, m_oA_InfoBack.cb, m_oA_Info_Save.cb) = (Close, ActionMore, A_List_Back, A_InfoBack, () => A_Info_Save());
        (m_oSpeak.cb, m_oAction.cb, m_oReward.cb, m_oBattleWin.cb, m_oBattleLose.cb, m_oDF.cb) = (Speak, M_Action, Reward, BattleWin, BattleLose, DF);
    }

    public static EM_PersonAction? GI() => Session.Current.Stage.Find<EM_PersonAction>();

    /// <summary>Which page is seen.</summary>
    [ObservableProperty]
    public partial EM_PersonPage Shown { get; private set; }

    public BtnC m_oClose { get; } = new() { Text = "关闭" };

    // The person.
    public Label m_oTitle { get; } = new();
    public Label m_oExplain { get; } = new();
    public Label m_oActionNum { get; } = new() { Text = "行动：1" };
    public BtnC m_oActionMore { get; } = new() { Text = "查看行动" };

    // The list.
    public Label m_oA_ListTitleL { get; } = new();
    public BtnC m_oA_List_Back { get; } = new() { Text = "返回" };
    public ObservableCollection<EM_PA_One> A_listP { get; } = [];

    /// <summary>The first node of the event: with it the person greets.</summary>
    public MC_ActionOne_D m_oBaseMCA { get; private set; } = new();

    string they = "";

    static EM_Control Tools => EM_Control.GI()!;

    public void Flush(CharacterOne_D d, MC_ActionOne_D mca)
    {
        (m_oBaseMCA, they) = (mca, d.They);
        (m_oTitle.Text, m_oExplain.Text) = (d.name ?? "", d.explain is { Length: > 0 } told ? told : "无");
        string? place = Tools.Files.Persons.GetValueOrDefault(mca.id ?? "") is { } standing ? Tools.Files.At(standing.m_vPos)?.name : null; // he may be elsewhere now
        m_oA_ListTitleL.Text = $"第{TimeManage.Today}天 {place}";
        ActionMore();
    }

    /// <summary>Lists the event's nodes that offer answers.</summary>
    void ActionMore()
    {
        list_PA_Show.Clear();
        A_listP.Clear();
        foreach (var node in WithAnswers()) A_listP.Add(new(this, node, Told(node)));
        Shown = EM_PersonPage.List;
    }

    void A_List_Back() => Shown = EM_PersonPage.Person;

    /// <summary>The first node, and whatever one comes to from there and can answer again.</summary>
    IEnumerable<MC_ActionOne_D> WithAnswers()
    {
        var nodes = Tools.Files.Actions;
        HashSet<string> seen = [m_oBaseMCA.id!];
        Queue<string> open = new(seen);
        while (open.TryDequeue(out string? id))
        {
            if (!nodes.TryGetValue(id, out var node)) continue;
            if (id == m_oBaseMCA.id || node.actionText is { Count: > 0 }) yield return node;
            foreach (string next in node.resultTo ?? []) if (seen.Add(next)) open.Enqueue(next);
        }
    }

    /// <summary>The event, and by which answers one comes to the node.</summary>
    string Told(MC_ActionOne_D node) =>
        node.id![(m_oBaseMCA.name!.Length + 1)..].Replace(EM_Control.Joint, " › ", StringComparison.Ordinal);

    void Close()
    {
        if (KeepBounds()) Remove();
    }

    public override void Back()
    {
        if (Shown == EM_PersonPage.Action) A_InfoBack();
        else Remove();
    }
}

/// <summary>Who it is, what he offers, and one node of it.</summary>
public enum EM_PersonPage { Person, List, Action }
