/*
 * Puts the page's media and a shade into one box for the mock-ups that play videos.
 */
import type { LiveFrame } from '../../live/useLiveVideoFrame'
import { PreviewMedia } from '../stage/PreviewMedia'

/** What a mock-up that plays videos shows. */
export interface VideoProperties {
  readonly src: string | undefined
  /**
   * Without it there is just the picture, with no play button.
   */
  readonly live?: LiveFrame
}

export function VideoArea(video: VideoProperties) {
  return (
    <div className="wvq-video">
      <PreviewMedia {...video} />
      <div className="wvq-shade" />
    </div>
  )
}
