namespace Varnok;

public sealed partial class UIManage
{
    public void ShowJingJiWin(WS_EC_GetInfoRC told) => FromScreen(new JingJiWin()).Flush(told);

    /// <summary>Asks whether he means it, if he has as many spirit stones as it takes.</summary>
    /// <param name="stones">The price.</param>
    /// <param name="question">It names the price, too.</param>
    /// <param name="then">Pays.</param>
    /// <param name="isLoss">More than the stones is gone for good.</param>
    internal void AskToPay(int stones, string question, Action then, bool isLoss = false)
    {
        long purse = (long)ManagePerson.GI().m_oPlayerPD.getLS_Num();
        if (purse < stones) Refuse($"这要{stones}灵石，你有{purse}。");
        else ShowConfirmWin(question, then).IsLoss = isLoss;
    }
}
