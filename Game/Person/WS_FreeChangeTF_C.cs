namespace Varnok;

/// <summary>Asks to use a talent (天赋 TianFu) in a slot.</summary>
public sealed class WS_FreeChangeTF_C
{
    /// <summary>Full name of the person.</summary>
    public string pd_name = "";
    public string tf_name = "";
    /// <summary>Slot "1" to "3".</summary>
    public string to_idx = "";

    /// <summary>Grants it in a game that is played alone.</summary>
    internal static WS_NormalRC Answer(WS_FreeChangeTF_C wish) => new()
    {
        isSuc = ManagePerson.GI().getPDByName(wish.pd_name) is { } person && person.m_oTF_D.learn_d.Use(wish.tf_name, wish.to_idx),
    };
}
