/*
 * Shows the selected block's animations as one row and opens a panel where a library entry is
 * chosen for one moment of the animation at a time. A choice is applied through the engine first,
 * then announced, then played on the canvas. The chosen tab narrows a derived library entry, so
 * the row, the tabs and the library share no state but the block itself and that entry. The row
 * reads its labels back from the engine and keeps none of its own.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import { isWrittenBlock } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type AnimationGroup,
  AnimationGroupTabs,
  AssetLibraryViewContext,
  animationGroups,
  animationTypeLabel,
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  Panel,
  PanelControl,
  selectedBlock,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useUserInterfaceStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { useContext, useLayoutEffect, useState } from 'react'
import { usePresetPreviewPlayer } from './usePresetPreviewPlayer'
import { usePropertyChangeOf } from './usePropertyChangeOf'

const panelId = '//zv.zelvan.panel/inspector/animation'
const animationsId = 'zv.zelvan.animations'
const textAnimationsId = 'zv.zelvan.textAnimations'

/** How a block comes, what it does meanwhile, and how it goes. */
export const AnimationSubInspector = inspectorFamily({
  findSubject: selectedBlock(animationsId, (api, block) => api.supportsAnimation(block)),
  scope: 'appearance/animation',
  Control: followsDesign<BlockSubject & ControlProps>(function AnimationControl({
    engine: { block: api },
    block,
    ...control
  }) {
    const t = useTranslate()
    // Each group names the getter that reads its animation. A block without one gives an id that
    // is not valid, which is dropped here, so an empty list means nothing is set and the row shows
    // the select text instead.
    const labels = animationGroups
      .map(({ read }) => api[read](block))
      .filter((animation) => api.isValid(animation))
      .map((animation) => animationTypeLabel(t, api.getType(animation)))
    return (
      <PanelControl
        {...control}
        panelId={panelId}
        name="animations"
        icon="@zelvan/Animation"
        label={t(control.inBar ? 'input.animations' : 'common.presets')}
        description={t('input.animations.description')}
        describesRow
        valueLabel={labels.join(', ') || t('common.select')}
        isActive={labels.length > 0}
      />
    )
  }),
  PanelContent: followsDesign<BlockSubject>(function AnimationPanelContent({ engine, block }) {
    const t = useTranslate()
    const [group, setGroup] = useState<AnimationGroup>('in')
    // Blocks with written text get their own library entry, so the entry id changes with the
    // selected block as well as with the tab. Both are part of the library's key, which makes
    // React mount it afresh.
    const entryId = isWrittenBlock(engine, block) ? textAnimationsId : animationsId
    const title = t('libraries.zv.zelvan.animations.zv.zelvan.animations.label')
    const Library = useContext(AssetLibraryViewContext)
    const shownEntry = useEntryOfGroup(entryId, group)
    const preview = useAnimationPreview(engine)
    const emit = useUIEventEmit()
    // Listens to both sources whatever kind of block is selected, so a setting changed on an
    // applied animation is played again at once.
    usePropertyChangeOf([animationsId, textAnimationsId], preview)
    return (
      <>
        <Panel.Header>
          <Panel.Title>{title}</Panel.Title>
        </Panel.Header>
        <AnimationGroupTabs label={title} value={group} setValue={setGroup} />
        <Panel.Content>
          {Library && (
            <Library
              key={`${entryId} ${group}`}
              entries={[shownEntry]}
              searchable={false}
              onSelect={async (asset) => {
                // Awaited, because the preview reads the animation and its duration from the block
                // and would otherwise find the former one or none.
                await engine.asset.apply(asset.context?.sourceId ?? animationsId, asset)
                emit('action.property.update')
                preview(asset)
              }}
              onSelectWhenActive={preview}
            />
          )}
        </Panel.Content>
      </>
    )
  }),
  panel: { id: panelId, 'data-cy': 'asset-library-panel' },
})

/** The entry that shows only what belongs to one moment of an animation. */
function useEntryOfGroup(entryId: string, group: AnimationGroup): string {
  const { ui } = useEditorSDK()
  const entry = useUserInterfaceStore().assetLibraryEntries[entryId]
  const shownId = `${entryId}.panel`
  useLayoutEffect(() => {
    // Writes a copy under its own id and leaves the registered entry as it is, so other places
    // that show that entry keep all its groups. A layout effect does this before the browser
    // paints, so the former tab's choice is not seen first.
    if (entry) ui.updateAssetLibraryEntry(shownId, { ...entry, id: shownId, includeGroups: [group] })
  }, [ui, entry, shownId, group])
  return shownId
}

/** Plays what the selected block has of an asset's kind. */
function useAnimationPreview({ block: api }: TrelvoEngine): (asset: ResultAsset) => void {
  const play = usePresetPreviewPlayer()
  return ({ id }) => {
    const [block] = api.findAllSelected()
    // The kind comes from the asset's id: one that contains "out/" plays as "outAnimation". An id
    // that fits no group plays nothing.
    const kind = animationGroups.find((group) => id.includes(`${group.id}/`))
    if (block === undefined || !kind || !api.supportsAnimation(block)) return
    const animation = api[kind.read](block)
    if (api.isValid(animation)) play({ block, type: `${kind.id}Animation`, duration: api.getDuration(animation) })
  }
}
