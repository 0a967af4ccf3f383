/*
 * Runs a window in which the player writes a short word, is told something by the server and types
 * a number back. GetYZM sends the word and, once answered, sets isSendYZM and m_sPhone; StartBD
 * sends the number with that word and clears isSendYZM again. MainButton and Back both go by
 * isSendYZM. CheckTJ stands apart from this order and only asks about a recommender's number.
 */
using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The postmaster's slate: whoever writes a word on it is told its line, says the line back, and is known from then on.
/// </summary>
public sealed partial class BangDingShouJi : TopWinBase
{
    /// <summary>Most characters of a word; its server asks for the same.</summary>
    public const int LongestWord = 3;
    /// <summary>
    /// StartBD refuses anything longer before it is sent. Six digits also fit an int with ease.
    /// </summary>
    const int LongestCode = 6;

    /// <summary>
    /// The word as the server gave it back, empty until then. StartBD sends this one, so typing in
    /// m_oPhone afterwards doesn't change what is confirmed.
    /// </summary>
    string m_sPhone = "";

    static string Say(string what) => TownWords.GI().石板[what];

    public BangDingShouJi()
    {
        Own(m_oClose, m_oGetYZM, m_oStartBD, m_oCheckTJ, m_oTitle, m_oExplain, m_oPhone, m_oTJ_ID, m_oYZM);
        (m_oClose.cb, m_oGetYZM.cb, m_oStartBD.cb, m_oCheckTJ.cb) = (Back, GetYZM, StartBD, CheckTJ);
    }

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oGetYZM { get; } = new() { Text = Say("递字") };
    public BtnC m_oStartBD { get; } = new() { Text = Say("念回去") };
    public BtnC m_oCheckTJ { get; } = new() { Text = Say("问一声") };
    public Label m_oTitle { get; } = new() { Text = Say("标题") };
    public Label m_oExplain { get; } = new() { Text = Say("说明") };
    public Input m_oPhone { get; } = new() { Hint = Say("写字"), Validation = InputValidation.Name, MaxLength = LongestWord };
    public Input m_oYZM { get; } = new() { Hint = Say("行数"), Validation = InputValidation.Integer };
    /// <summary>Who recommended the game.</summary>
    public Input m_oTJ_ID { get; } = new() { Hint = Say("引路人"), Validation = InputValidation.Integer, MaxLength = 9 };

    /// <summary>
    /// Follows the two steps: first the button that sends the word, then the one that says the
    /// number back.
    /// </summary>
    public override BtnC MainButton => isSendYZM ? m_oStartBD : m_oGetYZM;

    /// <summary>A code is on its way.</summary>
    [ObservableProperty]
    public partial bool isSendYZM { get; private set; }

    /// <summary>
    /// NumberStyles.None takes digits alone: "12" gives 12, while an empty line, "-3", " 7" and
    /// 2147483648 all give 0. For tj_id, 0 stands for nobody.
    /// </summary>
    static int Number(Input line) =>
        int.TryParse(line.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;

    void GetYZM() => BindingMessages.Code.Ask(new() { phone = m_oPhone.Text }, sent =>
    {
        (isSendYZM, m_sPhone) = (true, sent.phone ?? "");
        m_oExplain.Text = sent.said; // it stays there: one has to say it back
    });

    void StartBD()
    {
        if (m_oYZM.Text.Length == 0) UIManage.GI().Refuse(Say("没念"));
        else if (m_oYZM.Text.Length > LongestCode) UIManage.GI().Refuse(Say("念错"));
        else BindingMessages.Phone.Ask(new() { yzm = Number(m_oYZM), phone = m_sPhone, tj_id = Number(m_oTJ_ID) }, _ =>
        {
            // With this cleared, Back leaves without a question and MainButton is the sending
            // button again.
            isSendYZM = false;
            UIManage.GI().ShowCenterText(Say("记好"));
        });
    }

    void CheckTJ()
    {
        if (m_oTJ_ID.Text.Length == 0) UIManage.GI().Refuse("请填写ID后再检测");
        else BindingMessages.Referrer.Ask(new() { tj_id = Number(m_oTJ_ID) }, _ => UIManage.GI().ShowCenterText(Say("有这人")));
    }

    public override void Back()
    {
        // Between the two steps the window holds a word not yet confirmed, which would be lost
        // with it; hence the question.
        if (isSendYZM) UIManage.GI().ShowConfirmWin(Say("要走"), Remove);
        else Remove();
    }
}

public sealed partial class UIManage
{
    public void ShowBangDingWin() => FromScreen(new BangDingShouJi());
}
