import type { Brush } from '../Brush'
import type { Palette } from '../colors'
import type { Words } from '../Words'

/** Paints a thing 100 units high that stands on 0, with its middle at 0. */
export type Draw = (brush: Brush, palette: Palette) => void

export interface Subject extends Words {
  readonly draw: Draw
  /** Its usual height in hundredths of the picture's. */
  readonly height: number
  /** It floats in the air or on the water, and moves a little in films. */
  readonly floats?: 'air' | 'water'
  /** About half again as wide as high, or more. */
  readonly isWide?: boolean
  /** The picture's lower edge cuts it off, as portraits are. */
  readonly isCutOff?: boolean
  /** Without a place it stands on a table. */
  readonly isSmall?: boolean
  /** It hangs in the middle, and without a place on a wall, as signs and ornaments do. */
  readonly isHung?: boolean
}

export type Subjects = Readonly<Record<string, Subject>>
