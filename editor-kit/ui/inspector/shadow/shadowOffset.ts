import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { wrapToRange } from 'editor-kit/ui/design-rules'

type Blocks = TrelvoEngine['block']

/** Where a shadow lies, as a person says it: an angle in degrees, 0 straight below the block, and a distance. */
export interface ShadowOffset {
  readonly angle: number
  readonly distance: number
}

export function readShadowOffset(api: Blocks, block: BlockId): ShadowOffset {
  const [x, y] = [api.getDropShadowOffsetX(block), api.getDropShadowOffsetY(block)]
  return { angle: wrapToRange((Math.atan2(y, x) * 180) / Math.PI - 90, -180, 180), distance: Math.hypot(x, y) }
}

export function writeShadowOffset(api: Blocks, block: BlockId, { angle, distance }: ShadowOffset): void {
  const radians = ((angle + 90) * Math.PI) / 180
  api.setDropShadowOffsetX(block, Math.cos(radians) * distance)
  api.setDropShadowOffsetY(block, Math.sin(radians) * distance)
}
