import { classNames } from 'basics/react'
import { dequal } from 'dequal'
import { type ComponentPropsWithRef, type ReactNode, useContext } from 'react'
import { drawIcon } from '../icon'
import { LoadingShimmer } from '../loading-shimmer'
import { ThemeContext } from '../theme'
import styles from './ListBox.module.css'
import { ListBoxContext, OptionIndexContext, optionId } from './ListBoxContext'

interface OptionState {
  readonly isActive: boolean
  readonly isSelected: boolean
}

export interface ListBoxOptionProps extends Omit<ComponentPropsWithRef<'li'>, 'value' | 'children'> {
  readonly value: unknown
  readonly children?: ReactNode | ((state: OptionState) => ReactNode)
  /** An icon's id, or what is drawn in its place. */
  readonly icon?: ReactNode
  readonly isLoading?: boolean
  readonly 'data-value'?: string
  /** "true" for an option that can't be chosen. */
  readonly 'data-disabled'?: 'true' | 'false'
}

export function ListBoxOption({
  value,
  children,
  icon,
  isLoading = false,
  className,
  onClick,
  ...attributes
}: ListBoxOptionProps) {
  const list = useContext(ListBoxContext)
  const index = useContext(OptionIndexContext)
  const { scale } = useContext(ThemeContext)
  const isActive = index >= 0 && index === list.activeIndex
  const isSelected = dequal(value, list.value)
  return (
    // biome-ignore lint/a11y: the list has the focus and answers the keys for its options.
    <li
      {...attributes}
      // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: an option of a list.
      role="option"
      id={optionId(list.idPrefix, index)}
      aria-selected={isSelected}
      // A long list isn't in the document as a whole.
      aria-posinset={index + 1}
      aria-setsize={list.count}
      aria-disabled={attributes['data-disabled'] === 'true' || undefined}
      data-selected={isSelected}
      data-active={isActive}
      className={classNames(styles.option, scale === 'modern' && styles.modern, className)}
      onClick={(event) => {
        onClick?.(event)
        list.select(value, index)
      }}
    >
      {drawIcon(icon)}
      <span>{typeof children === 'function' ? children({ isActive, isSelected }) : children}</span>
      {isLoading && <LoadingShimmer isLoading />}
    </li>
  )
}
ListBoxOption.displayName = 'designsystem/ListBox.Option'
