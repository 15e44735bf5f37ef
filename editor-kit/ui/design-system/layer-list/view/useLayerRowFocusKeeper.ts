/*
 * Remembers which row had the focus and how the list was last used, and compares the shown ids
 * each time the nodes change. If rows have vanished and the focus went with them, it asks `goOn`
 * for a surviving neighbour, or focuses the scope when no row is left. The listeners write the
 * refs and the layout effect reads them, so none of this causes a render.
 */
import { useEffect, useLayoutEffect, useRef } from 'react'
import { FocusTrap } from '../../focus-trap'
import { getDeepActiveElement, isDocumentFocusIdle } from '../../keyboard'
import { isInMenu, rowIdOf } from '../row/layerRowElement'
import type { LayerRowNode } from '../rows/LayerRowNode'
import { survivingNeighbour } from '../rows/survivingNeighbour'
import type { FocusManner } from './useRowFocus'

/** How the person last dealt with the rows, until they turn elsewhere. */
interface Interaction {
  readonly kind: 'focus' | 'pointer'
  /** The part of the editor around the list, which is told apart by its keys. */
  readonly scope: HTMLElement | null
}

/** Goes on from the next row when the one that the person works with disappears, so that the keys keep their meaning. */
export function useLayerRowFocusKeeper(
  container: HTMLElement | null,
  nodes: readonly LayerRowNode[],
  goOn: (id: number, manner: FocusManner) => void,
) {
  const interaction = useRef<Interaction>(undefined)
  const focusedRow = useRef<number>(undefined)
  const shownIds = useRef<readonly number[]>([])

  useEffect(() => {
    if (!container) return
    const remember = (kind: Interaction['kind']) => {
      interaction.current = { kind, scope: container.closest<HTMLElement>('[data-shortcut-scope]') }
    }
    // A null target is not elsewhere: when the focus goes nowhere, as on leaving the window, the
    // row is still remembered.
    const turnsElsewhere = (target: EventTarget | null | undefined) =>
      target instanceof Element && !container.contains(target) && !isInMenu(target)
    const listening = new AbortController()
    const { signal } = listening
    container.addEventListener(
      'focusin',
      ({ target }) => {
        // Focus on a part of the list outside any row keeps the last row.
        focusedRow.current = rowIdOf(target as Element) ?? focusedRow.current
        remember('focus')
      },
      { signal },
    )
    container.addEventListener(
      'focusout',
      ({ relatedTarget }) => {
        if (!turnsElsewhere(relatedTarget)) return
        interaction.current = undefined
        focusedRow.current = undefined
      },
      { signal },
    )
    container.addEventListener('pointerdown', () => remember('pointer'), { signal })
    document.addEventListener(
      'pointerdown',
      (event) => {
        // The first of the composed path is the element really pressed, even within an open shadow
        // root, where `target` would name the host.
        if (turnsElsewhere(event.composedPath()[0])) interaction.current = undefined
      },
      { signal, capture: true },
    )
    return () => listening.abort()
  }, [container])

  useLayoutEffect(() => {
    const before = shownIds.current
    const now = nodes.map(({ id }) => id)
    // Stored before any return, so that the next change is compared with this list and not an
    // older one.
    shownIds.current = now
    if (!interaction.current || (before.length === now.length && before.every((id, index) => id === now[index]))) return

    const left = new Set(now)
    const gone = before.filter((id) => !left.has(id))
    const [firstGone] = gone
    if (firstGone === undefined) {
      // Nothing is gone, but rows were added or reordered: the focus returns to its row only if
      // that change has dropped it.
      if (focusedRow.current !== undefined && isDocumentFocusIdle()) goOn(focusedRow.current, 'quietly')
      return
    }
    // Focus that is already elsewhere is left there, except in a menu, which may belong to the
    // lost row.
    if (!isDocumentFocusIdle() && !isInMenu(getDeepActiveElement())) return
    const { kind, scope } = interaction.current
    // Cleared so that one loss is answered once; the focus that follows sets it anew through
    // `focusin`.
    interaction.current = undefined
    // With several gone, the focused one decides. If it is not among them, the topmost lost row
    // does.
    const lost = gone.find((id) => id === focusedRow.current) ?? firstGone
    const next = survivingNeighbour(before, left, lost)
    if (next !== undefined) goOn(next, kind === 'pointer' ? 'list' : 'quietly')
    else if (scope?.isConnected) FocusTrap.withFocusEscape(() => scope.focus({ preventScroll: true }), scope)
  }, [nodes, goOn])
}
