import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { LayerGhostContent, LayerList, LayerListRow, type LayerRowNode } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, Panel, useRolePermission } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useMemo, useState } from 'react'
import { LayerRowMenu } from './LayerRowMenu'
import styles from './LayersPanel.module.css'
import { blockTypeIcon } from './layerAppearance'
import { combinedTree, type LayerTreeRow, layersTree, pagesTree } from './layerRows'
import { useExpandedRows } from './useExpandedRows'
import { useLayerActions } from './useLayerActions'

export const layersPanelId = '//zv.zelvan.panel/layers'

/** The pages of a design and everything on them, to be selected, named, hidden, locked and put in order. */
export function LayersPanel() {
  const { feature } = useEditorSDK()
  const t = useTranslate()
  if (!feature.isEnabled('zv.zelvan.layerList.panel')) return null
  return (
    <Panel id={layersPanelId} data-cy="layers-panel">
      <Panel.Header>
        <Panel.Title>{t('component.layerList')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <LayerSections />
      </Panel.Content>
    </Panel>
  )
}

interface SectionsProps {
  readonly engine: TrelvoEngine
}

const LayerSections = followsDesign(function LayerSections({ engine }: SectionsProps) {
  const { feature } = useEditorSDK()
  const { block, scene } = engine
  const expanded = useExpandedRows()
  const isOn = (name: string) => feature.isEnabled(`zv.zelvan.layerList.${name}`)
  const selected = scene.get() === null ? [] : block.findAllSelected()
  const above = selected.flatMap((id) => blocksAbove(engine, id))
  const aboveKey = above.join()
  useEffect(() => {
    const isPage = (id: BlockId) => block.isValid(id) && block.getType(id) === '//zv.zelvan.ozm/page'
    expanded.reveal({ pages: above.filter(isPage), groups: above.filter((id) => !isPage(id)) })
  }, [aboveKey])
  useEffect(() => scene.onActiveChanged(expanded.reset), [scene])

  if (scene.get() === null) return null
  const activePage = [...selected, ...above].find((id) => block.getType(id) === '//zv.zelvan.ozm/page')
  const common = { engine, activePage, onToggleExpand: expanded.toggle }
  if (isOn('combined')) return <Section {...common} mode="combined" {...combinedTree(engine, expanded.isExpanded)} />
  const page = activePage ?? scene.getCurrentPage() ?? scene.getPages()[0]
  return (
    <>
      {isOn('pages') && <Section {...common} mode="pages" {...pagesTree(engine)} />}
      {isOn('layers') && <Section {...common} mode="layers" {...layersTree(engine, page, expanded.isExpanded)} />}
    </>
  )
})

interface SectionProps extends SectionsProps {
  readonly mode: 'combined' | 'pages' | 'layers'
  readonly rows: readonly LayerTreeRow[]
  readonly rootId: BlockId
  readonly activePage: BlockId | undefined
  readonly onToggleExpand: (id: BlockId) => void
}

const Section = followsDesign(function Section({
  engine,
  mode,
  rows,
  rootId,
  activePage,
  onToggleExpand,
}: SectionProps) {
  const t = useTranslate()
  const { feature, utils } = useEditorSDK()
  const { block } = engine
  const actions = useLayerActions(rows)
  const [focusedId, setFocused] = useState<BlockId>()
  const [editingId, setEditing] = useState<BlockId>()
  const isOn = (name: string) => feature.isEnabled(`zv.zelvan.layerList.${name}`)
  const canLock = useRolePermission('ui/fixLayers') && isOn('lock')
  const selected = block.findAllSelected()
  const selection = useMemo(() => new Set(selected), [selected.join()])

  const appearanceOf = (node: LayerRowNode) => {
    const { id, kind } = node
    const [label, typeLabel] = [block.getName(id), utils.generateBlockName(id)]
    const fixed: 'top' | 'bottom' | undefined = block.isAlwaysOnTop(id)
      ? 'top'
      : block.isAlwaysOnBottom(id)
        ? 'bottom'
        : undefined
    return {
      label,
      typeLabel,
      title: kind === 'page' && label ? `${typeLabel} - ${label}` : undefined,
      icon: blockTypeIcon(engine, id),
      isVisible: block.isVisible(id),
      canHide: actions.canHide(node as LayerTreeRow),
      canLock,
      fixed,
    }
  }
  const label = t(mode === 'pages' ? 'input.pages' : 'component.layerList')
  return (
    <div
      className={styles.section}
      onPointerDown={({ target }) => {
        if (!(target as Element).closest('[role="treeitem"]')) actions.clear()
      }}
    >
      <LayerList
        mode={mode}
        aria-label={label}
        labels={{
          expand: t('component.layerList.expand'),
          collapse: t('component.layerList.collapse'),
          hide: t('component.layerList.hide'),
          show: t('component.layerList.show'),
          lock: t('common.lock'),
          unlock: t('common.unlock'),
          fixedTop: t('component.layerList.fixedTop'),
          fixedBottom: t('component.layerList.fixedBottom'),
        }}
        activePageId={activePage}
        nodes={rows}
        rootId={rootId}
        selection={selection}
        focusedId={focusedId}
        onFocusChange={setFocused}
        editingId={editingId}
        onEditingIdChange={setEditing}
        revealId={selected[0]}
        isReorderEnabled={isOn('reorder')}
        isRenameEnabled={isOn('rename')}
        onSelect={actions.select}
        onSelectAll={() => actions.selectAll(focusedId)}
        onToggleVisible={actions.toggleVisible}
        onToggleLocked={actions.toggleLocked}
        onRename={actions.rename}
        onToggleExpand={onToggleExpand}
        onMove={actions.move}
        onArrange={actions.arrange}
        renderRow={(node, row) => <LayerListRow {...row} node={node} appearance={appearanceOf(node)} />}
        renderGhostContent={(node) => <LayerGhostContent {...appearanceOf(node)} />}
        renderRowMenu={
          isOn('menu')
            ? (node, isTabStop) => (
                <LayerRowMenu
                  node={node}
                  isTabStop={isTabStop}
                  name={block.getName(node.id) || utils.generateBlockName(node.id)}
                  onStartRename={() => setEditing(node.id)}
                  onOpen={() => selection.has(node.id) || actions.select(node.id, 'replace')}
                />
              )
            : undefined
        }
        emptyState={t(mode === 'pages' ? 'component.layerList.empty.pages' : 'component.layerList.empty.layers')}
      />
    </div>
  )
})

function blocksAbove({ block }: TrelvoEngine, id: BlockId): BlockId[] {
  const parent = block.isValid(id) ? block.getParent(id) : null
  return parent === null ? [] : [parent, ...blocksAbove({ block } as TrelvoEngine, parent)]
}
