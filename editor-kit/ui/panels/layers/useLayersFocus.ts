import type { BlockId } from 'editor-kit/module'
import { FocusTrap, findLayerRowElement } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { useEngineStore } from 'editor-kit/ui/stores'
import { type FocusEvent, useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import type { LayerTreeRow } from './rows/layerTreeSections'

const region = 'layers'

/** While the person works in the panel, the focus that the editor gives to a block goes to the block's row. */
export function useLayersFocus(rows: readonly LayerTreeRow[], setFocused: (id: BlockId) => void) {
  const store = useEngineStore()
  const { block } = useEngineFacade().engine
  const body = useRef<HTMLDivElement>(null)
  const awaited = useRef<BlockId>(undefined)
  const latest = useRef({ rows, setFocused })
  latest.current = { rows, setFocused }

  const focusRow = useCallback((id: BlockId) => {
    const row = findLayerRowElement(body.current, id)
    if (row) FocusTrap.withFocusEscape(() => row.focus({ preventScroll: true }), row)
    return row !== null
  }, [])
  useEffect(
    () =>
      store.registerFocusResolver(region, (id) => {
        const { rows, setFocused } = latest.current
        // The document can be asked for, too, and is no block.
        if (!rows.some((row) => row.id === id) || !block.isValid(id)) return false
        // Far out of sight, it is drawn first.
        if (!focusRow(id)) awaited.current = id
        setFocused(id)
        store.clearFocusRequest()
        return true
      }),
    [store, block, focusRow],
  )
  useLayoutEffect(() => {
    if (awaited.current !== undefined && focusRow(awaited.current)) awaited.current = undefined
  })

  return {
    ref: body,
    onFocus: () => store.setActiveFocusRegion(region),
    onBlur({ currentTarget, relatedTarget }: FocusEvent) {
      if (relatedTarget && !currentTarget.contains(relatedTarget)) store.clearActiveFocusRegion()
    },
  }
}

/**
 * Focuses a block that was asked for before it had its row. It stands before the lists: where a row is gone, as those of a new group are,
 * they go on from the next one.
 */
export function PendingLayerFocus({ rows }: { readonly rows: readonly LayerTreeRow[] }) {
  const store = useEngineStore()
  useLayoutEffect(() => {
    if (rows.length > 0 && store.activeFocusRegion === region) store.retryPendingFocus()
  }, [store, rows])
  return null
}
