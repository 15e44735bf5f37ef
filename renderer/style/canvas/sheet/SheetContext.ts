import { createContext, type KeyboardEvent, type MouseEvent, useContext } from 'react'
import type { StyleDocument } from 'renderer/bridge'
import { isSameSelection, type StyleSelection } from '../../document'

/** What all elements of the sheet share, whatever scheme they are drawn in. */
export interface Sheet {
  readonly styleId: string
  /** The sources are still being read: what isn't there yet may come. */
  readonly extracting: boolean
  /** Sizes are told as ratios. */
  readonly relations: boolean
  /** Or else it can only be looked at. */
  readonly editable: boolean
  readonly selection: StyleSelection | null
  readonly onSelect: (selection: StyleSelection | null) => void
  /** Pixels of body text. */
  readonly unit: number
  /** Of the column, in units. */
  readonly columnUnits: number
  /** The logo of the shown scheme, by its file. */
  readonly logoFile: string | undefined
  /** A logo that changes its size is brought into sight. */
  readonly follow: boolean
}

export const SheetContext = createContext<Sheet | null>(null)

export function useSheet(): Sheet {
  const sheet = useContext(SheetContext)
  if (!sheet) throw new Error('There is no sheet around this element.')
  return sheet
}

/** The style as an element is drawn: a pairing may show it with colours of its own. */
export interface Drawing {
  readonly document: StyleDocument
  readonly scheme: string
}

/** Lets an element be selected. What lies around it, selectable or not, doesn't notice. */
export function useTarget(target: StyleSelection) {
  const { selection, editable, onSelect } = useSheet()
  const select = (event: MouseEvent | KeyboardEvent) => {
    event.stopPropagation()
    event.preventDefault()
    onSelect(target)
  }
  return {
    isSelected: isSameSelection(selection, target),
    'aria-disabled': !editable || undefined,
    onClick: select,
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === 'Enter' || event.key === ' ') select(event)
    },
  }
}
