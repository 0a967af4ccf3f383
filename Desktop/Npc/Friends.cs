using Avalonia.Media.Imaging;

namespace Varnok.Desktop.Npc;

/// <summary>People whom the player knows only from stories. Whoever a card tells of first stands on it.</summary>
public static class Friends
{
    /// <summary>What the texts call them, whose portrait that is, and whether they grow old with the player.</summary>
    static readonly (string Called, string Portrait, bool IsSameAge)[] All =
    [
        ("满仓", "石满仓", true), ("小灯", "纪小灯", true), ("罗小禾", "罗小禾", true), ("温三更", "温三更", false), ("迟婆婆", "迟婆婆", false), ("曲大夫", "医馆", false),
        ("葛大勺", "葛大勺", false), ("叫豆子", "豆子", false), ("豆子跑来", "豆子", false), ("豆子的炉子", "豆子", false), ("陆先生", "陆先生", false), ("老四", "老四", false),
    ];

    public static Bitmap? In(string text)
    {
        var told = All.Select(friend => (friend, at: text.IndexOf(friend.Called, StringComparison.Ordinal))).Where(found => found.at >= 0).OrderBy(found => found.at).Select(found => found.friend).FirstOrDefault();
        if (told.Portrait == null) return null;
        int age = ManageSave.GI().getSaveData().m_oPlayer?.m_uAge ?? 30;
        return Pictures.Find("人/" + told.Portrait + (!told.IsSameAge ? "" : age < 15 ? "小" : age >= 60 ? "老" : ""));
    }
}
