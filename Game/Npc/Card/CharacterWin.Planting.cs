namespace Varnok;

// What the card tells about a plot (种植 ZhongZhi), and what is done there.
public sealed partial class CharacterWin
{
    /// <summary>Opens the card of a plot of soil.</summary>
    public static void ShowSoil(ServiceCall soil) =>
        PlantingMessages.Look.Ask(new() { x = soil.Entry.m_vPos.x, y = soil.Entry.m_vPos.y },
            found => soil.Show(found.zz_c == null ? CW_TypeEnum.Default : CW_TypeEnum.种植, found));

    /// <summary>The plant has had what it needed, and asks for nothing before it has grown further.</summary>
    bool isTended;

    internal bool IsTended(string answer) => isTended && answer is "除虫" or "浇水" or "施肥";

    /// <summary>
    /// Tends what grows where the player stands. The card shows how the plant took it; a harvest closes it.
    /// </summary>
    internal void Tend(ZZ_E care)
    {
        if (Session.Current.Screen.Place is not { } here) return;
        PlantingMessages.Tend.Ask(new() { x = here.x, y = here.y, m_oE = care }, outcome =>
        {
            if (!string.IsNullOrEmpty(outcome.tips)) UIManage.GI().ShowCenterText(outcome.tips);
            if (care == ZZ_E.收获 && !KV.isAbove && outcome.isSuc) ChatWindow.GI().Narrate(outcome.tips!); // three months' work can be read later
            if (care == ZZ_E.收获) CharacterManage.GI().Close(this);
            else PlantingMessages.Look.Ask(new() { x = here.x, y = here.y }, found =>
            {
                m_oLabel.Text = Describe(found);
                isTended = found.zz_c?.WaitsFor(found.nowT) != 0;
                PriceAgain();
            });
            Session.Current.ShowAndSave();
        });
    }

    static string Describe(WS_ZZ_TuRangRC soil)
    {
        if (soil.zz_c is not { } plant) return "";
        int wait = plant.WaitsFor(soil.nowT);
        var need = plant.IsMature(soil.nowT) || wait > 0 ? "" : plant.e switch // what comes next shows when something can be done about it
        {
            ZZ_E.除虫 => "它周围好像有奇怪的虫子飞来飞去。",
            ZZ_E.浇水 => "它周围土壤出现发白，板结等情况。",
            ZZ_E.施肥 => "它好像叶色比较淡，生长较慢。",
            _ => "",
        };
        var look = plant.now switch
        {
            1 => UI_Fun.getUILabelString(Rgba.Red, "枝叶凋零"),
            2 => "正常",
            _ => UI_Fun.getUILabelString(Rgba.Yellow, "生机勃勃"),
        };
        var age = soil.nowT - plant.startT;
        var growth = plant.IsMature(soil.nowT) ? "它已经成熟。"
            : plant.isJQ ? $"已生长{age}天。"
            : $"已生长{G_Fun.Told(age / 3600f)}个小时。满{plant.Hours}个小时就熟。";
        string left = plant.isJQ ? $"{wait}天" : wait > 3600 ? $"{G_Fun.Told(wait / 3600f)}个小时" : G_Fun.GetTimeT(wait);
        string next = wait == 0 ? "接下来你要怎么做呢？" : $"这一阵已经照料过了。再过{left}，它才用得着你。";
        return $"这里种植着{plant.Herb}，{ManageExplains.GI().getExplainByName(plant.Herb)?.explain}\n\n{(need == "" ? "" : need + "\n\n")}它看起来：{look}，{growth}\n\n{next}";
    }
}
