/*
 * Checks the options of a new scene and gives it its first page. The caller has to run
 * `checkSceneOptions` before the scene is made and `addInitialPage` after it, as the page is
 * appended to the scene by its id. Both ask `sidesOf` whether there is a size, so a page that the
 * check passed over is not made either.
 */
import type { AngleUnit, BlockId, DesignUnit, FontSizeUnit } from 'editor-kit/module'
import { number } from 'superstruct'
import type { Blocks } from '../block/Blocks'
import { checkArgument, checkArguments, type Schema } from '../frame/checkArgument'
import type { Color } from '../values/color'
import { angleUnit, designUnit, fontSizeUnit } from '../values/enumerations'
import { color as colorSchema } from '../values/schemas'

/** One number is that of both sides. */
type PageSize = number | { readonly width: number; readonly height: number }

export interface CreateSceneOptions {
  readonly designUnit?: DesignUnit
  readonly fontSizeUnit?: FontSizeUnit
  readonly angleUnit?: AngleUnit
  /** The scene's first page. */
  readonly page?: { readonly size?: PageSize; readonly color?: Color }
}

/**
 * The keys are the option names by which the given units are looked up, so they have to match
 * those of `CreateSceneOptions`.
 */
const units: Readonly<Record<string, Schema>> = { designUnit, fontSizeUnit, angleUnit }

/** Looks at everything first: the open scene stays when the new one can't be made. */
export function checkSceneOptions({ page, ...options }: CreateSceneOptions): void {
  const given: Readonly<Record<string, unknown>> = { ...options }
  for (const [name, unit] of Object.entries(units)) {
    if (given[name] !== undefined) checkArgument(name, given[name], unit)
  }
  // A page without a size ends the check here, its colour unread, since no page will be made of
  // it.
  const size = page && sidesOf(page.size)
  if (!size) return
  checkArguments(['width', 'height'], [size.width, size.height], number())
  if (page.color) checkArgument('value', page.color, colorSchema)
}

export function addInitialPage(blocks: Blocks | undefined, scene: BlockId, { page }: CreateSceneOptions): void {
  if (!page) return
  if (!blocks) throw new Error('Utility functions not allowed to be called inside utility functions.')
  const size = sidesOf(page.size)
  if (!size) return
  const id = blocks.create('page')
  blocks.appendChild(scene, id)
  blocks.setSize(id, size.width, size.height)
  if (!page.color) return
  // The colour is a property of a fill block and not of the page, so a fill is made and set on the
  // page first.
  const fill = blocks.createFill('color')
  blocks.setFill(id, fill)
  blocks.setColor(fill, 'fill/solid/color', page.color)
}

/** Nothing for a page without a size: it isn't made. */
function sidesOf(size: PageSize | undefined): Exclude<PageSize, number> | undefined {
  if (typeof size === 'number') return { width: size, height: size }
  return typeof size === 'object' && size !== null ? size : undefined
}
