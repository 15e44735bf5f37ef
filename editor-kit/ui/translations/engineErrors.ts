import { capitalized } from 'basics/words'
import { EngineError } from 'editor-kit/api'

type Lookup = (key: string, options?: Record<string, unknown>) => string

export interface ErrorTexts {
  readonly message?: string
  readonly description?: string
}

/** The text of BLOCK.PROPERTY_BOUND stands under error.blockPropertyBound. */
export function engineErrorKey(code: string): string {
  const name = code
    .split(/[._]/)
    .map((piece) => capitalized(piece.toLowerCase()))
    .join('')
  return `error.${name.charAt(0).toLowerCase()}${name.slice(1)}`
}

/** Nothing where no table has the key, so that callers can fall back to a text of their own. */
export function translateIfPresent(
  translate: Lookup,
  key: string,
  options?: Record<string, unknown>,
): string | undefined {
  const text = translate(key, options)
  return text && text !== key ? text : undefined
}

/** What the tables say about an engine's error; nothing when they don't know it. */
export function localizeEngineError(error: unknown, translate: Lookup): ErrorTexts | undefined {
  if (!(error instanceof EngineError) || !error.code) return undefined
  const key = engineErrorKey(error.code)
  const message = translateIfPresent(translate, key, error.args)
  return message ? { message, description: translateIfPresent(translate, `${key}.description`, error.args) } : undefined
}

/** What can be said about any failure, in the person's language where possible. */
export function describeError(error: unknown, translate: Lookup): ErrorTexts | undefined {
  if (error === undefined || error === null) return undefined
  if (error instanceof EngineError && error.code) {
    const key = engineErrorKey(error.code)
    return {
      message: translateIfPresent(translate, key, error.args) ?? (error.message || undefined),
      description: translateIfPresent(translate, `${key}.description`, error.args) ?? (error.hint || undefined),
    }
  }
  if (error instanceof Error) return error.message ? { description: error.message } : undefined
  return { description: String(error) }
}
