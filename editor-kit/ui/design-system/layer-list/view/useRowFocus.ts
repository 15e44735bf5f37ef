import { useCallback, useLayoutEffect, useState } from 'react'
import { FocusTrap } from '../../focus-trap'
import { findLayerRowElement, focusVisibly, scrollToLayerRow } from '../row/layerRowElement'

/**
 * `visibly` answers a key; `quietly` leaves it to the browser whether the person needs a ring; with `list`, the list itself takes the
 * focus, since the person works with the pointer.
 */
export type FocusManner = 'visibly' | 'quietly' | 'list'

interface Request {
  readonly id: number
  readonly manner: FocusManner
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
    const taker = request.manner === 'list' ? tree : row
    const focus = () => (request.manner === 'visibly' ? focusVisibly(taker) : taker.focus({ preventScroll: true }))
    FocusTrap.withFocusEscape(focus, tree)
    scrollToLayerRow(tree, row)
  }, [request, tree])
  const focusRow = useCallback((id: number, manner: FocusManner = 'visibly') => setRequest({ id, manner }), [])
  return { requestedId: request?.id, focusRow }
}
