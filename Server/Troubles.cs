using System.Net.Sockets;
using Microsoft.Data.Sqlite;

namespace Varnok.Server;

/// <summary>
/// Troubles with disks and ports, in words that whoever plays or looks after a world can do something with.
/// </summary>
static class Troubles
{
    /// <summary>Why a world can't be opened; null when that is nobody's fault but the program's.</summary>
    public static ClosedWorldException? WhyClosed(Exception problem, string folder, int port = 0) => problem switch
    {
        ClosedWorldException known => known,
        SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_NOTADB or SQLitePCL.raw.SQLITE_CORRUPT } =>
            new($"{Path.Combine(folder, "world.db")} 坏了，没有动它。把备份放回来，或者把它移开，再开就是一个新的世界。", problem),
        _ when IsDiskFull(problem) => new($"{folder} 所在的磁盘满了，世界打不开。腾出一点地方再试。", problem),
        _ when IsUnwritten(problem) => Unwritable(folder, problem),
        IOException { InnerException: { } inner } when SocketOf(inner) != null => new($"端口 {port} 已经被别的程序占着。关掉那一个，或者换一个端口。", problem),
        SocketException => new($"端口 {port} 开不了：这台电脑不让，或者已经有别的程序在用。换一个端口。", problem),
        _ => null,
    };

    /// <summary>The folder can't hold a world.</summary>
    public static ClosedWorldException Unwritable(string folder, Exception problem) =>
        new($"{folder} 里写不进东西，世界打不开。看看这个文件夹能不能写。", problem);

    /// <summary>
    /// What somebody reads whose request could not be written down; null when the disk is not to blame.
    /// </summary>
    public static string? Unwritten(Exception problem) =>
        IsDiskFull(problem) ? "存放这个世界的磁盘满了，刚才那一步不算数，什么也没丢。腾出一点地方就能接着玩。"
        : IsUnwritten(problem) ? "这个世界现在写不进磁盘，刚才那一步不算数，什么也没丢。过一会儿再试。"
        : null;

    static bool IsDiskFull(Exception problem) =>
        problem is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL } or IOException { HResult: 28 or unchecked((int)0x80070070) };

    /// <summary>Another program has the file open: Windows, Linux and macOS each say so by a number of their own.</summary>
    public static bool IsHeld(IOException problem) => problem.HResult is unchecked((int)0x80070020) or 11 or 35;

    /// <summary>Also a disk that can only be read, or not even that.</summary>
    static bool IsUnwritten(Exception problem) => problem is UnauthorizedAccessException
        or IOException { HResult: 30 or 5 or unchecked((int)0x80070013) }
        or SqliteException
    {
        SqliteErrorCode: SQLitePCL.raw.SQLITE_IOERR or SQLitePCL.raw.SQLITE_READONLY or SQLitePCL.raw.SQLITE_CANTOPEN
            or SQLitePCL.raw.SQLITE_BUSY or SQLitePCL.raw.SQLITE_PERM,
    };

    static SocketException? SocketOf(Exception? problem) =>
        problem as SocketException ?? (problem == null ? null : SocketOf(problem.InnerException));
}
