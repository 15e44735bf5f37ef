import { ownValue } from 'basics/records'
import type { OpenApiDocument } from '../../contract'

/** Finds what a reference such as `#/components/schemas/Input` names, by own keys only: documents come from outside. */
export function resolveLocalRef(root: unknown, reference: string): unknown {
  if (!reference.startsWith('#/')) throw new Error(`External references are not supported: ${reference}`)
  let found = root
  for (const key of reference.slice(2).split('/')) {
    if (found === undefined || found === null) throw new Error(`Invalid reference path: ${reference}`)
    found = ownValue(found as Record<string, unknown>, key)
  }
  if (found === undefined) throw new Error(`Reference not found: ${reference}`)
  return found
}

/** A copy of the document in which references are replaced by what they name. */
export const dereferenceDocument = (document: OpenApiDocument) =>
  resolveRefs(document, { ...document }) as OpenApiDocument

/**
 * Copies a part of a document with its references replaced. A part that is met again is taken as it stands, so that schemas may refer
 * to themselves; so is one whose reference leads nowhere, which costs that part alone.
 */
function resolveRefs(root: OpenApiDocument, node: unknown, visited = new WeakSet<object>()): unknown {
  if (typeof node !== 'object' || node === null || visited.has(node)) return node
  visited.add(node)
  if (Array.isArray(node)) return node.map((item) => resolveRefs(root, item, visited))
  const { $ref: reference, ...siblings } = node as { readonly $ref?: unknown }
  const resolved = Object.fromEntries(
    Object.entries(typeof reference === 'string' ? siblings : node).map(([key, value]) => [
      key,
      resolveRefs(root, value, visited),
    ]),
  )
  if (typeof reference !== 'string') return resolved
  try {
    return { ...(resolveRefs(root, resolveLocalRef(root, reference), visited) as object), ...resolved }
  } catch (error) {
    console.error(error)
    return node
  }
}
