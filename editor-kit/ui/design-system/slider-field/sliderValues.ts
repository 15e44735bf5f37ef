import { clampBetween } from 'editor-kit/ui/design-rules'
import { decimalCount, roundTo } from '../number-field/editing/numberSpec'

// How the values of sliders are counted, shown and read.

const isPercentageSlider = (min: number, max: number) => Math.abs(min) <= 1 && Math.abs(max) <= 1 && min !== max

/** Whether it runs as far below 0 as above. */
const isSymmetricalPercentageSlider = (min: number, max: number) =>
  isPercentageSlider(min, max) && min !== 0 && Math.abs(min) === Math.abs(max)

/** One percent of the range. A symmetrical slider has 200 of them. */
const stepFromMinMax = (min: number, max: number) => (max - min) / (isSymmetricalPercentageSlider(min, max) ? 200 : 100)

const firstPercent = (min: number, max: number) => (isSymmetricalPercentageSlider(min, max) ? -100 : 0)

/** Sliders within -1 and 1 are counted in percent. */
export const SliderMath = {
  isPercentageSlider,
  isSymmetricalPercentageSlider,
  stepFromMinMax,
  valueToPercentage: (value: number, min: number, max: number) =>
    (value - min) / stepFromMinMax(min, max) + firstPercent(min, max),
  percentageToValue: (percent: number, min: number, max: number) =>
    stepFromMinMax(min, max) * (percent - firstPercent(min, max)) + min,
}

export interface SliderSpec {
  readonly min: number
  readonly max: number
  readonly step: number
  /** The most decimals shown. */
  readonly precision: number
  /** Whether it shows and takes percentages. */
  readonly percent: boolean
}

export const roundToThousandths = (value: number): number => roundTo(value, 3)

export function sliderDisplayValue(value: number, spec: SliderSpec, percent = spec.percent): number {
  const { min, max, step, precision } = spec
  return percent
    ? roundTo(SliderMath.valueToPercentage(value, min, max), 0)
    : roundTo(value, Math.min(precision, decimalCount(step)))
}

export function sliderValueFromDisplay(display: number, { min, max, step, percent }: SliderSpec): number {
  const value = clampBetween(percent ? SliderMath.percentageToValue(display, min, max) : display, min, max)
  if (!(step > 0 && step < Infinity)) return value
  return clampBetween(roundTo(min + Math.round((value - min) / step) * step, decimalCount(step)), min, max)
}

/** Where the thumb stands: the browser moves it by whole steps. */
export const sliderTrackValue = (value: number, { step }: SliderSpec): number =>
  decimalCount(step) === 0 ? roundTo(value, 0) : value
