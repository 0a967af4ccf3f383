namespace Varnok;

/// <summary>Somebody at the present place. A tap turns to him.</summary>
public sealed class NPCButton : BtnC
{
    const string Soil = "土壤";

    public NPCButton(ExploreManage map, ExplorePosC_One_D person)
    {
        (Window, m_oLabel.Parent, Portrait.Parent, cb) = (map, this, this, OnClick);
        setD(person);
        BT_Click_StartEnd.Register(this, "人物_" + Name);
    }

    public Label m_oLabel { get; } = new();
    public Sprite Portrait { get; } = new();
    public ExplorePosC_One_D m_oData { get; private set; } = null!;

    public void setD(ExplorePosC_One_D person)
    {
        m_oData = person;
        Name = Text = m_oLabel.Text = person.name ?? "";
        Portrait.Picture = ManagePerson.GI().getPDByName(Name, isCheck: false)?.m_sTouXiang is { Length: > 0 } face ? face : Name;
    }

    void OnClick()
    {
        if (((ExploreManage)Window!).Editor?.TakePerson(m_oData) == true) return;
        if (m_oData.cp_tag is { Length: > 0 } tag && TagLogic(tag)) return;
        if (((ExploreManage)Window!).CheckStopAction(Name)) return;
        ShowCard();
    }

    /// <summary>Some entries are no persons: the soil of a garden tells what grows on it.</summary>
    bool TagLogic(string tag)
    {
        if (tag != Soil) return false;
        PlantingMessages.Look.Ask(new() { s_e = ManageSave.getSDE(), x = m_oData.m_vPos.x, y = m_oData.m_vPos.y },
            plot => ShowCard(plot.zz_c == null ? CW_TypeEnum.Default : CW_TypeEnum.种植, plot.zz_c == null ? null : plot));
        return true;
    }

    void ShowCard(CW_TypeEnum type = CW_TypeEnum.Default, object? about = null)
    {
        if (HuanJingMa.Seen(Name) is { } shown) CharacterManage.GI().ShowCharacterWin(shown, _cbd: about, type: type, COD: m_oData);
        else GameLog.Current.Error($"Nobody describes {Name}, who stands at {ExploreManage.getPosS(m_oData.m_vPos)}.");
    }
}
