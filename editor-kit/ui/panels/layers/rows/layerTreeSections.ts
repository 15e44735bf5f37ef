import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { LayerListMode, LayerRowNode } from 'editor-kit/ui/design-system'
import type { KnownLayers } from './KnownLayers'

type Kind = LayerRowNode['kind']
type Scene = Pick<TrelvoEngine, 'block' | 'scene'>

export interface LayerTreeRow extends LayerRowNode {
  /** That of the row; a page is its own. */
  readonly pageId: BlockId
}

export type IsExpanded = (id: BlockId, kind: Kind) => boolean

/** Where the rows begin. */
interface ListedDesign {
  readonly scene: BlockId
  readonly pages: readonly BlockId[]
  /** What the pages lie in. */
  readonly top: BlockId
}

/** The design as rows see it. */
interface LayerTreeSource {
  readonly design: ListedDesign | undefined
  readonly known: Pick<KnownLayers, 'of'>
  readonly isExpanded: IsExpanded
}

interface LayerTree {
  readonly nodes: readonly LayerTreeRow[]
  readonly rootId: BlockId
}

const kinds: Readonly<Record<string, Kind>> = {
  '//zv.zelvan.ozm/page': 'page',
  '//zv.zelvan.ozm/group': 'group',
  '//zv.zelvan.ozm/track': 'track',
  '//zv.zelvan.ozm/captionTrack': 'track',
}

export const layerKindOf = (type: string): Kind => kinds[type] ?? 'leaf'

/** Pages and clips follow one another; elsewhere, what lies in front is listed first. */
const inOrder: ReadonlySet<string> = new Set(
  ['scene', 'stack', 'track', 'captionTrack'].map((name) => `//zv.zelvan.ozm/${name}`),
)
export const isListedInOrder = (type: string): boolean => inOrder.has(type)

/** From a parent's children to their order in the list, and back. */
export const layerDisplayChildren = (type: string, children: readonly BlockId[]): readonly BlockId[] =>
  isListedInOrder(type) ? children : children.toReversed()

/** Those on which the person works, which are all unless the editor shows one at a time. */
export function listedPages({ scene }: Scene): readonly BlockId[] {
  const current = new Set(scene.getCurrentPages())
  const pages = scene.getPages()
  const listed = pages.filter((page) => current.has(page))
  return listed.length > 0 ? listed : pages
}

export function listedDesign(engine: Scene): ListedDesign | undefined {
  const scene = engine.scene.get()
  if (scene === null) return undefined
  const [first] = engine.scene.getPages()
  const parent = first === undefined ? null : engine.block.getParent(first)
  return { scene, pages: listedPages(engine), top: parent ?? scene }
}

/** The rows of one part of the panel. `layers` shows what is on one page. */
export function layerTreeSections(source: LayerTreeSource, mode: LayerListMode, page?: BlockId): LayerTree {
  const { design, known } = source
  if (!design) return { nodes: [], rootId: -1 }
  if (mode === 'layers') {
    const facts = page === undefined ? undefined : known.of(page)
    if (page === undefined || !facts) return { nodes: [], rootId: design.scene }
    const inherited: Inherited = {
      depth: 0,
      pageId: page,
      isHiddenByAncestor: !facts.isVisible,
      isLockedByAncestor: false,
    }
    const children = layerDisplayChildren(facts.type, facts.children)
    return { nodes: children.flatMap((child) => layerTreeNode(source, child, inherited)), rootId: page }
  }
  const nodes = design.pages.flatMap((id) =>
    layerTreeNode(mode === 'pages' ? withoutChildren(source) : source, id, ofPage(id)),
  )
  return { nodes, rootId: design.top }
}

const withoutChildren = (source: LayerTreeSource): LayerTreeSource => ({
  ...source,
  known: {
    of: (id) => {
      const facts = source.known.of(id)
      return facts && { ...facts, children: [] }
    },
  },
})

type Inherited = Pick<LayerTreeRow, 'depth' | 'pageId' | 'isHiddenByAncestor' | 'isLockedByAncestor'>

const ofPage = (pageId: BlockId): Inherited => ({
  depth: 0,
  pageId,
  isHiddenByAncestor: false,
  isLockedByAncestor: false,
})

/** A block's row, with those below it that are open. */
function layerTreeNode(source: LayerTreeSource, id: BlockId, inherited: Inherited): LayerTreeRow[] {
  const facts = source.known.of(id)
  if (!facts) return []
  const { type, isLocked, isVisible } = facts
  const kind = layerKindOf(type)
  const hasChildren = kind !== 'leaf' && facts.children.length > 0
  const isExpanded = hasChildren && source.isExpanded(id, kind)
  const row: LayerTreeRow = { ...inherited, id, kind, isLocked, hasChildren, isExpanded }
  if (!isExpanded) return [row]
  const below: Inherited = {
    depth: row.depth + 1,
    pageId: row.pageId,
    isHiddenByAncestor: row.isHiddenByAncestor || !isVisible,
    // What lies on a locked page can still be moved.
    isLockedByAncestor: row.isLockedByAncestor || (kind !== 'page' && isLocked),
  }
  const children = layerDisplayChildren(type, facts.children)
  return [row, ...children.flatMap((child) => layerTreeNode(source, child, below))]
}
