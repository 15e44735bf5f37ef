import { MIN_CLIP_DURATION } from 'editor-kit/ui/clips'

/** Seconds by which the playhead and the clips are moved: as short as a clip can be, or more at once. */
export const smallStep = MIN_CLIP_DURATION
export const largeStep = 1
