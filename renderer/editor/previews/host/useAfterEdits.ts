import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit'
import { useEffect, useReducer, useRef } from 'react'

/**
 * What `read` tells of the design, also after every edit. Whoever uses it is drawn again only when that has changed, and gets
 * the same value as long as it has not.
 */
export function useAfterEdits<Value>(engine: TrelvoEngine, read: () => Value): Value {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  const known = useRef<{ value: Value; read: () => Value }>(undefined)
  const value = read()
  known.current = { value: known.current && dequal(known.current.value, value) ? known.current.value : value, read }
  useEffect(
    () =>
      engine.editor.onHistoryUpdatedWithKind(() => {
        if (known.current && !dequal(known.current.read(), known.current.value)) drawAgain()
      }),
    [engine],
  )
  return known.current.value
}
