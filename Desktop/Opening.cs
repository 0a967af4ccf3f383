using System.Collections.ObjectModel;

namespace Varnok.Desktop;

/// <summary>What the player sees first: the game, or one window alone with sample content.</summary>
static class Opening
{
    public static void Begin(Session session, string? view)
    {
        session.Stage.Failed += problem => Console.Error.WriteLine(problem);
        session.StartGame();
        ManageSave.GI().SetSD(new SaveData { m_oPlayer = new M_PData { Name = "云青禾" } });
        var main = session.Stage.Add(new MainBaseWin());
        main.m_oPD_Name.Text = "云青禾"; main.m_oPD_Job.Text = "普通弟子"; main.m_oLS.Text = "2380"; main.Portrait.Picture = "女小01";
        foreach (var (s, n) in new[] { ("修真", 62), ("炼体", 35), ("五行", 48), ("心情", 80), ("魅力", 27), ("炼金", 94) }) main.SetSlider(s, n);
        foreach (var l in new[] {         "11岁", "[FFEB04]林晚晴[-]在藏经阁替你解惑，修真资质提升了。", "宗门发放灵石[00FFFF]20[-]枚。",
        "12岁", "后山采药，得到[1CBC00]二阶灵草[-]三株，灵池中木灵气渐浓。", "炼制[00C3C3]淬体丹[-]失败，炉火反噬，你受了[FF0000]轻伤[-]。", "[646464]传闻：魔渊又有异动，长老们闭门三日不出。[-]",
        "13岁", "宗门大比，你[00FF00]胜过[-]三位同门，名列第七。", "长老赐下[C36B00]五阶灵剑[-]一柄，赞你后生可畏。", "夜半丹成，满室异香，你炼出了[EF00A1]六阶造化丹[-]！"}) main.m_oTextList.Add(l);
        if (view != null) Samples.Open(view);
    }
}
