type Design =
  | 'scene'
  | 'stack'
  | 'camera'
  | 'page'
  | 'graphic'
  | 'text'
  | 'group'
  | 'audio'
  | 'track'
  | 'captionTrack'
  | 'caption'
  | 'cutout'
  | 'exclusionArea'
type Fill = 'color' | 'image' | 'video' | 'gradient/linear' | 'gradient/radial' | 'gradient/conical'
type Shape = 'rect' | 'line' | 'ellipse' | 'star' | 'polygon' | 'vector_path' | 'compound'

/** What a block is, as the engine answers it. Effects and the like have many kinds, which only their own panels know. */
export type BlockType =
  `//zv.zelvan.ozm/${Design | `fill/${Fill}` | `shape/${Shape}` | `${'effect' | 'blur' | 'animation' | 'transition'}/${string}`}`

/** What can be made by its short name, as editors offer it while one types; engines may know more. */
type Creatable<Name extends string> = Name | (string & {})
export type DesignName = Creatable<Design>
export type FillName = Creatable<Fill>
export type ShapeName = Creatable<Shape>
