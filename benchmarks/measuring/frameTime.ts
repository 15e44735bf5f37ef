/** Seconds after which a frame comes late. */
export const frameTime = 0.016
