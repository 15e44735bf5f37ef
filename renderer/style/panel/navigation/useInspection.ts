import type { StyleDocument } from 'renderer/bridge'
import { selectionExists } from '../../inspectors/frame/selectionExists'
import { useInspectorFollow } from '../../inspectors/frame/useInspectorFollow'
import { useSelectionOffscreen } from './useSelectionOffscreen'
import type { useStyleNavigation } from './useStyleNavigation'

interface InspectedSheet {
  /** Nothing while the style can't be edited. */
  readonly canvas: StyleDocument | null
  readonly scheme: string
  readonly relations: boolean
}

/** Room that is kept below the inspector, where the floating bar stands. */
const barRoom = 72
const plainRoom = 12

/** Whether what is chosen is being inspected: while it can be seen, and no card lies over it. The inspector then stays beside it. */
export function useInspection(
  { selection, card, isClassic, body, scroller, top }: ReturnType<typeof useStyleNavigation>,
  { canvas, scheme, relations }: InspectedSheet,
): { readonly isInspecting: boolean; readonly isBarAside: boolean } {
  const isOffscreen = useSelectionOffscreen(scroller, selection, [canvas, scheme, isClassic])
  const isInspecting = !!canvas && selectionExists(canvas, selection) && !card && !isOffscreen
  const isBarAside = useInspectorFollow(
    body,
    scroller,
    {
      shown: isInspecting,
      // A colour is changed where it is seen in use, which is further up.
      follow: selection?.kind !== 'swatch' && selection?.kind !== 'graphic',
      top,
      bottom: isClassic ? plainRoom : barRoom,
    },
    [selection, canvas, scheme, relations],
  )
  return { isInspecting, isBarAside }
}
