/*
 * Combines a button with a dropdown of grouped choices. The current value is looked up across the
 * groups to give the button its icon and label, and a pick goes to the owner through `onChange`,
 * which must pass the new value back for the button to change.
 */
import {
  Button,
  type ButtonProps,
  type PlainSelectProps,
  Select,
  Separator,
  Tooltip,
} from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { Fragment } from 'react'

interface Choice<Value extends string> {
  readonly value: Value
  readonly label: string
  readonly icon?: string
}

/**
 * These three are removed from the button's props because they are given another meaning here or
 * filled by the component; the remaining ones go through to the button.
 */
interface ChoiceSelectProps<Value extends string> extends Omit<ButtonProps, 'value' | 'onChange' | 'children'> {
  /** Nothing where several are mixed. */
  readonly value: Value | undefined
  /** A line stands between groups. */
  readonly groups: readonly (readonly Choice<Value>[])[]
  /** Shown for a value that isn't offered. */
  readonly otherwise?: Omit<Choice<never>, 'value'>
  readonly onChange: (value: Value) => void
  readonly tooltip?: string
  /** The button shows the icon alone. */
  readonly hidesLabel?: boolean
  readonly placement?: PlainSelectProps['placement']
}

/** A button that shows one of a few values and opens their list. */
export function ChoiceSelect<Value extends string>({
  value,
  groups,
  otherwise,
  onChange,
  tooltip,
  hidesLabel = false,
  placement = 'bottom-start',
  ...button
}: ChoiceSelectProps<Value>) {
  const t = useTranslate()
  // The lookup goes from the offered choices to `otherwise`, and failing both the button reads
  // `common.mixed`. So an unknown value without `otherwise` looks the same as a mixed one.
  const chosen = groups.flat().find((choice) => choice.value === value) ?? otherwise
  // The order of the spreads matters: the caller may replace the icon, the trigger's props win
  // over the caller's, and the arrow is set last. The first value of a group is its key, so groups
  // must not start alike.
  return (
    <Select placement={placement}>
      {(trigger, { isOpen }) => (
        <Tooltip label={tooltip} paused={isOpen}>
          <Button
            icon={chosen?.icon}
            {...button}
            {...trigger}
            trailingIcon={hidesLabel ? undefined : isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
          >
            {hidesLabel ? undefined : (chosen?.label ?? t('common.mixed'))}
          </Button>
        </Tooltip>
      )}
      {() => (
        <Select.Options value={value} onChange={(next) => onChange(next as Value)}>
          {groups.map((choices, index) => (
            <Fragment key={choices[0]?.value}>
              {index > 0 && <Separator />}
              {choices.map(({ value: option, label, icon }) => (
                <Select.Option key={option} value={option} icon={icon}>
                  {label}
                </Select.Option>
              ))}
            </Fragment>
          ))}
        </Select.Options>
      )}
    </Select>
  )
}
