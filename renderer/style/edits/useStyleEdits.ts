import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react'
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { applyStyleEdit } from './applyStyleEdit'
import { type StyleEditLine, StyleEditQueue, type StyleEditState } from './StyleEditQueue'

/** The one way in which the window changes a style: an edit shows at once where it can, and reaches the host in its order. */
export function useStyleEdits(line: StyleEditLine): {
  readonly canvas: StyleDocument | null
  readonly edit: (edit: StyleEdit) => void
  readonly busy: boolean
  readonly held: boolean
} {
  const latest = useRef(line)
  useLayoutEffect(() => {
    latest.current = line
  })
  const [{ pending, busy, held }, show] = useState<StyleEditState>({ pending: [], busy: false, held: false })
  const [queue] = useState(() => new StyleEditQueue(() => latest.current, show))
  const canvas = useMemo(
    () =>
      line.canvas && pending.reduce<StyleDocument>((shown, edit) => applyStyleEdit(shown, edit) ?? shown, line.canvas),
    [line.canvas, pending],
  )
  return { canvas, edit: useCallback((edit) => queue.add(edit), [queue]), busy, held }
}
