namespace Varnok;

public sealed partial class Session
{
    internal EM_UIMa? EditorDesk { get; set; }
    internal EM_ChangeData? EditorTable { get; set; }
    internal EM_PersonAction? EditorPerson { get; set; }
}
