/** Seconds that a clip lasts at least once it is trimmed. */
export const MIN_CLIP_DURATION = 0.1
