namespace Varnok;

/// <summary>A row of the gate: an account that logged in here, or a half of the world.</summary>
public sealed class LoginHisOne : BtnC
{
    /// <summary>Strikes the account from the list.</summary>
    public BtnC m_oDel { get; } = new() { Text = "×", IsShown = false };

    internal static LoginHisOne Of(UserC user, int i, LoginWin gate)
    {
        var row = new LoginHisOne { Text = $"{i + 1}. {user.name}", cb = () => gate.Fill(user) };
        row.m_oDel.Parent = row;
        row.m_oDel.IsShown = true;
        row.m_oDel.cb = () => UIManage.GI().ShowConfirmWin($"你确定要删除 {user.name} 么", () => gate.Forget(user.name));
        return row;
    }

    internal static LoginHisOne Of(SeverInfoOneD half, LoginWin gate) => new()
    {
        Text = $"{half.showName[2]}. {half.name}{(half.isNew ? "（新）" : "")}",
        cb = () =>
        {
            gate.Turn(LoginStep.Waiting);
            Login4UserName.Choose(half);
        },
    };
}
