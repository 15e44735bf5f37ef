/*
 * Offers a button that runs the split action, and disables it while the selected clip cannot be
 * cut at the playhead. Type, loading state and position are checked in that order, on the first
 * selected block.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { canSplitAt, mediumOf } from 'editor-kit/ui/clips'
import { Button, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, useActivePage } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useIsNarrow } from './TimelineControlsContext'

/**
 * Full type names, such as //zv.zelvan.ozm/graphic, to compare with what the engine answers.
 */
const splitTypes = ['graphic', 'text', 'caption', 'audio'].map((name) => `//zv.zelvan.ozm/${name}`)

/** Whether a clip can be cut in two at a time, once its medium is there. */
function canSplit(engine: Pick<TrelvoEngine, 'block'>, clip: BlockId | undefined, time: number): boolean {
  const { block } = engine
  // The check for undefined has to come first, since the type is asked of an existing block.
  if (clip === undefined || !splitTypes.includes(block.getType(clip))) return false
  const medium = mediumOf(engine, clip)
  // A medium that cannot be trimmed needs no loading, so it goes straight on to the check of the
  // time.
  if (block.supportsTrim(medium) && !block.unstable_isAVResourceLoaded(medium)) return false
  return canSplitAt(engine, clip, time)
}

/** Makes two clips of the selected one where the playhead stands. */
export const TimelineSplitButton = followsDesign(function TimelineSplitButton({ engine }) {
  const t = useTranslate()
  const { actions, feature } = useEditorSDK()
  const page = useActivePage()
  const isNarrow = useIsNarrow()
  // Stays below the hooks, which React needs to run in the same order at each render.
  if (!feature.isEnabled('zv.zelvan.video.timeline.controls.split', { engine })) return null
  const [selected] = engine.block.findAllSelected()
  // Without a valid page the time counts as 0.
  const time = page !== null && engine.block.isValid(page) ? engine.block.getPlaybackTime(page) : 0
  const label = t('action.splitClip')
  return (
    <Tooltip label={t('action.splitClip.description')}>
      <Button
        name="split-clip"
        variant="plain"
        icon="@zelvan/Split"
        aria-label={isNarrow ? label : undefined}
        isDisabled={!canSplit(engine, selected, time)}
        onClick={() => void actions.run('selection.split')}
      >
        {!isNarrow && label}
      </Button>
    </Tooltip>
  )
})
