namespace Varnok.Tests;

/// <summary>A game of its own that knows only what a test gives it: round numbers instead of the real tables.</summary>
public sealed class FewTables : IDisposable
{
    readonly Session session;

    public FewTables(World world = World.Life)
    {
        session = Session.Open(world: world);
        // Both kinds: ten realms of 1000 up to 10000, then caps of 2000.
        var realms = new JingJieDataList();
        foreach (var type in new[] { 0, 1 })
            for (var i = 1; i <= 30; i++)
            {
                var from = i <= 10 ? (i - 1) * 1000 : 10000 + (i - 11) * 2000;
                var realm = new JingJieOneData
                {
                    id = $"{type}-{i}",
                    name = (type == 0 ? "体" : "心") + i,
                    type = type,
                    from = from,
                    to = from + (i <= 10 ? 1000 : 2000),
                    sub_jj = i,
                    JJ_Idx = (i - 1) / 9 + 1,
                };
                realms.data.Add(realm.id, realm);
            }
        XiuLianJingJie.GI().Use(realms);
    }

    public static M_PData Person(double body = 0, double cultivation = 0) =>
        new() { Name = "韩雪", m_uBodyExp = body, m_uXiuZhenExp = cultivation };

    /// <summary>Puts an art into the table, and the book that teaches it into the catalogue.</summary>
    public static T Art<T>(T art, string type) where T : BR_BaseAction
    {
        ManageWuGong.GI().oWuGongDataList.data.Add(art.fA_ID.ToString(), art);
        ManageWuGong.GI().oWuGongDataList.name_data.Add(art.m_sName, art);
        Goods(art.m_sName, type);
        return art;
    }

    public static explainsData Goods(string name, string type, string? key = null, int value = 0)
    {
        var kind = new explainsData { name = name, type = type, AddKey = key, AddValue = value };
        ManageExplains.GI().oExplainsDataList.name_data.Add(name, kind);
        return kind;
    }

    public void Dispose() => session.Dispose();
}
