namespace Varnok;

/// <summary>Seeds go into the soil on which the player stands.</summary>
public partial class BagL_Click
{
    /// <summary>Whoever spends his last point in the story has spent the month, too: he is told before.</summary>
    static void Plant(string seed, (int x, int y) here)
    {
        void Go() => Plant(seed, here, count: 0, isPre: KV.isAbove);
        if (KV.isAbove || Player.getXingDongLi() != 1 || FreeZZ.WhyNot(seed, here.x, here.y) != null) Go();
        else UIManage.GI().ShowConfirmWin("只剩1行动力了。埋下这袋种子，这个月就过去了。", Go);
    }

    /// <summary>Above, several plots can be planted at once: how many are free is asked first.</summary>
    static void Plant(string seed, (int x, int y) here, int count, bool isPre) =>
        PlantingMessages.Plant.Ask(new() { n = seed, x = here.x, y = here.y, zz_num = count, isPre = isPre }, reply =>
        {
            if (reply.isPre)
            {
                AskHowManyPlots(seed, here, reply.canZZ_Num);
                return;
            }
            Say("种植成功");
            foreach (var page in Session.Current.Stage.Windows.Where(window => window is IShowsPerson).OfType<TopWinBase>().Reverse().ToArray()) page.Remove();
            CharacterManage.GI().Listen(seed, () =>
            {
                ChatWindow.GI().Narrate(HowToTend(seed));
                XiuLianManage.GI().CheckXDL(false);
            });
            Session.Current.ShowAndSave();
        });

    /// <summary>What whoever has planted something reads. In the other realm he has to look after it himself.</summary>
    internal static string HowToTend(string seed) =>
        !KV.isAbove ? $"一袋{seed}埋下去，花了你一份力气。" + (FreeZZ.IsTooLate ? "等它熟，七月早过了，你走不开，只好便宜了罗老板。" : "三个月熟。当中每个月来看它一回，它要什么会写在脸上。")
        : $"{seed}埋下去了。隔几个小时来看它一回，它要什么会写在脸上。" + (ManageSave.IsAncestor ? "没空看，药圃边的采药老者收一块灵石，替你看一天。" : "");

    static void AskHowManyPlots(string seed, (int x, int y) here, int free)
    {
        var most = (int)Math.Min(Math.Min(99, free), Player.getGoodNum(seed));
        if (most < 1) return;
        UIManage.GI().AskForNumber($"未种植的药圃数量还剩下{free}个，请选择要种植{seed}的数量。这一垄只埋一回，盖了土就添不进去了；埋它费1点行动力，{new ZZ_C().Hours}个小时熟。",
            most, count => Plant(seed, here, count, isPre: false));
    }
}
