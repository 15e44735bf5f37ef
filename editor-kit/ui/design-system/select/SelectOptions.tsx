/*
 * Connects a list box to the popover and the query around it. The list takes its id from the
 * popover, gets the function that closes it, and clears the search when an option is chosen.
 */
import { classNames } from 'basics/react'
import { useContext } from 'react'
import { ListBox, type ListBoxContainerProps, type ListBoxOptionProps } from '../list-box'
import { PopoverContext, PopoverReferenceContext, triggerLabelProps } from '../popover'
import styles from './Select.module.css'
import { useSelectContext } from './SelectContext'

/** The options of a select; choosing one closes it. */
export function SelectOptions({ className, onChange, ...list }: Omit<ListBoxContainerProps, 'onClose'>) {
  // In `Select.Async` the id is undefined here, as the frame around the list bears it.
  const { reference, id } = useContext(PopoverReferenceContext)
  const { closePopover } = useContext(PopoverContext)
  const { setQuery } = useSelectContext()
  // A name given by the caller wins; only without one do the label properties made from the
  // trigger apply.
  const isNamed = Boolean(list['aria-label'] || list['aria-labelledby'])
  return (
    <ListBox.Container
      id={id}
      {...(!isNamed && triggerLabelProps(reference))}
      {...list}
      className={classNames(styles.block, className)}
      onClose={closePopover}
      onChange={(value) => {
        setQuery('')
        onChange?.(value)
      }}
    />
  )
}

export const SelectOption = ({ className, ...option }: ListBoxOptionProps) => (
  <ListBox.Option {...option} className={classNames(styles.selectOption, className)} />
)
