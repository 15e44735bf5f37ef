import { classNames } from 'basics/react'
import {
  type ComponentPropsWithRef,
  type CSSProperties,
  memo,
  type Ref,
  useContext,
  useLayoutEffect,
  useRef,
} from 'react'
import { PlainToggleButton } from '../button'
import { type FieldOwner, type OwnerAnswer, useFieldIds, useFieldMachine, useMachineSelector } from '../field'
import { isFocusInside, useKeyboardShortcuts } from '../keyboard'
import { NumberField } from '../number-field'
import { ThemeContext } from '../theme'
import { Tooltip } from '../tooltip'
import type { SliderSnap } from './rangeMachine'
import styles from './SliderField.module.css'
import { SliderRange } from './SliderRange'
import { type SliderModeEvent, type SliderModeRequest, sliderModeMachine } from './sliderModeMachine'
import { SliderMath, type SliderSpec, sliderDisplayValue, sliderValueFromDisplay } from './sliderValues'
import { useSliderWrites } from './useSliderWrites'

interface RangeProps extends ComponentPropsWithRef<'input'> {
  readonly 'data-cy'?: string
}

export interface SliderFieldProps
  extends Pick<FieldOwner<number, number | Promise<OwnerAnswer<number>>>, 'onWrite' | 'onChangeEnd' | 'onEditEnd'> {
  readonly name?: string
  readonly id?: string
  readonly value: number
  readonly spec: Pick<SliderSpec, 'min' | 'max'> & Partial<Pick<SliderSpec, 'step' | 'precision'>>
  /** The slider is marked while its value is another. */
  readonly defaultValue?: number
  readonly snap?: SliderSnap
  readonly toggleLabel?: string
  /** `never` shows the plain value also where the limits lie within -1 and 1. */
  readonly percent?: 'auto' | 'never'
  /** The fill begins in the middle. */
  readonly centered?: boolean
  /** For tracks that are a scale of colours themselves. */
  readonly hideTrackBackground?: boolean
  readonly isDisabled?: boolean
  readonly className?: string
  readonly style?: CSSProperties
  readonly rangeProps?: RangeProps
}

/** A number that is dragged, or typed after Enter or a press on the pen beside it. */
export function SliderField(props: SliderFieldProps) {
  const { value, toggleLabel, className } = props
  const { min, max, step = 1, precision = 2 } = props.spec
  const percent = props.percent !== 'never' && SliderMath.isPercentageSlider(min, max)
  const spec: SliderSpec = { min, max, step, precision, percent }
  const isDisabled = props.isDisabled || min === max
  const fieldIds = useFieldIds()
  const id = props.id ?? fieldIds?.id
  const { scale } = useContext(ThemeContext)

  const { write, endChange, endChangeSafely } = useSliderWrites(props)
  const { mode, send, rangeRef, numberRef } = useSliderMode(endChangeSafely)
  const toggleRef = useRef<HTMLButtonElement>(null)
  const wasLeftForToggle = useRef(false)
  const isTyping = mode === 'number'

  const show = (stored: number) => sliderDisplayValue(stored, spec)
  return (
    <div className={styles.block}>
      <div
        className={classNames(
          styles.sliderWrapper,
          isDisabled && styles.disabled,
          isTyping && styles.hidden,
          scale === 'modern' && styles.modern,
        )}
      >
        <SliderRange
          {...props}
          id={isTyping ? undefined : id}
          spec={spec}
          isDisabled={isDisabled}
          rangeRef={rangeRef}
          write={write}
          endChange={endChange}
        />
      </div>
      {isTyping && (
        <NumberField
          ref={numberRef}
          name="slider-number-input"
          value={show(value)}
          spec={{ min: show(min), max: show(max) }}
          isDisabled={isDisabled}
          className={className}
          onWrite={(typed) => {
            const stored = write(sliderValueFromDisplay(typed, spec))
            return typeof stored === 'number' ? show(stored) : stored.then(show)
          }}
          onKeyboardCommit={() => send({ type: 'number.closed' })}
          onEditEnd={() => !wasLeftForToggle.current && send({ type: 'number.closed' })}
          inputProps={{
            id,
            'aria-label': props.rangeProps?.['aria-label'],
            onFocus: ({ currentTarget }) => {
              wasLeftForToggle.current = false
              currentTarget.select()
            },
            onBlur: ({ relatedTarget }) => {
              wasLeftForToggle.current = relatedTarget !== null && relatedTarget === toggleRef.current
            },
          }}
        />
      )}
      {!isDisabled && <ModeToggle ref={toggleRef} label={toggleLabel} isTyping={isTyping} send={send} />}
    </div>
  )
}

interface ModeToggleProps {
  readonly ref: Ref<HTMLButtonElement>
  readonly label?: string
  readonly isTyping: boolean
  readonly send: (event: SliderModeEvent) => void
}

/** The pen beside the slider, which a drag has no use for. */
const ModeToggle = memo(function ModeToggle({ ref, label, isTyping, send }: ModeToggleProps) {
  return (
    <div className={classNames(styles.wrapperButtonToggleInput, isTyping && styles.hidden)}>
      <div className={styles.buttonSurface}>
        <Tooltip label={label}>
          <PlainToggleButton
            ref={ref}
            name="toggle-number_input"
            aria-label={label}
            isActive={isTyping}
            icon="@zelvan/Edit"
            onClick={() => send({ type: 'toggle.pressed' })}
          />
        </Tooltip>
      </div>
    </div>
  )
})

/** Whether the number is dragged or typed. Enter leads from one to the other, and the focus goes along. */
function useSliderMode(endEdit: () => void) {
  const rangeRef = useRef<HTMLInputElement>(null)
  const numberRef = useRef<HTMLInputElement>(null)
  const actions: Readonly<Record<SliderModeRequest['type'], () => void>> = {
    focusNumber: () => numberRef.current?.focus(),
    focusRange: () => rangeRef.current?.focus(),
    endEdit,
  }
  // What a change of mode leads to waits until the other input is shown.
  const waiting = useRef<SliderModeRequest[]>([])
  const { actorRef, send } = useFieldMachine(sliderModeMachine, {
    input: undefined,
    perform: (request) => void waiting.current.push(request),
  })
  const mode = useMachineSelector(actorRef, (snapshot) => snapshot?.value ?? 'range')
  // biome-ignore lint/correctness/useExhaustiveDependencies: what waits is done once the other input is shown.
  useLayoutEffect(() => {
    for (const { type } of waiting.current.splice(0)) actions[type]()
  }, [mode])
  useKeyboardShortcuts([
    {
      keys: 'Enter',
      description: 'Switch the slider from range mode into the precise number-input mode',
      when: () => isFocusInside(rangeRef),
      run: () => send({ type: 'number.opened' }),
    },
    {
      keys: 'Enter',
      description: 'Switch the slider back from the number-input mode to the range mode',
      when: () => isFocusInside(numberRef),
      run: () => send({ type: 'number.closed' }),
    },
  ])
  return { mode, send, rangeRef, numberRef }
}
