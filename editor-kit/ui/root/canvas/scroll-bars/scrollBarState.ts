export interface ScrollBarState {
  readonly show: boolean
  readonly disabled: boolean
  /** Pixels from the track's start to the handle. */
  readonly offset: number
  readonly size: number
  /** The largest offset. */
  readonly room: number
  /** Pixels of the scene for one of the track. */
  readonly scrollCoefficient: number
}

const smallestHandle = 20

/** Where the handle stands on a track of `track` pixels, for a scene of `sceneSize` seen through `length` pixels. */
export function scrollBarState(
  percentage: number,
  sceneSize: number,
  length: number,
  track: number,
  isNoticed: boolean,
): ScrollBarState {
  const scrollCoefficient = sceneSize / track
  if (Number.isNaN(percentage) || !sceneSize || !length || track <= 0) {
    return { show: false, disabled: true, offset: 0, size: smallestHandle, room: 0, scrollCoefficient: 0 }
  }
  const size = Math.max(smallestHandle, Math.round((track / sceneSize) * track))
  return {
    show: length < sceneSize && isNoticed,
    disabled: false,
    // There is nothing to scroll through, and nobody sees the handle move.
    offset: length < sceneSize ? (percentage / 100) * (track - size) : 0,
    size,
    room: track - size,
    scrollCoefficient,
  }
}
