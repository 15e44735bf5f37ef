import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  type LayerAppearance,
  LayerGhostContent,
  LayerListRow,
  type LayerRowNode,
  type LayerRowProperties,
  layerDisplayName,
} from 'editor-kit/ui/design-system'
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockThumbnailRenderer, followsDesign, useRolePermission } from 'editor-kit/ui/frame'
import { createContext, useContext, useLayoutEffect, useRef } from 'react'
import { blockTypeIcon } from './rows/blockTypeIcon'
import { canToggleLayerVisibility } from './useLayerActions'

interface Naming {
  readonly engine: TrelvoEngine
  readonly utils: EditorObject['utils']
}

function namesOf({ engine: { block }, utils }: Naming, { id, kind }: LayerRowNode) {
  const [label, typeLabel] = [block.getName(id), utils.generateBlockName(id)]
  if (kind !== 'page' || !label) return { label, typeLabel }
  // Pages that are called by their number keep it when they are moved.
  const isOnlyNumbered = withoutNumber(label) === withoutNumber(typeLabel)
  return { label, typeLabel, title: isOnlyNumbered ? typeLabel : `${typeLabel} - ${label}` }
}

const withoutNumber = (name: string): string => name.replace(/\d+/, '')

/** The text that a row shows. */
export const layerRowName = (naming: Naming, node: LayerRowNode): string => layerDisplayName(namesOf(naming, node))

function fixedOf({ block }: TrelvoEngine, id: BlockId): LayerAppearance['fixed'] {
  if (block.isAlwaysOnTop(id)) return 'top'
  return block.isAlwaysOnBottom(id) ? 'bottom' : undefined
}

interface NodeProps {
  readonly node: LayerRowNode
}

/** A block's line in the list, which alone is drawn again when something about the block has changed. */
export const LayerRow = followsDesign<NodeProps & { readonly row: LayerRowProperties }>(function LayerRow({
  engine,
  node,
  row,
}) {
  const { feature, utils } = useEditorSDK()
  const canFix = useRolePermission('ui/fixLayers')
  const { id } = node
  // The list hears a little later that a block is gone.
  if (!engine.block.isValid(id)) return null
  const appearance: LayerAppearance = {
    ...namesOf({ engine, utils }, node),
    icon: blockTypeIcon(engine, id),
    isVisible: engine.block.isVisible(id),
    canHide: canToggleLayerVisibility(engine, node, feature.isEnabled('zv.zelvan.layerList.visibility')),
    canLock: canFix && feature.isEnabled('zv.zelvan.layerList.lock'),
    fixed: fixedOf(engine, id),
  }
  // What is typed is in the design at once: so it counts as an edit, which no other version replaces unasked.
  const writeName = (name: string) => engine.block.isValid(id) && engine.block.setName(id, name)
  return <LayerListRow {...row} node={node} appearance={appearance} onWriteName={writeName} />
})

export const LayerGhost = followsDesign<NodeProps>(function LayerGhost({ engine, node }) {
  const { utils } = useEditorSDK()
  if (!engine.block.isValid(node.id)) return null
  return <LayerGhostContent {...namesOf({ engine, utils }, node)} icon={blockTypeIcon(engine, node.id)} />
})

/** Draws the pictures of all rows. */
export const LayerThumbnailsContext = createContext<BlockThumbnailRenderer | null>(null)

/** What the block looks like. */
export function LayerThumbnail({ id }: { readonly id: BlockId }) {
  const renderer = useContext(LayerThumbnailsContext)
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(() => {
    const element = canvas.current
    if (!renderer || !element) return
    renderer.attach(id, element)
    return () => renderer.detach(id, element)
  }, [renderer, id])
  // biome-ignore lint/a11y/noAriaHiddenOnFocusable: a canvas without a tab index takes no focus
  return <canvas ref={canvas} width={0} height={0} aria-hidden="true" data-cy={`layer-row-${id}-thumbnail`} />
}
