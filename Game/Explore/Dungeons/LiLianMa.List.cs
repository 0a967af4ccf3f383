using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

// The coachman's list: every dungeon that belongs to no region.
public sealed partial class LiLianMa
{
    public LiLianMa()
    {
        Own(m_oClose, m_oTitleL);
        m_oClose.cb = Remove;
        Flush();
    }

    /// <summary>The stones that open one of them are found only above.</summary>
    static bool HasDoor(FuBenOne_D dungeon) => dungeon.id != FuBenD_Ma.IllusionRealm || ManageSave.IsAncestor;

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public Label m_oTitleL { get; } = new() { Text = "历练" };

    [ObservableProperty]
    public partial IReadOnlyList<LiLianOne> listP { get; private set; } = [];

    void Flush() => listP = [.. FuBenD_Ma.GI().getD().Values
        .Where(dungeon => !dungeon.isUnShow && dungeon.parent.Length == 0 && HasDoor(dungeon))
        .Select(dungeon => new LiLianOne(this, dungeon))];

    public override void HearOfMidnight() => Flush();
}

/// <summary>A dungeon in a list.</summary>
public class LiLianOne : Widget
{
    const int FarOff = 9999;

    /// <param name="page">The list.</param>
    /// <param name="dungeon">What it tells of.</param>
    /// <param name="fortune">It pays so many times what it usually does.</param>
    public LiLianOne(Window page, FuBenOne_D dungeon, int fortune = 1)
    {
        (Window, D) = (page, dungeon);
        (m_oC.Parent, m_oC.cb) = (this, () => Explain(dungeon));
        m_oNameL.Text = dungeon.name;
        bool isDone = DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id);
        if (isDone) m_oDoneL.Text = "今天走过了";
        m_oJinJieL.Text = dungeon.id == FuBenD_Ma.IllusionRealm ? "遇强则强，带上虚空石谁都去得" : Asks(dungeon, isDone, dungeon.Stones * fortune);
    }

    static string Asks(FuBenOne_D dungeon, bool isDone, int stones)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        var realm = XiuLianJingJie.GI().getD(dungeon.jingjie, JJEnum.修真, isTo: true);
        double part = ((double)dungeon.jingjie - realm.from) / (realm.to - realm.from);
        string much = part switch { >= 1 => "练满", > 0.6 => "后段", < 0.4 => "初段", _ => "中段" };
        string end = XiuLianJingJie.GI().CultivationRealm(player) == realm ? much : ""; // whoever has reached that realm isn't at its end
        return realm.getColS("", isName: true) + dungeon.LacksOf(player) switch
        {
            _ when dungeon.IsTooYoung(player) => "，这船只渡大人",
            var lacks when isDone || lacks.Count == 0 && dungeon.IsWithinReach(player) => stones > 0 ? $"，走到底至多{stones}灵石" : isDone ? $"，修真、炼体{dungeon.jingjie}为宜" : "，你够走到底",
            _ when dungeon.IsWithinReach(player) => stones > 0 ? $"，你够走到底，至多{stones}灵石" : $"{end}为宜，你够走到底",
            _ when JourneyAhead.IsEven(dungeon, player) => $"{end}为宜，胜负难说",
            [] => "，修为到了，拳脚还没到",
            var lacks when lacks.Exists(one => one.Much > FarOff) => $"，修真、炼体{dungeon.jingjie}为宜，还早",
            var lacks => $"{much}，差{string.Join('、', lacks.Select(one => $"{one.Of.Name}{one.Much}"))}",
        };
    }

    public FuBenOne_D D { get; }
    public Label m_oNameL { get; } = new();
    /// <summary>The realm that it asks for.</summary>
    public Label m_oJinJieL { get; } = new();
    /// <summary>Nobody walks it twice a day.</summary>
    public Label m_oDoneL { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "详情" };

    /// <summary>The card that tells about it, and leads there. It never asks him to begin his past all over again.</summary>
    public static void Explain(FuBenOne_D dungeon, CW_TypeEnum type = CW_TypeEnum.副本)
    {
        const int strengthen = 1, claim = 2, back = 4;
        int main = type != CW_TypeEnum.人物副本 ? 0
            : dungeon is { isEnd: true, isTaken: false } ? claim
            : DoneToday.GI().IsOver(DoneToday.Journey + dungeon.id) ? back : dungeon.IsTooWeak ? strengthen : 0;
        CharacterManage.GI().ShowCharacterWin(new() { name = dungeon.name, explain = dungeon.detail, mainAnswer = main }, _cbd: dungeon, type: type);
    }
}

public sealed partial class UIManage
{
    public void ShowLiLianwin() => FromScreen(new LiLianMa());

    /// <summary>The journeys of the three worlds, or of the elements.</summary>
    public void ShowFS_LiLianWin(bool isWH) =>
        DungeonMessages.Sweeps.Ask(told => FromScreen(new FS_LiLianMa(told, isWH)));
}
