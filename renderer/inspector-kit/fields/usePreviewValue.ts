import { useCallback, useState } from 'react'

/**
 * A value that may be shown ahead of its owner's: the preview stays until the edit that it anticipates has been applied, or
 * refused, which ends `busy` without another value.
 */
export function usePreviewValue<Value>(value: Value, busy: boolean): [Value, (preview: Value | null) => void] {
  const [preview, setPreview] = useState<{ readonly value: Value } | null>(null)
  const [seen, setSeen] = useState({ value, busy })
  if (!Object.is(seen.value, value) || seen.busy !== busy) {
    setSeen({ value, busy })
    if (!busy) setPreview(null)
  }
  const show = useCallback((next: Value | null) => setPreview(next === null ? null : { value: next }), [])
  return [preview ? preview.value : value, show]
}
