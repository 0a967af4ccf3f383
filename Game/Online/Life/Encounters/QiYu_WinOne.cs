using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A slot for an encounter, or one to choose for it.</summary>
public sealed partial class QiYu_WinOne : Widget
{
    const string Usual = "200700";
    const float LeastBar = 0.02f;

    readonly QiYu_Win page;
    readonly int idx;
    readonly QiYuDataOneD? chosen;
    readonly int sum;
    int time;

    internal QiYu_WinOne(QiYu_Win page, int idx, string title, WS_QY_ListRC_One? running) : this(page, idx, title)
    {
        (m_oLV.Text, m_oC.Text, m_oC.cb) = ("未开始", "设定", () => page.Offer(idx, isFlush: false));
        if (running == null) return;
        (time, sum) = (running.need_t, running.sum_t);
        (IsRunning, m_oJiaSuC.IsShown, m_oC.Text, m_oC.cb) = (true, true, "获取", () => Take(isHurried: false));
        m_oJiaSuC.cb = () => QiYu_Win.AskForLuck(1, "你确定要使用一个奇缘石加速么？", () => Take(isHurried: true));
        Draw();
        page.Repeat(1, 1, CountDown, Key);
    }

    internal QiYu_WinOne(QiYu_Win page, int idx, string title, QiYuDataOneD choice) : this(page, idx, title)
    {
        chosen = choice;
        (m_oLV.Text, m_oC.Text, m_oC.cb) = (Promise(choice), "选择", Tell);
    }

    QiYu_WinOne(QiYu_Win page, int idx, string title)
    {
        (Window, this.page, this.idx) = (page, page, idx);
        m_oC.Parent = m_oJiaSuC.Parent = this;
        m_oName.Text = title;
    }

    public Label m_oName { get; } = new();
    /// <summary>How long it still takes, or what it brings.</summary>
    public Label m_oLV { get; } = new();
    public BtnC m_oC { get; } = new();
    public BtnC m_oJiaSuC { get; } = new() { Text = "加速", IsShown = false };

    public bool IsRunning { get; }

    /// <summary>How much of its time is over, 0 to 1.</summary>
    [ObservableProperty]
    public partial float m_oSp { get; private set; }

    string Key => $"encounter{idx}";

    /// <summary>What it brings. Experience that would mostly be spilled on somebody waits for his next thunder.</summary>
    static string Promise(QiYuDataOneD one) =>
        XiuLianJingJie.GI().MustWait(ManagePerson.GI().m_oPlayerPD, one.Gains) ? one.showAdd + "，需突破" : one.showAdd;

    /// <summary>Insights are printed from one old block, whatever they are about.</summary>
    static string Slip(QiYuDataOneD one) => one.addType == QiYuDataOneD.Gift ? $"这支签是旧板子印的，卖签的他爷爷没舍得改：\n“{one.content}”" : one.content;

    internal void Stop() => page.Cancel(Key);

    void CountDown()
    {
        time = Math.Max(0, time - 1);
        if (time == 0) Stop();
        Draw();
    }

    void Draw() => (m_oSp, m_oLV.Text, m_oJiaSuC.IsShown, m_oC.IsEnabled) =
        (Math.Max(LeastBar, sum == 0 ? 1 : (float)(sum - time) / sum), QiYu_Win.toMiniteS(time), time > 0, time == 0);

    void Take(bool isHurried) => EncounterMessages.Take.Ask(new() { idx = idx, isJiaSu = isHurried }, _ => QiYu_Win.WS_QY_List());

    /// <summary>Its card tells it, and asks what the player does.</summary>
    void Tell()
    {
        if (chosen is not { } one) return;
        var card = one.a_to_id.Length > 0 ? new CharacterOne_D { name = one.a_name, explain = one.a_content }
            : new CharacterOne_D { name = one.name, explain = $"{Slip(one)}\n\n奖励：{Promise(one)}" };
        CharacterManage.GI().ShowCharacterWin(card, isAdd: true, this,
            menu: ManageCharacterAction.GI().getActionByID(one.a_to_id.Length > 0 ? one.a_to_id : Usual, isAllowNull: false),
            type: CW_TypeEnum.奇遇);
    }

    /// <summary>Chooses it, or asks first what more it could be for a price.</summary>
    public void ChooseOk(bool isPre) => Choose(isPre, isPay: false);

    void Choose(bool isPre, bool isPay) => EncounterMessages.Choose.Ask(new() { idx = idx, id = chosen?.id ?? "", isPre = isPre, isPay = isPay }, told =>
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        if (told.isPre)
        {
            UIManage.GI().ShowConfirmWin(told.ok_s, () => Choose(isPre: false, isPay: true), Tell); // too dear: there is the other way
            return;
        }
        UIManage.GI().ShowCenterText("选择成功");
        QiYu_Win.WS_QY_List();
    });
}

/// <summary>The words of chance encounters.</summary>
static class EncounterKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "qy_open", "the player's encounters", call =>
                {
                    CharacterManage.GI().Close(call.Card);
                    QiYu_Win.WS_QY_List();
                }
            },
            { "qy_选择", "this one, as it is", call => (call.Card.getPostD() as QiYu_WinOne)?.ChooseOk(isPre: false) },
            { "qy_不选", "none of it: his stick stays empty", _ => UIManage.GI().ShowCenterText("这根签还空着。") },
            { "qy_给予商人", "asks what it costs to do it well", call => (call.Card.getPostD() as QiYu_WinOne)?.ChooseOk(isPre: true) },
        },
    };
}
