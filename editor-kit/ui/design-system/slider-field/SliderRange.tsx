import { classNames, useStableCallback } from 'basics/react'
import type { ChangeEvent, CSSProperties, RefObject, SyntheticEvent } from 'react'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { useFieldMachine } from '../field'
import { mergeRefs } from '../react/mergeRefs'
import { type RangeEvent, type RangeRequest, rangeMachine } from './rangeMachine'
import type { SliderFieldProps } from './SliderField'
import styles from './SliderField.module.css'
import { type SliderSpec, sliderDisplayValue, sliderTrackValue } from './sliderValues'

const trackValue = '--ozm_internal-Slider-value'

interface SliderRangeProps extends Omit<SliderFieldProps, 'spec'> {
  readonly spec: SliderSpec
  readonly rangeRef: RefObject<HTMLInputElement | null>
  readonly write: (value: number) => number | Promise<number>
  readonly endChange: () => void
}

/** The part of a slider that is dragged. */
export function SliderRange(props: SliderRangeProps) {
  const { id, name, value, spec, defaultValue, snap, centered = false, hideTrackBackground = false } = props
  const { isDisabled, className, style, rangeProps = {}, rangeRef, write, endChange } = props
  const { min, max, step, percent } = spec

  const { numberRef, follow } = useThumb(rangeRef, value, spec)
  const perform = (request: RangeRequest) => {
    if (request.type === 'changeEnd') endChange()
    else follow(write(request.value))
  }
  const { send, collect } = useFieldMachine(rangeMachine, { input: undefined, perform })

  const move = (event: ChangeEvent<HTMLInputElement>) => {
    // The browser's own `change` only repeats, on release, what `input` said before.
    const isMove = event.nativeEvent.type !== 'change'
    const requests = isMove ? collect({ type: 'range.moved', value: event.currentTarget.valueAsNumber, snap }) : []
    for (const request of requests) if (request.type === 'write') perform(request)
    rangeProps.onChange?.(event)
    for (const request of requests) if (request.type === 'changeEnd') perform(request)
  }
  const on =
    <Event extends SyntheticEvent>(type: Exclude<RangeEvent['type'], 'range.moved'>, own?: (event: Event) => void) =>
    (event: Event) => {
      send({ type })
      own?.(event)
    }

  const shown = sliderDisplayValue(value, spec)
  const spoken = `${shown}${percent ? '%' : ''}`
  const isMiddleAbove = (min + max) / 2 >= value
  const merged = useMemo(() => mergeRefs(rangeRef, rangeProps.ref), [rangeRef, rangeProps.ref])
  return (
    <>
      <input
        {...rangeProps}
        ref={merged}
        id={id}
        name={name}
        type="range"
        min={min}
        max={max}
        step={step}
        disabled={isDisabled}
        aria-valuetext={rangeProps['aria-valuetext'] ?? (spoken === String(value) ? undefined : spoken)}
        className={classNames(
          styles.inputRange,
          className,
          value !== defaultValue && styles.active,
          centered &&
            (isMiddleAbove ? styles.centeredValueHigherThanSelectedValue : styles.centeredValueLowerThanSelectedValue),
          hideTrackBackground && styles.noTrackBackground,
        )}
        style={
          {
            ...style,
            '--ozm_internal-Slider-min': min,
            '--ozm_internal-Slider-max': max,
            [trackValue]: sliderTrackValue(value, spec),
          } as CSSProperties
        }
        onChange={move}
        onMouseDown={on('pointer.pressed', rangeProps.onMouseDown)}
        onTouchStart={on('pointer.pressed', rangeProps.onTouchStart)}
        onKeyDown={on('key.pressed', rangeProps.onKeyDown)}
        onMouseUp={on('pointer.released', rangeProps.onMouseUp)}
        onTouchEnd={on('pointer.released', rangeProps.onTouchEnd)}
        onKeyUp={on('key.released', rangeProps.onKeyUp)}
        onBlur={on('focus.left', rangeProps.onBlur)}
      />
      <span className={styles.wrapperNumberInput}>
        <span ref={numberRef} className={styles.numberValue} data-cy="slider-number-value" aria-hidden="true">
          {shown}
        </span>
      </span>
    </>
  )
}

/**
 * Moves the thumb and the number beside it, which aren't React's to hold: it would put back the old value until the owner draws the new
 * one, and the next key would start from there.
 */
function useThumb(rangeRef: RefObject<HTMLInputElement | null>, value: number, spec: SliderSpec) {
  const numberRef = useRef<HTMLSpanElement>(null)
  /** All that moves in a drag. React draws it too, but a frame after the picture. */
  const show = (stored: number) => {
    const [range, number] = [rangeRef.current, numberRef.current?.firstChild]
    if (!range || !number) return
    const shown = String(sliderDisplayValue(stored, spec))
    // Whatever is set, even to what it was, the browser lays out and paints again.
    if (range.value !== String(stored)) range.value = String(stored)
    if (number.nodeValue !== shown) number.nodeValue = shown
    range.style.setProperty(trackValue, String(sliderTrackValue(stored, spec)))
  }
  /** Writes that their owner has yet to answer. Meanwhile the thumb stays where the person has it. */
  const awaited = useRef(0)
  useLayoutEffect(() => {
    if (awaited.current === 0) show(value)
  })
  const showAnswer = useStableCallback((stored = value) => {
    awaited.current--
    if (awaited.current === 0) show(stored)
  })
  const follow = (stored: number | Promise<number>) => {
    if (!(stored instanceof Promise)) return show(stored)
    awaited.current++
    stored.then(showAnswer, () => showAnswer())
  }
  return { numberRef, follow }
}
