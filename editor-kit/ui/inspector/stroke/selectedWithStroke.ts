import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { selectedBlock } from 'editor-kit/ui/frame'

/** Whose strokes are edited here, and by which right. */
export const strokeSubject = {
  findSubject: selectedBlock('zv.zelvan.stroke', (api, block) => api.supportsStroke(block)),
  scope: 'stroke/change',
} as const

/** A line is coloured as a fill, where fills can be edited. */
export const isColoredAsFill = (api: TrelvoEngine['block'], block: BlockId, hasFills: boolean): boolean =>
  hasFills && api.isLineOrigin(block) && api.supportsFill(block) && api.isValid(api.getFill(block))
