/*
 * Tells that a query matched nothing; `aria-live` is off because `useSpokenResult` gets the same
 * text.
 */
import { useSpokenResult } from './useSpokenResult'

interface Properties {
  readonly noun: string
  readonly query: string
}

export function LibraryNoMatch({ noun, query }: Properties) {
  const text = `No ${noun} match “${query.trim()}”.`
  useSpokenResult(text)
  return (
    <p className="library-no-match" role="status" aria-live="off">
      {text}
    </p>
  )
}
