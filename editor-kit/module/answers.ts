/**
 * The forms in which the engine answers. Whoever receives a result, an error or a list deletes it exactly once, as soon as
 * it has been read; reading a deleted one throws.
 */

/** The answer of an operation that can fail. */
export interface NativeResult<Value = void> {
  isValid(): boolean
  /** Read only when valid. */
  value(): Value
  /** Read only when not valid. An error that nobody asked for goes with its result. */
  error(): NativeError
  delete(): void
}

export interface NativeError {
  /** An upper-case dotted code such as `BLOCK.PROPERTY_BOUND`, or "" when the failure has none. */
  id(): string
  category(): string
  hint(): string
  /** Path of the error's documentation, or "". */
  docs(): string
  /** The failure is not to be shown to the person. */
  isSilent(): boolean
  /** Values that fill the translated message of the code. */
  args(): Readonly<Record<string, unknown>>
  /** One sentence; line feeds may follow it. */
  publicMessage(): string
  delete(): void
}

/** A list whose elements are fresh plain data, never live references. */
export interface NativeVector<Element> {
  size(): number
  get(index: number): Element
  delete(): void
}

/** Names a running operation for `cancelAsyncOperation`. */
export type OperationHandle = number

/** Called once, when the operation ends. */
export type Completion<Value = void> = (result: NativeResult<Value>) => void

export interface NativeFailure {
  readonly error: NativeError
}

/** The bytes themselves, or those of an `opfs://` address when the engine has staged the result in a file. */
export type ByteResult = Uint8Array | NativeFailure

export type ByteCompletion = (result: ByteResult) => void

/** Ends a subscription through `unsubscribe`. */
export type SubscriptionHandle = number
