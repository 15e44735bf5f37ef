/*
 * Lets a person choose a colour space from a list that opens from a button. `Select` takes two
 * functions as its children: the first draws the button, the second the options. The choice is the
 * owner's, so the button shows a new one only after `onChange` has led to a new `value`.
 */
import type { ColorSpaceName } from 'editor-kit/module'
import { Button } from '../../button'
import { joinLabels } from '../../labels'
import { Select } from '../../select'
import { Tooltip } from '../../tooltip'
import styles from './ColorSpaceSelect.module.css'

interface ColorSpaceSelectProps {
  readonly value: ColorSpaceName
  readonly onChange: (space: ColorSpaceName) => void
  /**
   * What the choice is for. It isn't drawn, but follows the chosen option in the accessible name,
   * as in "CMYK – Mode".
   */
  readonly label: string
  readonly tooltip?: string
  /**
   * Listed in this order. Each `value` may occur once, as it is also the key.
   */
  readonly options: readonly { readonly value: ColorSpaceName; readonly label: string }[]
  readonly isDisabled?: boolean
}

/** In which space a colour is kept. */
export function ColorSpaceSelect({
  value,
  onChange,
  label,
  tooltip,
  options,
  isDisabled = false,
}: ColorSpaceSelectProps) {
  // Undefined if `value` is not among the options; the button then has no text.
  const chosen = options.find((option) => option.value === value)?.label
  return (
    <div className={styles.selectSlot}>
      <Select>
        {(trigger, { isOpen }) => (
          <Tooltip label={tooltip}>
            <Button
              {...trigger}
              name="color-mode-select"
              aria-label={joinLabels(chosen, label)}
              trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
              isDisabled={isDisabled}
            >
              {chosen}
            </Button>
          </Tooltip>
        )}
        {() => (
          <Select.Options value={value} onChange={onChange}>
            {options.map((option) => (
              <Select.Option key={option.value} value={option.value}>
                {option.label}
              </Select.Option>
            ))}
          </Select.Options>
        )}
      </Select>
    </div>
  )
}
ColorSpaceSelect.displayName = 'designsystem/ColorSpaceSelect'
