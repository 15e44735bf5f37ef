import { clampBetween } from 'editor-kit/ui/design-rules'
import { numberOf } from './numberText'

/** Which numbers a field takes and how it shows them. */
export interface NumberSpec {
  readonly min?: number
  readonly max?: number
  /** `any` steps by 1 from wherever the value is. */
  readonly step?: number | 'any'
  /** The most decimals shown. */
  readonly precision?: number
  /** Whether the steps count from 0 rather than from the minimum. */
  readonly stepFromZero?: boolean
}

export interface ResolvedNumberSpec extends Pick<NumberSpec, 'min' | 'max'> {
  readonly step: number | 'any'
  readonly stepAmount: number
  /** Where the steps count from, if they don't count from the value itself. */
  readonly steppedMin: number | undefined
  readonly precision: number
  readonly hasStepper: boolean
}

export type StepDirection = 1 | -1

export function resolveNumberSpec(
  { min, max, step = 1, precision = 2, stepFromZero = true }: NumberSpec,
  hasStepper: boolean,
): ResolvedNumberSpec {
  const stepAmount = step === 'any' ? 1 : step
  return {
    min,
    max,
    step,
    stepAmount,
    steppedMin: min === undefined || !stepFromZero ? min : snapToStep(min, stepAmount),
    precision: hasStepper ? Math.max(precision, decimalCount(stepAmount)) : precision,
    hasStepper,
  }
}

/** How many decimals a number has in its shortest writing, such as 7 for 1e-7. */
export function decimalCount(value: number): number {
  const [digits = '', exponent = '0'] = String(value).split('e')
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent))
}

export const roundTo = (value: number, decimals: number): number => Number(value.toFixed(Math.min(decimals, 100)))

/** The nearest multiple of the step, of two equally near ones that towards 0. */
export function snapToStep(value: number, step: number): number {
  if (step === 0) return value
  const stops = value / step
  return roundTo(Math.sign(stops) * Math.ceil(Math.abs(stops) - 0.5) * step, decimalCount(step))
}

export function clampToRange(
  value: number,
  { min = -Infinity, max = Infinity }: Pick<NumberSpec, 'min' | 'max'>,
): number {
  return clampBetween(value, min, max)
}

/** Engines keep single precision, so a value comes back a little changed. */
export const sameFloat32 = (one: number, other: number): boolean => Math.fround(one) === Math.fround(other)

/** The value some stops further, or nothing where none can be reached. One that lies between two stops first goes to the next. */
export function stepNumber(
  value: number | undefined,
  direction: StepDirection,
  stops: number,
  spec: ResolvedNumberSpec,
): number | undefined {
  const { step, stepAmount, steppedMin } = spec
  if (value === undefined || Number.isNaN(value) || !(stepAmount > 0 && stepAmount < Infinity)) return undefined
  const origin = step === 'any' || steppedMin === undefined ? value : steppedMin
  const position = (value - origin) / stepAmount
  const nearest = Math.round(position)
  const target =
    Math.abs(position - nearest) < 1e-6
      ? nearest + direction * stops
      : (direction > 0 ? Math.ceil(position) : Math.floor(position)) + direction * (stops - 1)
  const decimals = Math.max(decimalCount(stepAmount), decimalCount(origin))
  const reached = origin + target * stepAmount
  const stepped = clampToRange(decimals > 0 ? roundTo(reached, decimals) : reached, spec)
  return stepped === value ? undefined : stepped
}

/** Whether a stepper can't go on from the shown text. */
export function isStepperOff(
  direction: StepDirection,
  { off, text, spec: { min = -Infinity, max = Infinity } }: { off: boolean; text: string; spec: ResolvedNumberSpec },
): boolean {
  const shown = numberOf(text)
  if (off || shown === undefined) return off
  return direction > 0 ? shown >= max : shown <= min
}
