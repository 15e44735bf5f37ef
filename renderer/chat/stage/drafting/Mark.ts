import { itemAt } from 'basics/lists'
import { clamp } from 'basics/numbers'
import type { MarkColor } from './colors'
import { type Dice, times } from './dice'
import { type MarkName, markStyles } from './marks'

/** A drafting mark with its whole life ahead of it. Times are milliseconds on the field's clock. */
export interface Mark {
  readonly name: MarkName
  readonly spec: unknown
  readonly x: number
  readonly y: number
  /** The highest opacity that it reaches. */
  readonly peak: number
  readonly color: MarkColor
  readonly t0: number
  readonly tIn: number
  readonly hold: number
  readonly tOut: number
  /** How far it drifts over its life. */
  readonly dx: number
  readonly dy: number
}

export interface FieldSize {
  readonly width: number
  readonly height: number
}

const names = Object.keys(markStyles) as MarkName[]
const totalWeight = names.reduce((total, name) => total + markStyles[name].weight, 0)
const gridStep = 24
const dimming = 0.52

export function createMark(dice: Dice, { width, height }: FieldSize, t0: number): Mark {
  const name = chooseStyle(dice.between(0, totalWeight))
  const style = markStyles[name]
  const direction = dice.between(0, Math.PI * 2)
  const distance = dice.between(3, 11)
  // Three throws together gather around the middle.
  const spread = times(3, () => dice.between(0, 1)).reduce((sum, value) => sum + value) / 1.5 - 1
  return {
    name,
    spec: style.init(dice),
    x: onGrid(dice.between(0.08, 0.92) * width),
    y: onGrid(clamp(height / 2 + spread * 0.32 * height, 0.1 * height, 0.9 * height)),
    peak: dice.between(...style.alpha) * dimming,
    color: dice.chance(0.7) ? 'ink' : dice.pick(['accent', 'tint', 'blue']),
    t0,
    tIn: dice.between(2200, 4000),
    hold: dice.between(4500, 9000),
    tOut: dice.between(4000, 6500),
    dx: Math.cos(direction) * distance,
    dy: Math.sin(direction) * distance * 0.4,
  }
}

/** The style at this place when all styles lie one after the other, each as long as its weight. */
export function chooseStyle(place: number): MarkName {
  let rest = place
  return names.find((name) => (rest -= markStyles[name].weight) <= 0) ?? itemAt(names, -1)
}

export const lifeOf = (mark: Mark): number => mark.tIn + mark.hold + mark.tOut

/** How visible a mark is at this age, from 0 to 1. */
export function presence(mark: Mark, age: number): number {
  const leaving = age - mark.tIn - mark.hold
  if (leaving >= 0) return 1 - smoothStep(leaving / mark.tOut)
  return age < mark.tIn ? smoothStep(age / mark.tIn) : 1
}

function smoothStep(progress: number): number {
  const s = clamp(progress, 0, 1)
  return s * s * (3 - 2 * s)
}

const onGrid = (position: number) => Math.round(position / gridStep) * gridStep
