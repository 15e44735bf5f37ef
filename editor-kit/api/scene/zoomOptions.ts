/*
 * Reads the arguments of `zoomToBlock`, which come as one options object or as up to four paddings
 * in a row, and settles the padding of each side. `readZoomArguments` checks them and brings both
 * forms to `ZoomOptions`; `resolvePadding` then turns the padding into four numbers, with 0 where
 * nothing was given.
 */
import type { AnimationEasing } from 'editor-kit/module'
import { boolean, min, number, object, optional, type, union } from 'superstruct'
import { checkArgument, checkArguments } from '../frame/checkArgument'
import { checkEitherForm } from '../frame/methods/legacyForms'
import { animationEasing } from '../values/enumerations'

/** In CSS pixels. */
interface Sides {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

export interface ZoomOptions {
  /** For all sides, for pairs of them, or for each. */
  readonly padding?: number | { readonly x?: number; readonly y?: number } | Partial<Sides>
  readonly animate?:
    | boolean
    | {
        /** Seconds. */
        readonly duration?: number
        readonly easing?: AnimationEasing
        readonly interruptible?: boolean
      }
}

const optionalNumber = optional(number())
/**
 * Used with `type`, which lets other keys pass, whereas `object` in the schema below refuses keys
 * that it doesn't know.
 */
const sides = Object.fromEntries(['x', 'y', 'left', 'top', 'right', 'bottom'].map((side) => [side, optionalNumber]))
const schema = optional(
  object({
    padding: optional(union([number(), type(sides)])),
    animate: optional(
      union([
        boolean(),
        object({
          duration: optional(min(number(), 0)),
          easing: optional(animationEasing),
          interruptible: optional(boolean()),
        }),
      ]),
    ),
  }),
)

/** The options, or the four paddings that came before them. */
export type ZoomArguments =
  [options?: ZoomOptions] | [paddingLeft?: number, paddingTop?: number, paddingRight?: number, paddingBottom?: number]

/**
 * The order is that of the positional form, as names and values are matched by place;
 * `enableZoomAutoFit` uses the list too when the axis is 'Both'.
 */
export const paddingNames = ['paddingLeft', 'paddingTop', 'paddingRight', 'paddingBottom']

export function readZoomArguments(given: ZoomArguments): ZoomOptions {
  checkEitherForm(
    {
      signature: 'trelvo.engine.scene.zoomToBlock(id, options)',
      check: () => void checkArgument('options', given[0], schema),
    },
    {
      signature: 'trelvo.engine.scene.zoomToBlock(id, paddingLeft, paddingTop, paddingRight, paddingBottom)',
      check: () => checkArguments(paddingNames, given, optionalNumber),
    },
  )
  if (typeof given[0] === 'object') return given[0]
  // Paddings left out are undefined here and become 0 in `resolvePadding`. This form has no
  // `animate`, so it zooms without animation.
  const [left, top, right, bottom] = given as number[]
  return { padding: { left, top, right, bottom } }
}

/** The padding of a single side wins over that of its pair. */
export function resolvePadding(padding: ZoomOptions['padding'] = 0): Sides {
  if (typeof padding === 'number') return { left: padding, top: padding, right: padding, bottom: padding }
  // The defaults of the sides refer to `x` and `y`, so those two have to be taken out first. { x:
  // 10, left: 4 } gives left 4, right 10, and 0 for top and bottom.
  const { x = 0, y = 0, left = x, top = y, right = x, bottom = y }: Partial<Sides & { x: number; y: number }> = padding
  return { left, top, right, bottom }
}
