import { createContext } from 'react'

interface CanvasMenuWidth {
  /** The widest that the menu's content has been since it was filled, with all labels. */
  readonly initialWidth: number
  readonly setInitialWidth: (width: number) => void
}

export const CanvasMenuWidthContext = createContext<CanvasMenuWidth>({ initialWidth: 0, setInitialWidth: () => {} })
