import { createContext } from 'react'

export interface CardState {
  readonly menuOpen: boolean
  /** The open dialog. */
  readonly editing: 'rename' | 'delete' | null
  /** What is typed into the rename dialog. */
  readonly title: string
}

/**
 * What is open at the cards of a collection, by their designs' ids. A push can move a card into another section, where it is
 * built anew: it goes on from here.
 */
export const LibraryMenuContext = createContext<Map<string, CardState> | null>(null)
