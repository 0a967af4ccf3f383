using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;

namespace Varnok.Server;

/// <summary>
/// Reads what comes on a connection, and now and then lets others go first. A thread that reads where it hears of something would
/// otherwise never come back from somebody who sends without a pause.
/// </summary>
sealed class InTurn(PipeReader source) : PipeReader
{
    const int MostInARow = 64;

    int inARow;

    /// <summary>Has everything on a connection read in this way.</summary>
    public static ConnectionDelegate Before(ConnectionDelegate next) => connection =>
    {
        connection.Transport = new Pipe(new InTurn(connection.Transport.Input), connection.Transport.Output);
        return next(connection);
    };

    sealed record Pipe(PipeReader Input, PipeWriter Output) : IDuplexPipe;

    public override ValueTask<ReadResult> ReadAsync(CancellationToken cancellationToken = default) =>
        ++inARow <= MostInARow ? source.ReadAsync(cancellationToken) : ReadLater(cancellationToken);

    async ValueTask<ReadResult> ReadLater(CancellationToken cancellationToken)
    {
        inARow = 0;
        await Task.Yield();
        return await source.ReadAsync(cancellationToken).ConfigureAwait(false);
    }

    public override bool TryRead(out ReadResult result) => source.TryRead(out result);

    public override void AdvanceTo(SequencePosition consumed) => source.AdvanceTo(consumed);

    public override void AdvanceTo(SequencePosition consumed, SequencePosition examined) => source.AdvanceTo(consumed, examined);

    public override void CancelPendingRead() => source.CancelPendingRead();

    public override void Complete(Exception? exception = null) => source.Complete(exception);
}
