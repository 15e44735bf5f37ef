/*
 * Describes, as superstruct checks, the shapes of ids, numbers, colours, animations, placements
 * and abort options. The hand-written checks return their own message instead of true, and
 * superstruct puts the path of the member before it. Records made with `type` let unlisted members
 * through, while `object` refuses them.
 */
import type { AnimationEasing, AssetPlacement, BlockId } from 'editor-kit/module'
import { define, nullable, number, object, optional, type Struct, string, type, union } from 'superstruct'
import type { AbortOptions, AbortSignalLike } from '../frame/operations'
import type { Color } from './color'
import { type AnimationType, animationEasing, animationType } from './enumerations'

/** The largest unsigned 32-bit value. */
export const maxBlockId = 4294967295

export const isBlockId = (value: unknown): value is BlockId =>
  typeof value === 'number' && value >= 0 && value <= maxBlockId && Number.isInteger(value)

/**
 * The first line alone decides; the others only choose the message, from coarse to fine. '5' fails
 * by its type, NaN as not finite, 2.5 as not whole, and what is left, such as -1, by its range.
 */
export const blockId = define<BlockId>('BlockId', (value) => {
  if (isBlockId(value)) return true
  if (typeof value !== 'number') return `expected a block id, but got ${typeof value}`
  if (!Number.isFinite(value)) return `expected a block id, but got ${value}`
  if (!Number.isInteger(value)) return `expected a whole block id, but got ${value}`
  return `expected a block id between 0 and ${maxBlockId}, but got ${value}`
})

/**
 * `Number.isFinite` converts nothing, so the text '5' fails as NaN does.
 */
export const finiteNumber = define<number>(
  'FiniteNumber',
  (value) => Number.isFinite(value) || `expected a finite number, but got "${value}"`,
)

export const abortSignal = define<AbortSignalLike>('AbortSignal', (value) => {
  if (typeof value === 'object' && value !== null) {
    // Judged by its members and not by its class, so a signal from another realm or a substitute
    // passes too.
    const { aborted, addEventListener } = value as Partial<AbortSignalLike>
    if (typeof aborted === 'boolean' && typeof addEventListener === 'function') return true
  }
  return `expected an AbortSignal-like object, but got "${Object.prototype.toString.call(value)}"`
})

/**
 * Strict, so that a misspelt option such as `{ signal }` is reported at its path and not silently
 * ignored.
 */
export const abortOptions: Struct<AbortOptions | undefined, unknown> = optional(
  object({ abortSignal: optional(abortSignal) }),
)

/** Open records: members that aren't listed here are ignored. */
export const color: Struct<Color, unknown> = union([
  type({ r: number(), g: number(), b: number(), a: number() }),
  type({ c: number(), m: number(), y: number(), k: number(), tint: number() }),
  type({ name: string(), tint: number(), externalReference: string() }),
])

export const vec2 = type({ x: number(), y: number() })

export interface Animation {
  readonly type: AnimationType
  /** Seconds. */
  readonly duration: number
  readonly easing?: AnimationEasing
}

export const animation: Struct<Animation, unknown> = type({
  type: animationType,
  duration: number(),
  easing: optional(animationEasing),
})

/**
 * Null and undefined are both accepted, for the whole placement as well as for its `parent` and
 * `center`.
 */
export const placement: Struct<AssetPlacement | null | undefined, unknown> = optional(
  nullable(
    type({
      parent: optional(nullable(blockId)),
      center: optional(nullable(type({ x: finiteNumber, y: finiteNumber }))),
    }),
  ),
)
