namespace Varnok;

/// <summary>Whoever has grown into another realm is told, once, as soon as he is at home or in his camp and has nothing else before him.</summary>
static class RealmNews
{
    const string Told = "_Grown_";

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public static void Tell()
    {
        var session = Session.Current;
        if (!Manage.IsAtPractice || session.Stage.Top is not { } front || front != session.Screen && front is not XiuLianUI_Ma) return;
        var (body, now) = (XiuLianJingJie.GI().BodyRealm(Player), XiuLianJingJie.GI().CultivationRealm(Player));
        if (IsNew(body, Player.BodyExp, out _)) Say("炼体", body);
        if (!IsNew(now, Player.XiuZhenExp, out var before)) return;
        if (now.JJ_Idx > before.JJ_Idx && Manage.IsAtHome) UIManage.GI().ShowNewRealm(now.name[..2]);
        else Say("修真", now);
    }

    /// <summary>
    /// Further than ever. Where nobody has looked before, he has always been there; whoever begins at the end of a realm stands in the next
    /// one with his first breath.
    /// </summary>
    static bool IsNew(JingJieOneData realm, double experience, out JingJieOneData before)
    {
        var settings = ManageSetting.GI();
        string key = $"{Manage.GI().m_sID}_{ManageSave.GI().getSaveData().m_oBirthT}{Told}{realm.getType()}"; // an heir, or somebody in another world, has his own way before him
        int told = settings.GetInt(key);
        before = XiuLianJingJie.GI().getD(told - 1, realm.getType());
        if (told > realm.from) return false;
        settings.SetInt(key, (told == 0 && experience >= realm.to ? realm.to : realm.from) + 1);
        return told > 0;
    }

    static void Say(string what, JingJieOneData realm)
    {
        string told = $"你的{what}到了{realm.name}。";
        ChatWindow.GI().addText(Rgba.Yellow, told);
        UIManage.GI().TellGain(told);
    }
}
