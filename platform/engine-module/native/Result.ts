/*
 * Wraps values, lists and errors so that what their receivers still hold can be counted. Creating
 * an answer raises a shared tally, and deleting it lowers that tally and bars further use. Results
 * may lead to errors or carry lists, and those are counted and deleted separately from the result.
 */
import type { NativeError, NativeFailure, NativeResult, NativeVector } from 'editor-kit/module'
import type { Failure } from './Failure'

/** How many answers of one operation are still with its callers. */
export interface Tally {
  open: number
}

/**
 * Marks deleted answers by identity, not by its count: a real tally may stand at 0 too.
 */
const settled: Tally = { open: 0 }

/** Something that its receiver deletes exactly once. */
class Owed {
  private tally: Tally

  constructor(tally: Tally) {
    this.tally = tally
    tally.open++
  }

  protected check(): void {
    if (this.tally === settled) throw new Error('This answer of the engine has been deleted already.')
  }

  delete(): void {
    // Checking first keeps a second deletion from lowering the count again: with two answers open,
    // deleting one twice leaves 1 and throws.
    this.check()
    this.tally.open--
    this.tally = settled
  }
}

/** For things with members of their own, such as event handles. */
export const owed = (tally: Tally): { delete(): void } => {
  const owed = new Owed(tally)
  return { delete: () => owed.delete() }
}

export class Result<Value> extends Owed implements NativeResult<Value> {
  private readonly content: Value | undefined
  private readonly failure: Failure | undefined
  private readonly errors: Tally

  /**
   * Whether it is valid depends on `failure` alone, so `undefined` is a proper value for a valid
   * result.
   */
  constructor(tally: Tally, errors: Tally, content: Value | undefined, failure?: Failure) {
    super(tally)
    this.content = content
    this.failure = failure
    this.errors = errors
  }

  isValid(): boolean {
    this.check()
    return this.failure === undefined
  }

  value(): Value {
    this.check()
    if (this.failure) throw new Error('A failed answer of the engine has no value.')
    // A list in here has its own tally: deleting the result leaves the list open.
    return this.content as Value
  }

  error(): NativeError {
    this.check()
    if (!this.failure) throw new Error('A valid answer of the engine has no error.')
    // Each call creates and counts another error, to be deleted by itself. It stays readable after
    // the result is deleted.
    return new ErrorAnswer(this.errors, this.failure)
  }
}

export class List<Element> extends Owed implements NativeVector<Element> {
  private readonly elements: readonly Element[]

  constructor(tally: Tally, elements: readonly Element[]) {
    super(tally)
    this.elements = elements
  }

  size(): number {
    this.check()
    return this.elements.length
  }

  get(index: number): Element {
    this.check()
    // Asks for presence, not for a value: an element that is `undefined` is returned, while -1,
    // 1.5 or the list's own length throws.
    if (!(index in this.elements)) throw new RangeError(`The list has no element ${index}.`)
    // biome-ignore lint/style/noNonNullAssertion: it is there, though it may be nothing.
    return this.elements[index]!
  }
}

class ErrorAnswer extends Owed implements NativeError {
  private readonly failure: Failure

  constructor(tally: Tally, failure: Failure) {
    super(tally)
    this.failure = failure
  }

  /**
   * The readers below go through here, so they throw once the error is deleted.
   */
  private read(): Failure {
    this.check()
    return this.failure
  }

  id = () => this.read().id
  category = () => this.read().details.category ?? ''
  hint = () => this.read().details.hint ?? ''
  docs = () => this.read().details.docs ?? ''
  isSilent = () => this.read().details.silent ?? false
  /**
   * A shallow copy, so callers can't add or replace entries in the failure's own; without any it
   * is an empty object.
   */
  args = () => ({ ...this.read().details.args })
  publicMessage = () => this.read().message
}

export const errorAnswer = (tally: Tally, failure: Failure): NativeError => new ErrorAnswer(tally, failure)
/**
 * Only the error inside is counted, so that is what the receiver deletes.
 */
export const failed = (tally: Tally, failure: Failure): NativeFailure => ({ error: errorAnswer(tally, failure) })
