namespace Varnok;

/// <summary>Content of <see cref="NC_Msg.Show_LabelCenter"/>: a text for the middle of the screen.</summary>
public sealed class Show_LabelCenterData
{
    /// <summary>Who asked for it.</summary>
    public string sKey = "";
    public string sValue = "";
}
