import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isPageBlock, pageOf } from 'editor-kit/ui/design-rules'
import {
  LayerList,
  type LayerListMode,
  type LayerListProps,
  type LayerRowNode,
  useStableCallback,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { EditorHeading, followsDesign, useBlockThumbnailRenderer } from 'editor-kit/ui/frame'
import { useEngineStore } from 'editor-kit/ui/stores'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useMemo, useRef, useState } from 'react'
import { LayerGhost, LayerRow, LayerThumbnail, LayerThumbnailsContext } from './LayerRow'
import { LayerRowMenu } from './LayerRowMenu'
import styles from './LayersPanel.module.css'
import { useKnownLayers } from './rows/KnownLayers'
import { type LayerTree, layerKindOf, layerTreeSections, listedPages } from './rows/layerTreeSections'
import { newRowCache, reuseUnchangedRows } from './rows/reuseUnchangedRows'
import { useExpandedRows } from './useExpandedRows'
import { type LayersPosition, useLayerActions } from './useLayerActions'
import { PendingLayerFocus, useLayersFocus } from './useLayersFocus'

interface Texts {
  readonly label: TranslationKey
  readonly emptyState: TranslationKey
}

const layersTexts: Texts = { label: 'component.layerList', emptyState: 'component.layerList.empty.layers' }
const texts: Readonly<Record<LayerListMode, Texts>> = {
  pages: { label: 'input.pages', emptyState: 'component.layerList.empty.pages' },
  layers: layersTexts,
  combined: layersTexts,
}

/** Lists follow by identity what they are given. */
const renderRow: LayerListProps['renderRow'] = (node, row) => <LayerRow node={node} row={row} />
const renderGhost = (node: LayerRowNode) => <LayerGhost node={node} />
const renderThumbnail = ({ id, kind }: LayerRowNode) => kind !== 'track' && <LayerThumbnail id={id} />

interface Position extends LayersPosition {
  readonly editingId?: BlockId
}

/** The lists of the panel: one of all pages with what is on them, or one of pages and one of a page's layers. */
export const LayerSections = followsDesign(function LayerSections({ engine }: { engine: TrelvoEngine }) {
  const { feature } = useEditorSDK()
  const t = useTranslate()
  const store = useEngineStore()
  const { block, scene } = engine
  const isOn = (name: string) => feature.isEnabled(`zv.zelvan.layerList.${name}`)
  const expanded = useExpandedRows()
  const known = useKnownLayers(engine)
  const [position, setPosition] = useState<Position>({})
  const change = (part: Position) => setPosition((before) => ({ ...before, ...part }))
  const caches = useRef({ pages: newRowCache(), layers: newRowCache(), combined: newRowCache() }).current
  const thumbnails = useBlockThumbnailRenderer(engine, isOn('thumbnails'))

  const selected = scene.get() === null ? [] : block.findAllSelected()
  const selection = useMemo(() => new Set(selected), [selected])
  useReveal(engine, selected)
  const inWork = selected.find((id) => isPageBlock(engine, id)) ?? selected[0]
  const activePage = inWork === undefined ? undefined : (pageOf(engine, inWork) ?? undefined)
  const shownPage = useShownPage(engine, activePage)
  useEffect(() => scene.onActiveChanged(() => setPosition({})), [scene])

  const shown = isOn('combined') ? (['combined'] as const) : (['pages', 'layers'] as const).filter(isOn)
  const sections = shown.map((mode) => {
    const source = { engine, known, isExpanded: expanded.isExpanded }
    const { nodes, rootId }: LayerTree = layerTreeSections(source, mode, shownPage)
    return { mode, rootId, nodes: reuseUnchangedRows(caches[mode], nodes) }
  })
  const lists = sections.map(({ nodes }) => nodes)
  const rows = useMemo(() => lists.flat(), lists.length === 1 ? [lists[0], undefined] : [lists[0], lists[1]])
  const actions = useLayerActions(rows, position, (anchorId) => change({ anchorId }))
  const focus = useLayersFocus(rows, (focusedId) => change({ focusedId }))

  const startRename = (editingId: BlockId) => change({ editingId })
  const blocksOf = (id: BlockId) => {
    const all = new Set(block.findAllSelected())
    return all.has(id) ? rows.filter((row) => all.has(row.id)).map((row) => row.id) : [id]
  }
  const select = (id: BlockId) => block.isSelected(id) || actions.select(id, 'replace')
  const renderMenu = useStableCallback((node: LayerRowNode, isTabStop: boolean) => (
    <LayerRowMenu
      node={node}
      isTabStop={isTabStop}
      getBlocks={() => blocksOf(node.id)}
      onStartRename={() => startRename(node.id)}
      onOpen={() => select(node.id)}
    />
  ))
  const labels = useMemo(
    () => ({
      expand: t('component.layerList.expand'),
      collapse: t('component.layerList.collapse'),
      hide: t('component.layerList.hide'),
      show: t('component.layerList.show'),
      lock: t('common.lock'),
      unlock: t('common.unlock'),
      fixedTop: t('component.layerList.fixedTop'),
      fixedBottom: t('component.layerList.fixedBottom'),
    }),
    [t],
  )
  return (
    <LayerThumbnailsContext value={thumbnails}>
      <div
        {...focus}
        className={styles.sections}
        onPointerDown={({ currentTarget, target, clientX }) => {
          const pressed = target as Element
          const isOnScrollBar =
            clientX >= pressed.getBoundingClientRect().left + pressed.clientLeft + pressed.clientWidth
          // Presses in a row's menu are told here too.
          if (!currentTarget.contains(pressed) || pressed.closest('[role="treeitem"]') || isOnScrollBar) return
          actions.clear()
        }}
      >
        <PendingLayerFocus rows={rows} />
        {sections.map(({ mode, ...tree }) => {
          const isAlone = sections.length === 1
          const label = t(texts[mode].label)
          return (
            <section key={mode} className={mode === 'pages' && !isAlone ? styles.isCompact : styles.section}>
              {!isAlone && (
                <EditorHeading level={2} className={styles.title}>
                  {label}
                </EditorHeading>
              )}
              <LayerList
                {...tree}
                mode={mode}
                aria-label={label}
                labels={labels}
                className={styles.list}
                activePageId={activePage}
                selection={selection}
                focusedId={position.focusedId}
                onFocusChange={(focusedId) => {
                  store.clearFocusRequest()
                  change({ focusedId })
                }}
                editingId={position.editingId}
                onEditingIdChange={(editingId) => change({ editingId })}
                revealId={selected[0]}
                isReorderEnabled={isOn('reorder')}
                isRenameEnabled={isOn('rename')}
                onSelect={actions.select}
                onSelectAll={actions.selectAll}
                onToggleVisible={actions.toggleVisible}
                onToggleLocked={actions.toggleLocked}
                onRename={actions.rename}
                onToggleExpand={expanded.toggle}
                onMove={actions.move}
                onArrange={actions.arrange}
                renderRow={renderRow}
                renderGhostContent={renderGhost}
                renderThumbnail={isOn('thumbnails') ? renderThumbnail : undefined}
                renderRowMenu={isOn('menu') ? renderMenu : undefined}
                emptyState={t(texts[mode].emptyState)}
              />
            </section>
          )
        })}
      </div>
    </LayerThumbnailsContext>
  )
})

function blocksAbove(engine: TrelvoEngine, id: BlockId): BlockId[] {
  const parent = engine.block.isValid(id) ? engine.block.getParent(id) : null
  return parent === null ? [] : [parent, ...blocksAbove(engine, parent)]
}

/** What is selected on the canvas can be seen in the list. */
function useReveal(engine: TrelvoEngine, selected: readonly BlockId[]) {
  const { reveal } = useExpandedRows()
  useEffect(() => {
    const above = [...new Set(selected.flatMap((id) => blocksAbove(engine, id)))]
    const ofKind = (...kinds: readonly string[]) =>
      above.filter((id) => kinds.includes(layerKindOf(engine.block.getType(id))))
    if (above.length > 0) reveal({ pages: ofKind('page'), groups: ofKind('group', 'track') })
  }, [engine, selected, reveal])
}

/** The page whose layers are listed: the one that the person works on, and still that one when nothing is selected. */
function useShownPage(engine: TrelvoEngine, activePage: BlockId | undefined): BlockId | undefined {
  const { block, scene } = engine
  const last = useRef<BlockId>(undefined)
  useEffect(
    () =>
      scene.onActiveChanged(() => {
        last.current = undefined
      }),
    [scene],
  )
  if (scene.get() === null) return undefined
  const pages = listedPages(engine)
  const wanted = activePage ?? (last.current !== undefined && block.isValid(last.current) ? last.current : undefined)
  const isListed = wanted !== undefined && pages.includes(wanted)
  last.current = isListed ? wanted : (scene.getCurrentPage() ?? pages[0])
  return last.current
}
