import type { StyleEdit } from 'renderer/bridge'
import { writesText } from './writesText'

type Op = StyleEdit['op']

/** The edits of which only the latest counts, each with the field that names its target besides the shared ones. */
const mergingOps: { readonly [Name in Op]?: string | null } = {
  colour: null,
  role: 'role',
  textStyle: 'role',
  textDetail: 'role',
  logoEntry: null,
  colorUse: null,
  graphic: null,
  imageryImage: null,
  highlight: null,
  effect: 'role',
  cta: 'variant',
  pairing: 'id',
  notes: 'section',
}

const sharedTargets = ['op', 'ramp', 'step', 'scheme', 'family', 'file', 'index', 'list', 'side']

const byName = ([a]: readonly [string, unknown], [b]: readonly [string, unknown]) => (a < b ? -1 : 1)

/** Which fields a value has, without what they hold. */
function shapeOf(value: unknown): unknown {
  if (value === null || typeof value !== 'object' || Array.isArray(value)) return null
  return Object.fromEntries(
    Object.entries(value)
      .sort(byName)
      .map(([name, member]) => [name, shapeOf(member)]),
  )
}

/**
 * The same for edits that change the same fields of the same thing; nothing for an edit that always counts. What was typed always
 * does: if the host refuses the next text, the one before is still there.
 */
export function styleEditMergeKey(edit: StyleEdit): string | undefined {
  const own = mergingOps[edit.op]
  if (own === undefined || writesText(edit)) return undefined
  const isTarget = (name: string) => name === own || sharedTargets.includes(name)
  return JSON.stringify(
    Object.entries(edit)
      .sort(byName)
      .map(([name, value]) => [name, isTarget(name) ? value : shapeOf(value)]),
  )
}

/**
 * What a merging edit changes, where its order among others matters: the shape of a button after its radius is not the radius
 * after the shape. Nothing for edits that set fields independent of each other.
 */
export function orderedTarget(edit: StyleEdit): string | undefined {
  switch (edit.op) {
    case 'role':
      return `role ${edit.scheme} ${edit.role}`
    case 'cta':
      return `cta ${edit.variant}`
    case 'pairing':
      return `pairing ${edit.id}`
    case 'effect':
      return `effect ${edit.role} ${edit.index}`
    case 'highlight':
      return `highlight ${edit.index}`
    case 'textDetail':
      return `details ${edit.role}`
    default:
      return undefined
  }
}
