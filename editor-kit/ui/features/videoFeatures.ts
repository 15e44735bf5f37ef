/*
 * Decides about the timeline and about trimming, volume, speed and animations. The timeline
 * entries depend only on whether the engine's scene counts as capable of video, whatever is
 * selected. The others also need exactly one selected block: a page has volume only where pages
 * serve as clips, and speed needs playback control on an audio block or on a video fill.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isLooping } from 'editor-kit/ui/design-rules'
import type { ConfiguredRules } from './FeatureConfiguration'
import { either, type FeatureRules, fill, is, not, single, supports } from './selectionRules'

/**
 * Lets the current page be trimmed even if it loops, where another looping block may not.
 */
const isCurrentPage = ({ scene }: TrelvoEngine, id: BlockId) => scene.getCurrentPage() === id

/** The timeline, and whatever has to do with time. */
export function videoFeatures(rules: ConfiguredRules): FeatureRules {
  // Serves both as a whole rule and, inside single(), as a block test that ignores the id.
  const { isVideoCapable } = rules
  return [
    [
      isVideoCapable,
      ...['video', 'video.timeline', 'video.timeline.ruler', 'video.timeline.clips', 'video.timeline.overlays'],
      ...['video.timeline.audio', 'video.timeline.addClip', 'video.timeline.clip.menu', 'video.timeline.clip.expand'],
      ...['video.timeline.controls', 'video.timeline.controls.bar', 'video.timeline.controls.toggle'],
      ...['video.timeline.controls.background', 'video.timeline.controls.playback', 'video.timeline.controls.loop'],
      ...['video.timeline.controls.split', 'video.timeline.controls.timelineZoom', 'video.caption', 'transitions'],
    ],
    [single(isVideoCapable, is('graphic', 'text', 'caption', 'group')), 'animations'],
    [
      single(isVideoCapable, () => rules.shows('trim'), either(isCurrentPage, not(isLooping)), not(fill(isLooping))),
      'trim',
    ],
    [
      single(
        isVideoCapable,
        either(() => rules.usesPageAsClip, not(is('page'))),
      ),
      'volume',
    ],
    [
      single(
        isVideoCapable,
        either(
          (engine, id) => is('audio')(engine, id) && supports('PlaybackControl')(engine, id),
          fill(is('fill/video'), supports('PlaybackControl')),
        ),
      ),
      'playbackSpeed',
    ],
  ]
}
