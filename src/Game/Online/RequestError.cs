/*
 * Tells callers how a request ended: they branch on the code, and the message is for display.
 */
namespace Vexils.Game.Online;

public enum RequestErrorCode
{
    /// <summary>
    /// Being zero, it is also the code of a default RequestError.
    /// </summary>
    Success,
    NetworkNotAvailable,
    NotAuthenticated,
    ConnectionError,
    ServerError,
    InternalError,
}

/// <summary>How a call to the server has ended.</summary>
public readonly record struct RequestError(RequestErrorCode Code, string Message)
{
    public static readonly RequestError Success = new(RequestErrorCode.Success, "OK");

    public bool IsSuccess => Code == RequestErrorCode.Success;

    public override string ToString() => Message;
}
