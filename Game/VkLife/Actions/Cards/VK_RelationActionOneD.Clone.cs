namespace Varnok;

// The copy that a run works on.
public sealed partial class VK_RelationActionOneD
{
    /// <summary>What <see cref="showEvent"/> of a quiz row starts with; the name of the set follows.</summary>
    public const string QuizPrefix = "答题-";

    /// <summary>A copy for one run: its counts are drawn, and so is its question when it is a quiz.</summary>
    /// <param name="question">The question that it has asked already.</param>
    public VK_RelationActionOneD Clone(string? question = null)
    {
        var copy = (VK_RelationActionOneD)MemberwiseClone();
        copy.CopyLists();
        if (r_num_s != null) copy.r_num = r_num_s.ConvertAll(G_Fun.RandS2Num);
        fixD4DaTi(copy, question);
        return copy;
    }

    // A run changes these; texts and ranges that no run touches stay shared with the table.
    void CopyLists()
    {
        actionText = Copy(actionText);
        resultTo = Copy(resultTo);
        condiK = Copy(condiK);
        condiV = Copy(condiV);
        cost = Copy(cost);
        costV = Copy(costV);
        r_name = Copy(r_name);
        r_num = Copy(r_num);
    }

    static List<T>? Copy<T>(List<T>? list) => list == null ? null : [.. list];

    /// <summary>Draws the question of a quiz (答题 DaTi) row into its copy, unless one was asked before.</summary>
    public void fixD4DaTi(VK_RelationActionOneD d, string? asked = null)
    {
        if (d.showEvent?.StartsWith(QuizPrefix, StringComparison.Ordinal) != true) return;
        var questions = DaTiManage.GI().getListDByName(d.showEvent[QuizPrefix.Length..]);
        d.showEvent = null;
        var question = questions.Find(one => one.id == asked) ?? G_Fun.getListRand(questions);
        if (question == null) return;

        d.dati_name = question.id;
        d.showTitle = "问答";
        d.showText += "\n\n" + question.Question;
        List<string> wrong = [.. question.Answer];
        d.actionText = G_Fun.getListRandom(wrong, Math.Min(3, wrong.Count)) ?? [];
        // Never last, unless it stands alone.
        d.actionText.Insert(Manage.Next(0, d.actionText.Count), question.Right);
    }
}
