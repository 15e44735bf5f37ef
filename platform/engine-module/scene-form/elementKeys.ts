import type { FieldName } from '../schema'

/**
 * Where a saved block keeps what the studio looks for by name: it makes a page's thumbnail key from the text, and leaves out
 * there what changes without changing the picture. All other fields lie under `properties`.
 */
export const elementKeys = {
  name: 'name',
  kind: 'kind',
  metadata: 'metadata',
  clipped: 'clipped',
  scopes: 'block_scopes',
  transformLocked: 'transform_locked',
  cropScaleX: 'block_crop_scale_x',
  cropScaleY: 'block_crop_scale_y',
  cropRotation: 'block_crop_rotation',
  cropTranslationX: 'block_crop_translation_x',
  cropTranslationY: 'block_crop_translation_y',
  cropScaleRatio: 'block_crop_scale_ratio',
} as const satisfies Partial<Record<FieldName, string>>

/** Saved the other way round. */
export const negatedKeys = {
  selectionEnabled: 'disable_selection',
  highlightingEnabled: 'disable_highlight',
} as const satisfies Partial<Record<FieldName, string>>

export const positionKeys = {
  x: 'x',
  y: 'y',
  xMode: 'x_mode',
  yMode: 'y_mode',
} as const satisfies Partial<Record<FieldName, string>>

/** What blocks refer to each other by, beside parent and children. Slots follow a block in this order. */
export const attachedSlots = [
  'fill',
  'shape',
  'effects',
  'blur',
  'inAnimation',
  'loopAnimation',
  'outAnimation',
  'transition',
  'strokeFill',
  'subshapes',
] as const satisfies readonly FieldName[]

export const references = [
  'durationSource',
  'effectSource',
  'matteSource',
  'transformParent',
] as const satisfies readonly FieldName[]
