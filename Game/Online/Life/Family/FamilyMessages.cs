namespace Varnok;

/// <summary>Companions, wives and children, as the server keeps them.</summary>
public static class FamilyMessages
{
    /// <summary>Some of them have changed.</summary>
    public static readonly Push<WS_FreePD_SD_FlushRC> Changed = new(WS_Enum.WS_FreePD_SD_Flush, ManageWS.WS_FreePD_SD_Flush);

    /// <summary>Somebody has left the family for good.</summary>
    public static readonly Push<WS_FreePD_Son_RemoveRC> Left = new(WS_Enum.WS_FreePD_Son_Remove, ManageWS4JZ.WS_FreePD_Son_Remove);
}

public sealed class WS_FreePD_SD_FlushRC
{
    public List<PD_SD> l_sd = [];
    /// <summary>Nobody on the map has changed.</summary>
    public bool isUnFlushMap;
}

public sealed class WS_FreePD_Son_RemoveRC
{
    public string n = "";
}
