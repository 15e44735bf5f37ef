/*
 * Shows the timeline only if its feature is enabled, and gives the components below a shared
 * thumbnail cache. An error thrown while they render is caught by the boundary and written to the
 * log.
 */
import { ErrorBoundary } from 'editor-kit/ui/design-system'
import { useEditorEngine, useEngineFacade } from 'editor-kit/ui/editor-context'
import { ThumbnailCacheContext, useBlockThumbnailRenderer, useFeature } from 'editor-kit/ui/frame'
import { observer } from 'mobx-react-lite'
import { VideoTimeline } from './VideoTimeline'

const busyEditModes: ReadonlySet<string> = new Set(['Playback'])

/** The timeline of films. Whatever goes wrong in it leaves the rest of the editor as it is. */
export const VideoTimelineRoot = observer(function VideoTimelineRoot() {
  const facade = useEngineFacade()
  const engine = useEditorEngine()
  const isEnabled = useFeature('zv.zelvan.video.timeline')
  // Called before the early return, as hooks must be, and therefore told itself whether the
  // timeline is enabled.
  const cache = useBlockThumbnailRenderer(engine, isEnabled, '#timeline-scroll-container', busyEditModes)
  if (!isEnabled) return null
  return (
    <ErrorBoundary onError={(error) => facade.log(String(error), 'Error')}>
      <ThumbnailCacheContext value={cache}>
        <VideoTimeline />
      </ThumbnailCacheContext>
    </ErrorBoundary>
  )
})
