import { createContext, useContext } from 'react'

/** Told that an edit in a field was ended by this key. */
export type KeyboardCommitHandler = (key: 'Enter' | 'Escape') => void

/** What the fields below do when an edit ends by a key, such as giving the focus back to where the edit began. */
export const KeyboardCommitContext = createContext<KeyboardCommitHandler | undefined>(undefined)

/** A field's own handler, or else the context's; with null it has none. */
export function useKeyboardCommitHandler(own: KeyboardCommitHandler | null | undefined) {
  const around = useContext(KeyboardCommitContext)
  return own === undefined ? around : (own ?? undefined)
}
