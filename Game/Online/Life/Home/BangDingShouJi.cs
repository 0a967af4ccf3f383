using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Registers a phone (绑定手机 BangDing ShouJi) with the account. Its code comes by the postmaster.</summary>
public sealed partial class BangDingShouJi : TopWinBase
{
    const int LongestCode = 6;

    string m_sPhone = "";

    public BangDingShouJi()
    {
        Own(m_oClose, m_oGetYZM, m_oStartBD, m_oCheckTJ, m_oTitle, m_oExplain, m_oPhone, m_oTJ_ID, m_oYZM);
        (m_oClose.cb, m_oGetYZM.cb, m_oStartBD.cb, m_oCheckTJ.cb) = (Back, GetYZM, StartBD, CheckTJ);
    }

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oGetYZM { get; } = new() { Text = "发送验证码" };
    public BtnC m_oStartBD { get; } = new() { Text = "绑定" };
    public BtnC m_oCheckTJ { get; } = new() { Text = "检测" };
    public Label m_oTitle { get; } = new() { Text = "绑定手机" };
    public Label m_oExplain { get; } = new() { Text = "收发先生记性不好，要把号码写在册子上。\n他会把验证码念给你听，你再念回去。" };
    public Input m_oPhone { get; } = new() { Hint = "手机号码", Validation = InputValidation.Integer, MaxLength = 11 };
    public Input m_oYZM { get; } = new() { Hint = "验证码", Validation = InputValidation.Integer };
    /// <summary>Who recommended the game.</summary>
    public Input m_oTJ_ID { get; } = new() { Hint = "推荐人ID（可不填）", Validation = InputValidation.Integer, MaxLength = 9 };

    /// <summary>A code is on its way.</summary>
    [ObservableProperty]
    public partial bool isSendYZM { get; private set; }

    static int Number(Input line) =>
        int.TryParse(line.Text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : 0;

    void GetYZM() => BindingMessages.Code.Ask(new() { phone = m_oPhone.Text }, sent =>
    {
        (isSendYZM, m_sPhone) = (true, sent.phone ?? "");
        UIManage.GI().ShowCenterText("验证码发送成功，请留意手机");
    });

    void StartBD()
    {
        if (m_oYZM.Text.Length == 0) UIManage.GI().Refuse("请填写验证码后在绑定");
        else if (m_oYZM.Text.Length > LongestCode) UIManage.GI().Refuse("验证码错误");
        else BindingMessages.Phone.Ask(new() { yzm = Number(m_oYZM), phone = m_sPhone, tj_id = Number(m_oTJ_ID) }, _ =>
        {
            isSendYZM = false;
            UIManage.GI().ShowCenterText("绑定成功，现在可以交易了");
        });
    }

    void CheckTJ()
    {
        if (m_oTJ_ID.Text.Length == 0) UIManage.GI().Refuse("请填写ID后在检测");
        else BindingMessages.Referrer.Ask(new() { tj_id = Number(m_oTJ_ID) }, _ => UIManage.GI().ShowCenterText("该ID可以使用"));
    }

    public override void Back()
    {
        if (isSendYZM) UIManage.GI().ShowConfirmWin("验证码已经发送，你确定要退出么？一个账号只能接收5个验证码。", Remove);
        else Remove();
    }
}

public sealed partial class UIManage
{
    public void ShowBangDingWin() => FromScreen(new BangDingShouJi());
}
