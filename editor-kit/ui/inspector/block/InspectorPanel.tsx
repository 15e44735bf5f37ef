/*
 * Gates, frames and fills the side panel for the current selection. `InspectorPanel` checks role,
 * feature and scene and puts the host's parts into a context. `ShownInspector` below it reads the
 * selection and hands that one list to the visibility rules, the header and the content, so that
 * they agree within a render. The content then chooses between several blocks, placeholder
 * settings and the inspector of the block's type, with the scene standing in as the block while
 * nothing is selected.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isSmallViewport, Tabs } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { hasPlaceholderSettings } from 'editor-kit/ui/features'
import {
  countPlaceholderSettings,
  followsDesign,
  inspectorPanelId,
  isEditablePageTitle,
  Panel,
  useRole,
  useRolePermission,
} from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect, useState } from 'react'
import { PlaceholderSettings } from '../placeholders'
import { BlockTypeInspector } from './BlockTypeInspector'
import { InspectorHeader } from './InspectorHeader'
import { MultiSelectionInspector } from './MultiSelectionInspector'
import { type InspectorNeighbours, InspectorNeighboursContext } from './neighbours'

interface Props {
  readonly engine: TrelvoEngine
}

interface InspectorPanelProps extends Props {
  readonly neighbours?: InspectorNeighbours
}

/**
 * One constant object, so that a mount without neighbours passes the same context value at each
 * render; a fresh `{}` would make the context's readers render again.
 */
const none: InspectorNeighbours = {}

/** The editor's main side panel: everything about what is selected, or about the document while nothing is. */
export const InspectorPanel = followsDesign(function InspectorPanel({
  engine,
  neighbours = none,
}: InspectorPanelProps) {
  const { feature } = useEditorSDK()
  // The permission hook stands left of `&&` so that it runs at each render; behind the feature
  // check it would be skipped while the feature is off, against React's rules of hooks.
  const isOffered = useRolePermission('editor/inspect') && feature.isEnabled('zv.zelvan.inspector')
  if (!isOffered || engine.scene.get() === null) return null
  return (
    <InspectorNeighboursContext value={neighbours}>
      <ShownInspector />
    </InspectorNeighboursContext>
  )
})

/** A page's name that is being written counts as nothing selected. */
function shownSelection(engine: TrelvoEngine): readonly BlockId[] {
  const selected = engine.block.findAllSelected()
  return isEditablePageTitle(engine, selected[0]) ? [] : selected
}

const ShownInspector = followsDesign(function ShownInspector({ engine }: Props) {
  const selected = shownSelection(engine)
  const visibility = useVisibility(engine, selected.length === 0)
  return (
    <Panel id={inspectorPanelId} group="inspector" data-cy="inspector-panel" {...visibility}>
      <InspectorHeader selected={selected} />
      <InspectorContent selected={selected} />
    </Panel>
  )
})

/**
 * In the advanced view the inspector is always there: closing it drops the selection. Only on a small screen it goes, until
 * something has been selected again.
 */
function useVisibility(engine: TrelvoEngine, isEmpty: boolean) {
  const { ui } = useEditorSDK()
  const [isClosedWhileEmpty, setClosedWhileEmpty] = useState(false)
  // Clears the flag as the selection becomes empty, not as it fills. On a small screen, closing
  // with a block selected drops the block and shows the document; closing again sets the flag and
  // `show` is no longer true. Selecting a block then shows the panel at once, because the flag
  // counts just while nothing is selected.
  useEffect(() => {
    if (isEmpty) setClosedWhileEmpty(false)
  }, [isEmpty])
  const isSmall = isSmallViewport()
  if (ui.getView() !== 'advanced') return {}
  return {
    show: isEmpty && isSmall && isClosedWhileEmpty ? undefined : true,
    closable: !isEmpty || isSmall,
    onClose: () => {
      if (isEmpty) setClosedWhileEmpty(true)
      else for (const block of engine.block.findAllSelected()) engine.block.setSelected(block, false)
    },
  }
}

interface SelectionProps extends Props {
  readonly selected: readonly BlockId[]
}

const InspectorContent = followsDesign(function InspectorContent({ engine, selected }: SelectionProps) {
  const { feature } = useEditorSDK()
  const { inspectorViewMode } = useUserInterfaceStore()
  const [role] = useRole()
  const mayAuthor = useRolePermission('ui/placeholder')
  // The default applies to an empty list: `[]` gives the scene and no others, while `[7, 9]` gives
  // 7 and `[9]`.
  const [block = engine.scene.get(), ...others] = selected
  if (others.length > 0)
    return (
      <Panel.Content>
        <MultiSelectionInspector />
      </Panel.Content>
    )
  // Stops before the engine is asked for the type of a block that has just been destroyed.
  if (block === null || !engine.block.isValid(block)) return null
  // The length is 0 or 1 here, and 0 means the scene stands in, which gets no tabs. The stored
  // view mode outlives a block, so `hasTabs` is asked again before placeholder settings are shown.
  const hasTabs =
    mayAuthor &&
    selected.length === 1 &&
    feature.isEnabled('zv.zelvan.placeholder') &&
    hasPlaceholderSettings(engine, block)
  // The key joins role and block, so that a change of either mounts the settings anew instead of
  // carrying their local state over.
  return (
    <>
      {hasTabs && <ViewTabs block={block} />}
      <Panel.Content subject={block}>
        {hasTabs && inspectorViewMode === 'placeholder' ? (
          <PlaceholderSettings key={`${role} ${block}`} block={block} />
        ) : (
          <BlockTypeInspector blockType={engine.block.getType(block)} />
        )}
      </Panel.Content>
    </>
  )
})

const ViewTabs = followsDesign(function ViewTabs({ block }: { readonly block: BlockId }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const store = useUserInterfaceStore()
  const counts = countPlaceholderSettings(block, trelvo)
  return (
    <Panel.Tabbar>
      <Tabs
        value={store.inspectorViewMode}
        onValueChange={(mode) => store.setInspectorViewMode(mode as typeof store.inspectorViewMode)}
      >
        <Tabs.List aria-label={t('common.view')} data-cy="inspector-view-tabs">
          <Tabs.Tab value="design" data-cy="inspector-design-view" icon="@zelvan/Edit">
            {t('inspector.view.design')}
          </Tabs.Tab>
          <Tabs.Tab
            value="placeholder"
            data-cy="inspector-placeholder-view"
            icon="@zelvan/PlaceholderConnected"
            isActive={counts.active > 0}
            activeStateColor="textVariable"
            tooltip={t('inspector.view.placeholder.tooltip', counts)}
          >
            {t('inspector.view.placeholder')}
          </Tabs.Tab>
        </Tabs.List>
      </Tabs>
    </Panel.Tabbar>
  )
})
