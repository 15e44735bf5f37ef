import { createContext } from 'react'

export interface PopoverContextValue {
  readonly isOpen: boolean
  closePopover(): void
}

/** The popover around a part, for its trigger and its content. */
export const PopoverContext = createContext<PopoverContextValue>({
  isOpen: false,
  closePopover() {
    throw new Error('No Context for Popover provided')
  },
})

interface PopoverReference {
  /** The element that opened the popover. */
  readonly reference: Element | null
  /** The id that a list box takes when it is the popover's content. */
  readonly id?: string
}

export const PopoverReferenceContext = createContext<PopoverReference>({ reference: null })
