namespace Vexils.World.Account;

public enum PurchaseErrorCode
{
    Success,
    NetworkNotAvailable,
    LoginNotAvailable,
    ConnectionError,
    ServerError,
    InternalError,
    StoreError,
    InsufficientFunds,
    InvalidRecept,
    UserCancelled,
    DuplicateTransaction,
}
