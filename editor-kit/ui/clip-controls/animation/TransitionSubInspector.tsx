/*
 * Offers the transition between a clip and the next one as a row and a panel, with buttons that
 * act on the whole track. Every change takes the same path: the engine's transition is altered,
 * the clips' starts are put in order from a remembered list, and only then is the change
 * announced. That list outlives single choices, so trying several transitions in a row always
 * begins from the same times. The preview comes last, since it measures the overlap that results.
 */
import { messageOf } from 'basics/words'
import { dequal } from 'dequal'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import {
  type ClipElement,
  canHaveTransition,
  getClipsOfRow,
  getTransitionClips,
  getTransitionOverlap,
  hasTransition,
  keepStarts,
} from 'editor-kit/ui/clips'
import { Button } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  AssetLibraryViewContext,
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  Panel,
  PanelControl,
  transitionPanelId,
  transitionsId,
  transitionTypeLabel,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useCallback, useContext, useEffect, useRef } from 'react'
import styles from './TransitionSubInspector.module.css'
import {
  applyTransitionToTrack,
  removeAnimationsReplacedByTransition,
  removeTransitionsOfTrack,
} from './transitionEdits'
import { usePresetPreviewPlayer } from './usePresetPreviewPlayer'
import { usePropertyChangeOf } from './usePropertyChangeOf'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

/** How a clip goes over into the next one of its track. */
export const TransitionSubInspector = inspectorFamily<BlockSubject>({
  findSubject({ engine, isEnabled }) {
    // Takes the first selected block and gathers the rest, so nothing is offered for an empty
    // selection or for two or more blocks. The engine is asked about the clip only after the
    // feature is known to be enabled.
    const [block, ...others] = engine.block.findAllSelected()
    const isOffered = block !== undefined && others.length === 0 && isEnabled(transitionsId)
    return isOffered && canHaveTransition(engine, block) ? { block } : undefined
  },
  scope: 'appearance/animation',
  Control: followsDesign(function TransitionControl({ engine, block, ...control }: Props & ControlProps) {
    const t = useTranslate()
    const api = engine.block
    const isSet = hasTransition(engine, block)
    return (
      <PanelControl
        {...control}
        panelId={transitionPanelId}
        name="transitions"
        icon="@zelvan/TransitionIsSet"
        label={t(control.inBar ? 'input.transitions' : 'common.presets')}
        description={t('input.transitions.description')}
        describesRow
        valueLabel={isSet ? transitionTypeLabel(t, api.getType(api.getTransition(block))) : t('common.select')}
        isActive={isSet}
      />
    )
  }),
  PanelContent: followsDesign(function TransitionPanelContent({ engine, block }: Props) {
    const t = useTranslate()
    const Library = useContext(AssetLibraryViewContext)
    const play = usePresetPreviewPlayer()
    const preview = () => {
      // Choosing an entry can leave the clip with no transition, and then there is nothing to
      // play. The length is the overlap the two clips really have, which can differ from what the
      // transition was set to.
      if (hasTransition(engine, block))
        play({ block, type: 'transition', duration: getTransitionOverlap(engine, block) })
    }
    const keepInTime = useKeptStarts(engine, block)
    const apply = useApplyTransition(engine, block, keepInTime)
    const choose = async (asset: ResultAsset) => {
      // A refused asset gives false, so no preview runs for a transition that was not applied.
      if (await apply(asset)) preview()
    }
    // A changed setting, such as a longer duration, can move the clips just as a new transition
    // does. The starts are therefore set first, and the preview then measures the overlap that is
    // left.
    usePropertyChangeOf([transitionsId], () => {
      keepInTime()
      preview()
    })
    return (
      <>
        <Panel.Header>
          <Panel.Title>{t('libraries.zv.zelvan.transitions.label')}</Panel.Title>
        </Panel.Header>
        <Panel.Content>
          {Library && (
            <Library
              entries={[transitionsId]}
              searchable={false}
              onSelect={choose}
              // One that the clips have no time for any more is chosen to have it back.
              onSelectWhenActive={(asset) => (getTransitionOverlap(engine, block) > 0 ? preview() : choose(asset))}
            />
          )}
        </Panel.Content>
        <Panel.Footer>
          <TrackTransitions block={block} onChange={keepInTime} />
        </Panel.Footer>
      </>
    )
  }),
  panel: { id: transitionPanelId, 'data-cy': 'transition-subinspector-panel' },
})

/**
 * Gives what to call after a transition was changed. Somebody who tries one after the other has the film's times back in the end, also when
 * one of them was longer than there was of a clip.
 */
function useKeptStarts(engine: TrelvoEngine, clip: Props['block']): () => void {
  // The clips of the row as they were before the transitions now being tried. It is a ref because
  // changing it must not render anything.
  const former = useRef<readonly ClipElement[]>([])
  /** What has become of them with the last transition. */
  const changed = useRef<readonly ClipElement[]>(undefined)
  // Notes the row once at the beginning and again whenever the history changes. The subscription
  // is returned as the cleanup, so it ends with the panel or when another clip is selected.
  useEffect(() => {
    const note = () => {
      const clips = engine.block.isValid(clip) ? getClipsOfRow(engine, clip) : undefined
      // A row equal to what the last transition left is that transition's own result and must not
      // become the new starting point. With a long transition tried first and a short one next,
      // both are laid out from the same former list. Any other difference, such as a clip trimmed
      // by hand, replaces the list.
      if (clips && !dequal(clips, changed.current)) former.current = clips
    }
    note()
    return engine.editor.onHistoryUpdated(note)
  }, [engine, clip])
  return useCallback(() => {
    // The row is read again only after the starts are set, because that result is what the next
    // history update is compared with. Noted earlier, it would look like somebody else's change
    // and overwrite the former times.
    keepStarts(engine, clip, former.current)
    changed.current = getClipsOfRow(engine, clip)
  }, [engine, clip])
}

/** Gives whether the engine took it; if not, the person has been told. */
function useApplyTransition(engine: TrelvoEngine, block: Props['block'], onChange: () => void) {
  const { i18n, ui } = useEditorSDK()
  const facade = useEngineFacade()
  const emit = useUIEventEmit()
  return async (asset: ResultAsset): Promise<boolean> => {
    // Only the engine's refusal is caught here. Whatever fails in the steps after it is not turned
    // into a notification.
    try {
      await engine.asset.applyToBlock(transitionsId, asset, block)
    } catch (error) {
      facade.log(messageOf(error), 'Error')
      // The engine's own wording in the person's language comes first, with a general message for
      // an error it has no text for.
      const message = i18n.localizedEngineErrorMessage(error)?.message ?? 'error.applyAsset'
      ui.showNotification({ type: 'error', message })
      return false
    }
    // The starts are set before replaced animations are removed, and the event follows both, so a
    // listener finds the clips in their final state.
    onChange()
    // The check comes first because an asset may also take the transition away, and then the clips
    // keep their own animations. The notification appears only when one was really removed.
    if (hasTransition(engine, block) && removeAnimationsReplacedByTransition(engine, block))
      ui.showNotification('notification.transitions.replacedAnimation')
    emit('action.property.update')
    return true
  }
}

/** The same for all clips of the track. */
const TrackTransitions = followsDesign(function TrackTransitions({
  engine,
  block,
  onChange,
}: Props & { readonly onChange: () => void }) {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const emit = useUIEventEmit()
  // Read on each render, so removal is offered as soon as one clip of the track has a transition,
  // even if the selected one has none.
  const clips = getTransitionClips(engine, block)
  return (
    <div className={styles.track}>
      <Button
        name="transition-apply-to-all"
        centered
        isDisabled={!hasTransition(engine, block)}
        onClick={() => {
          // Needs a valid transition on this clip, as its type and values are the model for the
          // others. The button is disabled without one.
          applyTransitionToTrack(engine, block)
          onChange()
          emit('action.property.update')
          // Can still be read after the change, because applying to the track leaves this clip's
          // own transition untouched.
          const transition = transitionTypeLabel(t, engine.block.getType(engine.block.getTransition(block)))
          ui.showNotification(t('notification.transitions.appliedToAll', { transition }))
        }}
      >
        {t('component.transitions.applyToAll')}
      </Button>
      <Button
        name="transition-remove-all"
        centered
        icon="@zelvan/None"
        isDisabled={!clips.some((clip) => hasTransition(engine, clip))}
        onClick={() => {
          removeTransitionsOfTrack(engine, block)
          onChange()
          emit('action.property.update')
          ui.showNotification('notification.transitions.removedAll')
        }}
      >
        {t('component.transitions.removeAll')}
      </Button>
    </div>
  )
})
