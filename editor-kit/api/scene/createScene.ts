import type { AngleUnit, BlockId, DesignUnit, FontSizeUnit } from 'editor-kit/module'
import type { Blocks } from '../block/Blocks'
import { checkArgument, type Schema } from '../frame/checkArgument'
import type { Color } from '../values/color'
import { angleUnit, designUnit, fontSizeUnit } from '../values/enumerations'

export interface CreateSceneOptions {
  readonly designUnit?: DesignUnit
  readonly fontSizeUnit?: FontSizeUnit
  readonly angleUnit?: AngleUnit
  /** The scene's first page. One size is that of both sides. */
  readonly page?: {
    readonly size?: number | { readonly width: number; readonly height: number }
    readonly color?: Color
  }
}

const units: Readonly<Record<string, Schema>> = { designUnit, fontSizeUnit, angleUnit }

export function checkUnits(options: CreateSceneOptions): void {
  const given: Readonly<Record<string, unknown>> = { ...options }
  for (const [name, unit] of Object.entries(units)) {
    if (given[name] !== undefined) checkArgument(name, given[name], unit)
  }
}

export function addInitialPage(blocks: Blocks | undefined, scene: BlockId, { page }: CreateSceneOptions): void {
  if (!page) return
  if (!blocks) throw new Error('Utility functions not allowed to be called inside utility functions.')
  const { size, color } = page
  if (typeof size !== 'number' && (typeof size !== 'object' || size === null)) return
  const { width, height } = typeof size === 'number' ? { width: size, height: size } : size
  const id = blocks.create('page')
  blocks.appendChild(scene, id)
  blocks.setSize(id, width, height)
  if (!color) return
  const fill = blocks.createFill('color')
  blocks.setFill(id, fill)
  blocks.setColor(fill, 'fill/solid/color', color)
}
