namespace Varnok;

/// <summary>Looks at other players of the shared world.</summary>
public static class F_Rank_Ma
{
    /// <summary>Who somebody is: looks, realm, arts and what he wears.</summary>
    public static readonly Request<WS_FreeRK_One_PD_InfoC, WS_FreeRK_One_PD_InfoRC> Look = new(WS_Enum.WS_FreeRK_One_PD_Info);

    /// <summary>Opens the card of a player.</summary>
    /// <param name="id">His number.</param>
    /// <param name="pd_sd_name">Somebody of his party; empty for himself.</param>
    /// <param name="isJB">The card on which one can tell on him (举报 JuBao).</param>
    public static void WS_FreeRK_One_PD_Info(int id, string pd_sd_name = "", bool isJB = false) =>
        Look.Ask(new() { id = id, sd_name = pd_sd_name, s_e = ManageSave.getSDE(), isJB = isJB }, reply =>
        {
            if (reply.pd is not { } person) return;
            ManagePerson.GI().AddNetNamePD(person);
            CharacterManage.GI().AddDWName(person.getName());
            if (CharacterManage.GI().getDByName(person.getName()) is { } card)
                CharacterManage.GI().ShowCharacterWin(card, isAdd: true, _cbd: reply, type: isJB ? CW_TypeEnum.举报 : CW_TypeEnum.战斗信息);
        });
}

public sealed class WS_FreeRK_One_PD_InfoC
{
    public int id;
    public string sd_name = "";
    public SaveDataE s_e;
    public bool isJB;
}

public sealed class WS_FreeRK_One_PD_InfoRC : WS_NormalRC
{
    public M_PData? pd;
    public int id;
    public string sd_name = "";
    public bool isJB;
    /// <summary>The others of his party.</summary>
    public List<string> pd_sd_list = [];
}
