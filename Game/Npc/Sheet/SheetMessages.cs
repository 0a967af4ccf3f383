namespace Varnok;

/// <summary>What the character sheet asks. Who plays alone decides about himself.</summary>
public static class SheetMessages
{
    public static readonly Request<WS_FreeChangeTF_C, WS_NormalRC> ChangeTalent = new(WS_Enum.WS_FreeChangeTF)
    {
        Here = wish => new() { isSuc = ManagePerson.GI().getPDByName(wish.pd_name)?.m_oTF_D.learn_d.Use(wish.tf_name, wish.to_idx) == true },
    };
}
