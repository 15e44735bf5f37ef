import { useCallback, useLayoutEffect, useMemo, useState } from 'react'
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { holdForPerson } from 'renderer/interface'
import { applyStyleEdit } from './applyStyleEdit'
import { type StyleEditLine, StyleEditQueue } from './StyleEditQueue'

/** By style. What waits as a panel is closed goes on, and comes before what is done in the next one. */
const queues = new Map<string, StyleEditQueue>()

function queueOf(styleId: string, line: StyleEditLine): StyleEditQueue {
  const known = queues.get(styleId)
  if (known) return known
  const queue = new StyleEditQueue(line, () => {})
  queues.set(styleId, queue)
  holdForPerson({ losses: () => (queue.isRunning ? [[queue, 'storing']] : []) })
  return queue
}

/** The one way in which the window changes a style: an edit shows at once where it can, and reaches the host in its order. */
export function useStyleEdits(
  styleId: string,
  line: StyleEditLine,
): {
  readonly canvas: StyleDocument | null
  readonly edit: (edit: StyleEdit) => void
  readonly busy: boolean
  readonly held: boolean
} {
  const [queue] = useState(() => queueOf(styleId, line))
  const [{ pending, busy, held }, show] = useState(queue.state)
  useLayoutEffect(() => {
    queue.line = line
  })
  useLayoutEffect(() => {
    queue.show = show
    show(queue.state)
  }, [queue])
  const canvas = useMemo(
    () =>
      line.canvas && pending.reduce<StyleDocument>((shown, edit) => applyStyleEdit(shown, edit) ?? shown, line.canvas),
    [line.canvas, pending],
  )
  return { canvas, edit: useCallback((edit) => queue.add(edit), [queue]), busy, held }
}
