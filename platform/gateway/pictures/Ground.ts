import type { Brush } from './Brush'
import type { Palette } from './colors'

/** One sheet of a picture, from far to near. Films move them against each other. Places are in hundredths of the height. */
export interface Layer {
  /** How much it follows the camera: 0 is as far as the sky. */
  readonly depth: number
  /** Rises and falls by so much in films, as on water. */
  readonly bob?: number
  /** The part of a film, from 0 to 1, after which it is there. */
  readonly from?: number
  readonly paint: (brush: Brush) => void
}

export interface Setting {
  /** Of the picture; layers go a little beyond it on both sides. */
  readonly width: number
  readonly palette: Palette
  readonly random: () => number
  /** From 0 to 1: how many small things there are. */
  readonly detail: number
}

/** How far layers go beyond the picture's sides. */
export const beyond = 20

export type Ground = (setting: Setting) => Layer[]
