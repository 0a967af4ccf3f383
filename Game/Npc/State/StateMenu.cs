namespace Varnok;

/// <summary>The page 状态: the player's numbers.</summary>
public sealed class StateMenu : Widget
{
    const string Alchemy = "炼金";

    public ValueLabel m_oHp { get; } = new("气血");
    public ValueLabel m_oMp { get; } = new("真气");
    public ValueLabel m_oTongQian { get; } = new("【灵石】");
    public ValueLabel m_oXinJingL { get; } = new("战斗力");
    public ValueLabel m_oLianTi { get; } = new("炼体经验");
    public ValueLabel m_oXiuZhen { get; } = new("修真经验");
    public ValueLabel m_oB_ZZ_L { get; } = new("炼体资质");
    public ValueLabel m_oX_ZZ_L { get; } = new("修真资质");
    public ValueLabel m_oMeiLiL { get; } = new("魅力");
    /// <summary>How far he has come, in the words in which cards tell it of others, and above what lies before him. The life tells that on its own screen.</summary>
    public Label Realm { get; } = new() { IsShown = false };

    /// <summary>What deeds have made of him; a life asks for neither.</summary>
    public ValueLabel Heart { get; } = new("心境");
    public ValueLabel Stance { get; } = new("立场");
    /// <summary>Above, what a monk has told him about himself.</summary>
    public Label Temper { get; } = new();
    /// <summary>What the story's first evening gave him: neighbours who owe him, and a will of his own.</summary>
    public ValueLabel Favours { get; } = new("人情");
    public ValueLabel Will { get; } = new("毅力");
    public ValueLabel m_oLianDanL { get; } = new("炼金资质");
    public ValueLabel m_oLianQiL { get; } = new("炼金等级");
    public ValueLabel m_oXingDongLi { get; } = new("炼金进度");

    /// <summary>All of them, in the order in which they are read.</summary>
    public IReadOnlyList<ValueLabel> Rows =>
    [
        m_oHp, m_oMp, m_oTongQian, m_oXinJingL, m_oLianTi, m_oXiuZhen, m_oB_ZZ_L, m_oX_ZZ_L, m_oMeiLiL, m_oLianDanL, m_oLianQiL, m_oXingDongLi,
    ];

    public StateMenu()
    {
        foreach (var (label, word) in new[] { (m_oXinJingL, "战斗力"), (m_oMeiLiL, "魅力"), (Heart, "心境"), (Stance, "立场"), (Favours, "人情"), (Will, "毅力") })
        {
            label.Parent = this;
            UIManage.ExplainsWord(label, word);
        }
        Heart.IsShown = Stance.IsShown = !Manage.IsLife;
        Favours.IsShown = Will.IsShown = Manage.IsStory;
    }

    /// <summary>The page of the open menu.</summary>
    public static StateMenu? GI() => StateMenuManage.GI()?.State;

    public void FlushUI()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return;
        var fighter = Calculate.getBRD_ByPData(player, isAddEquit: true);
        m_oHp.Set(fighter.hp, fighter.max_hp);
        m_oMp.Set(fighter.mp, fighter.max_mp);
        ShowPurse(player);
        Realm.IsShown = !Manage.IsLife;
        if (Realm.IsShown) Realm.Text = RealmOf(player);
        m_oXinJingL.Set(fighter.getFT());
        m_oLianTi.V.Text = Learned(player.BodyExp);
        m_oXiuZhen.V.Text = Learned(player.XiuZhenExp);
        m_oB_ZZ_L.SetPercent(player.m_uB_ZhiZi);
        m_oX_ZZ_L.SetPercent(player.m_uX_ZhiZi);
        m_oMeiLiL.SetPercent(player.GetMeiLi());
        Heart.V.Text = player.getXJ() switch { > 0 and var good => $"扬善 {good}", < 0 and var bad => $"杀戮 {-bad}", _ => "平" };
        Stance.V.Text = Manage.GI().m_uZY switch { > 0 => "正义阵营", < 0 => "邪恶阵营", _ => StanceOf(player) };
        Temper.Text = Manage.IsOnline && XingGeData.GI().getDByName(player.m_oTF_D.m_sTF_XG) is { } temper ? $"性子　{temper.name}。{temper.explain}" : "";
        Temper.IsShown = Temper.Text.Length > 0;
        Favours.Set(player.m_uJiaZu);
        Will.Set(player.m_uYiLi);
        m_oLianDanL.SetPercent(player.m_oLS.vk_zz);
        var alchemy = player.m_oZM_SK.getSkill(Alchemy);
        m_oLianQiL.Set(alchemy.lv);
        m_oXingDongLi.Set(alchemy.propress);
        m_oLianQiL.IsShown = alchemy.lv > 0 || alchemy.propress > 0; // in a life nobody ever examines him in it
        m_oLianDanL.IsShown = Manage.IsLife || player.m_oLS.vk_zz > 0; // elsewhere, who has no gift for it never meets it
    }

    static string StanceOf(M_PData player) =>
        LiChangData.GI().getDByNum(player.m_uLiChang).name + (player.m_uLiChang == 0 ? "" : $" {Math.Abs(player.m_uLiChang)}");

    static string Learned(double experience) => $"{(long)experience}";

    static string RealmOf(M_PData player)
    {
        string text = XiuLianJingJie.GI().getColorS(player, isHaveEnd: false);
        if (!Manage.IsOnline) return text;
        if (Manage.GI().EndOfRealm is > 0 and var end && player.XiuZhenExp >= end) return text + "\n这处修真界盛不下你了，随时能去渡劫崖飞升";
        text += Ahead(player);
        bool isOnHisWay = Manage.GI().EndOfRealm == 0 && !ManageSave.GI().IsFB_SD; // what he is on his way to above can't be had elsewhere, nor as somebody else
        return isOnHisWay && NextThing.Of(player) is { } next ? $"{text}\n{next.Text}" : text;
    }

    /// <summary>Where the next small realm begins, or what waits before it; empty for whoever stands there.</summary>
    static string Ahead(M_PData player)
    {
        var realms = XiuLianJingJie.GI();
        int next = realms.CultivationRealm(player).to, cap = realms.getCanToJJ(player.m_uJJ_Idx).to;
        return player.XiuZhenExp >= cap ? Manage.GI().EndOfRealm > 0 && realms.NextThunder(player) != null ? "（渡劫崖的雷等着你）" : ""
            : next == Manage.GI().EndOfRealm ? $"（修真满 {next} 就能飞升）"
            : next < cap ? $"（修真过 {next} 再上一重天）"
            : realms.NextThunder(player) == null ? $"（修真满 {next} 就到顶了）"
            : $"（修真满 {next} 就有雷来）";
    }

    /// <summary>The story is paid in coins. Whoever draws a place may give both there.</summary>
    void ShowPurse(M_PData player)
    {
        if (Manage.IsStory) (m_oTongQian.Text, m_oTongQian.V.Text) = (VerUI_Ma.GI().getPD_PreTongQianS(), VerUI_Ma.GI().getPD_TongQianS(player));
        else if (KV.isEditMode) (m_oTongQian.Text, m_oTongQian.V.Text) = ("灵石 · 铜钱", $"{(long)player.getLS_Num()} · {player.m_uTongQian:F0}");
        else m_oTongQian.Set((long)player.getLS_Num());
    }

    /// <summary>What lies in the purse.</summary>
    public string Money => Manage.IsStory ? "铜钱坠" : "灵石";
}
