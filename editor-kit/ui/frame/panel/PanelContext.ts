import type { PanelPosition } from 'editor-kit/ui/stores'
import { createContext } from 'react'

export interface PanelContextValue {
  readonly id: string
  readonly animationComplete: boolean
  readonly panelPosition: PanelPosition
  /** What the button in the header does: away with the panel, or back to the one before. */
  readonly context: 'close' | 'back'
  readonly closable: boolean
  readonly onClose?: () => void
  readonly restoreFocusOnClose: boolean
  readonly isOpen: boolean
  readonly setIsOpen: (open: boolean) => void
}

export const PanelContext = createContext<PanelContextValue>({
  id: '',
  animationComplete: true,
  panelPosition: 'left',
  context: 'close',
  closable: true,
  restoreFocusOnClose: true,
  isOpen: false,
  setIsOpen: () => {},
})

export const panelTitleId = (panelId: string): string => `${panelId}-title`
