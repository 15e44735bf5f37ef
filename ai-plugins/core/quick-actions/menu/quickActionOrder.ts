import type { EditorObject } from 'editor-kit/ui/editor-context'
import { canvasMenuComponentId, type GenerationKind, type QuickActionDefinition, separatorId } from '../../contract'
import { ActionRegistry } from '../../registries'

export type Separator = typeof separatorId

interface OrderRequest {
  readonly kind: GenerationKind
  readonly trelvo: EditorObject
  /** What the canvas menu hands to the component. */
  readonly payload?: { readonly children?: unknown }
  readonly defaultOrder?: readonly string[]
}

/** The ids of a kind's quick actions: as the place of the menu says, else as the canvas menu does, else by default. */
export function resolveQuickActionOrder({ kind, trelvo, payload, defaultOrder = [] }: OrderRequest): readonly string[] {
  if (Array.isArray(payload?.children)) return idsOf(payload.children)
  const entry = trelvo.ui
    .getComponentOrder({ in: 'zv.zelvan.canvas.menu' })
    .find(({ id }) => id === canvasMenuComponentId(kind))
  return Array.isArray(entry?.children) ? idsOf(entry.children) : defaultOrder
}

const idsOf = (children: readonly unknown[]): readonly string[] =>
  children
    .map((child) => (typeof child === 'string' ? child : (child as { readonly id?: unknown } | null)?.id))
    .filter((id) => typeof id === 'string')

/** The actions of these ids, with the separators between them. Ids that nobody has registered are left out. */
export const lookupQuickActions = (
  trelvo: EditorObject,
  ids: readonly string[],
): readonly (QuickActionDefinition | Separator)[] =>
  ids.flatMap((id): readonly (QuickActionDefinition | Separator)[] =>
    id === separatorId ? [separatorId] : ActionRegistry.of(trelvo).getBy({ type: 'quick', id }),
  )

/** Leaves separators only between other entries, and one at a time. */
export const cleanSeparators = <Entry>(entries: readonly (Entry | Separator)[]): readonly (Entry | Separator)[] => {
  const single = entries.filter(
    (entry, index) => entry !== separatorId || (index > 0 && entries[index - 1] !== separatorId),
  )
  return single.at(-1) === separatorId ? single.slice(0, -1) : single
}
