import { ListBoxContainer } from './ListBoxContainer'
import { ListBoxOption } from './ListBoxOption'

export type { ListBoxContainerProps } from './ListBoxContainer'
export { useActiveOptionAttributes } from './ListBoxContext'
export type { ListBoxOptionProps } from './ListBoxOption'

/** A list to choose from. */
export const ListBox = { Container: ListBoxContainer, Option: ListBoxOption }
