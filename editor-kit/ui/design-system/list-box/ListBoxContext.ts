import { createContext, useContext } from 'react'

interface ListBoxContextValue {
  readonly value: unknown
  /** −1 while there is none. */
  readonly activeIndex: number
  readonly count: number
  readonly idPrefix: string
  readonly listId?: string
  select(value: unknown, index: number): void
}

export const ListBoxContext = createContext<ListBoxContextValue>({
  value: undefined,
  activeIndex: -1,
  count: 0,
  idPrefix: '',
  select() {
    throw new Error('No Context for ListBox provided')
  },
})

/** An option's place among all options of its list, given by the list. */
export const OptionIndexContext = createContext(-1)

let given = 0
export const nextSelectOptionIdPrefix = (): string => `OZM__select-option-${++given}`

export const optionId = (idPrefix: string, index: number): string => `${idPrefix}-${index}`

/** What an input above a list says to a screen reader, which hears the active option while one types. */
export function useActiveOptionAttributes() {
  const { activeIndex, idPrefix, listId } = useContext(ListBoxContext)
  if (!idPrefix) return {}
  return {
    role: 'combobox',
    'aria-autocomplete': 'list',
    'aria-expanded': true,
    'aria-controls': listId,
    'aria-activedescendant': activeIndex < 0 ? undefined : optionId(idPrefix, activeIndex),
  } as const
}
