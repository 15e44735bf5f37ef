/*
 * Registers the controls of the timeline's bar as view components. Most come ready from the
 * timeline; the page background is wrapped here, to tie it to a feature and to drop its label
 * where the controls are narrow.
 */
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign } from 'editor-kit/ui/frame'
import { PageBackgroundColorInspector } from 'editor-kit/ui/inspector'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import {
  LoopToggle,
  PlaybackInfo,
  PlayPauseButton,
  TimelineSplitButton,
  TimelineToggle,
  TimelineZoom,
  useIsTimelineControlsNarrow,
} from 'editor-kit/ui/timeline'

const PageBackground = followsDesign(function PageBackground({ engine }) {
  const { feature } = useEditorSDK()
  // Asked before the early return, since hooks must run in the same order on each rendering.
  const hideLabel = useIsTimelineControlsNarrow()
  if (!feature.isEnabled('zv.zelvan.video.timeline.controls.background', { engine })) return null
  return <PageBackgroundColorInspector.Control inBar deniedByScopeBehavior="hide" hideLabel={hideLabel} />
})

/**
 * Each key ends an id: `split` is registered as `zv.zelvan.video.timeline.split`.
 */
const parts = {
  background: PageBackground,
  split: TimelineSplitButton,
  playbackInfo: PlaybackInfo,
  playPause: PlayPauseButton,
  loop: LoopToggle,
  zoom: TimelineZoom,
  toggle: TimelineToggle,
}

/** Makes known what the bar over the timeline can hold. */
export function registerTimelineControlsComponents(store: UserInterfaceStore): void {
  for (const [name, component] of Object.entries(parts))
    store.unstable_registerViewComponent(`zv.zelvan.video.timeline.${name}`, component)
}
