import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Blocks = TrelvoEngine['block']

/** How far the box behind a text reaches beyond its frame, each side to both of its ends. */
export const paddings = {
  horizontal: ['backgroundColor/paddingLeft', 'backgroundColor/paddingRight'],
  vertical: ['backgroundColor/paddingTop', 'backgroundColor/paddingBottom'],
} as const

export const cornerRadius = 'backgroundColor/cornerRadius'

const read = (api: Blocks, block: BlockId, axis: keyof typeof paddings) =>
  paddings[axis].map((path) => api.getFloat(block, path))

/** The smaller one where the two ends differ. */
export const readPadding = (api: Blocks, block: BlockId, axis: keyof typeof paddings): number =>
  Math.min(...read(api, block, axis))

export function writePadding(api: Blocks, block: BlockId, axis: keyof typeof paddings, value: number): void {
  for (const path of paddings[axis]) api.setFloat(block, path, value)
  limitCornerRadius(api, block)
}

/** With it the shorter sides of the box are half circles. */
export function maxTextBackgroundCornerRadius(api: Blocks, block: BlockId): number {
  const [width, height] = [api.getFrameWidth(block), api.getFrameHeight(block)]
  const [size, axis] = height < width ? ([height, 'vertical'] as const) : ([width, 'horizontal'] as const)
  return read(api, block, axis).reduce((sum, padding) => sum + padding, size) / 2
}

export function limitCornerRadius(api: Blocks, block: BlockId): void {
  const largest = maxTextBackgroundCornerRadius(api, block)
  if (api.getFloat(block, cornerRadius) > largest) api.setFloat(block, cornerRadius, largest)
}
