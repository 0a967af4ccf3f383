namespace Varnok;

public sealed partial class ManagePerson
{
    const string SavedPlayer = "10000000";

    /// <summary>
    /// Plays the life of a save text: its player takes the place of the table's, and what companions learned holds.
    /// </summary>
    /// <param name="s">The save.</param>
    /// <param name="buyInfo">Goods that were bought for it; empty for none.</param>
    /// <param name="isAllowNameAgain">Skip people whose names are known already.</param>
    public void LoadDataByString(string s, string buyInfo, bool isAllowNameAgain) =>
        Load(ManageSave.GI().LoadByData(s), isAllowNameAgain, G_Fun.getObFromJosn<BuyInfo>(buyInfo));

    /// <summary>The same for a record that is read already.</summary>
    public void Load(SaveData sd, bool isAllowNameAgain, BuyInfo? bought = null)
    {
        if (sd.m_oPlayer != null) TakeOverPlayer(sd.m_oPlayer);
        m_oPlayerPD = m_oLoadPDList.data.Values.LastOrDefault(person => person.m_bIsPlayer) ?? m_oPlayerPD;
        foreach (var person in m_oLoadPDList.data.Values)
        {
            addNewPD(person, isAllowNameAgain);
            person.initFromData();
        }
        initWH_PD();
        foreach (var (name, kept) in sd.m_dicPD_SD)
            if (m_dicName4PD.TryGetValue(name, out var person)) kept.Restore(person);
        foreach (var (name, coins) in sd.m_dicTongQian)
            if (m_dicName4PD.TryGetValue(name, out var person) && person != m_oPlayerPD) person.m_uTongQian = coins;
        foreach (var (name, left) in sd.Wounds)
            if (left is [var hp, var mp] && m_dicName4PD.TryGetValue(name, out var person)) (person.m_uPD_NowHP, person.m_uPD_NowMP) = (hp, mp);
        GiveBoughtGoods(sd, bought);
        ManageExplains.GI().Init4Bag();
    }

    /// <summary>From now on the player is somebody else of the persons table.</summary>
    public void SetHero(string name)
    {
        foreach (var person in m_oLoadPDList.data.Values) person.m_bIsPlayer = person.getName() == name;
    }

    void TakeOverPlayer(M_PData player)
    {
        var table = m_oLoadPDList.data;
        var template = table.FirstOrDefault(entry => entry.Value.m_bIsPlayer);
        if (template.Value == null) return;
        player.m_bIsPlayer = true;
        if (Manage.IsOnline)
        {
            template.Value.m_bIsPlayer = false;
            table[SavedPlayer] = player;
        }
        else table[template.Key] = player;
    }

    /// <summary>Fills the bag with what was bought and not yet used.</summary>
    void GiveBoughtGoods(SaveData sd, BuyInfo? bought)
    {
        var bag = m_oPlayerPD.m_dicGoodsNum;
        foreach (var name in bag.Keys.Where(name => ManageExplains.GI().getExplainByName(name)?.type == "道具").ToList())
            bag.Remove(name);
        if (bought == null) return;
        foreach (var goods in bought.dicInfo.Values)
        {
            var left = goods.max_num - sd.GetUse(goods.name);
            if (left > 0) bag[goods.name] = new GoodsInfoData { num = left };
        }
    }

    /// <summary>Registers a leader (首领) and a beast (异兽) for each element in each great realm.</summary>
    public void initWH_PD()
    {
        var realms = XiuLianJingJie.GI();
        var elements = WuXingData.GI().getWH_List();
        foreach (var big in ManageExplains.GI().getJJ_List())
        {
            var first = FuBenD_Ma.getJJ_FromBig(big + 2);
            var from = realms.getSubJJ4Idx(first).from;
            var step = (realms.getSubJJ4Idx(first + 8).to - from) / elements.Count;
            for (var i = 0; i < elements.Count; i++)
            {
                var experience = from + step * (i + 1);
                addNewPD(Being($"{elements[i]}之首领{big}", experience), false);
                addNewPD(Being($"{elements[i]}之异兽{big}", experience / 2), false);
            }
        }
    }

    static M_PData Being(string name, int experience) =>
        new() { Name = name, m_sTouXiang = Looks.GI().FaceOf(name, playerAge: 0), m_uBodyExp = experience, m_uXiuZhenExp = experience };
}
