/*
 * Brings the two ways of giving a font size range into one form, and makes the function that
 * converts sizes between the caller's unit and that of the scene. Setting and reading sizes share
 * both steps and differ only in the direction.
 */
import { integer, object, optional, string } from 'superstruct'
import { checkArgument, checkArguments } from '../../frame/checkArgument'
import type { SceneAPI } from '../../scene/SceneAPI'
import { fromPoints, toPoints } from '../../values/units'
import type { Blocks } from '../Blocks'

export interface FontSizeOptions {
  /** The unit of the sizes, where it isn't that of the scene. */
  readonly unit?: 'Point' | 'Pixel' | 'Millimeter' | 'Inch'
  readonly from?: number
  readonly to?: number
}

const schema = object({ unit: optional(string()), from: optional(integer()), to: optional(integer()) })

/** The options, or the range alone. */
export type FontSizeArguments = [options?: FontSizeOptions] | [from?: number, to?: number]

interface SizedRange {
  readonly unit?: string
  readonly from: number
  readonly to: number
}

/**
 * Bounds that are missing become -1. `{ unit: 'Pixel', from: 2 }` gives 2 and -1 in pixels, while
 * the bare (2, 5) gives 2 and 5 without a unit.
 */
export function readFontSizeArguments([first, second = -1]: FontSizeArguments): SizedRange {
  if (typeof first === 'object') {
    checkArgument('options', first, schema)
    const { unit, from = -1, to = -1 } = first
    return { unit, from, to }
  }
  const [from, to] = [first ?? -1, second]
  checkArguments(['from', 'to'], [from, to], integer())
  return { from, to }
}

/** Sizes go from one unit to another through points, at the scene's resolution. */
export function fontSizeConverter(
  blocks: Blocks,
  scenes: SceneAPI,
  unit: string | undefined,
  direction: 'toScene' | 'fromScene',
): (size: number) => number {
  if (!unit) return asItIs
  const scene = scenes.get()
  // Without a scene the unit counts as points, so 'Point' needs no conversion and another unit
  // throws below, as there is no resolution to convert with.
  const sceneUnit = scene === null ? 'Point' : scenes.getFontSizeUnit()
  if (unit === sceneUnit) return asItIs
  if (scene === null) throw new Error('No scene found for unit conversion')
  const dpi = blocks.getFloat(scene, 'scene/dpi')
  const [from, to] = direction === 'toScene' ? [unit, sceneUnit] : [sceneUnit, unit]
  return (size) => fromPoints(toPoints(size, from, dpi), to, dpi)
}

const asItIs = (size: number) => size
