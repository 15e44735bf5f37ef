import { useStableCallback } from 'basics/react'
import { useLayoutEffect, useRef, useState } from 'react'

/**
 * What a person is typing into a field, null while nobody types. It ends when the field is left, and `finish` gets it; so it
 * does when the field goes away under the person's hands. Another `value` takes its place. Texts give null for it, since what the
 * agent or another window changes meanwhile mustn't take them away.
 */
export function useTypedEntry(value: unknown, finish: (entry: string) => void) {
  const [entry, setEntry] = useState<string | null>(null)
  // Leaving a field follows in the same event in which the entry changes.
  const latest = useRef(entry)
  const type = (next: string | null) => {
    latest.current = next
    setEntry(next)
  }
  const end = useStableCallback(() => {
    const typed = latest.current
    if (typed === null) return
    type(null)
    finish(typed)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: `type` only sets a state and a ref
  useLayoutEffect(() => type(null), [value])
  useLayoutEffect(() => end, [end])
  return { entry, type, drop: () => type(null), end }
}
