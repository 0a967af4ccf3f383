namespace Varnok;

/// <summary>A widget that the tutorial may point at.</summary>
public sealed record TutorialMsg(Widget OriginalGo, string tag);

/// <summary>Tells the tutorial, where there is one, which widget carries a tag.</summary>
public static class BT_Click_StartEnd
{
    public static void Register(Widget widget, string tag)
    {
        if (KV.GI().bIsShowTutorial) NC.DC().Post(NC_Msg.Tutorial_OneStartEnd, widget, new TutorialMsg(widget, tag));
    }
}
