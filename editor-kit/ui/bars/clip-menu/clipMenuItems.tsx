/*
 * Holds the built-in items of a clip's menu as a table of specs, and the component that draws one
 * of them. On each render `ClipMenuItem` gathers the engine, the menu's clip and the editor's
 * settings into one `ClipSituation`. The spec's functions take that object to decide whether the
 * item is shown, whether it is enabled, how it looks and what a click does. Items change the
 * engine's blocks first and then emit an event, which makes the undo step, so an item that changes
 * nothing should emit nothing.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { addCaption, mergeCaptionWithPrevious } from 'editor-kit/ui/clip-controls'
import { collapseEmptyGroups, findVideoFill, mediumOf } from 'editor-kit/ui/clips'
import { hasMediaFill, isCaptionBlock, isGroupBlock, isLooping } from 'editor-kit/ui/design-rules'
import { Button, FocusTrap, Menu } from 'editor-kit/ui/design-system'
import {
  type EditorObject,
  type EngineFacade,
  useEditorContainer,
  useEditorSDK,
  useEngineFacade,
} from 'editor-kit/ui/editor-context'
import { hasPlaceholderSettings } from 'editor-kit/ui/features'
import {
  focusRegionByName,
  followsDesign,
  inspectorPanelId,
  replacePanelId,
  useEditorConfig,
  useReplaceLibraryState,
  useRolePermission,
} from 'editor-kit/ui/frame'
import { type UserInterfaceStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import {
  type ClipContextMenuValue,
  canRestackClip,
  changePlaces,
  neighbourOf,
  restackClip,
  turnIntoClip,
  turnIntoOverlay,
  useClipContextMenu,
} from 'editor-kit/ui/timeline'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { separateAudio } from './separateAudio'

interface ClipSituation extends ClipContextMenuValue {
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  readonly facade: EngineFacade
  readonly store: Pick<UserInterfaceStore, 'setInspectorViewMode'>
  readonly isOn: (feature: string) => boolean
  /** Makes the undo step of what was done. */
  readonly emit: (event: string) => void
  readonly usesPageAsClip: boolean
  /** The library has something to put in the place of what is selected. */
  readonly isReplaceable: boolean
  readonly mayAuthor: boolean
  /** The keyboard goes on where one trims. */
  readonly focusInspectorBar: () => void
}

/**
 * Either a fixed value or one worked out from the situation, as with the mute item, whose icon and
 * label follow the current state.
 */
type Told<Value> = Value | ((situation: ClipSituation) => Value)

/**
 * Without `isShown` or `isEnabled` an item counts as shown and enabled, since the component
 * compares their results with `false`.
 */
interface ItemSpec {
  readonly name: string
  readonly icon: Told<string>
  readonly label: Told<TranslationKey>
  readonly isShown?: (situation: ClipSituation) => boolean
  readonly isEnabled?: (situation: ClipSituation) => boolean
  readonly run: (situation: ClipSituation) => unknown
}

/**
 * The sound belongs to what `mediumOf` finds for the clip, so reading and setting the muted state
 * must both go through it.
 */
const isMuted = ({ engine, block }: ClipSituation) => engine.block.isMuted(mediumOf(engine, block))
const allows = (scope: string) => (situation: ClipSituation) =>
  situation.engine.block.isAllowedByScope(situation.block, scope)
const isSticker = ({ engine, block }: ClipSituation) =>
  ['sticker', 'animatedSticker'].includes(engine.block.getKind(block))
const isCaption = ({ engine, block }: ClipSituation) => isCaptionBlock(engine, block)

/**
 * `by` is the distance in places: -1 swaps with the clip before, 1 with the one after. At either
 * end there is no neighbour and the item is disabled.
 */
const shift = (name: string, icon: string, label: TranslationKey, by: 1 | -1): ItemSpec => ({
  name,
  icon,
  label,
  isShown: ({ usesPageAsClip }) => !usesPageAsClip,
  isEnabled: ({ engine, block }) => neighbourOf(engine, block, by) !== undefined,
  run({ engine, block, emit }) {
    changePlaces(engine, block, by)
    emit('action.property.update')
  },
})

const restack = (name: string, icon: string, label: TranslationKey, towards: 'front' | 'back'): ItemSpec => ({
  name,
  icon,
  label,
  isEnabled: (situation) => canRestackClip(situation.engine, situation, towards),
  run(situation) {
    restackClip(situation.engine, situation, towards)
    // The label doubles as the name of the event, so changing a label here changes what the undo
    // step is called.
    situation.emit(label)
  },
})

/** Puts a clip somewhere else on the page that one works on. */
const turn =
  (into: (engine: TrelvoEngine, page: BlockId, clip: BlockId) => void) =>
  ({ engine, facade, block, emit }: ClipSituation) => {
    const page = facade.getActivePageTracker().activePage
    // Without an active page, or for a clip that hangs nowhere, nothing is changed and no step is
    // made.
    if (page === null || engine.block.getParent(block) === null) return
    into(engine, page, block)
    emit('action.property.update')
  }

/**
 * Shared by the check whether the replace panel is open and by the call that opens it, so that
 * both mean the same panel with the same payload.
 */
const replacement = { payload: { replaceIntent: 'fill' } }

/** What the menu of a clip can hold, by ids without `zv.zelvan.video.clip.menu.` */
export const clipMenuItems: Readonly<Record<string, ItemSpec>> = {
  moveLeft: shift('move-clip-left', '@zelvan/ArrowLeft', 'action.arrange.moveLeft', -1),
  moveRight: shift('move-clip-right', '@zelvan/ArrowRight', 'action.arrange.moveRight', 1),
  bringForward: restack('bring-clip-forward', '@zelvan/LayerBringForwardArrow', 'action.arrange.bringForward', 'front'),
  sendBackward: restack('send-clip-backward', '@zelvan/LayerSendBackwardArrow', 'action.arrange.sendBackward', 'back'),
  setAsOverlay: {
    name: 'set-as-overlay',
    icon: '@zelvan/AsOverlay',
    label: 'action.setAsOverlay',
    isShown: ({ usesPageAsClip, clipType }) => !usesPageAsClip && clipType === 'clip',
    run: turn(turnIntoOverlay),
  },
  setAsClip: {
    name: 'set-as-clip',
    icon: '@zelvan/AsClip',
    label: 'action.setAsClip',
    // Of the overlays, just graphics with a media fill can become clips. Stickers are left out,
    // and so are members of a group. A block without a parent counts as not grouped.
    isShown(situation) {
      const { engine, block, clipType, usesPageAsClip } = situation
      const parent = engine.block.getParent(block)
      const isInGroup = parent !== null && isGroupBlock(engine, parent)
      return !usesPageAsClip && clipType === 'overlay' && !isInGroup && !isSticker(situation) && isPicture(situation)
    },
    run: turn(turnIntoClip),
  },
  mute: {
    name: 'mute-clip-volume',
    icon: (situation) => (isMuted(situation) ? '@zelvan/VolumeMute' : '@zelvan/Volume'),
    label: (situation) => (isMuted(situation) ? 'action.unmute' : 'action.mute'),
    isShown: ({ engine, block }) => engine.block.supportsPlaybackControl(mediumOf(engine, block)),
    run(situation) {
      const { engine, block, emit } = situation
      // The old state is read as the argument is evaluated, before `setMuted` runs, so this
      // toggles.
      engine.block.setMuted(mediumOf(engine, block), !isMuted(situation))
      emit('action.property.update')
    },
  },
  trim: {
    name: 'trim-clip',
    icon: '@zelvan/TrimMedia',
    label: 'common.trim',
    // Looping rules out trimming, whether it is set on the block itself or on its medium.
    isShown({ engine, block }) {
      const medium = mediumOf(engine, block)
      return engine.block.supportsTrim(medium) && ![block, medium].some((id) => isLooping(engine, id))
    },
    run({ engine, focusInspectorBar }) {
      // The bar keeps the focus as its controls become those for trimming.
      focusInspectorBar()
      engine.editor.setEditMode('Trim')
    },
  },
  separateAudio: {
    name: 'separate-clip-audio',
    icon: '@zelvan/Audio',
    label: 'action.separateAudio',
    isShown({ engine, block }) {
      const video = findVideoFill(engine, block)
      // A video that is forced to be mute has no sound to offer.
      if (video === undefined || engine.block.isForceMuted(video)) return false
      // Tracks are counted only once the video is loaded. Until then the item is shown on trust,
      // and `separateAudio` loads the video and tells the person if it has no sound.
      return !engine.block.unstable_isAVResourceLoaded(video) || engine.block.getAudioTrackCountFromVideo(video) > 0
    },
    run: separateAudio,
  },
  'caption.merge': {
    name: 'button-merge-with-above',
    icon: '@zelvan/TextAlignMiddle',
    label: 'input.caption.mergePrevious',
    // `clips` is in order, so its first caption has no previous one.
    isShown: (situation) => isCaption(situation) && situation.clips[0] !== situation.block,
    // The event follows only if the merge reports success, so a merge that didn't happen leaves no
    // step.
    run: ({ engine, block, emit }) => mergeCaptionWithPrevious(block, engine) && emit('action.text.change'),
  },
  'caption.add': {
    name: 'button-add-after',
    icon: '@zelvan/Plus',
    label: 'input.caption.addAfter',
    isShown: isCaption,
    // The event has to wait for the caption to exist, or the step would be made without it.
    async run({ engine, block, facade, emit }) {
      await addCaption(engine, block, facade.i18n.language)
      emit('action.block.add')
    },
  },
  replace: {
    name: 'replace-clip',
    icon: '@zelvan/Replace',
    label: 'common.replace',
    isShown: (situation) => situation.isOn('replace') && situation.isReplaceable && !isSticker(situation),
    // While the panel is already open for this replacement the item is disabled, as opening it
    // again would do nothing new.
    isEnabled: (situation) =>
      allows('fill/change')(situation) && !situation.trelvo.ui.isPanelOpen(replacePanelId, replacement),
    run({ engine, trelvo }) {
      // Leaves trimming or another mode before the library opens.
      engine.editor.setEditMode('Transform')
      trelvo.ui.openPanel(replacePanelId, replacement)
    },
  },
  placeholder: {
    name: 'placeholdersettings-configure_placeholder',
    icon: '@zelvan/PlaceholderConnected',
    label: 'component.placeholder.create',
    isShown: ({ isOn, engine, block }) => isOn('placeholder') && hasPlaceholderSettings(engine, block),
    isEnabled: ({ mayAuthor }) => mayAuthor,
    run({ engine: { block: api }, block, store, trelvo }) {
      const selected = api.findAllSelected()
      // The inspector panel shows what is selected, so the clip must be the sole selection. If it
      // already is, the selection is left alone.
      if (selected.length !== 1 || selected[0] !== block) api.select(block)
      store.setInspectorViewMode('placeholder')
      trelvo.ui.openPanel(inspectorPanelId)
    },
  },
  duplicate: {
    name: 'duplicate-clip',
    icon: '@zelvan/Duplicate',
    label: 'action.block.duplicate',
    // Captions aren't duplicated here; they have `caption.add` instead.
    isShown: (situation) => situation.isOn('duplicate') && !isCaption(situation),
    isEnabled: allows('lifecycle/duplicate'),
    // Tells of it itself.
    run: ({ facade, block }) => facade.duplicateBlocks([block]),
  },
  delete: {
    name: 'delete-clip',
    icon: '@zelvan/TrashBin',
    label: 'common.delete',
    isShown: ({ isOn }) => isOn('delete'),
    isEnabled: allows('lifecycle/destroy'),
    run({ engine, block, emit }) {
      // The parent must be read before the clip is destroyed, as it can't be asked for afterwards.
      // Groups left empty are cleared before the event, so one undo brings back the clip and its
      // groups together.
      const parent = engine.block.getParent(block)
      engine.block.destroy(block)
      if (parent !== null) collapseEmptyGroups(engine, [parent])
      emit('action.block.delete')
    },
  },
}

/**
 * Used by the table above its definition. That works because the specs are called when an item
 * renders, after the module has been evaluated.
 */
const isPicture = ({ engine, block }: ClipSituation): boolean =>
  engine.block.getType(block) === '//zv.zelvan.ozm/graphic' && hasMediaFill(engine, block)

export const ClipMenuItem = followsDesign<{ readonly spec: ItemSpec }>(function ClipMenuItem({ engine, spec }) {
  const menu = useClipContextMenu()
  const trelvo = useEditorSDK()
  const facade = useEngineFacade()
  const container = useEditorContainer()
  const t = useTranslate()
  // Several fields call hooks, so this object must be built on every render, before the early
  // return below, to keep the order of hooks the same.
  const situation: ClipSituation = {
    ...menu,
    engine,
    trelvo,
    facade,
    store: useUserInterfaceStore(),
    // Features are named without their prefix: `replace` asks for `zv.zelvan.replace`.
    isOn: (feature) => trelvo.feature.isEnabled(`zv.zelvan.${feature}`, { engine }),
    emit: (event) => void facade.getUIEventEmitter().emit(event),
    usesPageAsClip: !!useEditorConfig().featureFlags?.usePageAsClip,
    isReplaceable: useReplaceLibraryState().entries.length > 0,
    mayAuthor: useRolePermission('ui/placeholder'),
    focusInspectorBar: () => FocusTrap.withFocusEscape(() => focusRegionByName(container, 'inspectorBar'), container),
  }
  // The clip may have been destroyed while its menu is still open. This check comes first because
  // the specs ask the engine about the block.
  if (!engine.block.isValid(menu.block) || spec.isShown?.(situation) === false) return null
  const told = <Value,>(value: Told<Value>): Value =>
    typeof value === 'function' ? (value as (situation: ClipSituation) => Value)(situation) : value
  return (
    <Menu.Item>
      <Button
        name={spec.name}
        variant="plain"
        icon={told(spec.icon)}
        isDisabled={spec.isEnabled?.(situation) === false}
        // The timeline below would take it for the end of a drag.
        onPointerUp={(event) => event.stopPropagation()}
        onClick={() => {
          // Closes the menu before the action runs, so that slow work such as separating audio
          // doesn't hold it open.
          menu.closePopover()
          void spec.run(situation)
        }}
      >
        {t(told(spec.label))}
      </Button>
    </Menu.Item>
  )
})
