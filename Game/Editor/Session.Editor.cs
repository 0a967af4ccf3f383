/*
 * Keeps the editor's desk within the session.
 */
namespace Varnok;

public sealed partial class Session
{
    /// <summary>
    /// EM_UIMa's constructor sets it; read it through EM_UIMa.GI(), which applies Alive.
    /// </summary>
    internal EM_UIMa? EditorDesk { get; set; }
}
