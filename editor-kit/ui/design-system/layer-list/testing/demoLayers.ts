/*
 * Keeps a design as a nested tree and turns it into the flat rows that a layer list shows.
 * `demoLayers` builds the tree from an outline, `shownRows` flattens what is expanded, and
 * `changeLayer` and `moveLayers` answer edits with a new tree, leaving the given one untouched.
 * `outlineOf` writes a tree as text, so that a result can be compared by eye or in a test.
 */
import type { LayerDropTarget } from '../drag/computeLayerDropTarget'
import type { LayerRowNode } from '../rows/LayerRowNode'
import { outline } from './outline'

/** A small design that can be sorted, for specimens, tests and measures of the layer list. */
export interface DemoLayer {
  readonly id: number
  readonly name: string
  readonly kind: LayerRowNode['kind']
  readonly isOpen: boolean
  readonly isLocked: boolean
  readonly isHidden: boolean
  readonly fixed?: 'top' | 'bottom'
  readonly children: readonly DemoLayer[]
}

/**
 * Stands for the top level as a parent. No layer from an outline has this id, since those count
 * from 1.
 */
export const rootId = 0

/** The layers of an outline, as `outline` reads it. */
export function demoLayers(text: string): readonly DemoLayer[] {
  const rows = outline(text)
  // Collects the rows of one depth until a shallower one ends the branch. For depths 0, 1, 1, 0
  // the first row gets the two after it as children; the outer loop then skips those two and finds
  // the fourth.
  const below = (depth: number, from: number): DemoLayer[] => {
    const found: DemoLayer[] = []
    for (const [offset, row] of rows.slice(from).entries()) {
      if (row.depth < depth) break
      if (row.depth > depth) continue
      const { id, name, kind, isExpanded, isLocked } = row
      const children = below(depth + 1, from + offset + 1)
      found.push({ id, name, kind, isOpen: isExpanded, isLocked, isHidden: false, children })
    }
    return found
  }
  return below(0, 0)
}

export function shownRows(
  layers: readonly DemoLayer[],
  depth = 0,
  above = { isLocked: false, isHidden: false },
): (LayerRowNode & { layer: DemoLayer })[] {
  return layers.flatMap((layer) => {
    const row = {
      id: layer.id,
      layer,
      depth,
      kind: layer.kind,
      hasChildren: layer.children.length > 0,
      isExpanded: layer.isOpen && layer.children.length > 0,
      isLocked: layer.isLocked,
      isLockedByAncestor: above.isLocked,
      isHiddenByAncestor: above.isHidden,
    }
    // Passed on to the children only: a layer's own lock or hiding never shows as coming from an
    // ancestor on its own row.
    const inside = { isLocked: above.isLocked || layer.isLocked, isHidden: above.isHidden || layer.isHidden }
    return row.isExpanded ? [row, ...shownRows(layer.children, depth + 1, inside)] : [row]
  })
}

export const changeLayer = (
  layers: readonly DemoLayer[],
  id: number,
  change: (layer: DemoLayer) => Partial<DemoLayer>,
): readonly DemoLayer[] =>
  layers.map((layer) => {
    const changed = layer.id === id ? { ...layer, ...change(layer) } : layer
    return changed.children.length > 0 ? { ...changed, children: changeLayer(changed.children, id, change) } : changed
  })

/** Puts layers where the list says, as one run. */
export function moveLayers(
  layers: readonly DemoLayer[],
  ids: readonly number[],
  target: LayerDropTarget,
): readonly DemoLayer[] {
  // Filled in the order of the tree, whatever the order of `ids`.
  const moved: DemoLayer[] = []
  const rebuild = (siblings: readonly DemoLayer[], parentId: number): DemoLayer[] => {
    const kept = siblings.filter(({ id }) => !ids.includes(id))
    const inside: DemoLayer[] = kept.map((layer) => ({ ...layer, children: rebuild(layer.children, layer.id) }))
    if (parentId !== target.parentId) return inside
    const index = target.kind === 'into' ? 0 : target.index
    // The index counts the siblings as they were, so those that leave are taken off. Moving a to
    // index 3 in a, b, c, d gives place 2 in b, c, d, and so b, c, a, d.
    const place = siblings.slice(0, index).filter(({ id }) => !ids.includes(id)).length
    return inside.toSpliced(place, 0, ...moved)
  }
  // A layer that moves is not searched further, so its children stay within it even if they are
  // listed in `ids`.
  const collect = (siblings: readonly DemoLayer[]) => {
    for (const layer of siblings) {
      if (ids.includes(layer.id)) moved.push(layer)
      else collect(layer.children)
    }
  }
  // Has to come before `rebuild`, which puts in what was collected here.
  collect(layers)
  return rebuild(layers, rootId)
}

/** The layers as an outline again, with two blanks a level. */
export const outlineOf = (layers: readonly DemoLayer[], margin = ''): string =>
  layers.map(({ name, children }) => `${margin}${name}\n${outlineOf(children, `${margin}  `)}`).join('')
