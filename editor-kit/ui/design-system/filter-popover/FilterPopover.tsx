/*
 * Draws a button that opens a popover with a heading and rows of filters, each row being a label
 * and a select. The caller owns the chosen values: a choice goes out through `onSelect` and comes
 * back as `value`. Choosing also closes both layers, the select first and then the popover around
 * it, whereas dismissing a select leaves the popover open.
 */
import { classNames } from 'basics/react'
import { type ReactNode, useContext, useRef } from 'react'
import { Button } from '../button'
import { GenericLabel } from '../field'
import { Icon } from '../icon'
import { Heading, joinLabels } from '../labels'
import { Popover, PopoverContext } from '../popover'
import { SectionRow } from '../section'
import { Select } from '../select'
import { ThemeContext } from '../theme'
import { Tooltip } from '../tooltip'
import styles from './FilterPopover.module.css'

interface FilterPopoverProps {
  readonly title: ReactNode
  /**
   * Serves as both the tooltip and the accessible name of the icon button, so it is the place to
   * tell what is filtered at present.
   */
  readonly triggerAriaLabel: string
  /** Something is filtered at present. */
  readonly isActive?: boolean
  readonly headingStart?: number
  readonly children?: ReactNode
}

function FilterPopoverRoot({ title, triggerAriaLabel, isActive = false, headingStart, children }: FilterPopoverProps) {
  const { scale } = useContext(ThemeContext)
  return (
    <Popover placement="bottom-end" className={classNames(styles.popover, scale === 'modern' && styles.modern)}>
      {(trigger) => (
        <Tooltip label={triggerAriaLabel}>
          <Button
            {...trigger}
            variant="plain"
            name="filter-popover"
            aria-label={triggerAriaLabel}
            icon={<Icon icon="@zelvan/Adjustments" className={classNames(isActive && styles.active)} />}
            className={styles.trigger}
          />
        </Tooltip>
      )}
      {() => (
        <>
          <header className={styles.header}>
            <Heading level={2} start={headingStart} className={styles.heading}>
              {title}
            </Heading>
          </header>
          {children}
        </>
      )}
    </Popover>
  )
}

/**
 * Values double as React keys and must differ within one list. An empty string, 0 and undefined
 * all get the key `all`, so a list can hold just one of these, and not beside the value `all`.
 */
interface FilterOption<Value> {
  readonly value: Value
  readonly label: string
}

interface FilterSelectProps<Value> {
  readonly name: string
  readonly label: string
  readonly value: Value
  readonly options: readonly FilterOption<Value>[]
  readonly onSelect: (value: Value) => void
}

/** One thing to filter by. */
function FilterSelect<Value extends string | number | undefined>({
  name,
  label,
  value,
  options,
  onSelect,
}: FilterSelectProps<Value>) {
  // Read outside the `Select` below, so this closes the popover around the row and not the list of
  // options.
  const { closePopover } = useContext(PopoverContext)
  // Undefined if no option has exactly this value; the button then shows no text.
  const chosen = options.find((option) => option.value === value)?.label
  // A ref, since the flag must be readable at once when the select closes and changes nothing that
  // is drawn.
  const hasChosen = useRef(false)
  // One after the other, since each gives the focus back to what opened it.
  const closeToo = () => {
    // Cleared after each closing, or a later dismissal without a choice would close the popover as
    // well.
    if (hasChosen.current) closePopover()
    hasChosen.current = false
  }
  return (
    <SectionRow>
      <GenericLabel aria-hidden>{label}</GenericLabel>
      <Select placement="bottom-end" onClose={closeToo}>
        {(trigger, { isOpen }) => (
          <Button
            {...trigger}
            name={name}
            aria-label={joinLabels(chosen, label)}
            activeStateStyle="outline"
            trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
          >
            {chosen}
          </Button>
        )}
        {() => (
          <Select.Options
            value={value}
            onChange={(next: Value) => {
              // Set before the caller hears of the choice, so that `closeToo` finds it however
              // soon the select closes.
              hasChosen.current = true
              onSelect(next)
            }}
          >
            {options.map((option) => (
              <Select.Option key={option.value || 'all'} value={option.value}>
                {option.label}
              </Select.Option>
            ))}
          </Select.Options>
        )}
      </Select>
    </SectionRow>
  )
}

/** Filters of a list, behind a small button. */
export const FilterPopover = Object.assign(FilterPopoverRoot, { Select: FilterSelect })
