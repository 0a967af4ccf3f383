using System.Globalization;

namespace Varnok;

/// <summary>How money is worded. Copper counts everywhere; in the story silver comes with the second month.</summary>
public sealed class VerUI_Ma
{
    /// <summary>Copper coins in one tael of silver.</summary>
    internal const int Tael = 1000;

    public static VerUI_Ma GI() => Session.Current.Money;

    static bool IsCopper => !Manage.IsStory || TimeManage.GI().getTimeVerion() == 1;

    /// <summary>An amount of copper with its unit.</summary>
    public string getMoneyS(int copper) => IsCopper ? $"{copper}铜钱" : $"{copper / Tael}两银子";

    /// <summary>The same to the last coin: what somebody pays or is paid.</summary>
    public string Exactly(int copper) => IsCopper || copper < Tael ? $"{copper}铜钱" : getMoneyS(copper) + (copper % Tael is > 0 and var coins ? $"{coins}铜钱" : "");

    public string getPD_PreTongQianS() => IsCopper ? "铜钱" : "银两";

    /// <summary>A person's money without the unit.</summary>
    public string getPD_TongQianS(M_PData person) =>
        IsCopper ? person.m_uTongQian.ToString(CultureInfo.InvariantCulture) : ((int)(person.m_uTongQian / Tael)).ToString(CultureInfo.InvariantCulture);
}
