import { documentationHost } from './makerHosts'

/** An engine failure as plain data, the form in which it travels between threads. */
export interface EngineErrorRecord {
  readonly code: string
  readonly category: string
  readonly message: string
  readonly hint: string
  readonly args: Readonly<Record<string, unknown>>
  /** Path of the documentation, or "". */
  readonly docs: string
  readonly silent: boolean
}

/** What the engine refused, and why. */
export class EngineError extends Error {
  readonly code: string
  readonly category: string
  readonly hint: string
  /** Values that fill the translated message of the code. */
  readonly args: Readonly<Record<string, unknown>>
  /** Not to be shown to the person. */
  readonly silent: boolean
  readonly docsUrl: string | null
  readonly #docs: string

  constructor({ code, category, message, hint, args, docs, silent }: EngineErrorRecord) {
    super(message)
    this.name = code ? `EngineError [${code}]` : 'EngineError'
    this.code = code
    this.category = category
    this.hint = hint
    this.args = args
    this.silent = silent
    this.docsUrl = docs ? `${documentationHost}/docs/trelvo/js/${docs}/` : null
    this.#docs = docs
  }

  toRecord(): EngineErrorRecord {
    const { code, category, message, hint, args, silent } = this
    return { code, category, message, hint, args, docs: this.#docs, silent }
  }
}

export const isEngineError = (value: unknown): value is EngineError => value instanceof EngineError
