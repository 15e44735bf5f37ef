/*
 * Draws the text input of a number field, with its unit laid over it. Text, limits and key
 * handling come from the controller in the field's context, and attributes of the caller are mixed
 * in around them. A hidden twin of the text places the unit, and the unit's measured width goes
 * back to the stylesheet through a custom property.
 */
import { classNames } from 'basics/react'
import {
  type ComponentPropsWithRef,
  type CSSProperties,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { useFieldIds, usePlainInputClass } from '../field'
import { mergeRefs } from '../react/mergeRefs'
import { Tooltip } from '../tooltip'
import { formatFixedTrimmed, numberInputMode } from './editing/numberText'
import styles from './NumberField.module.css'
import { useNumberFieldContext } from './NumberFieldContext'

export interface NumberFieldInputProps extends ComponentPropsWithRef<'input'> {
  /** Makes it as wide as its largest number. */
  readonly fitWidthToMax?: boolean
  /** While something else opens where the tooltip would be. */
  readonly pausesTooltip?: boolean
  readonly 'data-cy'?: string
  /** `false` where the field is a tool for the text that is being written. */
  readonly 'data-exit-text-edit-mode'?: 'false'
}

export function NumberFieldInput({
  ref,
  className,
  fitWidthToMax = false,
  pausesTooltip = false,
  style,
  ...attributes
}: NumberFieldInputProps) {
  const field = useNumberFieldContext('NumberField.Input')
  const { controller, inputRef, unit, tooltip, placeholder, isDisabled, disabledReason, hasStepper } = field
  const { spec, text, showsPlaceholder } = controller
  const plainInput = usePlainInputClass()
  const ids = useFieldIds()
  const descriptionId = useId()
  // A new ref function at each draw would make React detach and attach the element again, and the
  // controller's listener ref with it.
  const merged = useMemo(
    () => mergeRefs(inputRef, controller.listenerRef, ref),
    [inputRef, controller.listenerRef, ref],
  )
  // Counted once, at the first draw, so a later change of the maximum doesn't alter the width. 0
  // stands for no minimum width.
  const [widest] = useState(() => (fitWidthToMax ? formatFixedTrimmed(spec.max, spec.precision).length : 0))

  // A disabled input can't take the focus. With a reason to tell, it is therefore made read-only
  // and marked `aria-disabled` instead, so that one can reach it and hear why.
  const tellsWhy = isDisabled && Boolean(disabledReason)
  const description = (tellsWhy && disabledReason) || tooltip
  // A description equal to the label would be read out twice.
  const isDescribed = Boolean(description) && description !== attributes['aria-label']
  // The controller's props are spread after the attributes and would replace these four handlers,
  // so they are handed to it.
  const { onFocus, onBlur, onKeyDown, onPaste } = attributes
  // The order matters: attributes of the caller may replace what stands above their spread, such
  // as `id` or `inputMode`, but not the value, the disabled state or the controller's handlers
  // below it. Under a placeholder there is no current number, so `aria-valuenow` is left out and
  // the placeholder, such as "Mixed", is read instead.
  const input = (
    <input
      type="text"
      role="spinbutton"
      autoComplete="off"
      autoCorrect="off"
      spellCheck={false}
      inputMode={numberInputMode({
        allowsNegative: spec.min === undefined || spec.min < 0,
        allowsDecimals: spec.precision > 0,
      })}
      name={field.name}
      id={ids?.id}
      aria-valuemin={spec.min}
      aria-valuemax={spec.max}
      {...attributes}
      aria-valuenow={showsPlaceholder ? undefined : (attributes['aria-valuenow'] ?? controller.valueNow)}
      aria-valuetext={showsPlaceholder ? placeholder : attributes['aria-valuetext']}
      aria-describedby={classNames(attributes['aria-describedby'], isDescribed && descriptionId) || undefined}
      aria-disabled={tellsWhy || attributes['aria-disabled']}
      disabled={isDisabled && !tellsWhy}
      readOnly={tellsWhy || attributes.readOnly}
      placeholder={showsPlaceholder ? placeholder : undefined}
      value={text}
      {...controller.getInputProps({ onFocus, onBlur, onKeyDown, onPaste })}
      ref={merged}
      className={classNames(plainInput, styles.input, widest > 0 && styles.minimumWidth, className)}
      style={
        widest
          ? ({ ...style, '--ozm_internal-numberInput-valueCharacterCount': `${widest}ch` } as CSSProperties)
          : style
      }
    />
  )
  // A placeholder is drawn without the unit, as there is no number for it to belong to.
  const parts = (
    <>
      {input}
      <UnitOverlay text={showsPlaceholder ? placeholder : text} unit={showsPlaceholder ? undefined : unit} />
      {isDescribed && (
        <span id={descriptionId} hidden>
          {description}
        </span>
      )}
    </>
  )
  if (!hasStepper) return parts
  return (
    <Tooltip label={tooltip} paused={pausesTooltip || controller.isDrafted}>
      <div className={styles.stepperInputArea}>{parts}</div>
    </Tooltip>
  )
}

/** Draws the unit right behind the text, which it repeats unseen to know where that ends. */
function UnitOverlay({ text, unit }: { readonly text?: string; readonly unit?: string }) {
  const unitRef = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const label = unitRef.current
    // What holds the whole input.
    const area = label?.parentElement?.parentElement
    // Without a unit there is nothing to measure.
    if (!label || !area) return
    // The observer reports once when it starts and then at each change of size, so the first width
    // needs no measuring of its own. The border box is used so that the label's padding counts
    // too.
    const observer = new ResizeObserver((entries) => {
      for (const { inlineSize } of entries.flatMap(({ borderBoxSize }) => borderBoxSize))
        area.style.setProperty('--ozm_internal-NumberInput-unitWidth', `${inlineSize}px`)
    })
    observer.observe(label, { box: 'border-box' })
    // Without the removal, the old width would stay behind once the unit is gone.
    return () => {
      observer.disconnect()
      area.style.removeProperty('--ozm_internal-NumberInput-unitWidth')
    }
  }, [unit])
  // Hidden from screen readers, since it repeats what the input already says.
  return (
    <span className={styles.overlay} aria-hidden="true">
      <span className={styles.overlayValue}>{text}</span>
      {unit && (
        <span ref={unitRef} className={styles.overlayUnit}>
          {unit}
        </span>
      )}
    </span>
  )
}
