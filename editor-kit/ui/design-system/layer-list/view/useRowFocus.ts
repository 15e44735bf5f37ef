import { useCallback, useLayoutEffect, useState } from 'react'
import { FocusTrap } from '../../focus-trap'
import { findLayerRowElement, focusVisibly } from '../row/layerRowElement'

interface Request {
  readonly id: number
  /** The list itself takes the focus, since the person works with the pointer. */
  readonly byPointer: boolean
}

/**
 * Takes the focus to a row and the row into sight. A row that was far away is drawn first, so the focus arrives with the next
 * render, still before the person sees it.
 */
export function useRowFocus(tree: HTMLElement | null) {
  const [request, setRequest] = useState<Request>()
  useLayoutEffect(() => {
    const row = request && findLayerRowElement(tree, request.id)
    if (!row || !tree) return
    FocusTrap.withFocusEscape(() => focusVisibly(request.byPointer ? tree : row), tree)
    row.scrollIntoView({ block: 'nearest' })
  }, [request, tree])
  const focusRow = useCallback((id: number, byPointer = false) => setRequest({ id, byPointer }), [])
  return { requestedId: request?.id, focusRow }
}
