/*
 * Draws the bar for trimming: a play button, a field for the length, the strip with its handles
 * and a button that ends the mode. The field and the strip each call `useTrimEdit`, so each has an
 * undo gesture of its own, while the times they share live in the engine. Mounting the bar turns
 * on solo playback and moves the focus into it, and unmounting reverses both. Dragging on the
 * strip pauses the medium first, so that playback doesn't run on from the picture being shown.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { getAbsoluteTimeRange } from 'editor-kit/ui/clips'
import {
  Button,
  FocusTrap,
  getDeepActiveElement,
  isFocusInside,
  MediaSeeker,
  MediaStrip,
  MediaTrim,
  NumberField,
  Tooltip,
  useKeyboardShortcuts,
} from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { followsDesign, useEditorConfig } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type RefObject, useEffect, useRef } from 'react'
import { tabbable } from 'tabbable'
import styles from './TrimControls.module.css'
import { withLength } from './trimRules'
import { type TrimSubject, trimLengthSpec } from './trimTarget'
import { useTrimEdit } from './useTrim'
import { atlasSide, useVideoAtlas } from './useVideoAtlas'

/** The bar while a clip is trimmed: the whole medium as a strip, of which one chooses what plays. */
export const TrimControls = followsDesign<TrimSubject>(function TrimControls({ engine, ...subject }) {
  const t = useTranslate()
  const { block, editor } = engine
  const { block: target, i18nBlockType: kind } = subject
  const controls = useRef<HTMLDivElement>(null)
  useSoloPlayback(subject)
  useFocusInside(controls)
  const isPlaying = block.isPlaying(target)
  // Both Escape and the done button end here. Playback is stopped explicitly, since leaving the
  // edit mode is a separate call.
  const finish = () => {
    block.setPlaying(target, false)
    editor.setEditMode('Transform')
  }
  useKeyboardShortcuts({
    keys: 'Escape',
    description: 'Finish trimming',
    isLast: true,
    // Escape ends trimming only while the focus is within the bar, which is one reason why the bar
    // takes the focus when it appears.
    when: () => isFocusInside(controls),
    run: finish,
  })
  return (
    <div ref={controls} className={styles.block}>
      <Tooltip label={t(`component.${kind}.trim.play.description`)}>
        <Button
          name="trimPlay"
          variant="plain"
          aria-label={t(`component.${kind}.trim.play`)}
          icon={isPlaying ? '@zelvan/Pause' : '@zelvan/Play'}
          onClick={() => {
            // Playback time counts from the start of the trimmed stretch, not of the medium. With
            // a length of 5 s, a time of 5 is the end, and play then begins again at 0 instead of
            // having nothing left to play.
            const isAtEnd = block.getPlaybackTime(target) >= block.getTrimLength(target)
            if (!isPlaying && isAtEnd) block.setPlaybackTime(target, 0)
            block.setPlaying(target, !isPlaying)
          }}
        />
      </Tooltip>
      <div className={styles.duration}>
        <TrimDurationField {...subject} />
      </div>
      <TrimStrip {...subject} />
      <Button name="trimConfirmation" color="accent" onClick={finish}>
        {t('common.done')}
      </Button>
    </div>
  )
})

/** While it is trimmed, a medium plays by itself and is seen whatever the time of its page. */
function useSoloPlayback({ block: target }: TrimSubject): void {
  const { block } = useEditorEngine()
  useEffect(() => {
    block.setSoloPlaybackEnabled(target, true)
    return () => {
      // The block may have been deleted while it was being trimmed, so the cleanup checks that it
      // still exists.
      if (block.isValid(target)) block.setSoloPlaybackEnabled(target, false)
    }
  }, [block, target])
}

/** Takes the keyboard along, and brings it back. */
function useFocusInside(container: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    // Has to be read before the focus moves, or the bar's own button would be remembered as the
    // place to return to.
    const former = getDeepActiveElement()
    const [first] = container.current ? tabbable(container.current) : []
    // The menu that led here may still hold the focus.
    FocusTrap.withFocusEscape(
      () => first?.focus({ preventScroll: true, focusVisible: true } as FocusOptions),
      container.current,
    )
    return () => {
      // The former element may have left the page in the meantime, as an entry of a closed menu
      // does, and then the focus isn't moved back.
      if (former instanceof HTMLElement && former.isConnected) former.focus({ preventScroll: true })
    }
  }, [container])
}

/**
 * The field shows the length that the engine kept after a write, which `withLength` has limited to
 * what the medium has left after its offset.
 */
const TrimDurationField = followsDesign(function TrimDurationField(subject: TrimSubject) {
  const t = useTranslate()
  const { i18nBlockType: kind } = subject
  const edit = useTrimEdit(subject)
  return (
    <NumberField
      name="trimDuration"
      unit="s"
      tooltip={t(`component.${kind}.trim.duration.description`)}
      spec={trimLengthSpec(edit.totalDuration, edit.trimOffset)}
      value={edit.trimLength}
      onWrite={(typed) => edit.write((trim) => withLength(trim, typed))?.length}
      onChangeEnd={edit.end}
      inputProps={{ 'data-cy': 'inBarTrimDuration', 'aria-label': t(`component.${kind}.trim.duration`) }}
    />
  )
})

/** How much of a clip its page doesn't show any more, in seconds. */
function overhangOf({ block, scene }: TrelvoEngine, clip: TrimSubject['selectedBlock']): number {
  const page = scene.getCurrentPage()
  const pageDuration = page === null ? 0 : block.getDuration(page)
  const { start } = getAbsoluteTimeRange({ block }, clip)
  // A clip that starts at 8 s and lasts 5 s on a page of 10 s hangs over by 3 s. Without a page,
  // or with one of no duration, nothing counts as overhang.
  return pageDuration === 0 ? 0 : Math.max(0, start + block.getDuration(clip) - pageDuration)
}

const TrimStrip = followsDesign<TrimSubject>(function TrimStrip({ engine, ...subject }) {
  const t = useTranslate()
  const { block: target, selectedBlock, i18nBlockType: kind } = subject
  const { block } = engine
  const edit = useTrimEdit(subject)
  const { trimOffset, trimLength, totalDuration } = edit
  // Carries the playing state from the start of a drag to its stop. A ref is enough, as no drawing
  // depends on it.
  const wasPlaying = useRef(false)
  const pause = () => {
    if (block.isPlaying(target)) block.setPlaying(target, false)
  }
  // Makes the setter for one handle, which may pass a number or a function that computes it. Such
  // a function runs inside `edit.write`, and only once the medium has a duration. The writes of a
  // drag stay one undo step until `onUpdateTrimProperties` calls `edit.end`. A new offset by
  // itself leaves the duration of the clip alone; a new length changes it too.
  const writeTrim = (name: 'offset' | 'length') => (next: number | (() => number)) => {
    pause()
    edit.write(() => ({ [name]: typeof next === 'function' ? next() : next }))
  }
  // The seeker counts from the start of the whole medium. With an offset of 2 and a length of 5 it
  // moves between 2 and 7, and `setSeekerOffset` subtracts the offset again to get the playback
  // time.
  return (
    <MediaSeeker
      className={styles.strip}
      ariaLabel={t(`component.${kind}.trim.seeker`)}
      mediaDuration={totalDuration}
      offset={edit.seekerOffset}
      setOffset={edit.setSeekerOffset}
      min={trimOffset}
      max={trimOffset + trimLength}
      onStart={(event) => {
        event.stopPropagation()
        // Read before the pause, which would otherwise make it false each time and keep `onStop`
        // from resuming.
        wasPlaying.current = block.isPlaying(target)
        pause()
      }}
      onStop={(event) => {
        event.stopPropagation()
        if (wasPlaying.current) block.setPlaying(target, true)
      }}
      onKeyboardStep={pause}
    >
      <MediaTrim
        mediaDuration={totalDuration}
        trimOffset={trimOffset}
        trimLength={trimLength}
        setTrimOffset={writeTrim('offset')}
        setTrimLength={writeTrim('length')}
        onUpdateTrimProperties={edit.end}
        startHandleAriaLabel={t('input.time.start')}
        endHandleAriaLabel={t('input.time.end')}
        postContainedDuration={overhangOf(engine, selectedBlock)}
        renderBackground={() => <MediumPicture {...subject} />}
      />
    </MediaSeeker>
  )
})

const MediumPicture = followsDesign<TrimSubject>(function MediumPicture({ engine, block, i18nBlockType }) {
  // The hook runs for sounds as well, with `undefined`, because hooks must be called in the same
  // order on every render.
  const atlas = useVideoAtlas(engine, i18nBlockType === 'video' ? block : undefined)
  const { ui } = useEditorConfig()
  if (i18nBlockType === 'audio') return <MediaStrip.Background.MaskedSvg frame={`${ui?.baseURL ?? ''}audio-wave.svg`} />
  // Draws no background until there is an atlas.
  return atlas && <MediaStrip.Background.Atlas atlas={atlas} atlasColumns={atlasSide} atlasRows={atlasSide} />
})
