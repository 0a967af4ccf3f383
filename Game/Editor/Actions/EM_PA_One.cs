namespace Varnok;

/// <summary>A node in the list of an event: when it comes, and the answers that it offers.</summary>
public sealed class EM_PA_One
{
    public EM_PA_One(EM_PersonAction window, MC_ActionOne_D node, string title)
    {
        m_oC_Detail = new() { Window = window, Text = title, cb = () => window.ShowActionInfo(title, node.id!, isAdd: true, "") };
        Answers = [.. (node.actionText ?? []).Zip(node.resultTo ?? [], (text, to) => new EM_PA_OneA_C(window, text, to, node.id!))];
    }

    /// <summary>Opens the node itself.</summary>
    public BtnC m_oC_Detail { get; }

    /// <summary>Opens what follows an answer.</summary>
    public List<EM_PA_OneA_C> Answers { get; }
}

/// <summary>An answer in that list.</summary>
public sealed class EM_PA_OneA_C : BtnC
{
    public EM_PA_OneA_C(EM_PersonAction window, string n, string _to_id, string _f_id)
    {
        (Window, Text, cb) = (window, n, () => window.ShowActionInfo(n, _to_id, isAdd: true, _f_id));
        var map = EM_Control.GI()!.Files;
        if (!map.Actions.TryGetValue(_to_id, out var node)) return;
        (IsBattle, IsEmpty) = (EM_PersonAction.IsBattle(node), !map.IsWritten(_to_id));
    }

    /// <summary>It leads to a fight.</summary>
    public bool IsBattle { get; }

    /// <summary>Nothing is written behind it: the talk just ends.</summary>
    public bool IsEmpty { get; }
}
