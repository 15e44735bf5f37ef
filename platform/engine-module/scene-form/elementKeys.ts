import { type Field, type FieldName, fieldOrder, fields } from '../schema'

/**
 * Where a saved block keeps what the studio looks for by name: it makes a page's thumbnail key from the text, and leaves out
 * there what changes without changing the picture. All other fields lie under `properties`.
 */
const elementKeys: Partial<Record<FieldName, string>> = {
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
}

/** Saved the other way round. */
const negatedKeys: Partial<Record<FieldName, string>> = {
  selectionEnabled: 'disable_selection',
  highlightingEnabled: 'disable_highlight',
}

const positionKeys: Partial<Record<FieldName, string>> = { x: 'x', y: 'y', xMode: 'x_mode', yMode: 'y_mode' }

/** A block is followed by its parts in this order. */
const attachedSlots = [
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

/** What blocks refer to each other by without owning each other. */
const references: readonly FieldName[] = ['durationSource', 'effectSource', 'matteSource', 'transformParent']

/** Where a field lies in a saved element. */
export interface Place {
  readonly name: FieldName
  readonly field: Field
  readonly group: 'element' | 'negated' | 'position' | 'properties' | 'slot' | 'reference'
  readonly key: string
  /** Keys of equal content come in the same order, whatever was written first. */
  readonly order: number
}

function placeOf(name: FieldName): Place | undefined {
  const field: Field = fields[name]
  const slot = (attachedSlots as readonly string[]).indexOf(name)
  const order = slot < 0 ? attachedSlots.length + fieldOrder[name] : slot
  const at = (group: Place['group'], key: string): Place => ({ name, field, group, key, order })
  if (field.passing) return undefined
  if (slot >= 0) return at('slot', name)
  if (references.includes(name)) return at('reference', name)
  // Parents, children and hosts stand in the hierarchies.
  if (field.type === 'Block' || field.type === 'Blocks') return undefined
  if (elementKeys[name]) return at('element', elementKeys[name])
  if (negatedKeys[name]) return at('negated', negatedKeys[name])
  return positionKeys[name] ? at('position', positionKeys[name]) : at('properties', name)
}

const places = (Object.keys(fields) as FieldName[]).flatMap((name) => placeOf(name) ?? [])

export const placesByField: ReadonlyMap<string, Place> = new Map(places.map((place) => [place.name, place]))

/** The same by where they are found when a text is read. */
export const placesByKey = {
  element: byKey('element', 'negated'),
  position: byKey('position'),
  properties: byKey('properties'),
  attached: byKey('slot'),
  references: byKey('reference'),
}

function byKey(...groups: readonly Place['group'][]): ReadonlyMap<string, Place> {
  return new Map(places.filter(({ group }) => groups.includes(group)).map((place) => [place.key, place]))
}
